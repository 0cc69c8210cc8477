/*
 * Chooses one game to suggest for a page from its slug, name and type. Slug and name are joined
 * into one normalised string and tried against an ordered table of patterns; if none matches, the
 * type is looked up, and a type without an entry ends at the quiz. So a restaurant called Mandi
 * House gets the biryani game, not the delivery one that its type stands for.
 */
import { wordForm } from './buzzDetection';
import type { BuzzGameSuggestion } from './buzzEntityPage';

/**
 * All four parameters are strings, so the compiler won't notice two that are swapped: here the
 * emoji comes before the name.
 */
const game = (id: string, emoji: string, name: string, route: string): BuzzGameSuggestion => ({ id, name, emoji, route });

/** The games that a page may suggest. */
const GAMES = {
  biryani: game('biryani-builder', '🍛', 'Biryani Builder', '/life/biryani-builder'),
  chai: game('chai-rush', '🫖', 'Chai Rush', '/life/chai-rush'),
  auction: game('auction', '🔨', 'Auction', '/auction'),
  cricket: game('cricket', '🏏', 'Cricket', '/cricket'),
  ludo: game('ludo', '🎲', 'Ludo', '/ludo'),
  sprint: game('sprint-chaos', '💻', 'Sprint Chaos', '/puzzles/sprint-chaos'),
  reels: game('reel-or-real', '📲', 'Reel or Real', '/life/reel-or-real'),
  slang: game('slang-decoder', '💬', 'Slang Decoder', '/life/slang-decoder'),
  cinema: game('cinema-daily', '🎬', 'Cinema Daily', '/puzzles/cinema-daily'),
  emoji: game('emoji-decode', '🧩', 'Emoji Decode', '/puzzles/emoji-decode'),
  thali: game('thali-match', '🍽️', 'Thali Match', '/life/thali-match'),
  delivery: game('swiggy-or-cook', '🛵', 'Order or Cook', '/life/swiggy-or-cook'),
  guess: game('guess', '🤔', 'Guess', '/guess'),
  atlas: game('atlas', '🌍', 'Atlas', '/atlas'),
  price: game('price-guess', '🏷️', 'Price Guess', '/puzzles/price-guess'),
  riddles: game('desi-riddles', '💡', 'Desi Riddles', '/puzzles/desi-riddles'),
  quiz: game('funny-quiz', '😂', 'Funny Quiz', '/puzzles/funny-quiz'),
};
/**
 * The tables below refer to a game by its key in GAMES, not by its `id`: `delivery` has the id
 * `swiggy-or-cook`.
 */
type Game = keyof typeof GAMES;

/** What a page's name says goes before what kind of page it is. The first that fits wins. */
const BY_TEXT: readonly (readonly [RegExp, Game])[] = [
  [/biryani|haleem|mandi/, 'biryani'],
  [/ (chai|coffee|tea) /, 'chai'],
  [/ ipl /, 'auction'],
  [/cricket/, 'cricket'],
  [/ ludo /, 'ludo'],
  [/office|startup|corporate/, 'sprint'],
  [/meme|reels|instagram| genz /, 'reels'],
  [/ (ai|chatgpt|claude) /, 'slang'],
  [/wood|cinema|movie|film/, 'cinema'],
];

const BY_TYPE: Readonly<Record<string, Game>> = {
  movie: 'cinema',
  series: 'cinema',
  song: 'emoji',
  album: 'emoji',
  book: 'emoji',
  food: 'thali',
  restaurant: 'delivery',
  sport: 'cricket',
  game: 'guess',
  place: 'atlas',
  travel: 'atlas',
  product: 'price',
  brand: 'price',
  event: 'riddles',
};

/** The game that goes with a page. */
export function suggestedGameFor({ slug, name, type }: { slug: string; name?: string | null; type: string }): BuzzGameSuggestion {
  // The outer spaces let a pattern such as `/ ipl /` find a whole word at either end of the text.
  // The slug `ipl-2025` without a name starts as ` ipl 2025` and fits, while `tripling` would not.
  const words = ` ${`${slug} ${wordForm(name ?? '')}`.toLowerCase().replace(/[\s-]+/g, ' ')} `;
  const named = BY_TEXT.find(([pattern]) => pattern.test(words))?.[1];
  return GAMES[named ?? BY_TYPE[type] ?? 'quiz'];
}
