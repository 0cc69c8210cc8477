/*
 * Checks what a poll composer gathered and turns it into a poll with a fixed end, or into a
 * sentence for its author. Question, options and length are checked in that order, and the first
 * broken rule gives the answer. The end is counted from the time passed in.
 */
import { CHAT_POLL_MAX_OPTIONS, CHAT_POLL_MIN_OPTIONS, type ChatPoll } from '@/core/chat/chatPoll';
import { onOneLine } from '@/core/onOneLine';
import { objectOf } from '@/core/records/readers';
import { DAY_MS, HOUR_MS } from '@/core/time';

export const CHAT_POLL_QUESTION_MAX = 200;
export const CHAT_POLL_OPTION_MAX = 60;
export const CHAT_POLL_DURATIONS = { '1h': HOUR_MS, '1d': DAY_MS, '1w': 7 * DAY_MS } as const;

/** What the poll composer has gathered. */
export interface ChatPollInput {
  question: string;
  options: string[];
  duration?: keyof typeof CHAT_POLL_DURATIONS | 'none' | '' | null;
}

type ParsedChatPoll = { ok: true; value: ChatPoll } | { ok: false; error: string };

const clean = (value: unknown) => (typeof value === 'string' ? onOneLine(value) : '');
const fails = (error: string): ParsedChatPoll => ({ ok: false, error });

/** A poll fit to be posted, or what is wrong with it in words for its author. */
export function parseChatPoll(input: unknown, now = Date.now()): ParsedChatPoll {
  const { question: asked, options: given, duration } = objectOf(input);
  const question = clean(asked);
  if (question.length < 2) return fails('Ask a question for your poll');
  if (question.length > CHAT_POLL_QUESTION_MAX) return fails('Keep the question under 200 characters');

  // Keyed by lower case so that "Yes" and "yes" collide, while the values keep the author's
  // spelling and order.
  const options = new Map<string, string>();
  for (const option of (Array.isArray(given) ? given : []).map(clean)) {
    // Blank fields don't count: "Yes", " ", "No" makes a poll of two.
    if (!option) continue;
    if (option.length > CHAT_POLL_OPTION_MAX) return fails('Options can be up to 60 characters');
    if (options.has(option.toLowerCase())) return fails('Poll options must be different');
    options.set(option.toLowerCase(), option);
  }
  if (options.size < CHAT_POLL_MIN_OPTIONS || options.size > CHAT_POLL_MAX_OPTIONS) {
    return fails('A poll needs 2–6 different options');
  }

  const endless = duration === undefined || duration === null || duration === '' || duration === 'none';
  // Looked up in a Map because a plain object would also find inherited names such as "toString".
  const length = new Map<unknown, number>(Object.entries(CHAT_POLL_DURATIONS)).get(duration);
  if (!endless && !length) return fails('Poll length must be 1h, 1d or 1w');
  // An endless poll has no length here and so ends at null.
  const endsAt = length ? new Date(now + length).toISOString() : null;
  return { ok: true, value: { question, options: [...options.values()], endsAt } };
}
