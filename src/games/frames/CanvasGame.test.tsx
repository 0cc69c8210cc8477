import { act } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { ART_IDLE_MS, makeArtLease } from './artLease';
import { CanvasGame, type Drawn } from './CanvasGame';

jest.mock('@/platform/loadCanvas', () => ({ loadCanvas: async () => {}, canShowCanvas: () => true }));
jest.mock('../minigames/MiniShell', () => ({ MiniShell: () => null }));

test('pictures that come after the player has left are freed', async () => {
  jest.useFakeTimers();
  const dispose = jest.fn();
  let arrive!: (drawn: Drawn) => void;
  const { unmount } = await onPhone(<CanvasGame id="auto-dash" load={() => new Promise((done) => (arrive = done))} skin={{}} waiting={null} />);
  await unmount();
  await act(async () => arrive({ lease: makeArtLease(dispose), draw: () => null }));
  jest.advanceTimersByTime(ART_IDLE_MS);
  expect(dispose).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
