/*
 * Picks the puzzle for the id in the address and shows it, loading its code on first use. Ids
 * without a puzzle are redirected, either to the one that took their place or to the list of
 * puzzles.
 */
import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { lazy, type ReactElement, Suspense } from 'react';
import { GameComing } from './GameComing';
import { gameScreen } from './gameScreen';

/**
 * React's lazy expects a module with a default export, so the named one is wrapped. The four daily
 * quizzes below share this one component and differ in their game prop.
 */
const DailyQuiz = lazy(async () => ({ default: (await import('@/games/daily/quiz/DailyQuiz')).DailyQuiz }));

/** Games that share the address `/puzzles/<id>`. */
const PUZZLE_SCREENS = new Map<string, ReactElement>([
  gameScreen('shabd-daily', async () => (await import('@/games/daily/word/DailyWord')).DailyWord),
  gameScreen('word-groups', async () => (await import('@/games/daily/groups/WordGroups')).WordGroups),
  gameScreen('price-guess', async () => (await import('@/games/daily/price/PriceGuess')).PriceGuess),
  gameScreen('dot-path', async () => (await import('@/games/daily/path/DotPath')).DotPath),
  gameScreen('emoji-decode', async () => (await import('@/games/daily/emoji/EmojiDecode')).EmojiDecode),
  gameScreen('queen-me', async () => (await import('@/games/brain/queen/QueenMe')).QueenMe),
  gameScreen('word-hunt', async () => (await import('@/games/brain/hunt/WordHunt')).WordHunt),
  gameScreen('shabd', async () => (await import('@/games/brain/guess/Shabd')).Shabd),
  gameScreen('bug-triage', async () => (await import('@/games/brain/story/BugTriage')).BugTriage),
  gameScreen('sprint-chaos', async () => (await import('@/games/brain/story/SprintChaos')).SprintChaos),
  gameScreen('funny-quiz', async () => (await import('@/games/brain/story/FunnyQuiz')).FunnyQuiz),
  gameScreen('desi-riddles', async () => (await import('@/games/brain/story/DesiRiddles')).DesiRiddles),
  gameScreen('bug-hunt', async () => (await import('@/games/brain/bugs/BugHunt')).BugHunt),
  ...(['cinema-daily', 'todays-gk', 'maths-daily', 'word-of-the-day'] as const).map((id) => [id, <DailyQuiz key={id} game={id} />] as const),
]);

/** Retired puzzles lead to today's. */
const MOVED = new Map([['gk-quiz', '/puzzles/todays-gk']]);

export function PuzzleGame() {
  const { game } = useLocalSearchParams<{ game: string }>();
  const puzzle = PUZZLE_SCREENS.get(game);
  // The screens are looked up first, so an entry in MOVED counts only while its id has no screen.
  // 'gk-quiz' goes to '/puzzles/todays-gk', an unknown id to '/puzzles'.
  if (!puzzle) return <Redirect href={(MOVED.get(game) ?? '/puzzles') as Href} />;
  // The elements were made once with the map, so a new render passes the same one. GameComing
  // stands in while the code loads.
  return <Suspense fallback={<GameComing />}>{puzzle}</Suspense>;
}
