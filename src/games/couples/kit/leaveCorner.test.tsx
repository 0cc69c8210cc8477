/*
 * Records what `toHub` asks of the router for a given stack of pages: a number is a count of
 * dismissed pages, a text the page returned to.
 */
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { toHub } from './leaveCorner';

const mockGone: unknown[] = [];
jest.mock('expo-router', () => ({ router: { dismiss: (pages: number) => mockGone.push(pages), dismissTo: (href: string) => mockGone.push(href) } }));

const tabs = { name: '(tabs)' };
const hub = { name: 'couples/index' };
const rules = { name: 'couples/[screen]', params: { screen: 'start' } };
const room = { name: 'couples-room/[code]', params: { code: 'ABCDEF' } };

// In the second case two corner pages lie above the tabs, so one is dismissed and `dismissTo`
// deals with the last.
test.each([
  ['the hub below is gone back to', [tabs, hub, rules, room], ['/couples']],
  ['without one, the rules go too before it opens', [tabs, rules, room], [1, '/couples']],
  ['a room that a link opened makes way for it', [tabs, room], ['/couples']],
])('%s', (_, routes, gone) => {
  // Emptied in place, because the mocked router keeps pushing to this same array.
  mockGone.length = 0;
  navigationRef.current = { getRootState: () => ({ routes: [{ name: '__root', state: { routes } }] }) } as unknown as typeof navigationRef.current;
  toHub();
  expect(mockGone).toEqual(gone);
});
