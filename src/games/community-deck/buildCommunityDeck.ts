/*
 * Turns whatever a room played with into a game spec. `toCard` reads one item, `takeCards` drops
 * duplicates and stops at the limit, and `buildCommunityDeck` adds title, seats and rounds before
 * `validateGameSpec` decides. Callers have to check `ok` before they use the spec.
 */
import { clamp } from '@/core/clamp';
import { cutAt } from '@/core/cutAt';
import { isRecord } from '@/core/records/readers';
import { type GameCard, type GameSpec, type GameType, MAX_CARDS, MAX_DIVIDENDS, MAX_PAIR_DEFS } from '../catalogue/spec/GameSpec';
import { validateGameSpec } from '../catalogue/spec/validateGameSpec';

/** The rooms whose cards can be kept. */
export const COMMUNITY_DECK_SOURCES = ['chits', 'party', 'tambola', 'atlas'] as const;
export type CommunityDeckSource = (typeof COMMUNITY_DECK_SOURCES)[number];

export interface CommunityDeckInput {
  kind: CommunityDeckSource;
  /** Texts, or a prompt with its answer; whatever else is skipped. */
  cards: readonly unknown[];
  title?: string;
  /**
   * Wins over the type that belongs to `kind`.
   */
  gameType?: GameType;
  language?: GameSpec['language'];
  /** How many were in the room. */
  players?: number;
  pairDefs?: readonly { left: string; right: string }[];
  dividends?: readonly string[];
}

const OWN: Record<CommunityDeckSource, readonly [gameType: GameType, title: string]> = {
  chits: ['four_chits', 'Our Chits Deck'],
  party: ['prompt_vote', 'Our Party Deck'],
  tambola: ['tambola_theme', 'Our Tambola Theme'],
  atlas: ['atlas_chain', 'Our Atlas Chain'],
};
const FORBIDDEN = 6;

/**
 * Trimmed again after the cut, which may fall right behind a space.
 */
const clean = (text: string, max: number) => cutAt(text.replace(/\s+/gu, ' ').trim(), max).trim();

function toCard(item: unknown): GameCard | null {
  // A bare item becomes the prompt. A number or null then fails the string check below, ends up as
  // an empty prompt and is skipped.
  const raw = isRecord(item) ? item : { prompt: item };
  const prompt = clean(typeof raw.prompt === 'string' ? raw.prompt : '', 160);
  // A missing or blank answer falls back to the prompt, so a plain text is its own answer, cut at
  // 80 where the prompt may have 160.
  const answer = clean(typeof raw.answer === 'string' && raw.answer.trim() ? raw.answer : prompt, 80);
  if (!prompt || !answer) return null;
  const forbidden = Array.isArray(raw.forbidden) ? raw.forbidden.slice(0, FORBIDDEN).map((word) => clean(String(word), 30)) : [];
  return { prompt, answer, difficulty: 2, ...(forbidden.length > 0 && { forbidden }) };
}

function takeCards(items: readonly unknown[]): GameCard[] {
  const taken = new Map<string, GameCard>();
  for (const item of items) {
    const card = toCard(item);
    // The answer decides, without regard to case: two cards with different prompts but the same
    // answer are one, and the first stays.
    if (card && !taken.has(card.answer.toLowerCase())) taken.set(card.answer.toLowerCase(), card);
    if (taken.size === MAX_CARDS) break;
  }
  return [...taken.values()];
}

/** What a room has played with, as a deck that can be played again. */
export function buildCommunityDeck({ kind, cards: items, title, gameType, language, players = 0, pairDefs = [], dividends = [] }: CommunityDeckInput) {
  // The fallback covers a `kind` outside the four, which types can't rule out at run time.
  const [ownType, ownTitle] = OWN[kind] ?? [undefined, 'Our Deck'];
  const type = gameType ?? ownType;
  const cards = takeCards(items);
  // Below 2, or when not given, the deck seats 8. Otherwise the room's own size counts, rounded
  // down and at most 50: 5.9 gives 5.
  const maxPlayers = players >= 2 ? Math.min(50, Math.floor(players)) : 8;
  // Four chits asks for 4 players, but never more than the maximum: a room of 3 gives 3 to 3.
  // There is one round per card up to 20, so 3 cards make 3 rounds and 60 make 20.
  return validateGameSpec({
    schemaVersion: 1,
    title: clean(title || ownTitle, 60),
    gameType: type,
    language: language ?? 'hinglish',
    safety: 'family',
    minPlayers: type === 'four_chits' ? Math.min(4, maxPlayers) : 2,
    maxPlayers,
    roundSeconds: 60,
    rounds: clamp(cards.length, 1, 20),
    cards,
    scoring: { correct: 1, skip: 0 },
    theme: { accent: '#FF9600', celebration: 'confetti_small' },
    ...(pairDefs.length > 0 && { pairDefs: pairDefs.slice(0, MAX_PAIR_DEFS).map(({ left, right }) => ({ left: clean(left, 40), right: clean(right, 40) })) }),
    ...(type === 'tambola_theme' && dividends.length > 0 && { dividends: dividends.slice(0, MAX_DIVIDENDS).map((text) => clean(text, 40)) }),
    ...(type === 'atlas_chain' && { validationDataset: 'geo_india_world' }),
  });
}
