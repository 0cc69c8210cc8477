/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// The tea stall: nineteen things to serve, a customer and the stall itself. Food takes a brown line instead of ink.
import { O, RR, fill, line, shine, solid as raw } from './pen.mjs';

const B = '#43210F', g = (t, s) => `<g transform="${t}">${s}</g>`;
/**
 * The options are spread last, so a caller can replace the brown ink or the width of 4, as the
 * thinner fillings do with 3.4.
 */
const solid = (d, a, b, o = {}) => raw(d, a, b, { ink: B, w: 4, ...o });
/**
 * Two strokes on one path: the brown one is wider by e on each side, so a width of 4.5 with the
 * usual edge gives a brown stroke of 11.5.
 */
const rod = (d, c, w, e = 3.5) => line(d, B, w + 2 * e) + line(d, c, w);
const ground = `<ellipse cx="50" cy="90" rx="34" ry="5" fill="#5A2E12" opacity=".22"/>`;
/**
 * The middle wisp starts 3 higher than the other two, at 16 instead of 19, and each rises 12.
 */
const steam = [36, 50, 64].map((x, i) => line(`M${x} ${19 - i % 2 * 3}c-4-4 4-7 0-12`, '#B98A66', 3.4)).join('');
const tea = (c, x = 48, rx = 21, y = 35) => fill(O(x, y, rx, 4.6), c);
/**
 * The handle comes before the body, which hides where it joins. The rim then covers the body's top
 * edge, and the tea lies last, small enough to leave the rim showing.
 */
const cup = (c) => ground + steam + rod('M70 44q17 0 15 13q-2 12-18 11', '#FFF3DE', 4.5) + solid('M22 34H74L68 78Q67 86 59 86H37Q29 86 28 78Z', '#FFF6E6', '#E3C9A2', { inside: shine('M31 46l3 22', 4.5, 1) }) + solid(O(48, 34, 26, 7), '#FFF3DE', '#E3C9A2', { off: [0, -2] }) + tea(c);
/**
 * The biscuit's own middle is 36, 52, which is also the point it turns about; x then shifts it.
 * The pairs below use 24 and 4, so their middles stand at 60 and 40, evenly round the tile's
 * middle.
 */
const biscuit = (c, d, turn, x) => g(`translate(${x} 0) rotate(${turn} 36 52)`, solid(RR(20, 24, 32, 56, 6), c, d) + line('M26 32H46M26 72H46', d, 3) + [42, 52, 62].map((y) => fill(O(36, y, 2.6), d)).join(''));
/**
 * A finished string, made once on loading, so both tiles that use it carry the same clip id. That
 * does no harm to the drawing, because the shape behind the id is the same.
 */
const plate = ground + solid(O(50, 62, 40, 22), '#fff', '#D8DDE2', { off: [0, -5] }) + `<ellipse cx="50" cy="59" rx="25" ry="12" fill="none" stroke="#D8DDE2" stroke-width="3"/>`;
/**
 * Lower half, filling, top half: the filling shows only in the gap between them, so it has to
 * reach into about y 60 to 66 to be seen.
 */
const bun = (inside) => ground + solid('M14 66H86V74Q86 84 74 84H26Q14 84 14 74Z', '#F2AE55', '#C57A24') + inside + solid('M12 60Q12 28 50 28T88 60Z', '#F0A03C', '#C06E1A', { inside: [[34, 42], [50, 36], [64, 44], [44, 50], [74, 54], [26, 54]].map(([x, y]) => fill(O(x, y, 2.8, 1.8), '#FFF3DE')).join('') + shine('M24 50q4-11 14-15', 4.5, .7) });
/**
 * Each id leads to a name and a function that draws the tile. The function makes new clip ids on
 * every call, so one food can stand twice in a document. New entries should keep to the 100 grid
 * and start with the ground shadow, centred at y 90, since whatever comes later covers it.
 */
