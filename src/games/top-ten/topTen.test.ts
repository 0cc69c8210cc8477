/*
 * Tests Top Ten from the raw text of a list to the choice of what to play. The lists that come
 * with the game serve as data for matching guesses, both with phrases that must or must not count
 * and with each answer's own spellings. A small list of drinks, valid as it stands, is changed one
 * way at a time to try the checks, and is written out as CSV to try the import. The order of
 * picking is tested with a seeded source of chance.
 */
import { createChance } from '@/core/chance';
import { matchGuess } from './matchGuess';
import { parseCsvRows, parseTopTenImport, ttHash } from './topTenImport';
import { parseTtAnswer, validateTopTenList } from './topTenList';
import { pickTopTenIds } from './pickTopTenIds';
import { TOP10_SEED, TOP10_SEED_RAW, top10SeedErrors } from './topTenSeed';

/**
 * Ten answers, just as many as a list needs; what follows a bar is another spelling.
 */
const ANSWERS = ['Chai|cha', 'Coffee|kaapi', 'Lassi', 'Chaas|mattha', 'Nimbu paani', 'Thandai', 'Jaljeera', 'Sherbet', 'Kokum', 'Badam milk'];
const list = (change: object = {}) => ({ prompt: 'Ten drinks of a summer', answers: ANSWERS, ...change });
const errorsOf = (raw: object, defaults = {}) => {
  const result = validateTopTenList(raw, defaults);
  return result.ok ? [] : result.errors;
};

test('every list that comes with the game can be played', () => {
  expect(top10SeedErrors()).toEqual([]);
  expect(TOP10_SEED).toHaveLength(TOP10_SEED_RAW.length);
});

// Each guess stands beside the answer that it must hit, or beside undefined if it must hit none. A
// change to the word tables or to `matchGuess` can move any of these, so a new synonym is best
// tried against all the rows.
test.each([
  ['sunday-home', { tv: 'Film on TV', jhaadu: 'Cleaning' }],
  ['wedding-sounds', { firecrackers: 'Crackers', cry: 'Crying' }],
  ['tiffin-swap', { 'fried rice': undefined, biriyani: 'Biryani' }],
  ['exam-pouch', { compass: 'Geometry box' }],
  ['lift-people', { 'phone dekhte hai': 'Look at the phone', 'mirror me dekhna': 'Look in the mirror', 'button daba rahe': 'Press the button again', dekhna: undefined, nahi: undefined }],
  ['ignored-calls', { 'so rahe the': 'Was sleeping', 'khana kha rahi thi': 'Eating', 'kapde dho rahe the': undefined, phone: undefined }],
  ['rishtedaar-questions', { slept: undefined }],
  ['mummys-purse', { kapde: undefined }],
  ['family-group', { 'good night': 'Good morning', chairs: undefined }],
  ['two-minutes-away', { 'next building': 'Wrong building', 'another order': 'With somebody else' }],
  ['auto-refusal', { 'gas over': 'Gas', 'gas khatam ho gayi': 'Gas', 'no cng bhaiya': 'Gas', 'face dekh ke': 'Just shook his head' }],
  ['assignment-excuses', { 'my dog ate it': 'The dog ate it', 'net wasnt working': 'No internet' }],
  ['forgot-to-pack', { luggage: 'Ticket, bag or a friend', saamaan: 'Ticket, bag or a friend', sweater: 'Underwear or shoes' }],
  ['gallery', { 'gf photos': 'Selfies, friends, a crush', movies: undefined }],
  ['table-of-19', { 'fifty one': undefined }],
  ['first-marvel', { 'iron man 4': undefined, 'thor 5': undefined }],
])('what people call it counts, and what is another thing does not: %s', (slug, guesses) => {
  const { answers } = TOP10_SEED.find(({ id }) => id === slug)!;
  const taken = Object.keys(guesses).map((guess) => {
    const match = matchGuess(guess, answers);
    // Whatever isn't a hit becomes undefined, so these rows don't tell a plain miss from any other
    // refusal.
    return [guess, match.kind === 'hit' ? answers[match.slot]!.answer : undefined];
  });
  expect(Object.fromEntries(taken)).toEqual(guesses);
});

test('no spelling of an answer is taken for another answer of its board', () => {
  // Gathers the failures instead of stopping at the first, so that one run names every spelling
  // that goes astray, with its list.
  const lost = TOP10_SEED.flatMap(({ id, answers }) =>
    answers.flatMap(({ answer, aliases }, slot) =>
      [answer, ...aliases].flatMap((text) => {
        const match = matchGuess(text, answers);
        return match.kind === 'hit' && match.slot === slot ? [] : [`${id}: ${text}`];
      }),
    ),
  );
  expect(lost).toEqual([]);
});

