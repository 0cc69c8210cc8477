/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// 4 Chits: what the house hadn't drawn yet for its papers. Outlines and colours differ, since players sort by eye.
import { foods } from './foods.mjs';
import { DISHES } from './kitchen/dishes.mjs';
import { LEAFY, WHITE as CHINA, almond, balls, bowl, disc, dots, flat, glass, greenChilli, ground, heap, leaf, leafPlate, leg, lemon, onion, pav, plate, rod as brownRod, solid as brown, toast } from './kitchen/forms.mjs';
import { O, RR, fill, g, line, rod, shine, solid as inked } from './pen.mjs';

/**
 * The house's pen with a default `w` of 4.5. `more` is spread last, so a shape can set its own,
 * and a missing shade falls back to the lit colour.
 */
const solid = (d, lit, shade = lit, more = {}) => inked(d, lit, shade, { w: 4.5, ...more });
const INK = '#0E1A1F';
/**
 * Each pair is lit colour, then shade, in the order `solid` takes them when spread; `line` and
 * `fill` pick one by index.
 */
const GOLD = ['#FFC21A', '#E08E00'];
const RED = ['#F3413F', '#B3211F'];
const BLUE = ['#3EA2F5', '#1B6DB5'];
const GREEN = ['#55B82A', '#347F14'];
const STEEL = ['#DCE6EA', '#9FB2BD'];
/**
 * The kitchen's own WHITE comes in as CHINA, so that both can be used here.
 */
const WHITE = ['#FFFFFF', '#D3DEE4'];
const WOOD = ['#EDBB76', '#B97F38'];
const NIGHT = ['#3A5362', '#213641'];
/**
 * `colours` needs both entries if `more` is given: with one, `more` would slide into the place of
 * the shade. The dot of `question` passes one colour and no `more`, so its shade equals its lit
 * colour.
 */
const round = (x, y, r, colours, more) => solid(O(x, y, r), ...colours, more);
/**
 * Everything hangs on the centre, so a puff can be put anywhere. The green filling is smaller than
 * the dark hole and half a unit lower, which leaves a dark rim of 2.2 above and 1.2 below.
 */
const puff = (x, y) => brown(O(x, y, 16, 14), '#F6B95A', '#C67F22') + fill(O(x, y - 5, 7, 4.5), '#6B3A12') + fill(O(x, y - 4.5, 5, 2.8), '#7DB52C') + shine(`M${x - 11} ${y + 2}q0 4 4 6`, 3, 0.7);
/**
 * The arc takes the long way round from (62, 10) to (90, 64), and the two curves lead back inside
 * it, which leaves the crescent.
 */
const moon = () => solid('M62 10A42 42 0 1 0 90 64Q52 66 50 40Q50 20 62 10Z', ...GOLD) + fill(O(40, 62, 5) + O(30, 44, 3.5) + O(56, 76, 3.5), GOLD[1]);
/**
 * One petal, 20 above the hub at (50, 42), is turned about it in steps of 72 degrees. The petals
 * reach in to y 38 and the hub begins at 31, so it has to come last to cover their ends.
 */
const flower = () =>
  rod('M50 60Q48 80 40 92', GREEN[0], 5) + [0, 72, 144, 216, 288].map((turn) => g(`rotate(${turn} 50 42)`, solid(O(50, 22, 14, 16), ...RED, { off: [-2, -3] }))).join('') + round(50, 42, 11, GOLD);
/**
 * The straw is drawn first so that the glass lies over its lower end. Both tables below use this
 * drawing.
 */
const soda = () => brownRod('M60 28 70 6', '#F3413F', 4) + glass([['#E4F5A8', 38]], lemon(28, 26, -30, 1.25) + dots([[44, 50], [54, 62], [46, 72], [58, 46]], '#FFFFFF', 3));

/**
 * Borrowed drawings are looked up while the module loads, some under another dish's name. If a key
 * in `DISHES` or `foods` is renamed, the entry here silently becomes undefined.
 */
