/*
 * Reports finished games, opens and joins bingo rooms and lists events. Answers pass through
 * readers that fill in missing numbers and texts. A finished game also touches the response cache
 * through `gameCounted`, so results that depend on it are loaded again.
 */
import { gameCounted } from '../play/gameCounted';
import { toBingo, type BingoRoom } from '../records/bingo';
import { list, num, str, type Raw } from '../records/readers';
import { get, post, subject } from './calls';
import { bingoJoinPath, bingoRoomPath, bingoRoomsPath, eventsPath, gameCompletePath } from './routes';

interface GameAward {
  award: number;
  xp: number;
  streak: number;
  questXp: number;
  /** The best score before this one; null when there was none, absent when the server doesn't keep them. */
  prevBest?: number | null;
}

interface BingoOptions {
  size?: 3 | 5;
  fullHouse?: boolean;
  /** The host's own moments. */
  custom?: string[];
}

export interface PlanTeaser {
  id: string;
  title: string;
  date: string;
  city: string;
  capacity: number;
  booked: number;
}

const toPlanTeaser = (raw: Raw): PlanTeaser => ({
  id: str(raw.id),
  title: str(raw.title),
  date: str(raw.date),
  city: str(raw.city),
  capacity: num(raw.capacity),
  booked: num(raw.booked),
});

export const apiPlay = {
  async gameComplete(gameId: string, rounds: number, extra: Raw = {}): Promise<GameAward> {
    // `extra` is spread first, so it can add a score but can't replace `gameId` or `rounds`.
    const answer = await post(gameCompletePath(), { ...extra, gameId, rounds });
    // Runs only once the request has succeeded; a refused game must not age the cache.
    gameCounted();
    const { award, xp, streak, questXp, prevBest } = answer;
    // Spreading false adds no key, so `prevBest` stays absent when the server didn't send it, null
    // stays null and a value is read as a number.
    return {
      award: num(award),
      xp: num(xp),
      streak: num(streak),
      questXp: num(questXp),
      ...(prevBest !== undefined && { prevBest: prevBest === null ? null : num(prevBest) }),
    };
  },

  async bingoCreate(deckId: string, options: BingoOptions = {}): Promise<{ code: string }> {
    return { code: str((await post(bingoRoomsPath(), { deckId, ...options })).code) };
  },

  async bingoJoin(code: string): Promise<void> {
    await post(bingoJoinPath(code));
  },

  // An answer without `room` rejects instead of giving an empty room.
  bingoRoom: async (code: string): Promise<BingoRoom> => toBingo(subject(await get(bingoRoomPath(code)), 'room')),

  events: async (): Promise<{ events: PlanTeaser[] }> => ({
    events: list((await get(eventsPath())).events, toPlanTeaser),
  }),
};
