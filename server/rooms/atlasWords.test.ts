import { ATLAS_MODES } from '@/games/atlas/atlasView';
import { atlasRoom } from '@/games/atlas/atlasRoom';
import { findBannedTerms } from '@/core/bannedTerms';
import { dealTable } from '@/games/rooms/dealTable';
import { ATLAS_WORDS } from './banks';

test.each([
  ['places', 'udupi', 'Udupi'],
  ['places', 'Ahmadabad', 'Ahmedabad'],
  ['places', 'thiruchirapalli', 'Tiruchirappalli'],
  ['places', 'bombay', 'Bombay'],
  ['places', 'timbuktu', 'Timbuktu'],
  ['places', 'Xyzpur', undefined],
  ['places', 'Zurat', undefined],
  ['places', 'Qochi', undefined],
  ['places', 'Yndore', undefined],
  ['food', 'panipuri', 'Pani Puri'],
  ['food', 'egg', 'Egg'],
  ['food', 'makhan', 'Makhan'],
  ['names', 'zoya', 'Zoya'],
  ['names', 'mary', 'Mary'],
  ['names', 'sarfraz', 'Sarfraz'],
  ['names', 'muhammad', 'Muhammad'],
  ['names', 'sadika', undefined],
  ['movies', 'sholay', 'Sholay'],
  ['movies', 'Khilari', 'Khiladi'],
  ['movies', 'dhoom 2', 'Dhoom 2'],
  ['movies', 'Harry Potter 7', 'Harry Potter'],
  ['movies', 'httyd', 'HTTYD'],
  ['food', 'vankaya', 'Vankaya'],
  ['food', 'Gol gappe', 'Golgappa'],
  ['food', 'onion pakodas', 'Onion Pakora'],
  ['food', 'misal pao', 'Misal Pav'],
  ['food', 'Gazar ka halva', 'Gajar Ka Halwa'],
  ['food', 'Mother', undefined],
  ['countries', 'Laos', 'Laos'],
  ['movies', 'ddlj', 'DDLJ'],
])('in %s, %s is %s', (mode, typed, name) => expect(ATLAS_WORDS(mode).find(typed)?.name).toBe(name));

test.each([
  // One dish in any language and order, with or without a "ki".
  ['imli chutney', 'Tamarind Chutney'],
  ['Tadka dal', 'dal tadka'],
  ['vegetable pulao', 'veg pulao'],
  ['dhaniye ki chutney', 'coriander chutney'],
  ['garam jalebi', 'jalebi'],
])('%s is %s', (typed, same) => {
  const dish = ATLAS_WORDS('food').find(typed);
  expect(dish?.id).toEqual(expect.any(Number));
  expect(dish?.id).toBe(ATLAS_WORDS('food').find(same)?.id);
});

test('what is made of known parts is a dish of its own, if they go together', () => {
  const find = (dish: string) => ATLAS_WORDS('food').find(dish);
  const dishes = ['dosa', 'ragi dosa', 'ghee roast dosa', 'oats dosa', 'idli chutney', 'idli', 'halwa puri', 'instant noodles', 'kaddu ki sabzi', 'paneer tikka pizza'];
  expect(new Set(dishes.map((dish) => find(dish)?.id ?? null)).size).toBe(dishes.length);
  const others = ['brick dosa', 'dosa dosa', 'fish ice cream', 'aloo chai', 'hari', 'fresh', 'fresh aam', 'ki', 'aloo gobi matar palak dosa'];
  expect(others.filter(find)).toEqual([]);
});

test('a dish with a name of its own is taken by no other', () => {
  const dishes = [
    ['Dosa', 'Masala Dosa', 'Rava Dosa'],
    ['Bhindi', 'Bhindi Masala'],
    ['Vada', 'Medu Vada', 'Dahi Vada'],
    ['Boondi', 'Boondi Ladoo'],
    ['Bread Butter', 'Bun Maska'],
    ['Prawns', 'Prawn Curry'],
    ['Chowmein', 'Hakka Noodles'],
    ['Chilli', 'Green Chilli'],
  ];
  const ids = dishes.map((alike) => new Set(alike.map((dish) => ATLAS_WORDS('food').find(dish)?.id)).size);
  expect(ids).toEqual(dishes.map(({ length }) => length));
});

test('every mode has enough to play with, and nothing rude that a bot could say', () => {
  for (const { id } of ATLAS_MODES) expect([id, ATLAS_WORDS(id).all.length >= 40]).toEqual([id, true]);
  const said = ATLAS_WORDS('names').all.concat(ATLAS_WORDS('places').all.filter(({ known }) => known));
  expect(said.filter(({ name }) => findBannedTerms(name).length).map(({ name }) => name)).toEqual([]);
});

describe('a round of places', () => {
  const sit = (people: string) => {
    const game = dealTable(atlasRoom, ATLAS_WORDS, { mode: 'places', lives: 1, timerMs: 10_000 }, people);
    const other = (...not: string[]) => people.split('').find((id) => !not.includes(id))!;
    return { ...game, turn: () => game.see('a').turn as string, other };
  };

  test('a word must fit, be real and be new; one that is hard to follow frees the letter', () => {
    const game = sit('ab');
    const [first, second] = [game.turn(), game.other(game.turn())];
    game.play('word', second, { text: 'Agra' });
    expect(game.see('a').chain).toEqual([]);
    game.play('word', first, { text: 'agra' });
    expect(game.see('a')).toMatchObject({ letter: 'a', turn: second, chain: [{ word: 'Agra', pts: 100, by: first, lat: expect.any(Number) }] });
    expect(() => game.play('word', second, { text: 'Pune' })).toThrow('start with A');
    expect(() => game.play('word', second, { text: 'Agra' })).toThrow('taken');
    game.play('word', second, { text: 'Amethi' });
    expect(game.see('a')).toMatchObject({ chain: [{}, { word: 'Amethi', pts: 150, rare: true }] });
    game.play('word', first, { text: 'Iraq' });
    expect(game.see('a').letter).toBeNull();
  });

  test('a word begins as it was typed, and is taken in each of its spellings', () => {
    const game = dealTable(atlasRoom, ATLAS_WORDS, { mode: 'food', lives: 1, timerMs: 10_000 }, 'ab');
    const [first, second] = [game.see('a').turn, game.see('a').order.at(-1)];
    game.play('word', first, { text: 'Beef' });
    game.play('word', second, { text: 'Fulka' });
    expect(game.see('a')).toMatchObject({ chain: [{}, { word: 'Phulka' }], letter: 'a' });
    game.play('word', first, { text: 'Anda' });
    expect(() => game.play('word', second, { text: 'Ande' })).toThrow('taken');
  });

  test('whoever runs out of time may be robbed, and the last one in wins', () => {
    const game = sit('abc');
    const late = game.turn();
    game.tick();
    expect(game.see('a')).toMatchObject({ turn: null, steal: { from: late }, last: { kind: 'out' } });
    game.play('word', late, { text: 'Agra' });
    expect(game.see('a').chain).toEqual([]);
    const thief = game.other(late);
    game.play('word', thief, { text: 'Agra' });
    expect(game.see('a')).toMatchObject({ turn: game.other(late, thief), steal: null, chain: [{ steal: true }], last: { kind: 'steal' } });
    game.tick();
    expect(game.state().phase).toBe('final');
    expect(game.see('a').players.map(({ id }: any) => id)).toEqual([thief, game.other(late, thief), late]);
  });
});
