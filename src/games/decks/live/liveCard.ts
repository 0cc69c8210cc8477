/*
 * Turns loosely shaped deck records into cards that can be played live, and refuses those that
 * can't. `toLiveCards` feeds each raw record to `toLiveCard`, which cleans the texts, takes a hint
 * from the format or the deck, and then tries the card types in a fixed order until one fits.
 * Along the way `liveOptionIndex` turns many ways of writing an answer into an index from zero.
 * `liveAnswerText` goes the other way and puts the finished card's answer into words.
 */
import { cutAt } from '@/core/cutAt';
import { isRecord, type Raw } from '@/core/records/readers';
import { isOwnAnswer } from '../../catalogue/spec/isOwnAnswer';

/** A card that everybody answers on their own phone. */

export const LIVE_CARD_TYPES = ['mcq', 'tf', 'odd', 'order', 'text', 'vote'] as const;
export type LiveCardType = (typeof LIVE_CARD_TYPES)[number];
export const LIVE_DECK_MAX_CARDS = 40;

export const LIVE_CARD_TAG: Record<LiveCardType, string> = {
  mcq: 'PICK ONE',
  tf: 'TRUE OR FALSE',
  odd: 'ODD ONE OUT',
  order: 'PUT IN ORDER',
  text: 'TYPE IT',
  vote: 'WOULD YOU RATHER',
};

export interface LiveCard {
  t: LiveCardType;
  prompt: string;
  /** Of an order card: in the right order. */
  options?: string[];
  /** Of `mcq`, `tf` and `odd`: which option is right. */
  answer?: number;
  /** Of a `text` card: what counts, the main answer first. */
  accept?: string[];
  explain?: string;
}

const MAX_TEXT = 200;
const MAX_OPTION = 80;
const MAX_OPTIONS = 6;
const MAX_ACCEPTED = 8;
/**
 * A text that matches one of these becomes empty in `cleaned`. The first needs a letter, "/" or
 * "!" right after "<", so "3 < 5" passes. None has the `g` flag, so `test` keeps no position
 * between calls.
 */
