/*
 * Checks the rules, keys, sounds and texts as plain functions, with no rendering. A strike takes a
 * state and returns the next one, so type feeds each result into the following strike and collects
 * the events. Times are made up by the tests, so no clock is involved.
 */
import { LINES } from './content/lines';
import { TAK_ROASTS } from './content/roasts';
import { STORIES } from './content/stories';
import { readDesk, takCues } from './deskPrefs';
import { takKeyAt, takKeyLayout } from './takKeys';
import { TAK_MIN_GAP_MS, TAK_ZEN_LINES, type TakState, accuracy, createTak, takNextLine, takStrike } from './takRules';

const line = (text: string) => ({ id: text, text });

function type(state: TakState, keys: string): { s: TakState; events: string[] } {
  let s = state;
  const events: string[] = [];
  for (const key of keys) {
    // lastT starts at -Infinity, so Math.max puts the first strike at 100; steps of 100 ms clear
    // the minimum gap.
    const struck = takStrike(s, key, Math.max(0, s.lastT) + 100);
    events.push(struck.ev);
    s = struck.s;
  }
  return { s, events };
}

test('punctuation stamps itself, a wrong key leaves one blot, and the last letter ends the line', () => {
  const start = createTak(line('"Ab, c!"'));
  expect(start).toMatchObject({ pos: 1, chars: 1 });
  const { s, events } = type(start, 'axxb c');
  expect(events).toEqual(['hit', 'miss', 'miss', 'hit', 'space', 'line']);
  // Two misses at index 2 leave one blot. Three hits give 10 each and the last letter 10 + 50, so
  // 90.
  expect(s).toMatchObject({ pos: 8, blots: [2], misses: 2, streak: 3, lines: 1, chars: 8, score: 90 });
  expect(takStrike(s, 'a', 1e9).ev).toBe('ignored');
  // The dash stamps itself and the space at index 1 waits, so chars goes from 8 to 9.
  expect(takNextLine(s, line('- go'))).toMatchObject({ pos: 1, blots: [], streak: 3, chars: 9 });
});

test('a strike that comes too soon changes nothing; a raised combo counts for the line it ends', () => {
  const first = takStrike(createTak(line('ab')), 'a', 1000).s;
  // 14 ms after the first strike, one short of the gap.
  expect(takStrike(first, 'b', 999 + TAK_MIN_GAP_MS)).toEqual({ s: first, ev: 'ignored' });
  const { s, events } = type(createTak(line('aaaaaaaaaa')), 'aaaaaaaaaa');
  // Nine hits at 10 make 90; the tenth raises the streak to 10, so its 10 + 50 counts double.
  expect([events.at(-1), s.score]).toEqual(['line', 90 + 2 * 60]);
});

test('one slip in three hundred keys is no 100%', () => expect(accuracy({ hits: 299, misses: 1 })).toBe(99));

const layout = takKeyLayout(360, 44);
const [g, h] = ['G', 'H'].map((k) => layout.keys.find((key) => key.k === k)!);
test.each([
  ['between two keys the left one', g!.x + g!.w + 3, g!.y + 10, 'G'],
  ['the nearer one', h!.x - 2, h!.y + 10, 'H'],
  ['beyond the end of a row its last key', 345, 60, 'L'],
  ['beside the space bar', 45, 160, ' '],
  ['too far from the space bar', 40, 160, null],
  ['above the keyboard', 100, -7, null],
])('a finger means %s', (_, x, y, key) => expect(takKeyAt(layout, x, y)).toBe(key));

test('the desk survives what an older version stored, and every strike has its sound', () => {
  expect(readDesk('{"night":"yes","curved":0,"worn":false,"sound":"loud"}')).toMatchObject({ night: false, curved: true, worn: false, sound: 'full' });
  expect(readDesk('{{')).toEqual(readDesk(null));
  expect(takCues('hit', 'A', 1, 'full')).toEqual([['typeKey2', 1]]);
  // Space is 32: (224 + 39) % 11 is 10, so 0.9 * 0.62 * 1.1 = 0.6138.
  expect(takCues('comboUp', ' ', 3, 'soft')[0]![1]).toBeCloseTo(0.6138);
  expect(takCues('line', 'A', 1, 'off')).toEqual([]);
});

test('every line can be typed and fits the paper; no line comes twice', () => {
  const lines = Object.values(LINES).flat();
  const pages = STORIES.flatMap((story) => story.lines);
  // The filter keeps the offenders, so a failure prints the lines to mend.
  expect([...lines, ...pages].filter((text) => !/^[A-Za-z][ -~]{18,47}$/.test(text) || /\d/.test(text))).toEqual([]);
  expect(new Set([...lines, ...pages, ...TAK_ROASTS]).size).toBe(lines.length + pages.length + TAK_ROASTS.length);
  expect(STORIES.filter((story) => story.lines.length !== TAK_ZEN_LINES)).toEqual([]);
});
