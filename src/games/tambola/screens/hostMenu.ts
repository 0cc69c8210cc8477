import type { Raw } from '@/core/records/readers';
import { sheet } from '@/ui/layers/sheetQueue';
import { INTERVALS, type TambolaRoom } from '../tambolaView';

/** What the host may change while numbers are called. */
export function hostMenu({ paused, settings }: TambolaRoom, play: (frame: Raw) => boolean, end: () => void): void {
  const { auto, intervalMs } = settings;
  const pace = (change: Partial<typeof settings>) => () => play({ type: 'pace', auto, intervalMs, ...change });
  const finish = async () => {
    const sure = await sheet.confirm({ title: 'End this game?', message: 'The points so far count.', confirmLabel: 'End game', destructive: true });
    if (sure) end();
  };
  const others = INTERVALS.filter((ms) => !auto || ms !== intervalMs);
  sheet.actions({
    title: 'Host controls',
    options: [
      { label: paused ? 'Go on calling' : 'Pause calling', icon: paused ? 'play' : 'pause', onPress: () => play({ type: 'pause', on: !paused }) },
      ...(auto ? [{ label: 'Call numbers by hand', icon: 'mic' as const, onPress: pace({ auto: false }) }] : []),
      ...others.map((ms) => ({ label: `A number every ${ms / 1000} s`, icon: 'timer' as const, onPress: pace({ auto: true, intervalMs: ms }) })),
      { label: 'End game', icon: 'close', destructive: true, onPress: finish },
    ],
  });
}
