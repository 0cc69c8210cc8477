import type { Message } from '@/core/records/message';
import { serverNow } from '@/core/serverClock';
import { dayKey, dayLabel } from './chatTimes';
import { sameId } from './dmRules';

/** Longer pauses part two messages of one sender. */
const GROUP_GAP_MS = 300_000;

type Dated = Pick<Message, 'id' | 'sender_id' | 'created_at'> & Partial<Pick<Message, 'media_meta'>>;

export type DmListItem<M extends Dated = Message> =
  | { kind: 'day'; key: string; label: string }
  /** `top` and `bottom`: the first and the last of a run of one sender. */
  | { kind: 'msg'; key: string; m: M; top: boolean; bottom: boolean };

const join = (one: Dated | undefined, other: Dated | undefined): boolean =>
  !!one &&
  !!other &&
  // Between them stands what happened in the chat, which nobody said.
  !one.media_meta?.system === !other.media_meta?.system &&
  sameId(one.sender_id, other.sender_id) &&
  dayKey(one.created_at) === dayKey(other.created_at) &&
  Math.abs(Date.parse(one.created_at) - Date.parse(other.created_at)) <= GROUP_GAP_MS;

/** Messages with a row before each new day, and joined into runs. */
export function groupMessages<M extends Dated>(messages: readonly M[], now = serverNow()): DmListItem<M>[] {
  const items: DmListItem<M>[] = [];
  let lastDay: string | undefined;
  messages.forEach((m, i) => {
    const day = dayKey(m.created_at);
    if (day !== lastDay) items.push({ kind: 'day', key: `day:${day}`, label: dayLabel(m.created_at, now) });
    lastDay = day;
    items.push({ kind: 'msg', key: m.id, m, top: !join(messages[i - 1], m), bottom: !join(m, messages[i + 1]) });
  });
  return items;
}
