/*
 * Checks what somebody typed to request a college and turns it into a cleaned CollegeRequest, or
 * into the first fault with the field it belongs to. validateCollegeRequest takes the fields in a
 * fixed order and calls looksLikePersonalName and checkCollegeWebsite on the way. Faults are
 * returned, not thrown, and no state is kept, so the form can run it on each render.
 * collegeSlugCandidates stands apart and offers page slugs for a college.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { onOneLine } from '@/core/onOneLine';
import { str } from '@/core/records/readers';
import { INDIAN_STATES } from '@/profile/fields/placeData';
import { cleanState } from '@/profile/fields/places';
import { slugifyBuzz } from '../buzzRules';
import { isCollegeAlias, normaliseCollegeName, plainWords } from './collegeWords';

/** What it takes to ask for a college that isn't on Buzz yet. */

export const COLLEGE_NAME_MIN = 4;
export const COLLEGE_NAME_MAX = 120;
export const COLLEGE_NOTE_MAX = 300;
/** The requests that somebody may have waiting, and make in a day. */
export const COLLEGE_REQUEST_MAX_PENDING = 3;
/**
 * Neither limit is applied by validateCollegeRequest, which sees a single request and no counts.
 */
export const COLLEGE_REQUEST_DAILY = 5;
const CITY_MIN = 2;
const CITY_MAX = 60;
const WEBSITE_MAX = 200;

/**
 * The literal types made by as const feed CollegeKind, so a kind added here won't compile until
 * COLLEGE_KIND_LABEL names it too.
 */
export const COLLEGE_KINDS = ['engineering', 'medical', 'arts_science', 'law', 'management', 'design', 'university', 'other'] as const;
export type CollegeKind = (typeof COLLEGE_KINDS)[number];
export const COLLEGE_KIND_LABEL: Readonly<Record<CollegeKind, string>> = {
  engineering: 'Engineering',
  medical: 'Medical',
  arts_science: 'Arts & Science',
  law: 'Law',
  management: 'Management',
  design: 'Design',
  university: 'University',
  other: 'Other',
};
/**
 * The cast widens the list, since includes on the literal tuple would not take an unknown value.
 */
export const isCollegeKind = (value: unknown): value is CollegeKind => (COLLEGE_KINDS as readonly unknown[]).includes(value);

export const COLLEGE_REQUEST_STATUSES = ['pending', 'approved', 'rejected', 'merged'] as const;
export type CollegeRequestStatus = (typeof COLLEGE_REQUEST_STATUSES)[number];
export const isCollegeRequestStatus = (value: unknown): value is CollegeRequestStatus => (COLLEGE_REQUEST_STATUSES as readonly unknown[]).includes(value);

export const COLLEGE_STATE_NAMES: readonly string[] = INDIAN_STATES.map(([, name]) => name);

export interface CollegeRequest {
  name: string;
  short_code: string | null;
  city: string;
  state: string;
  kind: CollegeKind;
  website: string | null;
  /** The website's ending is given to colleges and offices only. */
  website_trusted: boolean;
  note: string | null;
}

type Failed = { ok: false; error: string };
/**
 * website_trusted is worked out, not typed, so no fault can point to it.
 */
type Checked = { ok: true; value: CollegeRequest } | (Failed & { field: Exclude<keyof CollegeRequest, 'website_trusted'> });

const INSTITUTION_WORDS = new Set(
  `college university institute institution institutions school academy vidyalaya vidyapeeth vidyapith mahavidyalaya vishwavidyalaya
  campus polytechnic centre center faculty iit nit iiit iim aiims bits jntu iisc iiser nift nid nlu gitam`.split(/\s+/),
);
const PERSONAL_TITLES = new Set('mr mrs ms miss sir madam maam bro bhai didi anna akka'.split(' '));

/** Somebody's name in the place of a college's: whatever has no word, alias or acronym of an institution. */
export function looksLikePersonalName(text: string): boolean {
  if (/(^|\s)@\w/.test(text)) return true;
  const words = plainWords(text).split(' ');
  // Titles come before the institution words, so Sir Greenfield College still counts as a person.
  if (words.some((word) => PERSONAL_TITLES.has(word))) return true;
  if (words.some((word) => INSTITUTION_WORDS.has(word) || isCollegeAlias(word))) return false;
  // Dots and commas go first, so C.B.I.T. is read as CBIT. Eleven capitals in a row no longer
  // count as an acronym.
  if (/(^|\s)[A-Z]{2,10}(?=\s|$)/.test(text.replace(/[.,]/g, ''))) return false;
  return !normaliseCollegeName(text).some((word) => INSTITUTION_WORDS.has(word));
}

const HOST = /^([a-z0-9]([a-z0-9-]{0,61}[a-z0-9])?\.)+[a-z]{2,24}$/;

