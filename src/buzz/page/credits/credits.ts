/*
 * Turns the server's untyped answer about credits into records with every field filled in.
 * toCredits is the way in: it reads the details and both credit lists field by field, so that code
 * further on meets null, an empty list or a default in place of a missing value. The role lists at
 * the top serve twice, as types and, through the two guards, as checks at run time.
 */
import { list, objectOf, type Raw, str, strOrNull, text, texts } from '@/core/records/readers';
import { cappedLink } from '../../buzzReaders';

/** Who made a page's subject, and what else they are known for, as the server tells it. */

export const CREDIT_ROLES = [
  'Actor',
  'Director',
  'Music',
  'Producer',
  'Writer',
  'Singer',
  'Lyricist',
  'Composer',
  'Founder',
  'Co-founder',
  'Brand',
  'Creator',
  'Artist',
  'Other',
] as const;
export type CreditRole = (typeof CREDIT_ROLES)[number];

/** What a person is first of all, in words. */
export const PERSON_ROLE_LABELS = {
  actor: 'Actor',
  series_actor: 'Series actor',
  music_artist: 'Music artist',
  singer: 'Singer',
  music_director: 'Music director',
  director: 'Director',
  writer: 'Writer',
  producer: 'Producer',
  founder: 'Founder',
  creator: 'Creator',
  athlete: 'Athlete',
  other: 'Public figure',
} as const;
export type PersonRole = keyof typeof PERSON_ROLE_LABELS;
export const PERSON_ROLES = Object.keys(PERSON_ROLE_LABELS) as PersonRole[];

/**
 * The cast widens the tuple, because includes on the typed list would not accept an unknown value.
 */
export const isCreditRole = (x: unknown): x is CreditRole => (CREDIT_ROLES as readonly unknown[]).includes(x);
export const isPersonRole = (x: unknown): x is PersonRole => (PERSON_ROLES as readonly unknown[]).includes(x);

const LISTED = 8;

/** Another Buzz page with its part in this one. */
export interface BuzzCredit {
  id: string;
  slug: string;
  name: string;
  type: string;
  image_url: string | null;
  /**
   * Plain text and not CreditRole: a role outside the list is passed on as it came, and only an
   * empty one becomes 'Other'.
   */
  role: string;
  /** The character, or the job. */
  credit: string | null;
  /**
   * Smaller comes first when the sections are built. Without a finite number it is 0, so such a
   * credit sorts level with the first ones.
   */
  order: number;
}

export interface CreditDetails {
  year: number | null;
  runtime_min: number | null;
  genres: string[];
  languages: string[];
  overview: string | null;
  original_title: string | null;
  poster_url: string | null;
  backdrop_url: string | null;
  person_role: string | null;
  imdb_id: string | null;
  spotify_url: string | null;
  apple_music_url: string | null;
  tmdb: boolean;
}

export interface CreditsData {
  details: CreditDetails;
  credits: BuzzCredit[];
  known_for: BuzzCredit[];
  attribution: string | null;
  pending: boolean;
}

/** Stricter than the usual readers: a text is no number here. */
export const finite = (value: unknown): number | null => (typeof value === 'number' && Number.isFinite(value) ? value : null);
/**
 * Empty texts are dropped before the cut, so they use up none of the eight places.
 */
const named = (value: unknown): string[] => texts(value).filter(Boolean).slice(0, LISTED);

function toDetails(sent: unknown): CreditDetails {
  const raw: Raw = objectOf(sent);
  return {
    year: finite(raw.year),
    runtime_min: finite(raw.runtime_min),
    genres: named(raw.genres),
    languages: named(raw.languages),
    overview: strOrNull(raw.overview),
    original_title: strOrNull(raw.original_title),
    poster_url: cappedLink(raw.poster_url),
    backdrop_url: cappedLink(raw.backdrop_url),
    person_role: strOrNull(raw.person_role),
    imdb_id: strOrNull(raw.imdb_id),
    spotify_url: cappedLink(raw.spotify_url),
    apple_music_url: cappedLink(raw.apple_music_url),
    tmdb: raw.tmdb === true,
  };
}

/**
 * An entry without id, slug or name is dropped, while other gaps get a default. The order of the
 * server's list is kept here; sorting by the order field happens later, in buildCreditSections.
 */
const toCreditList = (sent: unknown): BuzzCredit[] =>
  list(sent, (raw) => ({
    id: text(raw.id),
    slug: text(raw.slug),
    name: text(raw.name),
    type: str(raw.type) || 'other',
    image_url: cappedLink(raw.image_url),
    role: str(raw.role) || 'Other',
    credit: strOrNull(raw.credit),
    order: finite(raw.order) ?? 0,
  })).filter(({ id, slug, name }) => id && slug && name);

/**
 * A body of null gives empty lists and empty details, not an error. The pending flag must be
 * exactly true, so 1 or 'true' count as false.
 */
export function toCredits(body: unknown): CreditsData {
  const raw: Raw = objectOf(body);
  return {
    details: toDetails(raw.details),
    credits: toCreditList(raw.credits),
    known_for: toCreditList(raw.known_for),
    attribution: strOrNull(raw.attribution),
    pending: raw.pending === true,
  };
}
