/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// Auto Dash: the auto, what lies in its way, what it collects, and the small pictures of its display.
import { SPRITES } from './things.mjs';
import { flame } from '../pen.mjs';
import { INK, O, RR, each, fill, flags, g, inked, line, painted, plain, shades, solid, star, thing } from './kit.mjs';

// The street's own drawings, set into their grids. Their first ellipse is the shadow, which is drawn apart here.
const own = (name, x, y, k) => () => g(`translate(${x} ${y}) scale(${k})`, SPRITES[name][2]().replace(/^<ellipse[^>]*>/, ''));

/** lean: -1 left to 1 right. hop: off the ground. hurt: just hit something. */
const auto = ({ lean = 0, hop = 0, hurt = 0 } = {}) => {
  // A hit overrides the lean: the body then turns by -5 degrees whatever lean says. Otherwise lean
  // 1 tilts it 7 degrees clockwise while sway becomes -5, so the riders slide against the tilt. A
  // wheel's up is subtracted from its y, so a positive value lifts it.
  const turn = hurt ? -5 : lean * 7, sway = hurt ? 3 : -lean * 5, wheel = (x, up, a = 0) => g(`rotate(${a} ${x + 9} 80)`, solid(RR(x, 68 - up, 18, 22, 5), ...shades.tyre) + line(`M${x + 6} ${73 - up}v12`, '#66737F', 2.2));
  // Turns about its top end near y 49, where a positive angle swings the bob to the left. Lean 1
  // therefore trails both tassels left by 26 degrees, while a hop gives them 60 and -60 and throws
  // the pair outwards.
  const tassel = (x, a) => g(`rotate(${a} ${x} 49)`, line(`M${x} 50v7`, '#F54C9B', 3) + inked(O(x, 59, 2.8), '#F54C9B', 1.6));
  const riders = `M34 42q-4-16 6-22q3 3 2 6q8 4 4 16ZM50 42q-4-15 5-21q3 3 3 6q7 4 3 15Z`;
  // Paint order is depth, and the wheels stay outside the group that tilts and lifts the body.
  // Lean 1 raises the left wheel by 4, lean -1 the right one. On a hop the body rises 2 while the
  // wheels drop 1.5, which opens a gap of 3.5 units. A hit drops the left mirror, puts a cross in
  // place of the right lamp and skews plate and bumper. Keep hurt at 0 or 1, as it is also a
  // factor in the tassel angle.
  return wheel(7, lean > 0 ? 4 : -hop * 1.5, hurt ? 13 : 0) + wheel(61, lean < 0 ? 4 : -hop * 1.5, hurt ? -12 : 0) + g(`translate(${lean * 1.5} ${-hop * 2}) rotate(${turn} 43 84)`, `${line(`M12 31 7 ${hurt ? 32 : 24}M74 31 79 24`, INK, 3)}${[6.6, 79.4].map((x, i) => g(`rotate(${hurt && !i ? -50 : 0} ${x} 24)`, solid(O(x, 21 + (hurt && !i ? 12 : 0), 4.2, 5.4), '#DCEBF7', '#9FB8CC', { w: 2.4, off: [-1, -1] }))).join('')}
    ${solid('M9 48H77L80 74Q80 82 73 82H13Q6 82 6 74Z', '#48B31A', '#2A7F08', { inside: fill('M5 70H81V84H5Z', '#246507') + line('M11 54H75', '#8EE35A', 2.4) + (hurt ? fill('M54 76q10-10 24-6v16H54Z', '#1B4D05') : '') })}
    ${[10, 65].map((x, i) => hurt && i ? solid(RR(x, 57, 11, 10, 3.5), '#5A3036', '#38181C', { w: 2.4 }) + line(`M${x + 3} 59.5l5 5m0-5l-5 5`, '#FFB4AC', 1.8) : solid(RR(x, 57, 11, 10, 3.5), '#FF4A45', '#B31218', { w: 2.4, off: [-1.5, -2] }) + fill(O(x + 4, 60.5, 2, 1.6), '#FFD8D2')).join('')}
    ${g(`rotate(${hurt ? 12 : 0} 32 62)`, solid(RR(30, 61, 26, 11, 2.5), '#FFD84A', '#F0AC10', { w: 2.2, off: [0, -2] }) + plain('QZ 01', 43, 69.2, 7.4, INK))}${g(`rotate(${hurt ? 7 : 0} 12 80)`, solid(RR(9, 77, 68, 7, 3), '#5A6773', '#2C353D', { w: 2.4, off: [0, -3] }))}
    ${g(`rotate(${hurt ? -4 : lean * 2} 43 50)`, solid('M8 50 12 17C13 8 19 3 28 3H58C67 3 73 8 74 17L78 50Z', '#FFC21A', '#E58E00', { off: [-5, -3], inside: fill('M7 3H79V10H7Z', '#FFE27A') + flags(6, 42, 10, 7.4, 7, ['#F3413F', '#2493F2']) })
    + solid(RR(22, 15, 42, 21, 8), '#2E3A57', '#1B2440', { w: 2.6, inside: g(`translate(${-4 + sway} ${hop ? -5 : hurt ? 5 : 0}) rotate(${sway * 2.4} 48 40)`, fill(riders, '#FF9E2C') + fill('M38 42q-2-8 3-11q4 5 2 11ZM53 42q-2-8 3-11q4 5 2 11Z', '#FFC93F')) + fill('M21 30 43 13H51L25 38Z', '#fff', 'opacity=".13"') }) + line('M10 49.5H76', INK, 3.6) + line('M17 34 19 18Q20 11 27 9', '#fff', 3.2, 'opacity=".7"')
    + (hurt ? g('rotate(-24 64 12)', solid(RR(53, 7, 23, 9, 4.5), '#FFE3C4', '#E8B98C', { w: 2, off: [0, -2] }) + fill(RR(60.5, 7, 8, 9, 0), '#F6C89C') + fill(each(4, (i) => O(63 + i % 2 * 3.4, 10 + (i > 1) * 3, .8)), '#B9774A')) : ''))}
    ${tassel(10, lean * 26 + (hop ? 60 : 0) + hurt * 20)}${tassel(76, lean * 26 - (hop ? 60 : 0) + hurt * 20)}`);
};
/**
 * Shrinks the auto to .94 and shifts it against its lean. The middle, 43, lands at 43 * .94 + 2.6
 * = 43 upright, at 37 for lean 1 and at 49 for lean -1, and the foot points in AUTO repeat these
 * numbers. Called with nothing, o is undefined, hence the optional chaining.
 */
