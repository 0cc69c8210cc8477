/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// The eleven snacks of Squish Masti and its two specials, round (0, 0) with a rest radius of 1, y down.
import { radiusAt } from '../../../../src/games/squish-masti/blobShape';
import { TIERS } from '../../../../src/games/squish-masti/snacks';
import { BROWN, INK, O, RR, WHITE, dot, fill, line, put, solid } from './steps.mjs';

/**
 * Blends two colours channel by channel: the hex pairs at 1, 3 and 5 are read, moved by the share
 * t and written back padded to two digits. A t of 0 gives a and 1 gives b, so black and white at
 * .55 give 255 × .55 = 140.25, rounded to 140, `#8c8c8c`. Both colours must have six digits, since
 * a short `#fff` leaves an empty last pair and ends in NaN.
 */
const mix = (a, b, t) => `#${[1, 3, 5].map((i) => { const [x, y] = [a, b].map((c) => parseInt(c.slice(i, i + 2), 16)); return Math.round(x + (y - x) * t).toString(16).padStart(2, '0'); }).join('')}`;
/**
 * Stands in the order of TIERS, so a tier's number finds its tones here, its line in LINES and its
 * drawing in MARKS. The shade lies a little past halfway from the body colour to the rim, and `hi`
 * as far towards white.
 */
const TONES = TIERS.map(({ color, rim }) => ({ body: color, deep: rim, hi: mix(color, WHITE, .55), shade: mix(color, rim, .55) }));
const N = 64;
/**
 * Turns the radius of a tier at each angle into one closed, smooth path. The samples serve as
 * control points and the curve passes through the middles between them, so neighbouring pieces
 * share a tangent and no corner shows.
 */
const outline = (tier) => {
  // With y down the angle runs clockwise on the screen: p[0] lies on the right and p[16] at the
  // bottom.
  const p = [...Array(N)].map((_, j) => { const a = j / N * 2 * Math.PI, r = radiusAt(tier, a); return [Math.cos(a) * r, Math.sin(a) * r]; });
  // Coordinates are written in hundredths of the radius, so two decimals keep more of the shape
  // than they would at a radius of 1. Whoever draws this path has to scale it by .01, as `snack`
  // does.
  const f = (v) => (100 * v).toFixed(2), mid = (a, b) => `${f((a[0] + b[0]) / 2)} ${f((a[1] + b[1]) / 2)}`;
  // Step j bends round p[j + 1] and ends halfway to p[j + 2]. The last step, j = 63, wraps to p[0]
  // and ends between p[0] and p[1], which is where the path began, so Z has no gap to bridge.
  return `M${mid(p[0], p[1])}${p.map((_, j) => { const q = p[(j + 1) % N]; return `Q${f(q[0])} ${f(q[1])} ${mid(q, p[(j + 2) % N])}`; }).join('')}Z`;
};

// Faces --------------------------------------------------------------------------------------------
const FACE = '#1C1024', MOUTH = '#3A1424', TONGUE = '#FF6B8A';
const cheeks = (o) => [-.54, .54].map((x) => fill(O(x, .24, .15, .11), '#FF8FAE', o));
const brows = line('M-.44-.36Q-.32-.44-.2-.38M.44-.36Q.32-.44.2-.38', FACE, .07);
/**
 * w and h are the full width and height of an eye, x its distance from the middle. Only the place
 * of the eye is mirrored by s: both glints keep the same offset in either eye, the large one up
 * and right, the small one down and left, so the light comes from one side.
 */
const eyes = (w, h, y, x = .31, glint = .21) => [-1, 1].map((s) => [fill(O(s * x, y, w / 2, h / 2), FACE), dot(s * x + w * .16, y - h * .2, w * glint, WHITE), dot(s * x - w * .15, y + h * .19, w * .085, WHITE, .9)]);
/**
 * The tongue's centre lies at .72 of the mouth's height and its radius is .24 of it, so it ends at
 * .96, just above the lower lip. Changing one share without the other can push it out, as nothing
 * clips it.
 */
const smile = (w, h, y) => [fill(`M${-w} ${y}Q0 ${y - w * .2} ${w} ${y}Q${w * .9} ${y + h} 0 ${y + h}Q${-w * .9} ${y + h} ${-w} ${y}Z`, MOUTH), fill(O(0, y + h * .72, w * .55, h * .24), TONGUE)];
/**
 * Each face is a nested list of steps in units of the radius, built once when the module loads and
 * shared by whoever draws it. Later steps cover earlier ones, and `svg` flattens the nesting, so a
 * part may be one step or a list.
 */
