import type { SnakesView } from '../snakesView';
import { turnWords } from './turnWords';

test.each([
  [0, 'Six wins it!'],
  // The third one in a row moves nothing, and a one goes down the snake at 95.
  [2, 'Anything but one'],
])('on 94, after %i sixes in a row: %s', (sixes, words) => {
  const match = { settings: { board: 'classic', rules: 'classic' }, pos: [94], seat: 0, sixes, last: null } as unknown as SnakesView;
  expect(turnWords(match, 'IDLE', 0, () => '').status).toBe(words);
});
