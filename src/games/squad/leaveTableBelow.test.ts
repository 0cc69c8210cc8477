/*
 * Checks which route is closed when a player goes from the squad's page to another room, using a
 * faked navigation state.
 */
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { leaveTableBelow } from './leaveTableBelow';

/**
 * First in every stack, so it stands for the floor that is never left.
 */
const tabs = { key: 't', name: '(tabs)' };
const boxes = { key: 'b', name: 'boxes/[code]', params: { code: 'ABCDEF' } };
const squad = { key: 's', name: 'squad/index' };
const chat = { key: 'c', name: 'dm/[id]', params: { id: 'zoya' } };

test.each([
  ['the lobby under the squad is left for another game', [tabs, boxes, squad], '/snakes/GHJKLM', 'b'],
  ['it stays for whoever goes on in it', [tabs, boxes, squad], '/boxes/ABCDEF', undefined],
  ['no other page is left', [tabs, boxes, chat, squad], '/snakes/GHJKLM', undefined],
  ['a chat over a table leaves it alone', [tabs, boxes, chat], '/snakes/GHJKLM', undefined],
])('%s', (_, routes, path, left) => {
  const dispatch = jest.fn();
  const getRootState = () => ({ key: 'root', routes: [{ key: 'r', name: '__root', state: { key: 'stack', routes } }] });
  navigationRef.current = { getRootState, dispatch } as unknown as typeof navigationRef.current;
  // Compares the answer and the dispatched key in one go: with no dispatch the source is
  // undefined, which must go with false.
  expect([leaveTableBelow(path), dispatch.mock.calls[0]?.[0].source]).toEqual([left !== undefined, left]);
});
