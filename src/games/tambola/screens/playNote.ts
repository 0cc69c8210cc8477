import type { Gathering } from '@/games/rooms/page/useGameRoom';
import type { TambolaRoom } from '../tambolaView';

type Seen = Pick<TambolaRoom, 'bogeys' | 'maxBogeys' | 'paused' | 'settings' | 'hostId'> & Pick<Gathering, 'seats'>;

/** Why somebody may not claim, or no number comes. */
export function playNote({ bogeys, maxBogeys, paused, settings, hostId, seats }: Seen, me: string): string | null {
  if (bogeys >= maxBogeys) return 'You can watch, but not claim again in this game.';
  const waitsForHost = paused || !settings.auto;
  if (waitsForHost && seats.some(({ id, online }) => id === hostId && online === false)) return 'The host has dropped out. If they stay away, somebody else takes over.';
  if (!paused) return null;
  return hostId === me ? 'Calls are paused. To go on, open the menu above.' : 'The host has paused the calls.';
}
