import { sheet } from '@/ui/layers/sheetQueue';
import type { usePartyRoom } from './usePartyRoom';

/** What the host may do while everybody plays. */
export function hostMenu({ send, play }: Pick<ReturnType<typeof usePartyRoom>, 'send' | 'play'>): void {
  const end = async () => {
    const message = 'Scores so far become final.';
    if (await sheet.confirm({ title: 'End the game?', message, confirmLabel: 'End game', destructive: true })) send({ type: 'end' });
  };
  sheet.actions({
    title: 'Host controls',
    options: [
      // Only the step that was on when the menu opened: the clock may have been faster.
      { label: 'Skip to next step', icon: 'play', onPress: () => void play({ type: 'skip' }) },
      { label: 'End game now', icon: 'close', destructive: true, onPress: end },
    ],
  });
}
