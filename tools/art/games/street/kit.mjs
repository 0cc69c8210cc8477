/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// What every sprite of the two runners is made with.
import { INK } from '../../svg';
import { O, RR, fill, line, solid } from '../pen.mjs';
import { GLYPHS } from './letters.mjs';

/** A sprite. w x h: its grid; nothing is painted outside. foot: the point that stands on the road.
 *  k: size in the world, 100 grid units x k being one lane. shadow: half its width on the ground, drawn apart so that things can jump.
 *  glow: what shines in the dark, laid over the dimmed picture. hero: keeps most of its colour at night. */
export const thing = (w, h, paint, { foot = [w / 2, h - 2], k = 1, shadow = w * .45, glow, hero } = {}) => ({ w, h, foot, k, shadow, paint, glow, hero });
export const g = (t, s) => `<g transform="${t}">${s}</g>`;
export const inked = (d, c, w = 2.4, more = '') => fill(d, c, `stroke="${INK}" stroke-width="${w}" stroke-linejoin="round" ${more}`);
export const rod = (d, c, w, e = 2.6) => line(d, INK, w + 2 * e) + line(d, c, w);
export const each = (n, f) => [...Array(n)].map((_, i) => f(i)).join('');
export const shades = { red: ['#F3413F', '#B31218'], orange: ['#F58A1E', '#B94C05'], yellow: ['#FFC21A', '#E58E00'], green: ['#48B31A', '#2A7F08'], blue: ['#3FA4F5', '#176BB8'], purple: ['#9D71E0', '#692FB9'], pink: ['#F9689F', '#C92D6E'],
  white: ['#fff', '#D4DEE6'], steel: ['#DCE5EC', '#94A6B4'], iron: ['#66737F', '#39404F'], tyre: ['#3A4550', '#1C242A'], wood: ['#B5783F', '#7A4A20'], cream: ['#FFF1DF', '#E0BE8E'], leaf: ['#3A9413', '#246507'] };

/** The outline of a word whose middle is x and whose baseline is y. jig: how unsteady the brush was. fit: widest it may be. */
export const word = (text, x, y, size, { font = 'B', fit = Infinity, jig = 0, gap = 0, arc = 0 } = {}) => {
  const wide = [...text].reduce((n, c) => n + (c === ' ' ? 26 : GLYPHS[font][c][0]) + gap, -gap), k = Math.min(size / 100, fit / wide);
  let at = -wide / 2;
  return [...text].map((c, i) => {
    if (c === ' ') { at += 26 + gap; return ''; }
    const [step, d] = GLYPHS[font][c], mid = at + step / 2, turn = (jig * [-2.5, 2, -1, 3, -2][i % 5] + arc * mid / wide) * Math.PI / 180, cos = Math.cos(turn) * k, sin = Math.sin(turn) * k;
    const down = (jig * [1.6, -1.4, .6, -2, 1][i % 5] * 1.2 + arc * .9 * (mid / wide) ** 2) * k;
    at += step + gap;
    return d.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, a, b) => `${(x + mid * k + (a - step / 2) * cos - b * sin).toFixed(1)} ${(y + down + (a - step / 2) * sin + b * cos).toFixed(1)}`);
  }).join('');
};
/** Sign painter's letters: two colours and a shadow that falls to the right. */
export const painted = (text, x, y, size, c, { deep = c, drop = INK, by = size * .09, ...more } = {}) => {
  const d = word(text, x, y, size, { jig: 1, ...more });
  return `${drop ? fill(d, drop, `transform="translate(${by} ${by})"`) : ''}${deep === c ? fill(d, c) : solid(d, c, c, { w: 0, inside: fill(`M${x - 99} ${y - size * .3}h198v${size}h-198Z`, deep) })}`;
};
export const plain = (text, x, y, size, c, more) => fill(word(text, x, y, size, { font: 'F', ...more }), c);
export const star = (x, y, r, k = .48) => `M${each(10, (i) => { const a = i * Math.PI / 5 - Math.PI / 2, q = i % 2 ? r * k : r; return `${i ? 'L' : ''}${(x + q * Math.cos(a)).toFixed(1)} ${(y + q * Math.sin(a)).toFixed(1)}`; })}Z`;
export const flags = (x, y, n, w, h, colours) => each(n, (i) => fill(`M${(x + i * w).toFixed(1)} ${y}h${w}l${-w / 2} ${h}Z`, colours[i % colours.length]));
export { INK, O, RR, fill, line, solid };
