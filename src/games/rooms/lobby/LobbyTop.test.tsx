import { act, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { InvitesApi } from '../InvitesApi';
import { toInvite } from '../roomRecords';
import { LobbyTop } from './LobbyTop';

const called = (status: string) => [toInvite({ id: 'i', game: 'ludo', code: 'AB2CDE', status, outgoing: true, other: { id: 'meher', username: 'meher' } })];
const sent = jest.spyOn(InvitesApi, 'sent');
const chair = () => screen.queryByText('Saved for meher');

async function open(...names: string[]) {
  sent.mockResolvedValue(called('pending'));
  const players = names.map((id) => ({ id, name: id, ready: false }));
  await onPhone(
    <LobbyTop me="zoya" hostId="zoya" players={players} minPlayers={2} maxPlayers={2} send={() => true} onStart={() => {}} invite={{ game: 'ludo', code: 'AB2CDE', title: 'Ludo', emoji: '🎲' }} />,
  );
  await act(() => jest.advanceTimersByTimeAsync(0));
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('no chair is kept for a friend who has said no', async () => {
  await open('zoya');
  expect(chair()).toBeOnTheScreen();
  sent.mockResolvedValue(called('declined'));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(chair()).toBeNull();
});

test('no chair is kept where all are taken', async () => {
  await open('zoya', 'kabir');
  expect(chair()).toBeNull();
});
