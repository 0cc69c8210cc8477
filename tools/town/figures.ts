/*
 * Turns small numbers and positions into SVG markup for people and props. A number becomes a
 * `Look` in `lookOf`, `head` draws that look round a local origin, and `bust` sets the head above
 * a neck and shirt. The prop helpers draw their shapes near the origin and move them into place
 * with a transform. The drawing helpers return plain strings and keep no state, so callers can
 * nest them inside one SVG. Later markup paints over earlier markup, so the order of the pieces
 * within a string matters.
 */
import { C } from '@/ui/tokens';

/** People and things of the town's photos: flat fills, lit from the upper left. */

export const INK = C.ink;
export const CREAM = '#FFF4E0';
/**
 * The five skins are stepped through by 3 and the eight shirts by 5, so `lookOf` reaches every
 * entry before it repeats. Changing the length or order of a list turns existing numbers into
 * different people.
 */
const SKINS = ['#D9A070', '#A96A40', '#8A5431', '#C98B5E', '#6F4228'] as const;
const HAIRS = ['#17110F', '#2A1712', '#3A1D14'] as const;
const SHIRTS = [C.blue, '#FFB01F', '#E0327C', C.green, C.purple, '#E5322D', '#1E7F74', CREAM] as const;

type Hair = 'crop' | 'bun' | 'long' | 'curls' | 'cap';
/**
 * `lookOf` picks from this list by position, and both hair tables in `head` need an entry for each
 * style.
 */
const HAIR_STYLES: Hair[] = ['crop', 'bun', 'long', 'curls', 'cap'];
export type Face = 'none' | 'happy' | 'flat' | 'asleep' | 'shocked' | 'smirk';

export interface Look {
  skin: string;
  hair: Hair;
  hairColour: string;
  shirt: string;
}

/** The same number gives the same person. */
export function lookOf(n: number, more: Partial<Look> = {}): Look {
  // `n` must be a whole number from 0 up, since a negative remainder would index nothing. For 4,
  // skin is 12 % 5 = 2, hair (8 + 1) % 5 = 4, the cap, hair colour 4 % 3 = 1 and shirt 21 % 8 = 5.
  // `more` is spread last, so its fields win.
  return {
    skin: SKINS[(n * 3) % SKINS.length]!,
    hair: HAIR_STYLES[(n * 2 + (n >> 2)) % HAIR_STYLES.length]!,
    hairColour: HAIRS[n % HAIRS.length]!,
    shirt: SHIRTS[(n * 5 + 1) % SHIRTS.length]!,
    ...more,
  };
}

/**
 * Drawn in the head's own coordinates, where y grows downward, so these sit below the eyes.
 */
const MOUTHS: Record<Face, string> = {
  none: '',
  happy: '<path d="M-5 5q5 6 10 0" fill="none" stroke="#0E1A1F" stroke-width="1.8" stroke-linecap="round"/>',
  flat: '<path d="M-4 7h8" stroke="#0E1A1F" stroke-width="1.8" stroke-linecap="round"/>',
  asleep: '<ellipse cy="7" rx="2.4" ry="1.8" fill="#0E1A1F"/>',
  shocked: '<ellipse cy="8" rx="3" ry="4" fill="#0E1A1F"/>',
  smirk: '<path d="M-4 7q5 1 8-3" fill="none" stroke="#0E1A1F" stroke-width="1.8" stroke-linecap="round"/>',
};

/** A head round its own middle, 28 wide. */
export function head({ skin, hair, hairColour }: Look, face: Face = 'none'): string {
  // With `none` both eyes and mouth are empty, which leaves a blank face. A shocked face differs
  // from the other open-eyed ones by its radius, 2.2 against 1.7.
  const eyes =
    face === 'none'
      ? ''
      : face === 'asleep'
        ? '<path d="M-7 0q2 2 4 0M3 0q2 2 4 0" fill="none" stroke="#0E1A1F" stroke-width="1.6" stroke-linecap="round"/>'
        : `<circle cx="-5" cy="-1" r="${face === 'shocked' ? 2.2 : 1.7}" fill="#0E1A1F"/><circle cx="5" cy="-1" r="${face === 'shocked' ? 2.2 : 1.7}" fill="#0E1A1F"/>`;
  // Goes under the face circle, so only what reaches past radius 14 shows: the bun is centred 19
  // up with radius 7 and sticks out by 12.
  const back = { crop: '', cap: '', bun: '<circle cy="-19" r="7"/>', long: '<path d="M-16 18V-2C-16-14-8-18 0-18s16 4 16 16v20Z"/>', curls: '<circle cx="-12" cy="-6" r="7"/><circle cx="12" cy="-6" r="7"/>' }[hair];
  // Goes over the face circle to form the hairline, and before the eyes so that it can't hide
  // them.
  const front = {
    crop: '<path d="M-15-1c-3-15 7-19 16-18 9-1 17 5 13 18l-7-8H-8Z"/>',
    bun: '<path d="M-15 0c-3-14 6-18 15-18s18 4 15 18l-8-9H-7Z"/>',
    long: '<path d="M-15 2c-2-14 5-20 15-20s17 6 15 20C9-1 3-6-1-10-4-4-9 0-15 2Z"/>',
    curls: '<path d="M-15-2c0-8 4-12 8-12 1-5 9-6 12-3 6-1 10 5 10 15l-7-5-7 1-7-2Z"/>',
    cap: '',
  }[hair];
  // Kept apart from the hair groups because it has its own two reds instead of `hairColour`.
  const cap = hair === 'cap' ? `<path fill="${C.red}" d="M-15-4c0-11 7-15 15-15s15 4 15 15Z"/><path fill="${C.redDark}" d="M6-6h17c2 0 2 4 0 4H4Z"/>` : '';
  return `<g fill="${hairColour}">${back}</g><circle r="14" fill="${skin}"/><g fill="${hairColour}">${front}</g>${cap}${eyes}${MOUTHS[face]}`;
}

