/*
 * Holds the rules of the profile form as plain functions without state. A profile becomes a form
 * that can serve as the baseline for a later, edited one. Comparing the two gives the patch, which
 * decides both what is sent and whether anything changed. Validation joins local rules with the
 * result of the username check, and saving needs a change, no errors and a settled check.
 */
import { deepEqualJson } from '@/core/cache/equality';
import type { OwnProfile } from '@/core/records/profile';
import type { OwnProfileChanges } from '@/core/rest/apiAccount';
import type { UsernameCheck } from '../fields/usernameCheck';
import { usernameLocalProblem } from '@/core/people/usernameRules';

/** What the user edits about their public profile. */
export interface ProfileForm {
  name: string;
  /** Without "@". */
  username: string;
  bio: string;
  /** Slugs, in the user's order; the languages are ids in theirs. */
  topics: string[];
  languages: string[];
  city: string;
  state: string | null;
  showCity: boolean;
}

/**
 * A missing key means the field is fine. Saving counts the keys, so a field without a problem must
 * not get one.
 */
type ProfileErrors = Partial<Record<'name' | 'username' | 'bio' | 'city', string>>;

export const NAME_MAX = 40;
export const BIO_MAX = 160;
export const TOPICS_MAX = 6;

const CITY_MIN = 2;
/** So many characters before its end a counter warns. */
const NEARLY_FULL = 20;

/**
 * Without a profile this gives an empty form. The lists are copied, so the form doesn't share them
 * with the profile.
 */
export const formFromMe = (me: OwnProfile | null | undefined): ProfileForm => ({
  name: me?.display_name ?? '',
  username: me?.username ?? '',
  bio: me?.bio ?? '',
  topics: [...(me?.roast_tags ?? [])],
  languages: [...(me?.languages ?? [])],
  city: me?.city ?? '',
  state: me?.state ?? null,
  showCity: me?.show_city === true,
});

/** Only what changed. An emptied city or list of languages is not sent. */
export function profilePatch(baseline: ProfileForm, form: ProfileForm): OwnProfileChanges {
  const patch: OwnProfileChanges = {};
  const [name, bio, city] = [form.name.trim(), form.bio.trim(), form.city.trim()];
  // Spaces around a name are no change. An emptied name goes out as null, an emptied bio as ''.
  if (name !== baseline.name.trim()) patch.displayName = name || null;
  if (form.username !== baseline.username) patch.username = form.username;
  if (bio !== baseline.bio.trim()) patch.bio = bio;
  // Order counts: ['ai', 'food'] differs from ['food', 'ai']. An empty list of topics is sent,
  // unlike one of languages.
  if (!deepEqualJson(form.topics, baseline.topics)) patch.roastTags = form.topics;
  if (form.languages.length > 0 && !deepEqualJson(form.languages, baseline.languages)) patch.languages = form.languages;
  if (city && city !== baseline.city.trim()) patch.city = city;
  if (form.state !== baseline.state) patch.state = form.state;
  if (form.showCity !== baseline.showCity) patch.showCity = form.showCity;
  return patch;
}

export const isDirty = (baseline: ProfileForm, form: ProfileForm): boolean => Object.keys(profilePatch(baseline, form)).length > 0;

function usernameProblem(username: string, { state, reason }: UsernameCheck): string | null {
  if (state === 'same') return null;
  const refused = state === 'taken' || state === 'invalid';
  // Local rules speak first, then the reason from the check, and the fixed text stands in when
  // that reason is empty.
  return usernameLocalProblem(username) ?? (refused ? reason || 'Taken. Try another one.' : null);
}

export function validateProfile(form: ProfileForm, check: UsernameCheck): ProfileErrors {
  const errors: ProfileErrors = {};
  if (form.name.trim().length > NAME_MAX) errors.name = `Up to ${NAME_MAX} characters`;
  // Comes after the length check on purpose of order: a name that breaks both rules keeps this
  // message.
  if (/https?:\/\/|www\./i.test(form.name)) errors.name = 'No links in your name';
  const problem = usernameProblem(form.username, check);
  if (problem) errors.username = problem;
  // The bio is measured untrimmed, so 160 characters and a trailing space are one too many.
  if (form.bio.length > BIO_MAX) errors.bio = `Up to ${BIO_MAX} characters`;
  const city = form.city.trim();
  if (city && city.length < CITY_MIN) errors.city = 'City looks too short';
  return errors;
}

export const canSave = (
  baseline: ProfileForm,
  form: ProfileForm,
  errors: ProfileErrors,
  check: UsernameCheck['state'],
): boolean => isDirty(baseline, form) && Object.keys(errors).length === 0 && (check === 'same' || check === 'available');

/**
 * With a max of 160, 139 is 'ok', 140 to 159 'warn', and 160 or more 'max'.
 */
export function counterTone(length: number, max: number): 'max' | 'warn' | 'ok' {
  if (length >= max) return 'max';
  return length >= max - NEARLY_FULL ? 'warn' : 'ok';
}
