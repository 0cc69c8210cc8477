/*
 * Runs the place search and the language lists on their real data. Many expectations name cities
 * or states outright, so editing the data or its order can break them with no change in the logic.
 */
import { cleanLanguages, voiceLangFor } from './languages';
import {
  cityChoices,
  cityInState,
  citySuggestions,
  cleanState,
  indiaPlaces,
  INDIAN_STATES,
  searchCities,
  searchStates,
  showCityList,
  spelledCity,
  stateForCity,
} from './places';

const cities = (query: string, state?: string) => searchCities(query, { state }).map(({ city }) => city);

test('every city lies in a state, and every state has one', () => {
  // Entries with an unknown state code are dropped while the list is built, so equal counts mean
  // that no state is left without a city.
  expect(new Set(indiaPlaces().map(({ state }) => state)).size).toBe(INDIAN_STATES.length);
  expect(INDIAN_STATES).toHaveLength(36);
});

// "Madras" shares no beginning with Chennai and has to come from the aliases. "vasai virar" and
// "Vasai-Virar" both fold to "vasaivirar", an exact match.
test.each([
  ['HYD', 'Hyderabad'],
  ['bangalore', 'Bengaluru'],
  ['Madras', 'Chennai'],
  ['pu', 'Pune'],
  ['navi', 'Navi Mumbai'],
  ['vasai virar', 'Vasai-Virar'],
])('%s finds %s first', (query, city) => {
  expect(cities(query)[0]).toBe(city);
});

test('what a search leaves out', () => {
  // "!?" folds to nothing and counts as an empty search, which finds no city unless a state is
  // given.
  expect([cities(''), cities('!?'), cities('zz')]).toEqual([[], [], []]);
  // Two letters match at the start of a name or word; a match in the middle takes three, hence
  // "umb".
  expect(cities('um')).not.toContain('Mumbai');
  expect(cities('umb')).toContain('Mumbai');
  expect(cities('', 'Goa')).toEqual(['Panaji', 'Margao', 'Vasco da Gama', 'Mapusa', 'Ponda']);
  expect(cities('pune', 'Goa')).toEqual([]);
});

test('states by code, old name and part of the name', () => {
  // "pradesh" starts a later word in several names; equal ranks keep the list's order, which puts
  // Andhra Pradesh first.
  expect(['TN', 'Orissa', 'Bengal', 'nadu', 'pradesh'].map((text) => searchStates(text)[0])).toEqual(
    ['Tamil Nadu', 'Odisha', 'West Bengal', 'Tamil Nadu', 'Andhra Pradesh'], // prettier-ignore
  );
  expect(searchStates('', 12)).toHaveLength(12);
  expect(['Kerala', ' tamil  nadu', 'orissa', 'Atlantis', '', null].map(cleanState)).toEqual(
    ['Kerala', 'Tamil Nadu', 'Odisha', null, null, null], // prettier-ignore
  );
});

test('typed names can be taken as they are', () => {
  expect(['pune ', 'navi mumbai', 'Bombay', 'my village'].map(spelledCity)).toEqual(['Pune', 'Navi Mumbai', 'Bombay', 'my village']);
  expect(citySuggestions(' pune ', null)).toMatchObject({ exact: true, offerTyped: false });
  const old = citySuggestions('Bombay', null);
  // exact compares with the city's main name, so an alias finds Mumbai and can still be taken as
  // typed.
  expect([old.hits[0]!.city, old.offerTyped]).toEqual(['Mumbai', true]);
  // "x" is too short to be offered as typed, so hits alone decide. "--" has no hits but is two
  // characters long, enough to open the list.
  expect([citySuggestions('x', null), citySuggestions('--', null)].map((found) => showCityList(true, found))).toEqual([
    searchCities('x').length > 0,
    true,
  ]);
});

test('a city tells its state when there is one of that name', () => {
  // null covers a name shared by several states, a text under two letters and a name that is not
  // listed.
  expect(['Calicut', 'Aurangabad', 'P', 'Nowhere'].map(stateForCity)).toEqual(['Kerala', null, null, null]);
});

test('a city outside the chosen state is found when the state has none like it', () => {
  const offered = (text: string) => cityChoices(text, 'Maharashtra').hits.map(({ city, state }) => `${city}, ${state}`);
  // No city in Maharashtra matches "HYD", so the search widens to all states; "pune" has a hit
  // there and stays inside.
  expect([offered('HYD'), offered('pune')]).toEqual([['Hyderabad, Telangana'], ['Pune, Maharashtra']]);
});

test('picking a state keeps the city that lies there, and one that no list has', () => {
  expect([cityInState('pune', 'Maharashtra'), cityInState('Pune', 'Goa'), cityInState('Chikhli Gaon', 'Goa')]).toEqual(
    ['pune', '', 'Chikhli Gaon'], // prettier-ignore
  );
});

test('languages', () => {
  // The result follows the order of PROFILE_LANGUAGES, not of the input, and a bare string is no
  // list.
  expect([cleanLanguages(['ta', 'klingon', 'en']), cleanLanguages('en')]).toEqual([['en', 'ta'], []]);
  expect([voiceLangFor(['en', 'te']), voiceLangFor(['en', 'hi']), voiceLangFor(['ml'])]).toEqual(['te', 'hi', null]);
});
