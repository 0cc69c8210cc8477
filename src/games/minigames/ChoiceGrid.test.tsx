/*
 * Drives ChoiceGrid with fake timers to pin which tap counts, when it is reported, and what a
 * pause or a new list does to a waiting answer. Round keeps the props in state and hands its
 * setter to `show`, so a test can change them in the middle of a wait.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { onPhone } from '@/ui/onPhone';
import { ChoiceGrid } from './ChoiceGrid';

const onPick = jest.fn();
/**
 * One shared array, so changing only `paused` doesn't look like a new question.
 */
const first = ['7', '8', '9', '12'];
let show: (next: { choices: string[]; paused: boolean }) => void;
function Round() {
  const [{ choices, paused }, setShown] = useState({ choices: first, paused: false });
  useEffect(() => {
    show = setShown;
  }, []);
  // The first choice is the right one: 7 at the start, 1 in the later list.
  return <ChoiceGrid choices={choices} answer={choices[0]!} onPick={onPick} paused={paused} />;
}
const change = (choices: string[], paused = false) => act(async () => show({ choices, paused }));
const press = (answer: string) => fireEvent.press(screen.getByLabelText(`Answer ${answer}`));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  onPick.mockClear();
});
afterEach(() => jest.useRealTimers());

test('the first of two taps counts, a beat later', async () => {
  await onPhone(<Round />);
  await press('7');
  await press('8');
  // One millisecond short of the 380 that a right answer waits.
  await wait(379);
  expect(onPick).not.toHaveBeenCalled();
  await wait(1000);
  expect(onPick.mock.calls).toEqual([[true]]);
});

test('a pause holds the answer back, a new question drops it', async () => {
  await onPhone(<Round />);
  await press('9');
  await wait(300);
  await change(first, true);
  await wait(5000);
  expect(onPick).not.toHaveBeenCalled();
  await change(first);
  // Resuming waits 180 ms, not the 350 left of a wrong answer's 650.
  await wait(180);
  expect(onPick.mock.calls).toEqual([[false]]);

  await press('8');
  await change(['1', '2', '3', '4']);
  await wait(5000);
  expect(onPick).toHaveBeenCalledTimes(1);
  await press('1');
  await wait(380);
  expect(onPick).toHaveBeenLastCalledWith(true);
});
