/*
 * Checks crest letters and college search against the real built-in list, so a new or moved
 * college can change the expected codes.
 */
import { COLLEGES, crestFor, searchColleges } from './colleges';

test.each([
  ['charminar-bridge-institute-of-technology', 'whatever', 'CBIT'],
  ['no-such-college', 'Rainy Day (Autonomous) College', 'RD'],
  ['', 'poha', 'P'],
  ['', '१२३', '?'],
])('the crest of %s, %s is %s', (slug, name, letters) => expect(crestFor(slug, name)).toBe(letters));

test('searching puts short codes first and keeps to the city', () => {
  const found = (...asked: Parameters<typeof searchColleges>) => searchColleges(...asked).map(({ short_code }) => short_code);
  // Trimmed to 'li', the query matches LIH by its code, then 'Marine Lines' and 'Tram Line' by
  // name.
  expect(found(' LI ')).toEqual(['LIH', 'MLC', 'TLC']);
  expect(found('', 'PUNE')).toEqual(['SCP', 'MTE', 'DGD']);
  expect(found('cbit', 'Pune')).toEqual([]);
  expect(searchColleges('')).toEqual(COLLEGES);
  expect(found('college', null, 2)).toEqual(['SCP', 'MLC']);
});
