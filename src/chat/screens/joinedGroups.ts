import type { Channel } from '@/core/records/channel';

/** Those with the most to read first, then the liveliest. */
export function joinedGroups(channels: readonly Channel[], unread: Readonly<Record<string, number>>): Channel[] {
  const waiting = ({ id }: Channel) => unread[id] ?? 0;
  const latest = ({ last_at }: Channel) => last_at ?? '';
  return channels
    .filter(({ joined }) => joined)
    .sort((a, b) => waiting(b) - waiting(a) || (latest(a) < latest(b) ? 1 : latest(a) > latest(b) ? -1 : 0));
}
