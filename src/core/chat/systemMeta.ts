import { isObject } from '../records/readers';

/** What happened in the chat; its message is drawn as a line, not as a bubble. */
export interface SystemMeta {
  event: string;
}

export const toSystemMeta = (raw: unknown): SystemMeta | null =>
  isObject(raw) && typeof raw.event === 'string' ? { event: raw.event } : null;
