import { type Href, router } from 'expo-router';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import type { RoomGame } from '@/nav/roomGames';
import { sameScreen } from '@/nav/sameScreen';
import { useAlone } from '@/ui/useAlone';
import { roomHref } from '../openRoom';
import type { Rematch } from '../rematch/startRematch';

interface RematchWords {
  /** The new room, with how many were called. */
  ready: (invited: number) => string | null;
  /** It can only be set up by hand. */
  fresh: string;
}

const ENTRIES: Partial<Record<string, string>> = { deck: '/(tabs)/play', boxes: '/arcade/boxes', xox: '/arcade/xox' };
/** Where a game is set up anew. */
const entryHref = (game: string) => (ENTRIES[game] ?? `/${game}`) as Href;

/** Opens the next room of a match, once a press. `go` leads there. */
export function useRematch(start: () => Promise<Rematch | null>, { ready, fresh }: RematchWords, go: (href: Href) => void = router.push) {
  const { busy, alone } = useAlone();
  const lead = (next: Rematch | null) => {
    if (!next) toast.info('Rematch needs at least 2 players.', '👥');
    else if (next.code) {
      const words = ready(next.invited ?? 0);
      if (next.existing) toast.info('Joining the rematch room 🔁', '🎮');
      else if (words) toast.ok(words, '🎮');
      go(roomHref(next.game as RoomGame, next.code) as Href);
    } else {
      toast.info(fresh, '🛠️');
      go(entryHref(next.game));
    }
  };
  const run = async () => {
    haptic.tap();
    const stillHere = sameScreen();
    try {
      const next = await start();
      if (stillHere()) lead(next);
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not start the rematch'));
    }
  };
  return { busy, rematch: () => void alone(run) };
}
