/*
 * Puts a fake navigation ref in place of the router's and reads from its dispatch calls which
 * route was told to go. Each row gives a stack from floor to top page, the path about to open and
 * the key expected to leave.
 */
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { leaveTableBelow } from './leaveTableBelow';

const tabs = { key: 't', name: '(tabs)' };
const boxes = { key: 'b', name: 'boxes/[code]', params: { code: 'ABCDEF' } };
const squad = { key: 's', name: 'squad/index' };
const chat = { key: 'c', name: 'dm/[id]', params: { id: 'zoya' } };

test.each([
  ['the lobby under the squad is left for another game', [tabs, boxes, squad], '/snakes/GHJKLM', 'b'],
  ['it stays for whoever goes on in it', [tabs, boxes, squad], '/boxes/ABCDEF', undefined],
  ['so is a table under a chat, and no other page', [tabs, boxes, chat, squad], '/snakes/GHJKLM', 'b'],
  ['a table that a link opened first stays the floor', [boxes, chat], '/snakes/GHJKLM', undefined],
  ['whoever joins a squad leaves no table', [tabs, boxes, chat], '/squad/GHJKLM', undefined],
])('%s', (_, routes, path, left) => {
  // A fresh mock for each row keeps one row's calls out of the next.
  const dispatch = jest.fn();
  const getRootState = () => ({ key: 'root', routes: [{ key: 'r', name: '__root', state: { key: 'stack', routes } }] });
  navigationRef.current = { getRootState, dispatch } as unknown as typeof navigationRef.current;
  leaveTableBelow(path);
  // An undefined key expects an empty list, so a needless dispatch fails the row too.
  expect(dispatch.mock.calls.map(([{ source }]) => source)).toEqual(left ? [left] : []);
});
