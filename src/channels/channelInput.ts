/*
 * Turns unknown input into checked group settings, or into one error text for its author. The
 * FIELDS table holds a cleaner and a check for each setting, and validateChannelInput walks it in
 * order, cleaning before checking and stopping at the first error. The slug isn't read from the
 * input but derived from the cleaned name. Mode and admin decide which rows take part and some of
 * the defaults.
 */
import { CHANNEL_TYPES, type ChannelType } from '@/core/records/channelKinds';
import { objectOf } from '@/core/records/readers';
import { isEmoji } from './appearance/isEmoji';
import { CHANNEL_LIMITS, CHANNEL_VISIBILITIES, type ChannelVisibility, USER_CHANNEL_TYPES } from './channelRules';

/** What somebody may set on a group, cleaned and checked. */
export interface ChannelSettings {
  name: string;
  slug: string;
  description: string | null;
  type: ChannelType;
  visibility: ChannelVisibility;
  approvalRequired: boolean;
  icon: string | null;
  memberCap: number;
  communityId: string;
  /** Only the product's own team sets these. */
  featured?: boolean;
  sortOrder?: number;
}

type CheckedChannel<Settings> = { ok: true; value: Settings } | { ok: false; error: string };

/**
 * Control characters include tabs and line breaks; the others are the zero-width space and the
 * line and paragraph separators.
 */
const CONTROL = /[\p{Cc}\u200B\u2028\u2029]/gu;
/**
 * Matches lowercase only, so an id must be lowercased before the test, as the communityId row
 * does.
 */
const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/;

/**
 * Control characters go first, so one in front of a "#" can't shield it. They are removed, not
 * turned into spaces: "a\nb" becomes "ab". Anything but a string gives an empty name, which then
 * fails the length check.
 */
export const cleanChannelName = (value: unknown): string =>
  typeof value === 'string' ? value.replace(CONTROL, '').replace(/^#+/, '').replace(/\s+/g, ' ').trim() : '';

/**
 * NFKD splits "è" into "e" and an accent, and the accent must go before other characters turn into
 * hyphens, or "Crème" would become "cre-me". A name without Latin letters or digits gives an empty
 * slug.
 */
export const channelSlug = (name: string): string =>
  name
    .normalize('NFKD')
    .toLowerCase()
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-+|-+$/g, '')
    .slice(0, 40);

const trimmed = (value: unknown) => (typeof value === 'string' ? value.trim() : '');
/**
 * Control characters become spaces here, so words on separate lines stay apart: "a\nb" becomes "a
 * b".
 */
const cleanDescription = (value: unknown) =>
  trimmed(typeof value === 'string' ? value.replace(CONTROL, ' ').replace(/[ \t]+/g, ' ') : '');

/**
 * Counts code points, not UTF-16 units, so "😂" is 1 and not 2. An emoji built from several code
 * points still counts as several.
 */
const letters = (text: string) => Array.from(text).length;
/**
 * Both ends are allowed. NaN isn't an integer, so text that Number can't read is refused here.
 */
const isWholeWithin = (value: number, min: number, max: number) => Number.isInteger(value) && value >= min && value <= max;
const isAmong = (choices: readonly unknown[], value: unknown) => choices.includes(value);

/**
 * One row of the table. The slug has no row because it follows from the name.
 */
interface Field {
  name: Exclude<keyof ChannelSettings, 'slug'>;
  /** Gets nothing for a field that was left out of a new group. */
  clean: (value: unknown, admin: boolean) => unknown;
  /** What is wrong with it, in words for its author. */
  // oxlint-disable-next-line typescript/no-explicit-any -- Each field knows what its own `clean` gives.
  problem: (cleaned: any, admin: boolean, given: unknown) => string | false;
  /**
   * A "create" field is ignored in updates. An "admin" field counts only when an admin sends it,
   * and is skipped without an error for others.
   */
  only?: 'create' | 'admin';
}

const { nameMin, nameMax, descriptionMax, iconMax, minCap, maxCap, defaultCap } = CHANNEL_LIMITS;

