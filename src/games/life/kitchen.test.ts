/*
 * Exercises the rules of the life games as plain functions, without rendering a screen: where a
 * drop lands, how thalis are dealt and scored, how a biryani is built and judged, and how a month
 * of ordering or cooking ends. The biryani tests share one round and pass each returned build on
 * to the next call, so a step never changes the build it was given. The content banks are checked
 * next to the rules, because a repeated or misspelt entry would break a round just as surely.
 */
import {
  BIRYANI_MAX, biryaniShare, checkPot, finalScore, INGREDIENTS, makeBiryaniDay, scoreBiryani, speedTip, steamPoints, STYLES, TIP_MAX,
} from './biryani/biryani'; // prettier-ignore
import { addToPot, type Build, check, hint, isSealed, startBuild, takeOut } from './biryani/build';
import { wrongLine } from './biryani/chefLines';
import { zoneAt } from './drag/dropZones';
import { applyChoice, CARDS, monthShare, monthTitle, netOf, rupees, scoreMonth, type Side, startMonth, type SwiggyMonth } from './swiggy/swiggy';
import { makeThaliDay, REGIONS, scoreThali, thaliShare } from './thali/thali';

it.each([
  ['between two, nearer the right one', 104, 50, 'right'],
  ['beside one, within reach', -9, 50, 'left'],
  ['out of reach', 50, 111, null],
])('a drop %s', (_, x, y, hit) => {
  // The zones leave a gap from 99 to 107, and the reach is 10. At x 104 the left edge is 5 away
  // and the right one 3, so right wins; y 111 lies 11 below both, so nothing is hit.
  const zones = [{ id: 'left', x: 0, y: 0, w: 99, h: 100 }, { id: 'right', x: 107, y: 0, w: 99, h: 100 }]; // prettier-ignore
  expect(zoneAt(zones, x, y, 10)).toBe(hit);
});

describe('thalis', () => {
  it('deals four dishes of each of three regions, the same to everybody', () => {
    for (let seed = 0; seed < 100; seed += 1) {
      const { regions, cards } = makeThaliDay(seed);
      expect(makeThaliDay(seed).cards).toEqual(cards);
      expect(regions.map(({ id }) => cards.filter((card) => card.region === id).length)).toEqual([4, 4, 4]);
    }
    // Names must differ across all regions, as the set drops repeats and would then hold fewer
    // than 96. A change to the number of dishes has to change 96 too.
    const names = REGIONS.flatMap(({ dishes }) => dishes.map(({ name }) => name));
    expect(new Set(names).size).toBe(96);
  });

  it('scores tries and hints', () => {
    const { regions } = makeThaliDay(1);
    // Pairs of tries and hinted. The last card took one try but was hinted, so it does not count
    // in firstTry and gets the same orange square as three tries.
    const results = [[1, false], [2, false], [3, false], [1, true]].map(([tries, hinted]) => ({ tries: Number(tries), hinted: Boolean(hinted) })); // prettier-ignore
    expect(scoreThali(results)).toMatchObject({ total: 210, firstTry: 1 });
    expect(thaliShare(null, regions, results, 1).split('\n')[2]).toBe('🟩🟨🟧🟧');
    // Twelve clean cards total 1200, yet the score stops at 1000.
    expect(scoreThali(Array.from({ length: 12 }, () => ({ tries: 1, hinted: false })))).toMatchObject({ total: 1200, score: 1000, stars: 5 });
  });
});

