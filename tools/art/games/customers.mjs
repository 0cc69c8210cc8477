/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// Who comes to the tea stall: 24 customers, by their place in the list. Four skins, shirts and discs go round;
// hair, hat and one thing they'd never leave at home tell them apart. bust(i) stands behind a counter at y 130.
import { INK, O, RR, fill, line, shine, solid } from './pen.mjs';

const g = (t, s) => `<g transform="${t}">${s}</g>`, W = 3.4;
/**
 * The deep colour falls back to the base, which gives a flat shape; a spread pair such as ...HAIR
 * fills both. To pass o, the deep colour has to be given too. o is spread last, so a small part
 * can replace the outline or the offset, as the moustache does with w 2.6.
 */
const S = (d, a, b = a, o = {}) => solid(d, a, b, { w: W, off: [-4, -3], ...o });
/**
 * An ink line under a coloured one: with w 5 and e 2.6 the ink is 10.2 wide, so 2.6 shows on
 * either side.
 */
const rod = (d, c, w, e = 3) => line(d, INK, w + 2 * e) + line(d, c, w);
/**
 * Picked by i % 4, as the shirts are, so a skin keeps to one shirt colour. The hands on the
 * printed page in ROWS name SKIN[3] outright and match because their row has index 3; if that row
 * moves, they have to follow.
 */
const SKIN = [['#C98555', '#A3633A'], ['#EBB583', '#C98A55'], ['#9A6340', '#734425'], ['#DDA06C', '#B57845']];
const SHIRT = [['#D9B36A', '#A8803C'], ['#4E9DF0', '#2467B0'], ['#F0653E', '#B23A18'], ['#2BA98F', '#166B5A']];
/**
 * GREY and BLUE are also compared by identity, in head for the brows and in cap for the peak. Pass
 * these very arrays: a copy with equal colours would take the other branch.
 */
const HAIR = ['#3A2118', '#20100A'], GREY = ['#D5DADF', '#9CA6AF'], GOLD = ['#F2BC3E', '#BF8512'], BLUE = ['#3B7DD8', '#1F4E97'];

// Hair over the top of the head, then what hangs behind it.
const TOP = {
  short: 'M29 52Q22 12 60 12T91 52Q88 40 80 35Q60 40 41 35Q32 40 29 52Z',
  side: 'M28 52Q22 10 62 10T92 52Q89 40 80 38Q54 42 44 26Q42 42 28 52Z',
  spikes: 'M28 50Q24 34 30 26L26 14 40 17 44 5 56 13 68 4 73 16 88 12 86 26Q96 36 92 50Q88 38 78 36Q60 42 42 36Q32 40 28 50Z',
  bowl: 'M26 56Q20 9 60 9T94 56L85 54V45Q60 34 35 45V54Z',
  middle: 'M27 58Q20 10 60 10T93 58Q88 40 60 24Q32 40 27 58Z',
  curls: 'M29 54Q18 46 25 35Q20 22 34 20Q38 6 52 12Q64 2 74 13Q90 12 90 27Q102 38 91 54Q90 42 82 38Q72 42 66 34Q56 42 50 34Q42 42 36 38Q30 44 29 54Z',
  thin: 'M30 58Q19 56 21 46Q18 36 27 33Q30 26 37 29Q35 38 36 46Q35 54 30 58ZM90 58Q101 56 99 46Q102 36 93 33Q90 26 83 29Q85 38 84 46Q85 54 90 58Z',
  quiff: 'M29 52Q24 34 32 24Q26 14 38 8Q58 -4 80 8Q84 12 78 15Q96 22 91 52Q88 40 81 36Q60 38 42 34Q32 40 29 52Z',
  shock: 'M28 50Q16 40 20 28Q24 32 27 31Q22 16 31 8Q34 17 39 18Q40 4 52 -1Q52 9 57 13Q64 1 76 2Q72 11 76 15Q88 8 96 14Q88 20 91 27Q98 26 102 32Q94 36 92 50Q88 38 78 36Q60 42 42 36Q32 40 28 50Z',
};
/**
 * Hair that hangs down, painted before shirt and head, which therefore cover its middle. The TOP
 * shape goes over the face later.
 */
