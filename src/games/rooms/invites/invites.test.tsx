import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { create } from 'zustand';
import { seed } from '@/core/cache/responseCache';
import { ApiError } from '@/core/rest/ApiError';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone, unhurried } from '@/ui/onPhone';
import { InvitesApi } from '../InvitesApi';
import { toInvite } from '../roomRecords';
import { InviteCard, type InviteCardProps } from './InviteCard';
import { InviteInbox } from './InviteInbox';
import { sendInvites } from './sendInvites';

const mockPush = jest.fn();
jest.mock('expo-router', () => ({
  ...jest.requireActual<object>('expo-router'),
  router: { push: (href: string) => mockPush(href) },
  useFocusEffect: () => {},
}));

const toasts = () => useToasts.getState().list.map(({ text }) => text);
beforeEach(() => {
  jest.restoreAllMocks();
  mockPush.mockClear();
  useToasts.setState({ list: [] });
});

const gone = new ApiError(410, 'This room has ended.');

const invite: InviteCardProps['invite'] = { id: 'i', game: 'guess', code: 'ABC234', title: 'Guess Anything', emoji: '🎯', expiresAt: null };
const card = () => screen.getByRole('button', { name: /^Guess Anything room ABC234/ });

test('a friend joins from the chat with one tap', async () => {
  jest.spyOn(InvitesApi, 'accept').mockResolvedValue({ game: 'guess', code: 'ABC234', joinedChannel: false });
  await onPhone(<InviteCard invite={invite} mine={false} />);
  await fireEvent.press(card());
  await waitFor(() => expect(mockPush).toHaveBeenCalledWith('/guess/ABC234'));
});

test('the card of a room that is over closes in place, and says so once', async () => {
  jest.spyOn(InvitesApi, 'accept').mockRejectedValue(gone);
  await onPhone(<InviteCard invite={invite} mine={false} />);
  await fireEvent.press(card());
  await screen.findByText('Game over');
  expect(toasts()).toEqual(['This game has ended']);
  expect(mockPush).not.toHaveBeenCalled();
});

test('whoever sent it is told how the room is before they go in', async () => {
  const room = { status: 'ended', winner: 'kabir', member: true, watchable: false, mode: null, title: null } as const;
  jest.spyOn(InvitesApi, 'room').mockResolvedValue(room);
  await onPhone(<InviteCard invite={invite} mine />);
  await fireEvent.press(card());
  await screen.findByText('Game over · kabir won');
  expect(screen.getByText('Play again')).toBeTruthy();
});

test('the card of a game that has ended is live again once friends play on there', async () => {
  jest.spyOn(InvitesApi, 'room').mockResolvedValue({ status: 'ended', winner: 'kabir', member: true, watchable: false, mode: null, title: null });
  const useStatus = create<InviteCardProps['invite']['status']>(() => 'open');
  const Chat = () => <InviteCard invite={{ ...invite, status: useStatus(), member: true }} mine />;
  await onPhone(<Chat />);
  await fireEvent.press(card());
  await screen.findByText('Game over · kabir won');
  for (const status of ['ended', 'in_progress'] as const) await act(async () => useStatus.setState(status, true));
  expect(screen.getByText('Rejoin')).toBeTruthy();
});

test('an invite stays on the list when only the line failed, and goes with its room', async () => {
  const waiting = ['a', 'b', 'c', 'd'].map((name) =>
    toInvite({ id: name, game: 'guess', code: 'ABC234', title: 'Guess Anything', status: 'pending', other: { id: name, username: name } }),
  );
  jest.spyOn(InvitesApi, 'inbox').mockResolvedValue(waiting);
  const accept = jest.spyOn(InvitesApi, 'accept').mockRejectedValueOnce(new Error('You are offline.'));
  await onPhone(<InviteInbox />);
  await screen.findByText('@a invited you');
  expect(screen.queryByText('@d invited you')).toBeNull();
  await unhurried();

  await fireEvent.press(screen.getByRole('button', { name: 'Join Guess Anything with a' }));
  await waitFor(() => expect(toasts()).toEqual(['You are offline.']));
  expect(screen.getByText('@a invited you')).toBeTruthy();

  accept.mockRejectedValueOnce(gone);
  await unhurried();
  await fireEvent.press(screen.getByRole('button', { name: 'Join Guess Anything with a' }));
  await screen.findByText('@d invited you');
  expect(screen.queryByText('@a invited you')).toBeNull();
});

test('a friend who calls again into the same room is on the list again', async () => {
  const call = (createdAt: string) => toInvite({ id: 'a', game: 'guess', code: 'ABC234', status: 'pending', createdAt, other: { id: 'a', username: 'a' } });
  jest.spyOn(InvitesApi, 'inbox').mockResolvedValue([call('2026-01-01T10:00:00Z')]);
  jest.spyOn(InvitesApi, 'decline').mockResolvedValue();
  await onPhone(<InviteInbox />);
  await screen.findByRole('button', { name: 'Decline invite from a' });
  await unhurried();
  await fireEvent.press(screen.getByRole('button', { name: 'Decline invite from a' }));
  await waitFor(() => expect(screen.queryByText('@a invited you')).toBeNull());
  await act(async () => seed('invites:inbox', [call('2026-01-01T10:20:00Z')]));
  expect(screen.getByText('@a invited you')).toBeTruthy();
});

test.each([
  [1, {}, 'Invited 1 friend ✉️'],
  [2, { notFriends: true }, 'Invited 2 friends ✉️ Only friends can be invited.'],
  [0, { limited: true, notFriends: true }, 'Already invited. Some were held back: slow down a bit.'],
])('%i invited, held back: %j', async (count, skipped, words) => {
  const sent = Array.from({ length: count }, () => ({}));
  jest.spyOn(InvitesApi, 'send').mockResolvedValue({ sent, skipped: { limited: false, notFriends: false, ...skipped } });
  expect(await sendInvites('guess', 'ABC234', ['x'])).toBe(true);
  expect(toasts()).toEqual([words]);
});
