/*
 * Checks how a half-picked or complete birthday is judged and which part is asked for after a
 * pick. Ages are counted back from today's date in India, read once as the module loads, so the
 * expected verdicts are not tied to a fixed year.
 */
import { todayInIndia } from '@/core/people/birthDate';
import { birthdayStatus, EMPTY_BIRTH, partsFromIso, pickPart } from './birthday';

const { y, m, d } = todayInIndia();

test('a birthday and what is said of it', () => {
  expect(birthdayStatus({ d: 1, m: 2, y: null })).toMatchObject({ iso: null, ok: false, message: null });
  expect(birthdayStatus({ d: 1, m: 1, y: y - 30 })).toMatchObject({ iso: `${y - 30}-01-01`, ok: true, adult: true, message: null });
  expect(birthdayStatus({ d, m, y: y - 13 })).toMatchObject({ ok: true, adult: false, tone: 'info' });
  // 31 December thirteen years back is still ahead, so that person is twelve; on 31 December
  // itself the year moves on by one to keep them too young.
  expect(birthdayStatus({ d: 31, m: 12, y: y - 13 + (m === 12 && d === 31 ? 1 : 0) })).toMatchObject({
    ok: false,
    tone: 'error',
    message: expect.stringContaining('13th birthday'),
  });
  expect(birthdayStatus({ d: 31, m: 2, y: 2005 })).toMatchObject({ ok: false, message: 'Pick a real date (day, month and year).' });
});

test('picking goes on to what is missing', () => {
  const day = pickPart(EMPTY_BIRTH, 'd', 31);
  expect(day.next).toBe('m');
  const month = pickPart(day.parts, 'm', 2);
  expect(month).toEqual({ parts: { d: null, m: 2, y: null }, next: 'y' });
  expect(pickPart(month.parts, 'y', 2005).next).toBe('d');
  // February 2005 has 28 days, so a year picked last can take the 29th away again.
  expect(pickPart({ d: 29, m: 2, y: null }, 'y', 2005).parts.d).toBeNull();
  expect(pickPart({ d: 29, m: 2, y: null }, 'y', 2004)).toEqual({ parts: { d: 29, m: 2, y: 2004 }, next: null });
  expect([partsFromIso('2001-03-05'), partsFromIso('5 March')]).toEqual([{ y: 2001, m: 3, d: 5 }, EMPTY_BIRTH]);
});
