/*
 * Plays two missed beats on fake timers and checks the scores reported, 9 to 8 to 7, with a pause
 * between them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { onPhone } from '@/ui/onPhone';
import { BeatRound } from './BeatRound';

const nothing = () => {};
const onScore = jest.fn();
/**
 * Frame's own setter, put here by its effect so that the test can pause the round from outside.
 */
let pause: (paused: boolean) => void;
function Frame() {
  const [paused, setPaused] = useState(false);
  useEffect(() => {
    pause = setPaused;
  }, []);
  const rest = { onStats: nothing, onTime: nothing, onDuration: nothing, onWarm: nothing, onPause: nothing, onFinish: nothing };
  return <BeatRound seed={4} difficulty="normal" initialScore={9} best={0} secondsLeft={60} {...{ paused, onScore }} {...rest} />;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a beat is judged once, and a pause holds the next one back', async () => {
  await onPhone(<Frame />);
  const drop = () => fireEvent.press(screen.getByLabelText('Drop the beat now'));
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  // The marker still stands at the left end.
  await drop();
  await drop();
  expect(onScore.mock.calls).toEqual([[8]]);
  expect(screen.getByText('Offbeat! The next drop is yours.')).toBeTruthy();

  await wait(400);
  await act(async () => pause(true));
  await wait(5000);
  await act(async () => pause(false));
  // The 400 ms before the pause do not count: the rest starts again at its full 650 ms, so at 640
  // a drop is still ignored.
  await wait(640);
  await drop();
  expect(onScore).toHaveBeenCalledTimes(1);
  // Now 660 ms have passed, and the marker is back near the left end, where a drop misses.
  await wait(20);
  await drop();
  expect(onScore.mock.calls).toEqual([[8], [7]]);
});
