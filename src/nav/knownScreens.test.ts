/*
 * Matches paths with registered screens piece by piece: a bracketed piece takes any text, but the
 * number of pieces must agree.
 */
import { hasScreen, setKnownScreens } from './knownScreens';

test('paths are known by their screens', () => {
  setKnownScreens(['settings/profile', 'dm/[peer]', 'events/index', '(tabs)/buzz']);
  const paths = ['/settings/profile', '/dm/42', '/events/?all=1#now', '/(tabs)/buzz', '/settings', '/dm', '/league', '/dm/42/more'];
  expect(paths.filter(hasScreen)).toEqual(paths.slice(0, 4));
});
