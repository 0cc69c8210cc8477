/** The drawing hand: one ink outline round flat colours, written as SVG text. */

export const INK = '#0E1A1F';
export const WHITE = '#FFFFFF';

type Place = { turn?: number; sx?: number; sy?: number };

export const at = (x: number, y: number, inside: string, { turn = 0, sx = 1, sy = sx }: Place = {}) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${sx !== 1 || sy !== 1 ? ` scale(${sx} ${sy})` : ''}">${inside}</g>`;

export const fill = (d: string, colour: string, more = '') => `<path d="${d}" fill="${colour}" ${more}/>`;

export const line = (d: string, width: number, colour = INK, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const oval = (x: number, y: number, rx: number, ry: number, colour: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${colour}" ${more}/>`;

/** A circle as path data. */
export const disc = (x: number, y: number, r: number) => `M ${x - r},${y} a ${r},${r} 0 1 0 ${2 * r},0 a ${r},${r} 0 1 0 ${-2 * r},0 Z`;

type Fade = { from: [x: number, y: number, colour: string]; to: [x: number, y: number, colour: string]; start?: number };

export const fade = (id: string, { from: [x1, y1, first], to: [x2, y2, last], start = 0 }: Fade) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">` +
  `<stop offset="${start}" stop-color="${first}"/><stop offset="1" stop-color="${last}"/></linearGradient>`;

let names = 0;
/** Gradients of all pictures on one sheet need names of their own. */
export const freshId = () => `q${++names}`;

/** An area, or with `w` a rod of that width; `cut` leaves its start open, like a shoulder. */
export type Part = { d: string; c: string; w?: number; cut?: boolean };

let edge = 5;
/** Draws a picture whose outlines are `width` thick. */
export function outlined(width: number, draw: () => string): string {
  const before = edge;
  edge = width;
  try {
    return draw();
  } finally {
    edge = before;
  }
}

export const inkOf = ({ d, w, cut }: Omit<Part, 'c'>, outline = edge) =>
  w
    ? `<path d="${d}" fill="none" stroke="${INK}" stroke-width="${w + 2 * outline}" stroke-linecap="${cut ? 'butt' : 'round'}" stroke-linejoin="round"/>`
    : `<path d="${d}" fill="${INK}" stroke="${INK}" stroke-width="${2 * outline}" stroke-linejoin="round"/>`;
export const colourOf = ({ d, c, w }: Part) => (w ? line(d, w, c) : fill(d, c));

/** Parts that are one thing share one outline: all of them fat in ink first, then all in their colours. */
export const solid = (parts: Part[], outline?: number) => parts.map((p) => inkOf(p, outline)).join('') + parts.map(colourOf).join('');

type Box = [x: number, y: number, w: number, h: number];
export const svg = (inside: string, width: number, [x, y, w, h]: Box) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${Math.round((width * h) / w)}" viewBox="${x} ${y} ${w} ${h}">${inside}</svg>`;

/** A picture of the given height in the middle of an empty square. */
export const centred = (picture: string, height: number, square: number) => {
  const placed = picture.replace(/width="[^"]*" height="[^"]*"/, `x="0" y="${(square - height) / 2}" width="${square}" height="${height}"`);
  return svg(placed, square, [0, 0, square, square]);
};

export const onGround = (picture: string, size: number, colour: string) =>
  svg(`<rect width="${size}" height="${size}" fill="${colour}"/>${picture}`, size, [0, 0, size, size]);
