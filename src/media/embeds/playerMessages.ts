import { parseJson } from '@/core/parseJson';
import { isObject, objectOf } from '@/core/records/readers';

/** What a web player says to the app; times are seconds. */
export type PlayerMessage =
  | { e: 'ready' }
  | { e: 'play' }
  | { e: 'pause'; t?: number }
  | { e: 'time'; t?: number }
  | { e: 'error'; code: unknown };

export interface EmbedHandle {
  pause(): void;
  /** Answered by a "time" message. */
  askTime(): void;
}

/** The fields of a message, sent as text or as it is; none when it can't be read. */
export function messageFields(text: unknown): Record<string, unknown> {
  return objectOf(isObject(text) ? text : parseJson(String(text)));
}

const KINDS: readonly unknown[] = ['ready', 'play', 'pause', 'time', 'error'];

/** A message of our own page. */
export function readPageMessage(text: string): PlayerMessage | null {
  const message = messageFields(text);
  if (!KINDS.includes(message.e)) return null;
  const t = typeof message.t === 'number' ? message.t : undefined;
  return { e: message.e, t, code: message.code } as PlayerMessage;
}
