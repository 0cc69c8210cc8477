/*
 * Draws shop goods as SVG markup and frames them as square shots. Each product is a function
 * without arguments that returns its markup; `tee` and `hoodie` take colours first and return such
 * a function. `PRODUCT_SHOTS` pairs the functions with a ground colour and sometimes a close-up,
 * and `drawProduct` joins these into the finished picture. Inside a product the shadow comes first
 * and print or trim later, because later markup covers earlier markup.
 */
import { C } from '@/ui/tokens';
import { MOODS } from '../art/mascot/cast';
import { drawFigure } from '../art/mascot/scenes';
import { at, fill, line, oval, type Part, solid } from '../art/svg';
import { CREAM, INK, words } from './figures';

/** Things of the town's shop, each in the middle of a square of 360. */

interface Shot {
  ground: string;
  draw: () => string;
  /** A close look at a spot of it: x, y and how much larger. */
  near?: [x: number, y: number, scale: number];
}

const CHARCOAL = '#263238';
const CHILLI = '#E8303A';
const HALDI = '#FFC21A';
/**
 * Black at about 15 percent, laid over a base colour to darken it, so one shade serves products of
 * any colour.
 */
const SHADE = '#00000026';

const shadow = (width: number, y = 318) => oval(180, y, width, 11, '#00000022');
/**
 * `y` is the baseline of the first line, and each next one is 1.02 sizes lower: at size 31 and y
 * 168 the second is at 199.62. A turn applies to each line about its own anchor, not to the block.
 */
const print = (x: number, y: number, lines: string[], size: number, colour: string, turn = 0) =>
  lines.map((text, i) => words(x, y + i * size * 1.02, text, size, { fill: colour, turn, display: true })).join('');
/** The flame, feet on `y`. */
const flame = (x: number, y: number, height: number, mood: keyof typeof MOODS) =>
  `<g transform="translate(${x - height / 2} ${y - height})">${drawFigure(MOODS[mood]!, height)}</g>`;

/**
 * Runs round the neck, sleeves and hem. The shade, collar and sleeve seams in `tee` repeat some of
 * its points, such as 128 78 and 96 168, so they must change together.
 */
const BODY = 'M128 78C150 96 210 96 232 78L282 100 322 168 276 192 264 168V304C264 310 96 310 96 304V168L84 192 38 168 78 100Z';
/**
 * Returns a function, so the table can hold a coloured shirt without drawing it yet.
 */
const tee = (colour: string, ink: string, lines: string[], size = 31) => () =>
  `${shadow(104)}${solid([{ d: BODY, c: colour }])}${fill('M96 168V304C96 307 118 309 140 310 120 262 122 206 96 168Z', SHADE)}${line('M128 78C150 100 210 100 232 78', 7, INK)}
${line('M264 168 268 132M96 168 92 132', 4)}${print(180, 168, lines, size, ink)}`;

const hoodie = (colour: string) => () => {
  // The body comes before the hood, which overlaps its neckline.
  const parts: Part[] = [
    { d: 'M128 92 76 108C52 130 44 218 40 292L82 300 100 190V312H260V190L278 300 320 292C316 218 308 130 284 108L232 92Z', c: colour },
    { d: 'M124 100C112 40 248 40 236 100 222 130 138 130 124 100Z', c: colour },
  ];
  // The pocket is shaded as a closed shape but outlined with an open path, so its lower edge has
  // no line.
  return `${shadow(108, 326)}${solid(parts)}${fill('M140 96C134 60 226 60 220 96 206 118 154 118 140 96Z', INK)}${line('M156 120 152 168M204 120 208 168', 5, CREAM)}
${fill('M122 244H238L254 296H106Z', SHADE)}${line('M122 244H238L254 296M122 244 106 296', 4)}${print(180, 206, ['ROAST ME', 'GENTLY'], 26, CREAM)}`;
};

/**
 * The handle is drawn first so that the body covers its ends. The drink is an oval slightly
 * smaller than the dark one, which leaves a rim showing.
 */
