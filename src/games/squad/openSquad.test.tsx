import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { reportRoomEnter, reportRoomExit } from '@/games/saves/roomOnScreen';
import { openSquad } from './squadActions';
import { useSquad } from './squadStore';

const mockGo = jest.fn();
jest.mock('expo-router', () => ({ router: { push: () => mockGo('push'), dismissTo: () => mockGo('back') } }));

test('the squad is gone back to past a result, but not past a running game', () => {
  useSquad.setState({ code: 'CHAI67' });
  const pages = (...names: string[]) => {
    navigationRef.current = { getRootState: () => ({ routes: names.map((name) => ({ name })) }) } as unknown as typeof navigationRef.current;
  };
  pages('(tabs)', 'squad/index', 'ludo/[code]', 'leaderboard/[game]');
  openSquad();
  reportRoomEnter({ game: 'ludo', code: 'ABCDEF', title: 'Ludo', emoji: '🎲' });
  openSquad();
  reportRoomExit('ABCDEF', 'ended');
  expect(mockGo.mock.calls).toEqual([['back'], ['push']]);
});
