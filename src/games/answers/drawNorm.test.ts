import { drawNorm, judgeDrawGuess, judgeDrawing, tellsWord } from './drawNorm';

test('names that are written in many ways have one form', () => {
  const forms = { 'The Red Kite': 'redkite', 'race two': 'race2', 'Rocket IV': 'rocket4', 'Saga: Part 3': 'saga3', 'Part III': '3', 'Café & Co.': 'cafeandco', 'पाँच फ़िल्म ❤️': 'पांचफिल्म', The: 'the', ' ': '' };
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

test.each([
  ['coconut', 'Coconut Tree', 'close'],
  ['coconut tree', 'Coconut Tree', 'correct'],
  ['palm tree', 'Coconut Tree', 'close'],
  ['what a nice tree', 'Coconut Tree', 'wrong'],
  ['cocoa', 'Coconut Tree', 'wrong'],
  ['fuljhadi', 'Phuljhadi', 'correct'],
  ['ka', 'Nariyal ka Ped', 'wrong'],
  ['adrak wali chai', 'Chai', 'close'],
  ['a trunk', 'Tea', 'wrong'],
  ['monkey', 'Donkey', 'close'],
  ['donky', 'Donkey', 'correct'],
  ['walking the dog', 'Walking a Dog', 'correct'],
  ['walk the dog', 'Walking a Dog', 'correct'],
  ['cash machine', 'Washing Machine', 'close'],
  ['message in the bottle', 'Message in a Bottle', 'correct'],
  ['walking the frog', 'Walking a Dog', 'close'],
  ['missing train', 'Missing the Train', 'correct'],
  ['trees', 'Tree', 'correct'],
  ['a cherry', 'Cherries', 'correct'],
  ['ladu', 'Ladoo', 'correct'],
  ['bow arrow', 'Bow and Arrow', 'correct'],
  ['samsoa', 'Samosa', 'correct'],
  ['cow sleeping', 'Sleeping Cow', 'correct'],
  ['pat', 'Bat', 'wrong'],
  ['moose', 'Mouse', 'close'],
  ['money', 'Monkey', 'close'],
  ['north korea', 'South Korea', 'close'],
])('whoever sees a drawing and types "%s" for "%s" is %s', (guess, w, verdict) => expect(judgeDrawing(guess, { w }, [[{ w: 'Donkey' }, { w: 'Monkey' }]])).toBe(verdict));

test.each([
  ['Those are elephants!', 'Elephant', true],
  ['Wait, with me', 'IT', false],
  ['Is it IT?', 'IT', true],
  ['She is walking the dog', 'Walking a Dog', true],
  ['Vitamin A is it', 'Vitamin A', true],
  ['nice 😂', '=', false],
  ['I had a gol gappa', 'Pani Puri', false],
  ['I had a gol gappa', 'Pani Puri|Golgappa', true],
  ['Masala chahiye', 'Fish|masa', false],
  ['Masa hai', 'Fish|masa', true],
])('"%s" gives %s away: %s', (text, forms, tells) => {
  const [w, ...a] = forms.split('|') as [string];
  expect(tellsWord(text, { w, a })).toBe(tells);
});