const pose = (o) => () => g(`translate(${2.6 - (o?.lean ?? 0) * 6} 3) scale(.94)`, auto(o));
/**
 * Placed in the sprite's own grid, not the auto's, so the stars keep their size and height when
 * the bumped auto is scaled.
 */
const dizzy = () => inked(star(15, 9, 8), '#FFD84A', 2) + inked(star(48, 7.5, 5.5), '#fff', 2) + inked(star(77, 13, 7), '#FFD84A', 2);
/**
 * Shared by the auto's pictures. It is spread first, so a foot or k written after it wins.
 */
const seat = { hero: 1, k: 1.36, shadow: 42, foot: [43, 86] };
/**
 * Must lie exactly over the lamps and plate that auto draws, so their coordinates are repeated
 * here: 15.5 and 70.5 are the lamps' left edges, 10 and 65, plus half their width. The shift is
 * 4.5 per lean instead of 6 because auto itself moves its body 1.5 the other way.
 */
const tail = (lean = 0) => () => g(`translate(${2.6 - lean * 4.5} 3) scale(.94) rotate(${lean * 7} 43 84)`, [15.5, 70.5].map((x) => fill(O(x, 62, 8.5), '#FF4A45', 'opacity=".35"') + fill(RR(x - 4, 58.5, 8, 7, 2.5), '#FF6A5E')).join('') + solid(RR(30, 61, 26, 11, 2.5), '#FFE27A', '#F0AC10', { w: 2.2, off: [0, -2] }) + plain('QZ 01', 43, 69.2, 7.4, INK));

