// The three cards before the first match of Snake Showdown, 240 x 132 each.
// A drawing is a list of steps: a path with a fill or a line; `in` holds further steps, moved by `at` or cut to `clip`.
import { INK, O, RR } from './pen.mjs';

const WHITE = '#FFFFFF', FLOOR = '#1B2450', GRID = '#2A376C', CHALK = '#5A6BB0', ZONE = '#FF3D5E';
const range = (n) => Array.from({ length: n }, (_, i) => i), f1 = (v) => v.toFixed(1);
/**
 * Unlike their namesakes in pen.mjs, the helpers here return step records, not markup. A string
 * from pen.mjs cannot stand in a list of steps; only draw turns the records into SVG.
 */
const fill = (d, colour, o = 1) => ({ d, fill: colour, o });
const line = (d, colour, w, o = 1, dash) => ({ d, line: colour, w, o, dash });
const dot = (x, y, r, colour, o = 1) => fill(O(x, y, r), colour, o);
/**
 * The order in at is x, y, turn in degrees, scale. The scale also multiplies line widths inside,
 * so a width meant in card units must be divided by it first.
 */
const put = (x, y, k, steps, turn = 0) => ({ at: [x, y, turn, k], in: steps });
const clip = (d, steps) => ({ clip: d, in: steps });
/**
 * The deep colour fills the whole shape and the base, moved by off, covers all but a rim: an off
 * of -4, -2 leaves the rim at the right and below. The ink line stays outside the clip, or its
 * outer half would be cut away.
 */
const solid = (d, base, deep, off, inside = []) => [clip(d, [fill(d, deep), put(off[0], off[1], 1, [fill(d, base)]), ...inside]), line(d, INK, 3)];

/**
 * Shared by all cards and never reset, so clip ids stay distinct when several cards from one run
 * stand in one document.
 */
let clips = 0;
/**
 * Lists may be nested, since flat opens them before drawing, and an empty value is dropped. The
 * steps under a group's own in are flattened by the inner call to draw.
 */
const draw = (steps) => steps.flat(9).filter(Boolean).map((s) => {
  const o = s.o === undefined || s.o === 1 ? '' : ` opacity="${s.o}"`;
  // This test must come before the one for in: a clip step also has in but carries no at, so the
  // next branch would throw on it.
  if (s.clip) { const id = `showdown${++clips}`; return `<clipPath id="${id}"><path d="${s.clip}"/></clipPath><g clip-path="url(#${id})">${draw(s.in)}</g>`; }
  if (s.in) { const [x, y, turn, k] = s.at; return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${k})">${draw(s.in)}</g>`; }
  if (s.fill) return `<path d="${s.d}" fill="${s.fill}"${o}/>`;
  return `<path d="${s.d}" fill="none" stroke="${s.line}" stroke-width="${s.w}" stroke-linecap="${s.cap ?? 'round'}" stroke-linejoin="round"${s.dash ? ` stroke-dasharray="${s.dash}"` : ''}${o}/>`;
}).join('');

// Body points 9 units apart, head first, laid by a bend per point.
const trail = (x, y, heading, n, bend) => { const out = []; let a = heading + Math.PI; for (let i = 0; i < n; i++) { out.push([x, y]); a += bend(i); x += 9 * Math.cos(a); y += 9 * Math.sin(a); } return out; };
const path = (p) => `M${p.map(([x, y]) => `${f1(x)} ${f1(y)}`).join('L')}`;
const taper = (points, r) => {
  // The direction at a point runs from its previous to its next neighbour, and s picks the left or
  // right edge. The first two points keep the full r, then the width falls evenly to .18 r: with
  // 12 points and r 11, the tip is 1.98 to each side. It needs more than two points, as two would
  // divide by zero.
  const side = (s) => points.map(([x, y], k) => { const [ax, ay] = points[Math.max(0, k - 1)], [bx, by] = points[Math.min(points.length - 1, k + 1)], a = Math.atan2(by - ay, bx - ax) + s * Math.PI / 2, w = r * (1 - .82 * Math.max(0, k - 1) / (points.length - 2)); return [x + w * Math.cos(a), y + w * Math.sin(a)]; });
  return `${path(side(1).concat(side(-1).reverse()))}Z`;
};