/** Head and shoulders; `x`, `y` is where the chest ends. */
export const bust = (x: number, y: number, look: Look, face: Face = 'none', scale = 1): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><path fill="${look.skin}" d="M-5-44H5v12H-5Z"/><path fill="${look.shirt}" d="M-22 0c0-27 7-38 22-38S22-27 22 0Z"/><g transform="translate(0 -53)">${head(look, face)}</g></g>`;

/**
 * `path` is in the caller's coordinates, and the limb is a thick stroke with round ends, so `fill`
 * must stay off or a bent arm would fill in.
 */
export const arm = (path: string, skin: string, width = 7) =>
  `<path d="${path}" fill="none" stroke="${skin}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * `y` is the baseline, and the turn is about the anchor point itself, so tilting text doesn't move
 * it. A bare ampersand would be invalid in XML, hence the replacement.
 */
export const words = (x: number, y: number, text: string, size: number, { fill = INK, anchor = 'middle', turn = 0, display = false } = {}): string =>
  `<text x="${x}" y="${y}" font-family="${display ? 'Bricolage Grotesque' : 'Figtree'}" font-weight="800" font-size="${size}" text-anchor="${anchor}" fill="${fill}" transform="rotate(${turn} ${x} ${y})">${text.replace(/&/g, '&amp;')}</text>`;

export const phone = (x: number, y: number, turn = 0, scale = 1, screen = '#9FE0FF') =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})"><rect x="-6" y="-10" width="12" height="20" rx="2.5" fill="${INK}"/><rect x="-4.5" y="-8" width="9" height="15" rx="1" fill="${screen}"/></g>`;

/**
 * `y` is the bottom of the glass, so it can be set straight on a table's height; the rim is 13
 * units higher before scaling.
 */
export const glass = (x: number, y: number, scale = 1) =>
  `<path transform="translate(${x} ${y}) scale(${scale})" fill="#E9A95C" stroke="#fff" stroke-opacity=".8" stroke-width="1.5" d="M-5-13H5L4 0h-8Z"/>`;

export const steam = (x: number, y: number, scale = 1) =>
  `<path transform="translate(${x} ${y}) scale(${scale})" d="M-4 0q-5-6 0-12M5 0Q0-6 5-12" fill="none" stroke="#fff" stroke-width="2" opacity=".6" stroke-linecap="round"/>`;

export const samosa = (x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><path fill="#D98B2B" d="M0-16 15 2c2 4-1 6-5 6h-20c-4 0-7-2-5-6Z"/><path fill="#F0AE4E" d="M0-16 4 2c0 4-3 6-6 6h-8c-4 0-7-2-5-6Z"/></g>`;

export const momo = (x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><path fill="#FFF3DC" d="M-15 6c0-14 8-18 15-18S15-8 15 6c0 5-30 5-30 0Z"/><path d="M0-12-6 2M0-12 0 3M0-12 6 2M0-12-11 3M0-12 11 3" stroke="#E2C9A0" stroke-width="1.6" stroke-linecap="round"/></g>`;

/**
 * `y` is the height of the axles, not the road: the wheels reach 8 units lower, times the scale.
 */
export function auto(x: number, y: number, scale = 1, slogan = ''): string {
  return `<g transform="translate(${x} ${y}) scale(${scale})"><circle cx="-22" cy="0" r="8" fill="#20272B"/><circle cx="24" cy="0" r="8" fill="#20272B"/><circle cx="-22" cy="0" r="3" fill="#8A979C"/><circle cx="24" cy="0" r="3" fill="#8A979C"/><path fill="${C.green}" d="M-36-24h70l4 22h-76Z"/><path fill="${C.yellow}" d="M-30-24c0-22 9-30 26-30h20c9 0 13 12 15 30Z"/><path fill="#CFEFFF" d="M8-46h10c5 4 7 12 8 20H8Z"/><path fill="#263138" d="M-22-28c0-11 4-16 11-18h10v18Z"/><circle cx="35" cy="-14" r="3.5" fill="#FFF3B8"/>${slogan ? words(-3, -9, slogan, 10, { fill: '#fff' }) : ''}</g>`;
}

/**
 * Shares the axle origin of `auto`, so both can stand in one row at the same `y`. The circles
 * leave out `cy`, which SVG takes as 0.
 */
export function car(x: number, y: number, colour: string, scale = 1): string {
  return `<g transform="translate(${x} ${y}) scale(${scale})"><circle cx="-20" r="7" fill="#20272B"/><circle cx="20" r="7" fill="#20272B"/><path fill="${colour}" d="M-36-3c0-12 2-15 10-16l8-13c2-3 4-4 7-4H8c4 0 6 2 8 4l9 13c8 1 11 4 11 16Z"/><path fill="#CFEFFF" d="m-16-20 6-10c1-1 2-2 4-2h5v12ZM3-32h5c2 0 3 1 4 2l7 10H3Z"/></g>`;
}
