/** Decides when a list may ask for its next page. The list replaces its gate whole. */

export const LOAD_MORE_RETRY_MS = 2500;

export interface LoadMoreGate {
  readonly busy: boolean;
  /** A page brought nothing new: there is no more. */
  readonly done: boolean;
  /** Of the last page that arrived. */
  readonly lastCursor: string | null;
  readonly failedAt: number;
}

export const newLoadMoreGate = (): LoadMoreGate => ({ busy: false, done: false, lastCursor: null, failedAt: 0 });

export function canLoadMore(gate: LoadMoreGate, cursor: string | null, now: number): boolean {
  if (gate.busy || gate.done || cursor === null || cursor === gate.lastCursor) return false;
  return !(gate.failedAt > 0 && now - gate.failedAt < LOAD_MORE_RETRY_MS);
}

/** `added` counts the items that the list didn't have yet; null when the request failed. */
export function finishLoadMore(gate: LoadMoreGate, cursor: string | null, added: number | null, now: number): LoadMoreGate {
  if (added === null) return { ...gate, busy: false, failedAt: now };
  return { busy: false, done: added === 0, lastCursor: cursor, failedAt: 0 };
}
