import { act, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { InvitesApi } from '../InvitesApi';
import { toInvite } from '../roomRecords';
import { LobbyTop } from './LobbyTop';

test('no chair is kept for a friend who has said no', async () => {
  jest.useFakeTimers();
  const called = (status: string) => [toInvite({ id: 'i', game: 'ludo', code: 'AB2CDE', status, outgoing: true, other: { id: 'meher', username: 'meher' } })];
  const sent = jest.spyOn(InvitesApi, 'sent').mockResolvedValue(called('pending'));
  const host = { id: 'zoya', name: 'zoya', ready: false };
  await onPhone(
    <LobbyTop me="zoya" hostId="zoya" players={[host]} minPlayers={2} maxPlayers={4} send={() => true} onStart={() => {}} invite={{ game: 'ludo', code: 'AB2CDE', title: 'Ludo', emoji: '🎲' }} />,
  );
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(screen.getByText('Saved for meher')).toBeOnTheScreen();
  sent.mockResolvedValue(called('declined'));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.queryByText('Saved for meher')).toBeNull();
  jest.useRealTimers();
});
