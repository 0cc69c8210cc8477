import { BLUE, GREEN, PAPER, PINK, PURPLE, RED, STEEL, YELLOW } from '../palette';
import { DROP, HEART, STAR } from '../shapes';
import { INK, WHITE, at, disc, fill, line, oval, solid } from '../svg';

type ThingLook = { c?: string; dots?: boolean };

/** What the flame holds, stands on or is surrounded by, each round its own origin. */
const THINGS = {
  tear: () => solid([{ d: DROP, c: '#6CD2FF' }], 4) + line('M -4,5 Q -4,9 0,10', 3, WHITE),
  spark: ({ c = YELLOW }: ThingLook) => solid([{ d: STAR, c }], 4),
  heart: ({ c = PINK }: ThingLook) => solid([{ d: HEART, c }], 3.4) + oval(-7, -8, 3, 2.4, WHITE, 'transform="rotate(-30 -7 -8)"'),
  puff: () => solid([{ d: disc(0, 0, 11), c: WHITE }, { d: disc(13, -7, 8), c: WHITE }, { d: disc(15, 5, 6), c: WHITE }], 4),
  fume: () => line('M 0,16 Q -9,8 0,0 Q 9,-8 0,-16', 10) + line('M 0,16 Q -9,8 0,0 Q 9,-8 0,-16', 4.5, '#A6D93A'),
  chappal: () =>
    solid([{ d: 'M -13,-22 C -16,-44 16,-44 15,-20 C 14,-8 11,2 12,14 C 13,34 -12,34 -12,14 C -12,2 -12,-8 -13,-22 Z', c: BLUE }]) +
    fill('M -9,-22 C -11,-37 11,-37 10,-20 C 9,-8 7,2 8,14 C 8,27 -8,27 -8,14 C -8,2 -8,-8 -9,-22 Z', WHITE) +
    line('M -11,-4 Q -6,-18 0,-25 Q 7,-18 11,-4', 6, BLUE),
  slipper: () =>
    solid([{ d: 'M -23,9 C -23,1 23,1 23,9 L 23,14 C 23,20 -23,20 -23,14 Z', c: BLUE }]) +
    oval(0, 9.5, 23, 6.5, WHITE) +
    line('M -17,8 C -12,-6 -4,0 0,9 C 4,0 12,-6 17,8', 5.5, BLUE),
  sock: () =>
    solid([{ d: 'M -9,-6 L 11,-6 L 11,24 C 11,40 -6,46 -20,46 C -32,46 -32,30 -20,28 C -10,26 -9,22 -9,16 Z', c: '#F4F0E4' }]) +
    line('M -8,4 L 10,4 M -8,13 L 10,13', 4.5, PURPLE) +
    fill('M -20,46 C -32,46 -32,30 -20,28 Q -12,37 -20,46 Z', PURPLE) +
    line('M 0,28 L 4,31', 3, '#B9B08F'),
  comb: () => solid(
    [
      { d: 'M -30,-8 L 30,-8 L 30,2 L -30,2 Z', c: PINK },
      ...[-26, -16, -6, 4].map((x) => ({ d: `M ${x},0 L ${x},12`, w: 4, c: PINK })),
    ],
    4,
  ),
  cape: () =>
    solid([{ d: 'M -60,-30 C -70,8 -82,36 -94,62 C -64,54 -34,66 0,58 C 34,50 66,68 98,54 C 110,40 114,22 116,0 C 100,-2 80,-14 60,-34 Z', c: RED }]) +
    line('M -78,48 C -50,42 -28,54 2,46 C 36,38 64,56 92,43 C 100,32 102,22 104,12', 4.5, YELLOW),
  diyaBack: () => solid([{ d: 'M -84,0 C -84,-18 70,-18 96,-12 C 90,14 -84,18 -84,0 Z', c: '#8E3216' }]),
  diya: () =>
    solid([{ d: 'M -84,0 C -60,16 56,16 98,-14 C 100,14 58,36 2,36 C -48,36 -82,22 -84,0 Z', c: '#D05A2E' }]) +
    fill('M -80,12 C -64,30 -32,36 2,36 C 52,36 88,20 96,0 C 74,22 40,27 4,27 C -32,27 -62,24 -80,12 Z', '#A8401D') +
    [-50, -26, 0, 26, 50].map((x) => fill(disc(x, 17 - x * x / 500, 4.2), YELLOW)).join(''),
  pencil: () =>
    solid(
      [
        { d: 'M -9,-66 L 9,-66 L 9,46 L -9,46 Z', c: GREEN },
        { d: 'M -9,46 L 9,46 L 0,70 Z', c: '#FFE1B0' },
        { d: 'M -9,-66 L -9,-76 Q 0,-84 9,-76 L 9,-66 Z', c: PINK },
      ],
    ) +
    fill('M 3,-66 L 9,-66 L 9,46 L 3,46 Z', '#3FA505') +
    fill('M -3.6,60 L 3.6,60 L 0,70 Z', INK) +
    line('M -9,-66 L 9,-66', 4, WHITE),
  bubble: ({ dots }: ThingLook) =>
    solid([{ d: 'M -22,-21 L 22,-21 Q 32,-21 32,-11 L 32,9 Q 32,19 22,19 L 12,19 L 20,33 L -4,19 L -22,19 Q -32,19 -32,9 L -32,-11 Q -32,-21 -22,-21 Z', c: PAPER }]) +
    (dots ? [-14, 0, 14].map((x) => fill(disc(x, -1, 4.4), INK)).join('') : line('M -18,-7 L 18,-7 M -18,5 L 6,5', 5, INK)),
  camera: () =>
    solid(
      [
        { d: 'M -20,-28 L -15,-40 L 15,-40 L 20,-28 Z', c: STEEL },
        { d: 'M -38,-29 L 38,-29 Q 47,-29 47,-20 L 47,20 Q 47,29 38,29 L -38,29 Q -47,29 -47,20 L -47,-20 Q -47,-29 -38,-29 Z', c: PAPER },
      ],
    ) +
    fill('M -47,2 L 47,2 L 47,14 L -47,14 Z', BLUE) +
    fill(disc(34, -17, 5), PINK) +
    solid([{ d: disc(0, 0, 21), c: STEEL }], 4) +
    fill(disc(0, 0, 13), '#16252D') +
    oval(-5, -6, 5, 4, WHITE),
  polaroid: () =>
    solid([{ d: 'M -40,-46 L 40,-46 L 40,48 L -40,48 Z', c: WHITE }]) +
    fill('M -31,-37 L 31,-37 L 31,24 L -31,24 Z', '#CDEBFA') +
    fill('M -31,24 L -31,10 L -12,-10 L 4,8 L 14,-1 L 31,16 L 31,24 Z', '#8CCBE8') +
    fill(disc(16, -20, 7), WHITE),
  clapper: () =>
    at(-50, -22, solid([{ d: 'M 0,-13 L 98,-13 L 98,0 L 0,0 Z', c: WHITE }]) + [12, 40, 68].map((x) => fill(`M ${x},-13 L ${x + 14},-13 L ${x + 6},0 L ${x - 8},0 Z`, INK)).join(''), { turn: -17 }) +
    solid([{ d: 'M -50,-20 L 50,-20 L 50,34 L -50,34 Z', c: STEEL }]) +
    fill('M -50,-20 L 50,-20 L 50,-8 L -50,-8 Z', WHITE) +
    [-38, -10, 18].map((x) => fill(`M ${x},-20 L ${x + 14},-20 L ${x + 22},-8 L ${x + 8},-8 Z`, INK)).join('') +
    fill('M -8,4 L 12,14 L -8,24 Z', YELLOW, `stroke="${YELLOW}" stroke-width="4" stroke-linejoin="round"`),
  popcorn: () =>
    solid(([[-20, -24, 10], [-4, -32, 12], [13, -27, 11], [24, -20, 8], [-28, -17, 8], [2, -20, 12]] as const).map(([x, y, r]) => ({ d: disc(x, y, r), c: '#FFF0B8' }))) +
    solid([{ d: 'M -31,-16 L 31,-16 L 24,36 L -24,36 Z', c: WHITE }]) +
    fill('M -31,-16 L -19,-16 L -15,36 L -24,36 Z M -6,-16 L 6,-16 L 5,36 L -5,36 Z M 19,-16 L 31,-16 L 24,36 L 15,36 Z', RED),
  pad: () =>
    solid([{ d: 'M -32,-20 C -18,-24 18,-24 32,-20 C 48,-14 56,16 49,25 C 42,33 30,24 23,14 L -23,14 C -30,24 -42,33 -49,25 C -56,16 -48,-14 -32,-20 Z', c: WHITE }]) +
    line('M -33,-3 L -17,-3 M -25,-11 L -25,5', 6.5, STEEL) +
    ([[25, -11, GREEN], [33, -3, PINK], [25, 5, BLUE], [17, -3, YELLOW]] as const).map(([x, y, c]) => fill(disc(x, y, 4), c)).join(''),
  chai: () =>
    solid([{ d: 'M -19,-22 L 19,-22 L 14,24 L -14,24 Z', c: '#E9F7FD' }]) +
    fill('M -16.5,-9 L 16.5,-9 L 13,21 L -13,21 Z', '#B4632A') +
    fill('M -17.2,-13 L 17.2,-13 L 16.5,-7 L -16.5,-7 Z', '#F3D3A4') +
    line('M -10,-16 L -7.5,16', 4, WHITE, 'opacity=".8"'),
  steam: () => line('M 0,14 Q -8,7 0,0 Q 8,-7 0,-14', 10) + line('M 0,14 Q -8,7 0,0 Q 8,-7 0,-14', 4.5, WHITE),
};
type ThingName = keyof typeof THINGS;

/** A thing, where it is, and how it is turned and sized. */
export type Thing = [name: ThingName, x: number, y: number, look?: ThingLook & { turn?: number; sx?: number; sy?: number }];

export const things = (list: Thing[] = []) => list.map(([name, x, y, look = {}]) => at(x, y, THINGS[name](look), look)).join('');
