/*
 * Pins how ages fall into bands, how a raw audience is cleaned, and which viewers a rule lets
 * through; one gender check follows. The fixed day keeps the ages in the tables from moving.
 */
import { ageBandFor, ageBandOfBirthDate, type AudienceRule, type AudienceViewer, cleanAudience, matchesAudience } from './ageRules';
import { cleanGender } from './gender';

const today = { y: 2026, m: 3, d: 15 };

test('age bands', () => {
  expect([NaN, '20', 12, 13, 17, 18, 25, 35, 130].map(ageBandFor)).toEqual(
    [null, null, null, '13-17', '13-17', '18-24', '25-34', '35+', '35+'], // prettier-ignore
  );
  // The first turns 18 tomorrow, the second today.
  expect(['2008-03-16', '2008-03-15', 'soon'].map((birth) => ageBandOfBirthDate(birth, today))).toEqual(['13-17', '18-24', null]);
});

// Five age bands give null because the limit of four counts before unknown names are sorted out,
// so '13-17' is not reached.
test.each<[unknown, AudienceRule | null]>([
  [{ languages: [' hi ', 'hi', 7, ''] }, { languages: ['hi'] }],
  [{ ageBands: ['teens', '13-17'], states: 'Kerala' }, { ageBands: ['13-17'] }],
  [{ ageBands: ['a', 'b', 'c', 'd', '13-17'] }, null],
  [{ cities: ['x'.repeat(50)] }, { cities: ['x'.repeat(40)] }],
  [[], null],
  [{}, null],
])('the audience in %j', (raw, rule) => {
  expect(cleanAudience(raw)).toEqual(rule);
});

// An empty list asks nothing, even of an unknown viewer. A viewer's stated band beats the birth
// date, and a viewer without either fails an age condition.
test.each<[AudienceViewer | null, AudienceRule | null, boolean]>([
  [null, null, true],
  [null, { cities: [] }, true],
  [null, { cities: ['Pune'] }, false],
  [{ city: ' pune ' }, { cities: ['Pune'] }, true],
  [{ state: 'kerala' }, { states: ['Kerala'] }, true],
  [{ state: 'Kerala ' }, { states: ['Kerala'] }, false],
  [{ languages: ['hi'] }, { languages: ['ta', 'hi'], ageBands: ['18-24'] }, false],
  [{ languages: ['hi'], birthDate: '2006-01-01' }, { languages: ['hi'], ageBands: ['18-24'] }, true],
  [{ ageBand: '35+', birthDate: '2006-01-01' }, { ageBands: ['18-24'] }, false],
])('%j is meant by %j: %s', (viewer, rule, meant) => {
  expect(matchesAudience(viewer, rule, today)).toBe(meant);
});

test('a gender is one of the four, or none', () => {
  expect([null, 'other', 'Male', undefined].map((value) => cleanGender(value).ok)).toEqual([true, true, false, false]);
});