const FIELDS: readonly Field[] = [
  {
    name: 'name',
    clean: cleanChannelName,
    // The length is checked first, then that the slug has at least 2 characters, so a name of
    // fitting length in another script can still be refused.
    problem: (name: string) =>
      !isWholeWithin(letters(name), nameMin, nameMax)
        ? `Name must be ${nameMin}–${nameMax} characters.`
        : channelSlug(name).length < 2 && 'Use a few English letters or numbers in the name.',
  },
  {
    name: 'description',
    // Empty text becomes null, and so does a value that isn't text. That is why the check below
    // also looks at the given value.
    clean: (value) => cleanDescription(value) || null,
    problem: (description: string | null, _, given) =>
      given !== undefined && given !== null && typeof given !== 'string'
        ? 'Description must be text.'
        : letters(description ?? '') > descriptionMax && `Description can be up to ${descriptionMax} characters.`,
  },
  {
    name: 'type',
    // The default applies to undefined only; an explicit null stays null and fails the check.
    clean: (value = 'chat') => value,
    problem: (type, admin) =>
      !isAmong(admin ? CHANNEL_TYPES : USER_CHANNEL_TYPES, type) &&
      (admin ? 'Pick a channel type.' : 'Pick chat, meme or game. Voice rooms are made by the Quipzy team.'),
  },
  {
    name: 'visibility',
    clean: (value = 'public') => value,
    problem: (visibility) => !isAmong(CHANNEL_VISIBILITIES, visibility) && 'Visibility must be public or private.',
  },
  {
    name: 'approvalRequired',
    // Left out of a new group, approval is required for a user's group and not for an admin's.
    clean: (value, admin) => (value === undefined ? !admin : value),
    problem: (approval) => typeof approval !== 'boolean' && 'approvalRequired must be true or false.',
  },
  {
    name: 'icon',
    clean: (value) => trimmed(value) || null,
    problem: (icon: string | null) => icon !== null && (icon.length > iconMax || !isEmoji(icon)) && 'Pick one emoji as the icon.',
  },
  {
    name: 'memberCap',
    // Numeric text is accepted: "150" becomes 150. Null becomes 0, which is below the smallest
    // limit and is refused.
    clean: (value = defaultCap) => Number(value),
    problem: (cap: number) => !isWholeWithin(cap, minCap, maxCap) && `Member limit must be ${minCap}–${maxCap}.`,
  },
  {
    name: 'communityId',
    only: 'create',
    clean: (value) => (typeof value === 'string' ? value.toLowerCase() : ''),
    problem: (id: string) => !UUID.test(id) && 'Pick a community.',
  },
  {
    name: 'featured',
    only: 'admin',
    clean: (value) => value,
    problem: (featured) => typeof featured !== 'boolean' && 'featured must be true or false.',
  },
  {
    name: 'sortOrder',
    only: 'admin',
    clean: (value) => Number(value),
    problem: (order: number) => !isWholeWithin(order, -1000, 1000) && 'Sort order must be a whole number between -1000 and 1000.',
  },
];

/** Checks a new group whole, and of a change what it names. The first field that is wrong speaks. */
export function validateChannelInput(input: unknown, options: { mode: 'create'; admin?: boolean }): CheckedChannel<ChannelSettings>;
export function validateChannelInput(
  input: unknown,
  options: { mode: 'update'; admin?: boolean },
): CheckedChannel<Partial<ChannelSettings>>;
export function validateChannelInput(
  input: unknown,
  { mode, admin = false }: { mode: 'create' | 'update'; admin?: boolean },
): CheckedChannel<Partial<ChannelSettings>> {
  const given = objectOf(input);
  const settings: Record<string, unknown> = {};
  for (const { name, clean, problem, only } of FIELDS) {
    const present = given[name] !== undefined;
    // Creating handles rows even when their value is missing, so that defaults and required fields
    // apply. An update handles just what was sent, and not the community.
    const handled = only === 'admin' ? admin && present : mode === 'create' || (present && !only);
    if (!handled) continue;
    const value = clean(given[name], admin);
    const error = problem(value, admin, given[name]);
    if (error) return { ok: false, error };
    settings[name] = value;
    // Renaming also changes the slug. The cast holds because the name has passed its check.
    if (name === 'name') settings.slug = channelSlug(value as string);
  }
  // Reached by updates only, since a create has set at least the name by now.
  if (Object.keys(settings).length === 0) return { ok: false, error: 'Nothing to change.' };
  return { ok: true, value: settings as Partial<ChannelSettings> };
}
