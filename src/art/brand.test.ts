/*
 * Checks the badge geometry, the mascot ids and the mood chosen for an error message.
 */
import { checkStroke, rosettePath } from './drawings/badgeShape';
import { MASCOT_IDS, isMascotId, mascotFor } from './mascot/mascotIds';
import { rasaForError } from './mascot/rasas';

test('the badge is a rosette of twelve lobes that starts at the tip of one', () => {
  // Cuts off the M and the Z, leaving "x y" pairs. With 144 points on 12 lobes a lobe takes 12, so
  // point 6 lies in the first valley and point 36 a quarter turn on.
  const points = rosettePath().slice(1, -1).split('L');
  expect(points).toHaveLength(144);
  expect([0, 1, 6, 36, 72, 108].map((i) => points[i])).toEqual(['12.00 1.05', '12.47 1.17', '14.39 3.07', '22.95 12.00', '12.00 22.95', '1.05 12.00']);
  expect([8, 16, 24].map(checkStroke)).toEqual([2.8, 2.4, 2.3]);
});

test('a face id is taken only as rooms write it', () => {
  // "toString" makes sure that a property inherited by every object doesn't pass for an id.
  expect(['07-laughing', '07-Laughing', 'laughing', 'toString', 7, null].map(isMascotId)).toEqual([true, false, false, false, false, false]);
});

test('people without a face get lasting ones that differ', () => {
  const faces = Array.from({ length: 200 }, (_, i) => mascotFor(`player-${i}`));
  expect(faces).toEqual(Array.from({ length: 200 }, (_, i) => mascotFor(`player-${i}`)));
  // The 200 names must between them reach every face, not just several.
  expect(new Set(faces).size).toBe(MASCOT_IDS.length);
});

test.each([
  ['You look offline. Check your connection and try again.', 'bhayanaka'],
  ['NETWORK down', 'bhayanaka'],
  ['That took too long. Try again.', 'karuna'],
  [undefined, 'karuna'],
])('%s: %s', (message, rasa) => {
  expect(rasaForError(message)).toBe(rasa);
});
