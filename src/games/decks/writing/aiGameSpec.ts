/*
 * Reads, tidies and checks a deck that a language model has written. extractJson finds the object
 * in the reply, normalizeAiGameSpec puts types and spelling right, and validateAiGameSpec gathers
 * the problems into one list, which buildRepairPrompt can turn into a request for a new try. The
 * order matters: the check is strict about types and letter case, so it expects tidied input.
 * aiGameModerationTexts lays a valid deck out as plain texts.
 */
import { isRecord, type Raw } from '@/core/records/readers';
import { parseJson } from '@/core/parseJson';
import { COUPLES_STYLES, QUIZ_STYLES, RICH_CARD_KEYS } from '../../catalogue/spec/cardFormats';
import { LANGUAGES } from '../../catalogue/spec/GameSpec';
import { isOneOf, isWhole, UNSAFE_TEXT } from '../../catalogue/spec/textCheck';
import { validateDeckExtras, validateRichCard } from '../../catalogue/spec/validateRichCard';

/** A deck as its writer hands it in, before it is stored. */

export const AI_GAME_KINDS = ['quiz', 'guess', 'charades', 'wouldyou', 'trivia', 'couples'] as const;
/**
 * Both ends are allowed: 12 cards pass and 11 don't, 40 pass and 41 don't.
 */
export const AI_GAME_MIN_CARDS = 12;
export const AI_GAME_MAX_CARDS = 40;

export interface AiGameCard {
  prompt: string;
  answer: string;
  options?: string[];
  forbidden?: string[];
  format?: string;
  difficulty?: number;
  explanation?: string;
  hint?: string;
  aliases?: string[];
  items?: string[];
  stage?: string;
}

export interface AiGameSpec {
  title: string;
  emoji: string;
  description: string;
  howToPlay: string[];
  kind: (typeof AI_GAME_KINDS)[number];
  language: (typeof LANGUAGES)[number];
  rounds: number;
  roundSeconds: number;
  minPlayers: number;
  maxPlayers: number;
  cards: AiGameCard[];
  tagline?: string;
  theme?: { palette: string };
  style?: string;
  difficulty?: string;
  scoring?: { streakMultiplier: boolean; timeBonus: boolean; lifelines: string[] };
}

/**
 * Used twice: normalizing drops keys that aren't listed, and the check names them if they come in
 * untidied. A new field of AiGameSpec has to be added here too.
 */
const KEYS = ['title', 'emoji', 'description', 'howToPlay', 'kind', 'language', 'rounds', 'roundSeconds', 'minPlayers', 'maxPlayers', 'cards', 'tagline', 'theme', 'style', 'difficulty', 'scoring']; // prettier-ignore
const CARD_KEYS = ['prompt', 'answer', 'options', 'forbidden', ...RICH_CARD_KEYS];
const COUNTS = ['rounds', 'roundSeconds', 'minPlayers', 'maxPlayers'];
const TRIMMED = ['title', 'emoji', 'description', 'kind', 'language', 'tagline', 'style', 'difficulty'];

const objectIn = (text: string): Raw | null => {
  const value = parseJson(text);
  return isRecord(value) ? value : null;
};

/** The JSON object in what a model says around it. */
export function extractJson(text: unknown): Raw | null {
  if (typeof text !== 'string') return null;
  // Takes off a code fence around the reply, with or without the word json after the opening
  // backticks.
  const bare = text.trim().replace(/^```(?:json)?\s*/i, '').replace(/\s*```$/, '');
  const [from, to] = [bare.indexOf('{'), bare.lastIndexOf('}')];
  const whole = objectIn(bare);
  if (whole || from < 0 || to <= from) return whole;
  // From the first opening brace to the last closing one, so 'Here: {"a":1} Enjoy' leaves {"a":1}.
  const stretch = bare.slice(from, to + 1);
  // The stretch is tried untouched first, since the repairs also alter quotes inside the texts.
  // They straighten curly quotes and drop commas before a closing bracket, so {“a”: 1,} becomes
  // {"a": 1}.
  return objectIn(stretch) ?? objectIn(stretch.replace(/[“”]/g, '"').replace(/[‘’]/g, "'").replace(/,(?=\s*[}\]])/g, ''));
}

const trimmed = (value: unknown) => (typeof value === 'string' ? value.trim() : value);
/**
 * A number may come where text is due: 42 becomes '42'.
 */
const asText = (value: unknown) => (typeof value === 'number' ? String(value) : trimmed(value));
/**
 * Only plain digits are turned: ' 12 ' becomes 12, while '12.5' and '-3' stay text for the check
 * to judge.
 */
const asCount = (value: unknown) => (typeof value === 'string' && /^\s*\d+\s*$/.test(value) ? Number(value) : value);
/**
 * Runs of spaces and hyphens become one underscore: 'Fast - Paced' becomes 'fast_paced'.
 */
