import { sheet } from '@/ui/layers/sheetQueue';

/** What the host may do while everybody plays. */
export function hostMenu(send: (frame: { type: string }) => unknown): void {
  const end = async () => {
    const message = 'Scores so far become final.';
    if (await sheet.confirm({ title: 'End the game?', message, confirmLabel: 'End game', destructive: true })) send({ type: 'end' });
  };
  sheet.actions({
    title: 'Host controls',
    options: [
      { label: 'Skip to next step', icon: 'play', onPress: () => send({ type: 'skip' }) },
      { label: 'End game now', icon: 'close', destructive: true, onPress: end },
    ],
  });
}
