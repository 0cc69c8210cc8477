/*
 * Builds the double shops and the food stalls, with the looks kept in tables apart from the
 * shapes. `shop` runs the same steps for its left and right half, passing the centre X to
 * `shelves`, `awning` and `upstairs`, which add to the shared Geo. `buildStall` does likewise with
 * `counter`. The helpers use fixed heights and depths that fit the walls and counter drawn by
 * their callers, so those sizes must change together.
 */
import { Geo, oval, rect } from '@/games/stage3d/toon/Geo';
import type { SignName, Signs } from '../signs';
import { C } from './colours';

const GOODS = ['#E8392B', '#FFC800', '#58CC02', '#1CB0F6', '#FF6FB5', '#FF9600', '#CE82FF'] as const;
/**
 * Wraps round at the end of the list. The list must not be empty and `i` must not be negative,
 * because the cast would then hide an undefined.
 */
const pick = <T>(list: readonly T[], i: number): T => list[i % list.length] as T;

interface ShopLook {
  /**
   * The left shop takes the first entry and the right shop the second; `signs` works the same way.
   */
  walls: readonly [string, string];
  /** Two stripes for each of the two awnings. */
  awning: readonly [string, string, string, string];
  signs: readonly [SignName, SignName];
}

export const SHOPS: Readonly<Record<'shopA' | 'shopB' | 'shopC' | 'shopD', ShopLook>> = {
  shopA: { walls: ['#F9689F', '#FFD27A'], awning: ['#E5322D', '#FFFFFF', '#1CB0F6', '#FFFFFF'], signs: ['cafe', 'tailor'] },
  shopB: { walls: ['#7FD3FA', '#D9C8F2'], awning: [C.red, '#FFF1D6', '#58CC02', '#FFFFFF'], signs: ['medical', 'mobile'] },
  shopC: { walls: ['#FFD27A', '#9BE0C0'], awning: [C.purple, '#FFFFFF', '#E8392B', '#FFC800'], signs: ['biryani', 'xerox'] },
  shopD: { walls: ['#9BE0C0', '#F7B7C8'], awning: ['#1CB0F6', '#FFFFFF', '#FF9600', '#FFFFFF'], signs: ['bakery', 'sweets'] },
};

function shelves(g: Geo, X: number, u: number): void {
  // The wall's face is at z 1.2. Backing, light, boards and goods follow at 1.205, 1.22, 1.235 and
  // 1.25, so each covers the one before.
  g.card(rect(3.04, 1.26), [X, 0.7, 1.205], '#3A2433');
  g.card(rect(2.84, 1), [X, 0.76, 1.22], '#F7B565', { line: 0 });
  for (let k = 0; k < 3; k++) {
    g.card(rect(2.84, 0.05), [X, 0.42 + 0.38 * k, 1.235], '#9E6534', { line: 0 });
    for (let m = 0; m < 5; m++) {
      // Every second item is 0.05 shorter. Its centre drops by half of that, so all the items in a
      // row stand on the same line: 0.44 for the lowest.
      const low = (m % 2) * 0.025;
      const box = rect(0.34, 0.26 - 2 * low, 0.04, 1);
      // The index shifts by three per shelf and by two for the right shop, so the rows don't
      // repeat: the first item is colour 0 on the left's lowest shelf, 3 on the next, and 2 on the
      // right's lowest.
      g.card(box, [X - 1.09 + 0.546 * m, 0.57 + 0.38 * k - low, 1.25], pick(GOODS, m + 3 * k + 2 * u), { line: 0.55 });
    }
  }
}

function awning(g: Geo, X: number, stripes: readonly [string, string]): void {
  for (let n = 0; n < 8; n++) {
    // Adding a half gives the middle of a stripe. Eight stripes of 0.45825 fill 3.666, centred on
    // X.
    const x = X - 1.833 + 0.45825 * (n + 0.5);
    const colour = stripes[n % 2 ? 0 : 1];
    // The tilt brings the cloth's lower edge to about y 1.3 and z 1.83, where the scallops hang.
    // Changing its angle or length moves that edge away from them.
    g.card(rect(0.458, 0.62), [x, 1.44, 1.55, -1.1], colour, { line: 0.8 });
    g.card(oval(0.229, 0.13, 6, 1, 2), [x, 1.3, 1.83], colour, { line: 0.8 });
  }
}

