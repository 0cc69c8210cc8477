/*
 * Drives the deck by drags, by its handle and by a screen reader's action, then checks which
 * swipes it reports and which card is on top. The clock is faked, so a flight ends only when a
 * test lets time pass.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { haptic } from './touch/haptic';
import { SwipeDeck, type SwipeDeckHandle } from './SwipeDeck';

const tick = jest.spyOn(haptic, 'tick').mockImplementation(() => {});
const onSwipe = jest.fn();
const deck = createRef<SwipeDeckHandle>();

const show = (items: string[], startIndex = 0) =>
  render(
    <GestureHandlerRootView>
      <SwipeDeck
        ref={deck}
        items={items}
        keyOf={(item) => item}
        render={(item, isTop) => <Text>{isTop ? `top ${item}` : item}</Text>}
        onSwipe={onSwipe}
        startIndex={startIndex}
      />
    </GestureHandlerRootView>,
  );
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * The speed comes with the second update and the end. The 400 ms afterwards outlast both a flight
 * of 220 ms and a return of 180 ms.
 */
async function drag(translationX: number, velocityX: number) {
  await act(() =>
    fireGestureHandler(getByGestureTestId('deck'), [
      { state: State.BEGAN, translationX: 0 },
      { state: State.ACTIVE, translationX, velocityX: 0 },
      { translationX, velocityX },
      { state: State.END, translationX, velocityX },
    ]),
  );
  await pass(400);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

// The distance needed is 120 points in a window at least 480 wide, and a flick must be faster than
// 900. So 125 is enough, while 115 at a speed of 850 is neither.
test.each([
  ['past the threshold', 125, 0, 'right'],
  ['a flick', 20, -950, 'left'],
  ['past it, though the finger turned back', 125, -2000, 'right'],
  ['short and slow', 115, 850, null],
])('a drag %s', async (_, x, speed, direction) => {
  await show(['chai', 'samosa']);
  await drag(x, speed);
  expect(onSwipe.mock.calls).toEqual(direction ? [['chai', direction]] : []);
  expect(screen.getByText(direction ? 'top samosa' : 'top chai')).toBeTruthy();
});

test('one card flies at a time, and after the last the deck is silent', async () => {
  await show(['chai', 'samosa', 'jalebi', 'pakora', 'vada'], 3);
  // "jalebi" lies before the start index and isn't mounted; "vada" waits behind the top card, so
  // hidden elements must be included to find it.
  expect([screen.queryByText('jalebi'), screen.queryByText('vada', { includeHiddenElements: true })].map(Boolean)).toEqual([false, true]);
  await act(() => {
    // The second call comes during the first flight and is dropped.
    deck.current!.swipe('left');
    deck.current!.swipe('left');
  });
  await pass(400);
  expect(onSwipe.mock.calls).toEqual([['pakora', 'left']]);
  // One tick as the card crosses the threshold, one as it lands.
  expect(tick).toHaveBeenCalledTimes(2);

  await fireEvent(screen.getByHintText(/^Swipe right/), 'accessibilityAction', { nativeEvent: { actionName: 'like' } });
  await pass(400);
  expect(onSwipe).toHaveBeenLastCalledWith('vada', 'right');
  expect(screen.queryByHintText(/^Swipe right/)).toBeNull();
  await act(() => deck.current!.swipe('right'));
  await pass(400);
  expect(onSwipe).toHaveBeenCalledTimes(2);
});
