/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// What the kitchen is made of: the brown line of food, bowls and plates, and the small things that lie in them.
// Everything stands on a 100 grid, lit from the upper left; a piece is drawn round 0 0 and set down with at().
import { O, RR, fill, line, shine, solid as raw } from '../pen.mjs';

/**
 * `raw` is the pen's own `solid`, passed on for pieces that should not get the brown line which
 * `solid` below sets.
 */
export { O, RR, fill, line, raw, shine };
/**
 * This exact text is also what OUTLINE looks for, so lines meant to be thinned by `at` must be
 * drawn with this constant and not with another spelling of the colour.
 */
export const B = '#43210F';
/**
 * Finds brown lines in finished markup, which works only while the width follows the colour
 * directly. `at` uses it above a size of 1.25: a line of 4 at size 2 is rewritten to 4 × 1.25 / 2
 * = 2.5 and so appears 5 wide instead of 8. Widths above 4.5 stay as they are, because they are
 * the broad undercoats of rods and rings.
 */
const OUTLINE = new RegExp(`stroke="${B}" stroke-width="([\\d.]+)"`, 'g');
export const g = (t, s) => `<g transform="${t}">${s}</g>`;
/** Sets a piece down: place, turn, size. What is drawn larger keeps its line. */
export const at = (x, y, s, a = 0, k = 1) => g(`translate(${x} ${y})${a ? ` rotate(${a})` : ''}${k === 1 ? '' : ` scale(${k})`}`, k > 1.25 ? s.replace(OUTLINE, (all, w) => +w > 4.5 ? all : `stroke="${B}" stroke-width="${+(w * 1.25 / k).toFixed(2)}"`) : s);
/**
 * Without b the piece is flat, in one colour. The options come last, so a caller can change the
 * ink or the width of 4.
 */
export const solid = (d, a, b = a, o = {}) => raw(d, a, b, { ink: B, w: 4, ...o });
/**
 * Two strokes on one path: the brown one is wider by e on each side and has to come first. At w
 * 2.6 and e 2 it is 6.6 wide, over the limit in `at`, so an enlarged rod grows as a whole.
 * Thinning the brown alone would let the coloured stroke on top eat up its edge.
 */
export const rod = (d, c, w, e = 3.5) => line(d, B, w + 2 * e) + line(d, c, w);
/**
 * The dots are joined into one path with one fill, so they share a colour, and an extra third
 * number in a place, such as the angle in SPREAD, is ignored.
 */
export const dots = (list, c, r = 2.4, ry = r) => fill(list.map(([x, y]) => O(x, y, r, ry)).join(''), c);
export const ground = (rx = 34, y = 89) => `<ellipse cx="50" cy="${y}" rx="${rx}" ry="5" fill="#5A2E12" opacity=".22"/>`;
/**
 * Every second plume starts 3 units higher, so the default three begin at 18, 15 and 18.
 */
export const steam = (xs = [36, 50, 64], y = 18, c = '#B98A66') => xs.map((x, i) => line(`M${x} ${y - i % 2 * 3}c-4-4 4-7 0-12`, c, 3.4)).join('');
/**
 * Counts the clip paths of the whole module and is never set back. Each outline needs an id of its
 * own, because several pieces end up in one picture and a repeated id could cut one piece to the
 * shape of another. The number a piece gets therefore depends on what was drawn before it.
 */
