import { alpha, shade } from './gameLook';
import { emojisClash, seatIdentities, seatIdentity } from './seatIdentity';

test('seats wrap round: looks after twelve, faces after ten', () => {
  expect(seatIdentity(0)).toMatchObject({ name: 'Orange triangle', mascot: '03-grinning' });
  expect(seatIdentity(10)).toMatchObject({ name: 'Brown club', mascot: '03-grinning' });
  expect(seatIdentity(12)).toMatchObject({ name: 'Orange triangle', mascot: '05-winking' });
  expect(seatIdentity(-1)).toMatchObject({ name: 'Silver spade', mascot: '08-sad' });
  expect(seatIdentity(2.7)).toEqual({ ...seatIdentity(2), seat: 2.7 });
  const seats = seatIdentities(['a', 'b', 'a', 'c']);
  expect([...seats].map(([id, { seat }]) => [id, seat])).toEqual([['a', 0], ['b', 1], ['c', 3]]);
  expect([emojisClash([]), emojisClash(['🔥', '😂']), emojisClash(['🔥', '🔥'])]).toEqual([false, false, true]);
});

test('colours thin out, lighten and darken', () => {
  expect([alpha('#58CC02', 0.2), alpha('#58CC02', 1.5), alpha('#58CC02', -1)]).toEqual(['#58CC0233', '#58CC02ff', '#58CC0200']);
  expect([shade('#FF9600', -0.2), shade('#FF9600', 0.5)]).toEqual(['#cc7800', '#ffcb80']);
});