const BACK = { long: 'M27 44Q24 12 60 12T93 44Q94 74 103 94Q86 104 60 102T17 94Q26 74 27 44Z', bob: 'M25 48Q22 12 60 12T95 48Q98 70 92 84Q60 92 28 84Q22 70 25 48Z' };
/**
 * Three beads step 3 outward and 13 down while they shrink, then comes a pink tie. From x 26 with
 * d -1 they sit at x 26, 23 and 20 and y 76, 89 and 102, with the tie at 17, 112.
 */
const braid = (x, d, c) => [0, 1, 2].map((i) => S(O(x + d * i * 3, 76 + i * 13, 8.5 - i, 8), ...c)).join('') + S(O(x + d * 9, 112, 5, 4), '#F54C9B', '#B81F67');
/**
 * Moving (60, 71) to the origin and back keeps that point still, so a k of .72 or 1.08 leaves the
 * moustache in its place on the face. The outline scales as well: 2.6 becomes about 2.1 at k .8.
 */
const moustache = (c = HAIR, k = 1) => g(`translate(60 71) scale(${k}) translate(-60 -71)`, S('M60 66Q50 60 42 68Q38 74 34 70Q38 80 50 77Q57 76 60 72Q63 76 70 77Q82 80 86 70Q82 74 78 68Q70 60 60 66Z', c[0], c[1], { w: 2.6, off: [-1, -2] }));
/**
 * Brings its own smile, which is why head adds no mouth when lip is 'beard'. head calls it with
 * the hair colours, while a moustache comes ready drawn in its row.
 */
const beard = (c) => S('M31 58Q36 66 44 68Q60 58 76 68Q84 66 89 58V64Q90 98 60 98T31 64Z', ...c, { off: [-4, -3] }) + fill('M51 74q9 8 18 0q-3 9-9 9t-9-9Z', '#fff', `stroke="${INK}" stroke-width="2.6" stroke-linejoin="round"`);
/**
 * The badge is finished SVG text and goes on last, over crown and peak. The BLUE cap gets a dark
 * blue peak, other colours a yellow one.
 */
const cap = (c, badge) => S('M27 38Q25 8 60 8T93 38Q60 28 27 38Z', ...c, { off: [-5, -3] }) + S('M25 36Q60 23 95 36Q99 45 91 46Q60 36 29 46Q21 45 25 36Z', c === BLUE ? '#1F4E97' : '#FFD972', c === BLUE ? '#15356A' : '#C9921C', { off: [0, -3] }) + badge;
/**
 * Ten corners, 36 degrees apart from straight up, alternate between r and .48 r. For star(60, 19,
 * 9) the first lies at 60, 10 and the inner ones 4.3 from the middle.
 */
const star = (x, y, r) => fill(`M${[...Array(10)].map((_, i) => { const a = -Math.PI / 2 + i * Math.PI / 5, q = i % 2 ? r * .48 : r; return `${(x + q * Math.cos(a)).toFixed(1)} ${(y + q * Math.sin(a)).toFixed(1)}`; }).join('L')}Z`, '#FFD84A', `stroke="${INK}" stroke-width="2.2" stroke-linejoin="round"`);
/**
 * The lenses run from 32.5 to 57.5 and from 62.5 to 87.5, and the bridge spans the 5 between. They
 * are half-clear white, so head paints the eyes after them to keep the pupils dark.
 */
const specs = [45, 75].map((x) => `<rect x="${x - 12.5}" y="46" width="25" height="18" rx="5" fill="#fff" fill-opacity=".5" stroke="${INK}" stroke-width="3.6"/>`).join('') + line('M57.5 53h5M32 52l-4 -1M88 52l4 -1', INK, 3.6);
const strap = (d, c, w = 5) => rod(d, c, w, 2.6);
/**
 * The card goes over the ends of both straps and reaches y 134, where the bust is cut off.
 */
