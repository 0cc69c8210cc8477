import { hexRgb, type Rgb } from '@/core/hexRgb';
import { contrast } from '@/ui/theme/contrast';

/** Colour sums for texts such as "#RRGGBB" and "rgba(r, g, b, a)". What they give is "#RRGGBB". */

const READABLE = 4.5;
const STEPS = 20;
const INKS = ['#FFFFFF', '#111111', '#000000'] as const;
const GREY: Rgb = [128, 128, 128];

const HEX = /^#[0-9a-f]{6}$/i;
const RGB = /rgba?\(\s*([\d.]+)\s*,\s*([\d.]+)\s*,\s*([\d.]+)\s*(?:,\s*([\d.]+)\s*)?\)/i;

/** A colour as it looks on top of the base. */
function rgbOf(colour: string, base: string): Rgb {
  if (HEX.test(colour)) return hexRgb(colour);
  const behind = HEX.test(base) ? hexRgb(base) : GREY;
  const match = RGB.exec(colour);
  if (!match) return behind;
  const alpha = match[4] === undefined ? 1 : Number(match[4]);
  return behind.map((under, i) => Number(match[i + 1]) * alpha + under * (1 - alpha)) as unknown as Rgb;
}

const hexOf = (rgb: Rgb): string =>
  `#${rgb.map((value) => Math.round(Math.min(255, Math.max(0, value))).toString(16).padStart(2, '0')).join('')}`.toUpperCase(); // prettier-ignore

/** The colour a fraction `t` of the way from `a` to `b`. */
export function mixHex(a: string, b: string, t: number, base = '#FFFFFF'): string {
  const [from, to] = [rgbOf(a, base), rgbOf(b, base)];
  return hexOf(from.map((value, i) => value + (to[i]! - value) * t) as unknown as Rgb);
}

/** White, or black where that reads better. */
export function onColor(bg: string): string {
  const [white, nearBlack, black] = INKS;
  if (contrast(white, bg) >= contrast(nearBlack, bg)) return white;
  return contrast(nearBlack, bg) >= READABLE ? nearBlack : black;
}

/** Pushes a colour towards black or white until it can be read. */
export function ensureContrast(fg: string, bg: string, min = READABLE): string {
  const target = onColor(bg);
  for (let step = 0; step <= STEPS; step += 1) {
    const candidate = mixHex(fg, target, step / STEPS, bg);
    if (contrast(candidate, bg) >= min) return candidate;
  }
  return target;
}

/** The best to read of the candidates, white and black; of equals the first. */
export function pickInk(bg: string, candidates: readonly string[]): string {
  const inks = [...candidates, ...INKS].map((ink) => mixHex(ink, ink, 0, bg));
  return inks.reduce((best, ink) => (contrast(ink, bg) > contrast(best, bg) ? ink : best));
}