export function checkCollegeWebsite(text: unknown): { ok: true; url: string; trusted: boolean } | Failed {
  const typed = typeof text === 'string' ? text.trim() : '';
  if (!/^https:\/\//i.test(typed)) return { ok: false, error: 'Website must start with https://' };
  if (typed.length > WEBSITE_MAX) return { ok: false, error: 'Website is too long' };
  // The host ends at the first slash, question mark or hash. Without a match both parts are empty,
  // and the host test below refuses that. Only the host is put in lower case, as paths may depend
  // on case.
  const [, host = '', rest = ''] = /^https:\/\/([^/?#]+)(.*)$/i.exec(typed) ?? [];
  const known = host.toLowerCase();
  if (!HOST.test(known) || /\.(local|internal|test|example|invalid)$/.test(known)) return { ok: false, error: 'That website does not look right' };
  // The dot belongs to the ending: greenfield.edu.in counts, greenfieldedu.in does not.
  return { ok: true, url: `https://${known}${rest}`, trusted: /\.(ac\.in|edu\.in|edu|res\.in|gov\.in|nic\.in)$/.test(known) };
}

/** On one line, and no longer than it takes to see that it is too long. */
const cleaned = (value: unknown, max: number): string =>
  typeof value === 'string' ? onOneLine(value.replace(/\p{Cc}/gu, ' ')).slice(0, max + 1) : '';

const isBanned = (text: string): boolean => findBannedTerms(text).length > 0;

/** Checks a request as it was typed. Of several faults the first is told. */
export function validateCollegeRequest(input: Readonly<Record<string, unknown>>): Checked {
  const wrong = (field: (Checked & Failed)['field'], error: string): Checked => ({ ok: false, field, error });

  const name = cleaned(input.name, COLLEGE_NAME_MAX);
  // A name of 500 letters arrives here as 121, which is still one too many.
  if (name.length < COLLEGE_NAME_MIN || name.length > COLLEGE_NAME_MAX) return wrong('name', `Official name: ${COLLEGE_NAME_MIN}-${COLLEGE_NAME_MAX} characters`);
  // The apostrophe must be the straight one; useCollegeRequest changes curled ones before it
  // calls. 1234 (5) passes the first test and fails the second, which wants two letters side by
  // side.
  if (!/^[A-Za-z0-9 .,&'()/-]+$/.test(name) || !/[A-Za-z]{2}/.test(name)) return wrong('name', 'Use letters, numbers and basic punctuation only');
  if (isBanned(name)) return wrong('name', 'That name breaks our community rules');
  if (looksLikePersonalName(name)) return wrong('name', 'Enter the official name of the college or university (not a person)');

  // Blank becomes null, as the code is optional.
  const short_code = str(input.short_code).trim().toUpperCase() || null;
  if (short_code !== null && !/^[A-Z0-9]{2,12}$/.test(short_code)) return wrong('short_code', 'Short code: 2-12 letters or numbers (like CBIT)');
  if (short_code !== null && isBanned(short_code)) return wrong('short_code', 'That short code breaks our community rules');

  const city = cleaned(input.city, CITY_MAX);
  if (city.length < CITY_MIN || city.length > CITY_MAX || !/^[A-Za-z][A-Za-z .'-]*$/.test(city)) return wrong('city', 'Enter the city');
  const state = cleanState(input.state);
  if (!state) return wrong('state', 'Pick the state');
  const { kind } = input;
  if (!isCollegeKind(kind)) return wrong('kind', 'Pick the type of college');

  const website = str(input.website).trim() ? checkCollegeWebsite(input.website) : null;
  if (website?.ok === false) return wrong('website', website.error);

  const note = cleaned(input.note, COLLEGE_NOTE_MAX);
  if (note.length > COLLEGE_NOTE_MAX) return wrong('note', `Note: up to ${COLLEGE_NOTE_MAX} characters`);
  if (isBanned(note)) return wrong('note', 'That note breaks our community rules');

  // In the city only small letters at the start of a word are raised: navi-mumbai becomes
  // Navi-Mumbai, and PUNE stays as it is.
  return {
    ok: true,
    value: {
      name,
      short_code,
      city: city.replace(/\b[a-z]/g, (letter) => letter.toUpperCase()),
      state,
      kind,
      website: website?.url ?? null,
      website_trusted: website?.trusted ?? false,
      note: note || null,
    },
  };
}

/** Slugs to try in turn for the page of a new college. */
export function collegeSlugCandidates(name: string, city: string): string[] {
  const base = slugifyBuzz(name) || 'college';
  const withCity = slugifyBuzz(`${name.slice(0, 48)} ${city}`) || `${base}-c`;
  // The cut to 56 keeps these to 58 characters at most. A hyphen left at the cut goes, or two
  // would meet before the number.
  return [base, withCity, ...[2, 3, 4, 5, 6, 7, 8, 9].map((n) => `${withCity.slice(0, 56).replace(/-$/, '')}-${n}`)];
}
