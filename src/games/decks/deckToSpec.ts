/*
 * Turns a deck as the AI wrote it into the GameSpec that one phone plays. deckToSpec settles what
 * holds for the whole deck and sends each card through specCard, which works out the options and,
 * through correctIndex, the right one. partyModeFor and aiDealer then tell how such a deck is
 * played and in which order its cards come. Nothing here changes the deck it is given.
 */
import { capital } from '@/core/capital';
import { clamp } from '@/core/clamp';
import { cutAt } from '@/core/cutAt';
import { answerPositionStats, balanceAnswerPositions } from '../catalogue/spec/answerPositions';
import { DECK_PALETTES, LIGHTNING_SECONDS, stageOf } from '../catalogue/spec/cardFormats';
import { curveOrder } from '../catalogue/spec/curveOrder';
import { GAME_TYPES, type GameCard, type GameSpec, LANGUAGES } from '../catalogue/spec/GameSpec';
import { orderAnswer } from '../catalogue/spec/validateRichCard';
import type { AiDeck, DeckCard } from './AiDeck';
import { isQuizKind, KIND_GAME } from './deckKinds';
import { deckPalette } from './deckPalette';

const plain = (text: string) => text.trim().toLowerCase();
const squashed = (text: string) => text.toLowerCase().replace(/[\s.,'’"-]+/g, '');

/** Which option an answer names: by its words, its letter or its number. −1 when none. */
export function correctIndex(answer: string, options: readonly string[]): number {
  const wanted = plain(answer);
  if (!wanted) return -1;
  // The words come before letters and numbers: with the options "B" and "A", the answer "A" means
  // the second option, not the first.
  const exact = options.findIndex((option) => plain(option) === wanted);
  if (exact >= 0) return exact;
  const bare = squashed(answer);
  // An answer of nothing but punctuation squashes to an empty string, which would match an option
  // that is punctuation too, so it is not compared.
  const alike = bare ? options.findIndex((option) => squashed(option) === bare) : -1;
  if (alike >= 0) return alike;
  const letter = /^(?:option\s*)?\(?([a-d])[).:]?$/.exec(wanted)?.[1];
  // "Option C" gives 99 − 97 = 2. A letter beyond the options ends the search with −1 instead of
  // being looked for inside their words.
  if (letter) return letter.charCodeAt(0) - 97 < options.length ? letter.charCodeAt(0) - 97 : -1;
  const digit = Number(/^([1-4])[).:]?$/.exec(wanted)?.[1]);
  if (digit) return digit <= options.length ? digit - 1 : -1;
  // One or two characters turn up inside too many words: "e" would otherwise find "Apple".
  if (wanted.length < 3) return -1;
  return options.findIndex((option) => plain(option).length > 2 && (plain(option).includes(wanted) || wanted.includes(plain(option))));
}

/** The two choices of "Would you rather fly or swim?" */
export function splitRather(prompt: string): [string, string] | null {
  const asked = prompt.replace(/^\s*would\s+you\s+rather\s+/i, '').replace(/[?.!]\s*(?:[?.!]\s*)*$/, '').trim();
  // The first part is as short as it can be, so the split falls on the first free-standing "or".
  // "Tea, or coffee for orators or kings" gives "Tea" and "Coffee for orators or kings".
  const [, one, other] = /^(.+?),?\s+or\s+(.+)$/is.exec(asked) ?? [];
  return one?.trim() && other?.trim() ? [capital(one.trim()), capital(other.trim())] : null;
}

/** How the cards of a deck are played on one phone. */
export function partyModeFor(kind: string, cards: readonly Pick<DeckCard, 'format' | 'options'>[]): 'vote' | 'act' | 'quiz' | 'cards' {
  if (kind === 'would-you-rather') return 'vote';
  if (kind === 'charades') return 'act';
  // One fitting card makes the whole deck a quiz. A format counts for quiz and trivia only; two
  // options on a card count for guess as well.
  const asks = (isQuizKind(kind) && cards.some(({ format }) => format)) || ((isQuizKind(kind) || kind === 'guess') && cards.some(({ options = [] }) => options.length >= 2));
  return asks ? 'quiz' : 'cards';
}

function specCard(card: DeckCard, kind: string): GameCard {
  const quiz = isQuizKind(kind);
  // Other kinds lose their format here, and with it the explanation, hint, stage, aliases and
  // items that depend on it below.
  const format = quiz || kind === 'couples' ? card.format : undefined;
  const { prompt, difficulty = 2, forbidden, explanation, hint, stage, aliases, items } = card;
  // The prompt is split only when the card has no options at all; an empty list stays empty.
  const options = card.options?.slice(0, 4) ?? (kind === 'would-you-rather' ? splitRather(prompt) : null) ?? [];
  const made: GameCard = { prompt, answer: card.answer, difficulty, ...(forbidden && { forbidden }) };
  if (format) Object.assign(made, { format }, explanation && { explanation }, hint && { hint }, stage && { stage });
  if (aliases && (format === 'fill_blank' || format === 'emoji_riddle')) made.aliases = aliases;
  if (items && format === 'order') Object.assign(made, { items, answer: orderAnswer(items) });
  if (options.length >= 2 && format !== 'order' && format !== 'fill_blank') {
    made.options = options;
    // These two kinds ask for a preference, so no option is marked as correct.
    const correct = kind === 'would-you-rather' || kind === 'couples' ? -1 : correctIndex(card.answer, options);
    // The answer is replaced by the option's own words, so a bare "B" is never shown as the
    // answer. Without a match the written answer stays and correct is left out.
    if (correct >= 0) Object.assign(made, { correct, answer: options[correct] });
  }
  if (quiz && format && stageOf(made) === 'lightning') made.seconds = LIGHTNING_SECONDS;
  return made;
}

/**
 * Stands in for an empty deck, so that the spec has a card and the rounds can be held between 1
 * and the number of cards.
 */
const NO_CARDS: DeckCard = { prompt: 'No cards yet. Make up your own!', answer: '🤷' };

/** The deck as it is dealt on one phone. */
export function deckToSpec(deck: AiDeck): GameSpec {
  const { id, title, kind, language, rounds, tagline, scoring } = deck;
  const palette = deck.palette ?? deckPalette({ title, kind });
  const written = deck.cards.length ? deck.cards : [NO_CARDS];
  // Lopsided answer positions are evened out unless the deck is marked as shuffled. This comes
  // before specCard, which has to find the correct index among the options in their final order.
  const uneven = !deck.shuffled && answerPositionStats(written).degenerate;
  const cards = (uneven ? balanceAnswerPositions(written, id || title) : written).map((card) => specCard(card, kind));
  const couples = kind === 'couples';
  const look = { palette, ...(tagline && { tagline: cutAt(tagline, 80) }), ...(couples && { couples }), ...(isQuizKind(kind) && scoring && { scoring }) };
  // Rounds can't exceed the cards: 9 rounds with 6 cards become 6. The deck part is set for quiz,
  // trivia and couples only, and aiDealer relies on its absence for the others.
  return {
    schemaVersion: 1,
    title,
    gameType: KIND_GAME[kind] ?? GAME_TYPES.find((type) => type === kind) ?? 'guess_title',
    language: LANGUAGES.find((known) => known === language) ?? 'en',
    safety: couples ? 'spicy' : 'office',
    minPlayers: Math.max(2, deck.minPlayers),
    maxPlayers: Math.max(2, deck.maxPlayers),
    roundSeconds: deck.roundSeconds,
    rounds: clamp(rounds, 1, cards.length),
    cards,
    scoring: { correct: 1, skip: 0 },
    theme: { accent: DECK_PALETTES[palette].accent, celebration: 'confetti_small' },
    ...((isQuizKind(kind) || couples) && { deck: look }),
  };
}

/** Deals a quiz from easy to hard; other decks are shuffled. */
export function aiDealer({ deck, cards }: GameSpec): ((spec: GameSpec, seed: number) => number[]) | undefined {
  // Undefined means this deck has no order of its own; couples decks and cards without a format
  // end here.
  if (!deck || deck.couples || !cards.some(({ format }) => format)) return undefined;
  return (spec, seed) => curveOrder(spec.cards, spec.rounds, seed);
}