const UNSAFE = [/<[a-z/!]/i, /javascript:/i, /https?:\/\//i, /www\./i, /\{\{|\}\}|\$\{/];
/**
 * These are compared with the output of `letters`, so an entry must be lower case a to z without
 * spaces or it can never match.
 */
const TRUE_WORDS: readonly string[] = ['true', 'sach', 'sahi', 'yes', 'haan', 'fact', 'correct', 'right'];
const FALSE_WORDS: readonly string[] = ['false', 'jhooth', 'jhoot', 'galat', 'no', 'nahi', 'myth', 'wrong', 'fake'];

const plain = (text: string) => text.toLowerCase().replace(/\s+/g, ' ').trim();
/**
 * Drops spaces, hyphens and digits too, so "would-you-rather" becomes "wouldyourather". A text
 * wholly in another script becomes empty.
 */
const letters = (text: string) => text.toLowerCase().replace(/[^a-z]/g, '');
const isTrue = (text: string) => TRUE_WORDS.includes(letters(text));
const isFalse = (text: string) => FALSE_WORDS.includes(letters(text));
/**
 * Either order counts, because the options keep their order and the answer is looked up in them
 * afterwards.
 */
const isTrueFalse = (options: readonly string[]) =>
  options.length === 2 && ((isTrue(options[0]!) && isFalse(options[1]!)) || (isFalse(options[0]!) && isTrue(options[1]!)));

/** A text that can be shown, or nothing: one that is far too long or unsafe is refused, not cut. */
function cleaned(value: unknown, max: number): string {
  // Numbers are let in so that choices such as 3, 4 and 5 become texts. Other types give an empty
  // text, which callers treat as missing.
  if (typeof value !== 'string' && typeof value !== 'number') return '';
  // oxlint-disable-next-line no-control-regex -- They are what is cleaned away.
  const text = String(value).replace(/[\u0000-\u001f\s]+/g, ' ').trim();
  // With a `max` of 80, a text of 160 characters still goes to `cutAt`, while one of 161 is
  // refused. The patterns see the whole text, before it is cut.
  return text.length > 2 * max || UNSAFE.some((pattern) => pattern.test(text)) ? '' : cutAt(text, max);
}

const cleanedList = (value: unknown): string[] =>
  (Array.isArray(value) ? value : []).map((item) => cleaned(item, MAX_OPTION)).filter(Boolean).slice(0, MAX_OPTIONS);

/**
 * Just null and undefined are passed over. A 0 or false counts as found, so an answer of option 0
 * isn't lost.
 */
const firstOf = (raw: Raw, ...names: string[]): unknown => raw[names.find((name) => raw[name] !== undefined && raw[name] !== null) ?? ''];

/** How a card wants to be answered, from what its format or its deck is called. */
export function liveTypeHint(text: unknown): LiveCardType | null {
  const name = typeof text === 'string' ? letters(text) : '';
  // `is` compares the whole name and `has` looks for a part of it. Short words such as "type" or
  // "pick" go through `is`, since they would turn up inside unrelated names.
  const is = (...names: string[]) => names.includes(name);
  const has = (...parts: string[]) => parts.some((part) => name.includes(part));
  if (!name) return null;
  if (is('tf', 'boolean', 'factormyth', 'sachjhooth') || has('truefalse', 'trueorfalse')) return 'tf';
  if (has('odd')) return 'odd';
  if (is('thisorthat')) return null;
  if (has('order', 'sequence') || is('sort', 'sorting', 'rank', 'ranking', 'timeline')) return 'order';
  if (has('fill', 'blank') || is('text', 'typed', 'type', 'input', 'guess')) return 'text';
  if (is('vote', 'poll', 'opinion') || has('wouldyou', 'rather')) return 'vote';
  return is('mcq', 'quiz', 'trivia', 'pick') || has('choice') ? 'mcq' : null;
}

/**
 * Which option an answer names, −1 when none. Its words come before its first letter: "a giraffe" is the giraffe, not
 * option A.
 */
export function liveOptionIndex(value: unknown, options: readonly string[]): number {
  // A number counts from zero, unlike a digit in a text further down: 1 is the second option, but
  // "1" is the first unless an option matches it as text.
  if (typeof value === 'number') return Number.isInteger(value) && value >= 0 && value < options.length ? value : -1;
  if (typeof value === 'boolean') return options.findIndex(value ? isTrue : isFalse);
  const wanted = typeof value === 'string' ? plain(value) : '';
  if (!wanted) return -1;
  const exact = options.findIndex((option) => plain(option) === wanted);
  if (exact >= 0) return exact;
  // Both sides need three characters or more, or an option such as "no" would be found inside many
  // longer answers.
  const within = wanted.length < 3 ? -1 : options.findIndex((option) => plain(option).length > 2 && (plain(option).includes(wanted) || wanted.includes(plain(option))));
  if (within >= 0) return within;
  // The letter must stand alone: "b)", "b" and "option b" give b, but "banana" doesn't.
  const letter = /^(?:option)?\s*([a-d])(?:[).:\s]|$)/.exec(wanted)?.[1];
  if (letter && letter.charCodeAt(0) - 97 < options.length) return letter.charCodeAt(0) - 97;
  // Without a match this is NaN, which fails the comparison below, so the true and false words get
  // their turn. "3)" gives index 2 when there are three options or more.
  const digit = Number(/^([1-4])[).:]?$/.exec(wanted)?.[1] ?? NaN);
  if (digit <= options.length) return digit - 1;
  return isTrue(wanted) ? options.findIndex(isTrue) : isFalse(wanted) ? options.findIndex(isFalse) : -1;
}

/** The items of an order card, in the right order. */
function orderedItems(items: string[], options: string[], answer: unknown): string[] | null {
  let list = items.length >= 3 ? items : options;
  if (Array.isArray(answer) && options.length >= 3) {
    const places = answer.map((item) => liveOptionIndex(item, options));
    // The answer reorders the options only if it names each of them once: a, b, c with [2, 0, 1]
    // becomes c, a, b. Otherwise the list picked above stays.
    if (places.length === options.length && !places.includes(-1) && new Set(places).size === places.length) list = places.map((i) => options[i]!);
  }
  // Items that read alike are refused, because order cards are judged by index and a player
  // couldn't tell which of the two belongs first.
  return list.length >= 3 && new Set(list.map(plain)).size === list.length ? list : null;
}

function accepted(answer: unknown, others: unknown): string[] {
  // The main answer goes first and a Set keeps that order, which matters because `accept[0]` is
  // what gets shown as the answer. "New Delhi|Delhi" with the alias "ND" gives three entries. The
  // length limit applies to the whole string before it is split.
  const all = [answer, ...(Array.isArray(others) ? others : [])].flatMap((value) => cleaned(value, MAX_OPTION).split('|'));
  return [...new Set(all.map((text) => text.trim()).filter(Boolean))].slice(0, MAX_ACCEPTED);
}

