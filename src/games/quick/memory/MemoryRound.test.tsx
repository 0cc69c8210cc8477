/*
 * Plays a whole easy board on fake timers: first a mismatch, then each pair in turn. The test
 * deals the same cards itself from the same seed, so it knows the faces behind the hidden labels.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { makeRand } from '../../minigames/miniChance';
import { MemoryRound } from './MemoryRound';
import { newMemory } from './memoryRules';

const nothing = () => {};

test('a mismatch turns back, a cleared board ends the turn with its seconds', async () => {
  jest.useFakeTimers();
  const onScore = jest.fn();
  const onFinish = jest.fn();
  const rest = { onStats: nothing, onTime: nothing, onDuration: nothing, onWarm: nothing, onPause: nothing };
  await onPhone(
    <MemoryRound seed={9} difficulty="easy" paused={false} initialScore={0} best={0} secondsLeft={60} {...{ onScore, onFinish }} {...rest} />,
  );
  // The test renderer measures nothing, so the board is told its size by hand.
  await fireEvent(screen.getByTestId('memory-cards'), 'layout', { nativeEvent: { layout: { width: 360, height: 420 } } });
  const tap = (i: number) => fireEvent.press(screen.getByLabelText(`Hidden card ${i + 1}`));
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

  const faces = newMemory(makeRand(9), 6).cards.map(({ face }) => face);
  // The first card that does not match card 0.
  const other = faces.findIndex((face) => face !== faces[0]);
  await tap(0);
  await tap(other);
  // Face up, the card no longer has its hidden label; it returns once the mismatch has turned
  // back.
  expect(screen.queryByLabelText('Hidden card 1')).toBeNull();
  await wait(860);
  expect(screen.getByLabelText('Hidden card 1')).toBeTruthy();

  for (const [i, face] of faces.entries()) {
    // Looks only to the right, so the second card of a pair finds nothing and is skipped.
    const twin = faces.indexOf(face, i + 1);
    if (twin < 0) continue;
    await tap(i);
    await tap(twin);
  }
  expect(onScore).toHaveBeenLastCalledWith(120);
  // The score is there at once with the last pair, but the finish waits a little.
  expect(onFinish).not.toHaveBeenCalled();
  await wait(610);
  expect(onFinish).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