const lanyard = (c = '#E5322D') => strap('M44 96 58 120M76 96 62 120', c, 3) + S(RR(49, 114, 22, 20, 3), '#fff', '#CFDCE6', { w: 3, off: [-2, -2] }) + fill(O(56, 123, 3.6), '#8FA0AD') + line('M63 121h4M63 126h4', '#8FA0AD', 2.4);
const sweat = (x, y) => fill(`M${x} ${y}q8 10 0 14q-8 -4 0 -14Z`, '#7FD0FF', `stroke="${INK}" stroke-width="2.6"`);
/**
 * The drops start at y 68.5, just under the ears, which end at 68.
 */
const drops = (c = '#FFD84A') => S(O(30, 74, 4.5, 5.5), c, '#D99A00', { w: 2.6, off: [-1, -1] }) + S(O(90, 74, 4.5, 5.5), c, '#D99A00', { w: 2.6, off: [-1, -1] });

// behind, back (hair), top (hair), hat, brow height, beard or moustache, wear (over the shirt), over (everything).
const ROWS = [
  { top: 'short', hat: cap(GOLD, S(O(60, 20, 6.5), '#fff', '#D8DDE2', { w: 2.6 })), lip: moustache(), wear: 'shirt' },
  { top: 'middle', specs, behind: braid(26, -1, HAIR) + braid(94, 1, HAIR), wear: 'shirt', over: g('rotate(-24 94 42)', S(RR(80, 38, 32, 7, 2), '#FFC21A', '#E08F00', { w: 2.8, off: [0, -2] }) + fill('M112 38l8 3.5-8 3.5Z', INK)) },
  { top: 'spikes', hat: S('M29 34Q60 24 91 34V44Q60 34 29 44Z', '#fff', '#CFDCE6', { off: [0, -3] }) + line('M33 39Q60 29 87 39', '#E5322D', 3), wear: 'vest', over: S('M22 98Q28 88 42 92L46 134H26ZM98 98Q92 88 78 92L74 134H94Z', '#fff', '#CFDCE6', { off: [-2, -2] }) },
  { top: 'side', wear: 'shirt', over: S('M6 90 58 84 60 88 62 84 114 90V140H6Z', '#FFF9EC', '#DDD0B4', { off: [0, -3] }) + line('M60 88V138', '#C9BB9C', 3) + fill(RR(17, 97, 17, 14, 2), '#8FA0AD') + line('M40 98H53M40 104H53M40 110H50M17 117H52M68 98H104M68 104H104M68 110H96M68 117H104', '#8C8272', 3.2) + [8, 112].map((x) => S(RR(x - 7, 88, 14, 22, 6), ...SKIN[3])).join('') },
  { top: 'middle', hair: GREY, behind: S(O(60, 10, 15, 12), ...GREY) + S(O(73, 4, 6), '#F54C9B', '#B81F67', { w: 2.8 }), wear: 'sari', over: drops() + fill(O(60, 44, 3.4), '#E5322D') },
  { top: 'side', back: 'long', behind: `<circle cx="60" cy="54" r="50" fill="none" stroke="${INK}" stroke-width="15"/><circle cx="60" cy="54" r="50" fill="none" stroke="#fff" stroke-width="8.5"/>`, wear: 'round', over: [30, 90].map((x) => `<circle cx="${x}" cy="78" r="6" fill="none" stroke="${INK}" stroke-width="6.5"/><circle cx="${x}" cy="78" r="6" fill="none" stroke="#FFC21A" stroke-width="3"/>`).join('') },
  { top: 'short', hat: cap(GOLD, line('M46 22h28M50 15h20', '#fff', 4)), behind: S(RR(70, 52, 50, 60, 7), '#E5322D', '#A3171D') + S(RR(70, 52, 50, 13, 5), '#FF6A5A', '#D43A2C'), wear: 'round', over: strap('M34 96 40 134M86 96 80 134', '#33444F', 6) },
  { top: 'shock', specs, wear: 'hood', over: line('M40 69q5 3 10 0M70 69q5 3 10 0', '#8A4F2A', 3) },
  { top: 'curls', behind: g('translate(-5 2) rotate(24 100 70)', rod('M100 14V40', '#2493F2', 8) + S(RR(90, 38, 20, 70, 7), '#F6D29A', '#C98A3C')), wear: 'round', over: line('M37 67l12 3M71 70l12 -3', '#fff', 5) + S(O(26, 102, 13), '#C6E33A', '#8FA914') + line('M17 96Q28 100 24 113', '#fff', 2.8) },
  { top: 'thin', specs, lip: 'beard', wear: 'coat', over: '' },
  { top: 'middle', back: 'bob', lip: 'beard', wear: 'scarf', over: g('rotate(-30 88 34)', S('M84 52Q72 20 92 -8Q104 18 92 50Z', '#fff', '#BFD3E0') + line('M88 58V10', INK, 2.6)) },
  { top: 'quiff', wear: 'hood', over: S(RR(86, 26, 14, 13, 3), '#8FA0AD', '#5C6972', { w: 3 }) + S('M86 27Q84 20 80 16Q73 4 82 -4Q93 -12 104 -4Q113 4 106 16Q101 20 100 27Z', '#FFE04F', '#F2B100', { off: [-3, -3] }) + line('M89 12l4 5 4-5M93 17v8', INK, 2.6) + shine('M85 5q1-5 6-6', 3) },
  { top: 'thin', hair: GREY, specs, lip: moustache(GREY, 1.08), wear: 'shawl' },
  { top: 'short', hat: cap(BLUE, star(60, 19, 9)), lip: moustache(HAIR, .8), wear: 'shirt', over: S('M14 104 36 96 40 104 16 113ZM106 104 84 96 80 104 104 113Z', '#1F4E97', '#15356A', { w: 3 }) },
  { top: 'bowl', small: 1, wear: 'round', gap: 1, over: S(O(98, 92, 14), '#FFCE32', '#E89A00') + line('M92.5 86h11M92.5 91h11M94 86q8 0 7 5t-7 4.5l7 6', '#8A4F00', 3) },
  { top: 'spikes', wear: 'hood', over: line('M28 58Q22 4 60 4T92 58', INK, 12) + line('M28 58Q22 4 60 4T92 58', '#9D71E0', 6) + S(RR(17, 46, 17, 30, 8), '#9D71E0', '#6A43B0') + S(RR(86, 46, 17, 30, 8), '#9D71E0', '#6A43B0') + rod('M26 76Q28 88 44 86', '#33444F', 3.4, 2.6) },
  { top: 'shock', specs, wear: 'round', over: g('rotate(8 64 30)', S(RR(50, 16, 28, 25, 2), '#FFE04F', '#E0B000', { w: 3 }) + line('M56 24h16M56 31h10', '#8A6A00', 3)) },
  { top: 'curls', wear: 'shirt', over: strap('M34 92 38 102M86 92 82 102', '#33444F', 4) + S(RR(40, 88, 17, 9, 3), '#4A5C68', '#232F37', { w: 3 }) + S(RR(31, 93, 58, 36, 7), '#4A5C68', '#232F37') + S(O(60, 108, 12.5), '#BFE9FF', '#5FA9D6') + shine('M53 106q1-5 6-6', 3) + fill(O(81, 99, 3), '#E5322D') },
  { top: 'short', wear: 'round', behind: rod('M102 -8V14', '#D3DDE5', 5) + `<path d="M102 12 116 38H88Z" fill="none" stroke="${INK}" stroke-width="12" stroke-linejoin="round"/><path d="M102 12 116 38H88Z" fill="none" stroke="#FFC21A" stroke-width="6" stroke-linejoin="round"/>`, over: strap('M36 95 40 134M84 95 80 134', '#33444F', 7) },
  { top: 'middle', back: 'bob', wear: 'apron', over: g('translate(4 -16) rotate(20 96 96)', rod('M96 92V132', '#C9D3DB', 5) + S(O(96, 82, 11, 15), '#E9F0F4', '#9FB0BC') + shine('M90 80q1-6 4-8', 3)) },
  { duo: 1 },
  { top: 'short', hat: cap(GOLD, fill([44, 52, 60, 68].map((x, i) => `M${x} ${14 + i % 2 * 6}h8v6h-8Z`).join(''), INK)), lip: moustache(HAIR, .72), wear: 'shirt', over: strap('M84 94 34 134', '#5C6972', 8) },
  { top: 'short', hat: S('M26 40Q24 30 30 24L24 62Q22 84 34 92L38 80Q30 66 33 44ZM94 40Q96 30 90 24L96 62Q98 84 86 92L82 80Q90 66 87 44Z', '#9D71E0', '#6A43B0') + cap(GOLD, fill(O(60, 20, 5), '#E5322D', `stroke="${INK}" stroke-width="2.6"`)), lip: moustache(GREY, .95), wear: 'muffler', over: '' },
  { top: 'shock', wear: 'round', worry: 1, over: lanyard('#2493F2') + sweat(97, 40) },
];
/**
 * Gives the clothes together with the neck. A kind without a branch of its own, such as 'round',
 * falls through to the round collar at the end, and so would a misspelt one.
 */
