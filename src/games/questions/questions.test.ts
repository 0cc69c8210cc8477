/*
 * Checks the pure parts behind the quizzes: hashing, arithmetic, reading and writing files,
 * picking without repeats, made-up sums and the bundled facts. Wherever chance plays a part a
 * fixed seed is passed, so results can be compared exactly. Nothing here touches storage or the
 * server.
 */
import { makeRand } from '../minigames/miniChance';
import { bundledQuestions } from './bundledQuestions';
import GK from './content/gk.json';
import { parseCsv } from './csv';
import { evalArithmetic } from './evalArithmetic';
import { mathBankQuestion, mathSession } from './mathSession';
import { pickFresh, pickNoRepeat } from './pickFresh';
import { qbHash } from './qbHash';
import { parseImport, toCsv } from './questionFiles';

test('a question stays itself when it is spelled otherwise', () => {
  // Accent, dash, quotes and marks all fall away, which leaves "cafe abc" and "yes". The category
  // isn't cleaned and counts in full, so another one gives another hash.
  const known = qbHash({ category: 'gk', language: 'english', prompt: 'Café — “ABC”?!', answer: 'Yes' });
  expect(known).toMatch(/^q[\da-f]{16}$/);
  expect(qbHash({ category: 'gk', language: 'english', prompt: 'cafe abc', answer: ' yes. ' })).toBe(known);
  expect(qbHash({ category: 'quiz', language: 'english', prompt: 'cafe abc', answer: 'yes' })).not.toBe(known);
});

// null stands for a text that isn't accepted as a sum: a capital X, a tab, a division by zero, a
// bracket right after a number, a bare leading point. 0.1 + 0.2 must be exactly 0.3, though plain
// floating point gives 0.30000000000000004.
test.each([
  ['12 × 7 = ?', 84],
  ['7 x 8', 56],
  ['7 X 8', null],
  ['0.1 + 0.2', 0.3],
  ['(2 + 3) * -2', -10],
  ['--3', 3],
  ['2\t+ 3', null],
  ['10 / (5 - 5)', null],
  ['2(3)', null],
  ['.5 + 1', null],
])('%j comes to %s', (sum, value) => expect(evalArithmetic(sum)).toBe(value));

test('files come back as they were written, formulas and all', () => {
  expect(parseCsv('a,"b,c"\n\nd\r\n"""x"""')).toEqual([['a', 'b,c'], ['d'], ['"x"']]);
  // The prompt has a comma and quotes, which CSV must quote, and the options begin with signs that
  // a spreadsheet takes for a formula.
  const question = { category: 'math', language: 'english', difficulty: 2, type: 'mcq', prompt: 'Minus, "eight"?', options: ['-8', '=8'], answer: '-8' };
  const { rows } = parseImport(toCsv([question]), 'csv');
  expect(rows).toMatchObject([{ row: 2, ok: true, value: question }]);
});

test('one bad row hides no other', () => {
  const good = { category: 'gk', prompt: 'Who?', options: ['A', 'B'], answer: 'A' };
  // "text" becomes an empty question and fails, "WHO" hashes like "Who?" and so repeats row 1, and
  // "me.png" was never uploaded.
  const { rows } = parseImport(JSON.stringify([good, 'text', { ...good, prompt: 'WHO' }, { ...good, prompt: 'Where?', poster: 'me.png' }]), 'json');
  expect(rows.map(({ ok, duplicateOfRow }) => [ok, duplicateOfRow])).toEqual([[true, undefined], [false, undefined], [false, 1], [false, undefined]]);
  expect(rows[3]!.errors).toEqual(['poster "me.png" was not uploaded in this batch']);
  expect([parseImport('', 'csv').error, parseImport('prompt\nx', 'csv').error, parseImport('{', 'json').error]).toEqual([
    'The file is empty.',
    'Header row must include at least "answer" (see the template).',
    'Not valid JSON.',
  ]);
});

test('what was served longest ago comes back first', () => {
  // c and a stand first in the history, so they were served longest ago; once picked they move to
  // its end.
  const served = pickFresh(['a', 'b', 'c', 'd'], (id) => id, ['c', 'a', 'd', 'b'], 2, makeRand(1));
  expect(served).toEqual({ picked: ['c', 'a'], history: ['d', 'b', 'c', 'a'] });
  expect(pickFresh(['a', 'b'], (id) => id, ['a'], 1, makeRand(1)).picked).toEqual(['b']);
  // The pool gives only y and x for three places. Of two recent ids one is held back, min(20,
  // floor(2 / 2)), so z alone may return.
  expect(pickNoRepeat([{ id: 'x', timesServed: 2 }, { id: 'y', timesServed: 0 }], ['z', 'w'], 2, 3, makeRand(1))).toEqual(['y', 'x', 'z']);
});

test.each([1, 2, 3, 4, 5])('sums of level %i say what their numbers come to', (level) => {
  const session = mathSession(level, 200, level);
  expect(mathSession(level, 200, level)).toEqual(session);
  expect(new Set(session.map(({ prompt }) => prompt)).size).toBe(session.length);
  for (const { prompt, answer, options, tags } of session) {
    expect(new Set(options).size).toBe(4);
    expect(options).toContain(answer);
    // Sums with a ² aren't recomputed. Comparing pairs makes a failure show the prompt as well.
    if (tags[0] === 'arithmetic' || (tags[0] === 'bodmas' && !prompt.includes('²'))) expect([prompt, String(evalArithmetic(prompt))]).toEqual([prompt, answer]);
    expect(answer).toMatch(/^-?\d+$/);
  }
});

test('a level that makes no sense is made one that does', () => {
  // Levels are rounded and held between 1 and 5, so 2.5 becomes 3 and 7 becomes 5; NaN falls to 1.
  expect([0, NaN, 2.5, 7].map((level) => mathBankQuestion(makeRand(1), level).difficulty)).toEqual([1, 1, 3, 5]);
});

test('every fact that comes with the app is a sound question', () => {
  // Equal lengths mean that no fact was dropped on the way.
  expect(bundledQuestions(GK.map((fact) => ({ ...fact, category: 'gk' })))).toHaveLength(GK.length);
});