export const FOOD = {
  cutting: ['Cutting', () => ground + steam + rod('M68 46q15-1 13 11q-2 10-15 9', '#E6F2F5', 4) + solid('M26 28H72L67 86H31Z', '#FFF6E6', '#D9C4A2', { inside: fill('M20 40H80V90H20Z', '#C9732B') + fill('M20 40H80V47H20Z', '#E9A25C') + [38, 49, 60].map((x) => line(`M${x} 40V86`, '#8F4A14', 3)).join('') + shine('M34 48l2 30', 4.5, .7) })],
  kulhad: ['Clay cup', () => ground + steam + solid('M20 32H78Q70 50 70 64T62 86H36Q30 78 28 64T20 32Z', '#D9703C', '#9C421B', { inside: line('M18 50H80M20 66H78', '#7E3212', 3.4) + shine('M32 42q2 14 5 30', 4.5, .5) }) + solid(O(49, 32, 29, 7.6), '#E9895A', '#B9552A', { off: [0, -2] }) + tea('#8A4A1C', 49, 23, 33)],
  irani: ['Irani', () => ground + steam + rod('M74 46q18 0 14 16t-20 12', '#FFF3DE', 5) + solid('M30 58 12 40 8 46Q14 66 32 74Z', '#FFF6E6', '#E3C9A2') + solid('M24 58Q24 36 50 36T76 58Q78 86 50 86T24 58Z', '#FFF6E6', '#E3C9A2', { inside: [34, 50, 66].map((x) => fill(O(x, 64, 5), '#E0327C')).join('') + shine('M33 58q1-9 8-13', 4.5, 1) }) + solid('M34 38Q50 26 66 38Z', '#9A5A2A', '#6B3815') + solid(O(50, 28, 5), '#9A5A2A', '#6B3815')],
  sulaimani: ['Lemon tea', () => cup('#D98A1E') + solid(O(69, 30, 14), '#FFD84A', '#EDAE10') + `<circle cx="69" cy="30" r="8.5" fill="#FFF3A8"/>` + line('M69 21v18M60 30h18M63 24l12 12M75 24 63 36', '#EDAE10', 2)],
  noon: ['Pink chai', () => cup('#F08AA6')], matcha: ['Matcha chai', () => cup('#7DB52C')],
  adrak: ['Ginger', () => ground + solid('M14 62Q10 46 26 46Q28 28 42 34Q50 20 62 32Q78 28 78 44Q94 50 86 64Q82 78 66 72Q58 88 44 76Q20 84 14 62Z', '#E9BC7A', '#BC8440', { inside: line('M32 48q6 6 2 16M52 40q8 6 4 18M70 46q4 8-2 16', '#A56E2E', 3.4) })],
  elaichi: ['Cardamom', () => ground + [[-20, 30], [5, 50], [30, 70]].map(([a, x]) => g(`rotate(${a} ${x} 56)`, solid(`M${x} 24Q${x + 16} 44 ${x + 12} 66Q${x + 6} 82 ${x} 86Q${x - 6} 82 ${x - 12} 66Q${x - 16} 44 ${x} 24Z`, '#A9CF5A', '#6E9A2A', { inside: line(`M${x} 30V82M${x - 6} 42v30M${x + 6} 42v30`, '#5C8420', 2.6) }))).join('')],
  masala: ['Masala', () => ground + rod('M60 44 84 14', '#C9D0D6', 9) + solid('M16 48H84Q84 86 50 86T16 48Z', '#A9B4BD', '#74818B', { inside: shine('M26 58q3 12 11 18', 4.5, .6) }) + solid(O(50, 48, 34, 9), '#C9D0D6', '#98A5AF', { off: [0, -2] }) + fill(O(50, 48, 26, 5.6), '#A4441A') + fill(O(40, 47, 5, 2), '#E8873C') + fill(O(58, 49, 4, 1.6), '#F5C04A')],
  tulsi: ['Basil', () => ground + rod('M50 88V26', '#4E9A2A', 3.4, 2.6) + [[30, 1], [48, 1.1], [66, 1.05]].map(([y, k]) => [-1, 1].map((d) => solid(`M50 ${y + 12}Q${50 + d * 12 * k} ${y - 12} ${50 + d * 36 * k} ${y - 6}Q${50 + d * 30 * k} ${y + 16} 50 ${y + 12}Z`, '#62B832', '#3A8415', { w: 3.6 })).join('')).join('') + solid('M50 34Q38 20 50 6Q62 20 50 34Z', '#7BCB48', '#4E9A2A', { w: 3.6 })],
  gud: ['Jaggery', () => ground + solid('M50 20 86 38V68L50 88 14 68V38Z', '#E9A32C', '#E9A32C') + fill('M50 56 86 38V68L50 88Z', '#B86E0E') + fill('M50 56 14 38V68L50 88Z', '#D68A1A') + line('M14 38 50 56 86 38M50 56V88', B, 3.6) + shine('M34 36l14-7', 4.5, .8)],
  plain: ['Plain', () => plate + line('M40 59H60', '#8A7B70', 5)], none: ['No snack', () => plate + line('M42 53l16 12M58 53 42 65', '#8A7B70', 5)],
  bunmaska: ['Butter bun', () => bun(solid(RR(24, 58, 52, 11, 4), '#FFF1A8', '#F0CF5A', { w: 3.4 }))],
  samosa: ['Samosa', () => ground + solid('M50 18Q58 18 62 26L90 74Q92 84 82 85H18Q8 84 10 74L38 26Q42 18 50 18Z', '#F0AC48', '#C47616', { off: [-6, -5], inside: line('M50 22Q40 52 20 82M52 26Q64 54 62 84', '#B0640E', 3.4) + shine('M40 36 27 58', 4.5, .7) })],
  parleg: ['Parle-G', () => ground + biscuit('#F5D08A', '#C9923E', 12, 24) + biscuit('#F5D08A', '#C9923E', -12, 4)], rusk: ['Rusk', () => ground + biscuit('#D48A42', '#8F4F16', 12, 24) + biscuit('#D48A42', '#8F4F16', -12, 4)],
  vadapav: ['Vada pav', () => bun(solid(RR(16, 62, 68, 12, 6), '#B5651D', '#7E3F0A', { w: 3.4 }) + fill('M14 58H86V64q-6 6-12 0t-12 0-12 0-12 0-12 0-12 0Z', '#58A82A', `stroke="${B}" stroke-width="3"`))],
  osmania: ['Osmania', () => ground + [[62, 40], [38, 60]].map(([x, y]) => solid(O(x, y, 27, 24), '#F2BE6A', '#C98528') + `<ellipse cx="${x}" cy="${y}" rx="18" ry="15.5" fill="none" stroke="#C98528" stroke-width="3"/>` + line(`M${x - 6} ${y}h12M${x} ${y - 5}v10`, '#B0701A', 3.4)).join('')],
};

