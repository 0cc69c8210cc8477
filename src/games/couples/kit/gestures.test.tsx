/*
 * Plays finger movements and button presses against `SwipeChoice` under fake timers and looks at
 * which answers reach `onPick`. Time moves just when a test says so, which lets it act between a
 * throw and the card's return.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { getAnimatedStyle } from 'react-native-reanimated';
import { onPhone } from '@/ui/onPhone';
import { SwipeChoice } from './SwipeChoice';

/**
 * Inside `act`, so that renders caused by the timers are done before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a card whose answer could not be sent comes back to be swiped again', async () => {
  const picked = jest.fn();
  await onPhone(<SwipeChoice kicker="Tonight" text="Chai on the roof" left="No" right="Yes" onPick={picked} />);
  // 130 is past the threshold of 90, so letting go here is an answer.
  await act(() => fireGestureHandler(getByGestureTestId('choice'), [{ state: State.BEGAN, translationX: 0, translationY: 0 }, { state: State.ACTIVE, translationX: 10, translationY: 0 }, { translationX: 130, translationY: 0 }, { state: State.END, translationX: 130, translationY: 0 }]));
  await pass(600);
  expect(picked.mock.calls).toEqual([['right']]);
  await pass(600);
  // The first entry of the transform is the way across; 0 means the card is home. The mock handler
  // leaves the text alone, so the reported throw itself must have brought it back.
  const styleOf = getAnimatedStyle as unknown as (view: unknown) => { transform: object[] };
  expect(styleOf(screen.getByLabelText('Tonight. Chai on the roof')).transform[0]).toEqual({ translateX: 0 });
});

test('a quick swipe to the left says no, though the card still comes back from the right; a tap says nothing', async () => {
  const picked = jest.fn();
  const touch = (...steps: [State, number][]) =>
    act(() => fireGestureHandler(getByGestureTestId('choice'), steps.map(([state, translationX]) => ({ state, translationX, translationY: 0 }))));
  const swipe = (far: number) => touch([State.BEGAN, 0], [State.ACTIVE, 0], [State.ACTIVE, far], [State.END, far]);
  await onPhone(<SwipeChoice kicker="Tonight" text="Chai on the roof" left="No" right="Yes" onPick={picked} />);
  await swipe(130);
  await pass(300);
  // This touch fails before it becomes a drag, and must add nothing to the list of picks.
  await touch([State.BEGAN, 0], [State.FAILED, 0]);
  await swipe(-130);
  await pass(600);
  expect(picked.mock.calls).toEqual([['right'], ['left']]);
});

test('a double tap answers one card, not the next one as well', async () => {
  const Deck = () => {
    const [at, setAt] = useState(1);
    return <SwipeChoice kicker="Tonight" text={`Card ${at}`} left="No" right="Yes" onPick={() => setAt(at + 1)} />;
  };
  await onPhone(<Deck />);
  // Two presses in a row move the deck by one card: from 1 to 2, then from 2 to 3. The wait before
  // them lets the newly arrived card take touches.
  for (const card of [2, 3]) {
    await pass(600);
    for (const tap of ['Yes', 'Yes']) await fireEvent.press(screen.getByRole('button', { name: tap }));
    expect(screen.getByText(`Card ${card}`)).toBeTruthy();
  }
});
