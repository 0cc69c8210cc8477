/*
 * Turns an entry of the points board into what the shared board pieces need, as a list row or as a
 * podium slot. Both go through the same helpers for name, value and face, so a player looks alike
 * in either place. The kind of the entry decides what can be done with it: a stranger gets a
 * request button, and others lead to their profile.
 */
import type { PointsBoardEntry } from '@/core/play/pointsBoard';
import { fmtPoints, unitFor } from '@/core/play/pointsText';
import { openProfile } from '@/profile/openProfile';
import { RankAvatar } from '@/ui/RankAvatar';
import type { PodiumSlot } from '../pieces/BoardPodium';
import { BoardRow } from '../pieces/BoardRow';
import { type Ask, RequestButton } from './RequestButton';

/** Of the own entry that is made on the phone, where the board's page has none. */
export const OWN_STAND_IN = 'me';

/**
 * The kind is checked first because it narrows the union: only a stranger has an alias, and the
 * others have a username.
 */
const nameOf = (e: PointsBoardEntry) => (e.kind === 'stranger' ? e.alias : e.me ? 'You' : `@${e.username}`);
const valueOf = ({ points }: PointsBoardEntry) => `${fmtPoints(points)} ${unitFor(points, 'pts')}`;

function faceOf(e: PointsBoardEntry, size: number) {
  // A stranger's face is seeded by the handle and marked anonymous, with no photo or username
  // passed on.
  const player = e.kind === 'stranger' ? { seed: e.handle, anonymous: true } : { seed: e.userId, photoUrl: e.avatarUrl, username: e.username };
  return <RankAvatar rank={e.rank} size={size} {...player} />;
}

interface PointsRowProps {
  e: PointsBoardEntry;
  onAsk: Ask;
  /**
   * Either this or pinned turns off the row's fade.
   */
  calm: boolean;
  /** Stands outside the list. */
  pinned?: boolean;
}

export function PointsRow({ e, onAsk, calm, pinned = false }: PointsRowProps) {
  const stranger = e.kind === 'stranger';
  return (
    <BoardRow
      rank={e.rank || undefined}
      name={nameOf(e)}
      value={valueOf(e)}
      me={e.me}
      chip={`Level ${e.level}`}
      avatar={faceOf(e, 36)}
      trailing={stranger ? <RequestButton e={e} onAsk={onAsk} /> : undefined}
      fade={!calm && !pinned}
      onPress={stranger || e.userId === OWN_STAND_IN ? undefined : () => openProfile(e.username)}
    />
  );
}

/**
 * The avatar is passed as a function because the podium chooses its size, whereas a list row fixes
 * it at 36.
 */
export function pointsSlot(e: PointsBoardEntry | undefined, onAsk: Ask): PodiumSlot | null {
  if (!e) return null;
  const slot = { name: nameOf(e), value: valueOf(e), me: e.me, avatar: (size: number) => faceOf(e, size) };
  return e.kind === 'stranger' ? { ...slot, extra: <RequestButton e={e} onAsk={onAsk} /> } : { ...slot, onPress: () => openProfile(e.username) };
}
