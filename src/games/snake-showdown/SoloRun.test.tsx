/*
 * Checks that a finished match holds back its result while the player is being asked whether to
 * leave. The arena is mocked away, the exit guard hands its `onAsk` to the test, and fake timers
 * drive the ticks.
 */
import { act } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { useSnakePrefs } from './snakePrefs';
import { SoloRun } from './SoloRun';

const guard: { ask?: (asking: boolean) => void } = {};
jest.mock('../rooms/exit/useGameExitGuard', () => ({
  useGameExitGuard: (_kind: string, _active: boolean, { onAsk }: { onAsk: typeof guard.ask }) => void (guard.ask = onAsk),
}));
jest.mock('./SnakeArena', () => ({ SnakeArena: () => null }));
// All but `tick` stays real. The match ends on its first tick, so the 500 ms before the question
// start the closing wait of 1.1 seconds without finishing it.
jest.mock('./soloMatch', () => {
  const real = jest.requireActual<typeof import('./soloMatch')>('./soloMatch');
  return { ...real, createSoloRun: (...of: Parameters<typeof real.createSoloRun>) => ({ ...real.createSoloRun(...of), tick: () => ({ played: true, result: { rank: 8 } }) }) };
});

test('the result waits for the answer of somebody who is asked whether to leave', async () => {
  jest.useFakeTimers();
  // Set before rendering, since an open tutorial would hold every tick.
  useSnakePrefs.setState({ tutorialSeen: true });
  const over = jest.fn();
  await onPhone(<SoloRun seed={1} level="easy" skin={0} onOver={over} onQuit={() => {}} />);
  await act(async () => jest.advanceTimersByTime(500));
  guard.ask!(true);
  await act(async () => jest.advanceTimersByTime(5000));
  expect(over).not.toHaveBeenCalled();
  guard.ask!(false);
  await act(async () => jest.advanceTimersByTime(5000));
  // Exactly one call, though the timer runs on well past the end.
  expect(over.mock.calls).toEqual([[{ rank: 8 }]]);
});
