/*
 * Holds the rules for roast cards as functions that keep no state and leave their arguments
 * unchanged. For editing, a card becomes a draft, picks are toggled under a cap, and the check
 * decides whether the draft may be sent. For viewing, a card becomes tiles, each tested against
 * earlier reactions and the remaining quota. The rest turns quotas and humour keys into short
 * texts.
 */
import { shuffleByText } from '@/core/chance';
import { HUMOUR_STYLES, ROAST_CARD_LIMITS, type HumourOverlap, type RoastCard } from '@/core/records/roastCard';
import { DAILY_ROAST_CAP, type RoastQuota } from '@/core/records/roastQuota';
import comments from './content/comments.json';
import PROMPTS from './content/prompts.json';
import { hasPii } from './contactDetails';

export const ROAST_PROMPTS: readonly { key: string; text: string }[] = PROMPTS;
export const PROMPT_BANK = ROAST_PROMPTS;
export const isPromptKey = (key: string): boolean => ROAST_PROMPTS.some((prompt) => prompt.key === key);

export type RoastKind = 'laugh' | 'roast';

/**
 * An upper bound: a shorter list of comments gives fewer ideas.
 */
const IDEAS = 3;

/** Things to say about an answer, each answer with ideas of its own. */
export const commentSuggestions = (kind: RoastKind, seedText: string): string[] =>
  shuffleByText(comments[kind], `${kind}:${seedText}`).slice(0, IDEAS);

/**
 * A missing card counts as empty; otherwise a single prompt, topic, meme or chip is enough to make
 * it non-empty.
 */
export const cardIsEmpty = (card: RoastCard | null): boolean =>
  !card || (!card.prompts.length && !card.topics.length && !card.meme && !card.chips.length);

/** One thing on a card that can be laughed at or roasted. */
export interface CardTile {
  kind: 'prompt' | 'meme';
  /** The key of the prompt or the id of the meme. */
  ref: string;
  title: string;
  body: string;
  roasted: boolean;
}

export function cardTiles(card: RoastCard | null, reacted: readonly string[] = []): CardTile[] {
  if (!card) return [];
  const tiles: Omit<CardTile, 'roasted'>[] = card.prompts.map(({ key, prompt, answer }) => ({ kind: 'prompt', ref: key, title: prompt, body: answer }));
  if (card.meme) tiles.push({ kind: 'meme', ref: card.meme.id, title: 'Favourite meme', body: card.meme.content || 'A meme they laughed at' });
  return tiles.map((tile) => ({ ...tile, roasted: reacted.includes(tile.ref) }));
}

/**
 * A null quota doesn't block; a known one needs at least one roast left. A tile already roasted is
 * refused either way.
 */
export const canRoast = (tile: CardTile, quota: RoastQuota | null): boolean => !tile.roasted && (!quota || quota.left > 0);

/** A card while it is being written. */
export interface CardDraft {
  answers: { key: string; answer: string }[];
  /** Ids of Buzz pages. */
  buzz: string[];
  meme: string | null;
  chips: string[];
}

/**
 * Copies the lists, so editing a draft never alters the card it came from. A null card gives empty
 * lists and a null meme.
 */
export const draftFromCard = (card: RoastCard | null): CardDraft => ({
  answers: card?.prompts.map(({ key, answer }) => ({ key, answer })) ?? [],
  buzz: [...(card?.topicIds ?? [])],
  meme: card?.meme?.id ?? null,
  chips: [...(card?.chips ?? [])],
});

export interface DraftCheck {
  ok: boolean;
  error: string | null;
  /**
   * A notice, not a fault: ok stays true when contact details are found. It is false whenever
   * there is an error.
   */
  pii: boolean;
}

/**
 * The first fault found is the one reported. Two equal keys shrink the set to 1 against 2 answers;
 * an unknown key gets the same message. No answers at all pass, as does an answer of exactly
 * answerMax characters.
 */
function draftFault(answers: CardDraft['answers']): string | null {
  const { prompts, answerMax } = ROAST_CARD_LIMITS;
  if (answers.length > prompts) return `Pick up to ${prompts} prompts`;
  const keys = new Set(answers.map(({ key }) => key));
  if (keys.size < answers.length || ![...keys].every(isPromptKey)) return 'Pick each prompt once';
  if (answers.some(({ answer }) => !answer.trim())) return 'Answer every prompt you picked';
  return answers.some(({ answer }) => answer.length > answerMax) ? `Keep answers under ${answerMax} characters` : null;
}

/**
 * Looks at the answers only; chips, pages and meme pass through unchecked.
 */
export function checkDraft({ answers }: CardDraft): DraftCheck {
  const error = draftFault(answers);
  return { ok: !error, error, pii: !error && answers.some(({ answer }) => hasPii(answer)) };
}

/** Picks or drops a value; a full list takes no more. */
export function toggleCapped(list: readonly string[], value: string, cap: number): string[] {
  // Dropping comes before the cap test, so a full list can still shrink. With cap 3 and [a, b, c],
  // b gives [a, c], while d gives back a copy of [a, b, c].
  if (list.includes(value)) return list.filter((item) => item !== value);
  return list.length >= cap ? [...list] : [...list, value];
}

/**
 * Without a quota the daily cap is quoted. Otherwise 0 or less gives the midnight text, 1 gives "1
 * roast left today" and 2 gives "2 roasts left today".
 */
export function quotaChip(quota: RoastQuota | null): string {
  if (!quota) return `${DAILY_ROAST_CAP} roasts a day`;
  if (quota.left <= 0) return 'No roasts left. Fresh ones at midnight';
  return `${quota.left} ${quota.left === 1 ? 'roast' : 'roasts'} left today`;
}

/**
 * Undefined for an unknown key; the label then falls back to the key itself and the icon to
 * 'sparkle'.
 */
const styleOf = (key: string) => HUMOUR_STYLES.find((style) => style.key === key);
export const humourChip = (key: string): string => styleOf(key)?.label ?? key;
export const humourIcon = (key: string): string => styleOf(key)?.icon ?? 'sparkle';

export function humourLine(overlap: HumourOverlap | null): string | null {
  if (!overlap) return null;
  // Only the first shared style is named; with none, a pct of 80 reads just "Humour match 80%".
  const [first] = overlap.shared;
  return `Humour match ${overlap.pct}%${first ? ` · ${humourChip(first)}` : ''}`;
}

/** Under-eighteens are among themselves wherever strangers meet. */
export const roastAgeGroup = (band: string): string => (band === '13-17' ? '13-17' : '18+');
