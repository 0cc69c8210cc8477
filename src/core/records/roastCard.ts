/*
 * Reads what describes a user's humour: the roast card, the overlap with somebody else's humour
 * and the trust badges. HUMOUR_STYLES is the one source of the humour keys; their type, list and
 * guard follow from it, so a new style needs only a new entry there. Unknown or unusable entries
 * are filtered out before a list is cut to its limit, so they don't take up places.
 */
import { isObject, isRecord, list, num, strOrNull, text, texts } from './readers';

/**
 * parseCard applies the limits on how many, not those on length: a longer answer passes through it
 * uncut.
 */
export const ROAST_CARD_LIMITS = { prompts: 3, chips: 3, topics: 3, answerMax: 120, commentMax: 140 } as const;

/** `icon` is a name of the line icons. */
export const HUMOUR_STYLES = [
  { key: 'savage', label: 'Savage', icon: 'fire' },
  { key: 'dry', label: 'Dry as papad', icon: 'feather' },
  { key: 'pj', label: 'PJs and puns', icon: 'quote' },
  { key: 'absurd', label: 'Full random', icon: 'shuffle' },
  { key: 'filmy', label: 'Filmy drama', icon: 'movies' },
  { key: 'family', label: 'Family group', icon: 'home' },
  { key: 'campus', label: 'Campus stories', icon: 'college' },
  { key: 'office', label: 'Office pain', icon: 'coffee' },
  { key: 'nerdy', label: 'Nerd jokes', icon: 'bulb' },
  { key: 'slapstick', label: 'Slip and fall', icon: 'zap' },
  { key: 'wholesome', label: 'Soft and silly', icon: 'heart' },
  { key: 'nostalgia', label: 'Old-school', icon: 'radio' },
] as const;

type HumourKey = (typeof HUMOUR_STYLES)[number]['key'];

export const HUMOUR_KEYS: readonly HumourKey[] = HUMOUR_STYLES.map(({ key }) => key);

export const isHumourKey = (value: unknown): value is HumourKey => (HUMOUR_KEYS as readonly unknown[]).includes(value);

export interface CardPrompt {
  key: string;
  prompt: string;
  answer: string;
}

interface CardMeme {
  id: string;
  type: string;
  content: string | null;
  media_url: string | null;
}

/** What people say about themselves to be roasted for. */
export interface RoastCard {
  prompts: CardPrompt[];
  topics: string[];
  /**
   * Don't pair these with `topics` by position: each list skips non-texts on its own.
   */
  topicIds: string[];
  meme: CardMeme | null;
  chips: HumourKey[];
}

/**
 * One object shared by all who import it, so copy it before changing its lists.
 */
export const EMPTY_CARD: RoastCard = { prompts: [], topics: [], topicIds: [], meme: null, chips: [] };

export interface HumourOverlap {
  /**
   * From 1 to 100; parseHumour gives null in place of an overlap of 0.
   */
  pct: number;
  shared: HumourKey[];
}

/**
 * Without an id in text form there is no meme; a numeric id is refused, too.
 */
function toMeme(raw: unknown): CardMeme | null {
  const id = isObject(raw) ? text(raw.id) : '';
  if (!isObject(raw) || !id) return null;
  return { id, type: text(raw.type, 'text'), content: strOrNull(raw.content), media_url: strOrNull(raw.media_url) };
}

export function parseCard(raw: unknown): RoastCard | null {
  // isObject would let an array through and turn it into an empty card instead of null.
  if (!isRecord(raw)) return null;
  // If the first of four prompts has no answer, the other three still fill the card, because the
  // filter runs before the cut.
  return {
    prompts: list(raw.prompts, ({ key, prompt, answer }) => ({ key: text(key), prompt: text(prompt), answer: text(answer) }))
      .filter(({ key, answer }) => key && answer)
      .slice(0, ROAST_CARD_LIMITS.prompts),
    topics: texts(raw.topics).slice(0, ROAST_CARD_LIMITS.topics),
    topicIds: texts(raw.topic_ids).slice(0, ROAST_CARD_LIMITS.topics),
    meme: toMeme(raw.meme),
    chips: texts(raw.chips).filter(isHumourKey).slice(0, ROAST_CARD_LIMITS.chips),
  };
}

export function parseHumour(raw: unknown): HumourOverlap | null {
  if (!isObject(raw)) return null;
  // Rounds, then clamps: 140 becomes 100, while 0.4 and unreadable values become 0 and so end as
  // null.
  const pct = Math.min(Math.max(Math.round(num(raw.pct)), 0), 100);
  return pct ? { pct, shared: texts(raw.shared).filter(isHumourKey).slice(0, 3) } : null;
}

export type TrustBadge = 'Verified' | 'Good standing';

export const parseTrust = (raw: unknown): TrustBadge[] =>
  texts(raw).filter((badge): badge is TrustBadge => badge === 'Verified' || badge === 'Good standing');
