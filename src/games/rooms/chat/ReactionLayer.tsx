import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { clamp } from '@/core/clamp';
import { useSession } from '@/core/session/SessionProvider';
import { useCalm } from '@/ui/calm';
import { BURST_EVERY_MS } from '../burstHold';
import { seatIdentity } from '../lobby/seatIdentity';
import { laneFor, type RoomReaction, roomReactions, useRoomReactions } from '../roomReactions';
import { Burst } from './Burst';

export interface ReactionLayerProps {
  path: string;
  /** How far above the bottom edge they start. */
  bottom?: number;
  seatOf?: (userId: string) => number | null | undefined;
  seats?: number;
  colorOf?: (userId: string) => string | null | undefined;
  rise?: number;
}

/** The room's reactions, rising like bubbles over the game. */
export function ReactionLayer({ path, bottom = 140, seatOf, seats = 4, colorOf, rise = 300 }: ReactionLayerProps) {
  const me = useSession().me?.id ?? '';
  const floaters = useRoomReactions(path);
  useEffect(() => roomReactions.setMe(path, me), [path, me]);

  return (
    <View aria-hidden style={[styles.layer, { bottom }]}>
      {floaters.map((f) => {
        const who = f.mine ? me : f.userId;
        const seat = seatOf?.(who);
        const color = colorOf?.(who) ?? (typeof seat === 'number' && seat >= 0 ? seatIdentity(seat).color : null);
        return <Rising key={f.id} {...{ f, path, color, rise }} lane={laneFor(seat, f.id, seats)} />;
      })}
    </View>
  );
}

interface RisingProps {
  f: RoomReaction;
  path: string;
  lane: number;
  color: string | null;
  rise: number;
}

/** One after another, side by side; in calm mode a burst is one with its number. */
function Rising({ lane, ...rising }: RisingProps) {
  const calm = useCalm();
  const { count, durationMs } = rising.f;
  const times = Math.max(1, count);
  if (times === 1) return <Burst {...rising} lane={lane} />;
  if (calm) return <Burst {...rising} lane={lane} big={1.35} times={times} />;
  const gap = clamp((durationMs ?? times * BURST_EVERY_MS) / times, 60, 200);
  return Array.from({ length: times }, (_, i) => (
    <Burst key={i} {...rising} lane={clamp(lane + ((i * 23) % 13) - 6, 0, 88)} delay={i * gap} last={i === times - 1} />
  ));
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 15, overflow: 'hidden', pointerEvents: 'none' },
});
