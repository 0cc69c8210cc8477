/*
 * Lists bingo's one id and the two screens it uses.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['bingo'], screens: ['bingo/index', 'bingo/[code]'] };
