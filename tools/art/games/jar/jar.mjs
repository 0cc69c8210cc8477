/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// The glass, the tongs, and what flies when something merges or blows up. The jar is 300 wide inside, from (0, 0).
import { RADII } from '../../../../src/games/squish-masti/snacks';
import { JAR_H } from '../../../../src/games/squish-masti/squishWorld';
import { FACES, bomb, snack, spark, wildTop } from './snacks.mjs';
import { BROWN, INK, O, RR, WHITE, clip, dot, fill, line, put, solid, svg } from './steps.mjs';

/**
 * JAR_H counts as a share of the width, so the drawn glass follows the proportions set in the
 * game's world.
 */
const U = 300, H = U * JAR_H;
/**
 * The outline lies 4 + out beyond the inside of the jar, and the corners grow by the same out, so
 * the wall stays even. body(7) has its sides at -11 and 311 and corners of 29, which leaves 7 of
 * glass round body().
 */
const body = (out = 0) => { const o = 4 + out, r = 22 + out; return `M${-o} -6V${H + o - r}a${r} ${r} 0 0 0 ${r} ${r}H${U + o - r}a${r} ${r} 0 0 0 ${r} ${-r}V-6Z`; };
// Pale, so that every face reads.
const jarBack = [
  fill(O(U / 2, H + 12, U * .54, 9), INK, .35), fill(body(7), '#9CCBE4'), line(body(7), INK, 5),
  clip(body(), [fill(body(), '#E9F7FF'), fill(`M0 ${H * .62}Q${U * .5} ${H * .7} ${U + 6} ${H * .56}V${H + 9}H-9Z`, '#D5ECF9'), line(`M${U * .16} -8 ${U * -.1} ${H * .42}M${U * .3} -8 ${U * -.1} ${H * .66}`, WHITE, 13, .6)])];
/**
 * Shine and rim are a piece of their own, with the size and foot of jarBack, so the two line up
 * when one is laid over the other.
 */
const jarFront = [
  line(`M2 ${H * .3}V${H * .74}`, WHITE, 5, .8), line(`M2 ${H * .8}V${H * .84}`, WHITE, 5, .8), line(`M${U - 1} ${H * .86}V${H * .93}`, WHITE, 4, .6),
  solid(RR(-15, -13, U + 30, 13, 6.5), '#F7FCFF', '#A9D3EA', { off: [-1, -4], w: 2.6 }), line(`M-4 -8H${U * .3}M${U * .36} -8H${U * .39}`, WHITE, 2.6)];
/** They hold a snack of radius r, tips beside it. */
const tongs = (r) => [...[-1, 1].map((s) => { const d = `M${s * 3} ${-r - 25}Q${s * (r + 10)} ${-r - 12} ${s * (r + 3)} 1`; return [line(d, INK, 9.5), line(d, '#C3D0DA', 4.6), line(`M${s * 4 - 1} ${-r - 23}Q${s * (r + 9) - 1} ${-r - 11} ${s * (r + 3) - 1} -3`, WHITE, 1.5)]; }), solid(RR(-9, -r - 37, 18, 16, 6), '#E5322D', '#A3171D', { w: 2.6, off: [-2, -3] })];
/**
 * Joins 2n corners, where size(i) is the share of 100 that corner i reaches. Starting at -1.5
 * radians, not quite straight up, tilts the star by about 4 degrees.
 */
const star = (n, size) => `M${[...Array(2 * n)].map((_, i) => { const a = i * Math.PI / n - 1.5, q = 100 * size(i); return `${(q * Math.cos(a)).toFixed(1)} ${(q * Math.sin(a)).toFixed(1)}`; }).join('L')}Z`;
/**
 * Outer corners take .94, .98 and .96 in turn and inner ones .78, so the edge is uneven yet the
 * same each time.
 */
const MERGE = star(14, (i) => i % 2 ? .78 : .94 + .02 * (i % 3));
/**
 * k scales the whole star, so the layers of the blast nest with their corners in line. At k 1 the
 * longest reach 104, within the 108 that the box has on each side.
 */
const BLAST = (k) => star(11, (i) => k * (i % 2 ? .7 : .84 + .1 * (i % 3)));

/** Drawn in units of a hundredth of the radius, round its middle. */
const round = (steps, [left, up, right, down] = [150, 168, 150, 140]) => [left + right, up + down, [left, up], [put(left, up, 100, [steps])]];
/**
 * For pieces drawn in plain units: x, y is where the piece's own origin lies in its box, and it is
 * handed on as the foot.
 */
const flat = (steps, w, h, x, y) => [w, h, [x, y], [put(x, y, 1, [steps])]];

/**
 * Snacks follow the length of RADII, while tongs are made for tiers 0 to 4. Moods share one set of
 * ids with the rest, so a later piece named like a mood would replace it.
 */
const PIECES = {
  ...Object.fromEntries(RADII.map((_, tier) => [`snack${tier}`, round(snack(tier))])),
  ...Object.fromEntries(Object.entries(FACES).map(([mood, face]) => [mood, round(face, [84, 62, 84, 68])])),
  bomb: round(bomb()), wildTop: round(wildTop()), spark: round(spark, [110, 110, 110, 110]),
  ...Object.fromEntries([0, 1, 2, 3, 4].map((tier) => { const r = RADII[tier] * U; return [`tongs${tier}`, flat(tongs(r), 2 * r + 40, r + 56, r + 20, r + 44)]; })),
  burst: flat([fill(MERGE, '#FFE27A'), line(MERGE, INK, 3), dot(0, 0, 68, '#FFF9E2')], 208, 208, 104, 104),
  blast: flat([fill(BLAST(1), '#FF7A1A'), line(BLAST(1), INK, 4), fill(BLAST(.74), '#FFC21A'), fill(BLAST(.46), '#FFF6D0')], 216, 216, 108, 108),
  crumb: flat([dot(0, 0, 40, WHITE), line(O(0, 0, 40), BROWN, 11)], 100, 100, 50, 50),
  puff: flat([line(O(0, 0, 40), '#B98A66', 12), dot(0, 0, 40, WHITE)], 100, 100, 50, 50),
  bead: flat([dot(0, 0, 42, INK, .8), dot(0, 0, 30, WHITE)], 100, 100, 50, 50),
  shade: flat([fill(O(0, 0, 84, 13), INK)], 180, 30, 90, 15),
  jarBack: flat(jarBack, U + 60, H + 44, 30, 18), jarFront: flat(jarFront, U + 60, H + 44, 30, 18),
};

/**
 * The steps are ready by now, but the SVG text is made anew on each call of paint.
 */
export const jar = Object.fromEntries(Object.entries(PIECES).map(([id, [w, h, foot, steps]]) => [id, { w, h, foot, k: 1, shadow: 0, paint: () => svg(steps) }]));
/** A snack with its face, for pictures. */
export const snackPicture = (tier) => svg([put(0, 0, 1, [fill(O(0, 1, .84, .13), INK, .18), snack(tier, .075), FACES.idle])]);
