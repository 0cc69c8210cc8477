/*
 * Feeds small hand-made records in TMDB's shape to the mappers and checks which entries survive,
 * in what order and under which role. The later tests cover the helpers that merge credits, plan
 * links and shorten long texts.
 */
import { dedupeCredits, mapTmdbPerson, mapTmdbSearch, mapTmdbTitle, personRoleFor, planPeopleLinks } from './tmdb';
import { trimOverview } from './tmdbText';

const person = (id: number, rest: object = {}) => ({ id, name: `P${id}`, ...rest });
const ids = (list: readonly { tmdb_id: number }[]) => list.map(({ tmdb_id }) => tmdb_id);

test('a film keeps its leading cast, and of its crew those who count', () => {
  // The orders run backwards from 49 to 0, so person 50 must come out first.
  const cast = Array.from({ length: 50 }, (_, i) => person(i + 1, { order: 49 - i, character: ' The\n uncle ' }));
  // 64 is one director too many and 72 one writer too many. 61 earns two roles, and 71 counts as a
  // writer only through the nested jobs.
  const crew = [
    ...[61, 62, 63, 64].map((id) => person(id, { job: 'Director' })),
    person(61, { job: 'Story' }),
    person(71, { job: 'Gaffer', jobs: [{ job: 'Dialogue' }] }),
    person(72, { job: 'Writer' }),
    person(73, { job: 'Gaffer' }),
  ];
  const raw = { id: 1, title: ' Rain ', original_title: 'Rain', release_date: '2024-07-01', runtime: 0, imdb_id: 'tt123', credits: { cast, crew } };
  const film = mapTmdbTitle(raw, 'movie', 60)!;
  // An original title equal to the name, a runtime of 0 and an id with only three digits all count
  // as missing.
  expect(film).toMatchObject({ name: 'Rain', original_title: null, year: 2024, runtime_min: null, imdb_id: null });
  // The call asks for 60, but the cast stops at 40.
  expect([film.cast.length, film.cast[0]]).toEqual([40, expect.objectContaining({ tmdb_id: 50, credit: 'The uncle', role: 'Actor' })]);
  // An order is 1000, plus 10 for each rule before, plus the crew kept so far. Writers are the
  // third rule and follow three directors, so they begin at 1000 + 20 + 3.
  expect(film.crew.map(({ tmdb_id, role, order }) => [tmdb_id, role, order])).toEqual([
    [61, 'Director', 1000], [62, 'Director', 1001], [63, 'Director', 1002], [61, 'Writer', 1023], [71, 'Writer', 1024],
  ]);
  // The two unusable rows lead the list. The default cut to 12 comes before they are dropped, so
  // 10 remain.
  const nameless = [{ id: 1 }, { name: 'No id' }, ...cast];
  expect(mapTmdbTitle({ id: 1, title: 'Rain', credits: { cast: nameless.map((each, order) => ({ ...each, order })) } }, 'movie')!.cast).toHaveLength(10);
  expect(mapTmdbTitle({ id: '1', title: 'Rain' }, 'movie')).toBeNull();
});

test('a series has creators, and roles in place of characters', () => {
  const aggregate_credits = { cast: [person(1, { roles: [{ character: 'Warden' }] })] };
  const series = mapTmdbTitle({ id: 2, name: 'Room', created_by: [person(9)], episode_run_time: [42], aggregate_credits }, 'tv')!;
  expect(series).toMatchObject({ runtime_min: 42, cast: [{ credit: 'Warden' }], crew: [{ tmdb_id: 9, role: 'Creator' }] });
});

test('people and search results', () => {
  expect(mapTmdbPerson(person(3, { known_for_department: 'Sound', external_ids: { imdb_id: 'nm1234567' } }))).toMatchObject({ person_role: 'music_director', imdb_id: 'nm1234567' });
  expect(mapTmdbPerson({ id: 3, name: ' ' })).toBeNull();
  const results = [person(1, { media_type: 'person', known_for: [{ title: 'A' }, {}, { name: 'B' }] }), { id: 2, title: 'C', media_type: 'movie', release_date: '1994' }, person(3, { media_type: 'company' })];
  expect(mapTmdbSearch({ results })).toMatchObject([{ known_for: 'A, B', year: null }, { name: 'C', year: 1994, known_for: null }]);
  // Singer wins over the department, but the department wins over Actor.
  expect([personRoleFor('Acting', 'Singer'), personRoleFor('Sound', 'Actor'), personRoleFor(null, 'Writer'), personRoleFor(null, 'Brand')]).toEqual(['singer', 'music_director', 'writer', 'other']);
});

test('everybody is linked once, and credited once a role', () => {
  // Person 7 may be both Actor and Director but not Actor twice. ' Anu ' and 'anu' are one name,
  // 'Hero' is no known role, and the last entry names nobody.
  const list = [
    { role: 'Actor', tmdb_id: 7 }, { role: 'Director', tmdb_id: 7 }, { role: 'Actor', tmdb_id: 7, name: 'Again' },
    { role: 'Actor', name: ' Anu ' }, { role: 'Actor', name: 'anu' }, { role: 'Hero', name: 'Anu' }, { role: 'Actor' },
  ];
  expect(dedupeCredits(list).map(({ role, order }) => [role, order])).toEqual([['Actor', 0], ['Director', 1], ['Actor', 2]]);
  const plan = planPeopleLinks([{ tmdb_id: 1 }, { tmdb_id: 2 }, { tmdb_id: 1 }, { tmdb_id: 2 }], [{ tmdb_id: 2, id: 'b' }]);
  expect([ids(plan.link), plan.create]).toEqual([[2], [1]]);
});

test('a long text ends with a sentence, else with a word', () => {
  // Makes 400 characters with a full stop and a space at mark, and one more space at the second
  // position.
  const text = (mark: number, space: number) => Array.from({ length: 400 }, (_, i) => (i === mark ? '.' : i === mark + 1 || i === space ? ' ' : 'a')).join('');
  // Half of the limit of 300 is 150. A full stop at 200 is late enough to end the text; one at 100
  // is not, so the space at 290 decides. With that space at 120, the text is cut to 299 letters
  // and an ellipsis.
  expect(trimOverview(text(200, 290))).toHaveLength(201);
  expect(trimOverview(text(100, 290))).toBe(`${text(100, 290).slice(0, 290)}…`);
  expect(trimOverview(text(100, 120))).toHaveLength(300);
  expect([trimOverview(' a \n b '), trimOverview(7)]).toEqual(['a b', null]);
});