export const food = {
  Samosa: foods.samosa,
  Kachori: DISHES['Pyaaz kachori'],
  'Vada Pav': () => plate() + pav(27, 46, 1.2) + brown(O(68, 42, 23, 21), '#F2B52E', '#B9770C', { inside: dots([[58, 34], [74, 48], [66, 54], [80, 36]], '#FFE08A', 3.4) }) + greenChilli(50, 74, -8, 1.5),
  'Pav Bhaji': () => plate() + pav(27, 42, 1.05) + pav(70, 36, 1.05) + brown('M16 72Q18 48 50 48T86 72Q72 82 50 82T16 72Z', '#E5452A', '#A82410') + brown(RR(42, 50, 17, 12, 3), '#FFE58A', '#E9B52E', { w: 3 }) + leaf(70, 67, 20, 0.7),
  'Pani Puri': () => plate() + puff(50, 32) + puff(27, 58) + puff(73, 58),
  Bhel: () => heap('#F3D9A0', '#C99A4C', dots([[30, 58], [40, 44], [54, 38], [66, 50], [46, 60], [74, 64], [58, 66]], '#FFF8E6', 5) + dots([[36, 66], [60, 54], [48, 50]], '#E5322D', 4) + dots([[68, 38], [28, 48], [52, 72]], '#58A82A', 4), onion(50, 26, 0, 0.8), leafPlate()),
  'Sev Puri': () => plate() + [[30, 42], [70, 42], [50, 64]].map(([x, y]) => disc(x, y, 19, 12, '#E9A64A', '#B06E20', 4) + fill(O(x, y, 13, 7), '#E5322D') + line(`M${x - 11} ${y}q5-9 9 0t9-1M${x - 7} ${y - 4}q6-6 12 1`, '#FFD93D', 4)).join(''),
  Dabeli: DISHES.Dabeli,
  // Each dumpling is mirrored about its x. The one at (30, 50) runs from (9, 58) over a peak at
  // (30, 30) to (51, 58), and its underside sags to 64, halfway to the control point at 70. The
  // front one comes last in the list to overlap the other two.
  Momos: () => plate() + [[30, 50], [70, 50], [50, 64]].map(([x, y]) => brown(`M${x - 21} ${y + 8}Q${x - 18} ${y - 14} ${x} ${y - 20}Q${x + 18} ${y - 14} ${x + 21} ${y + 8}Q${x} ${y + 20} ${x - 21} ${y + 8}Z`, '#FFFDF5', '#DDD0B8', { inside: line(`M${x} ${y - 18}v14M${x - 3} ${y - 17}q-8 4-9 14M${x + 3} ${y - 17}q8 4 9 14`, '#BFAE90', 3) })).join('') + brown(O(50, 28, 13, 8), '#E5322D', '#A3171D'),
  // The same noodles are drawn twice, dark at 10 and light at 5.5, which leaves 2.25 of dark along
  // each side. Change both paths together.
  Chowmein: () => brownRod('M58 34 92 6M48 34 80 2', '#C9743A', 3) + bowl('#F2B33D', line('M18 42q8-16 16 0t16-4 16 4 14-4M26 34q8-14 16-2t16-2 14 2', '#8A4A0C', 10) + line('M18 42q8-16 16 0t16-4 16 4 14-4M26 34q8-14 16-2t16-2 14 2', '#FFD25A', 5.5) + leaf(42, 46, 20, 0.7), { ware: ['#F3413F', '#A82422'] }),
  'Egg Roll': () => ground(26) + g('rotate(24 50 50)', brown(RR(32, 8, 36, 78, 14), '#F6C469', '#C98A2C', { inside: toast('#B87420', [[40, 40], [58, 34], [48, 46]]) }) + brown(O(50, 15, 17, 9), '#FFE14F', '#E9A800') + onion(45, 14, 0, 0.6) + greenChilli(57, 15, 0, 0.5) + brown('M30 50H70V82Q70 90 62 90H38Q30 90 30 82Z', '#FFFFFF', '#CFD9E0', { inside: line('M30 62H70M30 74H70', '#F3413F', 4) })),
  // One spiral drawn twice, 17 wide and then 9, leaves a dark edge of 4 on each side; the two
  // paths must stay the same.
  Jalebi: () => plate() + line('M50 50q8-6 10 4t-14 10-16-16 20-20 28 20-18 32-40-12 4-44 44-8', '#43210F', 17) + line('M50 50q8-6 10 4t-14 10-16-16 20-20 28 20-18 32-40-12 4-44 44-8', '#FF8A1E', 9),
  // The stick starts at y 70, inside the ice, whose lower edge sags to 74 and hides the joint.
  Kulfi: () => ground(18) + brownRod('M50 70V92', '#E9C48A', 6) + brown('M34 70 38 22Q40 10 50 10T62 22L66 70Q50 78 34 70Z', '#FFEBB0', '#DDB868', { inside: dots([[45, 30], [55, 42], [44, 54], [56, 62]], '#58A82A', 3.4) + shine('M42 24l-3 34', 4) }),
  Falooda: () => glass([['#F86BAC', 34], ['#FFD3E6', 54], ['#E0327E', 72]], brown('M28 28Q26 8 50 8T72 28Q50 36 28 28Z', '#FFF1F7', '#F2B6D2') + brown(O(52, 8, 6), '#E5322D', '#A3171D', { w: 3 }) + dots([[40, 60], [56, 64], [48, 58]], '#43210F', 2.4)),
  // The oval at the left end takes one colour for both lit and shade, so that the opening of the
  // roll stays dark.
  Dosa: () => plate() + brown('M4 56Q4 44 16 42L88 20Q98 22 96 36L22 70Q6 72 4 56Z', '#E9A040', '#A8621A', { inside: line('M26 46 84 30M30 58 88 36', '#F8CE86', 4) }) + brown(O(13, 56, 8, 13), '#8A4A14', '#8A4A14') + brown(O(68, 68, 15, 9), '#FFFFFF', '#CFD9E0') + fill(O(68, 67, 10, 5), '#B9D98A'),
  // The back one comes first, and the front pair, 23 wide to each side of 30 and 70, overlap by 6
  // in the middle.
  Idli: () => plate(LEAFY, '#A6DB74') + [[50, 36], [30, 58], [70, 58]].map(([x, y]) => brown(O(x, y, 23, 14), '#FFFFFF', '#C9D5DD', { off: [0, -5] })).join(''),
  'Mirchi Bajji': DISHES['Mirchi vada'],
  // Rows of one, two and three, listed from the top down so that the lower ones overlap those
  // behind.
  Punugulu: () => heap('#D98A2E', '#92500F', '', [[50, 32], [36, 46], [64, 46], [24, 62], [50, 60], [76, 62]].map(([x, y]) => brown(O(x, y, 13), '#E9A23E', '#A8621A') + shine(`M${x - 7} ${y - 2}q1-4 4-5`, 3)).join('') + greenChilli(74, 34, -20, 0.9)),
  Bonda: () => balls('#F2B52E', '#B9770C', (x, y) => dots([[x - 6, y + 6], [x + 8, y - 4]], '#FFE08A', 3), 21),
  Sundal: DISHES.Sundal,
  Litti: DISHES['Dal baati'],
  Jhalmuri: DISHES.Jhalmuri,
  // Cob and husk tilt together over level ground. The husk follows the cob, so that its leaves
  // wrap the lower corners.
  Bhutta: () => ground(24) + g('rotate(20 50 50)', brown('M34 70Q30 10 50 6Q70 10 66 70Z', '#FFD43A', '#E09A0C', { inside: line('M42 14V70M50 8V70M58 14V70M30 24H70M30 34H70M30 44H70M30 54H70', '#C9820C', 2.6) }) + brown('M50 92Q20 84 26 42Q42 54 50 78Q58 54 74 42Q80 84 50 92Z', '#7DC24A', '#3F8E1A')),
  'Chole Kulche': DISHES['Chole bhature'],
  'Aloo Tikki': () => flat('#C9822E', '#7F460C', '', brown('M26 46Q34 34 50 38T76 46Q78 60 66 56T52 62 36 56 26 46Z', '#58A82A', '#347F14', { w: 3 }) + brown(O(52, 44, 10, 6), '#FFFFFF', '#D3DEE4', { w: 3 })),
  'Dahi Vada': () => bowl('#FFFFFF', [[34, 38], [64, 36]].map(([x, y]) => brown(O(x, y, 15, 12), '#FFF6E0', '#DCC9A0')).join('') + line('M22 42q12-14 24 0t30-6', '#A8451A', 5), { ware: BLUE }),
  Misal: DISHES['Misal pav'],
  Poha: () => heap('#FFE04A', '#D9A512', dots([[34, 58], [46, 42], [60, 54], [40, 70], [70, 66]], '#FFF6B8', 5), almond(42, 50, 20) + almond(62, 42, -30) + leaf(52, 28, -20) + lemon(72, 74)),
  'Cutting Chai': () => ground(20) + glass([['#B5652A', 36]], line('M38 16c-4-4 4-7 0-12M56 16c-4-4 4-7 0-12', '#B98A66', 4)),
  Lassi: DISHES.Lassi,
  Sugarcane: () => brownRod('M70 30 84 4', '#9BC43A', 9) + brownRod('M34 30 20 6', '#9BC43A', 9) + glass([['#A9D048', 34]], line('M36 46H64', '#E2F5A8', 4)),
  'Nimbu Soda': soda,
  Manchurian: () => bowl('#7A1E0C', [[32, 40], [52, 34], [70, 42], [46, 50]].map(([x, y]) => brown(O(x, y, 12), '#B5401A', '#6E1E08') + shine(`M${x - 6} ${y - 3}q1-4 5-5`, 3)).join('') + dots([[40, 30], [62, 48], [28, 50]], '#7DC24A', 3.6), { ware: ['#3A5362', '#213641'] }),
  Shawarma: foods.kebab,
  Omelette: () => ground(40) + brown('M8 56Q6 36 26 34Q34 16 54 24Q78 18 82 38Q98 48 88 66Q76 84 54 78Q30 88 20 72Q8 70 8 56Z', ...CHINA) + brown(O(50, 50, 17, 15), '#FFC21A', '#F08A00') + shine('M40 48q2-7 8-8', 4),
  // The leaf's notch is at (50, 28) and its tip at (50, 92); the cherry, 10 in radius around y 38,
  // starts right at the notch.
  Paan: () => ground(34) + brown('M50 92Q4 66 14 32Q28 12 50 28Q72 12 86 32Q96 66 50 92Z', '#4FAE2A', '#2C7410', { inside: line('M50 28V90M50 52 24 38M50 52 76 38M50 72 28 60M50 72 72 60', '#9BDB6A', 3.4) }) + brown(O(50, 38, 10), '#E5322D', '#A3171D'),
};

