/*
 * Fires a reaction through the layer's handle and follows it on a fake clock, with less motion
 * asked for both in Reanimated and by the reduce prop.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { getAnimatedStyle, ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import { FloatingReactions, type FloatingReactionsHandle } from './FloatingReactions';

/**
 * The cast lets the test pass a queried element and read a typed opacity.
 */
const styleOf = getAnimatedStyle as unknown as (view: unknown) => { opacity: number };

test('a partner’s reaction is seen for a moment, also on a phone that asks for less motion', async () => {
  jest.useFakeTimers();
  // The engine says each time that it has been asked for less motion.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const layer = createRef<FloatingReactionsHandle>();
  await render(
    <>
      <ReducedMotionConfig mode={ReduceMotion.Always} />
      <FloatingReactions ref={layer} reduce />
    </>,
  );
  await act(() => layer.current?.fire('😂'));
  // At 600 ms the emoji has to be fully opaque; 1600 ms more make 2200, and by then it has to be
  // gone from the tree, not merely faded.
  await act(() => jest.advanceTimersByTime(600));
  expect(styleOf(screen.getByText('😂', { includeHiddenElements: true })).opacity).toBe(1);
  await act(() => jest.advanceTimersByTime(1600));
  expect(screen.queryByText('😂', { includeHiddenElements: true })).toBeNull();
});