let n = 0;
export const clip = (d, s) => { const id = `k${++n}`; return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${s}</g>`; };

// Vessels: lit, shade.
export const STEEL = ['#D3DDE5', '#8FA0AD'], CLAY = ['#DB7440', '#9C421B'], COPPER = ['#EB9257', '#A9521F'], BRASS = ['#F5C54E', '#BF8216'], IRON = ['#5C6972', '#2F3940'], LEAFY = ['#7DC24A', '#478A1F'], WHITE = ['#FFFFFF', '#CFD9E0'], BLUE = ['#5AAEF0', '#2268AE'];

/** A bowl of something: what lies in it may stick out at the top but never through the front. */
export const bowl = (food, inside = '', { ware = STEEL, edge = '#00000022', band = ware === COPPER ? line('M8 62Q50 78 92 62', '#FFD3A8', 4.6, 'stroke-dasharray=".1 9"') : '' } = {}) => ground(30) + solid('M11 45Q13 74 32 85Q50 89 68 85Q87 74 89 45Z', ware[0], ware[1], { off: [-5, -4], inside: band + shine('M20 60q4 11 12 17', 4.5, .75) })
  + solid(O(50, 44, 40, 16), ware[0], ware[1], { off: [0, -2.5] }) + fill(O(50, 45, 33.5, 12.2), food) + line('M17 44A33.5 12.2 0 0 1 83 44', edge, 4)
  + clip('M16.5 45 -12 24V-24H112V24L83.5 45A33.5 12.2 0 0 1 16.5 45Z', inside);
/** A plate with a low rim. */
export const plate = (c = WHITE, ring = '#C9D6DF') => ground(38) + solid(O(50, 72, 44, 15), ...c, { off: [0, -4.5] }) + `<ellipse cx="50" cy="70" rx="33" ry="9" fill="none" stroke="${ring}" stroke-width="2.6"/>`;
/** A piece of banana leaf instead of a plate. */
export const leafPlate = () => ground(38) + solid('M5 70Q14 55 50 56T96 68Q90 87 50 87T5 70Z', '#6DBB3A', '#3E8A1B', { off: [0, -4], inside: line('M6 70H96', '#A4DC72', 3) + line('M24 58l-5 12 6 14M42 57l-4 13 5 16M76 58l5 12-6 14M60 57l3 13-4 16', '#4E9C26', 2.2) });

// Small things -----------------------------------------------------------------------------------------
const s3 = (d, a, b, o = {}) => solid(d, a, b, { w: 3, off: [-2, -2], ...o });
/**
 * The usual order of arguments for the small things: place, turn in degrees, size, then the light
 * colour and the shade. A few below differ, so look before swapping one for another.
 */
export const leaf = (x, y, a = 0, k = 1, c = '#5DBB2C', d = '#358413') => at(x, y, s3('M-9 0Q-2 -8 9 0Q-2 8 -9 0Z', c, d, { off: [0, -2.5] }), a, k);
/**
 * The third argument is the size, not a turn: a sprig always stands upright on its stalk.
 */
export const sprig = (x, y, k = 1) => at(x, y, rod('M0 8V0', '#4E9A2A', 2, 2) + s3('M0 2Q-14 4 -12 -6Q-8 -12 -4 -8Q0 -16 4 -8Q9 -12 12 -6Q14 4 0 2Z', '#6CC53C', '#3A8A16', { off: [-1, -3] }), 0, k);
/**
 * The stalk is drawn after the pod, so its brown edge lies on top of the pod's outline.
 */
export const chilli = (x, y, a = 0, k = 1, c = '#E5322D', d = '#A3171D') => at(x, y, s3('M-12 -4Q-2 -9 8 -3Q15 2 17 9Q6 9 -3 5Q-11 3 -12 -4Z', c, d, { off: [-1, -2.5] }) + rod('M-12 -3 -17 -6', '#58A82A', 2.6, 2), a, k);
export const greenChilli = (x, y, a = 0, k = 1) => chilli(x, y, a, k, '#79C93F', '#3F8E1A');
/**
 * A ring made of two strokes on the same ellipse: 7.5 of brown under 3 of pink leaves 2.25 of
 * brown inside and outside. The brown is too wide for `at` to thin, so the ring keeps its
 * proportions at any size.
 */
export const onion = (x, y, a = 0, k = 1) => at(x, y, `<ellipse rx="8.5" ry="5.5" fill="none" stroke="${B}" stroke-width="7.5"/><ellipse rx="8.5" ry="5.5" fill="none" stroke="#E987B4" stroke-width="3"/>`, a, k);
export const lemon = (x, y, a = 0, k = 1) => at(x, y, s3('M-13 -3H13Q12 10 0 10T-13 -3Z', '#FFD84A', '#E9A800') + fill('M-9 -1H9Q8 6 0 6T-9 -1Z', '#FFF3A8') + line('M0 -1V5M-4 -1l-2 4M4 -1l2 4', '#EDAE10', 1.8), a, k);
export const cube = (x, y, a = 0, k = 1, c = '#FFD977', d = '#D99A2C') => at(x, y, s3(RR(-8, -8, 16, 15, 4), c, d), a, k);
/**
 * Drawn straight at x y without `at`, so it takes a radius instead of a size and its line stays 3
 * however large it is. The glint is placed by shares of r and follows along.
 */
export const pea = (x, y, c = '#E9B45C', d = '#B97A26', r = 6.5) => s3(O(x, y, r), c, d) + fill(O(x - r * .3, y - r * .35, r * .25), '#fff', 'opacity=".8"');
export const nut = (x, y, a = 0, k = 1, c = '#FFE6B3', d = '#D9A85C') => at(x, y, s3('M-9 3Q-11 -7 0 -8T10 0Q10 6 5 6Q2 -1 -3 2Q-7 7 -9 3Z', c, d), a, k);
export const almond = (x, y, a = 0, k = 1, c = '#C67A35', d = '#8C4A14') => at(x, y, s3('M-8 0Q-3 -6 8 0Q-3 6 -8 0Z', c, d), a, k);
/**
 * The order hides the joints: the bone comes first, then its two knobs, then a plain stroke in the
 * bone's colour that wipes out the brown line between shaft and knobs. The meat comes after them
 * and covers the bone's inner end.
 */
export const leg = (x, y, a = 0, k = 1, c = '#C9702C', d = '#8A3F10') => at(x, y, rod('M9 9 17 17', '#FFF6E3', 4.5, 2.6) + s3(O(19.5, 15, 3.4) + O(15, 19.5, 3.4), '#FFF6E3') + line('M13 13l4 4', '#FFF6E3', 4.5) + solid('M12 4Q16 14 4 13Q-14 12 -15 -3Q-15 -16 -2 -15Q10 -13 12 4Z', c, d, { w: 3.4, off: [-3, -3] }) + shine('M-9 -3q1-6 6-7', 3, .7), a, k);
export const meat = (x, y, a = 0, k = 1, c = '#9A4A22', d = '#63260C') => at(x, y, solid('M-15 4Q-17 -10 -4 -11T14 -7Q18 4 9 9T-15 4Z', c, d, { w: 3.4, off: [-3, -3] }) + s3(O(5, -2, 5.5, 4.5), '#FFF6E3', '#E3C9A2') + fill(O(5, -2, 2.2, 1.8), '#C9502E'), a, k);
/**
 * `split` is markup laid over the body but under the shine, stalk and cap, so cuts or filling
 * drawn there cannot cover the green top.
 */
export const brinjal = (x, y, a = 0, k = 1, split = '') => at(x, y, solid('M0 -12Q12 -12 15 4Q16 20 0 20T-15 4Q-12 -12 0 -12Z', '#8D4BB5', '#54236F', { w: 3.4, off: [-3, -3] }) + split + shine('M-9 2q1-6 4-8', 3, .75) + rod('M0 -14 2 -21', '#5DA82C', 3.4, 2.4) + s3('M-11 -8Q-9 -17 0 -16T11 -8L5 -10 0 -5 -5 -10Z', '#6CC53C', '#3A8A16'), a, k);
/**
 * The grey skin repeats the first curves of the outline, `M-19 9Q-23 -15 0 -15T19 9`, to follow
 * the upper edge. Change the shape in both places or the skin leaves the rim.
 */
export const steak = (x, y, a = 0, k = 1, c = '#FFD9BF', d = '#E3A27C') => at(x, y, solid('M-19 9Q-23 -15 0 -15T19 9Q16 15 10 11Q6 3 0 3T-10 11Q-16 15 -19 9Z', c, d, { w: 3.6, off: [-2, -2], inside: line('M-19 9Q-23 -15 0 -15T19 9', '#93A3AF', 8) + line('M-12 3q2-5 6-6M12 3q-2-5-6-6', '#FFF6EC', 2.6) }) + s3(O(0, -4, 3.4, 3), '#FFF6E3', '#E3C9A2', { w: 2.6 }), a, k);
/** The end of a fish, sticking out of the gravy, and the other end, looking round. */
export const tail = (x, y, a = 0, k = 1, c = '#C3CED7', d = '#8496A3') => at(x, y, solid('M-9 20Q-8 2 -4 -4L-17 -20Q0 -18 2 -12Q6 -20 20 -18L6 -2Q12 8 11 20Z', c, d, { w: 3.6, off: [-2, -2], inside: line('M-6 8h14M-7 14h16', '#EDF2F5', 2.6) }), a, k);
/**
 * The default colours match those of `tail`, so the two ends read as one fish. A caller that
 * changes them has to pass the same pair to both.
 */
export const snout = (x, y, a = 0, k = 1, c = '#C3CED7', d = '#8496A3') => at(x, y, solid('M-14 22Q-18 -4 0 -20Q18 -4 16 22Z', c, d, { w: 3.6, off: [-3, -1], inside: line('M-14 10Q0 2 16 10', '#EDF2F5', 3) }) + s3(O(-3, -3, 4.6), '#fff') + fill(O(-2.4, -3.6, 2.4), B) + line('M3 -14l5 3', B, 2.6), a, k);
/**
 * The two short rods come first, so the body covers the ends where they join.
 */
export const prawn = (x, y, a = 0, k = 1) => at(x, y, rod('M9 10l9 -1M9 10l7 6', '#FF8A4A', 2.6, 2.2) + solid('M12 12Q-14 18 -15 -2Q-14 -17 4 -16Q15 -14 13 -4Q8 -8 2 -6Q-5 -3 -1 3Q4 7 12 5Z', '#FF8A4A', '#D4481A', { w: 3.4, off: [-2, -3], inside: line('M-16 2 -3 0M-12 -10 0 -5M-6 14 0 3M3 -18 5 -6', '#FFD2AE', 2.4) }) + fill(O(7, -11, 1.8), B), a, k);
/**
 * x y is the middle of a grain, w its thickness and l half its length. [30, 62, 20] gives a box
 * from 26.8 60.3, 6.4 long and 3.4 thick, turned by 20 degrees round 30 62. A missing angle counts
 * as 0.
 */
export const grains = (list, c = '#fff', w = 3.4, l = 3.2) => list.map(([x, y, a = 0]) => `<rect x="${x - l}" y="${y - w / 2}" width="${2 * l}" height="${w}" rx="${w / 2}" fill="${c}" transform="rotate(${a} ${x} ${y})"/>`).join('');
/**
 * Ten places with a turn each, in the form that `grains` takes. They are fixed rather than random,
 * so a drawing comes out the same on every run.
 */
export const SPREAD = [[30, 62, 20], [42, 48, -30], [56, 42, 15], [68, 54, -20], [50, 60, 60], [24, 70, -10], [76, 68, 30], [62, 68, -60], [40, 70, 10], [48, 34, 0]];

// Forms ------------------------------------------------------------------------------------------------
export const HEAP = 'M13 71Q17 26 50 24T87 71Q74 80 50 80T13 71Z';
/** Something heaped on a plate. */
export const heap = (c, d, inside = '', over = '', base = plate()) => base + solid(HEAP, c, d, { off: [-5, -5], inside }) + over;
/**
 * x y is the middle of the top face and t the thickness. The first shape is the whole silhouette,
 * over the back, down by t and round the front, in the shade colour alone; the top face then
 * covers all but the rim. With y 53, ry 19 and t 15 the top ends at 72 and the rim at 87.
 */
const disc = (x, y, rx, ry, c, d, t = 5, inside = '') => solid(`M${x - rx} ${y}a${rx} ${ry} 0 0 1 ${2 * rx} 0v${t}a${rx} ${ry} 0 0 1 ${-2 * rx} 0Z`, d, d) + solid(O(x, y, rx, ry), c, c, { w: 3.4, inside });
export { disc };
/** Flat breads, the lower one peeping out. */
export const flat = (c, d, inside = '', over = '', { rx = 39, ry = 19, t = 15, base = plate() } = {}) => base + at(0, -5, disc(50, 53, rx, ry, c, d, t, inside) + (t > 12 ? line(`M${50 - rx} ${53 + t / 2}a${rx} ${ry} 0 0 0 ${2 * rx} 0`, B, 3.2) : '')) + at(0, -4, over);
/**
 * The sizes come from the index, so the spots look uneven yet stay the same on every run: widths
 * go 4.6, 3.8, 3, heights 2.9, 2.3, and the pattern repeats after six.
 */
export const toast = (c, list = [[32, 50], [50, 44], [64, 56], [44, 62], [72, 48], [56, 66]]) => fill(list.map(([x, y], i) => O(x, y, 4.6 - i % 3 * .8, 2.9 - i % 2 * .6)).join(''), c);
/** A block with three faces: x y is the middle of its top. */
export const block = (x, y, s, [top, left, right], h = s * .62, on = '') => { return solid(`M${x} ${y - s * .5}L${x + s} ${y}V${y + h}L${x} ${y + h + s * .5}L${x - s} ${y + h}V${y}Z`, top) + fill(`M${x} ${y + s * .5}L${x + s} ${y}V${y + h}L${x} ${y + h + s * .5}Z`, right) + fill(`M${x} ${y + s * .5}L${x - s} ${y}V${y + h}L${x} ${y + h + s * .5}Z`, left) + on + line(`M${x - s} ${y}L${x} ${y + s * .5}L${x + s} ${y}M${x} ${y + s * .5}V${y + h + s * .5}`, B, 3) + line(`M${x} ${y - s * .5}L${x + s} ${y}V${y + h}L${x} ${y + h + s * .5}L${x - s} ${y + h}V${y}Z`, B, 4); };
/**
 * The back block must come first, as the two in front overlap it. `on` is called with the middle
 * of each top and returns markup in the coordinates of the picture. Without h each block takes its
 * own default, 21 × .62 = 13.02.
 */
export const blocks = (c, on = () => '', h) => plate() + block(50, 33, 21, c, h, on(50, 33)) + block(28, 53, 21, c, h, on(28, 53)) + block(72, 53, 21, c, h, on(72, 53));
/** Three balls, one on the others. */
export const balls = (c, d, on = () => '', r = 19, base = plate()) => base + [[50, 36], [30, 60], [70, 60]].map(([x, y]) => solid(O(x, y, r), c, d, { off: [-4, -4], inside: on(x, y) }) + shine(`M${x - r * .6} ${y - 2}q1-7 7-${r * .42}`, 3.6, .8)).join('');
/** A roll that shows its end. */
export const roll = (x, y, c, d, end, a = -24, len = 30, r = 11, swirl = true) => at(x, y, solid(`M0 ${-r}H${len}A${r * .7} ${r} 0 0 1 ${len} ${r}H0Z`, c, d, { off: [0, -5] }) + solid(O(0, 0, r * .8, r), end, end, { w: 3.4 }) + (swirl ? line(`M${-r * .1} 0q${r * .3} ${-r * .4} ${r * .35} ${r * .1}t${-r * .6} ${r * .45}t${-r * .1} ${-r}`, d, 2.8) : ''), a);
/** A tall glass. drink: list of [colour, from y]. */
export const glass = (drink, over = '', { ware = ['#F4FBFF', '#BFD3E0'], back = '', foam = '' } = {}) => ground(24) + back + solid('M26 26H74L67 86H33Z', ...ware, { off: [-3, -1], inside: drink.map(([c, y]) => fill(`M20 ${y}H80V84H20Z`, c)).join('') + shine('M34 38l3 38', 4.5, .75) }) + solid(O(50, 27, 24, 6.5), ware[0], ware[1], { off: [0, -1.5] }) + fill(O(50, 27.5, 18, 3.8), foam || drink[0][0]) + over;
/** A whole fish, looking left. */
export const fish = (c, d, inside = '', over = '') => solid('M70 50 92 34Q96 50 92 66L70 54Z', c, d) + solid('M6 52Q20 28 48 30T80 52Q66 74 44 73T6 52Z', c, d, { off: [-2, -6], inside: line('M29 34q8 17 0 36', B, 3) + inside }) + fill(O(20, 48, 4), '#fff') + fill(O(20, 48, 2.6), B) + over;
/** A bun in two halves, with what is between them. */
export const bun = (inside, top = ['#F0A03C', '#C06E1A'], more = '') => ground() + solid('M14 68H86V75Q86 85 74 85H26Q14 85 14 75Z', '#F2AE55', '#C57A24') + inside + solid('M12 58Q12 27 50 27T88 58Z', ...top, { inside: more + shine('M24 48q4-11 14-15', 4.5, .7) });
/**
 * Here the second colour is the paler one: the crust is moved up by 9 and uncovers a light strip
 * along the bottom, not a shadow. There is a size but no turn.
 */
export const pav = (x, y, k = 1) => at(x, y, solid('M-18 12V-2Q-18 -14 0 -14T18 -2V12Q18 16 13 16H-13Q-18 16 -18 12Z', '#F0A03C', '#F6D08E', { off: [0, -9] }) + shine('M-11 -3q1-5 7-6', 3.4, .7), 0, k);
