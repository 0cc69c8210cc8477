/*
 * Checks `istWhen` where the shift of five and a half hours crosses noon, midnight or the year's
 * end.
 */
import { istWhen } from './indiaClock';

test.each([
  ['2026-03-05T13:35:00Z', '5 Mar, 7:05 PM'],
  ['2026-12-31T18:30:00.000Z', '1 Jan, 12:00 AM'],
  ['2026-03-05T06:29:00Z', '5 Mar, 11:59 AM'],
  ['2026-03-05T06:30:00Z', '5 Mar, 12:00 PM'],
  ['soon', ''],
])('%s begins at %s', (iso, shown) => expect(istWhen(iso)).toBe(shown));
