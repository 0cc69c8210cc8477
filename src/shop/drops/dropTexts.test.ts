/*
 * Pins down the wording and list order from dropTexts with exact strings and fixed times. One
 * table runs miniDropStatus over its kinds, with a clock that still ticks and one that has run
 * out; the later tests cover number formats, the rules text and how dropLists sorts drops by the
 * clock.
 */
import { closedHint, countdownText, dropLists, miniDropStatus, pct, rulesText } from './dropTexts';

const drop = { status: 'live' as const, i_won: false, winner_username: null, my_entries: 3 };
const [ticking, done] = [{ done: false, label: '02:05:00' }, { done: true, label: '00:00:00' }];

test.each([
  ['live', { my_entries: 1 }, ticking, '1 entry · ends in 02:05:00'],
  ['live', {}, done, '3 entries · entries closed'],
  ['upcoming', {}, ticking, 'Opens in 02:05:00'],
  ['upcoming', {}, done, 'Opening now'],
  ['past', { i_won: true, winner_username: 'zoya' }, done, 'You won! Check your inbox.'],
  ['past', { winner_username: 'zoya' }, done, 'Winner: @zoya'],
  ['past', { status: 'closed' }, done, 'Entries closed · drawing soon'],
  ['past', { status: 'drawn' }, done, 'Winner drawn'],
] as const)('a %s drop with %j', (kind, more, clock, line) => expect(miniDropStatus({ ...drop, ...more }, kind, clock)).toBe(line));

test('numbers and rules in words', () => {
  // 0.0004 is above zero but would round to 0.0%, so it reads <0.1%; from 0.1 on the decimal goes.
  expect([0, 0.0004, 0.001, 0.05, 0.1, 0.756].map(pct)).toEqual(['0%', '<0.1%', '0.1%', '5.0%', '10%', '76%']);
  expect([86_430_000, 59_000, -1].map(countdownText)).toEqual(['1d 00h 00m', '00:00:59', '00:00:00']);
  expect(closedHint({ ...drop, status: 'closed', i_won: true })).toBe('Entries are closed. Winner announced soon.');
  expect(rulesText('  ', { referral_bonus_cap: 10, max_entries_per_user: 50 })).toMatch(/^No purchase[^]*\n\nReferral bonus capped at 10 entries\. Max 50 entries per person\.$/);
});

test('drops move between the lists by the clock', () => {
  const at = (status: 'live' | 'closed' | 'drawn', start: number, end: number) => ({ status, starts_at: new Date(start).toISOString(), ends_at: new Date(end).toISOString() });
  const [later, next, open, over, drawn] = [at('closed', 90, 99), at('closed', 60, 99), at('live', 0, 55), at('live', 0, 50), at('drawn', 0, 10)];
  // At 50 the drop that ends at 50 is already past, and the past runs backwards by end: 50, then
  // 10.
  expect(dropLists([later, next, open, over, drawn], 50)).toEqual({ live: [open], upcoming: [next, later], past: [over, drawn] });
  // A start at 60 lies after the asking at 50, so the drop stays upcoming; without the last
  // argument asked equals now, and 60 > 60 fails.
  expect([dropLists([next], 60, 50).upcoming, dropLists([next], 60).past]).toEqual([[next], [next]]);
});
