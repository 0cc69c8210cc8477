import { judgeDrawing } from '../answers/drawNorm';
import { categoryChain } from '../questions/words/categoryChain';
import { DRAW_PACKS, drawMixWeight, pickDrawWord } from './drawPacks';
import { drawDrawerPoints, drawGuessPoints, drawMask, drawPlan } from './drawRules';

test('fast and steady guesses pay more, and the drawer is paid too', () => {
  const points = ([elapsed, length, streak]: number[]) => Object.values(drawGuessPoints(elapsed!, length!, streak!));
  expect([[0, 45, 0], [45, 45, 3], [9, 45, 1], [1, 4, 2], [99, 45, 0]].map(points)).toEqual([
    [100, 50, 0, 150], [100, 0, 25, 125], [100, 40, 10, 150], [100, 38, 20, 158], [100, 0, 0, 100],
  ]); // prettier-ignore
  expect([drawDrawerPoints(30, 0), drawDrawerPoints(31, 0), drawDrawerPoints(90, 2)]).toEqual([65, 66, 25]);
  expect([drawPlan(2, 5, 1), drawPlan(4, 3, 1), drawPlan(3, 3, 2)]).toEqual([[0, 1, 0, 1, 0], [0, 1, 2, 3], [0, 1, 2, 0, 1, 2]]);
  expect(drawMask({ w: 'T-Shirt' })).toBe('_ - _ _ _ _ _');
});

test('words come back only when all were drawn', () => {
  const food = DRAW_PACKS.food!.words.map(({ w }) => w);
  expect(pickDrawWord('food', food.slice(1), () => 0).word.w).toBe(food[0]);
  expect(food).toContain(pickDrawWord('food', food, () => 7).word.w);
  const [first, last] = [pickDrawWord('mix', [], () => 0), pickDrawWord('mix', [], (limit) => limit - 1)];
  const mixed = Object.values(DRAW_PACKS).filter((pack) => drawMixWeight(pack) > 0);
  expect([first.pack, last.pack]).toEqual([mixed[0]!.id, mixed.at(-1)!.id]);
  expect(drawMixWeight({ lang: 'hi' })).toBe(0);
});

test('whoever names what is done in a picture has named the picture', () => {
  const words = Object.values(DRAW_PACKS).flatMap((pack) => pack.words);
  const nouns = words.filter(({ w }) => /^\w+ation$/.test(w));
  expect(nouns.map(({ w }) => w)).toContain('Hibernation');
  const missed = nouns.filter((word) => judgeDrawing(word.w.replace(/ation$/, 'ate'), word, [words]) !== 'correct');
  expect(missed).toEqual([]);
});

test('what no pencil shows is for other games alone', () => {
  expect(DRAW_PACKS.countries!.words.map(({ w }) => w)).not.toContain('Yemen');
  expect(categoryChain('countries')!.lookup('Yemen')).toBe('yemen');
});
