/*
 * Opens a classic xox room and returns its code, throwing if none comes back; whether its route
 * has a screen is asked separately.
 */
import { createRoom } from '@/games/rooms/rematch/createRoom';
import { hasScreen } from '@/nav/knownScreens';
import { roomRoute } from '@/nav/roomGames';

export const canPlayXox = (): boolean => hasScreen(roomRoute('xox', 'CODE'));

/** The code of a new room. */
export async function openXox(): Promise<string> {
  const code = await createRoom('xox', 'classic', {});
  if (!code) throw new Error('Could not start a game');
  return code;
}
