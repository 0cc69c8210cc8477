/*
 * Turns push settings of unknown shape into complete objects that the rest of the code can use
 * without checks. Both cleaners read the raw value field by field, and a field that is missing or
 * of the wrong type takes its default, so one bad field never costs the others. Numbers out of
 * range are pulled to the nearest limit instead. The category switches go through one shared
 * helper, for the user and for the operator.
 */
import { objectOf, type Raw } from '@/core/records/readers';
import { PUSH_CATEGORIES, type PushCategory } from './pushCategories';
import { wholeWithin } from './wholeWithin';

type CategorySwitches = Record<PushCategory, boolean>;

/** What one user wants to hear of. Times are minutes after local midnight; the end is no longer quiet. */
export interface PushPrefs {
  cats: CategorySwitches;
  quietOn: boolean;
  quietStart: number;
  quietEnd: number;
}

/** What the operator allows for everybody. */
export interface PushAdmin {
  /** False stops every notice. */
  enabled: boolean;
  cats: CategorySwitches;
  dailyCap: number;
  campaignDailyCap: number;
  /** When campaigns rest, whatever the user chose. */
  quietStart: number;
  quietEnd: number;
  iosEnabled: boolean;
}

/**
 * 24 × 60 − 1, so 23:59 is the latest time that can be set.
 */
const LAST_MINUTE = 1439;
const ALL_ON = Object.fromEntries(PUSH_CATEGORIES.map((category) => [category, true])) as CategorySwitches;

/**
 * Quiet from 23:00 (1380) to 08:00 (480). The start is greater than the end, so the span runs over
 * midnight.
 */
export const DEFAULT_PUSH_PREFS: PushPrefs = { cats: ALL_ON, quietOn: true, quietStart: 1380, quietEnd: 480 };

/**
 * Campaigns rest from 22:00 (1320) to 09:00 (540), an hour longer at each end than the user's
 * default.
 */
export const DEFAULT_PUSH_ADMIN: PushAdmin = {
  enabled: true,
  cats: ALL_ON,
  dailyCap: 12,
  campaignDailyCap: 2,
  quietStart: 1320,
  quietEnd: 540,
  iosEnabled: false,
};

/**
 * Only a real boolean counts: 'false', 0 and null all give the fallback.
 */
const flag = (value: unknown, fallback: boolean) => (typeof value === 'boolean' ? value : fallback);

/** One switch for every category there is, and for no other. */
function cleanCategories(raw: unknown, defaults: CategorySwitches): CategorySwitches {
  const sent: Raw = objectOf(raw);
  // Walks the known categories, not the sent keys, so a category added later gets its default and
  // an unknown key is dropped.
  return Object.fromEntries(PUSH_CATEGORIES.map((category) => [category, flag(sent[category], defaults[category])])) as CategorySwitches;
}

export function cleanPushPrefs(raw: unknown): PushPrefs {
  const { cats, quietOn, quietStart, quietEnd } = objectOf(raw);
  return {
    cats: cleanCategories(cats, DEFAULT_PUSH_PREFS.cats),
    quietOn: flag(quietOn, DEFAULT_PUSH_PREFS.quietOn),
    quietStart: wholeWithin(quietStart, 0, LAST_MINUTE, DEFAULT_PUSH_PREFS.quietStart),
    quietEnd: wholeWithin(quietEnd, 0, LAST_MINUTE, DEFAULT_PUSH_PREFS.quietEnd),
  };
}

/**
 * With dailyCap, 50 becomes 20, −3 becomes 0, 2.6 becomes 3, and the text '5' becomes the default
 * 12.
 */
export function cleanPushAdmin(raw: unknown): PushAdmin {
  const sent = objectOf(raw);
  const defaults = DEFAULT_PUSH_ADMIN;
  return {
    enabled: flag(sent.enabled, defaults.enabled),
    cats: cleanCategories(sent.cats, defaults.cats),
    dailyCap: wholeWithin(sent.dailyCap, 0, 20, defaults.dailyCap),
    campaignDailyCap: wholeWithin(sent.campaignDailyCap, 0, 5, defaults.campaignDailyCap),
    quietStart: wholeWithin(sent.quietStart, 0, LAST_MINUTE, defaults.quietStart),
    quietEnd: wholeWithin(sent.quietEnd, 0, LAST_MINUTE, defaults.quietEnd),
    iosEnabled: flag(sent.iosEnabled, defaults.iosEnabled),
  };
}
