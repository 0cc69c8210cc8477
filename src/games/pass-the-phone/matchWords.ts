/*
 * Supplies the wording around a match: what the phone holder is called, how the game is explained
 * and which powers a team has. Game types without words of their own get a general set, and
 * `powerLine` builds its text from the deck's scoring rules.
 */
import type { DeckExtras, GameSpec, GameType } from '../catalogue/spec/GameSpec';
import { stageOf } from '../catalogue/spec/cardFormats';

interface RoleWords {
  /** Whoever holds the phone. */
  role: string;
  /** What the team does, after its name. */
  doing: string;
  got: string;
  /** What the back of a card holds. */
  back: string;
}

/**
 * The fallback for every type that `WORDS` doesn't list, so its texts must suit any game of clues
 * and guesses.
 */
const GUESSING: RoleWords = { role: 'clue-giver', doing: 'guesses', got: 'Got it', back: 'answer' };

/**
 * Partial, so a new game type compiles without an entry here and silently gets the guessing words.
 */
const WORDS: Partial<Record<GameType, RoleWords>> = {
  act_it_out: { role: 'actor', doing: 'acts', got: 'Got it', back: 'answer' },
  song_chain: { role: 'singer', doing: 'sings', got: 'Sung it', back: 'song' },
  prompt_vote: { role: 'reader', doing: 'votes', got: 'Got it', back: 'answer' },
  nominate: { role: 'reader', doing: 'reads it out', got: 'Task done', back: 'task' },
  two_truths: { role: 'storyteller', doing: 'tells tales', got: 'Caught it', back: 'hint' },
};

export const roleWords = (gameType: GameType): RoleWords => WORDS[gameType] ?? GUESSING;

/** The one who holds the phone must know the answer. */
export const isSecretUpFront = (gameType: GameType): boolean => gameType === 'act_it_out' || gameType === 'taboo';

/**
 * The first and last step, the same for all game types; the one from `HOW` goes between them.
 */
const STEPS = {
  teams: { emoji: '👥', text: 'Make your teams. One phone, everyone in the room.' },
  points: { emoji: '✅', text: 'A point for each card. Then the phone moves on.' },
};

const HOW: Partial<Record<GameType, { emoji: string; text: string }>> = {
  act_it_out: { emoji: '🤫', text: 'Only the actor sees the card. Hands, face, drama. No words.' },
  taboo: { emoji: '🚫', text: 'Describe the word without saying any of the banned ones.' },
  atlas_chain: { emoji: '🗣️', text: 'Describe the word without saying it. Your team guesses.' },
  prompt_vote: { emoji: '🙋', text: 'Read it aloud, then do it or take a side.' },
  nominate: { emoji: '👉', text: 'Read it aloud. On three, everybody points. The winner does the task.' },
  two_truths: { emoji: '🤥', text: 'Tell three things, one of them a lie. Your team has to catch it.' },
};

/**
 * Always three steps, as a type without an entry in `HOW` gets the general line about reading the
 * clue aloud.
 */
export const defaultSteps = (gameType: GameType) => [
  STEPS.teams,
  HOW[gameType] ?? { emoji: '📱', text: 'Read the clue aloud and keep the answer hidden.' },
  STEPS.points,
];

/** The powers that a team has, in one line. */
export function powerLine({ cards, deck }: { cards: GameSpec['cards']; deck?: DeckExtras }): string {
  const scoring = deck?.scoring;
  // Mirrors what the match does without scoring rules: pass and double are there, fifty-fifty
  // isn't, and a streak adds 1. If those defaults change, this text must change too.
  if (!scoring) return '🔄 1 Pass per team · ⚡ 1 Double-points round · 🔥 3 in a row = +1 bonus';
  // Switched-off powers leave `false` in the list. The double round has no condition because
  // `canDouble` asks the deck for nothing; the streak has a text either way, since only the size
  // of its bonus differs.
  const powers = [
    scoring.lifelines.includes('skip') && '🔄 1 Pass',
    scoring.lifelines.includes('fifty_fifty') && '✂️ 1 50-50',
    '⚡ 1 Double round',
    scoring.streakMultiplier ? '🔥 3 in a row = ×2' : '🔥 3 in a row = +1',
    scoring.timeBonus && '⏱ fast answer +1',
    cards.some((card) => stageOf(card) === 'lightning') && '⚡ Lightning round at the end',
  ];
  // `filter(Boolean)` drops the `false` entries before joining, so no stray separators appear.
  return `${powers.filter(Boolean).join(' · ')} (per team)`;
}

/**
 * A full record, so a new language in the spec doesn't compile until it has a name here.
 */
const LANGUAGE_NAMES: Record<GameSpec['language'], string> = { en: 'English', hinglish: 'Hinglish', hi: 'Hindi', te: 'Telugu', ta: 'Tamil' };

export const languageName = (language: GameSpec['language']): string => LANGUAGE_NAMES[language];