const asName = (value: unknown) => (typeof value === 'string' ? value.trim().toLowerCase().replace(/[\s-]+/g, '_') : value);
const asTexts = (value: unknown) => (Array.isArray(value) ? value.map(asText) : value);
const asPalette = (value: unknown) => (isRecord(value) && typeof value.palette === 'string' ? { palette: value.palette.trim().toLowerCase() } : value);

/**
 * Needs a reader for each of CARD_KEYS, including those from RICH_CARD_KEYS; tidyCard calls it
 * unchecked and would throw on a missing one.
 */
const CARD_READERS: Record<string, (value: unknown) => unknown> = {
  prompt: trimmed,
  answer: asText,
  options: asTexts,
  forbidden: asTexts,
  aliases: asTexts,
  items: asTexts,
  explanation: trimmed,
  hint: trimmed,
  format: asName,
  stage: asName,
  difficulty: asCount,
};

function tidyCard(card: unknown): unknown {
  if (!isRecord(card)) return card;
  // Null counts as left out here, unlike at the top level of the deck, where only undefined is
  // dropped.
  const kept = CARD_KEYS.filter((key) => card[key] !== undefined && card[key] !== null);
  // The empty answer comes first, so a given one overrides it. Without it, a wouldyou or couples
  // card with no answer would fail for not being a string.
  return { answer: '', ...Object.fromEntries(kept.map((key) => [key, CARD_READERS[key]!(card[key])])) };
}

/** The same deck with its types and letter case put right. What it doesn't understand stays, for the check to name. */
export function normalizeAiGameSpec(value: unknown): unknown {
  if (!isRecord(value)) return value;
  const spec: Raw = Object.fromEntries(KEYS.filter((key) => value[key] !== undefined).map((key) => [key, value[key]]));
  for (const key of TRIMMED) if (key in spec) spec[key] = trimmed(spec[key]);
  for (const key of COUNTS) if (key in spec) spec[key] = asCount(spec[key]);
  if ('style' in spec) spec.style = asName(spec.style);
  // Comes after the trimming, so ' Quiz ' ends up as 'quiz'.
  for (const key of ['difficulty', 'kind']) if (typeof spec[key] === 'string') spec[key] = spec[key].toLowerCase();
  if ('theme' in spec) spec.theme = asPalette(spec.theme);
  if ('howToPlay' in spec) spec.howToPlay = asTexts(spec.howToPlay);
  if (Array.isArray(spec.cards)) spec.cards = spec.cards.map(tidyCard);
  return spec;
}

/** Its own first seven: model answers may speak of windows and documents. */
const UNSAFE = UNSAFE_TEXT.slice(0, 7);

type Errors = string[];

function checkWords(errors: Errors, path: string, value: unknown, limit: number, mayBeBlank = false): boolean {
  const before = errors.length;
  // One problem at most for each text, the first rule broken. The limit counts UTF-16 units, and a
  // text of exactly that length passes.
  if (typeof value !== 'string' || (!mayBeBlank && !value.trim())) errors.push(`${path} must be a non-empty string`);
  else if (value.length > limit) errors.push(`${path} exceeds ${limit} characters`);
  else if (UNSAFE.some((pattern) => pattern.test(value))) errors.push(`${path} contains code, markup or a link`);
  return errors.length === before;
}

/**
 * The bounds are inclusive, and items are read only if the length fits, so an overlong list gives
 * one error instead of one for each item.
 */
function checkList(errors: Errors, path: string, value: unknown, [least, most]: readonly [number, number], limit: number, problem: string): void {
  if (!Array.isArray(value) || value.length < least || value.length > most) errors.push(`${path} must be ${problem}`);
  else value.forEach((item, i) => checkWords(errors, `${path}[${i}]`, item, limit));
}

function checkCard(errors: Errors, path: string, card: unknown, kind: string | undefined, prompts: Set<string>): void {
  if (!isRecord(card)) return void errors.push(`${path} must be an object`);
  for (const key of Object.keys(card)) if (!CARD_KEYS.includes(key)) errors.push(`${path}.${key} is not allowed`);
  const { prompt, answer, options, forbidden } = card;
  // Only a prompt that passes is remembered. Letter case doesn't matter, so 'Cats or dogs?' and
  // 'CATS OR DOGS?' are duplicates.
  if (checkWords(errors, `${path}.prompt`, prompt, 200)) {
    const asked = (prompt as string).toLowerCase();
    if (prompts.has(asked)) errors.push(`${path}.prompt duplicates an earlier card`);
    prompts.add(asked);
  }
  // Blank is fine for these two kinds, but the answer must still be a string.
  checkWords(errors, `${path}.answer`, answer, 80, kind === 'wouldyou' || kind === 'couples');
  if (options !== undefined) checkList(errors, `${path}.options`, options, [2, 4], 80, 'an array of 2–4 choices');
  if (forbidden !== undefined) checkList(errors, `${path}.forbidden`, forbidden, [0, 6], 30, 'an array of up to 6 words');
  // An unknown kind arrives as undefined and skips the rules by kind; it has been reported once
  // for the deck already.
  if (kind) validateRichCard(errors, path, card, kind);
  // Stricter than the 2–4 above: three options pass there and fail here.
  if (kind === 'wouldyou' && (!Array.isArray(options) || options.length !== 2)) errors.push(`${path} needs exactly 2 options for wouldyou`);
}

