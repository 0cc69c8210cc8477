import { clamp } from '@/core/clamp';
import { lev } from '../../answers/drawNorm';
import { matchTypedAnswer } from '../../answers/matchTypedAnswer';
import { withoutAccents } from '../../answers/withoutAccents';
import type { LiveCard } from './liveCard';

export const LIVE_TEXT_MAX = 60;
export const LIVE_POINTS = { base: 100, speed: 50, streakStep: 10, streakMax: 30, vote: 50 } as const;

/** An option's index, several in an order, or what was typed. */
export type LiveAnswer = number | string | readonly number[];

export interface LiveJudgement {
  correct: boolean;
  /** From 0 to 1: how much of it was right. */
  partial: number;
}

/** Letters and digits of every script; the rest only parts words. */
export const liveNorm = (text: string): string =>
  withoutAccents(text.toLowerCase())
    .replace(/&/g, ' and ')
    // oxlint-disable-next-line no-control-regex -- All signs below the letters.
    .replace(/[\u0000-\u002f\u003a-\u0040\u005b-\u0060\u007b-\u00bf\u2000-\u206f\u2190-\u2bff\u3000-\u303f\ufe10-\ufe6f\uff00-\uff0f]/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();

const bare = (text: string) => liveNorm(text).replace(/^(?:the|an?) /, '');
const singular = (text: string) => (text.length > 3 && text.endsWith('s') ? text.slice(0, -1) : text);
const numbersIn = (text: string) => (text.match(/\p{Nd}+/gu) ?? []).join();

/** Forgives spelling, never a number: 1988 is not 1998. */
export function liveTextMatches(typed: string, accepted: readonly string[]): boolean {
  const words = bare(typed);
  const given = words.replaceAll(' ', '');
  if (!given) return false;
  return accepted.some((answer) => {
    const wanted = bare(answer).replaceAll(' ', '');
    if (!wanted) return false;
    if (given === wanted || singular(given) === singular(wanted)) return true;
    if (numbersIn(words) !== numbersIn(bare(answer)) || wanted.length < 5 || given.length < 4) return false;
    return lev(given, wanted) <= (wanted.length >= 9 ? 2 : 1);
  });
}

const isPlace = (value: unknown, count: number): value is number => Number.isInteger(value) && (value as number) >= 0 && (value as number) < count;

/** Whether an answer has the form that its card asks for. */
export function liveAnswerValid({ t, options = [] }: LiveCard, answer: unknown): answer is LiveAnswer {
  if (t === 'text') return typeof answer === 'string' && answer.trim() !== '' && answer.length <= LIVE_TEXT_MAX;
  if (t !== 'order') return isPlace(answer, options.length);
  return Array.isArray(answer) && answer.length === options.length && new Set(answer).size === answer.length && answer.every((i) => isPlace(i, options.length));
}

const verdict = (correct: boolean): LiveJudgement => ({ correct, partial: correct ? 1 : 0 });

/** `shown` says which item of an order card stood at each place that the player saw. */
export function judgeLive({ t, options = [], accept = [], answer: right }: LiveCard, answer: unknown, shown?: readonly number[]): LiveJudgement {
  if (t === 'text') {
    if (typeof answer !== 'string' || !accept.length) return verdict(false);
    return verdict(matchTypedAnswer(answer, accept[0]!, accept.slice(1)).ok || liveTextMatches(answer, accept));
  }
  if (t === 'vote') return verdict(false);
  if (t !== 'order') return verdict(typeof answer === 'number' && answer === right);
  if (!Array.isArray(answer) || !options.length) return verdict(false);
  const placed = options.filter((_, i) => (shown ? shown[answer[i] as number] : answer[i]) === i).length;
  return { correct: placed === options.length, partial: placed / options.length };
}

/** `elapsed` of the `window` that there was; `streak` counts the right answers before this one. */
export function livePoints({ correct, partial }: LiveJudgement, elapsed: number, window: number, streak: number): number {
  const { base, speed, streakStep, streakMax } = LIVE_POINTS;
  if (!correct) return Math.round(base * 0.6 * partial);
  const left = window > 0 ? clamp(1 - elapsed / window) : 0;
  return Math.round(base + speed * left) + Math.min(streakMax, Math.max(0, streak) * streakStep);
}

/** The options with the most votes; several when they tie. */
export function liveVoteWinners(votes: readonly unknown[], optionCount: number): number[] {
  const counts = Array.from({ length: optionCount }, (_, i) => votes.filter((vote) => vote === i).length);
  const most = Math.max(0, ...counts);
  return most ? counts.flatMap((count, i) => (count === most ? [i] : [])) : [];
}
