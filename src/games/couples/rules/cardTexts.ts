/*
 * Turns the places that name cards into words and answers, by looking them up in the banks on this
 * phone. `liveCardText` picks a reader by game; `duoCardText` has branches of its own for three
 * games and hands the rest on to it. The cups functions deal dares from a seed, so two phones
 * agree only when level, seed, boundaries and the couple's own dares are the same. A place that a
 * bank doesn't hold gives empty text, not an error.
 */
import { rng, shuffleWith } from '@/core/chance';
import { ENVELOPE_CARDS, FANTASY_SCENES } from './afterDarkCards';
import { leftOut } from './boundaries';
import { DAILY_BANK, LOVE_LANGS } from './dailyLove';
import { DATE_BANK, DATE_TAG_LABEL } from './dates';
import { DUO_BOARD } from './duo';
import { C2_FUTURE_CARDS, C2_FUTURE_CATS } from './futureMap';
import { KNOW_BANK } from './knowMe';
import { c2t, latinLang, t } from './languages';
import { DARE_BANK, RAAT_BANK, RAAT_LEVELS, TRUTH_BANK } from './lateNight';
import { LIKELY_BANK } from './likely';
import { CUP_DARES, CUP_LEVELS } from './sealedCards';

/** The card on the table of a live room. */
export interface LiveCard {
  kind: 'both' | 'guess' | 'prompt' | 'swipe';
  /** Its place in the game's bank. */
  ref: number;
  /**
   * Read for `raat`, where null counts as level 1.
   */
  lvl: number | null;
  tod: 'truth' | 'dare' | null;
  /**
   * The words of a `deck` card, which come with the card and not from a bank.
   */
  prompt: string | null;
  options: readonly string[] | null;
  /**
   * How many answers the card takes; `deckOptions` fits the labels to it.
   */
  count: number;
}

export interface DuoCardText {
  kicker: string;
  text: string;
  options: string[];
}

export interface LiveCardText extends DuoCardText {
  detail: string;
}

/** Seat 0 first. */
export type SeatNames = readonly [string, string];

/** By the value of the vote. */
export const ENVELOPE_OPTIONS: readonly string[] = ['No', 'Maybe', 'Yes'];

/**
 * The defaults turn an undefined lookup into empty text, so readers can pass one straight in. The
 * options are copied, so changing a result leaves the banks and seat names as they were.
 */
const words = (kicker = '', text = '', options: readonly string[] = [], detail = ''): LiveCardText => ({ kicker, text, detail, options: [...options] });

/** Unlike a plain read, a place outside the bank is nothing, also a broken one. */
const cardAt = <Item>(bank: readonly Item[] | undefined, ref: number): Item | undefined => (Number.isInteger(ref) && ref >= 0 ? bank?.[ref] : undefined);

/**
 * One reader for each game, by its name in rooms. A name missing here makes `liveCardText` return
 * undefined, while a known game with a broken place gives empty text.
 */
const LIVE_TEXTS: Partial<Record<string, (card: LiveCard, scene: number, lang: string, names: SeatNames) => LiveCardText>> = {
  daily({ ref }) {
    const card = cardAt(DAILY_BANK, ref);
    return card ? words(LOVE_LANGS[card.lang]?.label ?? 'Daily Love Card', card.q, card.options) : words();
  },
  kitna({ ref }) {
    const card = cardAt(KNOW_BANK, ref);
    return card ? words('How well do you know me?', card.q, card.options) : words();
  },
  // The seats are the answers: option 0 is seat 0, so `names` must come in seat order.
  likely({ ref }, _scene, _lang, names) {
    const prompt = cardAt(LIKELY_BANK, ref);
    return prompt ? words("Who's more likely to", `${prompt}?`, names) : words();
  },
  // Until truth or dare is chosen there is no bank to look in, so `ref` is ignored.
  truth({ ref, tod }) {
    if (!tod) return words('Truth or dare?');
    return tod === 'truth' ? words('Truth', cardAt(TRUTH_BANK, ref)) : words('Dare', cardAt(DARE_BANK, ref));
  },
  // An unknown level still shows its number, but without a blurb or a card.
  raat({ ref, lvl }) {
    const level = RAAT_LEVELS.find((each) => each.level === (lvl ?? 1));
    return words(`Level ${lvl ?? 1}${level ? ` · ${level.blurb}` : ''}`, level && cardAt(RAAT_BANK[level.level], ref));
  },
  // `ref` counts within the scene, not across all scenes. Without a scene there is no bank, and
  // the prompt stays empty.
  fantasy({ ref }, sceneAt, lang) {
    const scene = cardAt(FANTASY_SCENES, sceneAt);
    const prompt = cardAt(scene?.prompts, ref);
    return words(scene ? t(scene.title, lang) : 'Fantasy Date', prompt && t(prompt, lang));
  },
  dates({ ref }) {
    const idea = cardAt(DATE_BANK, ref);
    return idea ? words(idea.tags.map((tag) => DATE_TAG_LABEL[tag]).join(' · '), idea.title, ['Pass', 'Love it'], idea.detail) : words();
  },
  // The words of these three come from `duoCardText`. The empty readers keep them known games, so
  // the result isn't undefined.
  envelope: () => words(),
  cups: () => words(),
  futuremap: () => words(),
  deck: (card, _scene, _lang, names) => words('Our deck', card.prompt ?? '', deckOptions(card, names)),
};

