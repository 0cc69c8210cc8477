import { route } from '@/core/rest/route';

export const gameBoardPath = route`/v1/games/${'gameId'}/leaderboard`; // GET ?period&scope → GameBoardRecord