export const FACES = {
  idle: [cheeks(.75), brows, eyes(.29, .35, -.02), smile(.13, .15, .17)],
  blink: [cheeks(.75), brows, line('M-.44-.02Q-.31.08-.18-.02M.18-.02Q.31.08.44-.02', FACE, .08), smile(.13, .15, .17)],
  squint: [cheeks(.9), line('M-.44-.14-.24-.04-.44.06M.44-.14.24-.04.44.06', FACE, .085), line('M-.12.24Q-.06.18 0 .24Q.06.3.12.24', FACE, .07)],
  fall: [cheeks(.75), brows, eyes(.3, .38, -.04), fill(O(0, .28, .085, .115), MOUTH)],
  happy: [cheeks(.95), line('M-.44 0Q-.31-.2-.18 0M.18 0Q.31-.2.44 0', FACE, .085), smile(.2, .26, .14)],
  worry: [cheeks(.65), line('M-.46-.36Q-.32-.4-.18-.3M.46-.36Q.32-.4.18-.3', FACE, .07), eyes(.26, .3, -.02), line('M-.12.3Q0 .2.12.3', FACE, .07), fill('M.66-.5Q.74-.36.74-.3A.08.08 0 1 1 .58-.3Q.58-.36.66-.5Z', '#7FD3FF'), line('M.66-.5Q.74-.36.74-.3A.08.08 0 1 1 .58-.3Q.58-.36.66-.5Z', BROWN, .03)],
};

// Markings -----------------------------------------------------------------------------------------
const LEAF = ['#5DBB3A', '#2F8418'], GOLD = ['#FFD84D', '#DE9A00'];
/**
 * `n2` cuts the long decimals of computed places, and its plus sign turns the text back into a
 * number, so .50 is written 0.5.
 */
