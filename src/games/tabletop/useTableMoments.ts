import { useState } from 'react';
import { useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import type { MascotId } from '@/art/mascot/mascotIds';
import { useLater } from '@/motion/useLater';
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import type { StampInfo } from './Stamp';

export interface Mood {
  m: MascotId;
  k: number;
}

/** What happens round a board while a move is played again: stamps, faces and a shake, each at its moment. */
export function useTableMoments() {
  const [stamp, setStamp] = useState<StampInfo | null>(null);
  const [moods, setMoods] = useState<Readonly<Record<string, Mood>>>({});
  const shake = useSharedValue(0);
  const front = useLatest(useNavFocused());
  const later = useLater();

  return {
    stamp,
    moods,
    shake,
    slam: (info: Omit<StampInfo, 'key'>) => setStamp({ ...info, key: Date.now() }),
    /** Nobody's face changes when the room names nobody. */
    mood(who: unknown, m: MascotId) {
      if (typeof who === 'string' && who) setMoods((now) => ({ ...now, [who]: { m, k: (now[who]?.k ?? 0) + 1 } }));
    },
    /** A new match begins without the stamps and faces of the last one. */
    clear() {
      setStamp(null);
      setMoods({});
    },
    rock: (way: readonly number[], stepMs: number) => shake.set(withSequence(...way.map((x) => withTiming(x, { duration: stepMs })))),
    /** Not while another screen lies over the table. */
    later: (act: () => void, ms: number) => later(() => front.current && act(), ms),
  };
}
