import { drawNorm, judgeDrawGuess } from './drawNorm';

test('names that are written in many ways have one form', () => {
  const forms = { 'The Red Kite': 'redkite', 'race two': 'race2', 'Rocket IV': 'rocket4', 'Saga: Part 3': 'saga3', 'Part III': '3', 'Café & Co.': 'cafeandco', The: 'the', ' ': '' };
  expect(Object.keys(forms).map(drawNorm)).toEqual(Object.values(forms));
});

test.each([
  ['elephnt', 'Elephant', 'correct'],
  ['elefant', 'Elephant', 'close'],
  ['cat', 'Car', 'wrong'],
  ['bird', 'Bard', 'close'],
  ['race 3', 'Race 2', 'close'],
  ['wasing machin', 'Washing Machine', 'correct'],
  ['wsing machin', 'Washing Machine', 'close'],
  ['part 2', 'Part II', 'correct'],
])('%s for %s is %s', (guess, w, verdict) => expect(judgeDrawGuess(guess, { w })).toBe(verdict));
