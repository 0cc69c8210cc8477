/*
 * Maps raw TMDB answers for searches, titles and people onto flat records with this app's own role
 * names. A record needs a numeric id and a name, or it is left out. mapTmdbTitle joins the results
 * of castOf and crewOf, which both rely on personOf. Two further helpers work on lists of people:
 * dedupeCredits keeps each one once per role, and planPeopleLinks splits them by whether a page
 * exists.
 */
import { clamp } from '@/core/clamp';
import { objectOf, type Raw } from '@/core/records/readers';
import { onOneLine } from '@/core/onOneLine';
import { type CreditRole, finite, isCreditRole, type PersonRole } from './credits';
import { clean, cleanOrNull, imdbId, rows, trimOverview, yearOf } from './tmdbText';

/** Turns films, series and people of The Movie Database into credits of our own. */

export type TmdbKind = 'movie' | 'tv' | 'person';
export const isTmdbKind = (x: unknown): x is TmdbKind => x === 'movie' || x === 'tv' || x === 'person';

export const TMDB_ATTRIBUTION = 'This product uses the TMDB API but is not endorsed or certified by TMDB.';
export const TMDB_BADGE = { bg: '#0D253F', ink: '#01B4E4' };

/**
 * Cuts the names of mapped titles and people. Names in search results, cast and crew keep their
 * full length.
 */
const NAME_MAX = 60;
const CREDIT_MAX = 80;
const DEFAULT_CAST = 12;
const CAST_MAX = 40;
const LISTED = 5;
/** Crew comes after the cast. */
const CREW_FROM = 1000;

interface CrewRule {
  /**
   * Written in lower case, because crewOf lowers a job before it compares.
   */
  jobs: readonly string[];
  role: CreditRole;
  credit: string;
  /**
   * The limit holds for the role and not for each job: somebody with 'story' and somebody with
   * 'novel' share the two places for writers.
   */
  most: number;
}

/**
 * The position of a rule goes into the order numbers of the crew, so moving a rule changes who is
 * listed first.
 */
const CREW_JOB_RULES: readonly CrewRule[] = [
  { jobs: ['director'], role: 'Director', credit: 'Director', most: 3 },
  { jobs: ['original music composer', 'music director', 'music', 'composer'], role: 'Music', credit: 'Music Director', most: 3 },
  { jobs: ['screenplay', 'writer', 'story', 'dialogue', 'novel'], role: 'Writer', credit: 'Writer', most: 2 },
  { jobs: ['producer', 'executive producer'], role: 'Producer', credit: 'Producer', most: 2 },
  { jobs: ['creator'], role: 'Creator', credit: 'Creator', most: 3 },
];

/**
 * Keys are matched with their capitals. A department that is not listed leaves the choice to the
 * fallback at the place of use.
 */
const DEPARTMENT_ROLES: Readonly<Record<string, PersonRole>> = {
  Acting: 'actor',
  Directing: 'director',
  Writing: 'writer',
  Production: 'producer',
  Sound: 'music_director',
  Creator: 'creator',
};

export interface TmdbCredit {
  tmdb_id: number;
  name: string;
  role: CreditRole;
  credit: string | null;
  order: number;
  profile_path: string | null;
  department: string | null;
}

/**
 * With a kind given, each result is taken as that kind and its own media_type is ignored. Without
 * one, results of other kinds, such as companies, are dropped.
 */
export function mapTmdbSearch(body: unknown, kind?: TmdbKind) {
  return rows(objectOf(body).results).flatMap((item) => {
    const found = kind ?? item.media_type;
    const tmdb_id = finite(item.id);
    // A film is named by its title first, the other kinds by their name first, and either falls
    // back on the other field.
    const name = (found === 'movie' && clean(item.title)) || clean(item.name) || clean(item.title);
    if (!isTmdbKind(found) || tmdb_id === null || !name) return [];
    const isPerson = found === 'person';
    const titles = rows(item.known_for).map((title) => clean(title.title) || clean(title.name));
    return {
      tmdb_id,
      kind: found,
      name,
      year: yearOf(found === 'movie' ? item.release_date : item.first_air_date),
      image_path: cleanOrNull(isPerson ? item.profile_path : item.poster_path),
      known_for: (isPerson && titles.filter(Boolean).slice(0, 3).join(', ')) || null,
      original_language: cleanOrNull(item.original_language),
    };
  });
}