/**
 * Index 1 is the drawing and index 0 the name. An unknown id throws, and the result is bare markup
 * that the caller has to place inside an svg.
 */
export const served = (id) => FOOD[id][1]();

/** The evening behind the customer. */
export const stallBack = (w, h) => { const top = 30;
  // Sky, skyline and windows go down first, then the bulb's glow and the two posts. The skyline's
  // steps add up to 360 units and the windows have fixed x values, so a wider scene would show
  // bare sky at its right. Heights follow h. The posts are 9 wide and stand 8 from either edge.
  // The glow sits at .385 of the width, the same share stallFront uses for the bulb, so move both
  // together.
  return `<defs><linearGradient id="eve" x2="0" y2="1"><stop stop-color="#3B357F"/><stop offset=".55" stop-color="#D9608C"/><stop offset="1" stop-color="#FFB36B"/></linearGradient><radialGradient id="bulb"><stop stop-color="#FFF6CF"/><stop offset=".25" stop-color="#FFE9A3" stop-opacity=".7"/><stop offset="1" stop-color="#FFC75A" stop-opacity="0"/></radialGradient></defs><path fill="url(#eve)" d="M0 0H${w}V${h}H0Z"/>
  <path d="M0 ${h}V${h * .5}h26v-14h22v20h18V${h * .42}h30v22h26v-8h30v18h24v-26h28v14h30v-20h26v18h40v-10h60V${h}Z" fill="#6A3876" opacity=".85"/>${[[8, .58], [34, .5], [74, .5], [84, .58], [130, .6], [206, .56], [262, .52], [300, .6]].map(([x, y]) => `<rect x="${x}" y="${h * y}" width="5" height="6" fill="#FFD889"/>`).join('')}
  <circle cx="${w * .385}" cy="${top + 30}" r="96" fill="url(#bulb)"/>${[8, w - 17].map((x) => raw(RR(x, 8, 9, h, 2), '#2BA195', '#15685F', { w: 2.6 })).join('')}
`; };
/** Awning, bulb and counter, which stand before the customer. */
export const stallFront = (w, h) => { const n = 10, s = w / n, counter = h - 26;
  // The awning comes after the cord and hides its upper end. Its ten strips share the width, 36
  // each at 360, and hang straight to y 30 before the scallop adds up to 11 more. The top bar
  // covers their upper edge at 14. Counter and bar reach 6 past both sides, and the counter runs
  // 10 below the scene, so their outlines there fall outside it.
  return `
  ${line(`M${w * .385} 26V40`, '#0E1A1F', 2.4)}${raw(O(w * .385, 46, 6.5, 7.5), '#FFF6CF', '#FFD25A', { w: 2.4, off: [-1, -1] })}
  ${raw(RR(-6, counter - 4, w + 12, 40, 4), '#C98040', '#8A4E20', { off: [0, -20] })}${line(`M0 ${counter + 5}H${w}`, '#E9A866', 2.4)}
  ${[...Array(n)].map((_, i) => fill(`M${i * s} 14h${s}v16a${s / 2} 11 0 0 1-${s} 0Z`, i % 2 ? '#FFF4E0' : '#E5322D', 'stroke="#0E1A1F" stroke-width="2.6"')).join('')}${raw(RR(-6, -6, w + 12, 22, 3), '#C42420', '#8C1114', { w: 2.6, off: [0, -5] })}`; };
