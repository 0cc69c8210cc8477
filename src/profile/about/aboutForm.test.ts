/*
 * Checks the pure functions behind the about form: what counts as a change, what is sent, which
 * problem is named, and how an edited form takes in a newer profile. Most cases start from one
 * saved profile and lay a partial edit over it.
 */
import { toMe } from '@/core/records/profile';
import { formFollows } from '../formFollows';
import { type AboutForm, aboutDiffers, aboutFromMe, aboutPatch, aboutProblem } from './aboutForm';

const me = toMe({ id: 'u', birth_date: '2001-06-11', languages: ['en', 'hi'], city: 'Pune', state: 'MH', gender: 'female' });
const saved = aboutFromMe(me);

test('what differs is sent, also when it was emptied', () => {
  expect(saved.state).toBe('Maharashtra');
  // The second row shows that the two functions judge apart: another order of languages and a
  // trailing space are no difference, yet the patch carries the new order and the trimmed city.
  const cases: [Partial<AboutForm>, differs: boolean, sent: object][] = [
    [{}, false, { state: 'Maharashtra', languages: ['en', 'hi'], city: 'Pune' }],
    [{ languages: ['hi', 'en'], city: 'Pune ' }, false, { state: 'Maharashtra', languages: ['hi', 'en'], city: 'Pune' }],
    [{ languages: [], city: '', state: null }, true, { state: null, languages: [], city: '' }],
    [{ gender: 'other', birth: { d: 1, m: 2, y: 2000 } }, true, { gender: 'other', birthDate: '2000-02-01' }],
  ];
  for (const [edit, differs, sent] of cases) {
    const form = { ...saved, ...edit };
    // objectContaining checks only the keys a row names, so the patch may hold more.
    expect([aboutDiffers(me, form), aboutPatch(me, form)]).toEqual([differs, expect.objectContaining(sent)]);
  }
  // With nothing saved and nothing entered, only the state is left in the patch, as it is put
  // there without a condition.
  const nobody = toMe({ id: 'u' });
  expect(aboutPatch(nobody, aboutFromMe(nobody))).toEqual({ state: null });
});

test('a profile that arrives late keeps what was changed elsewhere, and what the user has edited', () => {
  const newer = { ...me, city: 'Goa', languages: ['ta'] };
  // The languages differ from the saved ones, so the edit stays; the city was untouched, so it
  // moves on to Goa.
  const form = formFollows({ ...saved, languages: ['en'] }, saved, aboutFromMe(newer));
  expect(aboutPatch(newer, form)).toMatchObject({ city: 'Goa', languages: ['en'] });
});

test('what can not be saved yet', () => {
  const problem = (edit: Partial<AboutForm>) => aboutProblem({ ...saved, ...edit })?.[0] ?? null;
  expect(problem({})).toBeNull();
  expect(problem({ birth: { d: 1, m: null, y: null } })).toBe('Pick day, month and year for your birthday.');
  expect(problem({ birth: { d: 1, m: 1, y: new Date().getFullYear() - 5 } })).toMatch(/^Quipzy is for 13 and up/);
  expect(problem({ city: ' P' })).toBe('City looks too short.');
});
