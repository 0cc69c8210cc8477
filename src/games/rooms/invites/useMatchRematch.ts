import { sfx } from '@/ui/sound/sfx';
import { startRematch } from '../rematch/startRematch';
import { useRematch } from './useRematch';

/** One tap plays a recent match again. */
export const useMatchRematch = (matchId: string) =>
  useRematch(
    () => {
      sfx.play('pop');
      return startRematch(matchId);
    },
    {
      ready: (invited) => (invited > 0 ? `Room ready. Invited ${invited} 🔁` : null),
      fresh: 'This one needs a fresh setup. Pick it again from Play.',
    },
  );
