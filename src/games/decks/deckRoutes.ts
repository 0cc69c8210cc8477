/*
 * Keeps the server paths for decks and deck rooms in one place. They are called as functions, and
 * those with a named slot take its value, as in deckRoomPath(code).
 */
import { route } from '@/core/rest/route';

export const writeDeckPath = route`/v1/games/generate/stream`;
export const createDeckPath = route`/v1/games/ai-create`;
export const communityDecksPath = route`/v1/games/community`;
export const draftsPath = route`/v1/games/drafts`;
export const deckPath = route`/v1/games/deck/${'id'}`;
export const publishDeckPath = route`/v1/games/deck/${'id'}/publish`;
export const playDeckPath = route`/v1/games/deck/${'id'}/play`;

export const deckRoomsPath = route`/v1/deck-rooms/rooms`;
export const deckRoomPath = route`/v1/deck-rooms/rooms/${'code'}`;
export const joinDeckRoomPath = route`/v1/deck-rooms/rooms/${'code'}/join`;
export const roomDeckPath = route`/v1/deck-rooms/rooms/${'code'}/deck`;
