/*
 * Builds the scenery behind the town's pictures as strings of SVG markup, which the caller places
 * inside its own svg element. Sizes and positions are in the units of that picture. An hour picks
 * its colours from shared tables, so sky, roofs and lit windows agree. Nothing is random: shapes
 * come from counters and arguments, so a clip can redraw the same town for every frame.
 */
import { C } from '@/ui/tokens';

export type Hour = 'sunset' | 'day' | 'night' | 'morning';

/**
 * From top to bottom, set at 0, 45 and 85 percent of the height. The middle colour also fills the
 * panes of `window_`.
 */
const SKIES: Record<Hour, [string, string, string]> = {
  sunset: ['#35276A', '#B8407E', '#FFA552'],
  day: ['#4DB4F5', '#A8DEFF', '#E8F7FF'],
  night: ['#10163A', '#2B2F6B', '#63408F'],
  morning: ['#FFB36B', '#FFD9A0', '#FFF1D6'],
};
const TOWNS: Record<Hour, string> = { sunset: '#5B2A68', day: '#7CC1E8', night: '#1B2150', morning: '#F0A873' };
const LIGHTS: Record<Hour, string> = { sunset: '#FFC96B', day: '#D8F1FF', night: '#FFD98A', morning: '#FFE9C2' };

/**
 * The gradient's id is fixed, so a picture should hold one sky.
 */
export const sky = (hour: Hour, w: number, h: number) =>
  `<defs><linearGradient id="sky" x2="0" y2="1">${SKIES[hour].map((colour, i) => `<stop offset="${[0, 0.45, 0.85][i]}" stop-color="${colour}"/>`).join('')}</linearGradient></defs><path fill="url(#sky)" d="M0 0h${w}v${h}H0Z"/>`;

/**
 * The night moon is a crescent made by laying a second circle over the first. That circle has the
 * middle colour of the night sky, so the two must change together.
 */
export const sun = (x: number, y: number, r: number, hour: Hour) =>
  hour === 'night'
    ? `<circle cx="${x}" cy="${y}" r="${r * 0.7}" fill="#FFF3D0"/><circle cx="${x + r * 0.3}" cy="${y - r * 0.2}" r="${r * 0.55}" fill="#2B2F6B"/>`
    : `<circle cx="${x}" cy="${y}" r="${r}" fill="${hour === 'day' ? '#FFE35C' : '#FFE08A'}"/>`;

/** Roofs and lit windows along the horizon. */
export function skyline(hour: Hour, w: number, ground: number): string {
  let roofs = '';
  let windows = '';
  for (let x = 0, i = 0; x < w; i += 1) {
    // The remainders make widths of 22 to 42 and heights of 26 to 73 that look irregular but
    // repeat exactly: the first three houses are 22 by 26, 35 by 55 and 27 by 36.
    const width = 22 + ((i * 13) % 21);
    const height = 26 + ((i * 29) % 48);
    roofs += `M${x} ${ground}v${-height}h${width}v${height}Z`;
    // The third window ends 31 below the roof, so on the lowest houses it passes the ground line;
    // a foreground drawn afterwards covers that.
    for (let k = 0; k < 3; k += 1) windows += `M${x + 5 + ((k * 7) % (width - 8))} ${ground - height + 8 + k * 9}h4v5h-4Z`;
    // A gap of 9 follows the first house and then every third one; the others touch.
    x += width + (i % 3 ? 0 : 9);
  }
  return `<path fill="${TOWNS[hour]}" d="${roofs}"/><path fill="${LIGHTS[hour]}" d="${windows}"/>`;
}

export interface Wall {
  wall: string;
  floor: string;
  trim: string;
}
export const WALLS: Wall[] = [
  { wall: '#FFD98F', floor: '#B7623E', trim: '#F2B957' },
  { wall: '#BFE3F7', floor: '#7A5AA8', trim: '#93CBEB' },
  { wall: '#F7C2D4', floor: '#8C4A63', trim: '#EE9DBA' },
  { wall: '#C9EBC0', floor: '#8A5A3A', trim: '#A2D693' },
  { wall: '#D8CBF7', floor: '#4E3A7A', trim: '#BBA6EE' },
  { wall: '#2B3350', floor: '#171C33', trim: '#3B4670' },
];

export const room = ({ wall, floor, trim }: Wall, w: number, h: number, ground = h * 0.76) =>
  `<path fill="${wall}" d="M0 0h${w}v${h}H0Z"/><path fill="${floor}" d="M0 ${ground}h${w}v${h}H0Z"/><path fill="${trim}" d="M0 ${ground - 6}h${w}v6H0Z"/>`;

/**
 * The position and size are those of the pane; the white frame reaches 4 further on each side.
 */
export const window_ = (x: number, y: number, w: number, h: number, hour: Hour) =>
  `<path fill="#fff" d="M${x - 4} ${y - 4}h${w + 8}v${h + 8}h${-w - 8}Z"/><path fill="${SKIES[hour][1]}" d="M${x} ${y}h${w}v${h}h${-w}Z"/><circle cx="${x + w * 0.7}" cy="${y + h * 0.35}" r="${w * 0.13}" fill="#FFF1C2"/><path stroke="#fff" stroke-width="3" d="M${x + w / 2} ${y}v${h}M${x} ${y + h / 2}h${w}"/>`;

/**
 * The x in the id gives lamps at different places their own gradient. Lamps at the same x share an
 * id, but their gradients are identical.
 */
export const lamp = (x: number, y: number, r: number) =>
  `<defs><radialGradient id="lamp${x}"><stop stop-color="#FFF1B8" stop-opacity=".85"/><stop offset="1" stop-color="#FFD25A" stop-opacity="0"/></radialGradient></defs><circle cx="${x}" cy="${y}" r="${r}" fill="url(#lamp${x})"/>`;

export const dots = (w: number, h: number, colour: string = C.yellow) => {
  let all = '';
  for (let y = 0, row = 0; y < h + 12; y += 11, row += 1)
    for (let x = row % 2 ? 6.5 : 0; x < w + 12; x += 13) {
      // Dots shrink with distance from a point in the middle, 60 percent down. At 360 by 640 the
      // radius is 5.4 there and about 2 in the top left corner; 0.6 or less is not drawn.
      const r = 5.4 * (1 - Math.hypot(x - w / 2, y - h * 0.6) / (h * 1.05));
      if (r > 0.6) all += `<circle cx="${x}" cy="${y}" r="${r.toFixed(1)}"/>`;
    }
  return `<g fill="${colour}">${all}</g>`;
};
