/*
 * Checks the rules behind the effects without drawing anything: option states, combo words, the
 * wheels of a count and the splitting of text. Most cases sit on an edge, where a rule changes its
 * answer. The last test takes a system feature away for a while and puts it back.
 */
import { comboWord } from './feedback/comboWord';
import { optionState } from './feedback/optionState';
import { countTarget, presence, wheel, wheelCount } from './countUpRules';
import { splitGraphemes } from './splitGraphemes';

test('a wrong pick shows the answer and lets the others step back', () => {
  // The answer is b throughout, so only the pick changes from line to line.
  const states = (picked: string | null) => ['a', 'b', 'c'].map((option) => optionState(option, picked, 'b'));
  expect(states(null)).toEqual(['idle', 'idle', 'idle']);
  expect(states('b')).toEqual(['dim', 'correct', 'dim']);
  expect(states('a')).toEqual(['wrong', 'reveal', 'dim']);
});

test('a combo is praised by the highest step that it reached', () => {
  // Each number but 99 is the last before the next step, so a step that starts one too early would
  // show up.
  expect([1, 2, 4, 6, 9, 14, 99].map(comboWord)).toEqual([
    '',
    'NICE!',
    'BADHIYA! ✨',
    'ON FIRE 🔥',
    'AAG LAGA DI 🔥',
    'RUKNA MANA HAI ⚡',
    'BHAGWAN MODE 👑',
  ]);
});

test('the wheels of a count turn as on an odometer', () => {
  // What isn't a finite number counts as 0, and so does a negative one; fractions are rounded.
  expect([undefined, Number.NaN, Infinity, -5, 12.5, 12.4].map(countTarget)).toEqual([0, 0, 0, 0, 13, 12]);
  // A count up to 9 gets a second wheel, and 1e12, with its 13 digits, still gets no more than
  // nine.
  expect([wheelCount(0, 9), wheelCount(0, 250), wheelCount(0, 1e12)]).toEqual([2, 3, 9]);
  // The tens rest on 3 until the ones pass from 9 to 0.
  expect([38.9, 39.25, 40].map((n) => wheel(n, 1))).toEqual([3, 3.25, 4]);
  // The wheel of the tens comes in while the number goes from 9 to 10.
  expect([9, 9.5, 10].map((n) => presence(n, 1))).toEqual([0, 0.5, 1]);
});

test.each([
  ['', []],
  ['🇮🇳🇮🇳🇮', ['🇮🇳', '🇮🇳', '🇮']],
  ['👨‍👩‍👧a👍🏽', ['👨‍👩‍👧', 'a', '👍🏽']],
  ['क्षमा', ['क्ष', 'मा']],
  ['க்ஷ', ['க்', 'ஷ']],
])('where the system can not split text, %j is read as %j', (text, characters) => {
  // Kept so that it can be put back for whatever runs after this case.
  const { Segmenter } = Intl;
  // The module has to be loaded afresh while Segmenter is gone, since the copy imported above was
  // loaded with it in place.
  Object.assign(Intl, { Segmenter: undefined });
  jest.isolateModules(() => {
    const fresh = jest.requireActual<{ splitGraphemes: typeof splitGraphemes }>('./splitGraphemes');
    expect(fresh.splitGraphemes(text)).toEqual(characters);
  });
  Object.assign(Intl, { Segmenter });
});
