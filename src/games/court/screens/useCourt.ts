/*
 * Joins a court over a live connection, turns its raw state into a table and plays what happens
 * there on this phone. Effects have two sources: single frames handled by onEvent, and changes of
 * trial or phase, which an effect notices and hands to `enter`. Slams and throws are kept only on
 * this phone, beside the room's own state. Moves go the other way through act, marked with the
 * turn last seen.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { num, type Raw, str, texts } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { giveUpSeat } from '@/games/rooms/exit/giveUpSeat';
import type { LobbyPlayer } from '@/games/rooms/lobby/lobbyRules';
import { toLobbyPlayers } from '@/games/rooms/lobby/toLobbyPlayers';
import { roomLivePath } from '@/games/rooms/roomRoutes';
import { useLiveRoom } from '@/games/rooms/useLiveRoom';
import { speakText } from '@/games/shell/voice/readAloud';
import { juice } from '@/motion/juice';
import type { ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { useLater } from '@/motion/useLater';
import { useShake } from '@/motion/useShake';
import { announce } from '@/platform/announce';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { CourtApi } from '../CourtApi';
import { type CourtRoom, toCourtRoom } from '../courtRecords';
import { gavelKnock } from './gavelKnock';
import { PHASE_TITLE } from './phaseTitle';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';

/** The court and the faces in it. */
export interface CourtTable extends CourtRoom {
  /** Also of those who have left. */
  faces: LobbyPlayer[];
  /** The bench, also before there are roles. */
  judge: string;
  /** Ids of cases that somebody here has met lately. */
  tried: string[];
  rematch: string[];
  games: number;
  turn: number;
  startsAt: number;
}

/**
 * The places are drawn by each phone for itself, so the same throw may land elsewhere on another
 * screen.
 */
export interface ThrownAt {
  id: string;
  e: string;
  /** From 0 to 1, by chance: whence it comes and where it lands. */
  from: number;
  to: number;
}

/**
 * The bench goes to the judge in the roles, else to the one named in the raw state, else to the
 * host. Faces list those present before those who have left.
 */
const toTable = (raw: Raw): CourtTable => {
  const room = toCourtRoom(raw);
  return {
    ...room,
    faces: [...toLobbyPlayers(raw.players), ...toLobbyPlayers(raw.former)],
    judge: room.roles?.judge || str(raw.judge) || room.hostId,
    tried: texts(raw.tried),
    rematch: texts(raw.rematch),
    games: num(raw.games),
    turn: num(raw.turnSeq),
    startsAt: num(raw.startsAt),
  };
};

const MOST_THROWS = 10;
/** Seen and felt in the court alone, not on a screen that lies over it. */
const EFFECTS: readonly unknown[] = ['gavel', 'card', 'throw'];
/**
 * Leaves a gap between the knock and the reveal of the verdict.
 */
const VERDICT_MS = 450;

/** Everything that a phone does in a Roast Court. */
export function useCourt(code: string, onJoinError: (message: string) => void) {
  const { me } = useSession();
  const refreshPoints = usePointsRefresh();
  const myId = me?.id ?? '';
  const path = roomLivePath('court', code);
  const { style: shaking, shake } = useShake();
  const burst = useRef<ParticleBurstHandle>(null);
  // A count and not a flag, so two bangs in a row are two changes for whoever watches it.
  const [slams, setSlams] = useState(0);
  const [throws, setThrows] = useState<readonly ThrownAt[]>([]);

  const shown = useNavFocused();

  function onEvent(frame: Raw): void {
    // Only the listed effects are dropped while another screen is on top; news such as a new judge
    // or an error still shows.
    if (!shown && EFFECTS.includes(frame.type)) return;
    switch (frame.type) {
      case 'gavel':
        setSlams((count) => count + 1);
        return shake(8);
      case 'card':
        return juice.deal();
      case 'coward':
        return toast.info('The accused fled. Coward verdict! 🐔', '⚖️');
      case 'judge':
        return toast.info(frame.id === myId ? 'You hold the gavel now 🔨' : 'A new judge takes the bench', '⚖️');
      case 'throw': {
        // The id falls back to a random one because `landed` finds a throw by it. A missing emoji
        // becomes a tomato.
        const thrown = { id: str(frame.id, String(Math.random())), e: typeof frame.e === 'string' ? frame.e : '🍅', from: Math.random(), to: Math.random() };
        // Keeps the newest ten, so the list stays bounded even when throws come faster than they
        // land.
        setThrows((all) => [...all, thrown].slice(-MOST_THROWS));
        // Your own throw gives no tick when it comes back from the room.
        if (frame.from !== myId) haptic.tick();
        return;
      }
      case 'error':
        haptic.warn();
        return toast.info(str(frame.error, 'Hmm, try again.'), '⚖️');
    }
  }

  // Stays disabled until there is both a room code and a signed-in id.
  const live = useLiveRoom<CourtTable>({
    path,
    enabled: code !== '' && myId !== '',
    join: () => CourtApi.join(code),
    onJoinError,
    toView: toTable,
    onEvent,
    onLeave: giveUpSeat,
  });
  const { view: room, send } = live;

  const later = useLater();
  // As an effect event it reads the latest room and focus, while the effect below depends on the
  // step alone.
  const enter = useEffectEvent(() => {
    // Stands before the focus check, so points are refreshed even when another screen covers the
    // court.
    if (room?.phase === 'done') refreshPoints();
    if (!room) return;
    // The accused gets a warning buzz in place of the usual whoosh, and gets it on a covered
    // screen too.
    const summoned = room.phase === 'consent' && room.accused === myId;
    if (summoned) haptic.warn();
    if (!shown) return;
    announce(PHASE_TITLE[room.phase]);
    if (room.phase === 'verdict' && room.verdict) {
      const isGuilty = room.verdict.verdict === 'guilty';
      gavelKnock();
      setSlams((count) => count + 1);
      shake(10);
      void speakText('Order in the court!', 'en', { unasked: true });
      later(() => {
        if (isGuilty) {
          juice.reveal();
          burst.current?.burst({ kind: 'emoji', emojis: ['🍅', '🔥', '💀'], count: 18, power: 1.2 });
        } else {
          juice.win();
          burst.current?.burst({ kind: 'confetti', count: 24 });
        }
      }, VERDICT_MS);
    } else if (!summoned) juice.whoosh();
  });
  // Carries the trial as well, for instance "2:vote", so the same phase in the next trial counts
  // as a new step.
  const step = room && `${room.trial}:${room.phase}`;
  /** Whoever comes in the middle of a phase hears nothing of it. */
  const seen = useRef(step);
  useEffect(() => {
    // The first step to arrive finds nothing seen before and is only noted.
    if (seen.current && step !== seen.current) enter();
    seen.current = step;
  }, [step]);

  return {
    ...live,
    path,
    myId,
    shaking,
    burst,
    slams,
    throws,
    // Called with a throw's id once its animation is over; an id already gone changes nothing.
    landed: (id: string) => setThrows((all) => all.filter((thrown) => thrown.id !== id)),
    /** A move in this phase. It may be said again after a broken line, and counts once. */
    act(type: string, fields: Raw = {}): boolean {
      // Fields are spread last, so a `turn` or `type` among them would win over the ones set here.
      // The result says whether the move was sent, not whether the court accepted it.
      const sent = send({ type, turn: room?.turn ?? 0, ...fields });
      if (!sent) toast.info('Reconnecting… try again in a second.', '📡');
      return sent;
    },
  };
}

export type Court = ReturnType<typeof useCourt>;