function choices(prompt: string): string[] | null {
  // "Would you rather fly or swim?" gives "fly" and "swim". A prompt without "or" leaves both
  // undefined, which `cleaned` makes empty, so the result is null.
  const [, one, other] = /^(?:would you rather\s+)?(.+?),?\s+or\s+(.+?)[?.!\s]*$/is.exec(prompt) ?? [];
  const both = [cleaned(one, MAX_OPTION), cleaned(other, MAX_OPTION)];
  return both.every(Boolean) ? both : null;
}

/** A card of any deck as a live one; null when it can't be played like that. */
export function toLiveCard(raw: unknown, deckKind = ''): LiveCard | null {
  if (!isRecord(raw)) return null;
  const prompt = cleaned(firstOf(raw, 'prompt', 'question', 'q'), MAX_TEXT);
  if (!prompt) return null;
  const explain = cleaned(firstOf(raw, 'explanation', 'explain', 'why', 'fact'), MAX_TEXT);
  // An empty `explain` spreads to nothing, so the key is absent rather than blank.
  const made = (t: LiveCardType, more: Partial<LiveCard>): LiveCard => ({ t, prompt, ...more, ...(explain && { explain }) });
  const hint = liveTypeHint(firstOf(raw, 'format', 'type', 't', 'cardType', 'kind'));
  const options = cleanedList(firstOf(raw, 'options', 'choices'));
  const items = cleanedList(firstOf(raw, 'items', 'order', 'sequence'));
  const answer = firstOf(raw, 'answer', 'correct', 'a');

  // The order of these branches decides the type. Three items without options make an order card
  // even when nothing hints at it.
  if (hint === 'order' || (items.length >= 3 && !options.length)) {
    const list = orderedItems(items, options, answer);
    return list && made('order', { options: list });
  }
  // A yes and no pair becomes `tf` whatever the hint, unless the order branch took the card first.
  // A hinted card without such a pair gets True and False.
  if (hint === 'tf' || isTrueFalse(options)) {
    const pair = isTrueFalse(options) ? options : ['True', 'False'];
    const right = liveOptionIndex(answer, pair);
    return right < 0 ? null : made('tf', { options: pair, answer: right });
  }
  // The deck's kind is asked only when the card gives no hint of its own.
  if ((hint ?? liveTypeHint(deckKind)) === 'vote') {
    const sides = options.length >= 2 ? options.slice(0, 4) : choices(prompt);
    return sides && made('vote', { options: sides });
  }
  if (options.length >= 2 && hint !== 'text') {
    const right = liveOptionIndex(answer, options);
    // Normally four options stay. When the right one is fifth or sixth the list is left whole, or
    // `answer` would point past its end.
    if (right >= 0) return made(hint === 'odd' ? 'odd' : 'mcq', { options: right < 4 ? options.slice(0, 4) : options, answer: right });
    // A card that says it is a choice is refused without a right option. Others go on and may
    // become a typed card.
    if (hint === 'mcq' || hint === 'odd') return null;
  }
  if (isOwnAnswer({ prompt, answer: cleaned(answer, MAX_OPTION) })) return null;
  const accept = accepted(answer, firstOf(raw, 'accept', 'aliases', 'answers', 'alternatives'));
  return accept.length && accept[0] !== '—' ? made('text', { accept }) : null;
}

/** What of a deck can be played live, each question once. */
export function toLiveCards(raws: unknown, deckKind = ''): LiveCard[] {
  const cards = new Map<string, LiveCard>();
  for (const raw of Array.isArray(raws) ? raws : []) {
    const card = toLiveCard(raw, deckKind);
    if (card && !cards.has(plain(card.prompt))) cards.set(plain(card.prompt), card);
    // Counts the cards kept, not the records read, so refused and repeated ones don't use up the
    // forty.
    if (cards.size === LIVE_DECK_MAX_CARDS) break;
  }
  return [...cards.values()];
}

/** The answer in words, once the card is over. */
export function liveAnswerText({ t, options = [], answer = -1, accept = [] }: LiveCard): string {
  if (t === 'text') return accept[0] ?? '';
  if (t === 'order') return options.join(' → ');
  // A vote has no right answer. A missing `answer` is −1, which finds no option and gives an empty
  // text.
  return t === 'vote' ? '' : (options[answer] ?? '');
}
