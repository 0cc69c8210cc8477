/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// What stands in a row of pictures: each is told from the others by its outline as much as by its colour.
import { O, RR, fill, g, line, rod, shine, solid, spark } from './pen.mjs';

/**
 * The piece's own options come last, so it can still choose another width, as the elephant's
 * saddle does with 3.4.
 */
const bold = (d, base, deep, more = {}) => solid(d, base, deep, { w: 4, ...more });
/**
 * No fill is given, so SVG paints it black and the opacity makes it a soft shadow. Pieces put it
 * first to keep it underneath.
 */
const ground = (rx = 34) => `<ellipse cx="50" cy="91" rx="${rx}" ry="5" opacity=".2"/>`;
const dots = (places, c, r = 3) => places.map(([x, y]) => fill(O(x, y, r), c)).join('');

/**
 * Each entry is a function that returns fresh markup on a 100 grid. Within a piece, what is joined
 * later lies on top, so the order of the parts is part of the drawing.
 */
export const patternPieces = {
  triangle: () => bold('M50 12Q55 12 59 19L90 76Q95 87 83 88H17Q5 87 10 76L41 19Q45 12 50 12Z', '#F4483B', '#A9150F', { inside: shine('M42 36 27 63', 6) }),
  square: () => bold(RR(13, 13, 74, 74, 12), '#3FA2F2', '#1662AC', { inside: shine('M26 46V36Q26 26 36 26', 6) }),
  circle: () => bold(O(50, 50, 39), '#FFD02E', '#DE9200', { off: [-5, -5], inside: shine('M24 46q3-15 16-21', 6) }),
  diamond: () => bold('M44 11Q50 5 56 11L89 44Q95 50 89 56L56 89Q50 95 44 89L11 56Q5 50 11 44Z', '#FF9226', '#C45206', { inside: shine('M28 46 45 29', 6) }),
  block: () => bold(RR(13, 13, 74, 74, 12), '#46535C', '#1F2A31', { inside: line('M32 32 68 68M68 32 32 68', '#8A99A4', 8) }),
  // Both circles are in one path, and the even-odd rule leaves the inner one open whichever way
  // they run. The rule is written into the finished markup, for clipping as well as filling, and
  // so relies on paths starting with `<path `.
  ring: () => bold(`${O(50, 50, 39)}${O(50, 50, 14)}`, '#A65CF0', '#6420A8', { off: [-5, -5], inside: shine('M22 46q3-15 16-21', 6) }).replaceAll('<path ', '<path fill-rule="evenodd" clip-rule="evenodd" '),
  // The crust comes after the cheese and covers its upper edge. A topping's glint scales with it:
  // at r 8 it has a radius of 2.8.
  pizza: () => ground(26) + bold('M14 26Q50 8 86 26L55 86Q50 93 45 86Z', '#FFD25A', '#E79A1E', { off: [-4, -3], inside: [[36, 38, 8], [63, 42, 8], [49, 62, 7]].map(([x, y, r]) => fill(O(x, y, r), '#E33B2A') + fill(O(x - 2, y - 2, r * 0.35), '#FF8A70')).join('') + fill('M46 42q6-5 9 1q-5 5-9-1ZM56 56q6-3 7 2q-5 3-7-2Z', '#3E9A22') })
    + bold('M10 24Q50 0 90 24Q94 32 86 35Q50 16 14 35Q6 32 10 24Z', '#E9A14A', '#A8641A', { off: [-2, -4] }),
  // The hole is a brown ellipse laid on top, not an opening, so it must stay last. Sprinkles tilt
  // by turns: the first rises from 25 36 to 31 32, the second falls from 39 26 to 45 30.
  donut: () => ground() + bold(O(50, 54, 40, 34), '#E7A75A', '#A9672A', { off: [-3, -5] })
    + bold('M50 18Q86 18 88 48Q88 62 80 58Q74 54 70 64Q64 72 57 65Q50 58 43 67Q36 74 30 65Q24 55 19 60Q11 62 12 48Q14 18 50 18Z', '#FF7DB8', '#D13C84', { off: [-3, -4], inside: [[28, 36, '#fff'], [42, 26, '#FFE14F'], [60, 27, '#4FC3F7'], [74, 38, '#fff'], [76, 51, '#FFE14F'], [24, 50, '#4FC3F7']].map(([x, y, c], i) => line(`M${x - 3} ${y}l6 ${i % 2 ? 4 : -4}`, c, 4.4)).join('') })
    + bold(O(50, 46, 12, 9), '#7A4219', '#7A4219'),
  // The bat is drawn upright and turned as a group, which keeps handle, grip and blade aligned.
  // The ball stays outside the group, so it is not turned, and lies in front.
  bat: () => ground(36) + g('rotate(38 50 50)', rod('M50 4V30', '#2F8FE0', 7) + line('M46 12h8M46 20h8', '#155A9E', 3) + bold('M41 32Q50 24 59 32L62 40V88Q62 97 50 97T38 88V40Z', '#F3C77C', '#B9803A', { inside: line('M50 44V92', '#C98F45', 3) + fill(RR(36, 52, 28, 11, 0), '#EE3A2C') + shine('M43 44v5', 4) }))
    + bold(O(76, 74, 14), '#E5322D', '#9A120E', { inside: line('M66 66q9 7 9 21', '#fff', 2.8, 'stroke-dasharray="3 4"') }),
  // The arm turns round 14 40, near its left end, so it opens on the right. Its stripes run from y
  // 22 to 44, past the arm's 25 to 41, so that their slanted ends do not show within it.
  clapper: () => ground(38) + bold(RR(12, 42, 76, 45, 6), '#4A5963', '#232E36', { inside: line('M24 60H58M24 72H46', '#C9D5DD', 5) + fill('M66 56 80 65 66 74Z', '#FFC21A') })
    + g('rotate(-13 14 40)', bold(RR(12, 25, 76, 16, 4), '#fff', '#C9D5DD', { off: [0, -3], inside: [22, 42, 62, 82].map((x) => fill(`M${x} 22h10l-9 22h-10Z`, '#232E36')).join('') })),
  diya: () => ground(36) + fill(O(50, 34, 26, 28), '#FFC21A', 'opacity=".28"') + bold('M50 6Q70 30 64 44Q59 56 50 56T36 44Q32 30 50 6Z', '#FF9226', '#E2530F', { off: [-2, -2], inside: fill('M50 26Q59 40 56 47Q53 52 50 52T44 47Q42 40 50 26Z', '#FFF1A8') })
    + bold('M8 54Q50 68 92 54Q90 88 50 88T8 54Z', '#D9703C', '#9C421B', { off: [-3, -5], inside: dots([[26, 70], [38, 75], [50, 77], [62, 75], [74, 70]], '#FFE14F', 3.4) }),
  // Body, head with trunk, ear, then the face and the saddle: each covers the edge of the one
  // before, so moving a part in the list changes what overlaps.
  elephant: () => ground(40) + bold('M30 30Q58 14 78 30Q94 42 91 66V86H73V72H55V86H38V64Q26 58 30 30Z', '#9DB3C4', '#65798A')
    + bold('M12 34Q14 14 36 16Q56 20 54 42Q50 58 34 58Q26 58 25 66Q25 74 20 78Q10 80 10 68Q9 48 12 34Z', '#B4C8D6', '#7C92A3', { off: [-3, -3] })
    + bold('M40 22Q60 16 62 36Q62 54 48 54Q36 50 38 34Z', '#D5A9BD', '#9D6F86', { off: [-3, -3] }) + fill(O(25, 34, 3.6), '#0E1A1F') + line('M22 58q8 6 12-1', '#fff', 5) + bold('M60 24Q76 20 84 32L80 52H62Z', '#EE3A2C', '#A5140F', { w: 3.4, inside: line('M58 47H86', '#FFD02E', 5) }),
  // Drawn pointing straight up and then turned by 32 degrees, so edit it upright. Flame and fins
  // come before the hull, which hides their inner ends.
  rocket: () => g('rotate(32 50 50)', bold('M40 76H60L55 98 50 91 45 98Z', '#FFC21A', '#F0661A', { off: [0, -6] }) + bold('M34 46 18 64V80L38 70ZM66 46 82 64V80L62 70Z', '#EE3A2C', '#A5140F')
    + bold('M50 2Q72 24 68 56L62 78H38L32 56Q28 24 50 2Z', '#fff', '#C3D2DC', { inside: fill('M28 0H72V24H28Z', '#EE3A2C') + shine('M40 44v16', 4) }) + bold(O(50, 42, 9.5), '#5FC4FF', '#1F7FC0', { off: [-2, -2] })),
  // The band comes first and its ends at y 62 vanish behind the cups, which start at 50. Cups 24
  // wide at x 10 and 66 mirror each other round 50, since 10 + 24 = 34.
  headphones: () => ground(36) + rod('M18 62V50Q18 14 50 14T82 50V62', '#7A3BD0', 9, 4) + [[10, -1], [66, 1]].map(([x]) => bold(RR(x, 50, 24, 37, 10), '#FF5F9E', '#B8246A', { inside: shine(`M${x + 7} 62v10`, 4.5) })).join('') + spark(50, 56, 9, '#FFC21A'),
};