const shirt = (kind, c, skin) => {
  const body = 'M8 134Q10 96 40 92H80Q110 96 112 134Z', neck = S('M48 78H72V94Q60 106 48 94Z', skin[1], skin[1]);
  const base = (inside = '') => S(body, ...c, { off: [-6, -4], inside });
  // The collar has the shirt's own colours, so it is laid down a second time in white at .28 to
  // set it off.
  if (kind === 'shirt') return base(line('M60 104V134', c[1], 3.4) + fill(O(60, 118, 2) + O(60, 128, 2), '#fff')) + neck + S('M42 90 60 106 51 118 34 96ZM78 90 60 106 69 118 86 96Z', c[0], c[1], { off: [-2, -2] }) + fill('M42 90 60 106 51 118 34 96ZM78 90 60 106 69 118 86 96Z', '#fff', 'opacity=".28"');
  if (kind === 'coat') return base(fill('M44 90H76L60 134Z', '#fff') + fill('M56 106h8l3 28h-14Z', '#E5322D')) + neck + S('M42 90 60 130 44 134 26 98ZM78 90 60 130 76 134 94 98Z', c[0], c[1], { off: [-2, -2] });
  // Built the other way round from the rest: the body is skin with wider shoulders and the cloth
  // is a smaller shape on top, so base isn't used.
  if (kind === 'vest') return S('M2 134Q2 98 36 92H84Q118 98 118 134Z', ...skin, { off: [-6, -4] }) + S('M36 94Q40 112 60 112T84 94L92 134H28Z', ...c) + S('M42 76H78V94Q60 106 42 94Z', skin[1], skin[1]);
  if (kind === 'sari') return base() + neck + S('M44 92Q60 108 78 92L112 128V134H40Q70 120 44 92Z', '#F06BA8', '#BB3A78', { inside: line('M50 96Q78 116 104 134', '#FFD84A', 4.5) });
  // The neck comes after the hood, so the cloth seems to lie behind it; a scarf or shawl is
  // painted after the neck and wraps over it.
  if (kind === 'hood') return base(line('M52 104v18M68 104v18', '#fff', 4)) + S('M26 96Q30 80 46 80H74Q90 80 94 96Q80 108 60 108T26 96Z', c[1], c[1]) + neck;
  if (kind === 'scarf') return base() + neck + S('M34 92Q60 108 86 92L92 102Q74 116 60 115T28 102Z', '#FFC933', '#D98F00') + S('M70 108 88 104 92 134H74Z', '#FFC933', '#D98F00', { inside: line('M72 122h20', '#fff', 4) });
  if (kind === 'shawl') return base() + neck + S('M4 134Q6 98 42 90L64 134ZM116 134Q114 98 78 90L52 134Z', '#B9577A', '#7F2F4E', { inside: line('M36 96 54 134M84 96 62 134', '#FFD84A', 4) });
  if (kind === 'muffler') return base(line('M60 108V134', c[1], 3.4)) + neck + S('M30 88Q60 104 90 88V102Q60 118 30 102Z', '#9D71E0', '#6A43B0');
  if (kind === 'apron') return base() + neck + S('M40 108H80L86 134H34Z', '#fff', '#CFDCE6') + strap('M42 108 38 92M78 108 82 92', '#fff', 4);
  // The same curve three times: the ink leaves a rim of 2.75 on either side of the shirt colour,
  // and half-clear white pales that colour, so the collar stands out from its shirt.
  return base() + neck + line('M42 93Q60 113 78 93', INK, 8.5) + line('M42 93Q60 113 78 93', c[0], 3) + line('M42 93Q60 113 78 93', '#fff', 3, 'opacity=".5"');
};
/**
 * Works up from ears and face to beard, glasses, eyes, mouth, hair, hat and brows; the brows come
 * last so that a fringe or cap can't hide them. One mouth is chosen: a beard has its own, any
 * other lip gets an open smile with the moustache over it, then comes the grin with a gap, then a
 * plain line, wavy if worried. A row with both lip and gap would therefore lose the gap. For the
 * brows, specs outrank worry.
 */
