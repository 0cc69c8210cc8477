/*
 * Pins down the tips, the order queue and the texts of the chai game by calling its functions
 * directly with fixed inputs. The generator is replaced by a function returning 0 where a customer
 * speaks, so the first line of a list is the one picked. Several figures sit right at a limit,
 * such as 3000 and 3001 ms or 269 and 270 tips, and a limit moved by one shows up here.
 */
import { CHAI_LINE_MIX, chaiRank, chaiShare, chaiStars, CUSTOMERS, makeChaiQueue, type Picks, serveCup, serveLine, SLOTS } from './chai';

const order: Picks = { base: 'cutting', add: 'adrak', snack: 'samosa' };
/**
 * Differs from the order in all three slots, so it matches nothing.
 */
const wrong: Picks = { base: 'irani', add: 'plain', snack: 'none' };

// The numbers are elapsed ms, combo, hints and the expected tip. The thirteenth in a row has a
// combo of 12: 10 for a perfect cup, 0 for speed and a streak capped at 8 make 18. The last row
// would come to 1 - 3 = -2 and is raised to 1.
it.each([
  ['quick', order, 3000, 0, 0, 15],
  ['a moment later', order, 3001, 0, 0, 13],
  ['slow, the third in a row', order, 8001, 2, 0, 11],
  ['slow, the thirteenth in a row', order, 8001, 12, 0, 18],
  ['slow, with a hint', order, 9000, 0, 1, 7],
  ['two right', { ...order, snack: 'rusk' }, 1000, 9, 0, 4],
  ['nothing right, with a hint', wrong, 1000, 0, 1, 1],
])('tips for a cup: %s', (_, picks, elapsed, combo, hints, tip) => {
  expect(serveCup(order, picks, elapsed, combo, hints).tip).toBe(tip);
});

it('brings the same queue to every phone, and nobody twice running', () => {
  for (let seed = 0; seed < 50; seed += 1) {
    const queue = makeChaiQueue(seed);
    expect(queue).toEqual(makeChaiQueue(seed));
    for (const [i, now] of queue.entries()) {
      const before = queue[i - 1];
      // The first order has nobody before it, hence the guard. A repeated customer or a repeat of
      // all three slots fails; sharing one or two slots is allowed.
      if (before) expect(before.customer === now.customer || SLOTS.every((slot) => before[slot] === now[slot])).toBe(false);
    }
  }
  expect([CUSTOMERS.length, CUSTOMERS[0]?.name, CUSTOMERS[23]?.name]).toEqual([24, 'Auto driver', 'Stressed fresher']);
  expect(CHAI_LINE_MIX).toBe(1_540_483_477);
});

it('says what was wrong, and how the shift went', () => {
  // Depends on the first entry of the lists in chai.json: three wrong slots read the 'many' list,
  // one wrong snack reads the snack list.
  expect(serveLine(order, wrong, () => 0)).toMatch(/^It works/);
  expect(serveLine(order, { ...order, snack: 'rusk' }, () => 0)).toMatch(/^Wrong snack/);
  // 270 of 300 is 0.9, where the fifth star begins; 80 is the first total of the second lowest
  // rank.
  expect([chaiStars(269), chaiStars(270), chaiRank(79), chaiRank(80)]).toEqual([4, 5, 'Trainee 🧑‍🍳', 'Cutting Pro ☕']);
  const cups = [3, 2, 3].map((matched) => ({ matched, perfect: matched === 3, tip: 1 }));
  // The 32 tips are passed in on their own: chaiShare does not add up the cups, whose tips come to
  // 3 here.
  expect(chaiShare(12, cups, 32, 1)).toBe('☕ Chai Rush #12\n✅🟡✅\n2/3 perfect · 💰 ₹32 tips · 🔥 x1\n⭐☆☆☆☆ Trainee 🧑‍🍳');
  expect(chaiShare(null, [], 0, 0)).toMatch(/^☕ Chai Rush\n\(quiet day at the stall\)\n0\/0/);
});