// Heads look along +x with a radius of 1.
const open = (reach = .14, size = .2, r = .38) => [-1, 1].map((s) => [dot(.4, s * .47, r, WHITE), dot(.4 + reach, s * .47, size, INK), dot(.34 + reach, s * .47 - .07, size * .38, WHITE)]);
/**
 * Sizes are in head units, which snake scales by 1.5 r. With r 11 the scale is 16.5, so a mouth
 * line of .1 comes out 1.65 wide.
 */
const FACES = {
  calm: [open(), line('M.86-.16Q.98 0 .86.16', INK, .1)],
  boost: [open(.2, .2), [-1, 1].map((k) => line(`M.62 ${k * .1}L.16 ${k * .5}`, INK, .17)), line('M.88-.24Q.82 0 .88.24', INK, .11)],
  hungry: [fill(O(.86, 0, .24, .34), '#5E1022'), line(O(.86, 0, .24, .34), INK, .09), fill(O(.94, 0, .13, .2), '#FF6B8A'), open(.18, .25, .4)],
  out: [[-1, 1].map((k) => [dot(.4, k * .47, .38, WHITE), line(`M.22 ${k * .47 - .18}L.58 ${k * .47 + .18}M.58 ${k * .47 - .18}L.22 ${k * .47 + .18}`, INK, .12)]), line('M.88-.2Q.78-.1.88 0T.88.2', INK, .1), line('M.92.12Q1.2.16 1.24.36', '#FF6B8A', .16)],
};
const HEAD = 'M-.9 0C-.9-.72-.4-1.02.1-1.02C.74-1.02 1.1-.56 1.1 0C1.1.56.74 1.02.1 1.02C-.4 1.02-.9.72-.9 0Z';
/**
 * Colour, light, dark, then the dash of the dark bands: 15.3 30.6 gives gaps twice as long as the
 * bands, 15.3 15.3 gives equal ones.
 */
const PARROT = ['#6FDB2E', '#B0EC8C', '#316014', '15.3 30.6'], AUTO = ['#FFC21A', '#FFDD81', '#70550B', '15.3 15.3'], MIRCHI = ['#D6242B', '#E88785', '#5E1013', '15.3 30.6'], KITE = ['#2E9BFF', '#8CC8FF', '#144470', '15.3 15.3'];
/**
 * points run from the head and must number more than ten, because the last ten are left out of the
 * body's stroke. look is an angle in radians; without it the head faces from the third point to
 * the first.
 */
const snake = (points, r, [colour, light, dark, dash], face, { look, boost = false } = {}) => {
  // The body stops ten points before the end while the tail takes the last twelve, so they share
  // two points. Those are the two that taper keeps at full width, which hides the join.
  const p = path(points.slice(0, -10)), [hx, hy] = points[0], tail = taper(points.slice(-12), r), size = 1.5 * r, edge = 2.6;
  // Both ink layers go down before either colour, otherwise an ink line would cross the join of
  // body and tail. The bands need butt ends: round caps on a 22 wide line would add 11 at each end
  // and close a 15.3 gap.
  return [
    boost ? line(p, light, 2 * r + 9, .38) : put(.22 * r, .42 * r, 1, [line(p, INK, 2 * r + edge, .3)]),
    line(tail, INK, 2 * edge), line(p, INK, 2 * (r + edge)), fill(tail, colour), line(p, colour, 2 * r), { ...line(p, dark, 2 * r, 1, dash), cap: 'butt' },
    put(-.34 * r, -.42 * r, 1, [line(p, light, .26 * r, .8)]),
    put(hx, hy, size, [line(HEAD, INK, 2 * edge / size), fill(HEAD, colour), fill(O(-.12, 0, .42, .5), light, .75), FACES[face]], (look ?? Math.atan2(hy - points[2][1], hx - points[2][0])) * 180 / Math.PI),
  ];
};

const petal = 'M0 0Q16-15 0-34Q-16-15 0 0Z';
/**
 * Four petals at quarter turns, with a dot between each two. At scale .62 a petal reaches about 21
 * units, so the one placed at y 15 is cut by the card's top edge.
 */
const kolam = (x, y) => put(x, y, .62, range(4).map((i) => [put(0, 0, 1, [line(petal, CHALK, 3), dot(0, -20, 3, CHALK)], i * 90), put(0, 0, 1, [dot(0, -30, 2.6, CHALK)], 45 + i * 90)]));
/**
 * x,y is near the tip and also the point the hand turns about. A turn of -18 swings the cuff, 100
 * units below, about 31 to the right.
 */