describe('biryani', () => {
  const round = makeBiryaniDay(1, 7);
  const { style } = round;
  // Adds the ids one after another; if addToPot gave null, reading its build would throw and fail
  // the test at once.
  const fill = (build: Build, ids: readonly string[]) => ids.reduce((now, id) => addToPot(now, id)!.build, build);

  it('has a sound bank, and brings every style once a season', () => {
    // Consecutive days, one for each style: the set is only as large as the bank if no style comes
    // twice among them.
    expect(new Set(STYLES.map((_, i) => makeBiryaniDay(i + 1, i).style.name)).size).toBe(STYLES.length);
    for (const { layers, imposters } of STYLES) {
      // Filtering for offenders and expecting an empty list makes a failure print the ids at
      // fault.
      expect([...layers, ...imposters].filter((id) => !INGREDIENTS.has(id))).toEqual([]);
      expect(imposters.filter((id) => layers.includes(id))).toEqual([]);
      expect([new Set(layers).size, layers.at(-1)]).toEqual([layers.length, 'dough']);
    }
  });

  it('keeps what is right in the pot, and sends the rest back', () => {
    const [first, second, ...rest] = style.layers as [string, string, ...string[]];
    // Only the two lowest layers change places, so exactly these come back and the others get
    // locked.
    const swapped = fill(startBuild(round), [second, first, ...rest]);
    const judged = check(swapped, style, 0)!;
    expect(judged).toMatchObject({ perfect: false, streak: 0, wrong: [second, first], locked: rest.length });
    // Place 2 holds a layer that was right, and a locked layer cannot be taken out.
    expect(takeOut(judged.build, 2)).toBeNull();
    expect(wrongLine(0, judged.wrong, style)).toMatch(/^2 layers landed wrong/);
    const sealed = check(fill(judged.build, [first, second]), style, 0)!;
    // The build keeps the verdict of its first check, here the one on the swapped pot, even after
    // a later check is perfect.
    expect([sealed.perfect, isSealed(sealed.build), sealed.build.first]).toEqual([true, true, checkPot(style, swapped.pot)]);
    expect(check(judged.build, style, 0)).toBeNull();
  });

  it('hints throw out both imposters, then set the lowest layer right', () => {
    // One imposter lies in the pot and the other is still in the tray, so the hints have to find
    // both.
    const wrong = fill(startBuild(round), [style.layers[1]!, round.imposters[0]!]);
    const one = hint(wrong, style)!;
    const two = hint(one.build, style)!;
    expect([one.id, two.id].toSorted()).toEqual([...round.imposters].toSorted());
    const three = hint(two.build, style)!;
    expect(three).toMatchObject({ id: style.layers[0], binned: false });
    expect(three.build.pot.slice(0, 2)).toEqual([style.layers[0], null]);
    // The second layer lay in the lowest place; the hint moves it back to the tray instead of
    // losing it.
    expect(three.build.tray).toContain(style.layers[1]);
    expect(hint(three.build, style)).toBeNull();
  });

  it('is sealed by a check, also when a hint put the last layer right', () => {
    const places = style.layers.length;
    // All places but the last are filled and locked, and the tray holds just the missing layer.
    const almost = { ...startBuild(round), tray: [style.layers.at(-1)!], pot: [...style.layers.slice(0, -1), null], locked: style.layers.map((_, i) => i < places - 1) };
    const last = hint(almost, style)!.build;
    expect(isSealed(last)).toBe(false);
    const sealed = check(last, style, 0)!;
    expect([sealed.perfect, isSealed(sealed.build), sealed.build.tip]).toEqual([true, true, TIP_MAX]);
  });

  it('scores a perfect pot only when nothing is missing', () => {
    const record = { checks: 1, hints: 0, dum: 300, prize: true, firstCheck: style.layers.map(() => true) };
    expect([scoreBiryani(record), finalScore(BIRYANI_MAX, TIP_MAX)]).toEqual([{ total: BIRYANI_MAX, stars: 5 }, 1000]);
    // Each variant spoils one field of the perfect record, so every field must cost points by
    // itself.
    for (const worse of [{ checks: 2 }, { hints: 1 }, { dum: 299 }, { prize: false }]) expect(scoreBiryani({ ...record, ...worse }).total).toBeLessThan(BIRYANI_MAX);
    expect([speedTip(0, 6), speedTip(60_000, 6)]).toEqual([TIP_MAX, 0]);
    // The middle of the band gives 300 and its edge 200; just outside, at 0.61, it is 191, so the
    // points fall off without a jump.
    expect([0.5, 0.6, 0.61, 0.9].map((at) => steamPoints(at, { lo: 0.4, hi: 0.6 }))).toEqual([300, 200, 191, 0]);
    expect(biryaniShare(null, STYLES[1]!, { ...record, hints: 2, dum: 99, prize: false }, 0)).toBe(
      'Biryani Builder · Kolkata\n🟩🟩🟩🟩🟩 · 2 hints\nSteam: Lowkey burnt\nPotato: missed (pain)\n☆☆☆☆☆ Khichdi?',
    );
  });
});

describe('swiggy or cook', () => {
  const month = (part: Partial<SwiggyMonth>): SwiggyMonth => ({ ...startMonth(), ...part });
  const days = (orders: number): Side[] => Array.from({ length: 10 }, (_, i) => (i < orders ? 'order' : 'cook'));
  const option = (spend: number, mood: number) => ({ label: '', line: '', spend, mood });

  it('borrows as often as it takes, and every loan costs mood', () => {
    const card = { text: '', cook: option(0, 50), order: option(1200, 99) };
    const { state, borrowedNow } = applyChoice(month({ wallet: 100, mood: 90 }), card, 'order');
    // 100 less 1200 is -1100, and 1500 borrowed brings the wallet to 400. Mood is first capped at
    // 100 and then loses 15; net is 400 less 1500.
    expect([state, borrowedNow, netOf(state)]).toEqual([{ wallet: 400, mood: 85, borrowed: 1500, picks: ['order'] }, true, -1100]);
  });

  // The first row has nine orders as well as a loan and still gets the loan title. The last four
  // share five orders, so wallet and mood decide.
  it.each([
    ['Borrowing Pro 🤝', { borrowed: 500, picks: days(9) }],
    ['Swiggy Sultan 🛵👑', { mood: 100, picks: days(8) }],
    ['Maggi Monk 🧘', { mood: 100, picks: days(2) }],
    ['Budget Boss 😎', { mood: 65, picks: days(5) }],
    ['Vibe Maximiser ✨', { wallet: 900, mood: 80, picks: days(5) }],
    ['Penny Pincher 🪙', { wallet: 2000, mood: 60, picks: days(5) }],
    ['Perfectly Balanced ⚖️', { wallet: 1000, mood: 60, picks: days(5) }],
  ])('%s', (title, part) => {
    expect(monthTitle(month(part))).toBe(title);
  });

  it('needs both wallet and mood, and has a sound bank', () => {
    expect(scoreMonth(month({ wallet: 0, mood: 100 }))).toMatchObject({ total: 150, stars: 1 });
    expect([rupees(-300), rupees(123_456)]).toEqual(['₹-300', '₹1,23,456']);
    expect(monthShare(3, month({ picks: days(0) })).split('\n')[1]).toBe('🍳'.repeat(10));
    // Ordering must cost more and please more than cooking on every card, or there would be no
    // dilemma.
    expect(CARDS.filter(({ cook, order }) => order.spend <= cook.spend || order.mood <= cook.mood)).toEqual([]);
  });
});