const range = (n) => [...Array(n).keys()], n2 = (v) => +v.toFixed(2);
const COIL = 'M0.67 -0.73Q0.39 -0.8 0.26 -0.81Q0.14 -0.82 0.02 -0.79Q-0.1 -0.77 -0.2 -0.72Q-0.29 -0.67 -0.37 -0.6Q-0.45 -0.53 -0.52 -0.46Q-0.58 -0.38 -0.62 -0.3Q-0.66 -0.21 -0.68 -0.11Q-0.69 -0.02 -0.68 0.08Q-0.66 0.17 -0.62 0.26Q-0.58 0.35 -0.52 0.42Q-0.45 0.49 -0.37 0.54Q-0.29 0.59 -0.2 0.62Q-0.11 0.64 -0.02 0.64Q0.08 0.64 0.17 0.62Q0.26 0.59 0.33 0.54Q0.41 0.49 0.47 0.42Q0.53 0.36 0.57 0.28Q0.61 0.19 0.62 0.11Q0.63 0.02 0.62 -0.07Q0.61 -0.16 0.57 -0.24Q0.54 -0.32 0.48 -0.38Q0.42 -0.45 0.35 -0.49Q0.27 -0.54 0.19 -0.56';
// Each takes its tones and `part`, which draws a piece with the same brown line as the body.
const MARKS = [
  ({ shade }, part) => [[-.42, 0, .42].map((s) => line(`M${n2(.6 * s)} -.9Q${n2(1.25 * s)} 0 ${n2(.6 * s)} .94`, shade, .075)), part('M-.08-1.1Q-.02-1.36.12-1.5L.25-1.4Q.1-1.28.1-1.08Z', ...LEAF)],
  ({ shade }, part) => [line('M-.78.6Q0 .84.78.6', shade, .085), part(O(0, -.76, .88, .23), '#F6A777', '#D97242', { off: [0, -.06] }), fill(O(0, -.745, .71, .15), '#8A4A1C'), fill(O(-.16, -.78, .36, .055), '#D99A5B')],
  ({ shade }, part) => [[[-.66, -.3], [.64, -.38], [-.72, .1], [.76, .06], [.26, .84], [-.3, .82]].map(([x, y]) => dot(x, y, .05, shade)), part('M-.42-.84-.24-1-.06-.92.1-1.03.24-.93.42-.84Q.4-.56 0-.56T-.42-.84Z', '#8C5A1E', '#8C5A1E'), fill(O(0, -.75, .3, .12), '#6CC24A'), dot(.09, -.77, .055, '#D6F5A8'), dot(-.11, -.74, .045, '#FFD25A')],
  ({ shade, hi }) => [line('M0-1.06Q-.1-.7-.02-.5M-.62.5Q-.74.6-.84.58M.62.5Q.74.6.84.58', shade, .085), range(5).map((k) => line(`M${n2(-.3 + .14 * k)} .66l.05 .08`, shade, .08)), [[-.52, -.12, .06], [.5, -.1, .05], [.24, -.5, .045]].map(([x, y, r]) => dot(x, y, r, hi, .8))],
  ({ body, shade }, part) => [part('M.3-.94Q.66-1.26 1.04-1.08T1.02-.66Q.9-.56.66-.7Z', body, shade), line(COIL, '#8F2E00', .085), line('M-.9-.06C-.9-.4-.66-.74-.34-.86M.86.3C.78.56.62.72.42.82M-.55.1C-.6-.1-.52-.34-.36-.48', '#FFC27A', .06)],
  ({ shade }, part) => [range(26).map((i) => { const a = 2.399 * i, d = .25 + .6 * Math.sqrt((i + .5) / 26), x = d * Math.cos(a), y = .95 * d * Math.sin(a); return y > -.42 && y < .5 && Math.abs(x) < .72 ? null : [fill(O(n2(x), n2(y), .085, .075), shade), dot(n2(x - .025), n2(y - .03), .035, '#FFF0B0')]; }), part('M-.2-.96Q-.04-1.16.24-1Q.08-.82-.2-.96Z', '#9BD14B', '#5F9A22')],
  (_, part) => [line('M.46.66Q.76.44.8.1', '#E08A4E', .085), [[-.02, -.86, -18], [.24, -.74, 30], [.44, -.88, -50]].map(([x, y, turn]) => put(x, y, 1, [part(O(0, 0, .13, .055), '#A6D84E', '#6E9A2A', { off: [0, -.02] })], turn))],
  ({ shade }) => [[[-.56, -.56], [.52, -.62], [-.76, .02], [.78, -.02], [.04, -.84], [-.28, .86], [.34, .84]].map(([x, y]) => fill(O(x, y, .06, .05), shade)), line('M.34-.78Q.62-.64.74-.34', '#E9DCC0', .07)],
  (_, part) => [fill('M.1-.98Q.86-.98 1-.2Q1.02.12.86.2Q.74-.56.1-.98Z', '#FF7A3D'), fill('M.34-.94Q.96-.64.98-.06Q.84-.58.34-.94Z', '#E5402A'), part('M-.05-.88-.09-1.18H.07L.06-.88Z', '#8A5A34', '#6B4226'), part('M.02-1.12Q.3-1.5.78-1.26Q.42-.92.02-1.12Z', ...LEAF, { inside: [line('M.1-1.13Q.36-1.24.62-1.24', '#B8E6A0', .045)] })],
  ({ deep }, part, w) => [range(20).map((i) => { const a = -2.9 + .33 * i, x = .74 * Math.cos(a), y = .74 * Math.sin(a); return y > -.3 && y < .6 && Math.abs(x) < .7 ? null : line(`M${n2(x)} ${n2(y)}L${n2(.9 * Math.cos(a + .1))} ${n2(.9 * Math.sin(a + .1))}`, deep, .06, .8); }), [BROWN, '#B98049'].map((c, k) => [-2, 2, -1, 1, 0].map((j) => line(`M${n2(.11 * j)} -.9Q${n2(.15 * j)} -1.14 ${n2(.3 * j)} ${n2(-1.36 + .05 * j * j)}`, c, k ? .1 : .1 + 2 * w)))],
  ({ deep }, part) => [[-.62, -.22, .22, .62].map((s) => line(`M${n2(.55 * s)} -.92C${n2(1.25 * s)} -.5 ${n2(1.25 * s)} .5 ${n2(.6 * s)} .84`, deep, .14, .75)), part('M-.46-.82-.56-1.32-.25-1.1 0-1.46.25-1.1.56-1.32.46-.82Q0-.7-.46-.82Z', ...GOLD, { inside: [line('M-.5-.9Q0-.78.5-.9', '#FFF2A8', .05)] }), [[0, -1.46, .085, '#FF4B5C'], [-.56, -1.32, .065, '#4FC3F7'], [.56, -1.32, .065, '#4FC3F7'], [0, -.96, .08, '#FF4B5C']].map(([x, y, r, c]) => part(O(x, y, r), c, c))],
];
/**
 * The first four tiers have their own place for the gloss and the others fall back to the last
 * pair. For tier 0 the stroke runs from -.62 -.3 to -.32 -.58 and the dot sits beyond its upper
 * end at -.14 -.62.
 */