type Personal = Pick<TmdbCredit, 'tmdb_id' | 'name' | 'profile_path'>;

/**
 * Cast, crew and single people all pass through here, so what counts as a usable person is decided
 * in one place. An id sent as text is refused.
 */
function personOf(raw: Raw): Personal | null {
  const [tmdb_id, name] = [finite(raw.id), clean(raw.name)];
  return tmdb_id === null || !name ? null : { tmdb_id, name, profile_path: cleanOrNull(raw.profile_path) };
}

/**
 * Sorting and cutting come before unusable rows are dropped, so a nameless person among the
 * leading ones leaves the list shorter and is not replaced. A row without an order takes its
 * position in the list.
 */
const castOf = (sent: unknown, most: number): TmdbCredit[] =>
  rows(sent)
    .map((raw, i) => ({ raw, order: finite(raw.order) ?? i }))
    .sort((a, b) => a.order - b.order)
    .slice(0, clamp(most, 0, CAST_MAX))
    .flatMap(({ raw, order }) => {
      const person = personOf(raw);
      // The character stands on the row itself or, for a series, in its list of roles, of which
      // the first is used.
      const credit = cleanOrNull(raw.character, CREDIT_MAX) ?? cleanOrNull(rows(raw.roles)[0]?.character, CREDIT_MAX);
      return person ? { ...person, role: 'Actor', credit, order, department: 'Acting' } : [];
    });

function crewOf(candidates: readonly Raw[]): TmdbCredit[] {
  const crew: TmdbCredit[] = [];
  // The rules form the outer loop, so the crew comes out grouped by role, and one person can be
  // kept under several rules.
  CREW_JOB_RULES.forEach(({ jobs, role, credit, most }, rule) => {
    for (const raw of candidates) {
      const person = personOf(raw);
      // The row's own job and those nested in it count alike; one match is enough.
      const done = [raw, ...rows(raw.jobs)].map(({ job }) => clean(job).toLowerCase());
      // Read anew for each candidate, because crew grows inside this loop. It serves both the
      // limit and the check that a person has the role only once.
      const held = crew.filter((other) => other.role === role);
      if (!person || held.length >= most || held.some(({ tmdb_id }) => tmdb_id === person.tmdb_id)) continue;
      if (!done.some((job) => jobs.includes(job))) continue;
      // crew.length counts the kept crew of all rules, so the numbers keep rising and no two are
      // alike. After three directors and one composer, the first writer gets 1000 + 20 + 4 = 1024.
      crew.push({ ...person, role, credit, order: CREW_FROM + 10 * rule + crew.length, department: cleanOrNull(raw.department) });
    }
  });
  return crew;
}

export function mapTmdbTitle(sent: unknown, kind: 'movie' | 'tv', castLimit = DEFAULT_CAST) {
  const raw = objectOf(sent);
  const film = kind === 'movie';
  const [tmdb_id, name] = [finite(raw.id), clean(film ? raw.title : raw.name)];
  if (tmdb_id === null || !name) return null;
  const original = clean(film ? raw.original_title : raw.original_name);
  // A series has a list of episode lengths, and its first one stands for all.
  const runtime = finite(film ? raw.runtime : objectOf(raw.episode_run_time)[0]);
  // A series prefers its aggregate credits and falls back on the plain ones; a film reads only the
  // plain ones.
  const credits = objectOf((!film && raw.aggregate_credits) || raw.credits);
  // The job added here is what makes the 'creator' rule in crewOf match these people.
  const creators = film ? [] : rows(raw.created_by).map((person) => ({ ...person, job: 'Creator' }));
  // The original language goes first, so it survives the cut to five.
  const languages = [raw.original_language, ...rows(raw.spoken_languages).map((language) => language.iso_639_1)].map(clean);
  return {
    tmdb_id,
    kind,
    name: name.slice(0, NAME_MAX),
    original_title: original === name ? null : original.slice(0, 120) || null,
    overview: trimOverview(raw.overview),
    year: yearOf(film ? raw.release_date : raw.first_air_date),
    runtime_min: runtime !== null && runtime > 0 ? runtime : null,
    genres: rows(raw.genres).map((genre) => clean(genre.name)).filter(Boolean).slice(0, LISTED), // prettier-ignore
    languages: [...new Set(languages)].filter(Boolean).slice(0, LISTED),
    imdb_id: imdbId(raw, 'tt'),
    poster_path: cleanOrNull(raw.poster_path),
    backdrop_path: cleanOrNull(raw.backdrop_path),
    cast: castOf(credits.cast, castLimit),
    crew: crewOf([...rows(credits.crew), ...creators]),
  };
}