/**
 * A count of 3 with three labels uses them as they are. A count of 2 with any other number of
 * labels, or none, shows the two names. Otherwise the list is cut to the count, and may stay
 * shorter than it.
 */
function deckOptions({ kind, options, count }: LiveCard, names: SeatNames): readonly string[] {
  if (kind === 'prompt') return [];
  if (options?.length === count) return options;
  return count === 2 ? names : (options ?? []).slice(0, count);
}

// oxlint-disable-next-line max-params -- A room's game, card, scene, language and seats.
export const liveCardText = (game: string, card: LiveCard, scene: number, lang: string, names: SeatNames): LiveCardText | undefined =>
  Object.hasOwn(LIVE_TEXTS, game) ? LIVE_TEXTS[game]?.(card, scene, lang, names) : undefined;


export function duoCardText(game: string, ref: number, lang: string, names: SeatNames): DuoCardText {
  if (game === 'envelope') {
    const card = cardAt(ENVELOPE_CARDS, ref);
    return { kicker: 'Yes / No / Maybe', text: card ? t(card, lang) : '', options: [...ENVELOPE_OPTIONS] };
  }
  if (game === 'cups') return { kicker: 'Sealed Cards', text: '', options: [] };
  if (game === 'futuremap') {
    const card = cardAt(C2_FUTURE_CARDS, ref);
    // A broken place leaves `card` undefined, so no category matches and the general title is
    // used.
    const category = C2_FUTURE_CATS.find(({ id }) => id === card?.cat)?.name ?? 'Future Map';
    return { kicker: category, text: card ? c2t(card.t, latinLang(lang)) : '', options: ['Not for me', 'Maybe', 'I want this'] };
  }
  // Only the place and the names are known here, so the other fields are null. A `truth` card
  // would thus show the question `Truth or dare?`, and a `raat` card would be read from level 1.
  const { kicker, text, options } = liveCardText(game, { kind: 'guess', ref, lvl: null, tod: null, prompt: null, options: null, count: 0 }, 0, lang, names) ?? words();
  return { kicker, text, options };
}

export interface SealedDare {
  text: string;
  /** Whoever wrote it; none of ours has one. */
  by?: string;
}

/** Every dare of a level but what the couple ruled out, and what they sealed themselves. */
// oxlint-disable-next-line max-params -- Both phones deal the same deck from these five.
export function cupsDeck(level: number, lang: string, dares: readonly SealedDare[], seed: number, bounds: readonly string[]): SealedDare[] {
  // Levels are held within 0 to 3: 5 reads as 3, and -1 as 0.
  const { id } = CUP_LEVELS[Math.min(3, Math.max(0, level))]!;
  // "No confessions" closes its level instead: see `cupLevelOpen`.
  const out = leftOut(`sealed-${id}`, bounds.filter((bound) => bound === 'touch' || bound === 'whisper'));
  // `out` holds places in the bank, so cards must be filtered before the shuffle moves them.
  const ours = CUP_DARES[id].filter((_, i) => !out.has(i)).map((dare): SealedDare => ({ text: t(dare, lang) }));
  // The couple's dares join before the shuffle, so both phones need them in the same order. The
  // level shifts the seed to give each its own deal: seed 100 becomes 162 at level 2.
  return shuffled([...ours, ...dares.map(({ text, by }): SealedDare => ({ text, ...(by !== undefined && { by }) }))], seed + level * 31);
}

/** With "No confessions" nobody deals the level of that name. */
export const cupLevelOpen = (level: number, bounds: readonly string[]): boolean => !(CUP_LEVELS[level]?.id === 'confession' && bounds.includes('confess'));

/** The six cards of a deal; after the last card the deck begins again. */
export const cupsBoard = (deck: readonly SealedDare[], board: number): SealedDare[] =>
  Array.from({ length: DUO_BOARD }, (_, i) => deck[(board * DUO_BOARD + i) % (deck.length || 1)]).filter((dare) => dare !== undefined);

/**
 * The order depends on the seed and on the order of `list`, so both must match for two phones to
 * agree.
 */
export const shuffled = <Item>(list: readonly Item[], seed: number): Item[] => shuffleWith(list, rng(seed));

/**
 * An idea liked twice appears once, where it first came up, because the map is keyed by id. Places
 * outside the bank drop out.
 */
export function likedDates(ids: readonly number[]): { id: string; title: string; detail: string }[] {
  const ideas = new Map(ids.flatMap((ref) => cardAt(DATE_BANK, ref) ?? []).map((idea) => [idea.id, idea]));
  return [...ideas.values()].map(({ id, title, detail }) => ({ id, title, detail }));
}
