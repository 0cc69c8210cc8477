import { num, objectOf, str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomsPath } from '@/games/rooms/roomRoutes';
import type { TogetherScore } from '../rules/together';
import { couplesDeckPath, couplesLocalPath, couplesSavePath, couplesSessionsPath } from './couplesRoutes';

/** How the room speaks; it learns of it when a phone opens or joins one. */
const VERSION = 4;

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

export const CouplesRoomApi = {
  async create({ game, deckId, confirm18, name = '', emoji = '' }: NewRoom): Promise<{ code: string }> {
    const room = await post(roomsPath('couples'), { game, deckId, confirm18, name, emoji, v: VERSION });
    return { code: str(room.code) };
  },
  join: (code: string, confirm18: boolean, name = '', emoji = '') => post(roomJoinPath('couples', code), { confirm18, name, emoji, v: VERSION }),
  useDeck: (code: string, deckId: string) => post(couplesDeckPath(code), { deckId }),
  saveLive: (code: string) => post(couplesSavePath(code)),
  saveLocal: ({ game, heat, pct, points, played }: TogetherScore) =>
    post(couplesLocalPath(), { game, heat, pct, pointsA: points[0], pointsB: points[1], rounds: played }),
  async history(): Promise<CouplesHistory> {
    const { streak, playedToday, sessions } = objectOf(await get(couplesSessionsPath()));
    return {
      streak: num(streak),
      playedToday: playedToday === true,
      sessions: (Array.isArray(sessions) ? sessions : []).map(objectOf).map(({ game, pct, mode, day }) => ({ game: str(game), pct: num(pct), mode: str(mode), day: str(day) })),
    };
  },
};
