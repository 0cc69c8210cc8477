/*
 * Checks raw input for a new poll and either builds a cleaned AddaNewPoll or gives the first
 * failure as an error text. The question and options are cleaned before anything is measured or
 * compared, and the closing time is counted from the server's clock unless the caller passes
 * another.
 */
import { plainLine } from '@/core/onOneLine';
import { num, type Raw } from '@/core/records/readers';
import { serverNow } from '@/core/serverClock';
import type { PollKind } from './addaPoll';

export interface AddaNewPoll {
  question: string;
  options: string[];
  kind: PollKind;
  closes_at: string;
}

export const POLL_QUESTION_MAX = 140;
export const POLL_OPTION_MAX = 60;
export const POLL_MIN_OPTIONS = 2;
export const POLL_MAX_OPTIONS = 4;

const MINUTE_MS = 60_000;
const SHORTEST = 15;
const A_DAY = 1440;
const LONGEST = 7 * A_DAY;

/** Polls are played for fun, never for money. */
export const GAMBLING_WORDS = [
  'bet', 'bets', 'betting', 'bookie', 'casino', 'gamble', 'gambling', 'jackpot', 'lottery', 'matka', 'odds', 'satta', 'stake', 'stakes',
  'teenpatti', 'wager', 'wagers',
]; // prettier-ignore

export const hasGamblingWords = (text: string): boolean =>
  text
    .toLowerCase()
    .split(/[^a-z]+/)
    .some((word) => GAMBLING_WORDS.includes(word));

/**
 * Null stands for a value that isn't a string, is empty once cleaned, or is still too long then.
 */
function clean(text: unknown, max: number): string | null {
  const line = typeof text === 'string' ? plainLine(text) : '';
  return line && line.length <= max ? line : null;
}

type Checked = { ok: true; poll: AddaNewPoll } | { ok: false; error: string };

const refuse = (error: string): Checked => ({ ok: false, error });

export function validatePoll(input: Raw, now = serverNow()): Checked {
  const question = clean(input.question, POLL_QUESTION_MAX);
  if (!question) return refuse(`Question: 1-${POLL_QUESTION_MAX} characters`);
  if (!Array.isArray(input.options)) return refuse('Options required');
  const options: string[] = [];
  for (const [i, sent] of input.options.entries()) {
    const option = clean(sent, POLL_OPTION_MAX);
    if (!option) return refuse(`Option ${i + 1}: 1-${POLL_OPTION_MAX} characters`);
    // Compares cleaned options without regard to case, so 'Chai' and ' CHAI\t' count as the same.
    if (options.some((other) => other.toLowerCase() === option.toLowerCase())) return refuse('Options must differ');
    options.push(option);
  }
  if (options.length < POLL_MIN_OPTIONS || options.length > POLL_MAX_OPTIONS) return refuse(`${POLL_MIN_OPTIONS}-${POLL_MAX_OPTIONS} options`);
  // A missing, zero or unreadable duration becomes a day. Fractions are cut before the limits
  // apply, so 15.9 passes as 15.
  const minutes = Math.floor(num(input.duration_minutes) || A_DAY);
  if (minutes < SHORTEST || minutes > LONGEST) return refuse('Duration: 15 minutes to 7 days');
  // Whole words are compared: 'Alphabet' passes though it contains 'bet', while 'satta-bazaar' is
  // split at the hyphen and refused.
  if ([question, ...options].some(hasGamblingWords)) return refuse('Polls are just for fun: no betting or stakes wording');
  // Only the exact lowercase word makes a prediction; 'PREDICTION' becomes an opinion.
  const kind = input.kind === 'prediction' ? 'prediction' : 'opinion';
  return { ok: true, poll: { question, options, kind, closes_at: new Date(now + minutes * MINUTE_MS).toISOString() } };
}