const head = (r, skin, hair) => `${S(O(31, 60, 6.5, 8), skin[1])}${S(O(89, 60, 6.5, 8), skin[1])}${S('M32 44Q32 24 60 24T88 44V62Q88 90 60 90T32 62Z', ...skin, { off: [-5, -4] })}${fill(O(41, 69, 6, 4) + O(79, 69, 6, 4), '#F0705A', 'opacity=".5"')}
  ${r.lip === 'beard' ? beard(hair) : ''}${r.specs ? r.specs : ''}${fill(O(49, 55, 4.4, 5.8) + O(71, 55, 4.4, 5.8), INK)}${fill(O(50.5, 53, 1.6) + O(72.5, 53, 1.6), '#fff')}
  ${r.lip === 'beard' ? '' : r.lip ? fill('M52 79q8 6 16 0q-3 8-8 8t-8-8Z', '#fff', `stroke="${INK}" stroke-width="2.6" stroke-linejoin="round"`) + r.lip : r.gap ? fill('M48 69H72Q70 82 60 82T48 69Z', '#fff', `stroke="${INK}" stroke-width="3" stroke-linejoin="round"`) + fill('M58 70h5v6h-5Z', INK) : line(r.worry ? 'M50 75q5 5 10 0t10 -1' : 'M48 72q12 11 24 0', INK, 3.6)}
  ${r.top ? S(TOP[r.top], ...hair, { off: [-4, -3] }) : ''}${r.hat ?? ''}${line(r.specs ? 'M39 40q6-4 11-1M70 39q6-3 11 1' : r.worry ? 'M41 46q6-1 10-5M69 41q4 4 10 5' : 'M41 45q7-5 12-1M67 44q6-4 12 1', hair === GREY ? '#8A949C' : '#2A1712', r.hat ? 4 : 3.6)}`;