/**
 * The bumped auto is drawn at .84 to leave room above for the stars, and k 1.5 makes up for it:
 * 1.5 * .84 = 1.26, close to the 1.36 * .94 = 1.28 of the other poses.
 */
export const AUTO = {
  auto: ['Straight on', thing(86, 92, pose(), { ...seat, glow: tail() })],
  left: ['Leaning left', thing(86, 92, pose({ lean: -1 }), { ...seat, foot: [49, 86], glow: tail(-1) })],
  right: ['Leaning right', thing(86, 92, pose({ lean: 1 }), { ...seat, foot: [37, 86], glow: tail(1) })],
  hop: ['Over a pothole', thing(86, 92, pose({ hop: 1 }), { ...seat, glow: tail() })],
  hurt: ['Bumped', thing(86, 92, () => g('translate(5 11) scale(.84)', auto({ hurt: 1 })) + dizzy(), { ...seat, k: 1.5 })],
};

/**
 * Read by position in truck: body shades, band, name, two bunting colours, door shades, gem. Keep
 * that order when adding a lorry.
 */
const TRUCKS = { king: [shades.orange, '#E5322D', 'SPEED KING', ['#2493F2', '#FFC21A'], shades.blue, '#F54C9B'], queen: [['#2BB5A0', '#147567'], '#692FB9', 'ROAD QUEEN', ['#F54C9B', '#FFC21A'], shades.pink, '#FFC21A'] };
/**
 * Halo and bright lens centred on the lamps that truck paints at x 10 and 77, each 9 wide, so 14.5
 * and 81.5. Move both together.
 */
const brakes = () => [14.5, 81.5].map((x) => fill(O(x, 107.5, 8, 5), '#FF4A45', 'opacity=".4"') + fill(RR(x - 4.5, 105, 9, 5, 2), '#FF7A6E')).join('');
/**
 * The wheels come first, so the body, which ends at y 107, hides their tops from 103. The name
 * starts at size 11 and shrinks if it would pass 76 units, so a longer one still fits the band. An
 * unknown who throws at the destructuring.
 */
const truck = (who) => { const [body, band, name, bunting, doors, gem] = TRUCKS[who];
  return `${[7, 67].map((x) => solid(RR(x, 103, 22, 26, 5), ...shades.tyre)).join('')}${solid(RR(4, 3, 88, 104, 7), ...body, { off: [-7, -4], inside: fill('M0 0H96V20H0Z', band) + flags(4, 19, 9, 10.2, 9, bunting) })}${painted(name, 48, 15.6, 11, '#FFE9A3', { fit: 76, drop: '#0E1A1F88', jig: .4 })}
    ${[11, 50].map((x) => solid(RR(x, 33, 35, 48, 3), ...doors, { w: 2.6, off: [-3, -3] }) + inked(`M${x + 17.5} 43l10 13-10 13-10-13Z`, '#fff', 2) + fill(`M${x + 17.5} 50l4.5 6-4.5 6-4.5-6Z`, gem)).join('')}
    ${solid(RR(10, 85, 76, 13, 3), '#fff', '#D9E2EA', { w: 2.4, off: [0, -2] })}${plain('HORN OK PLEASE', 48, 94.6, 8.6, '#B3131A', { fit: 68 })}${solid(RR(2, 103, 92, 10, 3), '#66737F', '#323C45', { w: 2.6, off: [0, -4] })}${[10, 77].map((x) => fill(RR(x, 105, 9, 5, 2), '#FF5A50')).join('')}${line('M48 108v8', INK, 2.4)}${solid('M43 115h10l-1 12q-4 4-8 0Z', '#3A4550', '#1C242A', { w: 2.2 })}${fill(O(48, 121, 2.2), '#FFC21A')}`; };

