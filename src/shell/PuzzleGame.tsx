import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';
import { GameComing } from './GameComing';

const screen = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await load() }));

const DailyWord = screen(async () => (await import('@/games/daily/word/DailyWord')).DailyWord);
const WordGroups = screen(async () => (await import('@/games/daily/groups/WordGroups')).WordGroups);
const PriceGuess = screen(async () => (await import('@/games/daily/price/PriceGuess')).PriceGuess);
const DotPath = screen(async () => (await import('@/games/daily/path/DotPath')).DotPath);
const EmojiDecode = screen(async () => (await import('@/games/daily/emoji/EmojiDecode')).EmojiDecode);
const QueenMe = screen(async () => (await import('@/games/brain/queen/QueenMe')).QueenMe);
const WordHunt = screen(async () => (await import('@/games/brain/hunt/WordHunt')).WordHunt);
const Shabd = screen(async () => (await import('@/games/brain/guess/Shabd')).Shabd);
const BugTriage = screen(async () => (await import('@/games/brain/story/BugTriage')).BugTriage);
const SprintChaos = screen(async () => (await import('@/games/brain/story/SprintChaos')).SprintChaos);
const FunnyQuiz = screen(async () => (await import('@/games/brain/story/FunnyQuiz')).FunnyQuiz);
const DesiRiddles = screen(async () => (await import('@/games/brain/story/DesiRiddles')).DesiRiddles);
const BugHunt = screen(async () => (await import('@/games/brain/bugs/BugHunt')).BugHunt);
const DailyQuiz = lazy(async () => ({ default: (await import('@/games/daily/quiz/DailyQuiz')).DailyQuiz }));

/** Games that share the address `/puzzles/<id>`; each loads when it is opened. */
const PUZZLE_SCREENS = new Map<string, ReactElement>([
  ['shabd-daily', <DailyWord key="shabd-daily" />],
  ['word-groups', <WordGroups key="word-groups" />],
  ['price-guess', <PriceGuess key="price-guess" />],
  ['dot-path', <DotPath key="dot-path" />],
  ['emoji-decode', <EmojiDecode key="emoji-decode" />],
  ['queen-me', <QueenMe key="queen-me" />],
  ['word-hunt', <WordHunt key="word-hunt" />],
  ['shabd', <Shabd key="shabd" />],
  ['bug-triage', <BugTriage key="bug-triage" />],
  ['sprint-chaos', <SprintChaos key="sprint-chaos" />],
  ['funny-quiz', <FunnyQuiz key="funny-quiz" />],
  ['desi-riddles', <DesiRiddles key="desi-riddles" />],
  ['bug-hunt', <BugHunt key="bug-hunt" />],
  ...(['cinema-daily', 'todays-gk', 'maths-daily', 'word-of-the-day'] as const).map((id) => [id, <DailyQuiz key={id} game={id} />] as const),
]);

/** Retired puzzles lead to today's. */
const MOVED = new Map([['gk-quiz', '/puzzles/todays-gk']]);

export function PuzzleGame() {
  const { game } = useLocalSearchParams<{ game: string }>();
  const puzzle = PUZZLE_SCREENS.get(game);
  if (!puzzle) return <Redirect href={(MOVED.get(game) ?? '/puzzles') as Href} />;
  return <Suspense fallback={<GameComing />}>{puzzle}</Suspense>;
}