const RANGES = [['rounds', 1, 20], ['roundSeconds', 15, 180], ['minPlayers', 2, 50], ['maxPlayers', 2, 50]] as const;

/** Names every rule that a written deck breaks. */
export function validateAiGameSpec(spec: unknown): { ok: true; spec: AiGameSpec } | { ok: false; errors: string[] } {
  if (!isRecord(spec)) return { ok: false, errors: ['spec must be an object'] };
  const errors: Errors = [];
  const { title, emoji, description, howToPlay, kind, language, minPlayers, maxPlayers, cards, style } = spec;
  for (const key of Object.keys(spec)) if (!KEYS.includes(key)) errors.push(`spec.${key} is not allowed`);
  checkWords(errors, 'title', title, 60);
  // Letters and digits are refused, which also rules out keycap emoji, as they contain a digit.
  // The limit of 16 units leaves room for emoji made of several characters.
  if (typeof emoji !== 'string' || !emoji.trim() || emoji.length > 16 || /[a-z0-9<>]/i.test(emoji)) errors.push('emoji must be 1–4 emoji characters');
  checkWords(errors, 'description', description, 200);
  checkList(errors, 'howToPlay', howToPlay, [3, 3], 140, 'an array of exactly 3 steps');
  const known = AI_GAME_KINDS.find((each) => each === kind);
  if (!known) errors.push(`kind must be one of ${AI_GAME_KINDS.join(', ')}`);
  if (!isOneOf(LANGUAGES, language)) errors.push(`language must be one of ${LANGUAGES.join(', ')}`);
  for (const [name, least, most] of RANGES) if (!isWhole(spec[name], least, most)) errors.push(`${name} must be an integer ${least}–${most}`);
  // Compared only if both are in range, so a bad number isn't reported twice. Equal numbers pass.
  if (isWhole(minPlayers, 2, 50) && isWhole(maxPlayers, 2, 50) && minPlayers > maxPlayers) errors.push('minPlayers cannot exceed maxPlayers');
  if (!Array.isArray(cards) || cards.length < AI_GAME_MIN_CARDS || cards.length > AI_GAME_MAX_CARDS) {
    errors.push(`cards must be an array of ${AI_GAME_MIN_CARDS}–${AI_GAME_MAX_CARDS}`);
  } else {
    const prompts = new Set<string>();
    cards.forEach((card, i) => checkCard(errors, `cards[${i}]`, card, known, prompts));
  }
  validateDeckExtras(errors, spec);
  if (known === 'couples' && isOneOf(QUIZ_STYLES, style)) errors.push('style must be a couples style for couples decks');
  if (known && known !== 'couples' && isOneOf(COUPLES_STYLES, style)) errors.push('couples styles are only for couples decks');
  // The cast rests on the checks above having found nothing; the same object goes back, not a
  // copy.
  return errors.length ? { ok: false, errors } : { ok: true, spec: spec as unknown as AiGameSpec };
}

export function buildRepairPrompt(errors: readonly string[]): string {
  // An empty list is taken as a reply that couldn't be parsed. At most 15 problems are passed on,
  // which keeps the prompt short.
  const problems = errors.length ? errors.slice(0, 15) : ['not parseable JSON'];
  return `Your previous reply was not valid. Problems:\n${problems.map((problem) => `- ${problem}`).join('\n')}\nReturn ONLY the corrected JSON object, nothing else.`;
}

/**
 * Sorts a copy, because sort would reorder the deck's own options. Comparing with < gives the same
 * order whatever the locale.
 */
const inOrder = (list: readonly string[] = []) => [...list].sort((a, b) => (a < b ? -1 : a > b ? 1 : 0));

/** What moderators read: one text for the deck, one for each card, whatever the order of its options. */
export function aiGameModerationTexts({ title, description, howToPlay, tagline, cards }: AiGameSpec): string[] {
  const deck = [title, description, ...howToPlay, ...(tagline ? [tagline] : [])].join('\n');
  // The deck's text is first, so card i is at i + 1. Options and items are sorted, so ['Tea',
  // 'Milk'] and ['Milk', 'Tea'] give the same text; forbidden words and aliases keep their order.
  return [
    deck,
    ...cards.map(({ prompt, answer, options, forbidden = [], items, aliases = [], explanation, hint }) =>
      [prompt, answer, ...inOrder(options), ...forbidden, ...inOrder(items), ...aliases, ...(explanation ? [explanation] : []), ...(hint ? [hint] : [])].join(' | '),
    ),
  ];
}