const mug = () =>
  `${shadow(92)}${solid([{ d: 'M252 150C318 138 318 254 246 246', c: CREAM, w: 20 }])}${solid([{ d: 'M94 112H254L244 296C243 314 105 314 104 296Z', c: CREAM }])}${oval(174, 112, 80, 17, INK)}${oval(174, 113, 73, 12, '#B5713C')}
${fill('M94 118 104 296C105 308 122 310 140 311L124 130Z', SHADE)}${print(176, 186, ['2 MIN', 'CHAI', '1 HR GUP'], 29, CHILLI)}${line('M150 88q-12-16 0-32t0-32M196 88q-12-16 0-32t0-32', 6, '#FFFFFF')}`;

/**
 * The brim follows the crown in the list, and its colour is the darker blue, to part the two.
 */
const cap = () =>
  `${shadow(124, 262)}${solid([{ d: 'M84 212C76 92 250 74 262 206Z', c: C.blue }, { d: 'M190 204C262 186 336 214 340 246 300 262 226 238 190 232Z', c: C.blueDark }])}${solid([{ d: 'M164 106h18', c: C.blueDark, w: 10 }], 4)}
${line('M172 110C142 132 130 176 130 210M172 110C214 126 228 164 230 206', 3, '#0000004D')}${print(180, 170, ['74%'], 42, '#FFFFFF')}${print(180, 194, ['ATTENDANCE'], 14, HALDI)}`;

/**
 * Each strap is one path stroked twice, 22 wide and then 12, which leaves a 5-unit border on
 * either side. The bag comes after and hides the lower ends.
 */
const tote = () =>
  `${shadow(92, 330)}${line('M134 134C126 34 234 34 226 134', 22)}${line('M134 134C126 34 234 34 226 134', 12, '#E5D3B3')}${solid([{ d: 'M92 128H268L278 316C278 324 82 324 82 316Z', c: '#F3E4C8' }])}
${fill('M92 128 82 316C82 321 108 322 130 322L118 128Z', SHADE)}${print(180, 184, ['SABZI', '& SECRETS'], 29, C.greenDark)}${fill('M150 264C160 232 206 236 214 268 200 284 164 284 150 264Z', C.purple)}${line('M150 264C160 232 206 236 214 268 200 284 164 284 150 264Z', 5)}${line('M184 242V226M184 240q12-12 20-6', 6, C.greenDark)}`;

/**
 * Drawn around x = 0 so that `at` can place and tilt the whole sock. The three small figures sit
 * 38 units apart down the leg.
 */
const sock = (x: number, turn: number) =>
  at(x, 0, `${solid([{ d: 'M-34 70H34V204C34 232 84 238 92 262 98 290 60 300 26 292-22 282-34 256-34 216Z', c: HALDI }, { d: 'M-34 70H34V100H-34Z', c: CHILLI }])}${fill('M60 238C84 244 94 258 92 272 86 294 62 297 46 295 40 272 44 250 60 238Z', CHILLI)}
${[130, 168, 206].map((y) => at(0, y, `${fill('M-17 10C-17-8-8-13 0-13S17-8 17 10C17 15-17 15-17 10Z', CREAM)}${line('M-17 10C-17-8-8-13 0-13S17-8 17 10C17 15-17 15-17 10ZM0-11-6 4M0-11 6 4', 3)}`)).join('')}`, { turn });
const socks = () => `${shadow(116, 312)}${sock(112, 5)}${sock(220, -3)}`;

const plushie = () => `${shadow(78, 324)}${flame(180, 330, 292, 'hasya')}`;

const sticker = (x: number, y: number, turn: number, text: string, colour: string, ink = '#FFFFFF') => {
  // Estimates the text width from its length: the 9 characters of `BAS 5 MIN` give 142.5.
  const w = text.length * 12.5 + 30;
  // Grows by `inset` on every side, corner radius included, so the border keeps an even width
  // round the corners.
  const box = (inset: number, c: string) => `<rect x="${-w / 2 - inset}" y="${-22 - inset}" width="${w + 2 * inset}" height="${44 + 2 * inset}" rx="${16 + inset}" fill="${c}"/>`;
  // Paints shadow, white border, coloured label and words in that order; at 22 units of text the
  // baseline 8 below the middle centres it by eye.
  return at(x, y, `${at(3, 5, box(7, '#00000022'))}${box(7, '#FFFFFF')}${box(0, colour)}${words(0, 8, text, 22, { fill: ink, display: true })}`, { turn });
};
const stickers = () =>
  `${flame(96, 196, 150, 'hasya')}${flame(268, 340, 150, 'raudra')}${sticker(238, 66, 7, 'BAS 5 MIN', CHILLI)}${sticker(246, 142, -6, 'SEEN ZONE', C.blue)}${sticker(104, 246, -5, 'KUCH BHI', C.purple)}${sticker(112, 312, 6, 'PAKKA?', HALDI, INK)}`;

