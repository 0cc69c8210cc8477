/*
 * Checks that a finished deck is handed over once wherever its maker is, but celebrated only when
 * the screen has focus. The stream is replaced by a stub, and the test plays its part by calling
 * the handlers the hook passed in.
 */
import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';
import * as Confetti from '@/motion/Confetti';
import { toDeck } from '../AiDeck';
import type { createGameStream } from '../writing/createGameStream';
import type { DeckRequest } from '../writing/deckRequest';
import { useDeckWriting } from './useDeckWriting';

/**
 * Jest lifts the mock above the imports and lets its factory use outside variables only if their
 * names begin with "mock", so the prefix has to stay.
 */
let mockStream: Parameters<typeof createGameStream>[1];
jest.mock('../writing/createGameStream', () => ({
  createGameStream: (_: unknown, handlers: typeof mockStream) => {
    mockStream = handlers;
    return { cancel: () => {} };
  },
}));

// Fake timers let the 900 ms pass at once.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['in front of its maker', true, 1],
  ['under another screen', false, 0],
])('a deck that is ready %s', async (_, focused, parties) => {
  // Cleared for each row, since a spy would otherwise carry over the first row's call.
  const celebrate = jest.spyOn(Confetti, 'celebrate').mockClear();
  const ready = jest.fn();
  const wrapper = ({ children }: { children: ReactNode }) => <IsFocusedContext value={focused}>{children}</IsFocusedContext>;
  const { result } = await renderHook(() => useDeckWriting(ready), { wrapper });
  await act(() => result.current.write({} as DeckRequest));
  await act(() => mockStream.onDone(toDeck({ id: 'd', cards: [{ q: 'Q' }] })));
  await act(() => jest.advanceTimersByTime(900));
  expect(ready).toHaveBeenCalledTimes(1);
  expect(celebrate).toHaveBeenCalledTimes(parties);
});
