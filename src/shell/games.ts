import type { Game } from '@/games/catalogue/Game';
import { saves } from '@/games/saves/savedKeys';

/** Every game of this version. A new one adds its `game.ts` here, and nothing else in the shell. */
export const GAMES: readonly Game[] = [saves];
