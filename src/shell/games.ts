import { game as autoDash } from '@/games/auto-dash/game';
import { boardPages } from '@/games/boards/boardPages';
import { game as boxes } from '@/games/boxes/game';
import { game as brain } from '@/games/brain/game';
import type { Game } from '@/games/catalogue/Game';
import { game as chits } from '@/games/chits/game';
import { game as cinemaParty } from '@/games/cinema-party/game';
import { game as couples } from '@/games/couples/game';
import { game as court } from '@/games/court/game';
import { game as daily } from '@/games/daily/game';
import { game as draw } from '@/games/draw/game';
import { game as guess } from '@/games/guess/game';
import { game as jodi } from '@/games/jodi/game';
import { game as life } from '@/games/life/game';
import { game as ludo } from '@/games/ludo/game';
import { game as party } from '@/games/party/game';
import { game as quick } from '@/games/quick/game';
import { saves } from '@/games/saves/savedKeys';
import { game as snakes } from '@/games/snakes/game';
import { squadPages } from '@/games/squad/squadPages';
import { game as tambola } from '@/games/tambola/game';
import { game as wordFlight } from '@/games/word-flight/game';
import { game as xox } from '@/games/xox/game';

/** Every game of this version. A new one adds its `game.ts` here, and nothing else in the shell. */
export const GAMES: readonly Game[] = [autoDash, boardPages, boxes, chits, cinemaParty, couples, court, brain, daily, draw, guess, jodi, life, ludo, party, quick, saves, snakes, squadPages, tambola, wordFlight, xox];
