/*
 * Checks phases, countdowns and sentences of a product's draw against one fixed moment, NOW. Each
 * drop goes through the real parser, so the defaults that parser fills in count too: the 10-entry
 * cap in the expected texts is never set here. Tests change only the fields they are about and
 * compare whole strings, so a changed word or separator fails them.
 */
import { parseProductDrop, type ProductDrop } from '@/core/records/productDrop';
import { buyLine, entriesFor, fomoLine, footerLine, goalFraction, howLine, istDate, mineLine, msLeft, phaseOf, progressLine, shortCountdown, tickMs } from './productDropRules';

const NOW = Date.parse('2026-03-05T12:00:00Z');
const HOUR = 3_600_000;
const inHours = (hours: number) => new Date(NOW + hours * HOUR).toISOString();
/**
 * Live from an hour before NOW to an hour after it, with room for three more entries. The merge is
 * shallow: passing mine or prize replaces that whole object.
 */
const drop = (more: object = {}): ProductDrop =>
  parseProductDrop({ giveawayId: 'g', status: 'live', prize: { title: 'hoodie' }, mine: { room: 3 }, startsAt: inHours(-1), endsAt: inHours(1), ...more })!;

// The first row has the clock overrule a server that still says upcoming. Empty times parse to
// NaN, which compares as neither before the start nor past the end, so that drop is live.
test.each([
  [{ status: 'upcoming' }, 'live'],
  [{ startsAt: inHours(0.5) }, 'upcoming'],
  [{ endsAt: inHours(0) }, 'closed'],
  [{ startsAt: '', endsAt: '' }, 'live'],
  [{ status: 'claimed', startsAt: inHours(5) }, 'drawn'],
])('a drop with %j is %s', (times, phase) => expect(phaseOf(drop(times), NOW)).toBe(phase));

// Exactly 24 hours left still counts as the last day. The draw at 13:35 UTC reads 7:05 PM, as
// India is five and a half hours ahead.
test.each([
  [{}, 'Final hour · entries close in 1h 00m'],
  [{ endsAt: inHours(24) }, 'Last day to enter · closes in 1d 0h'],
  [{ endsAt: inHours(49) }, "Don't miss it · entries close in 2d 1h"],
  [{ startsAt: inHours(0.5), endsAt: inHours(9) }, 'Opens in 30m 00s'],
  [{ status: 'closed', drawAt: '2026-03-05T13:35:00Z' }, 'Entries closed · Draw on 5 Mar, 7:05 PM'],
  [{ status: 'drawn' }, 'Winner picked, verifying'],
])('its clock with %j', (more, line) => expect(fomoLine(drop(more), NOW)).toBe(line));

test('countdowns and Indian dates', () => {
  expect([90_061_000, 3_725_000, 65_000, 9000, -5].map(shortCountdown)).toEqual(['1d 1h', '1h 02m', '1m 05s', '9s', '0s']);
  // The quick beat includes the full hour itself; one millisecond more, or nothing left, gives the
  // slow one.
  expect([HOUR, HOUR + 1, 0].map(tickMs)).toEqual([1000, 30_000, 30_000]);
  // 18:30 UTC is midnight in India, so the date moves on to 6 March.
  expect(['2026-03-05T18:30:00Z', '2026-03-05T06:30:00Z', 'x', null].map(istDate)).toEqual(['6 Mar, 12:00 AM', '5 Mar, 12:00 PM', 'soon', 'soon']);
  expect([msLeft(null, NOW), msLeft(inHours(-1), NOW), msLeft(inHours(1), NOW)]).toEqual([0, 0, HOUR]);
});

test('what a purchase earns', () => {
  const two = drop({ entriesPerItem: 2, mine: { room: 5 } });
  // Three items at 2 entries each make 6, cut to the room of 5; a quantity of 0 counts as one item
  // and earns 2.
  expect([entriesFor(two, 3), entriesFor(two, 0)]).toEqual([5, 2]);
  expect(buyLine(two, 2, NOW)).toBe('Buy 2 = 4 entries to win a hoodie');
  expect(buyLine(drop({ prize: { title: 'Umbrella' } }), 1, NOW)).toBe('Buy this = 1 entry to win an Umbrella');
  expect(buyLine(drop({ mine: { room: 0 }, prize: { title: '3 tees' } }), 1, NOW)).toBe("You're at the 10-entry cap for 3 tees");
  expect(buyLine(drop({ status: 'drawn', prize: { title: 'Anklet' } }), 1, NOW)).toBe('Lucky draw for an Anklet');
  expect([footerLine(drop(), 1, NOW), footerLine(drop({ status: 'closed' }), 1, NOW), footerLine(null, 1, NOW)]).toEqual(['+1 entry for hoodie', null, null]);
  expect(howLine(drop({ entriesPerItem: 2, entryMode: 'purchase_or_free' }))).toBe('Buy this to enter · 2 entries per item · max 10 per person · or enter free');
  expect([mineLine(0), mineLine(1)]).toEqual(['You have no entries yet', 'You have 1 entry']);
});

test('how it is going', () => {
  const progress = (more: object) => drop({ progress: more }).progress;
  expect(progressLine(progress({ entrants: 1, totalEntries: 1, unitsSold: 1, goal: 100 }))).toBe('1 person in · 1 entry · 1 of 100 sold');
  expect(progressLine(progress({ entrants: 12_500, totalEntries: 20_000, unitsSold: 3 }))).toBe('12,500 people in · 20,000 entries · 3 sold');
  expect([progressLine(progress({ goal: 50 })), progressLine(progress({}))]).toEqual(['0 of 50 sold · be the first in', 'No entries yet · be the first in']);
  // 80 sold of 50 would be 1.6 and is held at 1; without a goal there is no fraction.
  expect([{ unitsSold: 80, goal: 50 }, { unitsSold: 1 }].map((raw) => goalFraction(progress(raw)))).toEqual([1, null]);
});
