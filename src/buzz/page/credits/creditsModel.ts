/*
 * Decides what a page shows of its parsed credits, depending on the page's type. creditsModel has
 * buildCreditSections sort and divide the credits, adds a line of facts for films and chips for
 * people, and then works out from these whether there is anything to show. The data passed in is
 * not changed.
 */
import { type BuzzCredit, type CreditDetails, type CreditsData, isPersonRole, PERSON_ROLE_LABELS } from './credits';

/** What a page shows of its credits. */

const GENRES = 4;
const CHIPS = 3;

export interface CreditSections {
  /** The people lit at the front of the cast. */
  highlight: BuzzCredit[];
  /**
   * Begins with the same entries that highlight holds, so the two lists overlap.
   */
  cast: BuzzCredit[];
  brand: BuzzCredit | null;
  founders: BuzzCredit[];
  artists: BuzzCredit[];
  fromMovie: BuzzCredit | null;
  /**
   * Filled on brand pages only. A product listed here is left out of knownFor.
   */
  products: BuzzCredit[];
  knownFor: BuzzCredit[];
}

export interface CreditsView {
  meta: string | null;
  genres: string[];
  overview: string | null;
  originalTitle: string | null;
  chips: string[];
  sections: CreditSections;
  castTitle: string;
  knownForTitle: string;
  /**
   * True without sections, overview, facts line and chips. Genres, original title, listen links
   * and attribution do not count, so a page with only these is still empty.
   */
  empty: boolean;
  attribution: string | null;
  listen: { spotify: string | null; apple: string | null };
}

const isFilm = (type: string) => type === 'movie' || type === 'series';
const has = (...roles: string[]) => (credit: BuzzCredit) => roles.includes(credit.role);

export function buildCreditSections(type: string, { credits, known_for }: CreditsData): CreditSections {
  // toSorted makes a new array, so the caller's list keeps its order. Credits with equal order
  // stay as the server sent them.
  const sorted = credits.toSorted((a, b) => a.order - b.order);
  const people = sorted.filter((credit) => credit.type === 'person');
  // Keeps an entry only if it is the first with its id. For the ids tin, shop, tin, positions 0
  // and 1 stay, and position 2 goes because the first tin is at 0.
  const known = known_for.filter(({ id }, i) => known_for.findIndex((other) => other.id === id) === i);
  const isProduct = (credit: BuzzCredit) => type === 'brand' && credit.type === 'product';
  const shown: CreditSections = {
    highlight: [],
    cast: [],
    brand: null,
    founders: [],
    artists: [],
    fromMovie: null,
    products: known.filter(isProduct),
    knownFor: known.filter((credit) => !isProduct(credit)),
  };
  if (isFilm(type)) {
    const isLit = has('Director', 'Music');
    shown.highlight = people.filter(isLit);
    shown.cast = [...shown.highlight, ...people.filter((person) => !isLit(person))];
  }
  if (type === 'song' || type === 'album') {
    // Every person counts as an artist here, whatever the role.
    shown.artists = people;
    shown.fromMovie = sorted.find((credit) => isFilm(credit.type)) ?? null;
  }
  if (type === 'product') shown.brand = sorted.find((credit) => credit.type === 'brand') ?? null;
  if (type === 'product' || type === 'brand') shown.founders = people.filter(has('Founder', 'Co-founder'));
  return shown;
}

/** What a person does: first what they are known as, then what they are known for. */
export function roleChips(personRole: string | null, knownFor: readonly BuzzCredit[]): string[] {
  // An unknown or missing role gives an empty text, which the filter below removes.
  const own = isPersonRole(personRole) ? PERSON_ROLE_LABELS[personRole] : '';
  // 'Music' is reworded to match the label of music_director, so that the Set folds the two into
  // one chip. The cut to three comes last, so repeats take no place.
  const others = knownFor.map(({ role }) => (role === 'Music' ? 'Music director' : role)).filter((role) => role !== 'Brand');
  return [...new Set([own, ...others])].filter(Boolean).slice(0, CHIPS);
}

/** "2h 15m" */
export function runtimeLabel(minutes: number | null): string | null {
  if (!minutes) return null;
  // 135 minutes give 2 hours and 15 left over. A part that is zero is left out: 60 gives "1h" and
  // 45 gives "45m".
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  return [hours > 0 && `${hours}h`, rest > 0 && `${rest}m`].filter(Boolean).join(' ');
}

/** "2023 · 2h 15m" */
export const metaLine = ({ year, runtime_min }: Pick<CreditDetails, 'year' | 'runtime_min'>): string | null =>
  [year, runtimeLabel(runtime_min)].filter(Boolean).join(' · ') || null;

/** What stands under a credit's name. */
export function creditLabel({ role, credit }: BuzzCredit): string {
  if (role === 'Music') return 'Music Director';
  // A founder's credit text is ignored, so 'Since 1998' does not show. Elsewhere that text goes
  // before the role.
  return role === 'Founder' ? role : (credit ?? role);
}

export function creditsModel(type: string, data: CreditsData): CreditsView {
  const { details, known_for, attribution } = data;
  const sections = buildCreditSections(type, data);
  const { cast, artists, founders, products, knownFor, brand, fromMovie } = sections;
  const film = isFilm(type);
  const meta = film ? metaLine(details) : null;
  const chips = type === 'person' ? roleChips(details.person_role, known_for) : [];
  // highlight needs no check of its own, because its entries are also in cast.
  const shows = [cast, artists, founders, products, knownFor].some(({ length }) => length > 0) || brand !== null || fromMovie !== null;
  return {
    meta,
    genres: film ? details.genres.slice(0, GENRES) : [],
    overview: details.overview,
    originalTitle: details.original_title,
    chips,
    sections,
    castTitle: 'Cast & Crew',
    knownForTitle: type === 'brand' ? 'Also on Buzz' : 'Known for',
    empty: !shows && details.overview === null && meta === null && chips.length === 0,
    attribution,
    listen: { spotify: details.spotify_url, apple: details.apple_music_url },
  };
}
