/*
 * Keeps half-finished onboarding answers in storage, one draft for each account. Writing takes the
 * answers as they are; the checking happens on reading, where each field passes through its own
 * reader. What a reader turns down is left out of the result, so a caller can spread the draft
 * over its defaults. Without a uid nothing is read, written or removed.
 */
import { AVATAR_SEEDS } from '@/art/avatars/avatarSeeds';
import { type Gender, isGender } from '@/core/people/gender';
import { isObject, objectOf } from '@/core/records/readers';
import { readJson, removeStored, writeJson } from '@/core/storedJson';
import type { BirthParts } from '@/profile/fields/birthday';
import { cleanLanguages } from '@/profile/fields/languages';
import { cleanState } from '@/profile/fields/places';
import { VIBES } from './vibes';

/**
 * Steps count from 0, so the last one is 6.
 */
export const STEP_COUNT = 7;

export interface CollegePick {
  slug: string;
  name: string;
}

interface OnboardingDraft {
  step?: number;
  handle?: string;
  seed?: string;
  /** One number from 0 to 1 for each vibe. */
  vibe?: number[];
  /** Vibe cards already dealt. */
  swiped?: number;
  topics?: string[];
  languages?: string[];
  city?: string;
  /** The state. */
  region?: string;
  birth?: BirthParts;
  gender?: Gender;
  college?: CollegePick;
}

export const draftKey = (uid: string): string => `qz.onboarding.${uid}`;

/** Checks ranges alone; whether there is such a day is asked when the birthday is used. */
export function cleanParts({ d, m, y }: Record<string, unknown>): BirthParts {
  // A part that fails becomes null by itself and the others stay: day 31 with month 1.5 gives 31
  // and null.
  const within = (value: unknown, least: number, most: number) =>
    Number.isInteger(value) && (value as number) >= least && (value as number) <= most ? (value as number) : null;
  return { d: within(d, 1, 31), m: within(m, 1, 12), y: within(y, 1900, 2100) };
}

const isNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);
const isText = (value: unknown): value is string => typeof value === 'string';

const isTaste = (value: unknown): value is number => isNumber(value) && value >= 0 && value <= 1;
/**
 * The length must match because each number belongs to the vibe at its position; a vector of 13
 * couldn't be matched up.
 */
const isVector = (value: unknown): value is number[] =>
  Array.isArray(value) && value.length === VIBES.length && value.every(isTaste);

/**
 * The "-?" makes each field required here, so a field added to the draft without a reader doesn't
 * compile.
 */
type Readers = { [Field in keyof OnboardingDraft]-?: (value: unknown) => OnboardingDraft[Field] | null };

/** Each gives nothing for what it can't use, and the step then starts as it would without a draft. */
const READERS: Readers = {
  // The range is tested before rounding down: 6.9 becomes 6, but 7 is dropped.
  step: (value) => (isNumber(value) && value >= 0 && value < STEP_COUNT ? Math.floor(value) : null),
  handle: (value) => (isText(value) ? value : null),
  seed: (value) => (isText(value) && AVATAR_SEEDS.includes(value) ? value : null),
  vibe: (value) => (isVector(value) ? value : null),
  // Clamped instead of dropped, so a count beyond the deck means that all the cards are dealt.
  swiped: (value) => (isNumber(value) ? Math.min(VIBES.length, Math.max(0, Math.floor(value))) : null),
  // One entry that isn't text costs the whole list, whereas languages lose just the unknown ones.
  topics: (value) => (Array.isArray(value) && value.every(isText) ? value : null),
  languages: (value) => (Array.isArray(value) ? cleanLanguages(value) : null),
  city: (value) => (isText(value) ? value.slice(0, 40) : null),
  // An older spelling may come back as the present name, as "orissa" does as "Odisha".
  region: (value) => cleanState(value),
  birth: (value) => (isObject(value) ? cleanParts(value) : null),
  gender: (value) => (isGender(value) ? value : null),
  college: (value) =>
    isObject(value) && isText(value.slug) && isText(value.name)
      ? { slug: value.slug.slice(0, 80), name: value.name.slice(0, 120) }
      : null,
};

export function readDraft(uid: string | null | undefined): OnboardingDraft {
  if (!uid) return {};
  const stored = objectOf(readJson(draftKey(uid)));
  // The loop follows the readers, not the stored keys, so unknown keys in storage fall away.
  const fields = Object.entries(READERS).map(([field, read]) => [field, read(stored[field])]);
  // A null left in would overwrite the profile's own value when the draft is spread over it.
  return Object.fromEntries(fields.filter(([, value]) => value !== null));
}

export function writeDraft(uid: string | null | undefined, draft: object): void {
  if (uid) writeJson(draftKey(uid), draft);
}

export function clearDraft(uid: string | null | undefined): void {
  if (uid) removeStored(draftKey(uid));
}
