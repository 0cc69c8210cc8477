/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// What a canteen serves, for cards that are matched in pairs: each has an outline and a colour of its own.
import { O, RR, fill, g, line, shine, solid as inked } from './pen.mjs';

const BROWN = '#43210F';
/**
 * more is spread last, so small pieces can ask for a thinner outline than 4, as the cubes in the
 * kadhai do with 2.6.
 */
const solid = (d, base, deep, more = {}) => inked(d, base, deep, { w: 4, ink: BROWN, ...more });
/**
 * edge is what shows of the brown on each side: a handle of 5 lies on a line of 12.
 */
const rod = (d, c, w, edge = 3.5) => line(d, BROWN, w + 2 * edge) + line(d, c, w);
const ground = (rx = 34) => `<ellipse cx="50" cy="90" rx="${rx}" ry="5" fill="#5A2E12" opacity=".22"/>`;
/**
 * Wisps take turns in height: for 36, 52 and 66 they start at y 20, 16 and 20, and each rises 12.
 */
const steam = (...xs) => xs.map((x, i) => line(`M${x} ${20 - (i % 2) * 4}c-4-4 4-7 0-12`, '#B98A66', 3.4)).join('');
const dots = (places, c, r = 3) => places.map(([x, y]) => fill(O(x, y, r), c)).join('');
/**
 * x, y is the middle of a grain of 8 by 3 and also the point it turns about, so the angle doesn't
 * shift it.
 */
const grains = (places) => places.map(([x, y, a]) => `<rect x="${x - 4}" y="${y - 1.5}" width="8" height="3" rx="1.5" fill="#D9CDB4" transform="rotate(${a} ${x} ${y})"/>`).join('');

/**
 * Each entry returns the SVG text of one dish, laid out round the middle of a field of 100 by 100.
 * Later parts lie over earlier ones, so the shadow on the ground comes first and toppings come
 * late.
 */
