/*
 * Drives the Hidden and Blocked screens against stubbed API calls and checks what the user sees
 * afterwards: the count, the rows and the newest toast. Presses go through the rendered buttons,
 * while toasts, sheet questions and relationships are read straight from their stores. Responses
 * are cached between renders, so the cache is cleared before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { clearCache } from '@/core/cache/responseCache';
import { noteRelationship, useRelStore } from '@/core/people/relationships';
import { Api } from '@/core/rest/Api';
import { FeedControlsApi } from '@/feed/controls/FeedControlsApi';
import { finishSheet, useSheetQueue } from '@/ui/layers/sheetQueue';
import { useToasts } from '@/ui/layers/toastStore';
import { unhurried } from '@/ui/onPhone';
import { Blocked } from './Blocked';
import { Hidden } from './Hidden';

const lastToast = () => useToasts.getState().list.at(-1)?.text;
const person = (id: string, username: string) => ({ id, username, avatar_url: null });

beforeEach(clearCache);

test('a hidden post comes back only when both of its marks are gone', async () => {
  // Both tests of this screen start from two entries, so one success must turn "2 hidden" into "1
  // hidden".
  jest.spyOn(FeedControlsApi, 'hidden').mockResolvedValue({ hidden: [person('a', 'asha'), person('b', 'bina')] });
  jest.spyOn(FeedControlsApi, 'hide').mockResolvedValue();
  // Rejects once and then resolves: the first press fails and the second one succeeds.
  jest.spyOn(FeedControlsApi, 'notInterested').mockRejectedValueOnce(new Error('Offline.')).mockResolvedValue();
  await render(<Hidden />);
  await screen.findByText('2 hidden');
  await unhurried();

  const unhide = screen.getByLabelText('Unhide post by @asha');
  await fireEvent.press(unhide);
  expect(lastToast()).toBe('Offline.');
  // The entry is taken out after the undo has succeeded, so a failure leaves the count at 2 and
  // the same button can be pressed again.
  expect(screen.getByText('2 hidden')).toBeTruthy();

  await fireEvent.press(unhide);
  expect(lastToast()).toBe('Back in your feed');
  expect(screen.getByText('1 hidden')).toBeTruthy();
  expect(screen.queryByLabelText('Unhide post by @asha')).toBeNull();
});

test('each of two posts on their way back comes once', async () => {
  jest.spyOn(FeedControlsApi, 'hidden').mockResolvedValue({ hidden: [person('a', 'asha'), person('b', 'bina')] });
  // A promise that never settles keeps both entries busy for the rest of the test.
  const hide = jest.spyOn(FeedControlsApi, 'hide').mockReturnValue(new Promise(() => {}));
  hide.mockClear();
  await render(<Hidden />);
  await screen.findByText('2 hidden');
  await unhurried();
  // The third press finds asha still running and is dropped, while bina may run beside it.
  for (const name of ['asha', 'bina', 'asha']) await fireEvent.press(await screen.findByLabelText(`Unhide post by @${name}`));
  expect(hide.mock.calls).toEqual([['a', false], ['b', false]]);
});

test('unblocking asks first; then their profile offers to add them again', async () => {
  // Starts from another value than 'none', so the last expectation proves that unblocking changed
  // it.
  noteRelationship('a', 'hidden');
  jest.spyOn(Api, 'blocked').mockResolvedValue({ blocked: [person('a', 'asha')] as never });
  const unblock = jest.spyOn(Api, 'unblockUser').mockResolvedValue();
  await render(<Blocked />);
  const answer = async (yes: boolean) => {
    await screen.findByLabelText('Unblock @asha');
    await unhurried();
    await fireEvent.press(screen.getByLabelText('Unblock @asha'));
    const [question] = useSheetQueue.getState().requests;
    // Answering inside act lets the awaiting undo go on and its state updates land before the test
    // does.
    await act(async () => question?.kind === 'confirm' && question.resolve(yes));
    finishSheet();
  };
  await answer(false);
  expect(unblock).not.toHaveBeenCalled();
  await answer(true);
  await screen.findByText('No one blocked');
  expect(unblock).toHaveBeenCalledWith('a');
  expect(useRelStore.getState().map.a).toBe('none');
});
