/*
 * Checks which numbers have a mirror, and that incomplete or unknown data from the server turns
 * into a well-formed room.
 */
import { mirrorOf, toTambola } from './tambolaView';

// 19 would give 91 and 89 would give 98, both above 90; 20 ends in 0, and 11 and 22 mirror
// themselves.
test.each([[12, 21], [21, 12], [13, 31], [19, null], [20, null], [22, null], [11, null], [89, null], [90, null]])(
  'the mirror of %d is %s',
  (n, mirror) => expect(mirrorOf(n)).toBe(mirror),
);

const row = [1, 0, 20, 0, 41, 0, 63, 0, 80];
test.each([
  ['three rows of nine', [row, row, row], [row, row, row]],
  ['a row that is too long', [row, row, [...row, 7]], [row, row, row]],
  ['two rows', [row, row], null],
  ['a short row', [row, row, row.slice(1)], null],
  ['nothing', undefined, null],
])('a ticket of %s', (_, sent, ticket) => expect(toTambola({ ticket: sent }).ticket).toEqual(ticket));

test('what the phone does not know reads as something harmless', () => {
  // 2.5 is no count, so it becomes null, while 0 is a valid count and must survive.
  const prizes = [{ id: 'x', atCall: 2.5 }, { id: 'jodi', atCall: 0 }];
  expect(toTambola({ phase: 'odd', prizes, feed: [{ kind: 'odd' }] })).toMatchObject({
    phase: 'lobby',
    settings: { auto: true, intervalMs: 5000 },
    prizes: [{ id: 'early5', atCall: null }, { id: 'jodi', atCall: 0 }],
    feed: [{ kind: 'win', prize: 'early5' }],
  });
});