function upstairs(g: Geo, X: number): void {
  for (const x of [X - 0.9, X + 0.9]) {
    g.card(rect(0.86, 0.74), [x, 2.47, 1.21], C.white);
    g.card(rect(0.64, 0.54), [x, 2.47, 1.225], '#8FD0F2', { line: 0.7 });
    g.card([[-0.32, -0.27], [-0.05, -0.27], [0.3, 0.27], [0.03, 0.27]], [x, 2.47, 1.24], '#C5EBFF', { line: 0 }); // prettier-ignore
    g.card(rect(0.05, 0.54), [x, 2.47, 1.25], C.white, { line: 0 });
    g.box(0.96, 0.1, 0.2, [x, 2.08, 1.3], C.cream, { line: 0.8 });
  }
  const rail = '#386178';
  // The balcony belongs to the right-hand window alone. Its bars reach from the floor at 2.12 to
  // 2.38, where the rail covers their tops.
  g.box(1.6, 0.07, 0.4, [X + 0.9, 2.12, 1.44], '#CFC7BA', { line: 0.8 });
  g.box(1.6, 0.07, 0.05, [X + 0.9, 2.4, 1.62], rail, { line: 0.8 });
  for (let m = 0; m < 7; m++) g.card(rect(0.05, 0.26), [X + 0.2 + 0.233 * m, 2.25, 1.62], rail, { line: 0.5 });
}

/** Two shops under one roof, 7.88 wide. */
export function shop(signs: Signs, look: ShopLook, least = 0): Geo {
  const g = new Geo({ front: true, least });
  // `u` is 0 for the left shop and 1 for the right one, and picks everything that differs between
  // them.
  [-1.95, 1.95].forEach((X, u) => {
    const wall = pick(look.walls, u);
    g.box(3.88, 3.1, 2.4, [X, 1.55, 0], wall, { r: 0.14 });
    // This ledge sets the width: it ends at 1.95 + 1.99 = 3.94 on either side, while the roof slab
    // juts out a little further.
    g.box(3.98, 0.16, 2.56, [X, 2.02, 0.02], C.cream, { r: 0.04 });
    shelves(g, X, u);
    g.box(3.2, 0.42, 0.34, [X, 0.21, 1.42], u ? '#D9572B' : '#2E8B57', { r: 0.05 });
    g.sign(signs[pick(look.signs, u)], 3.588, [X, 1.77, 1.3], { h: 0.42 });
    // The four colours are split in pairs: entries 0 and 1 go left, 2 and 3 go right.
    awning(g, X, [pick(look.awning, 2 * u), pick(look.awning, 2 * u + 1)]);
    upstairs(g, X);
  });
  const tank = '#4A5163';
  g.box(8.1, 0.2, 2.7, [0, 3.14, 0], look.walls[0], { r: 0.05 });
  // The roof's top is at 3.24; the tank and the box beside it stand on it.
  g.cyl(0.36, 0.36, 0.62, [-2.6, 3.56, -0.4], tank, 10).cyl(0.4, 0.4, 0.1, [-2.6, 3.9, -0.4], tank, 10);
  g.box(0.9, 0.6, 0.7, [1.5, 3.54, -0.3], tank, { r: 0.06 });
  g.box(0.56, 0.36, 0.3, [3.1, 2.8, 1.38], '#E9ECEF', { r: 0.04 });
  return g.card(oval(0.11, 0.11, 8), [3.1, 2.8, 1.54], '#B9C3CB', { line: 0.6 });
}

interface StallLook {
  cloth: readonly [string, string];
  sign: SignName;
  jar: string;
}

/**
 * `satisfies` checks every entry against StallLook, yet keeps the exact keys and sign names as
 * types.
 */
export const STALLS = {
  stall: { cloth: ['#1FA59A', '#FFFFFF'], sign: 'signStall', jar: '#F2B705' },
  stallChai: { cloth: ['#FF6FA8', '#FFD84A'], sign: 'signChai', jar: '#C8321E' },
  stallFries: { cloth: ['#E8392B', '#FFFFFF'], sign: 'signFries', jar: '#F2B705' },
  stallMasala: { cloth: ['#2F7FE0', '#FFFFFF'], sign: 'signMasala', jar: '#C8321E' },
  stallPani: { cloth: ['#3DBB5A', '#FFE14D'], sign: 'signPani', jar: '#7D9B3A' },
  stallIrani: { cloth: ['#8E5BD6', '#FFE7B0'], sign: 'signIrani', jar: '#B8773A' },
} as const satisfies Record<string, StallLook>;

