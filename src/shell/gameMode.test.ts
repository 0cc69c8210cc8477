/*
 * Checks that a path's first piece decides: '/arcade/boxes' counts, '/ludo/AB2CDE' doesn't.
 */
import { isGamePath } from './gameMode';

test.each([
  ['/play', true],
  ['/arcade/boxes', true],
  ['/couples/truth', true],
  ['/ludo/AB2CDE', false],
  ['/post/1', false],
  ['', false],
  ['/', false],
])('on %s the phone stays awake: %s', (path, awake) => expect(isGamePath(path)).toBe(awake));