/**
 * Both lorries share one grid, foot and brake glow, because truck changes colours and words but no
 * measurements. The pothole has shadow 0, being flat in the road.
 */
export const HAZARDS = {
  pothole: ['Pothole: hop', thing(80, 31, own('pothole', 4.8, 2, .88), { foot: [40, 24], shadow: 0 })],
  barrier: ['Barrier', thing(96, 52, () => own('barrier', 1.6, 1.4, .91)() + g('translate(72 3.5) scale(.52)', solid('M-17 11-7 5Q-5-4 4-4Q10-4 11 1L17 3 11 5.5Q9 13 1 14Q-6 15-9 11Z', '#4A5666', '#252D38', { w: 3, off: [-1.5, -2] }) + fill(O(6.5, .5, 1.8), '#fff')), { foot: [48, 50], shadow: 44 })],
  truck: ['Lorry', thing(96, 132, () => truck('king'), { foot: [48, 128], shadow: 50, k: 1.06, glow: brakes })],
  queen: ['Lorry, another day', thing(96, 132, () => truck('queen'), { foot: [48, 128], shadow: 50, k: 1.06, glow: brakes })],
  cow: ['Cow, thinking', thing(70, 76, own('cow', 1.2, 1.4, .9), { foot: [34, 71], shadow: 30, k: 1.1 })],
};

/**
 * The coin passes its own picture as its glow, so it shines whole over the dimmed one. DISPLAY
 * calls the paint of coin and chai again for its chips, so a change here shows there too.
 */
export const PICKUPS = {
  coin: ['Coin', thing(36, 36, own('coin', .6, .6, .96), { foot: [18, 35], shadow: 13, glow: own('coin', .6, .6, .96) })],
  chai: ['Chai: time and a shield', thing(44, 44, own('chai', .7, .7, .97), { foot: [22, 43], shadow: 15 })],
  magnet: ['Magnet', thing(44, 44, () => solid(O(22, 22, 19.6), '#A983F0', '#692FB9', { off: [-3, -3] }) + line('M22 6.5a15.5 15.5 0 0 1 0 31a15.5 15.5 0 0 1 0-31', '#fff', 1.5, 'opacity=".5"') + g('rotate(-16 22 22)', solid('M12 12H19V24a3.2 3.2 0 0 0 6.4 0V12H32.4V24a10.2 10.2 0 0 1-20.4 0Z', '#FF4A45', '#B31218', { w: 2.2, off: [-1.5, -1.5], inside: fill('M10 10H36V17H10Z', '#F4F8FB') + line('M10 17H36', INK, 1.8) }) + line('M15.5 8.5 14 5.5M29 8.5l1.5-3', '#FFE27A', 2.2)), { foot: [22, 43], shadow: 15 })],
};

/**
 * One outline for the full and the lost heart, so that one can replace the other without a jump.
 */
const HEART = 'M12 20C-2 11 1 2 7 2Q10.5 2 12 5.5Q13.5 2 17 2C23 2 26 11 12 20Z';
/**
 * Expects a grid 32 high. The inside goes on top and is not clipped, so the caller must keep it
 * within the pill, which runs from 1 to w - 1.
 */
const chip = (w, inside) => fill(RR(1, 1, w - 2, 30, 15), '#081216', 'opacity=".82"') + `<rect x="1.6" y="1.6" width="${w - 3.2}" height="28.8" rx="14.4" fill="none" stroke="#fff" stroke-opacity=".2" stroke-width="1.2"/>` + inside;
/**
 * Turns about the middle of a grid 68 high. The lettering may be w - 44 wide, 86 for a stamp of
 * 130, and a longer word is made smaller to fit.
 */
