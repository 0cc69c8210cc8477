/*
 * Pins down how typed college names are matched with known ones, from the words up. The first
 * tests check the keys that names and cities are reduced to. The last table runs
 * findCollegeMatches over two made-up colleges that share one telling word, so a changed weight or
 * threshold shows up in its scores.
 */
import { levenshtein } from '@/core/levenshtein';
import { findCollegeMatches } from './collegeMatches';
import { cityKey, collegeKey, normaliseCollegeName } from './collegeWords';

test.each([
  ['Indian Institute of Technology, Hyderabad', 'hyderabad iit'],
  ['IITH', 'hyderabad iit'],
  ['IITB', 'iit mumbai'],
  ['University College of Engineering, Osmania University', 'osmania uce'],
  ['UCEOU', 'osmania uce'],
  ['Universty of Hyderabad', 'hyderabad'],
  ["St. Mary's College for Women", 'marys st'],
  ['College of Engineering', ''],
])('%s is known as "%s"', (name, key) => expect(collegeKey(name)).toBe(key));

test('cities, plain names and spelling mistakes', () => {
  // Navi Mumbai stays itself because an alias is looked up for the whole city, not word by word.
  expect(['Secunderabad', 'Hyd', 'Navi Mumbai', null].map(cityKey)).toEqual(['hyderabad', 'hyderabad', 'navi mumbai', '']);
  expect(normaliseCollegeName('Indian Institute of Technology, Hyderabad', false)).toEqual(['indian', 'hyderabad']);
  expect([levenshtein('', 'abc'), levenshtein('kitten', 'sitting'), levenshtein('chai', 'chai')]).toEqual([3, 3, 0]);
});

const known = [
  { slug: 'git', name: 'Greenfield Institute of Technology', short_code: 'GFIT', city: 'Pune' },
  { slug: 'gca', name: 'Greenfield College of Arts', short_code: 'GCA', city: 'Pune' },
];
// Greenfield against greenfield arts gives 2 × 1 / 3 = 0.67. For Mumbai the full score of git
// falls to 0.6 and just gets in, while gca drops to 0.4 and is left out. Greenfeild is two edits
// away, one more than a long word may have.
test.each([
  [{ name: 'Greenfield', city: 'Pune' }, 'git name', ['gca 0.67']],
  [{ name: 'Greenfield', city: 'Mumbai' }, null, ['git 0.6']],
  [{ name: 'G.F.I.T.' }, 'git short_code', []],
  [{ name: 'Greenfeld Institute of Technology', city: 'Pune' }, null, ['git 0.95', 'gca 0.67']],
  [{ name: 'Greenfeild Institute of Technology', city: 'Pune' }, null, []],
  [{ name: 'x', short_code: 'GFIT1' }, null, ['git 0.8']],
  [{ name: 'Greenfield Arts and Science College', city: 'Pune' }, 'gca name', ['git 0.67']],
  [{ name: 'College of Engineering' }, null, []],
])('%j finds %s and %j', (proposal, exact, similar) => {
  const found = findCollegeMatches(proposal, known);
  expect(found.exact && `${found.exact.slug} ${found.exact.reason}`).toBe(exact);
  expect(found.similar.map(({ slug, score }) => `${slug} ${score}`)).toEqual(similar);
});
