/**
 * Holds the fixed facts about the party games: how each is presented, which round counts and times
 * can be chosen, the phases, and limits that no setting changes. `PARTY_MODES` is the table, and
 * `modeMeta` and `isPartyMode` look ids up in it. The types for ids, categories and phases hold
 * the games and their screens to the same names.
 */
export interface PartyMode {
  id: PartyModeId;
  emoji: string;
  title: string;
  tagline: string;
  how: readonly (readonly [emoji: string, text: string])[];
  rounds: readonly [number, number, number];
  /**
   * Three choices in rising order. `partySettings` takes the middle one as `first`, which is 60
   * seconds for `npat`.
   */
  secs: readonly [number, number, number];
  roundsLabel: string;
  secsLabel: string;
}

export type PartyModeId = 'npat' | 'imposter' | 'doodle' | 'topten' | 'transify' | 'bomb';

export const PARTY_MODES: readonly PartyMode[] = [
  {
    id: 'npat',
    emoji: '🔤',
    title: 'Name Place Animal Thing',
    tagline: 'Classic train-journey game. Now with a group vote.',
    how: [
      ['🎲', 'Random letter'],
      ['✍️', 'Fill all 4, hit STOP'],
      ['🗳️', 'Vote out the fake ones'],
    ],
    rounds: [3, 5, 8],
    secs: [45, 60, 90],
    roundsLabel: 'Letters',
    secsLabel: 'Seconds',
  },
  {
    id: 'imposter',
    emoji: '🕵️',
    title: 'Imposter',
    tagline: 'Everyone has the same word. Except one.',
    how: [
      ['🤫', 'Peek your secret word'],
      ['💬', 'One-word clue each'],
      ['👉', 'Vote out the imposter'],
    ],
    rounds: [1, 3, 5],
    secs: [20, 30, 45],
    roundsLabel: 'Games',
    secsLabel: 'Secs / clue',
  },
  {
    id: 'doodle',
    emoji: '🎨',
    title: 'Doodle Guess',
    tagline: 'Pictionary, live. Bad drawings encouraged.',
    how: [
      ['✏️', 'Draw your secret word'],
      ['💬', 'Others type guesses'],
      ['⚡', 'Faster = more points'],
    ],
    rounds: [1, 2, 3],
    secs: [60, 80, 100],
    roundsLabel: 'Turns each',
    secsLabel: 'Draw secs',
  },
  {
    id: 'topten',
    emoji: '🔟',
    title: 'Top 10 Rush',
    tagline: '10 hidden answers. Everyone types. First to find it steals it.',
    how: [
      ['📋', 'One prompt, 10 hidden answers'],
      ['⌨️', 'Spam your guesses'],
      ['💎', 'Deep cuts = up to 100'],
    ],
    rounds: [3, 5, 7],
    secs: [45, 60, 90],
    roundsLabel: 'Boards',
    secsLabel: 'Seconds',
  },
  {
    id: 'transify',
    emoji: '🈂️',
    title: 'Lost in Translation',
    tagline: 'Film titles in painfully literal English. Name the movie.',
    how: [
      ['🎬', '"Embers" = ?'],
      ['⌨️', 'Type the real title'],
      ['⚡', 'Fastest gets most'],
    ],
    rounds: [5, 8, 12],
    secs: [20, 30, 45],
    roundsLabel: 'Titles',
    secsLabel: 'Secs / title',
  },
  {
    id: 'bomb',
    emoji: '💣',
    title: 'Bomb Pass',
    tagline: 'Type a fresh answer. Pass it fast. Nobody knows when it pops.',
    how: [
      ['✍️', 'Your turn? Type an answer in the category'],
      ['⚡', 'New answer = pass +10. No repeats!'],
      ['💥', 'Avoid the BOOM for +25. Everyone plays again.'],
    ],
    rounds: [3, 5, 8],
    secs: [20, 30, 45],
    roundsLabel: 'Rounds',
    secsLabel: 'Average fuse (sec)',
  },
];

/**
 * An unknown id gets the first entry, `npat`, so callers need no check for undefined; putting
 * another entry in front changes that fallback.
 */
export const modeMeta = (id: unknown): PartyMode => PARTY_MODES.find((mode) => mode.id === id) ?? PARTY_MODES[0]!;
/**
 * Unlike `modeMeta` this says no to an id that isn't in the table, and narrows the type of one
 * that is.
 */
export const isPartyMode = (id: unknown): id is PartyModeId => PARTY_MODES.some((mode) => mode.id === id);

/**
 * The order is that of the cards in `Review`. `NpatCat` is derived from this list, so a new
 * category also needs a label and an emoji before the records compile.
 */
export const NPAT_CATS = ['name', 'place', 'animal', 'thing'] as const;
export type NpatCat = (typeof NPAT_CATS)[number];
export const CAT_LABEL: Record<NpatCat, string> = { name: 'Name', place: 'Place', animal: 'Animal', thing: 'Thing' };

/** Of an imposter's match: rounds of clues, and the letters of one. */
export const CLUE_LAPS = 2;
export const CLUE_MAX = 20;

export const PARTY_PHASES = [
  'lobby', 'final', 'fill', 'vote', 'score', 'clue', 'result', 'choose', 'draw', 'reveal', 'hunt', 'board', 'guess', 'fuse', 'boom',
] as const; // prettier-ignore
export type PartyPhase = (typeof PARTY_PHASES)[number];

/** How long those phases last that no setting changes. */
export const CHOOSE_MS = 12_000;
/**
 * Sets both the room's deadline and the full length of the bar in `Review`, so the two must stay
 * one value.
 */
export const NPAT_VOTE_MS = 25_000;
export const IMPOSTER_VOTE_MS = 40_000;
