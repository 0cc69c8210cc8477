/*
 * Holds the fixed texts, emojis and choices of the chit games as plain tables, with nothing
 * computed but one lookup. Games are keyed by mode and chits by role name, while prompt kinds and
 * themes are lists whose ids also give the types. The ids and role names have to match what a room
 * sends, since they are the only link between the two.
 */
import type { ChitMode } from './chitModes';

export interface ChitGame {
  title: string;
  emoji: string;
  players: string;
  blurb: string;
  how: readonly (readonly [emoji: string, text: string])[];
  rounds: readonly number[];
}

/**
 * Being a Record over ChitMode, this stops compiling when a mode is added to CHIT_MODES without
 * its entry here.
 */
export const CHIT_GAMES: Record<ChitMode, ChitGame> = {
  kqtp: {
    title: 'King Queen Thief Police',
    emoji: '👑',
    players: '4–8 players',
    blurb: 'Police gets 20s to find the Thief. 8 players = two tables.',
    how: [
      ['📜', 'Secret chits. Only Police is revealed'],
      ['👮', '20s to answer: who’s the Thief?'],
      ['💸', 'Wrong? Thief + King take the points'],
    ],
    rounds: [6, 8, 12],
  },
  sitarama: {
    title: 'Sita Rama',
    emoji: '🏹',
    players: '4–8 players',
    blurb: 'Ramayana version of King Queen Thief Police. Rama finds Sita.',
    how: [
      ['📜', 'Secret chits, Rama goes public'],
      ['🏹', 'Rama picks who is Sita'],
      ['🔁', 'Miss? Sita takes the 1000'],
    ],
    rounds: [5, 8, 12],
  },
  fourchits: {
    title: '4 Chits',
    emoji: '🖐️',
    players: '3–8 players',
    blurb: 'Pass one, collect four, SLAP. Slowest hand loses.',
    how: [
      ['👉', 'Pass one chit left each turn'],
      ['🖐️', 'Got 4 the same? SLAP!'],
      ['🐢', 'Last to tap loses'],
    ],
    rounds: [3, 5, 7],
  },
  jodi: {
    title: 'Ramayana Pairs',
    emoji: '💞',
    players: '2–8 players',
    blurb: 'Draw a name from each bowl. Match the Ramayana pair.',
    how: [
      ['🥣', 'Draw one name from each bowl'],
      ['💞', 'Real pair? +100. 3 in a row +150'],
      ['⚡', 'Miss? Others get 5s to steal'],
    ],
    rounds: [6, 8, 12],
  },
  mayhem: {
    title: 'Chit Dare Reel',
    emoji: '🎰',
    players: '3–8 players',
    blurb: 'Everyone writes a chit. The reel deals the chaos.',
    how: [
      ['✍️', 'Write one Roast, Nominate, Act or Taboo'],
      ['🎰', 'Tap to stop the reel, then do it'],
      ['🔥', 'Room rates the spice. MVP wins'],
    ],
    rounds: [1, 2],
  },
};

/** What a chit says, and what it is worth. */
export const ROLE_META: Readonly<Record<string, { emoji: string; points: string }>> = {
  King: { emoji: '👑', points: '1000' },
  Queen: { emoji: '💅', points: '800' },
  Police: { emoji: '👮', points: '500' },
  Thief: { emoji: '🦹', points: '0' },
  Rama: { emoji: '🏹', points: '1000' },
  Sita: { emoji: '🌸', points: '0' },
  Lakshmana: { emoji: '🛡️', points: '800' },
  Bharata: { emoji: '👣', points: '700' },
  Hanuman: { emoji: '🐒', points: '900' },
  Shatrughna: { emoji: '⚔️', points: '500' },
  Jambavan: { emoji: '🐻', points: '400' },
  Ravana: { emoji: '👹', points: '-200' },
};

/**
 * Covers only the four roles of kqtp, so a lookup for Rama gives undefined. The points are
 * repeated from ROLE_META as text, and a change to one has to be made in both.
 */
export const ROLE_TAGLINE: Readonly<Record<string, string>> = {
  King: 'Main Character 1000pts',
  Queen: 'Queen Supremacy 800pts',
  Police: 'Find the Thief 500pts',
  Thief: 'Stay lowkey 0pts',
};

/**
 * The order matters: the first entry is what promptMeta falls back to. `as const` keeps the ids
 * literal for PromptKind.
 */
export const PROMPT_KINDS = [
  { id: 'roast', label: 'Roast', emoji: '🔥', hint: 'Roast the person who…' },
  { id: 'nominate', label: 'Nominate', emoji: '👉', hint: 'Who’s most likely to…?' },
  { id: 'act', label: 'Act', emoji: '🎭', hint: 'Act out… (no words)' },
  { id: 'taboo', label: 'Taboo', emoji: '🤐', hint: 'Describe… without saying…' },
] as const;
export type PromptKind = (typeof PROMPT_KINDS)[number];

/**
 * Takes anything and still returns a kind: 'act' finds Act, while undefined or an id not in the
 * list gives Roast.
 */
export const promptMeta = (id: unknown): PromptKind => PROMPT_KINDS.find((kind) => kind.id === id) ?? PROMPT_KINDS[0];

export const THEMES = [
  { id: 'movies', title: 'Blockbusters', emoji: '🎬' },
  { id: 'food', title: 'Street Food', emoji: '🍛' },
  { id: 'campus', title: 'Campus Life', emoji: '🎓' },
  { id: 'cricket', title: 'Cricket', emoji: '🏏' },
] as const;
/**
 * Derived from the list, so a theme added there widens this union by itself.
 */
export type ThemeId = (typeof THEMES)[number]['id'];
