/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// The jar's drawings are lists of steps.
// A step is a path with a fill or a line; `in` holds further steps, moved by `at` or cut to the outline `clip`.
import { O, RR } from '../pen.mjs';

export { O, RR };
export const INK = '#0E1A1F', BROWN = '#43210F', WHITE = '#FFFFFF';
export const fill = (d, colour, o = 1) => ({ d, fill: colour, o });
export const line = (d, colour, w, o = 1, dash) => ({ d, line: colour, w, o, dash });
export const dot = (x, y, r, colour, o) => fill(O(x, y, r), colour, o);
/** Steps moved to x, y, then turned by degrees, then scaled. */
export const put = (x, y, k, steps, turn = 0, ky = k) => ({ at: [x, y, turn, k, ky], in: steps });
export const clip = (d, steps) => ({ clip: d, in: steps });
export const fade = (o, steps) => ({ o, in: steps });
/** The recipe of the tiles: the light colour slides up and left, what it uncovers is the shade, ink goes round it. */
export const solid = (d, base, deep = base, { w = 3, off = [-4, -4.5], inside = [], ink = INK, lift = 0 } = {}) => [
  ...(lift ? [put(lift * .75, lift, 1, [fill(d, ink), line(d, ink, w)])] : []),
  clip(d, [fill(d, deep), put(off[0], off[1], 1, [fill(d, base)]), ...inside]),
  ...(w ? [line(d, ink, w)] : []),
];

let clips = 0;
export const svg = (steps) => steps.flat(9).filter(Boolean).map((s) => {
  const o = s.o === undefined || s.o === 1 ? '' : ` opacity="${s.o}"`;
  if (s.in) {
    const inside = svg(s.in);
    if (s.clip) { const id = `cut${++clips}`; return `<clipPath id="${id}"><path d="${s.clip}"/></clipPath><g clip-path="url(#${id})"${o}>${inside}</g>`; }
    const [x, y, turn, k, ky] = s.at ?? [0, 0, 0, 1, 1];
    return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${k} ${ky})"${o}>${inside}</g>`;
  }
  if (s.text) return `<text x="${s.x}" y="${s.y}" font-family="${s.font}" font-size="${s.size}" text-anchor="${s.anchor ?? 'middle'}" fill="${s.fill}"${s.line ? ` stroke="${s.line}" stroke-width="${s.w}" stroke-linejoin="round" paint-order="stroke"` : ''}${o}>${s.text}</text>`;
  return s.fill ? `<path d="${s.d}" fill="${s.fill}"${o}/>`
    : `<path d="${s.d}" fill="none" stroke="${s.line}" stroke-width="${s.w}" stroke-linecap="${s.cap ?? 'round'}" stroke-linejoin="round"${s.dash ? ` stroke-dasharray="${s.dash}"` : ''}${o}/>`;
}).join('');
