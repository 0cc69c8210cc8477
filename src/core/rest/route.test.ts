/*
 * Checks how `route` fills in a path and derives its pattern.
 */
import { route } from './route';

const reaction = route`/v1/posts/${'postId'}/reactions/${'type'}`;

test('builds a path with every piece encoded, and its pattern', () => {
  expect(reaction('a/b?c', 7)).toBe('/v1/posts/a%2Fb%3Fc/reactions/7');
  expect(reaction.pattern).toBe('/v1/posts/:postId/reactions/:type');
  expect(route`/v1/me`()).toBe('/v1/me');
});

// `encodeURIComponent` leaves dots as they are, so encoding alone would not stop these.
test.each(['', '.', '..'])('refuses %j, which would name another path', (piece) => {
  expect(() => reaction(piece, 'love')).toThrow(RangeError);
});
