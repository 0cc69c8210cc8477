/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// The court: what stands behind its people, and the furniture that they look over. Names are written by the app.
import { O, RR, fill, g, line, rod, solid } from './pen.mjs';

/**
 * Pairs of a base colour and a deeper one, spread into solid as two arguments.
 */
const WOOD = ['#B9773A', '#7A4720'], LIT = ['#D08C48', '#8A4E20'], GOLD = ['#FFD84A', '#D99400'];
/** @type {[number, number, number, number]} */
export const COURT = [0, 0, 360, 408];

/**
 * Stacks n files upward from (x, y), 8 units each, and ties them with a red string of the same
 * height. Tilts, shifts and colours repeat after 5, 4 and 3 files, so neighbours differ without
 * chance and the picture is the same on each run.
 */
const files = (x, y, n) => g(`translate(${x} ${y})`, [...Array(n)].map((_, i) => g(`rotate(${[-2, 3, -3, 2, -1][i % 5]}) translate(${[0, 3, -2, 2][i % 4]} ${-i * 8})`, solid(RR(-19, -8, 38, 8, 1.5), ['#FFF1C9', '#F6D29A', '#CFE3F5'][i % 3], ['#D9B56A', '#C98A3C', '#8CB4D6'][i % 3], { w: 2.2, off: [0, -2.5] }))).join('') + line(`M-4 0V${-n * 8}`, '#E5322D', 3));
/**
 * Each blade is x, y and angle, with x pulled in to .55, so ±40 lands at ±22. The hub comes last
 * and hides where they meet.
 */
const fan = g('translate(56 16)', rod('M0-12V2', '#8A9AA5', 4, 2.4) + [[-40, 9, -9], [40, 11, 9], [6, 18, 2]].map(([x, y, a]) => g(`translate(${x * .55} ${y}) rotate(${a})`, solid(O(0, 0, 22, 5), '#DCE6EC', '#94A8B5', { w: 2.4, off: [-1, -2] }))).join('') + solid(O(0, 10, 9, 6), '#C9D3DB', '#7D8B95', { w: 2.4, off: [-2, -2] }));
const tube = `<rect x="270" y="16" width="74" height="20" rx="10" fill="#FFF6CF" opacity=".16"/>${solid(RR(276, 21, 62, 9, 4), '#FFFBEA', '#E8DDB0', { w: 2.4, off: [0, -3] })}`;

/**
 * Painted from back to front: wall, panels, floor, fan and lamp, then the chair. The panels leave
 * x 154 to 206 bare, and the chair, from 138 to 222, stands over that gap.
 */
export const courtBack = () => `<rect width="360" height="408" fill="#3A2148"/>${[4, 56, 108, 206, 258, 310].map((x) => `<rect x="${x}" y="34" width="46" height="150" rx="6" fill="#4A2B5C"/><rect x="${x + 5}" y="39" width="36" height="140" rx="4" fill="#432552"/>`).join('')}<rect y="184" width="360" height="8" fill="#2A1636"/><path d="M0 232H360V408H0Z" fill="#5B3350"/><path d="M0 232H360v5H0Z" fill="#2A1636"/>${[272, 316, 366].map((y) => `<path d="M0 ${y}H360" stroke="#4A2842" stroke-width="3"/>`).join('')}${fan}${tube}
  ${solid('M138 112V44Q138 8 180 8T222 44V112Z', '#C22A4C', '#8C1533', { w: 3, off: [-4, -4], inside: [[160, 30], [200, 30], [180, 18], [150, 54], [210, 54]].map(([x, y]) => fill(O(x, y, 2.6), '#FFD84A')).join('') })}`;

/**
 * x is the middle and y the top: plate(180, 136, 92, 32) spans x 134 to 226.
 */
const plate = (x, y, w, h) => solid(RR(x - w / 2, y, w, h, 5), ...GOLD, { w: 2.6, off: [0, -3] });
const table = (x, w, cloth, deep) => `${solid(`M${x} 299H${x + w}L${x + w - 4} 334H${x + 4}Z`, cloth, deep, { w: 2.6, off: [-3, -4], inside: [...Array(8)].map((_, i) => line(`M${x + 6 + i * w / 7} 304v32`, deep, 2.4, 'opacity=".45"')).join('') })}${solid(RR(x - 4, 292, w + 8, 10, 4), ...LIT, { w: 2.6, off: [0, -3] })}`;

/**
 * The files go first, so the bench top, which begins at y 116, covers their feet at 118. The rail
 * in front runs from x -4 to 364 and the board below it down to y 414, past the 360 by 408 of
 * COURT, so their ends don't show in that frame.
 */
export const courtFront = () => `${files(88, 118, 5)}${files(280, 118, 3)}${solid('M244 100h16l-2 19h-12Z', '#DCE6EC', '#94A8B5', { w: 2.4, off: [-3, -1] })}
  ${solid(RR(56, 126, 248, 50, 4), ...WOOD, { w: 3, off: [-3, -4], inside: [78, 226].map((x) => `<rect x="${x}" y="135" width="56" height="32" rx="4" fill="none" stroke="#7A4720" stroke-width="3"/>`).join('') })}${solid(RR(44, 116, 272, 14, 5), ...LIT, { w: 3, off: [0, -4] })}${plate(180, 136, 92, 32)}
  ${table(8, 96, '#E5483E', '#99201A')}${table(256, 96, '#2493F2', '#0F5CA8')}
  ${[122, 138, 214, 230].map((x) => solid(RR(x, 252, 8, 44, 2), ...WOOD, { w: 2.4, off: [-2, 0] })).join('')}${solid(RR(112, 246, 136, 12, 5), ...LIT, { w: 2.8, off: [0, -4] })}${solid(RR(114, 290, 132, 11, 4), ...LIT, { w: 2.8, off: [0, -4] })}${plate(180, 258, 88, 31)}
  ${solid(RR(4, 384, 352, 30, 6), ...WOOD, { w: 3, off: [-3, -4] })}${solid(RR(-4, 376, 368, 12, 5), ...LIT, { w: 2.8, off: [0, -4] })}`;
