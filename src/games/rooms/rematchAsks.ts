import { useSyncExternalStore } from 'react';
import { text, type Raw } from '@/core/records/readers';
import { keyedListeners } from '@/core/keyedListeners';
import { onSignOutReset } from '@/core/session/signOutResets';

/** Who wants another match in one room. */
export interface RematchAsks {
  /** Names the match after which they asked; another one starts afresh. */
  key: string;
  ids: readonly string[];
  names: readonly string[];
  /** The room may know of more than this phone has heard. */
  count: number;
  last: string | null;
  /** Rises with each ask. */
  n: number;
}

export const NO_ASKS: RematchAsks = { key: '', ids: [], names: [], count: 0, last: null, n: 0 };

export function applyRematchAsk(asks: RematchAsks, frame: Raw): RematchAsks {
  const { type, key, userId, count } = frame;
  if (type !== 'rematch_ask' || typeof key !== 'string' || typeof userId !== 'string') return asks;
  const { ids, names } = asks.key === key ? asks : NO_ASKS;
  if (ids.includes(userId)) return asks;
  const last = text(frame.name) || 'Someone';
  const counted = typeof count === 'number' && count > ids.length ? count : ids.length + 1;
  return { key, ids: [...ids, userId], names: [...names, last], count: counted, last, n: asks.n + 1 };
}

/** Without one's own, since who becomes the host needn't hear of it, and without those of people who have left. */
export function asksOfOthers(asks: RematchAsks, me: string, here: readonly string[] = asks.ids): RematchAsks {
  const counts = asks.ids.map((id) => id !== me && here.includes(id));
  const out = counts.filter((one) => !one).length;
  return out ? { ...asks, count: asks.count - out, last: asks.names.findLast((_, i) => counts[i]) ?? null } : asks;
}

export function rematchLine({ count, last }: RematchAsks): string {
  if (count <= 0 || !last) return '';
  return count === 1 ? `@${last} wants a rematch` : `@${last} + ${count - 1} want a rematch`;
}

const byPath = new Map<string, RematchAsks>();
const changes = keyedListeners();

export const rematchAsks = {
  /** Whether the frame is an ask. */
  ingest(path: string, frame: Raw): boolean {
    if (frame.type !== 'rematch_ask') return false;
    const asks = rematchAsks.get(path);
    const next = applyRematchAsk(asks, frame);
    if (next !== asks) {
      byPath.set(path, next);
      changes.emit(path);
    }
    return true;
  },
  reset(path: string): void {
    if (byPath.delete(path)) changes.emit(path);
  },
  get: (path: string): RematchAsks => byPath.get(path) ?? NO_ASKS,
  subscribe: changes.subscribe,
};

onSignOutReset(() => [...byPath.keys()].forEach(rematchAsks.reset));

export const useRematchAsks = (path: string): RematchAsks =>
  useSyncExternalStore(
    (listener) => rematchAsks.subscribe(path, listener),
    () => rematchAsks.get(path),
  );
