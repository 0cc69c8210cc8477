import { drawRoom } from '@/games/draw/drawRoom';
import { guessRoom } from '@/games/guess/guessRoom';
import { type Fields, oneOf } from '@/games/rooms/fields';
import type { AnyLiveGame } from '@/games/rooms/LiveGame';
import { DRAW_WORDS, GUESS_QUESTIONS } from './banks';

export interface Entry {
  rules: AnyLiveGame;
  bank?: unknown;
  /** What points and boards know it by, where that is another name. */
  catalogueId?: string;
}

/** One room, several games: the setting `mode` says which one is played. */
export interface Modes {
  modes: Record<string, Entry>;
}

export const LIVE_GAMES: Record<string, Entry | Modes> = {
  guess: { rules: guessRoom, bank: GUESS_QUESTIONS },
  draw: { rules: drawRoom, bank: DRAW_WORDS, catalogueId: 'draw-guess' },
};

type Settings = Record<string, unknown>;

export const isLive = (game: string): boolean => Object.hasOwn(LIVE_GAMES, game);

export function entryOf(game: string, { mode }: Settings): Entry {
  const entry = LIVE_GAMES[game]!;
  return 'modes' in entry ? (entry.modes[mode as string] ?? Object.values(entry.modes)[0]!) : entry;
}

export function settingsOf(game: string, settings: Settings): Fields {
  const entry = LIVE_GAMES[game]!;
  const own = entryOf(game, settings).rules.settings as Fields;
  return 'modes' in entry ? { mode: oneOf(...Object.keys(entry.modes)), ...own } : own;
}

/** The settings that the game has, as they are or as somebody wants them. */
export function mixed(game: string, old: Settings, wanted: Settings): Settings {
  const all = { ...old, ...wanted };
  return Object.fromEntries(Object.entries(settingsOf(game, all)).map(([name, { first, read }]) => [name, read(all[name]) ?? first]));
}

/** Those that others may read. */
export function openSettings(rules: AnyLiveGame, settings: Settings): Settings {
  return Object.fromEntries(Object.entries(settings).filter(([name]) => !rules.settings[name]?.secret));
}
