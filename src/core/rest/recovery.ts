import { appState, onAppState } from '@/platform/appState';
import { onNetworkKind } from '@/platform/network';
import { ApiError } from './ApiError';
import { getNetHealth, subscribeNetHealth } from './netHealth';
import { retryable } from './requestRules';
import { backoffDelay } from './timeouts';

/** Brings back by itself what a bad network or a struggling server has cost a screen. */

type Retry = () => void;

const FIRST_MS = 5000;
const LONGEST_MS = 60_000;

const waiting = new Set<Retry>();
let tries = 0;
/** When the last one was released. Whoever fails again soon after goes on at the pace reached. */
let restedAt = -Infinity;
let timer: ReturnType<typeof setTimeout> | undefined;
let listens = false;

/** Whether the same request may fare better later. */
export const mayRecover = (failure: unknown): boolean => failure instanceof ApiError && retryable(failure.status);

/** Whether the server has heard the request and won't have it, however often it is asked. Who signs in may ask again. */
export const isRefusal = (failure: unknown): boolean => failure instanceof ApiError && failure.status !== 401 && !retryable(failure.status);

function plan(): void {
  if (waiting.size > 0) timer ??= setTimeout(retry, backoffDelay(tries++, FIRST_MS, LONGEST_MS));
}

function retry(): void {
  timer = undefined;
  if (appState() !== 'active') return; // The return to the app tries again.
  const all = [...waiting];
  // While nothing gets through, one at a time goes ahead; its answer calls the others.
  const going = getNetHealth() === 'offline' ? all.slice(0, 1) : all;
  for (const again of going) {
    waiting.delete(again);
    waiting.add(again);
    again();
  }
  plan();
}

function retryNow(): void {
  if (waiting.size === 0) return;
  clearTimeout(timer);
  tries = 0;
  retry();
}

function listen(): void {
  if (listens) return;
  listens = true;
  subscribeNetHealth((health) => health === 'ok' && retryNow());
  onNetworkKind((kind) => kind !== 'none' && retryNow());
  onAppState((state) => state === 'active' && retryNow());
}

/** Runs `again` every now and then, and at once when the network is back, until it is released. */
export function retryUntilReleased(again: Retry): () => void {
  listen();
  if (waiting.size === 0 && Date.now() - restedAt > LONGEST_MS) tries = 0;
  waiting.add(again);
  plan();
  return () => {
    waiting.delete(again);
    if (waiting.size > 0) return;
    clearTimeout(timer);
    timer = undefined;
    restedAt = Date.now();
  };
}
