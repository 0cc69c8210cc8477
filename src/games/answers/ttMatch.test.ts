import { damerau, jaroWinkler, ttMatch, ttPhonetic, ttStem } from './ttMatch';

test.each([
  ['Café', ['cafe'], { kind: 'hit', slot: 0, close: false }],
  ['panir', ['Paneer'], { kind: 'hit', slot: 0, close: true }],
  ['elephnat', ['elephant'], { kind: 'hit', slot: 0, close: true }],
  ['cat', ['car'], { kind: 'miss' }],
  ['hum apke h kon', ['Hum Aapke Hain Koun'], { kind: 'hit', slot: 0, close: true }],
  ['taj mahal', ['taj mahal hotel'], { kind: 'hit', slot: 0, close: true }],
  ['masala dosa plate', ['masala dosa'], { kind: 'hit', slot: 0, close: true }],
  ['green', ['green tea', 'green chilli'], { kind: 'vague', slots: [0, 1] }],
  ['green', ['*green tea', 'green chilli'], { kind: 'hit', slot: 1, close: true }],
  ['green', ['*green tea', '*green chilli'], { kind: 'taken', slot: 0 }],
  ['elephant', ['*elephant', 'elephants'], { kind: 'taken', slot: 0 }],
  ['!!!', ['elephant'], { kind: 'miss' }],
  ['the second floor', ['2nd floor'], { kind: 'hit', slot: 0, close: false }],
  // Spelling is forgiven, numbers are not.
  ['1988', ['1998'], { kind: 'miss' }],
  ['dhoom 3', ['Dhoom', 'Dhoom 2'], { kind: 'miss' }],
  ['world cup 1983', ['World Cup 2011', 'Wrold Cup 1983'], { kind: 'hit', slot: 1, close: true }],
])('"%s" among %j', (guess, answers, found) => {
  const list = answers.map((answer) => ({ answer: answer.replace('*', '') }));
  expect(ttMatch(guess, list, (slot) => answers[slot]!.startsWith('*'))).toEqual(found);
});

test('words are compared by stem and by sound', () => {
  expect(['cities', 'city', 'glass', 'virus', 'taxis', 'boxes', 'sky', 'hawaii'].map(ttStem)).toEqual(['citi', 'citi', 'glass', 'virus', 'taxis', 'box', 'ski', 'hawai']);
  expect(['daal', 'dhal', 'ladoo', 'laddu', 'pizza', 'shawarma'].map(ttPhonetic)).toEqual(['dal', 'dal', 'ladu', 'ladu', 'pija', 'savarm']);
  expect(jaroWinkler('martha', 'marhta')).toBeCloseTo(0.9611, 4);
  expect([damerau('abcd', 'acbd'), damerau('ca', 'abc')]).toEqual([1, 3]);
});
