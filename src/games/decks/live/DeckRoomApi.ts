/*
 * Wraps the server calls of a deck room. Creating gives back just the room's code, which the other
 * calls need; room reads the whole state through toDeckRoom, while join and setDeck hand back the
 * reply as it came.
 */
import { str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { deckRoomPath, deckRoomsPath, joinDeckRoomPath, roomDeckPath } from '../deckRoutes';
import { type DeckRoom, toDeckRoom } from './deckRoomView';

export const DeckRoomApi = {
  create: async (deckId: string, name = '', emoji = '') => ({ code: str((await post(deckRoomsPath(), { deckId, name, emoji })).code) }),
  join: (code: string, name = '', emoji = '') => post(joinDeckRoomPath(code), { name, emoji }),
  setDeck: (code: string, deckId: string) => post(roomDeckPath(code), { deckId }),
  room: async (code: string): Promise<DeckRoom> => toDeckRoom(await get(deckRoomPath(code))),
};
