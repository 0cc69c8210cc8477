/*
 * Holds the fixed lists behind the hub: the five daily games with their full card design, and the
 * further puzzles with just enough for a row. Two small builders fill in what follows from the id,
 * such as route and title. The order of the entries is the order on screen.
 */
import { gameTitle } from '../catalogue/gameTitle';

/**
 * An id is also the last part of the route and the key for the title, so renaming one changes
 * both.
 */
export type DailyId = 'shabd-daily' | 'word-groups' | 'price-guess' | 'dot-path' | 'emoji-decode';

export interface LineupGame {
  id: DailyId;
  route: `/puzzles/${DailyId}`;
  emoji: string;
  name: string;
  line: string;
  time: string;
  color: string;
  accent: string;
  /** Of words on `color`. */
  deep: string;
  art: 'shabd' | 'connections' | 'price' | 'zip' | 'rebus';
  verb: string;
}

/**
 * The colour triple is read by position: card background, accent, then text. Swapping two entries
 * still type-checks.
 */
const game = (
  id: DailyId,
  emoji: string,
  line: string,
  time: string,
  [color, accent, deep]: readonly [string, string, string],
  art: LineupGame['art'],
  verb: string,
): LineupGame => ({ id, route: `/puzzles/${id}`, emoji, name: gameTitle(id), line, time, color, accent, deep, art, verb });

/** Today's 5. */
export const DAILY_LINEUP: readonly LineupGame[] = [
  game('shabd-daily', '🔤', 'Guess the 5-letter word in 6 tries. A clue helps.', '2 min', ['#FFF1C9', '#FFB020', '#7A4B00'], 'shabd', 'Type'),
  game('word-groups', '🧩', '16 words. Find the 4 hidden groups.', '3 min', ['#EBDDFF', '#9B5CFF', '#3D1A78'], 'connections', 'Tap'),
  game('price-guess', '💸', 'How much does it cost? Slide to guess.', '1 min', ['#D8F6E3', '#16B364', '#0B4D2C'], 'price', 'Slide'),
  game('dot-path', '🟢', 'Draw one line through 1, 2, 3… and fill every box.', '2 min', ['#D9F1FF', '#1CB0F6', '#073B5E'], 'zip', 'Draw'),
  game('emoji-decode', '🤔', 'Read the emojis. Type the film, food or saying.', '2 min', ['#FFE0EC', '#FF4B8B', '#6E0F35'], 'rebus', 'Type'),
];

/**
 * Carries no done flag; the hub adds it when it reads the day.
 */
export interface MorePuzzle {
  id: string;
  route: string;
  emoji: string;
  name: string;
  line: string;
}

/**
 * The first argument only builds the default route, while gameId becomes the id and finds the
 * title. For 'shabd' both are the same, giving /puzzles/shabd. The jodi entry passes both extras,
 * so its id is 'jodi-jodo' and its route /arcade/jodi.
 */
const more = (id: string, emoji: string, line: string, gameId = id, route = `/puzzles/${id}`): MorePuzzle => ({
  id: gameId,
  route,
  emoji,
  name: gameTitle(gameId),
  line,
});

export const MORE_PUZZLES: readonly MorePuzzle[] = [
  more('todays-gk', '📅', '5 questions about today'),
  more('cinema-daily', '🎬', 'Bollywood · Tollywood · Hollywood'),
  more('word-of-the-day', '📖', 'Pick the right meaning'),
  more('maths-daily', '➗', '5 easy sums'),
  more('queen-me', '👑', 'One crown in every row'),
  more('shabd', '🔠', 'Classic 5-letter word, unlimited practice'),
  more('jodi', '🔗', 'Sort 16 words into 4 groups', 'jodi-jodo', '/arcade/jodi'),
  more('funny-quiz', '🤪', 'Campus banter & meme trivia'),
  more('desi-riddles', '💡', 'Desi riddles with punchlines'),
  more('word-hunt', '🔎', 'Swipe letters to find words'),
  more('bug-hunt', '🐛', 'Tap the broken line of code'),
  more('bug-triage', '🧪', 'QA quiz for devs'),
  more('sprint-chaos', '📦', 'PM dilemmas'),
];
