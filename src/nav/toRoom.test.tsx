import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { isOpen, toRoom } from './toRoom';

const mockGo = jest.fn();
jest.mock('expo-router', () => ({ router: { push: (href: string) => mockGo('push', href), dismissTo: (href: string) => mockGo('back', href) } }));

test('a room under a chat is gone back to, any other is opened', () => {
  const routes = [{ name: '(tabs)' }, { name: 'squad/index' }, { name: 'ludo/[code]', params: { code: 'ABCDEF' } }, { name: 'dm/[id]', params: { id: 'zoya' } }];
  navigationRef.current = { getRootState: () => ({ routes: [{ name: '__root', state: { routes } }] }) } as unknown as typeof navigationRef.current;
  for (const room of ['/ludo/ABCDEF', '/ludo/GHJKLM', '/xox/ABCDEF']) toRoom(room);
  expect([isOpen('/squad'), isOpen('/settings')]).toEqual([true, false]);
  expect(mockGo.mock.calls).toEqual([['back', '/ludo/ABCDEF'], ['push', '/ludo/GHJKLM'], ['push', '/xox/ABCDEF']]);
});