/** What stands on its counter: fruit, jars, and a kettle with glasses or a pot. */
function counter(g: Geo, jar: string, kettle: boolean): void {
  for (const [colour, x] of [['#A3456F', -0.72], ['#E8392B', -0.3], ['#7CC242', 0.1]] as const) {
    g.cyl(0.19, 0.14, 0.14, [x, 1.11, 0.24], '#D9A15C', 8);
    // Two pieces lie side by side and the third rests above, between them.
    for (const [dx, y] of [[-0.08, 1.22], [0.08, 1.22], [0, 1.28]] as const) {
      g.ball(0.08, 0.08, 0.08, [x + dx, y, 0.3], colour, 6, { line: 0.6 });
    }
  } // prettier-ignore
  [jar, '#F2B705', '#7D9B3A'].forEach((colour, j) => {
    g.cyl(0.075, 0.08, 0.24, [0.5 + 0.19 * j, 1.16, -0.08], colour, 6);
    g.cyl(0.08, 0.08, 0.05, [0.5 + 0.19 * j, 1.3, -0.08], '#5E3820', 6, { line: 0.6 });
  });
  // Pot and kettle share the same corner of the counter, so just one is drawn.
  if (!kettle) {
    g.ball(0.2, 0.15, 0.2, [0.66, 1.14, 0.25], '#E0762C', 8).ball(0.15, 0.1, 0.15, [0.66, 1.26, 0.25], '#FFE3A3', 8, { line: 0.6 });
    return;
  }
  g.cyl(0.09, 0.13, 0.24, [0.82, 1.16, 0.26], '#DCE5EC', 8).cyl(0.03, 0.03, 0.16, [0.98, 1.2, 0.26, 0, 0, -0.8], '#DCE5EC', 5);
  for (const x of [0.44, 0.59]) g.cyl(0.06, 0.05, 0.14, [x, 1.11, 0.3], '#D07A2C', 6);
}

/** A food stall, 2.36 wide, with its sign on top. */
export function buildStall(signs: Signs, { cloth, sign, jar }: StallLook, kettle: boolean, least = 0): Geo {
  const [a, b] = cloth;
  const g = new Geo({ front: true, least });
  // The board's height depends on the sign's fifth entry: above 2.2 it is low, and at 2.2 or less
  // it is tall.
  const h = signs[sign][4] > 2.2 ? 0.38 : 0.54;
  g.box(2.24, 2.2, 0.08, [0, 1.1, -0.495], C.deep).box(2.36, 0.12, 1.1, [0, 0.06, 0], '#5E3820');
  g.box(2.2, 0.84, 0.88, [0, 0.54, 0], a, { r: 0.06 });
  g.card(rect(1.9, 0.5, 0.06), [0, 0.55, 0.45], C.cream);
  // Where the second cloth colour is white, the panel takes the first. The test compares strings,
  // so the cloth has to spell white exactly as C.white does.
  g.card(rect(1.66, 0.3, 0.05), [0, 0.55, 0.47], b === C.white ? a : b, { line: 0.6 });
  g.box(2.34, 0.1, 0.98, [0, 0.99, 0], C.wood, { r: 0.03 });
  for (const x of [-1.09, 1.09]) g.cyl(0.045, 0.05, 2.3, [x, 1.15, 0.48], '#8A5634', 5);
  for (let n = 0; n < 9; n++) {
    const x = -1.15 + (n + 0.5) * 0.2556;
    // Nine stripes, starting with `a`, also end with `a`, so both edges match.
    const colour = n % 2 ? b : a;
    g.card(rect(0.2556, 1.6), [x, 2.28, 0.2, -1.35], colour, { line: 0.8 });
    g.card([[-0.128, 0], [-0.128, -0.1], [0, -0.2], [0.128, -0.1], [0.128, 0]], [x, 2.13, 0.98], colour, { line: 0.8 }); // prettier-ignore
  }
  counter(g, jar, kettle);
  // Half of `h` is added to the centre, so the board's lower edge stays at 2.61 whatever the
  // height. With 0.54 the board is 0.68 tall and ends at 3.29, and the knobs below follow `h` too.
  g.box(1.14, h + 0.14, 0.07, [0, 2.68 + h / 2, 0.4], '#5E3820').sign(signs[sign], 1, [0, 2.68 + h / 2, 0.44], { h });
  for (const x of [-0.5, 0.5]) g.ball(0.06, 0.06, 0.06, [x, 2.79 + h, 0.4], '#FFE58A', 6);
  return g;
}