/**
 * The order is the depth: things behind the back, hanging hair, clothes, head, then what is held
 * or worn in front. Parts that a row leaves out become empty text. Customer 9 has 9 % 4 = 1 and so
 * the second skin and shirt; inserting a row shifts these colours for the rows after it.
 */
const paint = (r, i) => { const hair = r.hair ?? HAIR, skin = SKIN[i % 4]; return (r.behind ?? '') + (r.back ? S(BACK[r.back], ...hair) : '') + shirt(r.wear, SHIRT[i % 4], skin) + head(r, skin, hair) + (r.over ?? ''); };
/** Two heads, one cup, two straws. */
const duo = () => g('translate(36 8) scale(.82)', paint({ top: 'side', back: 'long', wear: 'round' }, 20)) + g('translate(-13 12) scale(.82)', paint({ top: 'curls', wear: 'round' }, 21)) + rod('M56 96 48 78M66 96 74 78', '#F54C9B', 3.4, 2.4) + S('M44 94H78L73 130H49Z', '#FFF6E6', '#D9C4A2', { inside: fill('M40 103H80V140H40Z', '#C9732B') + shine('M53 108l1 12', 3.4, .6) });
/** 120 wide, cut off at y 134. */
export const bust = (i) => ROWS[i].duo ? duo() : paint(ROWS[i], i);
/**
 * bust takes places 0 to 23, and the two who share a cup count as one; a place past the end
 * throws, since there is no row to read.
 */
export const CUSTOMERS = ROWS.length;
