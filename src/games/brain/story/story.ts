import { rng } from '@/core/chance';
import { WEB_URL } from '@/core/rest/request';
import { gameTitle } from '../../catalogue/gameTitle';
import { dpShuffle, partOfDay } from '../../puzzles/dailyChance';
import type { BrainResult } from '../frame/brainResult';

/** One scene of a story quiz. */
export interface StoryItem {
  id: string;
  emoji: string;
  /** Over the card, in capitals. */
  head: string;
  title?: string;
  text: string;
  options: readonly string[];
  answer: string;
  /** What happened then. */
  reveal: string;
  hint?: string;
}

/** The outcome of a round, for its result. */
export interface StoryEnd {
  right: number;
  total: number;
  seconds: number;
  /** The longest run of right answers. */
  best: number;
  hints: number;
  /** Null in practice. */
  day: number | null;
}

/** How a quiz tells its story. */
export interface StorySkin {
  game: string;
  deal: (seed: number, day: number | null) => StoryItem[];
  /** Of a run of right answers; without it none is shown. */
  streak?: (run: number) => string;
  tags: { right: string; wrong: string };
  next: string;
  last: string;
  /** Answers with letters before them. */
  lettered: boolean;
  finish: (end: StoryEnd) => BrainResult;
}

export const ROUNDS = 5;

/** The same scenes for the same seed, each with its answers in the same order. A day's come back once all others were there. */
export function dealStory<Item extends { options: readonly string[] }>(bank: readonly Item[], seed: number, count: number, day: number | null): Item[] {
  const next = rng(seed);
  const dealt = dpShuffle(next, day === null ? bank : partOfDay(bank, day, Math.floor(bank.length / count))).slice(0, count);
  return dealt.map((item) => ({ ...item, options: dpShuffle(next, item.options) }));
}

export const tagOf = (word: string): string => word.toUpperCase().replace('_', ' ');

/** Right answers count most; a run and a quick head add to them. */
export const storyScore = (right: number, seconds: number, best: number): number =>
  200 * right + 20 * best + (right > 0 ? Math.max(0, 200 - 2 * seconds) : 0);

export function titleFor(right: number, total: number, titles: readonly [string, string, string, string, string]): string {
  const part = total === 0 ? 0 : right / total;
  return titles[part === 1 ? 0 : part >= 0.8 ? 1 : part >= 0.6 ? 2 : part >= 0.4 ? 3 : 4];
}

interface ShareWords {
  game: string;
  good: string;
  bad: string;
  /** After "3/5". */
  done: string;
  under: string;
  dare: string;
}

export function storyShare({ game, good, bad, done, under, dare }: ShareWords, { day, right, total }: StoryEnd, score: number): string {
  const marks = good.repeat(right) + bad.repeat(Math.max(0, total - right));
  return [
    `Quipzy ${gameTitle(game)} ${day === null ? '(Practice)' : `#${day}`}`,
    `${marks} ${right}/${total} ${done}`,
    `Score: ${score} pts · ${under}`,
    dare,
    `${WEB_URL}/play`,
  ].join('\n');
}

interface EndWords {
  title: (end: StoryEnd) => string;
  share: Omit<ShareWords, 'under'>;
}

/** The end of a quiz of five: three right ones win. */
export const endOfFive =
  ({ title, share }: EndWords) =>
  (end: StoryEnd): BrainResult => {
    const { right, total, seconds, best } = end;
    const score = storyScore(right, seconds, best);
    const name = title(end);
    return {
      won: right >= 3,
      score,
      bucket: Math.min(5, 5 - right),
      perfect: right === total,
      headline: `${name} (${right}/${total})`,
      share: storyShare({ ...share, under: name }, end, score),
    };
  };
