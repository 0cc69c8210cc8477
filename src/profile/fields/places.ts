import { CITIES, INDIAN_STATES, STATE_ALIASES } from './placeData';

export { INDIAN_STATES } from './placeData';

interface IndiaPlace {
  city: string;
  state: string;
  /** The state's. */
  code: string;
  /** Older names, popular names and short codes. */
  aliases: string[];
}

interface CitySuggestions {
  hits: IndiaPlace[];
  /** One of the hits is what was typed. */
  exact: boolean;
  /** What was typed can be taken as it is. */
  offerTyped: boolean;
}

/** Sizes of a suggestion list, and the room that its host leaves for it. */
export const PLACE_ROW_H = 48;
export const PLACE_LIST_ROWS = 4;
export const PLACE_LIST_MAX_H = 194;
export const PLACE_SUGGEST_ROOM = 224;

const LEAST_INSIDE = 3;
const LEAST_TYPED = 2;

/** Accents, spaces and marks don't count. */
const fold = (text: string): string =>
  text
    .toLowerCase()
    .normalize('NFKD')
    .replace(/[^a-z0-9]/g, '');

const stateNames = new Map(INDIAN_STATES);

let places: IndiaPlace[] | undefined;
export function indiaPlaces(): IndiaPlace[] {
  if (places) return places;
  const seen = new Map<string, IndiaPlace>();
  for (const entry of CITIES.split(';')) {
    const [city = '', code = '', others = ''] = entry.split(':');
    const state = stateNames.get(code);
    if (city && state && !seen.has(city)) seen.set(city, { city, state, code, aliases: others.split('/').filter(Boolean) });
  }
  places = [...seen.values()];
  return places;
}

/** The best matches first, those of equal rank as the list has them; `rank` gives null for what doesn't match. */
function best<Item>(items: readonly Item[], limit: number, rank: (item: Item) => number | null): Item[] {
  return items
    .map((item) => ({ item, rank: rank(item) }))
    .filter((entry): entry is { item: Item; rank: number } => entry.rank !== null)
    .sort((a, b) => a.rank - b.rank)
    .slice(0, limit)
    .map(({ item }) => item);
}

interface SearchOptions {
  limit?: number;
  state?: string | null;
}

export function searchCities(query: string, { limit = 8, state }: SearchOptions = {}): IndiaPlace[] {
  const typed = fold(query);
  const offered = state ? indiaPlaces().filter((place) => place.state === state) : indiaPlaces();
  if (!typed) return state ? offered.slice(0, limit) : [];
  return best(offered, limit, ({ city, aliases }) => {
    const name = fold(city);
    const others = aliases.map(fold);
    if (name === typed || others.includes(typed)) return 0;
    if (name.startsWith(typed)) return 1;
    if (others.some((other) => other.startsWith(typed))) return 2;
    if (city.toLowerCase().split(/[\s-]+/).some((word) => fold(word).startsWith(typed))) return 3;
    return typed.length >= LEAST_INSIDE && [name, ...others].some((other) => other.includes(typed)) ? 4 : null;
  });
}

export function searchStates(query: string, limit = 8): string[] {
  const typed = fold(query);
  const found = best(INDIAN_STATES, limit, ([code, state]) => {
    const name = fold(state);
    const others = (STATE_ALIASES[code] ?? []).map(fold);
    if (!typed) return 0;
    if (code.toLowerCase() === typed || others.includes(typed)) return 0;
    if (name.startsWith(typed)) return 1;
    if (others.some((other) => other.startsWith(typed))) return 2;
    if (state.toLowerCase().split(/\s+/).some((word) => word.startsWith(typed))) return 3;
    return typed.length >= LEAST_INSIDE && name.includes(typed) ? 4 : null;
  });
  return found.map(([, name]) => name);
}

/** The name of the state that a text names in full, by its code or by another name. */
export function cleanState(text: unknown): string | null {
  const typed = typeof text === 'string' ? fold(text) : '';
  if (!typed) return null;
  const named = (code: string, name: string) => [name, code, ...(STATE_ALIASES[code] ?? [])].some((known) => fold(known) === typed);
  return INDIAN_STATES.find(([code, name]) => named(code, name))?.[1] ?? null;
}

export function citySuggestions(text: string, state: string | null, limit = 8): CitySuggestions {
  const typed = text.trim();
  const hits = searchCities(typed, { state, limit });
  const exact = hits.some(({ city }) => city.toLowerCase() === typed.toLowerCase());
  return { hits, exact, offerTyped: !exact && typed.length >= LEAST_TYPED };
}

/** Whoever has moved finds the new city too: what the chosen state lacks is looked for in the others. */
export function cityChoices(text: string, state: string | null): CitySuggestions {
  const here = citySuggestions(text, state);
  return here.hits.length > 0 ? here : citySuggestions(text, null);
}

export const stateSuggestions = (text: string, limit = 12): string[] => searchStates(text, limit);

/** The state of a city, when only one has a city of that name. */
export function stateForCity(text: string): string | null {
  const typed = fold(text);
  if (typed.length < LEAST_TYPED) return null;
  const named = searchCities(text, { limit: 20 }).filter(({ city, aliases }) => [city, ...aliases].some((name) => fold(name) === typed));
  const states = new Set(named.map(({ state }) => state));
  return states.size === 1 ? [...states][0]! : null;
}

/** "pune" becomes Pune; names that the list lacks, and other names for its cities, stay as they were typed. */
export function spelledCity(text: string): string {
  const typed = text.trim().toLowerCase();
  return indiaPlaces().find(({ city }) => city.toLowerCase() === typed)?.city ?? text;
}

export const showCityList = (open: boolean, { hits, offerTyped }: CitySuggestions): boolean =>
  open && (hits.length > 0 || offerTyped);

/** What remains of the city when another state is picked: a listed city of elsewhere goes, any other name stays. */
export function cityInState(city: string, state: string): string {
  const typed = city.trim().toLowerCase();
  const isHere = searchCities(city, { state, limit: 1 })[0]?.city.toLowerCase() === typed;
  const isElsewhere = indiaPlaces().some((place) => place.city.toLowerCase() === typed);
  return isHere || !isElsewhere ? city : '';
}