const gloss = (tier) => { const [x, y] = [[-.42, -.5], [-.56, -.34], [-.46, -.56], [-.3, -.46]][tier] ?? [-.44, -.62]; return [line(`M${n2(x - .2)} ${n2(y + .2)}Q${n2(x - .1)} ${y} ${n2(x + .1)} ${n2(y - .08)}`, WHITE, .12, .9), dot(x + .28, y - .12, .06, WHITE, .9)]; };
/**
 * Centre and radii of four small ellipses, mirrored left to right. They end on the rest radius:
 * .83 + .17 and .88 + .12 both make 1.
 */
const NUBS = [[-.83, .44, .17, .16], [.83, .44, .17, .16], [-.36, .88, .2, .12], [.36, .88, .2, .12]];
/** The brown line in units of the radius: 2 to 3 points on the phone. */
export const lineOf = (px) => (1.9 + .014 * px) / px;
/**
 * r × 300 is taken as the radius in pixels. The fixed 1.9 in `lineOf` keeps small snacks readable:
 * at 30 pixels the line is 2.32 wide, or .077 of the radius, a larger share than a big snack gets.
 */
const LINES = TIERS.map(({ r }) => lineOf(r * 300));
/** One snack at rest, without its face. */
export const snack = (tier, w = LINES[tier]) => {
  // `more` is spread last, so a marking can replace the ink, width or offset for one piece, while
  // w stays that of the whole snack.
  const d = outline(tier), tone = TONES[tier], part = (shape, a, b, more) => solid(shape, a, b, { ink: BROWN, w, off: [-.05, -.055], ...more });
  // The outline is in hundredths, hence the scale of .01 and a line of 100 × w. The body colour,
  // shrunk to .9 and moved up and left, leaves a crescent of shade at the lower right. Nothing
  // clips it: on a circle it would reach 90 + 11 = 101 at the upper left, so the brown line must
  // come after it to cover the edge.
  return [put(0, 0, .01, [fill(d, tone.shade), put(-7.5, -8, .9, [fill(d, tone.body)]), line(d, BROWN, 100 * w)]),
    MARKS[tier](tone, part, w), gloss(tier), NUBS.map(([x, y, a, b]) => part(O(x, y, a, b), tone.body, tone.shade, { off: [-.04, -.05] }))];
};

/** The bomb without its spark, and what a wild wears over its rings. */
export const bomb = (w = LINES[3]) => [
  line('M.34-.8Q.5-1.12.84-1.06', BROWN, .24), line('M.34-.8Q.5-1.12.84-1.06', '#FFD84D', .11),
  solid(RR(.08, -1.02, .5, .34, .1), '#8A9AA5', '#4E5C66', { ink: INK, w, off: [-.05, -.1] }),
  solid(O(0, 0, 1), '#33444F', '#141E24', { ink: INK, w, off: [-.13, -.14], inside: [line(O(0, 0, .8), '#E5322D', .15)] }), line('M-.66-.3Q-.56-.62-.24-.72', WHITE, .13, .85),
  fill(O(-.26, -.02, .17, .21), WHITE), fill(O(.26, -.02, .17, .21), WHITE), dot(-.2, -.1, .085, INK), dot(.32, -.1, .085, INK), line('M-.2.38Q-.1.3 0 .38T.2.38', WHITE, .08), line('M-.48-.34-.22-.42M.22-.42.5-.32', WHITE, .075)];
/**
 * A closed star of five spikes round 0 0. The numbers run together as SVG allows: a minus or a
 * second point starts a new one, so `.95-.4.44.08` reads .95, -.4, .44, .08.
 */
const RAY = 'M0-1 .26-.36 .95-.4.44.08.75.8 0 .45-.75.8-.44.08-.95-.4-.26-.36Z';
export const spark = [fill(RAY, '#FF7A1A'), line(RAY, INK, .17), dot(0, .05, .3, '#FFF1B8')];
const STAR = 'M0-.46.12-.14.46-.14.19.07.29.4 0 .2-.29.4-.19.07-.46-.14-.12-.14Z';
/**
 * The four faint rings have radii .83, .66, .49 and .32. The white rim is drawn over a wider ink
 * one, which leaves w / 2 + .025 of ink on either side of it, so the order of the two lines
 * matters.
 */
export const wildTop = (w = LINES[3]) => [[0, 1, 2, 3].map((k) => line(O(0, 0, .83 - .17 * k), BROWN, .035, .55)), line(O(0, 0, 1), INK, w + .12), line(O(0, 0, 1), WHITE, .07), fill(STAR, WHITE), line(STAR, INK, .075), line('M-.66-.36Q-.56-.62-.3-.72', WHITE, .12, .9)];
