import { type Raw } from '@/core/records/readers';
import { sameSession } from '@/core/session/epoch';
import { BuzzApi, type BuzzEvent } from './BuzzApi';

/** Telling the server how Buzz is used, a moment later and one by one, so that no tap ever waits for it. */

const CLIENT_EVENTS = [
  'buzz_open',
  'buzz_entity_open',
  'buzz_result_clicked',
  'buzz_share',
  'buzz_detect_accept',
  'buzz_detect_ignore',
  'buzz_create_submit',
] as const;

export type BuzzEventName = (typeof CLIENT_EVENTS)[number];

export const isBuzzClientEvent = (name: unknown): name is BuzzEventName => (CLIENT_EVENTS as readonly unknown[]).includes(name);

const PROPS_MAX = 10;
const TEXT_MAX = 120;

/** Keeps the first plain values. */
export function cleanEventProps(props?: Raw | null): BuzzEvent['props'] {
  const kept: NonNullable<BuzzEvent['props']> = {};
  let left = PROPS_MAX;
  for (const [name, value] of Object.entries(props ?? {}) as [string, unknown][]) {
    if (left === 0) break;
    if (typeof value === 'string') kept[name] = value.slice(0, TEXT_MAX);
    else if (value === null || typeof value === 'boolean' || (typeof value === 'number' && Number.isFinite(value))) kept[name] = value;
    else continue;
    left -= 1;
  }
  return left < PROPS_MAX ? kept : undefined;
}

interface QueueOptions {
  delayMs?: number;
  /** So many events leave at once. */
  max?: number;
  /** So many are kept; the oldest go first. */
  cap?: number;
  timers?: { set: (callback: () => void, ms: number) => any; clear: (handle: any) => void };
}

export function createEventQueue<Event>(send: (event: Event) => Promise<unknown>, options: QueueOptions = {}) {
  const { delayMs = 1500, max = 8, cap = 50 } = options;
  const { timers = { set: (callback, ms) => setTimeout(callback, ms), clear: (handle) => clearTimeout(handle) } } = options;
  let waiting: Event[] = [];
  let timer: { handle: unknown } | null = null;

  async function flush(): Promise<void> {
    if (timer) timers.clear(timer.handle);
    timer = null;
    const taken = waiting;
    waiting = [];
    // A lost event is no loss to the user, and nothing that one could act on.
    for (const event of taken) await send(event).catch(() => {});
  }

  return {
    push(event: Event): void {
      if (waiting.length >= cap) waiting.shift();
      waiting.push(event);
      if (waiting.length >= max) void flush();
      else timer ??= { handle: timers.set(() => void flush(), delayMs) };
    },
    flush,
    size: () => waiting.length,
  };
}

const sessionId = `s${Date.now().toString(36)}${Math.random().toString(36).slice(2, 8)}`;
/** What somebody did is never told in the name of who signs in after them. */
const queue = createEventQueue(async ({ event, stillSigned }: { event: BuzzEvent; stillSigned: () => boolean }) => {
  if (stillSigned()) await BuzzApi.event(event);
});

export function trackBuzz(name: BuzzEventName, { slug, props }: { slug?: string; props?: Raw } = {}): void {
  if (!isBuzzClientEvent(name)) return;
  queue.push({ event: { name, slug, props: cleanEventProps({ ...props, session_id: sessionId }) }, stillSigned: sameSession() });
}

export const flushBuzzEvents = queue.flush;
