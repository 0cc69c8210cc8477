import { isObject, texts } from '../records/readers';

export const CHAT_POLL_MIN_OPTIONS = 2;
export const CHAT_POLL_MAX_OPTIONS = 6;

/** The poll that a message carries; a vote names an option by its place. */
export interface ChatPoll {
  question: string;
  options: string[];
  /** Null for a poll without an end. */
  endsAt: string | null;
}

function isoTime(value: unknown): string | null {
  const time = typeof value === 'string' ? Date.parse(value) : NaN;
  return Number.isNaN(time) ? null : new Date(time).toISOString();
}

export function readChatPoll(meta: unknown): ChatPoll | null {
  const poll = isObject(meta) ? meta.poll : null;
  if (!isObject(poll) || typeof poll.question !== 'string' || !Array.isArray(poll.options)) return null;
  const options = texts(poll.options).slice(0, CHAT_POLL_MAX_OPTIONS);
  if (options.length < CHAT_POLL_MIN_OPTIONS) return null;
  return { question: poll.question, options, endsAt: isoTime(poll.endsAt) };
}