export function mapTmdbPerson(sent: unknown) {
  const raw = objectOf(sent);
  const person = personOf(raw);
  if (!person) return null;
  const department = cleanOrNull(raw.known_for_department);
  return {
    ...person,
    name: person.name.slice(0, NAME_MAX),
    bio: trimOverview(raw.biography, 280),
    known_for_dept: department,
    person_role: DEPARTMENT_ROLES[department ?? ''] ?? 'other',
    imdb_id: imdbId(raw, 'nm'),
  };
}

/** What somebody is, judged by one credit. */
export function personRoleFor(department: string | null, role: string): PersonRole {
  // Roles checked up here win over the department: a singer from 'Acting' stays a singer. Below,
  // the department goes first, and the role decides only when the department has no entry.
  if (role === 'Music' || role === 'Composer') return 'music_director';
  if (role === 'Singer') return 'singer';
  if (role === 'Founder' || role === 'Co-founder') return 'founder';
  const byRole: Readonly<Record<string, PersonRole>> = { Director: 'director', Writer: 'writer', Producer: 'producer', Actor: 'actor' };
  return DEPARTMENT_ROLES[department ?? ''] ?? byRole[role] ?? 'other';
}

interface CreditEntry {
  role: string;
  credit?: string | null;
  /** The Buzz page of the person. */
  person_entity_id?: string | null;
  tmdb_id?: number | null;
  name?: string | null;
}

/**
 * The prefixes keep the kinds of key apart, so page id "7" and TMDB id 7 do not meet. Only the
 * strongest key is used: somebody listed once by id and once by name alone stays as two entries.
 */
function personKey({ person_entity_id, tmdb_id, name }: CreditEntry): string | null {
  if (person_entity_id) return `e:${person_entity_id}`;
  if (tmdb_id !== null && tmdb_id !== undefined) return `t:${tmdb_id}`;
  return name?.trim() ? `n:${name.trim().toLowerCase()}` : null;
}

/** Everybody once in each role, in the order given. */
export function dedupeCredits<Entry extends CreditEntry>(list: readonly Entry[]): (Entry & { order: number; credit: string | null })[] {
  const seen = new Set<string>();
  const kept = list.filter((entry) => {
    const person = personKey(entry);
    const key = `${person}|${entry.role}`;
    // Entries without a key are turned away before anything is added to seen, so nameless ones
    // never block each other's role.
    if (person === null || !isCreditRole(entry.role) || seen.has(key)) return false;
    seen.add(key);
    return true;
  });
  // The order is the position after filtering. It has no gaps and replaces any order the entry
  // brought along.
  return kept.map((entry, order) => ({ ...entry, order, credit: onOneLine(entry.credit ?? '').slice(0, CREDIT_MAX) || null }));
}

interface Linked {
  tmdb_id: number;
  id: string;
}

/** Who has a page to link to, and who needs one. */
export function planPeopleLinks(people: readonly { tmdb_id: number }[], existing: readonly Linked[]): { link: Linked[]; create: number[] } {
  // If two pages carry the same TMDB id, the later one wins.
  const pages = new Map(existing.map((page) => [page.tmdb_id, page.id]));
  // The Set keeps the order of first appearance, so both lists follow the order of people, and
  // each id lands in exactly one of them.
  const ids = [...new Set(people.map(({ tmdb_id }) => tmdb_id))];
  return {
    link: ids.flatMap((tmdb_id) => (pages.has(tmdb_id) ? { tmdb_id, id: pages.get(tmdb_id)! } : [])),
    create: ids.filter((tmdb_id) => !pages.has(tmdb_id)),
  };
}
