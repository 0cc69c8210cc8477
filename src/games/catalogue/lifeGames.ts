/*
 * Builds the fixed list of daily games and finds one of them by id. Each entry goes through one
 * helper, which derives title, route and stats key from the id, so a row holds just what can't be
 * derived. The list is made once, when the module loads, and is read-only by type.
 */
import { gameRoute } from './gameRoute';
import { gameTitle } from './gameTitle';

export interface LifeGame {
  id: string;
  title: string;
  emoji: string;
  category: 'food' | 'trends';
  /**
   * Shown as text; "75 sec" and "2 min" are both fine here.
   */
  time: string;
  blurb: string;
  route: string;
  /** Under which its stats are saved. */
  statKey: string;
  theme: { bg: readonly [string, string]; accent: string; tile: string };
}

/**
 * The id is the one source for title, route and statKey: renaming it moves all three, and stats
 * saved under the old key no longer belong to the game. The four colours go in a fixed order: two
 * for bg, then accent, then tile.
 */
const game = (
  id: string,
  emoji: string,
  category: LifeGame['category'],
  time: string,
  [from, to, accent, tile]: readonly [string, string, string, string],
  blurb: string,
): LifeGame => ({
  id,
  title: gameTitle(id),
  emoji,
  category,
  time,
  blurb,
  route: gameRoute(id),
  statKey: id,
  theme: { bg: [from, to], accent, tile },
});

/** The daily games of Desi Life. */
export const LIFE_GAMES: readonly LifeGame[] = [
  game('biryani-builder', '🍛', 'food', '2 min', ['#2A1200', '#6B2E00', '#FF9600', '#FFF1DF'], "Layer today's biryani. Potato or no potato?"),
  game('chai-rush', '☕', 'food', '75 sec', ['#1E1008', '#5A3218', '#E8A33D', '#FFF4D6'], 'Run the chai stall for one shift. Get every order right.'),
  game('thali-match', '🍽️', 'food', '2 min', ['#0B2614', '#1E5A30', '#58CC02', '#E5F8D5'], 'Drag each dish onto the right regional thali.'),
  game('swiggy-or-cook', '🛵', 'food', '2 min', ['#2A0A14', '#8A2A10', '#FF5A1F', '#FFE4F1'], 'Swipe through the month. Keep wallet and mood alive.'),
  game('reel-or-real', '🎬', 'trends', '1 min', ['#120B2E', '#3A1460', '#FF4FA3', '#FFE4F1'], 'Swipe: viral reel or just real life? Match the crowd.'),
  game('trend-timeline', '⏳', 'trends', '2 min', ['#0B1230', '#1B2E6B', '#36E2FF', '#E0F7FF'], 'Drag 5 internet trends into the order they went viral.'),
  game('slang-decoder', '🔤', 'trends', '2 min', ['#10102A', '#2E1B6B', '#9B6BFF', '#EFE6FF'], 'Read the meaning, type the slang. Typos are fine.'),
  game('algorithm-says', '📲', 'trends', '45 sec', ['#14082A', '#4A0F4F', '#B6FF3B', '#F1FFDF'], "You're the algorithm. Like the exact vibe mix as posts fly by."),
];

/**
 * Undefined for an id that isn't in the list, so callers must handle a stale or mistyped one.
 */
export const lifeGameById = (id: string): LifeGame | undefined => LIFE_GAMES.find((each) => each.id === id);
