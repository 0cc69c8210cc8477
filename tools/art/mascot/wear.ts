import { BLUE, GOLD, PINK, PURPLE, RED, YELLOW } from '../palette';
import { HEART } from '../shapes';
import { INK, WHITE, at, disc, fill, line, solid } from '../svg';
import type { Tone } from './body';

/** Round the centre of the face, so that it moves with it. */
export const ON_FACE = {
  bindi: () => fill(disc(0, -33, 4.6), RED),
  tikka: () =>
    line('M 7,-68 Q 0,-56 0,-46', 6) +
    line('M 7,-68 Q 0,-56 0,-46', 2.6, GOLD) +
    at(0, -38, solid([{ d: 'M 0,-8 Q 9,0 0,9 Q -9,0 0,-8 Z', c: GOLD }], 3) + fill(disc(0, 1, 2.4), PINK)),
  glasses: () =>
    [-24, 24].map((x) => fill(disc(x, 0, 21.5), 'none', `stroke="${INK}" stroke-width="5"`)).join('') +
    line('M -3,-3 Q 0,-6 3,-3 M -45,-4 L -58,-8 M 45,-4 L 58,-8', 5),
  moustache: () => at(0, 26, fill('M 0,-4 C -9,-14 -23,-12 -29,-2 C -33,2 -39,0 -39,-6 C -45,4 -35,12 -23,9 C -13,8 -5,4 0,1 C 5,4 13,8 23,9 C 35,12 45,4 39,-6 C 39,0 33,2 29,-2 C 23,-12 9,-14 0,-4 Z', INK)),
  freckles: (tone: Tone) => [-1, 1].map((s) => ([[40, 14], [48, 18], [41, 22]] as const).map(([x, y]) => fill(disc(s * x, y, 2.2), tone.deep)).join('')).join(''),
};

/** In place on the grid. */
export const ON_HEAD = {
  jhumkas: () => [48, 192].map((x) => at(x, 158, solid([{ d: disc(0, -4, 4.5), c: GOLD }, { d: 'M -10,14 C -10,0 10,0 10,14 Z', c: GOLD }, ...[-6, 0, 6].map((b) => ({ d: disc(b, 17, 2.6), c: PINK }))], 4))).join(''),
  gajra: () =>
    solid(([[84, 92], [95, 84], [108, 79], [122, 77], [136, 79], [149, 84], [160, 92]] as const).map(([x, y]) => ({ d: disc(x, y, 7.5), c: WHITE })), 4) +
    ([[84, 92], [108, 79], [136, 79], [160, 92]] as const).map(([x, y]) => fill(disc(x, y, 2.6), YELLOW)).join('') +
    ([[95, 84], [122, 77], [149, 84]] as const).map(([x, y]) => fill(disc(x, y, 2.6), PINK)).join(''),
  headphones: () =>
    line('M 52,146 C 46,62 194,62 188,146', 20) +
    line('M 52,146 C 46,62 194,62 188,146', 10, PURPLE) +
    [49, 191].map((x) => solid([{ d: `M ${x - 10},132 Q ${x},124 ${x + 10},132 L ${x + 10},164 Q ${x},172 ${x - 10},164 Z`, c: PURPLE }])).join(''),
  cap: () =>
    solid(
      [
        { d: 'M 54,114 C 44,40 196,40 186,114 Q 120,90 54,114 Z', c: BLUE },
        { d: 'M 56,104 Q 120,76 184,104 Q 200,122 186,124 Q 120,98 54,124 Q 40,122 56,104 Z', c: WHITE },
      ],
      5.5,
    ) +
    at(120, 78, fill(HEART, WHITE), { sx: 0.62 }),
  turban: () =>
    solid([{ d: 'M 50,118 C 34,70 78,44 120,50 C 166,42 206,72 190,118 C 172,100 144,94 121,102 C 98,94 70,100 50,118 Z', c: PINK }]) +
    line('M 121,100 C 112,80 82,70 52,92 M 121,100 C 132,80 160,68 190,90 M 121,100 C 116,82 118,66 128,52', 4) +
    solid([{ d: disc(121, 92, 7), c: YELLOW }], 3.5),
  bow: () => at(84, 84, solid([{ d: 'M 0,0 C -10,-18 -28,-16 -26,0 C -28,16 -10,16 0,0 Z', c: PINK }, { d: 'M 0,0 C 10,-18 28,-16 26,0 C 28,16 10,16 0,0 Z', c: PINK }, { d: disc(0, 0, 6.5), c: '#FF8AB5' }], 4.5), { turn: -24 }),
  braid: (tone: Tone) =>
    solid(([[181, 122, 12.5], [184, 143, 12], [181, 163, 10.5], [175, 179, 8.5]] as const).map(([x, y, r]) => ({ d: disc(x, y, r), c: tone.tip })), 5.5) +
    solid([{ d: 'M 164,187 L 180,190 L 168,206 Z', c: tone.tip }, { d: 'M 166,187 L 179,190', w: 7, c: GOLD }], 5),
  hoop: () => [50, 190].map((x) => line(disc(x, 166, 9), 10) + line(disc(x, 166, 9), 4, GOLD)).join(''),
  hibiscus: () => at(66, 104, solid([0, 72, 144, 216, 288].map((a) => ({ d: disc(11 * Math.sin(a * Math.PI / 180), -11 * Math.cos(a * Math.PI / 180), 8.5), c: '#FF3D6E' })), 4.5) + fill(disc(0, 0, 5), GOLD)),
  scarf: () =>
    solid(
      [
        { d: 'M 42,174 Q 120,226 198,174 Q 208,190 202,204 Q 120,250 38,204 Q 32,190 42,174 Z', c: PINK },
        { d: 'M 140,214 L 166,205 L 174,242 L 148,248 Z', c: PINK },
      ],
      5.5,
    ) +
    line('M 58,199 Q 120,234 182,199', 4, '#FFB3CF'),
};

export type Worn = keyof typeof ON_FACE | keyof typeof ON_HEAD;
