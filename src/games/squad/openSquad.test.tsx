/*
 * Checks where `openSquad` and `startSquadGame` navigate. The router is mocked to write its calls
 * into `mockGo`, and `pages` fakes the stack of open screens.
 */
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { reportRoomEnter, reportRoomExit } from '@/games/saves/roomOnScreen';
import { openSquad, startSquadGame } from './squadActions';
import { SquadApi } from './SquadApi';
import { pickById } from './squadPicks';
import { useSquad } from './squadStore';

const mockGo = jest.fn();
// The `mock` prefix lets Jest's hoisted factory refer to `mockGo`, which is read when a navigation
// happens and not while the modules load.
jest.mock('expo-router', () => ({ router: { push: (path: string) => mockGo('push', path), dismissTo: () => mockGo('back') } }));
jest.mock('@/games/rooms/rematch/createRoom', () => ({ createRoom: async () => 'MYROOM' }));

/**
 * Names run from the bottom of the stack to the top.
 */
const pages = (...names: string[]) => {
  navigationRef.current = { getRootState: () => ({ routes: names.map((name) => ({ name })) }), getCurrentRoute: () => undefined } as unknown as typeof navigationRef.current;
};
beforeEach(() => mockGo.mockClear());

// The first call finds the squad under a result page and goes back. With a Ludo room entered, the
// same stack leads to a push, which keeps the game below.
test('the squad is gone back to past a result, but not past a running game', () => {
  useSquad.setState({ code: 'CHAI67' });
  pages('(tabs)', 'squad/index', 'ludo/[code]', 'leaderboard/[game]');
  openSquad();
  reportRoomEnter({ game: 'ludo', code: 'ABCDEF', title: 'Ludo', emoji: '🎲' });
  openSquad();
  // Done before the expectation, so a failure there does not leave the room entered for later
  // tests.
  reportRoomExit('ABCDEF', 'ended');
  expect(mockGo.mock.calls).toEqual([['back'], ['push', '/squad']]);
});

test.each([
  ['joins the friend who was a moment quicker', 'ludo', '/ludo/FRIEND'],
  ['opens their own room when friends play something else', 'snakes', '/ludo/MYROOM'],
])('whoever starts a game for the squad %s', async (_, game, path) => {
  useSquad.setState({ code: 'CHAI67' });
  pages('(tabs)', 'squad/index');
  // The server's answer names the friend's game. The same game leads to room FRIEND, another one
  // to MYROOM from the mocked `createRoom`.
  jest.spyOn(SquadApi, 'game').mockResolvedValue({ code: 'CHAI67', activity: { game, code: 'FRIEND' } });
  await startSquadGame(pickById('ludo')!);
  expect(mockGo.mock.calls).toEqual([['push', path]]);
});
