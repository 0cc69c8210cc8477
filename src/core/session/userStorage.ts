/*
 * Deletes stored data by key: what belongs to users, and what games no longer in the app have left
 * behind. Both jobs remove whole entries by exact key or by prefix. The clean-up of games then
 * also rewrites two shared lists, best scores and the index of saves, without the removed ids. A
 * failure ends in a console warning and does not reach the caller.
 */
import { storage } from '@/platform/storage';
import type { LocalStorage } from '@/platform/storage.types';
import { isRecord } from '../records/readers';
import { readJson, storedKeys, writeJson } from '../storedJson';
import { ADDRESS_PREFIX, LEGACY_ADDRESS_KEY } from './shippingAddress';

/**
 * Removed by exact name only; keys that carry an id or another ending need an entry in
 * USER_PREFIXES.
 */
export const USER_KEYS = [
  LEGACY_ADDRESS_KEY,
  'qz:me:v1',
  'qz.squad.code',
  'play.search.recent.v1',
  'qz.play.recent',
  'qz.party.me.v1',
  'channels.seen',
  'qz.push.reg.v1',
];

/** The caches stand here too, so that no entry survives that their own index has lost. */
export const USER_PREFIXES = [ADDRESS_PREFIX, 'lc1:', 'ct1:', 'qz.unsent.'];

/**
 * An entry without a closing dot or colon also takes longer names: 'qz.mini.highway-hustle'
 * matches 'qz.mini.highway-hustle-3d' too. Check that no game still in the app begins the same way
 * before adding one.
 */
const REMOVED_GAME_PREFIXES = [
  'qz.varanasi.',
  'lc1:super-hanuman:',
  'qz.save.mini:bajrang-jump',
  'qz.mini.bajrang-jump.',
  'lc1:bajrang-jump:',
  'qz.hustle.',
  'qz.save.mini:highway-hustle',
  'qz.mini.highway-hustle',
  'lc1:highway-hustle',
  'qz.sqm.view3d',
];

const REMOVED_BEST_IDS = ['bajrang-jump', 'highway-hustle', 'highway-hustle-3d'];

const BESTS = 'qz.games.bests';
const SAVE_INDEX = 'qz.save.index';

export function removeKeys(store: LocalStorage, matches: (key: string) => boolean): void {
  for (const key of storedKeys(store)) if (matches(key)) store.removeItem(key);
}

const startsWithAny = (prefixes: readonly string[]) => (key: string) =>
  prefixes.some((prefix) => key.startsWith(prefix));

export function wipeUserStorage(store: LocalStorage = storage): void {
  try {
    for (const key of USER_KEYS) store.removeItem(key);
    removeKeys(store, startsWithAny(USER_PREFIXES));
  } catch (error) {
    console.warn('[session] storage wipe failed', error);
  }
}

function dropRemovedBests(store: LocalStorage): void {
  const bests = readJson(BESTS, store);
  if (!isRecord(bests)) return;
  // The dot keeps other games out: 'highway-hustle.hard' is removed, 'highway-hustler' is kept.
  const removed = (key: string) => REMOVED_BEST_IDS.some((id) => key === id || key.startsWith(`${id}.`));
  const kept = Object.entries(bests).filter(([key]) => !removed(key));
  // Written only when something was dropped, so an ordinary start costs no write.
  if (kept.length < Object.keys(bests).length) writeJson(BESTS, Object.fromEntries(kept), { store });
}

function dropRemovedSaves(store: LocalStorage): void {
  const saves = readJson(SAVE_INDEX, store);
  if (!Array.isArray(saves)) return;
  // Only the exact text counts here: 'mini:bajrang-jump' goes, 'mini:shabd' stays.
  const kept = saves.filter((save) => !REMOVED_BEST_IDS.some((id) => save === `mini:${id}`));
  if (kept.length < saves.length) writeJson(SAVE_INDEX, kept, { store });
}

/** Runs at every start: what games that have left the app stored on the phone. */
export function purgeRemovedGameKeys(store: LocalStorage = storage): void {
  try {
    removeKeys(store, startsWithAny(REMOVED_GAME_PREFIXES));
    dropRemovedBests(store);
    dropRemovedSaves(store);
  } catch (error) {
    console.warn('[session] clean-up of removed games failed', error);
  }
}
