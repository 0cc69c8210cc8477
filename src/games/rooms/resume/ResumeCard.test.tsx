import { act } from '@testing-library/react-native';
import { activeRoom, rememberRoom } from '@/games/saves/saveStore';
import { onPhone } from '@/ui/onPhone';
import { InvitesApi } from '../InvitesApi';
import type { RoomStatusInfo } from '../roomRecords';
import { ResumeCard } from './ResumeCard';

test.each([
  ['in_progress', true],
  ['ended', true],
  ['expired', false],
] as const)('a room that is %s meanwhile is offered again: %s', async (status, offered) => {
  jest.spyOn(InvitesApi, 'room').mockResolvedValue({ status, member: true } as RoomStatusInfo);
  rememberRoom('ludo', 'ABCDEF', 'Ludo', '🎲');
  await onPhone(<ResumeCard offer={activeRoom()!} dock={0} />);
  await act(async () => {});
  expect(InvitesApi.room).toHaveBeenCalledWith('ludo', 'ABCDEF');
  expect(activeRoom() !== null).toBe(offered);
});