/**
 * Functions that draw on a square of about 100 units with its middle at (50, 50). Later pieces of
 * a string lie over earlier ones, so the order within a drawing matters.
 */
export const things = {
  flower,
  moon,
  soda,
  // From tip to pommel each piece overlaps the one before: the blade ends at 62 and the guard
  // starts at 60, the guard ends at 71 and the grip starts at 70.
  sword: () => solid('M50 4 60 18V62H40V18Z', ...STEEL) + line('M50 14V58', '#FFFFFF', 4) + solid(RR(24, 60, 52, 11, 5), ...GOLD) + solid(RR(43, 70, 14, 18, 4), '#A8552B') + round(50, 90, 7, RED),
  // A bar is 26 wide at the top, 44 at the base and 28 high. The upper one ends at y 50, just
  // above the lower pair at 54, whose bases leave a gap of 2 between them.
  gold: () => [[50, 22], [27, 54], [73, 54]].map(([x, y]) => solid(`M${x - 13} ${y}H${x + 13}L${x + 22} ${y + 28}H${x - 22}Z`, ...GOLD) + shine(`M${x - 8} ${y + 8}l-4 11`, 4)).join(''),
  // One wing serves both sides: it is tilted, mirrored by `side`, and only then moved to the
  // middle. Scaling before the move would mirror it about the wrong axis.
  fly: () => [-1, 1].map((side) => g(`translate(50 50) scale(${side} 1) rotate(-32)`, solid(O(28, 4, 26, 13), '#CDEBFA', '#8EC5E2'))).join('') + solid(O(50, 62, 15, 24), ...NIGHT, { inside: line('M30 58H70M30 70H70', '#6F8C9C', 4) }) + round(38, 30, 13, RED) + round(62, 30, 13, RED) + shine('M32 28q1-5 5-6M56 28q1-5 5-6', 4),
  // Ten tufts, 36 degrees apart, reach 48 from the middle. The disc of 36 closes the gaps between
  // them before the face goes on top.
  lion: () => [...Array(10).keys()].map((i) => g(`rotate(${36 * i} 50 50)`, solid(O(50, 16, 14), '#D9661A', '#A8450C'))).join('') + fill(O(50, 50, 36), '#D9661A') + round(50, 52, 28, GOLD) + fill(O(39, 46, 4) + O(61, 46, 4), INK) + fill('M42 56H58L50 65Z', INK) + line('M50 64v5q-5 6-10 1M50 69q5 6 10 1', INK, 3.6),
  // The drop hangs at x 14, the middle of the spout's mouth from 8 to 20. It is just 16 high,
  // hence the thinner outline.
  pump: () => rod('M46 22Q72 4 92 34', '#F3413F', 6) + solid(RR(32, 20, 24, 66, 5), ...GREEN) + solid('M34 42H20Q8 42 8 58H20Q20 54 34 54Z', ...GREEN) + solid(RR(22, 82, 44, 10, 4), ...STEEL) + solid('M14 66Q22 78 14 82Q6 78 14 66Z', ...BLUE, { w: 3 }),
  // The red grip lies along the stick, which passes x 62 at y 28; move both together.
  hockey: () => rod('M70 8 44 72Q36 90 18 80', WOOD[0], 10) + line('M70 8 62 28', '#F3413F', 10) + round(74, 76, 12, WHITE),
  bike: () => [22, 78].map((x) => round(x, 70, 18, NIGHT) + round(x, 70, 8, STEEL)).join('') + rod('M78 68 66 26 56 24', STEEL[0], 4) + solid('M12 46 40 44 48 34Q66 30 70 42L60 66H36Z', ...RED) + solid('M8 42Q20 34 44 42L40 50H18Z', ...NIGHT) + round(72, 38, 7, GOLD),
  // Built upright, then tilted. The head starts at y -4, outside the square, but the turn brings
  // its upper corners to about (75, 1) and (91, 14).
  guitar: () => g('rotate(38 50 50)', solid(RR(45, 2, 10, 52, 2), '#A8552B') + solid(RR(40, -4, 20, 14, 4), ...NIGHT) + solid('M50 42Q70 42 66 58Q80 72 68 88Q50 100 32 88Q20 72 34 58Q30 42 50 42Z', ...RED) + round(50, 68, 9, NIGHT) + line('M50 8V84', '#FFFFFF', 2.4) + line('M42 85H58', INK, 5)),
  snapshot: () => g('rotate(-9 50 50)', solid(RR(16, 8, 68, 80, 4), ...WHITE) + fill(RR(24, 16, 52, 48, 2), '#7A9AAB') + fill(O(50, 34, 11), '#F2C08E') + fill('M30 64Q32 46 50 46T70 64Z', '#F3413F') + line('M30 76H66', INK, 4)),
  // The track is 26 high from y 58, so its middle is 71, where the wheels sit 19 apart.
  tank: () => rod('M56 34H94', GREEN[1], 5) + solid('M26 46Q28 24 44 24T64 46Z', ...GREEN) + solid('M8 46H88L94 62H4Z', ...GREEN) + solid(RR(6, 58, 88, 26, 13), ...NIGHT) + [21, 40, 60, 79].map((x) => fill(O(x, 71, 6.5), STEEL[0])).join(''),
  // Five seams run from the corners of the patch to 38 or 39 from the middle, just inside the
  // ball's radius of 40.
  football: () => round(50, 50, 40, WHITE) + fill('M50 34 66 46 60 64H40L34 46Z', INK) + line('M50 34V12M66 46 88 40M60 64 72 82M40 64 28 82M34 46 12 40', INK, 4.5),
  // Sheet, body, sheet: this order makes the paper go in behind the printer and come out in front.
  printer: () => solid(RR(26, 8, 48, 34, 3), ...WHITE) + solid(RR(8, 34, 84, 38, 8), ...BLUE) + fill(O(78, 46, 4), '#FFC21A') + solid(RR(24, 56, 52, 34, 3), ...WHITE) + line('M34 67H66M34 78H56', INK, 4),
  coat: () => solid('M32 10H68L92 30 84 60 74 56V92H26V56L16 60 8 30Z', ...WHITE) + solid('M36 10H64L50 36Z', ...BLUE) + line('M50 36V90M34 68H42M58 68H66', INK, 4) + line('M62 48v8', '#F3413F', 5),
  card: () => rod('M28 6 46 34M72 6 54 34', '#F3413F', 5) + solid(RR(18, 32, 64, 58, 8), ...WHITE) + fill(RR(18, 32, 64, 14, 6), BLUE[0]) + fill(O(38, 60, 8), '#F2C08E') + fill('M25 80Q26 69 38 69T51 80Z', '#9D71E0') + line('M60 60H72M60 72H72', INK, 4),
  // The clapper comes first, so that only its part below the bell's edge at y 76 shows.
  bell: () => round(50, 82, 10, NIGHT) + solid('M50 8Q78 12 76 46Q76 64 88 76H12Q24 64 24 46Q22 12 50 8Z', ...GOLD) + shine('M36 30q-3 8-3 20', 5),
  bucket: () => rod('M18 34Q22 4 50 4T82 34', STEEL[0], 4) + solid('M14 34H86L76 90H24Z', ...RED) + solid(O(50, 34, 36, 10), '#7CCBFA', '#3EA2F5') + shine('M26 52l5 28', 5),
  // The arc goes three quarters round (50, 62), and the last curve leads back to close the loop.
  six: () => rod('M62 12Q30 30 30 62A20 20 0 1 0 50 42Q36 43 31 56', '#F3413F', 12),
  four: () => rod('M60 86V14L20 62H80', '#3EA2F5', 12),
  two: () => rod('M28 34Q30 14 50 14T72 34Q70 50 28 84H74', '#55B82A', 12),
  // Each nought is two half arcs whose ends lie 21 apart. A radius of 10 can't span that, so SVG
  // enlarges both radii by a twentieth, to 10.5 and 25.2.
  hundred: () => rod('M8 36 18 26V76M34 51a10 24 0 1 0 21 0a10 24 0 1 0-21 0ZM70 51a10 24 0 1 0 21 0a10 24 0 1 0-21 0Z', '#FFC21A', 7, 4),
  question: () => rod('M28 32Q30 12 50 12T72 32Q72 46 50 54V64', '#9D71E0', 12) + round(50, 86, 8, ['#9D71E0']),
  wide: () => rod('M14 50H86M32 28 12 50 32 72M68 28 88 50 68 72', '#FD8A2B', 9),
  leg: () => leg(42, 42, 0, 2.5),
  duck: () => solid('M10 50Q26 58 42 50Q30 34 36 22Q44 6 62 12Q76 20 70 36Q92 46 86 68Q78 88 46 86Q14 84 10 50Z', ...GOLD) + solid('M68 20 92 26 70 34Z', '#FD8A2B') + fill(O(58, 24, 4.5), INK) + line('M42 62Q52 78 70 62', GOLD[1], 5),
  // The band narrows with the crown, from 30-70 to 31-69, and the brim comes after both to cover
  // the crown's foot.
  hat: () => solid('M26 12H74L68 70H32Z', ...NIGHT) + fill('M30 52H70L69 66H31Z', '#F3413F') + solid(O(50, 74, 42, 11), ...NIGHT) + shine('M36 22l2 22', 5, 0.5),
  finger: () => solid('M42 8Q56 2 58 14V42H76Q86 44 84 56L78 78H38Q22 66 24 50Q30 42 40 50Z', '#F2B27A', '#C97F45') + line('M66 44v14M56 44v14', '#A8622C', 4) + solid(RR(34, 76, 48, 16, 4), ...WHITE),
  // Seen in perspective: the lines widen with the strip, from 27-73 at y 32 to 15-85 at 74, and
  // the near stumps are 24 high and 12 apart against 14 and 6 for the far ones.
  pitch: () => solid('M34 10H66L90 90H10Z', ...WOOD) + line('M27 32H73M15 74H85', '#FFFFFF', 5) + line('M44 26V12M50 26V12M56 26V12M38 70V46M50 70V46M62 70V46', INK, 4.5),
  // The bails start at the outer edges of the outer stumps and leave a gap of 4 above the middle
  // one.
  stumps: () => [26, 50, 74].map((x) => solid(RR(x - 6, 16, 12, 76, 5), ...WOOD)).join('') + solid(RR(20, 8, 28, 9, 4), ...RED) + solid(RR(52, 8, 28, 9, 4), ...RED),
  helmet: () => solid('M12 56Q10 12 52 12Q88 14 88 50L96 58H56V80H26Q12 74 12 56Z', ...BLUE) + line('M60 60H90M60 72H86M60 84H78M88 58 78 86M72 58 66 86', INK, 4.5) + shine('M24 44q2-16 16-21', 5),
  // The red strap covers y 40 to 58, between the upper ribs, which end at 38, and the lower ones
  // from 62.
  pad: () => solid('M32 8H68Q76 8 74 20L72 40 78 58 72 84Q70 92 50 92T28 84L22 58 28 40 26 20Q24 8 32 8Z', ...WHITE) + line('M41 12V38M50 12V38M59 12V38M39 62V88M50 62V88M61 62V88', '#8EA3AF', 4) + solid(RR(22, 40, 56, 18, 8), ...RED),
  banana: () => solid('M66 8 78 12Q96 54 62 80Q36 96 12 78Q8 72 14 70Q58 70 64 22Z', ...GOLD) + line('M74 26Q76 60 30 78', GOLD[1], 4) + solid(RR(63, 4, 14, 12, 3), '#8A5A2A'),
  helicopter: () => rod('M48 20V32M10 18H86', STEEL[0], 4) + rod('M60 52H90M90 38V62', GREEN[0], 6) + solid('M10 58Q10 32 40 32Q68 32 70 52Q70 76 42 76T10 58Z', ...GREEN) + solid('M16 54Q18 38 36 38V54Z', '#CDEBFA', '#8EC5E2') + rod('M18 88H66', STEEL[0], 4) + line('M30 76V86M54 76V86', INK, 4.5),
  broom: () => rod('M80 8 50 48', WOOD[0], 6) + solid('M40 38 60 54Q62 84 26 92L8 76Q28 66 40 38Z', ...GOLD, { inside: line('M46 50Q40 76 20 84M38 50Q34 70 12 80M54 54Q52 80 28 90', GOLD[1], 3.6) }) + line('M38 42 60 58', '#F3413F', 7),
  // The last argument of `line` is a raw SVG attribute: dashes of 5 with gaps of 7 make the
  // stitches.
  ball: () => round(50, 50, 38, RED) + line('M38 16Q60 50 38 84M48 14Q70 50 48 86', '#FFFFFF', 4, 'stroke-dasharray="5 7"') + shine('M22 46q2-12 10-18', 5),
  // After the dome, a single Q carries four scallops back along the lower edge, meeting at x 70,
  // 50 and 30. The ribs end at 30 and 70, so they must move with those points.
  umbrella: () => rod('M50 46V80Q50 92 62 90T70 78', STEEL[0], 4) + solid('M8 52Q12 14 50 14T92 52Q80 42 70 52 60 42 50 52 40 42 30 52 20 42 8 52Z', '#9D71E0', '#6B44AE') + line('M50 14Q32 28 30 50M50 14Q68 28 70 50', '#D8CBF6', 4) + line('M20 66l-4 10M34 76l-4 10M84 64l-4 10', BLUE[0], 5),
};