export const foods = {
  // The curry is painted after the rice and overlaps it near the middle, so no plate shows between
  // the two.
  curry: () => ground(40) + steam(36, 52, 66) + solid(O(50, 64, 44, 23), '#fff', '#D3DEE6', { off: [0, -5] })
    + solid('M14 60Q16 34 40 34Q56 36 54 60Q34 72 14 60Z', '#FFF9EC', '#E5D3B0', { inside: grains([[26, 48, 20], [36, 42, -30], [44, 50, 10], [30, 58, -15], [42, 60, 40]]) })
    + solid('M50 46Q86 40 88 60Q80 76 44 72Q42 56 50 46Z', '#F08A1E', '#B9540B', { inside: fill(RR(58, 50, 11, 10, 3), '#FFD25A') + fill(RR(71, 56, 10, 9, 3), '#D8381E') + fill(O(60, 66, 4), '#4FAE2A') + shine('M54 52q6-4 12-4', 3.4, 0.6) }),
  // The handles go before the bowl, which hides their inner ends. The red oval is centred on the
  // bowl's straight top edge at y 46 and covers it, so one seems to look into the bowl.
  kadhai: () => ground(34) + steam(38, 54, 66) + rod('M14 50Q2 46 6 38M86 50Q98 46 94 38', '#5D6B75', 5)
    + solid('M12 46H88Q86 88 50 88T12 46Z', '#46545E', '#222D35', { inside: shine('M22 58q4 14 14 20', 4.5, 0.45) }) + solid(O(50, 46, 39, 13), '#E5432A', '#A3200F', { off: [0, -3] })
    + [[34, 44], [52, 40], [66, 47], [48, 51]].map(([x, y]) => solid(RR(x - 6, y - 5, 12, 10, 3), '#FFF6E0', '#E3C893', { w: 2.6, off: [-1, -2] })).join('') + fill('M24 47q5-6 9 0q-5 4-9 0ZM72 41q5-4 8 1q-5 3-8-1Z', '#4FAE2A'),
  // The lower roti is moved down by 8, so that its front rim shows under the upper one. A scorch
  // mark is given as x, y and two radii.
  roti: () => ground(36) + g('translate(0 8)', solid(O(50, 58, 42, 24), '#E2A24E', '#B06E20', { off: [0, -5] })) + solid(O(50, 52, 42, 25), '#F8CE86', '#D99A45', { off: [0, -5], inside: [[30, 46, 7, 4], [52, 38, 6, 3], [68, 50, 8, 4.5], [44, 60, 7, 4], [60, 64, 4, 2.4], [24, 58, 4, 2.4]].map(([x, y, a, b]) => fill(O(x, y, a, b), '#9C5A1A', 'opacity=".75"')).join('') })
    + solid('M44 40 60 36 66 46 50 51Z', '#FFF08A', '#EDBB1E', { w: 3, off: [0, -3] }),
  // The bowl begins at y 50 and the mound ends at 52, so the bowl hides the flat underside.
  rice: () => ground(30) + steam(30, 70) + solid('M18 52Q20 20 50 20T82 52Z', '#fff', '#DDE3E6', { inside: grains([[36, 38, 20], [48, 30, -25], [60, 34, 40], [68, 44, -10], [44, 46, 60], [28, 48, -40], [57, 47, 0]]) })
    + solid('M12 50H88Q86 76 66 86H34Q14 76 12 50Z', '#2F8FE0', '#155A9E', { inside: line('M10 62H90', '#fff', 4) + shine('M24 68q4 8 10 12', 4, 0.7) }),
  samosa: () => ground(38) + solid('M50 12Q58 14 62 24L88 74Q90 86 78 86H22Q10 86 12 74L38 24Q42 14 50 12Z', '#F2A63A', '#B96A12', { off: [-5, -5], inside: line('M50 18Q46 50 20 80M56 28Q66 56 82 72', '#C77A1E', 4) + dots([[44, 62], [56, 52], [62, 70], [36, 74], [50, 78]], '#FFD58A', 2.6) + shine('M40 34L28 58', 5, 0.65) }),
  chilli: () => ground(30) + solid('M62 26Q82 28 76 50Q68 80 26 88Q18 88 22 82Q44 70 46 46Q46 28 62 26Z', '#EE3A2C', '#A5140F', { off: [-4, -3], inside: shine('M56 40q0 18-10 28', 5, 0.75) }) + rod('M64 24Q64 12 76 8', '#4FAE2A', 5) + solid('M46 34Q50 18 66 20T80 36Q70 30 64 36Q56 28 46 34Z', '#63C23A', '#2F7D14', { w: 3.6, off: [0, -3] }),
  mango: () => ground(32) + rod('M62 22Q62 12 68 8', '#8A5A2A', 4) + solid('M60 20Q88 24 86 54Q82 86 48 86Q14 84 16 58Q18 42 36 34Q46 18 60 20Z', '#FFC21A', '#EE7A12', { off: [-6, -6], inside: fill(O(78, 36, 16, 14), '#F0503A', 'opacity=".55"') + shine('M28 56q3-10 14-14', 5.5, 0.85) }) + solid('M62 18Q46 2 26 12Q38 28 62 18Z', '#63C23A', '#2F7D14', { w: 3.6, off: [0, -3], inside: line('M32 13Q48 12 58 17', '#2F7D14', 2.4) }),
  // The tea is an oval of radius 23 on one of 29, which leaves a rim 6 wide at the sides.
  chai: () => ground() + steam(36, 50, 64) + solid('M20 32H78Q70 50 70 64T62 86H36Q30 78 28 64T20 32Z', '#D9703C', '#9C421B', { inside: line('M18 50H80M20 66H78', '#7E3212', 3.4) + shine('M32 42q2 14 5 30', 4.5, 0.5) }) + solid(O(49, 32, 29, 7.6), '#E9895A', '#B9552A', { off: [0, -2] }) + fill(O(49, 33, 23, 4.6), '#8A4A1C'),
  vada: () => ground(36) + solid('M50 24C80 22 90 42 88 60Q84 86 50 86T12 60C10 42 20 26 50 24Z', '#D98A2E', '#92500F', { off: [-5, -6], inside: dots([[30, 44], [70, 46], [26, 64], [74, 66], [40, 76], [60, 78]], '#F6C070', 2.8) + fill('M38 33q6-5 10 0q-5 4-10 0ZM64 34q5-3 8 1q-5 3-8-1Z', '#4FAE2A') + shine('M22 52q2-10 10-15', 5, 0.6) }) + solid(O(50, 55, 12, 9), '#FFF1DF', '#D9B98A', { off: [0, 3] }),
  // Skewer and pieces are drawn upright round x 50 and turned together by 28 degrees; the ground
  // stays outside the group, so its shadow remains level.
  kebab: () => ground(28) + g('rotate(28 50 50)', rod('M50 2V98', '#E9C48A', 4, 3) + solid(RR(32, 14, 36, 18, 8), '#B4552A', '#7A2E10', { inside: line('M38 20l8 8M50 20l8 8', '#5A1E08', 3) }) + solid(RR(30, 33, 40, 12, 5), '#63C23A', '#2F7D14', { off: [-2, -3] }) + solid(RR(32, 46, 36, 18, 8), '#FFF1CE', '#DDAE5C', { inside: line('M38 52l8 8M50 52l8 8', '#B9772A', 3) }) + solid(RR(30, 65, 40, 12, 5), '#EE3A2C', '#A5140F', { off: [-2, -3] })),
  // The straw comes last, with its foot at 60, 46 inside the pale oval, so it seems to stand in
  // the water.
  coconut: () => ground(36) + solid(O(50, 54, 38, 34), '#8A5226', '#55290C', { inside: line('M16 62q6 14 16 20M84 60q-4 14-14 22M50 82v8', '#B97C44', 3) }) + solid(O(50, 44, 33, 22), '#fff', '#D9E2E6', { off: [0, -3] }) + fill(O(50, 46, 22, 13), '#CFEAF2') + shine('M36 43q5-6 14-6', 4, 1) + rod('M60 46 80 10', '#F45D9C', 4),
  pudding: () => ground(40) + solid(O(50, 80, 43, 10), '#fff', '#C9D5DD', { off: [0, -4] }) + solid('M28 30H72L82 74Q50 86 18 74Z', '#FFDD7A', '#E2A32E', { inside: fill('M24 26H76L79 44q-5 9-10 0q-5-6-9 3q-5 12-11 1q-5-7-10 0q-6 8-12 0q-5-4-6-2Z', '#A3521A') + shine('M32 52l-4 18', 5, 0.8) }) + solid(O(50, 30, 22, 6), '#B9632A', '#8A3F0E', { off: [0, -2] }) + solid(O(50, 21, 8), '#EE3A2C', '#A5140F', { w: 3.4, off: [-2, -2] }) + line('M51 13q2-6 8-8', BROWN, 3),
};
