import { create } from 'zustand';
import { deepEqualJson } from '@/core/cache/equality';
import { sameSession } from '@/core/session/epoch';
import { ApiError } from '@/core/rest/ApiError';
import { get, put, remove } from '@/core/rest/calls';
import { isRecord } from '@/core/records/readers';
import { isRefusal } from '@/core/rest/recovery';
import { readJson, writeJson } from '@/core/storedJson';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { favouritePath, favouritesPath } from '../playRoutes';
import { normalizeFavourites, toggleFavourite } from './favouriteRules';

interface Favourites {
  keys: readonly string[];
  /** The server hasn't confirmed them yet. */
  dirty: boolean;
}

interface FavouritesState extends Favourites {
  /** The account's own list has never come to this phone: these only add to it. */
  partial: boolean;
  uid: string | null;
  /** The server was asked since this list was loaded. */
  synced: boolean;
}

const NOBODY: FavouritesState = { uid: null, keys: [], dirty: false, partial: false, synced: false };

export const useFavStore = create<FavouritesState>()(() => NOBODY);
export const useFavouriteKeys = () => useFavStore(({ keys }) => keys);
export const useIsFavourite = (key: string | null | undefined) => useFavStore(({ keys }) => !!key && keys.includes(key));

const copyKey = (uid: string) => `qz.fav.games.${uid}`;

/** A copy that can't be read counts as empty and clean: it must never wipe the account's list. */
function cleanCopy(stored: unknown): Favourites {
  if (!isRecord(stored) || !Array.isArray(stored.keys)) return { keys: [], dirty: false };
  return { keys: normalizeFavourites(stored.keys), dirty: stored.dirty === true };
}

export function parseFavCache(text: string | null): Favourites {
  try {
    return cleanCopy(JSON.parse(text ?? 'null'));
  } catch {
    return { keys: [], dirty: false };
  }
}

function storedCopy(uid: string) {
  const stored = readJson(copyKey(uid));
  return { ...cleanCopy(stored), partial: !isRecord(stored) || !Array.isArray(stored.keys) || stored.partial === true };
}

function favouritesOf(uid: string) {
  const shown = useFavStore.getState();
  return shown.uid === uid ? shown : storedCopy(uid);
}

function setLocal(uid: string, keys: readonly string[], dirty: boolean, partial = false): void {
  writeJson(copyKey(uid), { keys, dirty, partial: partial || undefined });
  if (useFavStore.getState().uid === uid) useFavStore.setState({ keys, dirty, partial });
}

function listOf(answer: { keys?: unknown }): string[] {
  if (!Array.isArray(answer.keys)) throw new ApiError(502, 'No list of favourites came back.');
  return normalizeFavourites(answer.keys);
}

/** What the server is known to hold; nothing after a change that it may have missed. */
let held: { uid: string; keys: readonly string[] } | null = null;

/** One pin or unpin goes by itself, anything else as the whole list. */
async function push(uid: string, keys: readonly string[]): Promise<readonly string[]> {
  const known = held?.uid === uid ? held.keys : null;
  const [changed, ...more] = known ? [...keys, ...known].filter((key) => keys.includes(key) !== known.includes(key)) : [];
  if (known && changed && more.length === 0 && deepEqualJson(toggleFavourite(known, changed), keys)) {
    await (keys.includes(changed) ? put(favouritePath(changed), {}) : remove(favouritePath(changed)));
    return keys;
  }
  return listOf(await put(favouritesPath(), { keys }));
}

/** The newest list without what was refused; what was pinned meanwhile stays. */
function withoutChange(newest: readonly string[], refused: readonly string[], before: readonly string[]): readonly string[] {
  if (deepEqualJson(newest, refused)) return before;
  const kept = newest.filter((key) => before.includes(key) || !refused.includes(key));
  return normalizeFavourites([...kept, ...before.filter((key) => !refused.includes(key))]);
}

/** Sends what changed until the server holds what is shown. Requests never cross, since one is open at a time. */
async function exchange(uid: string): Promise<void> {
  const stillSigned = sameSession();
  while (stillSigned()) {
    const { keys, dirty } = favouritesOf(uid);
    if (!dirty) return;
    try {
      const kept = await push(uid, keys);
      held = { uid, keys: kept };
      if (deepEqualJson(favouritesOf(uid).keys, keys)) setLocal(uid, kept, false);
    } catch (error) {
      if (!isRefusal(error) || held?.uid !== uid) {
        held = null;
        throw error;
      }
      const reverted = withoutChange(favouritesOf(uid).keys, keys, held.keys);
      setLocal(uid, reverted, !deepEqualJson(reverted, held.keys));
      if (stillSigned()) toast.err('Could not update favourites');
    }
  }
}

/** Brings the account's list, with what was pinned and unpinned here meanwhile. */
async function load(uid: string): Promise<boolean> {
  const { partial, keys: known } = favouritesOf(uid);
  const before = partial ? [] : known;
  const answer = await get(favouritesPath());
  if (answer.ready === false) return false;
  const keys = listOf(answer);
  held = { uid, keys };
  const own = favouritesOf(uid).keys;
  const added = own.filter((key) => !before.includes(key));
  const kept = keys.filter((key) => own.includes(key) || !before.includes(key));
  const all = normalizeFavourites([...added, ...kept]);
  setLocal(uid, all, !deepEqualJson(all, keys));
  return true;
}

let running: Promise<void> | null = null;

async function syncOnce(uid: string, ask: boolean): Promise<void> {
  const stillSigned = sameSession();
  try {
    const { dirty, partial } = favouritesOf(uid);
    if ((partial || (ask && !dirty)) && !(await load(uid))) return;
    if (stillSigned()) await exchange(uid);
    if (useFavStore.getState().uid === uid) useFavStore.setState({ synced: true });
  } catch {
    // The change stays marked, and goes with the next exchange.
  }
}

/** Brings phone and account together; whoever signs in meanwhile has their turn afterwards. */
export function syncFavourites(ask = true): Promise<void> {
  const { uid } = useFavStore.getState();
  if (!uid) return Promise.resolve();
  running ??= syncOnce(uid, ask).finally(() => {
    running = null;
    const next = useFavStore.getState().uid;
    if (next && next !== uid) void syncFavourites();
  });
  return running;
}

/** Follows the signed-in user. */
export function openFavourites(uid: string | null): void {
  if (useFavStore.getState().uid === uid) return;
  held = null;
  useFavStore.setState(uid ? { uid, ...storedCopy(uid), synced: false } : NOBODY, true);
  void syncFavourites();
}

export async function toggleFavouriteGame(key: string, name = 'Game'): Promise<void> {
  const { uid, keys, dirty, partial } = useFavStore.getState();
  if (!uid) return toast.info('Sign in to save favourites');
  // Another phone may have pinned more since: the account gets the one change, not a list in place of its own.
  if (!dirty && held?.uid !== uid) held = { uid, keys };
  const pinned = keys.includes(key);
  setLocal(uid, toggleFavourite(keys, key), true, partial);
  haptic.tap();
  if (pinned) toast.ok(`${name} unpinned from Home`, '💔');
  else toast.ok('Pinned to Home', '💖');
  await syncFavourites(false);
}
