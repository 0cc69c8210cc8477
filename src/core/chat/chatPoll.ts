import { isObject, texts, timeOrNull } from '../records/readers';

export const CHAT_POLL_MIN_OPTIONS = 2;
export const CHAT_POLL_MAX_OPTIONS = 6;

/** The poll that a message carries; a vote names an option by its place. */
export interface ChatPoll {
  question: string;
  options: string[];
  /** Null for a poll without an end. */
  endsAt: string | null;
}

export function readChatPoll(meta: unknown): ChatPoll | null {
  const poll = isObject(meta) ? meta.poll : null;
  if (!isObject(poll) || typeof poll.question !== 'string' || !Array.isArray(poll.options)) return null;
  const options = texts(poll.options).slice(0, CHAT_POLL_MAX_OPTIONS);
  if (options.length < CHAT_POLL_MIN_OPTIONS) return null;
  return { question: poll.question, options, endsAt: timeOrNull(poll.endsAt) };
}
