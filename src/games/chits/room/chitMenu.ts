import { sheet } from '@/ui/layers/sheetQueue';
import type { ChitLive } from './useChitRoom';

/** What the host may do while everybody plays. */
export function chitMenu({ room, send, play }: ChitLive): void {
  // Only the step that was on when the menu opened: the clock may have been faster.
  const skip = (label: string) => ({ label, icon: 'play' as const, onPress: () => void play({ type: 'skip' }) });
  const end = async () => {
    const sure = await sheet.confirm({ title: 'End the game now?', message: 'Scores so far become final.', confirmLabel: 'End game', destructive: true });
    if (sure) send({ type: 'end' });
  };
  sheet.actions({
    title: 'Host controls',
    options: [
      ...(room?.phase === 'peek' || room?.phase === 'reveal' ? [skip('Skip ahead')] : []),
      ...(room?.phase === 'submit' ? [skip('Spin now (fill blanks with house chits)')] : []),
      { label: 'End game', icon: 'close', destructive: true, onPress: end },
    ],
  });
}
