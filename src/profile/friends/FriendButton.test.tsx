/*
 * Presses the friend button and reads the labels, toasts and Api calls that follow. The Api and
 * the confirmation are mocked, while relationships and toasts run through their own shared stores.
 * Those stores are emptied before each test, or a state seeded earlier would decide what the next
 * button shows.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type RelationshipState, resetRelationships, seedOne } from '@/core/people/relationships';
import { Api } from '@/core/rest/Api';
import * as session from '@/core/session/SessionProvider';
import { onPhone } from '@/ui/onPhone';
import { confettiRef } from '@/motion/Confetti';
import { sheet } from '@/ui/layers/sheet';
import { useToasts } from '@/ui/layers/toastStore';
import { FriendButton } from './FriendButton';

const confirm = jest.spyOn(sheet, 'confirm');
const hi = jest.spyOn(Api, 'hi');
const unfriend = jest.spyOn(Api, 'unfriend');
const cancel = jest.spyOn(Api, 'cancelRequest');
/**
 * Toasts are appended, so the newest is last; undefined when there is none.
 */
const newestToast = () => useToasts.getState().list.at(-1)?.text;

/**
 * The mixed case matters to the last test, which compares this id with "ASHA-ID".
 */
const asha = { userId: 'Asha-Id', username: 'asha' };
/**
 * Without a state nothing is seeded, and the button meets a person whose relationship is not known
 * yet.
 */
const showWith = async (state?: RelationshipState, props: Partial<Parameters<typeof FriendButton>[0]> = {}) => {
  if (state) seedOne(asha.userId, state);
  await onPhone(<FriendButton {...asha} {...props} />);
};

beforeEach(() => {
  jest.resetAllMocks();
  resetRelationships();
  useToasts.setState({ list: [] });
});

test('asking somebody who had asked already ends in a celebration, on every button of theirs', async () => {
  const fire = jest.fn();
  // Stands where mounted confetti would put itself, so that the firing can be counted.
  confettiRef.current = { fire };
  // The server answers a new request with "accepted", so the state goes from none to friends
  // without stopping at requested.
  hi.mockResolvedValue({ status: 'accepted' } as never);
  const changed = jest.fn();
  seedOne(asha.userId, 'none');
  await onPhone(
    <>
      <FriendButton {...asha} noneLabel="Say hi" onChange={changed} />
      <FriendButton {...asha} />
    </>,
  );
  await fireEvent.press(screen.getByLabelText('Say hi @asha'));
  // The second button was not pressed; it changes because both read the same shared state.
  expect(screen.getAllByText('Friends ✓')).toHaveLength(2);
  expect(newestToast()).toBe("You're friends with @asha");
  expect(fire).toHaveBeenCalledTimes(1);
  expect(changed).toHaveBeenCalledWith('friends');
});

test('a failed change returns to what stood before, with the reason', async () => {
  await showWith('friends');
  // The first press is refused in the dialog and must not reach the Api; the second is confirmed
  // and fails there.
  confirm.mockResolvedValueOnce(false);
  await fireEvent.press(screen.getByText('Friends ✓'));
  expect(unfriend).not.toHaveBeenCalled();

  confirm.mockResolvedValueOnce(true);
  unfriend.mockRejectedValue(new Error('No signal'));
  await fireEvent.press(screen.getByText('Friends ✓'));
  expect(screen.getByText('Friends ✓')).toBeTruthy();
  expect(newestToast()).toBe('No signal');
});

test('a request can be taken back, and theirs put off', async () => {
  await showWith('outgoing', { showDecline: true });
  confirm.mockResolvedValue(true);
  cancel.mockResolvedValue(undefined as never);
  await fireEvent.press(screen.getByText('Requested ✓'));
  expect(newestToast()).toBe('Request cancelled');
  expect(screen.getByText('Add friend')).toBeTruthy();

  // Wrapped in act because the mounted button renders again when the shared state changes beneath
  // it.
  await act(() => {
    resetRelationships();
    seedOne(asha.userId, 'incoming');
  });
  unfriend.mockResolvedValue(undefined as never);
  await fireEvent.press(screen.getByLabelText("Decline @asha's request"));
  expect(newestToast()).toBe("Request removed. They won't be told.");
  // The one question came from cancelling the request; declining theirs asks nothing.
  expect(confirm).toHaveBeenCalledTimes(1);
});

test('shows for others only, and keeps its place until their state is known', async () => {
  // With neither a seeded state nor a fallback, an invisible view holds the place, so no button is
  // found.
  await showWith();
  expect(screen.queryByRole('button')).toBeNull();
  await act(() => seedOne(asha.userId, 'none'));
  expect(screen.getByRole('button')).toBeTruthy();
  await act(() => seedOne(asha.userId, 'hidden'));
  expect(screen.queryByRole('button')).toBeNull();

  await screen.unmount();
  // The user's own id differs from Asha's in case alone, which still counts as the same person.
  jest.spyOn(session, 'useMeLite').mockReturnValue({ id: 'ASHA-ID', username: 'asha' });
  await showWith('none');
  expect(screen.queryByRole('button')).toBeNull();
});
