/*
 * Makes the couples room's server calls and gives their replies a known shape. create, ownDecks
 * and history run the fields through readers such as str and num, so screens don't handle raw
 * replies; join, useDeck and saveLive pass on what post returns. Both ways into a room, create and
 * join, send VERSION along.
 */
import { list, num, objectOf, str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { myDecksPath } from '@/games/catalogue/playRoutes';
import { isCouplesDeck } from '@/games/catalogue/spec/deckChecks';
import { roomJoinPath, roomsPath } from '@/games/rooms/roomRoutes';
import { couplesDeckPath, couplesSavePath, couplesSessionsPath } from './couplesRoutes';

/** How the room speaks; it learns of it when a phone opens or joins one. */
const VERSION = 4;

/**
 * The type demands neither game nor deckId; a name or emoji left out is sent as an empty string.
 */
interface NewRoom {
  game?: string;
  deckId?: string;
  confirm18: boolean;
  name?: string;
  emoji?: string;
}

export interface CouplesHistory {
  streak: number;
  playedToday: boolean;
  sessions: { game: string; pct: number; mode: string; day: string }[];
}

export interface OwnDeckLine {
  id: string;
  title: string;
  cards: number;
}

export const CouplesRoomApi = {
  async create({ game, deckId, confirm18, name = '', emoji = '' }: NewRoom): Promise<{ code: string }> {
    const room = await post(roomsPath('couples'), { game, deckId, confirm18, name, emoji, v: VERSION });
    return { code: str(room.code) };
  },
  join: (code: string, confirm18: boolean, name = '', emoji = '') => post(roomJoinPath('couples', code), { confirm18, name, emoji, v: VERSION }),
  useDeck: (code: string, deckId: string) => post(couplesDeckPath(code), { deckId }),
  /** Decks that this phone's owner had written for two. */
  async ownDecks(): Promise<OwnDeckLine[]> {
    // Entries are kept as they come, because isCouplesDeck needs kind, cards and the deck inside
    // extras before the fields are narrowed to a line.
    const decks = list((await get(myDecksPath())).decks, (deck) => deck);
    return decks
      .filter(({ kind, cards, extras }) => isCouplesDeck({ kind, cards, deck: objectOf(extras).deck }))
      .map(({ id, title, cards }) => ({ id: str(id), title: str(title), cards: Array.isArray(cards) ? cards.length : 0 }));
  },
  saveLive: (code: string) => post(couplesSavePath(code)),
  async history(): Promise<CouplesHistory> {
    const { streak, playedToday, sessions } = objectOf(await get(couplesSessionsPath()));
    // Only a literal true counts as played today; a missing or odd value reads as false.
    return {
      streak: num(streak),
      playedToday: playedToday === true,
      sessions: list(sessions, ({ game, pct, mode, day }) => ({ game: str(game), pct: num(pct), mode: str(mode), day: str(day) })),
    };
  },
};
