/*
 * Checks the rules of a flight as plain functions from one state to the next, without a screen or
 * a clock. Most cases start from a hand-made rack of plain tiles, so points, fuel and tiers can be
 * worked out on paper.
 */
import { advanceFlight, applyHint, bonusWords, createWordFlight, dealRack, type FlightState, hintPrice, lengthCounts, rnd, skipRack, submitTiles, submitWord } from './flightRules';
import { dictionary, SEEDS } from './flightWords';

/**
 * Every tile counts once here, and the given changes win over a fresh flight at normal with 80
 * fuel, tier 1 and 3 hints.
 */
const flight = (letters: string, change: Partial<FlightState> = {}): FlightState => ({
  ...createWordFlight(5),
  tiles: letters.split('').map((ch) => ({ ch, mult: 1 as const })),
  ...change,
});

test('the dictionary knows what people know, and each rack its long word', () => {
  for (const word of ['tea', 'eat', 'ate', 'heat', 'chai', 'biryani', 'lakh']) expect(dictionary().has(word)).toBe(true);
  // Comparing the offenders with an empty list makes a failure name the words that broke the rule.
  expect(SEEDS.filter((seed) => seed.length !== 7 || !dictionary().has(seed))).toEqual([]);
  expect([...dictionary()].filter((word) => !/^[a-z]{3,7}$/.test(word))).toEqual([]);
});

test('a seed always deals the same racks, dearer ones higher up', () => {
  expect([rnd(0), rnd(1)]).toEqual([2654435769, 606290992]);
  expect(dealRack(9, 3, 2)).toEqual(dealRack(9, 3, 2));
  for (let rack = 0; rack < 60; rack++) {
    const count = (tier: number, mult: number) => dealRack(7, rack, tier).filter((tile) => tile.mult === mult).length;
    expect(count(1, 3)).toBe(0);
    // From tier 3 on, one double is added to whatever the chance gives, so no rack goes without.
    // Tier 5 still stops at one triple and two doubles.
    expect(count(3, 2)).toBeGreaterThan(0);
    expect([count(5, 3) < 2, count(5, 2) < 3]).toEqual([true, true]);
  }
});

test.each([
  ['te', 'too-short', 4],
  ['tta', 'letters', 0],
  ['hta', 'unknown', 0],
  ['eat', 'duplicate', 0],
])('%s is refused as %s', (word, reason, combo) => {
  // The last column is the combo that survives: only a word that is too short leaves it at 4. The
  // rack has a single T, so tta fails on its letters before the dictionary is asked.
  expect(submitWord(flight('HEATRSN', { combo: 4, used: ['eat'] }), word)).toMatchObject({ accepted: false, reason, state: { combo } });
});

test('words are points and fuel, and enough of either climbs', () => {
  // Three plain letters make 30 at combo 1 and tier 1, and their 12 fuel joins the 10 in the tank.
  expect(submitWord(flight('HEATRSN', { fuel: 10 }), 'tea')).toMatchObject({ points: 30, state: { fuel: 22, tier: 1 } });
  expect(submitWord(flight('TEACHER', { fuel: 10 }), 'teacher')).toMatchObject({ points: 350, rating: 'PERFECT!', state: { fuel: 70 } });
  // 80 and 20 fill the tank to 100, so the tier rises and the next starts at 40.
  expect(submitWord(flight('HEATRSN'), 'heat')).toMatchObject({ tierUp: true, hintEarned: 1, state: { tier: 2, fuel: 40, rack: 1, used: [] } });
  const three = { fuel: 70, used: ['eat', 'hat', 'ate'], combo: 2 };
  // The fourth word meets the goal of tier 1 and is also the third in a row, so two hints come at
  // once. The tank stays at 82, as it didn't reach 100.
  expect(submitWord(flight('HEATRSN', three), 'tea')).toMatchObject({ tierUp: true, hintEarned: 2, state: { fuel: 82, hints: 5 } });
  expect(submitWord(flight('HEATRSN', { tier: 5 }), 'heat')).toMatchObject({ tierUp: false, state: { fuel: 100, tier: 5 } });
  expect(submitTiles(flight('HEATRSN'), [0, 0, 1])).toMatchObject({ reason: 'letters' });
});

test('an empty tank falls, three words reignite it, and the ground ends it', () => {
  // At normal the tank lasts 80 / 3.8, about 21 seconds, so a single step of 25 crosses into the
  // fall.
  const falling = advanceFlight(createWordFlight(1), 25_000);
  expect(falling).toMatchObject({ phase: 'falling', fuel: 0, rack: 1 });
  expect(falling.altitude).toBeLessThan(falling.fallFrom);
  const last = flight('HEATRSN', { phase: 'falling', fallMs: 500, fallWords: 2, tier: 3, altitude: 800 });
  expect(submitWord(last, 'tea')).toMatchObject({ reignited: true, state: { phase: 'playing', fuel: 50, tier: 2, altitude: 800, rescues: 1 } });
  expect(advanceFlight(createWordFlight(1), 60_000)).toMatchObject({ phase: 'over', altitude: 0 });
  // A refused skip hands back the very same object, which is why this compares by identity.
  expect(skipRack(last)).toBe(last);
});

test('hints cost tokens, then fuel, and half of the points', () => {
  const state = flight('HEATRSN', { hints: 1, fuel: 50 });
  // A whole word costs three tokens; the two that are missing cost 10 fuel each. Having exactly 20
  // isn't enough, since the tank may not be emptied by a hint.
  expect(hintPrice(state, 'word')).toEqual({ tokens: 1, fuel: 20 });
  expect(hintPrice({ ...state, fuel: 20 }, 'word')).toBeNull();
  const told = applyHint(state, 'word');
  if (!told.ok) throw new Error(told.reason);
  expect(told).toMatchObject({ paidFuel: 20, state: { hints: 0, hintsUsed: 3, fuel: 30, combo: 0 } });
  // The 30 points of a plain three-letter word are halved, because its letters were shown.
  expect(submitWord(told.state, told.word)).toMatchObject({ hinted: true, points: 15 });
  expect(applyHint(state, 'letter')).toMatchObject({ shown: 1, message: expect.stringMatching(/^[A-Z]__ \(3 letters\)$/) });
});

test('a rack knows what it hides', () => {
  const state = flight('TEACHER', { used: ['tea'] });
  expect(bonusWords(state)).toContain('teacher');
  expect(lengthCounts(state)[0]).toMatchObject({ len: 3, found: 1 });
});
