/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// The hand that draws the games: solid() gives a shape its thickness, its shade and its ink line, always lit
// from the upper left. Tiles are drawn on a 100 grid and stand on the ground at y 88.
import { FACES } from '../mascot/cast';
import { drawFace } from '../mascot/scenes';
import { INK } from '../svg';

export { INK };
export const RR = (x, y, w, h, r) => `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}Z`;
export const O = (x, y, a, b = a) => `M${x - a} ${y}a${a} ${b} 0 1 0 ${2 * a} 0a${a} ${b} 0 1 0 ${-2 * a} 0Z`;
let n = 0;
/** d: outline. base: lit colour, deep: the same thing in its own shade. lift: how far it stands off the tile. */
export const solid = (d, base, deep = base, { w = 3, lift = 0, off = [-4, -4.5], inside = '', ink = INK } = {}) => {
  const id = `s${++n}`;
  return `${lift ? `<path d="${d}" transform="translate(${lift * .75} ${lift})" fill="${ink}" stroke="${ink}" stroke-width="${w}" stroke-linejoin="round"/>` : ''}<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})"><path d="${d}" fill="${deep}"/><path d="${d}" fill="${base}" transform="translate(${off})"/>${inside}</g>${w ? `<path d="${d}" fill="none" stroke="${ink}" stroke-width="${w}" stroke-linejoin="round"/>` : ''}`;
};
export const line = (d, c = INK, w = 3, more = '') => `<path d="${d}" fill="none" stroke="${c}" stroke-width="${w}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const fill = (d, c, more = '') => `<path d="${d}" fill="${c}" ${more}/>`;
export const rod = (d, c, w, edge = 3) => { const s = (k, v) => `<path d="${d}" fill="none" stroke="${k}" stroke-width="${v}" stroke-linecap="round" stroke-linejoin="round"/>`; return s(INK, w + 2 * edge) + s(c, w); };
export const spark = (x, y, r, c = '#fff') => fill(`M${x} ${y - r}q${r * .16} ${r * .84} ${r} ${r}q${-r * .84} ${r * .16} ${-r} ${r}q${-r * .16} ${-r * .84} ${-r} ${-r}q${r * .84} ${-r * .16} ${r} ${-r}Z`, c);
export const shine = (d, w = 3.5, o = .85) => line(d, '#fff', w, `opacity="${o}"`);
export const g = (t, s) => `<g transform="${t}">${s}</g>`;
const put = (markup, x, y, size) => markup.replace(/width="[^"]*" height="[^"]*"/, `x="${x}" y="${y}" width="${size}" height="${size}"`);
export const label = (x, y, s, t, c = INK, f = 'F9', more = '') => `<text x="${x}" y="${y}" font-family="${f}" font-size="${s}" text-anchor="middle" fill="${c}" ${more}>${t}</text>`;
export const flame = (face, x, y, size) => put(drawFace(FACES[face], 200), x, y, size);

const EGG = 'M50 14C74 14 88 34 88 58C88 84 74 100 50 100C26 100 12 84 12 58C12 34 26 14 50 14Z';
export const pawnArt = (c, dark, dot = false, sad) => `<ellipse cx="50" cy="107" rx="32" ry="7" opacity=".22"/><path d="${EGG}" transform="translate(0 5)" fill="${dark}" stroke="#000" stroke-width="6"/><path d="${EGG}" fill="${c}" stroke="#000" stroke-width="6"/><ellipse cx="35" cy="32" rx="9" ry="5" fill="#fff" opacity=".55" transform="rotate(-25 35 32)"/>${line(sad ? 'M40 76Q50 68 60 76' : 'M40 70Q50 79 60 70', '#14101C', 5)}${dot ? '<circle cx="50" cy="89.5" r="4.5" fill="#fff" opacity=".85"/>' : ''}<g fill="#14101C"><rect x="31.8" y="43" width="10.2" height="13" rx="5"/><rect x="58" y="43" width="10.2" height="13" rx="5"/></g>`;
const PIPS = { 1: [[1, 1]], 2: [[0, 0], [2, 2]], 3: [[0, 0], [1, 1], [2, 2]], 4: [[0, 0], [2, 0], [0, 2], [2, 2]], 5: [[0, 0], [2, 0], [1, 1], [0, 2], [2, 2]], 6: [[0, 0], [2, 0], [0, 1], [2, 1], [0, 2], [2, 2]] };
export const pips = (v, x, y, step, r, c) => PIPS[v].map(([a, b]) => `<circle cx="${x + a * step}" cy="${y + b * step}" r="${r}" fill="${c}"/>`).join('');
