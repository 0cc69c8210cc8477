/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// Behind the street: sky, far city, near roofs, by day, in the evening and at night.
import { INK, O, each, fill, g, thing } from './kit.mjs';

/**
 * Each name must be a key of TOD, and it also becomes the ending of the sprite ids in SKYLINES.
 */
export const HOURS = ['day', 'evening', 'night'];
/** sky: three colours from top to horizon (0, .62, 1). far, near: skylines. dim: what the sprites are multiplied with. */
export const TOD = {
  day: { sky: ['#3FA9F5', '#9BDAFF', '#FFE6B8'], far: '#A9B6E4', near: '#6E7FBC', road: ['#8E93AE', '#5D6480', '#474E68'], earth: ['#F0C48C', '#DDA06C', '#C08460'], mark: '#FFF8E8', dim: '#fff' },
  evening: { sky: ['#3B357F', '#F26D8F', '#FFBE73'], far: '#B5679A', near: '#6A3876', road: ['#A0617F', '#5B4A68', '#3A3B52'], earth: ['#F2A672', '#C97B5C', '#9A5A55'], mark: '#FFF3DC', dim: '#fff' },
  night: { sky: ['#0A1230', '#232C66', '#4F3F86'], far: '#2E3168', near: '#181B42', road: ['#453E78', '#2A2C55', '#1D203F'], earth: ['#5B4784', '#403765', '#2B284C'], mark: '#D9D4F0', dim: '#9297D6' },
};
/**
 * Each entry is left edge, width and roof height, measured down from the top, so a smaller y is a
 * taller tower: [0, 24, 70] on base 130 stands 60 high.
 */
const towers = (list, base) => list.map(([x, w, y]) => `M${x} ${y}h${w}V${base}h${-w}Z`).join('');
/**
 * Both rows run from 0 to 400 with a hole in the middle. FAR is open from 142 to 276 for the gate,
 * NEAR from 172 to 232.
 */
const FAR = [[0, 24, 70], [22, 20, 48], [40, 30, 62], [68, 22, 42], [88, 28, 74], [114, 28, 60], [276, 22, 62], [296, 30, 46], [324, 20, 70], [342, 32, 54], [372, 28, 68]], NEAR = [[0, 36, 56], [36, 32, 50], [68, 40, 64], [106, 34, 58], [138, 34, 68], [232, 36, 66], [268, 38, 58], [304, 32, 50], [334, 38, 60], [370, 30, 54]];
const GATE = 'M158 66h84v64h-24V100q0-12-18-12t-18 12v30h-24ZM162 54h76v14h-76ZM184 56q0-16 16-20q16 4 16 20ZM198.5 28h3v12h-3Z' + [150, 238].map((x) => `M${x} 22h12v108h-12ZM${x - 3} 40h18v4h-18ZM${x - 3} 62h18v4h-18ZM${x - 3} 86h18v4h-18ZM${x - 1} 24q0-12 7-14q7 2 7 14ZM${x + 5} 2h2v10h-2Z`).join('');
/**
 * Up to three windows a tower, each column 8 lower than the last. The remainder of 4 leaves some
 * dark without chance, so a redraw is identical: for the first tower with n 2 it gives 2, 3, 0,
 * and the third stays dark. n also picks the lowest row allowed, 78 for the near roofs.
 */
const panes = (list, n, h) => list.map(([x, w, y], i) => each(3, (k) => (i * 7 + k * 5 + n) % 4 && y + 7 + (i * 3 + k) % 3 * 8 < (n === 2 ? 78 : 118) ? `M${x + 5 + k * (w - 12) / 2} ${y + 7 + (i * 3 + k) % 3 * 8}h3.5v${h}h-3.5Z` : '')).join('');
/**
 * The towers are joined into one path before the opacity, so overlapping neighbours do not show
 * darker seams. The gate's windows light up in the evening, the towers' at night.
 */
const far = (t) => () => fill(towers(FAR, 130) + 'M50 54h14v10h-14ZM356 40h2v16h-2ZM78 28h2v16h-2Z', TOD[t].far, 'opacity=".75"') + fill(GATE, TOD[t].far) + (t === 'day' ? '' : fill([168, 182, 196, 210, 224].map((x) => `M${x} 66v-5q4-5 8 0v5Z`).join(''), '#FFE08A') + (t === 'night' ? fill(panes(FAR, 1, 4), '#FFD37A', 'opacity=".5"') : ''));
/**
 * Even towers get a mast with a crossbar, odd ones a box on the roof. The strip from y 76 and the
 * round shapes close the hole between the towers.
 */
const near = (t) => () => fill(towers(NEAR, 90) + NEAR.map(([x, w, y], i) => i % 2 ? `M${x + w * .55} ${y - 7}h${w * .3}v8h${-w * .3}Z` : `M${x + 8} ${y - 9}h1.5v9h-1.5ZM${x + 4} ${y - 8}h10v1.3h-10Z`).join('') + 'M0 76H400V90H0Z', TOD[t].near) + fill([60, 104, 172, 188, 206, 226, 300].map((x, i) => O(x, 70 + i % 3 * 3, 13)).join(''), TOD[t].near) + (t === 'day' ? fill(panes(NEAR, 2, 5), '#9BDAFF', 'opacity=".35"') : fill(panes(NEAR, 2, 5), '#FFD889'));
/**
 * Drawn round its own middle, then moved to 14, 18: the tail ends at 50 + 18 = 68, just inside the
 * grid of 70.
 */
const kite = (a, b) => () => g('translate(14 18)', fill('M0-14 11 0 0 16-11 0Z', a) + fill('M0-14 11 0H-11Z', b) + `<path d="M0-14 11 0 0 16-11 0Z" fill="none" stroke="${INK}" stroke-width="2.2" stroke-linejoin="round"/><path d="M0 16q6 10-2 18t0 16" fill="none" stroke="#fff" stroke-width="1.6" opacity=".8"/>`);
/**
 * The foot is given because thing would otherwise set it 2 above the bottom edge.
 */
export const SKYLINES = Object.fromEntries(HOURS.flatMap((t) => [[`far-${t}`, [`Far city, ${t}`, thing(400, 130, far(t), { foot: [200, 130] })]], [`near-${t}`, [`Near roofs, ${t}`, thing(400, 90, near(t), { foot: [200, 90] })]]]));
export const SKY = { kite: ['Kite', thing(28, 70, kite('#FFC21A', '#F54C9B'))], kite2: ['Kite, further', thing(28, 70, kite('#41A615', '#fff'))], cloud: ['Cloud', thing(120, 40, () => fill('M4 38q2-16 22-14Q34 6 56 10Q74-4 88 14q22-4 28 24Z', '#fff'))] };
