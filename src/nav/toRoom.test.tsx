/*
 * Runs toRoom and isOpen against a fixed navigation state. Router calls and dispatched actions go
 * into one mock, so their order can be checked too.
 */
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { asksBeforeLeaving } from './runningGames';
import { isOpen, toRoom } from './toRoom';

const mockGo = jest.fn();
jest.mock('expo-router', () => ({ router: { push: (href: string) => mockGo('push', href), dismissTo: (href: string) => mockGo('back', href) } }));

const routes = [{ name: '(tabs)' }, { name: 'squad/index' }, { key: 'l', name: 'ludo/[code]', params: { code: 'ABCDEF' } }, { name: 'dm/[id]', params: { id: 'zoya' } }];
beforeEach(() => {
  mockGo.mockClear();
  const dispatch = ({ type, source }: { type: string; source: string }) => mockGo(type, source);
  navigationRef.current = { getRootState: () => ({ routes: [{ name: '__root', state: { routes } }] }), dispatch } as unknown as typeof navigationRef.current;
});

test('a room under a chat is gone back to, any other is opened in its place', async () => {
  for (const room of ['/ludo/ABCDEF', '/ludo/GHJKLM', '/xox/ABCDEF']) await toRoom(room);
  // The trailing /index is dropped, so squad/index answers to /squad.
  expect([isOpen('/squad'), isOpen('/settings')]).toEqual([true, false]);
  const left = ['GO_BACK', 'l'];
  // Only the first path matches the ludo route in both game and code. For the others the screen
  // with key l is left before the push, twice because the state never changes.
  expect(mockGo.mock.calls).toEqual([['back', '/ludo/ABCDEF'], left, ['push', '/ludo/GHJKLM'], left, ['push', '/xox/ABCDEF']]);
});

test('whoever would rather stay in the running game under a chat joins no other one', async () => {
  const release = asksBeforeLeaving(async () => false);
  expect(await toRoom('/xox/GHJKLM')).toBe(false);
  // The questions live in a set of the module, so one left there would outlast this test.
  release();
  expect(mockGo).not.toHaveBeenCalled();
});
