/*
 * Opens an action sheet that sends the room a fresh round, with the same rules or one of them
 * switched, or ends the game. Without a room nothing opens.
 */
import { sheet } from '@/ui/layers/sheetQueue';
import type { BingoLive } from './useBingoRoom';

/** For the host: another round for everybody, or the end. */
export function bingoMenu({ room, send, play }: BingoLive): void {
  if (!room) return;
  const { size, fullHouse } = room;
  // Gives back a handler instead of sending at once, so each option carries its own change and
  // names only the rule it switches.
  const fresh = (change: { size?: 3 | 5; fullHouse?: boolean }) => () => void play({ type: 'fresh', ...change });
  sheet.actions({
    title: 'New round, same players',
    message: 'Everyone gets a fresh card. Marks and winners reset.',
    options: [
      { label: 'Same rules', icon: 'reroast', onPress: fresh({}) },
      { label: size === 5 ? 'Switch to 3x3 quick' : 'Switch to 5x5 classic', icon: 'edit', onPress: fresh({ size: size === 5 ? 3 : 5 }) },
      { label: fullHouse ? 'Switch to any line' : 'Switch to full house', icon: 'check', onPress: fresh({ fullHouse: !fullHouse }) },
      { label: 'End the game and see the result', icon: 'close', destructive: true, onPress: () => void send({ type: 'end' }) },
    ],
  });
}
