/** The ids of games that stand in groups. The order of each list is shown to players. */

export const JODI_GAME_ID = 'jodi-jodo';
export const BOXES_GAME_ID = 'box-fight';
export const XOX_GAME_IDS = {
  classic: 'xox-classic',
  four: 'xox-four',
  vanish: 'xox-vanish',
  ultimate: 'xox-ultimate',
} as const;

export const BRAIN_GAME_IDS = [
  'word-flight',
  'quick-maths',
  'pattern-pro',
  'memory-masala',
  'auto-dash',
  'chai-chase',
  'beat-drop',
  'catch-the-food',
  'squish-masti',
  'tak-tak-type',
] as const;

export const ARCADE_GAME_IDS = [
  BOXES_GAME_ID,
  XOX_GAME_IDS.classic,
  XOX_GAME_IDS.four,
  XOX_GAME_IDS.vanish,
  XOX_GAME_IDS.ultimate,
] as const;

/** The puzzles that live at `/puzzles/<id>`. */
export const PUZZLE_SCREENS = [
  'shabd',
  'logic-lock',
  'bug-hunt',
  'queen-me',
  'speedrun-path',
  'tea-or-coffee',
  'guess-the-vibe',
  'word-hunt',
  'funny-quiz',
  'gk-quiz',
  'desi-riddles',
  'sprint-chaos',
  'bug-triage',
  'todays-gk',
  'cinema-daily',
  'word-of-the-day',
  'maths-daily',
  'shabd-daily',
  'word-groups',
  'price-guess',
  'dot-path',
  'emoji-decode',
] as const;

export const LIFE_GAME_IDS = [
  'biryani-builder',
  'chai-rush',
  'thali-match',
  'swiggy-or-cook',
  'reel-or-real',
  'trend-timeline',
  'slang-decoder',
  'algorithm-says',
] as const;

export const COUPLES_KINDS = [
  'cups',
  'daily',
  'date-night',
  'envelope',
  'fantasy',
  'kitna',
  'likely',
  'raat',
  'scratch',
  'truth',
] as const;

/** A game id as links may carry it. */
export const CHALLENGE_ID_RE = /^[a-z0-9][a-z0-9._:-]{0,79}$/i;

/** An id may carry a board's suffix after its first dot. */
export const baseGameId = (id: string): string => id.split('.', 1)[0] ?? '';
