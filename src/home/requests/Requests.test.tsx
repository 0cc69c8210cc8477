/*
 * Drives the friend-requests screen through its labels, with the friend and leaderboard calls
 * replaced by spies. The variable `town` plays the server's friend list: the mocked `friends` call
 * reads it anew each time, so a test changes the server by assigning to it. Tab labels carry the
 * row counts, which makes them the main thing checked. Network promises are settled inside `act`,
 * and a few are held open to look at the screen while an answer is still due.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { clearCache } from '@/core/cache/responseCache';
import { Leaderboard } from '@/core/play/leaderboard';
import { Api } from '@/core/rest/Api';
import type { FriendListItem } from '@/core/rest/apiPeople';
import { onPhone } from '@/ui/onPhone';
import { sheet } from '@/ui/layers/sheet';
import { useToasts } from '@/ui/layers/toastStore';
import { Requests } from './Requests';

/**
 * The username doubles as the id, so a mock that receives an id can be matched against the name in
 * a label.
 */
const who = (username: string, outgoing = false, status: FriendListItem['status'] = 'pending'): FriendListItem => ({
  id: username,
  username,
  avatar_url: null,
  status,
  outgoing,
});
/**
 * Reassign this rather than edit it in place: the next `friends` call hands out whatever it holds
 * by then, while lists already handed out stay as they were.
 */
let town: FriendListItem[];
const friends = jest.spyOn(Api, 'friends');
const sent = jest.spyOn(Leaderboard, 'sent');
const confirm = jest.spyOn(sheet, 'confirm');
const tabs = () => screen.getAllByRole('tab').map(({ props }) => props.accessibilityLabel);
const lastToast = () => useToasts.getState().list.at(-1)?.text;
/**
 * The empty `act` gives the already resolved mocks a turn to reach the screen before anything is
 * checked.
 */
const open = async () => {
  await onPhone(<Requests />);
  await act(async () => {});
};

// The cache outlives a single test, so without clearing it a screen could start from the rows of
// the test before. The spies are set again here because some tests leave them failing or answering
// differently.
beforeEach(() => {
  clearCache();
  town = [who('asha'), who('ravi'), who('neha', true), who('old', false, 'accepted')];
  friends.mockImplementation(async () => ({ friends: town }));
  sent.mockResolvedValue([{ handle: 'h1', alias: 'Mystery Momo', sentAt: '' }]);
});

test('lists who asked and who was asked; an accepted request leaves once the server agrees', async () => {
  await open();
  // asha and ravi are received. neha and the leaderboard's Mystery Momo make two sent. The entry
  // `old` is already accepted and counts in neither tab.
  expect(tabs()).toEqual(['Received, 2', 'Sent, 2']);

  // Keeping `reject` outside the promise leaves the request open until the test chooses to fail
  // it, so the disabled state can be seen in between.
  let answer: (failure: Error) => void;
  const accept = jest.spyOn(Api, 'accept').mockReturnValue(new Promise<void>((_, reject) => (answer = reject)));
  await fireEvent.press(screen.getByLabelText('Accept @asha'));
  expect(screen.getByLabelText('Decline @asha')).toBeDisabled();
  await act(async () => answer(new Error('Server is napping.')));
  expect(lastToast()).toBe('Server is napping.');
  expect(screen.getByLabelText('Decline @asha')).toBeEnabled();

  // This time the mocked server marks asha as accepted, so a list fetched afterwards agrees with
  // the row having gone. Received drops from 2 to 1, and Sent is untouched.
  accept.mockImplementation(async (id) => void (town = town.map((one) => (one.id === id ? { ...one, status: 'accepted' } : one))));
  await fireEvent.press(screen.getByLabelText('Accept @asha'));
  await act(async () => {});
  expect(tabs()).toEqual(['Received, 1', 'Sent, 2']);
  expect(lastToast()).toBe('You and @asha are friends');
});

test('a request that comes or is withdrawn while one looks shows by itself', async () => {
  jest.useFakeTimers();
  await open();
  // Received becomes ravi, tara and tina. neha is missing, so the leaderboard request is the only
  // one left under Sent.
  town = [who('ravi'), who('tara'), who('tina')];
  // Ten seconds is more than one polling interval of 8000 ms and less than two, so one round of
  // polling is enough to bring the new list.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(tabs()).toEqual(['Received, 3', 'Sent, 1']);
  expect(screen.queryByLabelText('Accept @asha')).toBeNull();
  jest.useRealTimers();
});

test('an answered request stays away when an older list arrives late', async () => {
  await open();
  town = [...town, who('tara')];
  jest.spyOn(Api, 'accept').mockImplementation(async (id) => void (town = town.filter((one) => one.id !== id)));
  let arrive: (list: { friends: FriendListItem[] }) => void;
  // The next call for the friend list stays open until `arrive` is called, while later calls fall
  // back to `town`. That lets the answer to an early call land after ravi has been accepted.
  friends.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  await fireEvent.press(screen.getByLabelText('Accept @asha'));
  await act(async () => {});
  await fireEvent.press(screen.getByLabelText('Accept @ravi'));
  await act(async () => {});
  // This list still holds ravi, as one read before the second accept would. If it replaced the
  // newer state, ravi would come back and the count would be 2; tara alone gives 1.
  await act(async () => arrive({ friends: [who('ravi'), who('tara')] }));
  await waitFor(() => expect(screen.queryByLabelText('Accept @ravi')).toBeNull());
  expect(tabs()[0]).toBe('Received, 1');
});

test('asks before it declines or withdraws, and sends nothing when the user keeps it', async () => {
  await open();
  const unfriend = jest.spyOn(Api, 'unfriend').mockResolvedValue();
  // The first question is answered with no, and each later one with yes, which also covers the
  // cancel further down.
  confirm.mockResolvedValueOnce(false).mockResolvedValue(true);
  await fireEvent.press(screen.getByLabelText('Decline @asha'));
  expect(unfriend).not.toHaveBeenCalled();
  // The server's list must lose asha before the second press, or a list fetched after the decline
  // would bring the row back.
  town = town.filter(({ id }) => id !== 'asha');
  await fireEvent.press(screen.getByLabelText('Decline @asha'));
  await act(async () => {});
  expect(tabs()[0]).toBe('Received, 1');

  const cancel = jest.spyOn(Leaderboard, 'cancel').mockResolvedValue();
  await fireEvent.press(screen.getByRole('tab', { name: 'Sent, 2' }));
  await fireEvent.press(screen.getByLabelText('Cancel request to Mystery Momo'));
  await act(async () => {});
  expect(cancel).toHaveBeenCalledWith('h1');
  // With the leaderboard row gone, neha is the one left.
  expect(tabs()[1]).toBe('Sent, 1');
});

test('a failed friend list can be tried again; a failed leaderboard is not mentioned', async () => {
  // Only the first call fails; the retry gets the list set up in `beforeEach`. The leaderboard
  // keeps failing, so Sent shows neha alone and the error text must not appear.
  friends.mockRejectedValueOnce(new Error('No network.'));
  sent.mockRejectedValue(new Error('Nope.'));
  await open();
  await fireEvent.press(screen.getByText('Try again'));
  await act(async () => {});
  expect(tabs()).toEqual(['Received, 2', 'Sent, 1']);
  expect(screen.queryByText(/Nope/)).toBeNull();
});