const thumb = (x, y, turn) => put(x, y, 1, [solid('M-13 14Q-13-2 0-2T13 14V50Q20 60 20 90H-22Q-22 62-13 50Z', '#C98555', '#A3633A', [-4, -2], [fill(RR(-7, 2, 14, 16, 7), '#F3CDB0'), line('M-9 38Q0 42 9 38', '#A3633A', 2.6)]), solid(RR(-25, 74, 50, 26, 6), '#F54C9B', '#B81F68', [-4, -4])], turn);
const orb = (x, y, r, colour) => [dot(x, y, r * 1.9, colour, .22), dot(x, y, r + 1.1, INK, .85), dot(x, y, r, colour), dot(x - r * .3, y - r * .32, r * .32, WHITE, .95)];
/**
 * Grid lines run to 240 both ways for simplicity of counting; the clip drops the rows below 132.
 * The card's own steps come last, over floor and patterns.
 */
const scene = (steps) => draw([clip(RR(0, 0, 240, 132, 18), [fill(RR(0, 0, 240, 132, 0), FLOOR), range(9).map((i) => line(`M${i * 30} 0V132M0 ${i * 30}H240`, GRID, 1.4)), kolam(45, 105), kolam(195, 15), steps])]);

const parrot = () => snake(trail(104, 58, .5, 22, (i) => -.13 * Math.cos(i / 5)), 11, PARROT, 'calm', { look: .35 });
/**
 * The entries are functions, so each call draws afresh and takes new clip ids. They return bare
 * markup without an svg element round it.
 */
export const cards = {
  stick: () => scene([parrot(), dot(168, 60, 36, WHITE, .12), line(O(168, 60, 36), INK, 5, .4), line(O(168, 60, 36), WHITE, 2.6, .75), dot(188, 50, 17, INK, .75), dot(188, 50, 14.5, WHITE, .95), thumb(190, 46, -18)]),
  // A dash of .1 with round caps shows as dots 3.4 wide. The dotted line is listed before the
  // snake so that its start disappears under the head.
  point: () => scene([line('M114 62Q146 84 170 52', WHITE, 3.4, .9, '.1 10'), parrot(), line(O(182, 44, 22), WHITE, 3, .8), line(O(182, 44, 31), WHITE, 2.4, .35), thumb(183, 40, -18)]),
  boost: () => scene([line('M70 26H34M96 108H58M120 22H98', WHITE, 4, .6), [[6, 78], [18, 92], [4, 100], [28, 84]].map(([x, y], i) => [dot(x, y, 12.1 - 1.1 * i, INK, .35), dot(x, y, 10.8 - 1.1 * i, AUTO[1], .95 - .08 * i)]), snake(trail(160, 46, -.2, 26, (i) => .14 * Math.cos(i / 3.4)), 11, AUTO, 'boost', { boost: true }), put(206, 92, 1, [dot(0, 5, 25.5, INK), dot(0, 4, 23, '#A86E00'), dot(0, 0, 25.5, INK), dot(0, 0, 23, '#FFC800'), put(-12, -13, 1.05, [fill('M13.5 1 3 14H10.5L8.5 23 20 9.5H12.5Z', '#3B2A00')])]), thumb(214, 98, -24)]),
  // The wide ring covers radii from 132 - 28 = 104 to 160. Its inner edge meets the thin line at
  // 104, and its outer edge passes the card's corners, about 137 from the middle, so no bare floor
  // shows beyond the zone.
  survive: () => scene([line(O(120, 66, 132), ZONE, 56, .3), line(O(120, 66, 104), ZONE, 3.6), { ...line(O(120, 66, 111), WHITE, 3, .8, '10 12'), cap: 'butt' }, snake(trail(164, 46, -.5, 25, (i) => -.1 + .05 * Math.sin(i / 3)), 11, KITE, 'hungry'), orb(186, 30, 5, '#FFD84A'), orb(198, 46, 5, '#FF7FB0'), orb(182, 56, 5, '#8CEB5A'), snake(trail(82, 74, .12, 24, () => .01), 10, MIRCHI, 'out'), line('M92 48l3-10M76 50l-5-9M92 100l4 9', WHITE, 3.4)]),
};
