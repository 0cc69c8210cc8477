/*
 * Checks the way from a raw server answer to what a page shows. The fixtures pass through
 * toCredits first, so its defaults are tested together with the sorting and dividing of the model.
 * The last test also calls the small label helpers directly.
 */
import { toCredits } from './credits';
import { creditLabel, creditsModel, metaLine, runtimeLabel } from './creditsModel';

/**
 * The rest is spread last, so a case can override the type or add an order.
 */
const credit = (id: string, role: string, rest: object = {}) => ({ id, slug: id, name: id, type: 'person', role, ...rest });
const names = (list: readonly { name: string }[]) => list.map(({ name }) => name).join(' ');

/**
 * Orders differ from list positions so that sorting shows: 'brand' with 6 must win over
 * 'late-brand' with 7, though it stands after it. The entry with an empty type becomes 'other' and
 * so is no person, and the one without a slug is dropped.
 */
const CREDITS = [
  credit('actor', 'Actor', { order: 0, credit: 'The umbrella' }),
  credit('film', 'Other', { type: 'movie', order: 1 }),
  credit('composer', 'Music', { order: 9 }),
  credit('director', 'Director', { order: 8 }),
  credit('late-brand', 'Brand', { type: 'brand', order: 7 }),
  credit('brand', 'Brand', { type: 'brand', order: 6 }),
  credit('founder', 'Founder', { order: 5, credit: 'Since 1998' }),
  credit('nobody', '', { type: '' }),
  { id: 'x', name: 'No slug' },
];

test.each([
  ['movie', { cast: 'director composer actor founder', highlight: 'director composer' }],
  ['song', { artists: 'actor founder director composer', fromMovie: 'film' }],
  ['product', { brand: 'brand', founders: 'founder' }],
  ['brand', { founders: 'founder', products: 'tin', knownFor: 'shop' }],
  ['college', { knownFor: 'tin shop' }],
])('a %s shows its own kinds of credits', (type, expected) => {
  // The second 'tin' repeats an id and must vanish. The first one wins, which keeps it a product.
  const known_for = [credit('tin', 'Brand', { type: 'product' }), credit('shop', 'Brand', { type: 'brand' }), credit('tin', 'Other')];
  const { sections } = creditsModel(type, toCredits({ credits: CREDITS, known_for: type in { brand: 1, college: 1 } ? known_for : [] }));
  // Lists, single credits and null are all flattened to names and empty sections left out, so
  // toEqual also fails when a type shows a section it should not have.
  const shown = Object.entries(sections).flatMap(([key, found]) => {
    const text = names([found].flat().filter((each) => each !== null));
    return text ? [[key, text]] : [];
  });
  expect(Object.fromEntries(shown)).toEqual(expected);
});

test('a person shows who they are, and only pictures that are safe to load', () => {
  const known_for = [credit('a', 'Actor', { image_url: 'http://a.in/p' }), credit('b', 'Music'), credit('c', 'Brand'), credit('d', 'Writer'), credit('e', 'Singer')];
  const data = toCredits({ details: { person_role: 'actor', year: '2023', runtime_min: 90 }, known_for });
  expect(data.known_for[0]!.image_url).toBeNull();
  // The person's own role and the Actor credit fold into one chip, Brand is left out, and Singer
  // falls beyond the limit of three.
  expect(creditsModel('person', data)).toMatchObject({ chips: ['Actor', 'Music director', 'Writer'], meta: null, empty: false });
  expect(creditsModel('person', toCredits(null)).empty).toBe(true);
});

test('facts and roles in words', () => {
  expect([0, 45, 60, 61, 135].map(runtimeLabel)).toEqual([null, '45m', '1h', '1h 1m', '2h 15m']);
  expect([metaLine({ year: 2023, runtime_min: 135 }), metaLine({ year: null, runtime_min: null })]).toEqual(['2023 · 2h 15m', null]);
  const { credits } = toCredits({ credits: CREDITS });
  expect(credits.map(creditLabel)).toEqual(['The umbrella', 'Other', 'Music Director', 'Director', 'Brand', 'Brand', 'Founder', 'Other']);
});
