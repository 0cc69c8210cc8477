/*
 * Sorts game ids into four kinds of play, by two lists of ids and then by how an id begins.
 */
import { ARCADE_GAME_IDS, BRAIN_GAME_IDS } from './gameIds';

export const ENGAGEMENT_KINDS = ['brain', 'puzzle', 'party', 'arcade'] as const;
export type EngagementKind = (typeof ENGAGEMENT_KINDS)[number];

/**
 * Compared with the start of an id, so `shabd` also covers `shabd-daily`.
 */
export const PUZZLE_ID_PREFIXES = [
  'shabd',
  'logic',
  'bug-hunt',
  'bug-triage',
  'crossword',
  'sudoku',
  'connections',
  'wordle',
  'queen-me',
  'speedrun-path',
  'tea-or-coffee',
  'guess-the-vibe',
  'word-hunt',
  'jodi',
  'desi-riddles',
  'funny-quiz',
  'gk-quiz',
  'sprint-chaos',
  'todays-gk',
  'cinema-daily',
  'word-of-the-day',
  'maths-daily',
  'word-groups',
  'price-guess',
  'dot-path',
  'emoji-decode',
] as const;

const has = (list: readonly string[], id: string) => list.includes(id);

/** The kind of play that an id stands for. */
export function engagementKind(id: string): EngagementKind {
  // Comes first, so that a listed arcade game stays one although its id may begin with `arcade`,
  // which means brain below.
  if (has(ARCADE_GAME_IDS, id)) return 'arcade';
  if (has(BRAIN_GAME_IDS, id) || id.startsWith('mini-') || id.startsWith('arcade')) return 'brain';
  // Party is what remains, also for an id that nobody knows.
  return PUZZLE_ID_PREFIXES.some((prefix) => id.startsWith(prefix)) ? 'puzzle' : 'party';
}
