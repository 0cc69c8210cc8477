import { MARK_RATIO, MASCOT } from '@/art/drawings/brandArt';
import { at, fade, fill, freshId, line, oval, svg } from '../svg';
import { TONES } from './body';
import { FACES, MATCH, SQUAD } from './cast';
import { type HeadLook, type Look, figure, head, tinyHead } from './figure';
import { things } from './things';

/** Looks in their frames: each function gives a whole picture of the given width. */

/** For 32 points and less. */
export const drawTiny = (look: HeadLook, size: number) => svg(tinyHead(look), size, [17, -4, 230, 230]);

export const drawFigure = (look: Look, size: number) => (size <= 32 ? drawTiny(look, size) : svg(figure(look), size, [0, 0, 240, 240]));

export const drawFace = (look: HeadLook, size: number) => (size <= 32 ? drawTiny(look, size) : svg(head(look), size, [18, -3.5, 224, 224]));

export const drawAvatar = (look: HeadLook, size: number) => svg(head({ ...look, bust: true }), size, [6, -2, 228, 228]);

export const drawSquad = (width: number) =>
  svg(SQUAD.map(([look, x, y, scale]) => at(x, y, figure(look), { sx: scale })).join(''), width, [0, 0, 460, 240]);

/** Twice as wide as high, nearly: 144 to 77. */
export const drawMatch = (width: number) =>
  svg(
    MATCH.map(([look, x, y, scale]) => at(x, y, head(look), { sx: scale })).join('') +
      things([['spark', 229, 35, { sx: 1.1 }], ['spark', 201, 15, { sx: 0.6 }]]),
    width,
    [0, 0, 450, (450 * 77) / 144],
  );

/** The emblem has no outline, and its face is cut out, so that it also works in a single colour. */
export function drawMark(height: number): string {
  const [x, y, w, h] = [39, 14, 184, 198];
  const id = freshId();
  const wide = h * MARK_RATIO;
  const face = [
    ...MASCOT.eyes.map((eye) => oval(eye.cx - 1, eye.cy + 1, 14.5, 20, '#000')),
    line('M 98,179 Q 126,198 148,171', 11, '#000'),
    line('M 130,104 Q 146,91 162,104', 11, '#000'),
  ].join('');
  const inside = [
    fade(id, { from: [0, 14, TONES.orange.tip], to: [0, 150, TONES.orange.base] }),
    `<mask id="${id}m" maskUnits="userSpaceOnUse" x="0" y="0" width="240" height="240"><rect width="240" height="240" fill="#fff"/>${face}</mask>`,
    `<g mask="url(#${id}m)">${fill(MASCOT.silhouette, `url(#${id})`)}</g>`,
  ].join('');
  return svg(inside, height * MARK_RATIO, [x - (wide - w) / 2, y, wide, h]);
}

/** Nine square frames in a row: the Play button's mascot at rest, then once round. */
const SPIN = [0, 38, 74, 112, 158, 202, 248, 286, 322];

export function drawSpin(size: number): string {
  const frames = SPIN.map((degrees, i) => {
    const facing = Math.cos((degrees * Math.PI) / 180);
    const look: HeadLook = { ...FACES['03-grinning'], spin: degrees };
    // Seen from the side the quiff points at us, and from behind the other way.
    if (Math.abs(facing) < 0.4) Object.assign(look, { hair: 'candle', tail: false });
    const turnedHead = facing < 0 ? `<g transform="translate(260 0) scale(-1 1)">${head({ ...look, spin: 360 - degrees })}</g>` : head(look);
    return `<svg x="${i * 216}" y="0" width="216" height="216" viewBox="21 3.5 218 218">${turnedHead}</svg>`;
  });
  return svg(frames.join(''), SPIN.length * size, [0, 0, SPIN.length * 216, 216]);
}
