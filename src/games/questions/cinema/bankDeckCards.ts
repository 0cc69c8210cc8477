/*
 * Puts bank questions for a film or song game ahead of the cards the game already has. cinemaQuery
 * turns the game's region and type into a bank query, a way to word the card and, for one type, a
 * filter. bankDeckCards runs that query, shapes the questions into cards and merges both lists. A
 * game without a query gets its own cards back unchanged.
 */
import type { CinemaRegion, LaunchGame } from '../../catalogue/launchGames';
import type { GameCard } from '../../catalogue/spec/GameSpec';
import type { BankQuery } from '../BankQuery';
import type { BankQuestion } from '../BankQuestion';
import { takeQuestions } from '../questionBank';
import { CINEMA_COLLECTION_TAG, emojiPrompt } from './curatedCards';

/** As the server names the language of a region's films. */
export const REGION_LANGUAGE: Readonly<Record<CinemaRegion, string>> = {
  bollywood: 'hindi',
  tollywood: 'telugu',
  kollywood: 'tamil',
  hollywood: 'english',
};

/**
 * Joined emoji leave U+200D and U+FE0F behind once their pictures are gone, so both are stripped
 * too. Extended_Pictographic doesn't cover digits, so the prompt "96" isn't taken for emoji.
 */
const EMOJI = /\p{Extended_Pictographic}|\p{Emoji_Modifier}|\p{Regional_Indicator}|\u200D|\uFE0F/gu;
export const isEmojiOnly = (text: string): boolean => text.trim() !== '' && text.replace(EMOJI, '').trim() === '';

/** Decks know three steps, the bank five. */
export const deckDifficulty = (difficulty: number): number => (difficulty <= 1 ? 1 : difficulty <= 3 ? 2 : 3);

interface CinemaQuery {
  q: BankQuery;
  card: (question: BankQuestion) => string;
  filter?: (question: BankQuestion) => boolean;
}

const promptOf = ({ prompt }: BankQuestion) => prompt;
/**
 * The "!" leans on the query asking for has: 'emoji'. Without a first hint the emoji stand alone.
 */
const emojiOf = ({ emoji, hints: [hint] }: BankQuestion) => (hint ? emojiPrompt(emoji!, hint) : emoji!);

type Deck = Pick<LaunchGame, 'region' | 'kind'> & { spec: Pick<LaunchGame['spec'], 'gameType'> };

/** What a film or song game may ask the bank for. */
export function cinemaQuery({ region, kind, spec }: Deck): CinemaQuery | null {
  // A party game has no entry in REGION_LANGUAGE; leaving here also narrows region for the lookup
  // below.
  if (region === 'party') return null;
  const langs = [REGION_LANGUAGE[region]];
  const tag = CINEMA_COLLECTION_TAG;
  switch (spec.gameType) {
    case 'act_it_out':
      return { q: { category: 'charades', langs, tag }, card: promptOf };
    case 'song_chain':
      return { q: { category: 'song', langs, tag: 'antakshari' }, card: promptOf };
    case 'emoji_decode':
      return { q: { category: kind === 'songs' ? 'song' : 'movie', langs, tag, has: 'emoji' }, card: emojiOf };
    case 'guess_title':
      // Words are needed to guess from here, so prompts that are nothing but emoji, or are tagged
      // as such, are left to emoji_decode.
      return { q: { category: 'movie', langs, tag }, card: promptOf, filter: ({ prompt, tags }) => !isEmojiOnly(prompt) && !tags.includes('emoji') };
    default:
      return null;
  }
}

const keyOf = ({ answer, prompt }: GameCard) => `${answer.trim().toLowerCase()}|${prompt.trim().toLowerCase()}`;

/** A game's own cards, with new ones of the server before them. */
export function bankDeckCards(game: Deck, own: readonly GameCard[], count = 12): readonly GameCard[] {
  const query = cinemaQuery(game);
  if (!query) return own;
  const { q, card, filter } = query;
  // The fallback is empty because the own cards are added below.
  const sent = takeQuestions(q, count, { fallback: [], filter }).map((question) => ({
    prompt: card(question),
    answer: question.answer,
    difficulty: deckDifficulty(question.difficulty),
    ...(question.posterUrl && { image: question.posterUrl }),
  }));
  const cards = new Map<string, GameCard>();
  // The first card with a key stays, so a bank card wins over an own one with the same answer and
  // prompt, whatever their case. The same answer with another prompt is kept as a second card. Own
  // cards aren't counted against count.
  for (const each of [...sent, ...own]) if (each.prompt && !cards.has(keyOf(each))) cards.set(keyOf(each), each);
  return [...cards.values()];
}