const stamp = (text, w, c, tone = '#fff') => g(`rotate(-6 ${w / 2} 34)`, solid(RR(8, 10, w - 16, 48, 13), ...c, { w: 3.4, off: [0, -5] }) + `<rect x="14" y="15" width="${w - 28}" height="35" rx="9" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="2"/>` + painted(text, w / 2, 43.5, 30, tone, { fit: w - 44, jig: .5 }));
/**
 * The empty drop matters: with a shadow, the first path would be the shadow, and replace, which
 * changes one match, would outline that. As paint-order puts the stroke beneath the fill, about
 * half of its 9 units shows round the digit.
 */
const digit = (n) => { const d = painted(`${n}`, 30, 58, 74, n === 1 ? '#FFC21A' : '#fff', { jig: 0, by: 4, drop: '' }); return g('translate(0 4)', d.replace('<path', `<path stroke="${INK}" stroke-width="9" stroke-linejoin="round" paint-order="stroke"`)); };
/**
 * The bars are fixed samples. In way, 140 of 216 units are filled, up to x 142, and the small
 * auto's middle stands there too: 126 + 43 * .36 = 141.5. If you change the fill, move the auto
 * with it.
 */
export const DISPLAY = {
  heart: ['Life', thing(24, 22, () => solid(HEART, '#FF4A45', '#B31218', { w: 2, off: [-2, -2] }) + line('M5.5 8q0-2.5 2-3', '#fff', 1.8))],
  heartEmpty: ['Life lost', thing(24, 22, () => fill(HEART, '#3A4256', 'opacity=".85"') + line(HEART, INK, 2) + line('M12 5.5l-2.5 4 4 3-2 4', '#7C86A0', 1.6))],
  star: ['Star', thing(16, 16, () => inked(star(8, 8.4, 7), '#FFC21A', 1.5))],
  smoke: ['Smoke', thing(32, 32, () => solid('M6 23Q1 16 8 12Q9 4 17 5Q24 2 26 10Q32 14 28 20Q27 28 19 26Q11 30 6 23Z', '#FFF3E8', '#E2CFC8', { w: 0, off: [-3, -3] }))],
  mascot: ['Rider', thing(44, 44, () => flame('19-bold-happy', 1, 1, 42))],
  dizzy: ['Rider, dazed', thing(44, 44, () => flame('11-sleepy', 1, 1, 42) + inked(star(9, 8, 5.5), '#FFD84A', 1.5) + inked(star(36, 8, 4.5), '#fff', 1.5))],
  coins: ['Coins', thing(84, 32, () => chip(84, g('translate(6 4) scale(.68)', PICKUPS.coin[1].paint())))],
  timer: ['Chai, running out', thing(96, 32, () => chip(96, g('translate(5 3) scale(.6)', PICKUPS.chai[1].paint()) + fill(RR(38, 12, 48, 8, 4), '#fff', 'opacity=".25"') + fill(RR(38, 12, 30, 8, 4), '#FFC21A')))],
  way: ['How far', thing(220, 34, () => fill(RR(2, 18, 216, 10, 5), '#fff', 'opacity=".28"') + fill(RR(2, 18, 140, 10, 5), '#58CC02') + g('translate(126 1) scale(.36)', AUTO.auto[1].paint()) + inked('M206 6V28M206 6h11l-3 4 3 4h-11Z', '#F3413F', 2))],
  three: ['Three', thing(60, 70, () => digit(3))], two: ['Two', thing(60, 70, () => digit(2))], one: ['One', thing(60, 70, () => digit(1))],
  go: ['Off we go', thing(130, 68, () => stamp('CHALO!', 130, shades.green))],
  crashed: ['The end', thing(170, 68, () => stamp('CRASHED!', 170, shades.red))],
  near: ['Near miss', thing(130, 40, () => g('rotate(-5 65 20)', painted('NEAR MISS!', 65, 27, 19.5, '#63D8FF', { jig: .6, drop: '' }).replace('<path', `<path stroke="${INK}" stroke-width="6" stroke-linejoin="round" paint-order="stroke"`)))],
};
