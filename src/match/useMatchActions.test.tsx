/*
 * Runs the match actions through the rendered hook with network calls, navigation and the confirm
 * sheet replaced by spies, and checks what was sent, opened, shown or hidden. The spy on
 * navigation and the switch for the current screen are shared by the whole file and carry over
 * from test to test, so the order of the tests matters.
 */
import { act, renderHook } from '@testing-library/react-native';
import { router } from 'expo-router';
import { toMatchSuggestion } from '@/core/records/matchSuggestion';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { getControls } from '@/feed/controls/feedControls';
import { InvitesApi } from '@/games/rooms/InvitesApi';
import { sheet } from '@/ui/layers/sheet';
import { useToasts } from '@/ui/layers/toastStore';
import * as quickGame from './quickGame';
import { RoastApi } from './RoastApi';
import { useMatchActions } from './useMatchActions';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names start with "mock".
 */
const mockScreen = { stays: true };
// The flag is read when the inner function is called, not when it is made, so a test can flip it
// at any time.
jest.mock('@/nav/sameScreen', () => ({ sameScreen: () => () => mockScreen.stays }));

/**
 * The two ids differ on purpose: 'm' is the match, 'o' the person behind it.
 */
const friend = toMatchSuggestion({ id: 'm', other_id: 'o', username: 'asha', revealed: true, status: 'friends' });
const lastToast = () => useToasts.getState().list.at(-1)?.text;
/**
 * Set up once and not reset between tests, so its calls add up.
 */
const push = jest.spyOn(router, 'push').mockImplementation();

test('an opening line goes out once, however often it is tapped', async () => {
  const send = jest.spyOn(Api, 'sendDm').mockResolvedValue({} as never);
  const { result } = await renderHook(() => useMatchActions(async () => {}));
  // Both taps use the action of the same render, so a guard kept in React state would let the
  // second through; the ref stops it.
  const { icebreak } = result.current.actions;
  await act(() => Promise.all([icebreak(friend, 'Hot take on chai? Go', true), icebreak(friend, 'Hot take on chai? Go', true)]));
  expect(send).toHaveBeenCalledTimes(1);
});

test('nobody reads that a friend was invited whom the invitation never reached', async () => {
  jest.spyOn(quickGame, 'openXox').mockResolvedValue('ABCD');
  // Fails only the first time; the second round below gets an answer.
  const invite = jest.spyOn(InvitesApi, 'send').mockRejectedValueOnce(new Error('Offline.'));
  const { result } = await renderHook(() => useMatchActions(async () => {}));
  await act(() => result.current.actions.play(friend));
  expect(lastToast()).not.toBe('Invited @asha to XOX');
  expect(push).toHaveBeenCalledTimes(2); // The chat before, and the room all the same.
  invite.mockResolvedValue({} as never);
  await act(() => result.current.actions.play(friend));
  expect(lastToast()).toBe('Invited @asha to XOX');
});

test('whoever has gone elsewhere meanwhile is led into no chat and no room, and nobody is called to it', async () => {
  // Stays false for the rest of the file, so a later test that expects a screen to open must set
  // it back.
  mockScreen.stays = false;
  // Forgets the pushes counted in the tests above.
  push.mockClear();
  jest.spyOn(Api, 'sendDm').mockResolvedValue({} as never);
  jest.spyOn(quickGame, 'openXox').mockResolvedValue('ABCD');
  const invite = jest.spyOn(InvitesApi, 'send').mockClear();
  const { result } = await renderHook(() => useMatchActions(async () => {}));
  await act(() => result.current.actions.icebreak(friend, 'Hot take on chai? Go', true));
  await act(() => result.current.actions.play(friend));
  expect([push.mock.calls, invite.mock.calls]).toEqual([[], []]);
});

test('a match who is blocked leaves the feeds too', async () => {
  jest.spyOn(sheet, 'confirm').mockResolvedValue(true);
  jest.spyOn(Api, 'blockMatch').mockResolvedValue();
  const { result } = await renderHook(() => useMatchActions(async () => {}));
  await act(() => result.current.actions.block(friend));
  // Holds the person's id, not the match's.
  expect([...getControls().gone]).toEqual(['o']);
});

// The second value says whether the roast stays open for another try. After 503 it does and
// nothing is reloaded; after 409 it closes and the deck is loaded once.
test.each([
  [503, true],
  [409, false],
])('after a failure %i the roast can be sent again: %s', async (status, stays) => {
  jest.spyOn(RoastApi, 'react').mockRejectedValue(new ApiError(status, 'No.'));
  const reload = jest.fn(async () => {});
  const { result } = await renderHook(() => useMatchActions(reload));
  await act(() => result.current.setTarget({ match: friend, tile: { kind: 'prompt', ref: 't', title: '', body: '', roasted: false }, kind: 'roast' }));
  // Read from result.current again, because sendRoast sees the target of the render it was made
  // in.
  await act(() => result.current.actions.sendRoast(''));
  expect([result.current.target !== null, reload.mock.calls.length]).toEqual([stays, stays ? 0 : 1]);
});
