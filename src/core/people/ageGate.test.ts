/*
 * Checks birth dates against a fixed day, then the two stored age flags that follow from them. The
 * flag tests count back from the real day in India, because syncAgeGates takes no date of its own.
 */
import { storage } from '@/platform/storage';
import { confirmCouplesAge, couplesAgeOk, isMinor, resetMinorFlag, syncAgeGates } from './ageGate';
import { ageOn, birthYearOptions, checkBirthDate, formatBirthDate, todayInIndia } from './birthDate';

const today = { y: 2026, m: 3, d: 15 };
/**
 * The first of January has come on whatever day the test runs, so the age is exactly that number
 * of years.
 */
const yearsAgo = (years: number) => `${todayInIndia().y - years}-01-01`;

test.each([
  ['2001-02-29', 'format'],
  ['2001-3-5', 'format'],
  ['1899-12-31', 'range'],
  ['2026-03-16', 'future'],
  ['2013-03-16', 'too_young'],
])('%s is refused: %s', (text, code) => {
  expect(checkBirthDate(text, today)).toMatchObject({ ok: false, code });
});

test('ages change at midnight in India', () => {
  // 20:00 UTC on 14 March is 01:30 on the 15th in India; the month counts from 0 here.
  expect(todayInIndia(Date.UTC(2026, 2, 14, 20))).toEqual(today);
  expect(checkBirthDate(' 2013-03-15 ', today)).toMatchObject({ ok: true, iso: '2013-03-15', age: 13, adult: false });
  // Born on 29 February, they turn 18 on 1 March in a common year.
  const leapling = { y: 2008, m: 2, d: 29 };
  expect(ageOn(leapling, { y: 2026, m: 2, d: 28 })).toBe(17);
  expect(ageOn(leapling, { y: 2026, m: 3, d: 1 })).toBe(18);
  expect(formatBirthDate('2001-03-05')).toBe('05-Mar-2001');
  const years = birthYearOptions(today);
  expect([years.length, years[0], years.at(-1)]).toEqual([88, 2013, 1926]);
});

test('the birth date opens and shuts the gates, and the own word counts only without one', () => {
  storage.clear();
  for (const unusable of [null, '', yearsAgo(12), 'soon']) syncAgeGates(unusable);
  expect([isMinor(), couplesAgeOk()]).toEqual([false, false]);
  confirmCouplesAge();
  expect(couplesAgeOk()).toBe(true);

  syncAgeGates(yearsAgo(16));
  confirmCouplesAge();
  expect([isMinor(), couplesAgeOk()]).toEqual([true, false]);
  // The 16-year-old's date had also erased the earlier word, so lifting the minor flag alone
  // doesn't open the gate.
  resetMinorFlag();
  expect([isMinor(), couplesAgeOk()]).toEqual([false, false]);

  syncAgeGates(yearsAgo(30));
  expect([isMinor(), couplesAgeOk()]).toEqual([false, true]);
});