test('an answer keeps spellings of its own, and points that make sense', () => {
  // "chay" is left out because it has the same key as "Chai". The points are the default of the
  // first place.
  expect(parseTtAnswer('Chai|chay;cha', 0).value).toEqual({ answer: 'Chai', aliases: ['cha'], points: 10 });
  expect(parseTtAnswer({ text: 'Chai', alias: 'cha|tea', points: '25' }, 9).value).toEqual({ answer: 'Chai', aliases: ['cha', 'tea'], points: 25 });
  // One value for each way to fail: a fraction, something that isn't a number, and a whole number
  // below the minimum.
  for (const points of [12.5, 'abc', 0]) expect(parseTtAnswer({ answer: 'Chai', points }, 0).errors).toEqual(['Answer #1: points must be a whole number 1–100']);
  expect(parseTtAnswer({ answer: 'x'.repeat(60) }, 1).errors).toEqual(['Answer #2 is longer than 48 characters']);
});

// In the second row "Chai" stands first and again as "Chai|cha" in second place; only the shared
// key is an error, as "cha" belongs to the second answer alone. An empty difficulty becomes 0 and
// falls below 1, while "3" is read as a number.
test.each([
  [list({ answers: ANSWERS.slice(1) }), ['Needs exactly 10 answers (got 9)']],
  [list({ answers: ['Chai', ...ANSWERS.slice(0, 9)] }), ['Answers #1 and #2 both accept "Chai"']],
  [list({ difficulty: '' }), ['Difficulty must be 1–5']],
  [list({ difficulty: '3', language: ' English ', category: 'KHAANA' }), []],
  [list({ language: 'hindi', prompt: 'Short' }), ['Prompt is too short', 'Language must be english']],
])('a list is checked: %#', (raw, errors) => {
  expect(errorsOf(raw)).toEqual(errors);
});

test('only a missing category takes that of the file', () => {
  const categoryOf = (raw: object) => {
    const result = validateTopTenList(raw, { category: 'food' });
    return result.ok && result.value.category;
  };
  // An empty category counts as given, so it turns into misc and not into the food of the
  // defaults.
  expect([categoryOf(list()), categoryOf(list({ category: '' }))]).toEqual(['food', 'misc']);
});

test('the same prompt has the same hash', () => {
  // The hash of an empty prompt shows the two starting values untouched, since the loop never
  // runs.
  expect([ttHash('abc'), ttHash('')]).toEqual(['t1a47e90b77d1ac10', 't811c9dc501000193']);
  expect(ttHash('The cities!')).toBe(ttHash('CITY'));
});

test('files of lists are read, and what asks the same twice is named', () => {
  // One text tries the leading mark, a comma and doubled quotes inside quotes, an empty line, a
  // quote that opens in the middle of a field, and a lone carriage return at the end.
  expect(parseCsvRows('\uFEFFa,"b, ""c"""\r\n\r\nd"e,f"\r')).toEqual([['a', 'b, "c"'], ['de,f']]);
  const row = (prompt: string) => [prompt, '', ...ANSWERS].join(',');
  // The column `answer0` is there to be ignored, and "Answer 1" has to be read like `answer1`.
  const csv = [`Prompt,answer0,${ANSWERS.map((_, i) => `Answer ${i + 1}`).join(',')}`, row('Ten drinks of a summer'), row('ten drinks of a SUMMER?')].join('\n');
  expect(parseTopTenImport(csv, 'csv').rows).toMatchObject([
    { row: 2, ok: true, errors: [] },
    { row: 3, ok: false, errors: ['same prompt as row 2'], duplicateOfRow: 2 },
  ]);
  expect(parseTopTenImport('{', 'json')).toEqual({ rows: [], error: 'Not valid JSON' });
  expect(parseTopTenImport('{"lists":[{}]}', 'json').rows).toMatchObject([{ row: 1, ok: false }]);
});

test('what was played lately comes last', () => {
  const { below } = createChance(1);
  const candidates = [{ id: 'a', played: 0 }, { id: 'b', played: 4 }, { id: 'c', played: 1 }, { id: 'd', played: 0 }];
  // "c" and "b" are fresh and go by times played, 1 before 4. "d" and "a" follow in the order of
  // the recent list, although both were played 0 times. Asking for 9 gives just the four there
  // are.
  expect(pickTopTenIds(candidates, ['d', 'a'], 9, below)).toEqual(['c', 'b', 'd', 'a']);
  expect(pickTopTenIds(candidates, ['d', 'a'], 1, below)).toEqual(['c']);
});
