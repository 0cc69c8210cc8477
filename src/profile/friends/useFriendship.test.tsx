/*
 * Runs useFriendship on top of the real cache, profile loading and relationship store, with only
 * the Api calls and the confirm sheet replaced. Each test opens a profile through open, acts as
 * the reader or as the other person, and then compares what the hook shows. A later
 * user.mockResolvedValue stands for what the server says from then on, so it must be set before
 * the step that makes the hook load again.
 */
import { act, renderHook } from '@testing-library/react-native';
import { clearCache, seed } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { noteRelationship, resetRelationships } from '@/core/people/relationships';
import { toProfile } from '@/core/records/profile';
import { Api } from '@/core/rest/Api';
import { loadProfile } from '@/core/session/warmUp';
import { blockUser } from '@/feed/controls/blocking';
import { sheet } from '@/ui/layers/sheetQueue';
import { useToasts } from '@/ui/layers/toastStore';
import { useFriendship } from './useFriendship';

const user = jest.spyOn(Api, 'user');
const hi = jest.spyOn(Api, 'hi');
const unfriend = jest.spyOn(Api, 'unfriend');
const confirm = jest.spyOn(sheet, 'confirm');
/**
 * Toasts stay in a shared store, so the last entry is the one the latest action raised.
 */
const newestToast = () => useToasts.getState().list.at(-1)?.text;

beforeEach(() => {
  // mockReset also drops prepared answers, so a leftover confirm can't answer the next test's
  // question.
  for (const call of [user, hi, unfriend, confirm]) call.mockReset();
  // The cache and the relationships outlive a rendered hook. Without clearing both, a friendship
  // made in one test would carry over to the next, which uses the same id and username.
  clearCache();
  resetRelationships();
});

/**
 * Sets the server's answer, then renders the hook as a profile page would. shown reads
 * result.current at the moment it is called and gives friendship, friend count and canSeeFriends,
 * in that order.
 */
async function open(friendship: string, friends: number) {
  user.mockResolvedValue(toProfile({ id: 'id', username: 'omkar', friendship, counts: { friends } }));
  const { result } = await renderHook(() => {
    const loaded = useLoad('user:omkar', () => loadProfile('omkar'));
    return { ...useFriendship(loaded), profile: loaded.data };
  });
  const shown = () => {
    const { friendship: stands, profile } = result.current;
    return [stands, profile?.counts.friends, profile?.canSeeFriends];
  };
  return { result, shown };
}

test('asking somebody who had asked makes friends at once, however often it is tapped', async () => {
  const { result, shown } = await open('pending_in', 3);
  hi.mockResolvedValue({ status: 'accepted' });
  // Both taps start before either has finished, which is the case the hook's alone guard exists
  // for. One call gets through, so the count goes from 3 to 4 and not to 5.
  await act(() => Promise.all([result.current.hi(), result.current.hi()]));
  expect(hi).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual(['friends', 4, true]);
  expect(newestToast()).toBe("You're friends with @omkar");
});

test('a friendship ends only on purpose, and comes back when that fails', async () => {
  const { result, shown } = await open('friends', 0);
  confirm.mockResolvedValueOnce(false);
  await act(() => result.current.dropFriendship());
  expect(unfriend).not.toHaveBeenCalled();

  confirm.mockResolvedValueOnce(true);
  // Keeps the request open, so the test can look at the profile between the tap and the failure.
  let fail: (reason: Error) => void = () => {};
  unfriend.mockReturnValue(new Promise((_, reject) => (fail = reject)));
  let dropped: Promise<void>;
  // The promise is stored and not awaited: it can't settle until fail is called, so awaiting it
  // here would hang.
  await act(async () => void (dropped = result.current.dropFriendship()));
  // The change shows before the server answers. The count was 0 already and is held there instead
  // of becoming -1.
  expect(shown()).toEqual(['none', 0, false]);
  await act(async () => {
    fail(new Error('No signal'));
    await dropped;
  });
  // The old state returns through a reload, for which the user mock still answers 'friends'.
  expect(shown()).toEqual(['friends', 0, true]);
  expect(newestToast()).toBe('No signal');
});

test('a request that they accept meanwhile makes friends on the open profile', async () => {
  // Fake timers have to be in place before open, so that the poll started by the hook runs on
  // them.
  jest.useFakeTimers();
  const { shown } = await open('pending_out', 3);
  user.mockResolvedValue(toProfile({ id: 'id', username: 'omkar', friendship: 'friends', can_see_friends: true, counts: { friends: 4 } }));
  // Ten seconds is the hook's polling interval, so one round fetches the accepted profile.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  jest.useRealTimers();
  expect(shown()).toEqual(['friends', 4, true]);
});

test('who withdraws a request that was accepted in the same moment keeps the friend', async () => {
  const { result, shown } = await open('pending_out', 3);
  confirm.mockResolvedValueOnce(true);
  unfriend.mockResolvedValue();
  // The cancellation fails because the friendship has just begun. Falling back to unfriend would
  // end it, hence the check that unfriend was never called.
  jest.spyOn(Api, 'cancelRequest').mockRejectedValue(new Error('They have just said yes.'));
  user.mockResolvedValue(toProfile({ id: 'id', username: 'omkar', friendship: 'friends', can_see_friends: true, counts: { friends: 4 } }));
  await act(() => result.current.dropFriendship());
  expect(unfriend).not.toHaveBeenCalled();
  expect(shown()).toEqual(['friends', 4, true]);
  expect(newestToast()).toBe('They have just said yes.');
});

test('whoever looked at a profile, and then accepted its request elsewhere, can write to them', async () => {
  // The cached profile still says 'pending_in' while the relationship store already says
  // 'friends', as after accepting on another screen.
  seed('user:omkar', toProfile({ id: 'id', username: 'omkar', friendship: 'pending_in' }));
  noteRelationship('id', 'friends');
  const { result } = await open('friends', 4);
  expect(result.current.profile?.canMessage).toBe(true);
});

test('a request of theirs is declined without a question', async () => {
  const { result, shown } = await open('pending_in', 3);
  unfriend.mockResolvedValue();
  // A successful drop refreshes the profile quietly. With the first answer still in place, that
  // refresh would bring the declined request back.
  user.mockResolvedValue(toProfile({ id: 'id', username: 'omkar', counts: { friends: 3 } }));
  await act(() => result.current.dropFriendship());
  expect(confirm).not.toHaveBeenCalled();
  expect(shown()).toEqual(['none', 3, false]);
  expect(newestToast()).toBe('Request declined');
});

test('whoever is out of reach has not been blocked by the reader', async () => {
  const { result } = await open('friends', 3);
  // A 'hidden' relationship reads as 'none' plus outOfReach. Once the reader blocks the person,
  // 'blocked' takes over and outOfReach turns false.
  await act(async () => noteRelationship('id', 'hidden'));
  expect(result.current).toMatchObject({ friendship: 'none', outOfReach: true });

  jest.spyOn(Api, 'blockUser').mockResolvedValue();
  await act(() => blockUser({ id: 'id', username: 'omkar' }));
  expect(result.current).toMatchObject({ friendship: 'blocked', outOfReach: false });
});