const wallpapers = () => {
  // `inside` is measured from the middle of the screen, so its contents tilt along with the phone.
  const screen = (x: number, y: number, turn: number, colour: string, inside: string) =>
    at(x, y, `<rect x="-58" y="-106" width="116" height="212" rx="20" fill="${INK}"/><rect x="-50" y="-98" width="100" height="196" rx="13" fill="${colour}"/>${inside}`, { turn });
  // The upright phone comes last because it overlaps the two tilted ones.
  return `${shadow(130, 322)}${screen(104, 190, -9, C.purple, print(0, -18, ['LOW', 'BATTERY', 'HIGH', 'DRAMA'], 19, '#FFFFFF'))}${screen(258, 190, 8, HALDI, print(0, -8, ['ALARM', 'NO. 7'], 23, INK))}${screen(180, 176, 0, C.green, flame(0, 92, 108, 'adbhuta') + print(0, -52, ['DON’T', 'SCROLL'], 22, INK))}`;
};

const FIVE = ['BAS', '5 MINUTE'];
/**
 * Reads from right to left: move the shirt's middle at 180, 190 to the origin, shrink it, tilt it,
 * then put it in place. Another order would swing the shirt away from `x`, `y`.
 */
const hung = (x: number, y: number, turn: number, draw: () => string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(0.66) translate(-180 -190)">${draw()}</g>`;
const tees = () => hung(88, 128, -7, tee(HALDI, INK, FIVE)) + hung(272, 128, 7, tee(CHILLI, CREAM, FIVE)) + hung(180, 228, 0, tee(CHARCOAL, HALDI, FIVE));

/**
 * The `-near` shots reuse the drawing of the full view with another frame, so a change to a
 * product shows in both.
 */
export const PRODUCT_SHOTS: Record<string, Shot> = {
  'tee-charcoal': { ground: '#FFD98F', draw: tee(CHARCOAL, HALDI, FIVE) },
  'tee-chilli': { ground: '#BFE3F7', draw: tee(CHILLI, CREAM, FIVE) },
  'tee-haldi': { ground: '#D8CBF7', draw: tee(HALDI, INK, FIVE) },
  tees: { ground: '#FFD98F', draw: tees },
  'tee-near': { ground: '#FFD98F', draw: tee(CHARCOAL, HALDI, FIVE), near: [180, 180, 2.1] },
  hoodie: { ground: '#F7C2D4', draw: hoodie(C.purple) },
  'hoodie-near': { ground: '#F7C2D4', draw: hoodie(C.purple), near: [180, 180, 1.9] },
  mug: { ground: '#C9EBC0', draw: mug },
  'mug-near': { ground: '#C9EBC0', draw: mug, near: [176, 200, 1.7] },
  cap: { ground: '#FFD98F', draw: cap, near: [202, 190, 1.15] },
  tote: { ground: '#F7C2D4', draw: tote },
  socks: { ground: '#BFE3F7', draw: socks },
  plushie: { ground: '#C9EBC0', draw: plushie },
  'plushie-near': { ground: '#C9EBC0', draw: plushie, near: [180, 220, 1.6] },
  stickers: { ground: '#FFE7A8', draw: stickers },
  wallpapers: { ground: '#BFE3F7', draw: wallpapers },
};

export function drawProduct({ ground, draw, near }: Shot): string {
  // Without `near` the two moves cancel and the scale is 1, so the product stays as drawn.
  const [x, y, scale] = near ?? [180, 180, 1];
  // Brings the chosen spot to the middle. For `mug-near`, 176, 200 lands on 180, 180, and a point
  // 10 to its right lands 17 away. The ground is outside the group, so it fills the square at any
  // zoom.
  return `<path fill="${ground}" d="M0 0h360v360H0Z"/><g transform="translate(180 180) scale(${scale}) translate(${-x} ${-y})">${draw()}</g>`;
}
