/*
 * Builds the SVG markup of a flame's body from a hair style, a tone and a few pose numbers. Hair
 * and body form one closed outline: the hair path leads from temple to temple and the bowl or the
 * bust closes it, so any two of them fit together. `blown` moves the hair before it joins that
 * outline, and `turned` squeezes what lies on the front or back when the body spins. `body` then
 * stacks the layers from back to front.
 */
import { WHITE, at, fade, fill, inkOf, line } from '../svg';

/** A flame burns from glow (face) through base (body) and deep (underside) to tip (hair, hands, tail). */
export const TONES = {
  orange: { glow: '#FFC93F', base: '#FF9600', deep: '#F47A00', tip: '#FF5320', blush: '#FF7A3D' },
  furious: { glow: '#FFB42E', base: '#FF7414', deep: '#E9500C', tip: '#E2202E', blush: '#FF5A2B' },
  queasy: { glow: '#EADB4C', base: '#F5A50A', deep: '#DB8C00', tip: '#86B820', blush: '#9CC22C' },
  green: { glow: '#D9F27A', base: '#58CC02', deep: '#3FA505', tip: '#0E9F6E', blush: '#9BDB2F' },
  purple: { glow: '#E6CCFF', base: '#A873FF', deep: '#8A4DF0', tip: '#6B2FD6', blush: '#C78BFF' },
  blue: { glow: '#C2ECFF', base: '#35B8F7', deep: '#1593DB', tip: '#1F62D0', blush: '#7DC6F5' },
  pink: { glow: '#FFD0E0', base: '#FF6FA3', deep: '#EE4583', tip: '#C92A78', blush: '#FF93B4' },
  gold: { glow: '#FFF0A8', base: '#FFC21F', deep: '#EFA200', tip: '#FF8A00', blush: '#FFB14A' },
  silver: { glow: '#F6FBFD', base: '#C3D2DB', deep: '#9CB0BC', tip: '#74909F', blush: '#E3B8C6' },
  bronze: { glow: '#FFD9B0', base: '#D98A47', deep: '#B96A2B', tip: '#96491A', blush: '#E9A070' },
};
export type ToneName = keyof typeof TONES;
export type Tone = (typeof TONES)[ToneName];

/** The bowl never changes; a bust runs on below it. */
const BOWL = 'C 183,136 191,150 191,168 C 191,198 158,210 120,210 C 82,210 49,198 49,168 C 49,150 57,136 58,120 Z';
/**
 * Starts where the hair ends, like the bowl, but runs down to y 250. That is past the 240 grid, so
 * the straight lower edge stays out of the picture.
 */
const BUST = 'C 183,136 190,152 192,172 C 194,200 200,226 208,250 L 32,250 C 40,226 46,200 48,172 C 50,152 57,136 58,120 Z';
const CHEST = 'M 39,222 Q 120,250 201,222 L 208,250 L 32,250 Z';
/**
 * A crescent whose outer edge repeats the lower points of `BOWL` in reverse. Change one and the
 * other has to follow, or the shade leaves the outline.
 */
const UNDERSIDE = 'M 49,168 C 49,198 82,210 120,210 C 158,210 191,198 191,168 C 191,162 190,157 189,152 C 188,186 152,201 118,201 C 86,201 58,192 49,168 Z';
const INNER = 'M 128,72 C 130,104 66,100 66,152 C 66,184 92,196 120,196 C 148,196 174,184 174,152 C 174,116 146,108 128,72 Z';
/** Two locks on the back of the head. */
const NAPE = 'M 122,80 C 124,104 88,108 88,144 C 88,160 96,172 104,180 C 105,164 110,156 116,148 C 120,160 124,172 134,182 C 148,168 154,152 152,136 C 150,110 126,104 122,80 Z';
/**
 * Drawn round 0,0, since `body` moves that point to (166,192) and turns the tail there.
 */
const TAIL = 'M 4,-16 C 24,2 38,-2 54,-18 C 58,10 36,30 -14,13 Z';

/** From the left temple (58,120) to the right one (182,120): `d` is the edge, `lick` a lighter strand inside, `shine` the streak. */
const HAIR = {
  quiff: {
    d: 'C 59,104 55,94 42,84 C 58,80 72,86 80,96 C 72,62 88,28 126,18 C 154,11 182,20 192,46 C 178,36 162,38 161,54 C 160,70 181,90 182,120',
    lick: 'M 98,92 C 92,62 110,36 150,32 C 134,42 130,58 138,76 C 124,74 108,80 98,92 Z',
    shine: 'M 89,70 C 92,51 104,37 119,31',
  },
  blaze: {
    d: 'C 54,104 46,88 30,78 C 50,76 64,82 72,91 C 64,68 62,50 66,30 C 84,40 94,52 98,66 C 100,46 110,26 128,13 C 136,32 140,48 140,64 C 150,52 160,43 178,36 C 176,54 174,70 172,82 C 184,76 196,74 210,78 C 194,92 186,104 182,120',
    lick: 'M 90,94 C 84,80 80,66 79,54 C 92,64 100,76 104,88 C 108,70 114,52 124,38 C 130,54 132,70 132,86 C 140,74 150,66 162,58 C 160,74 156,86 150,96 Z',
    shine: '',
  },
  limp: {
    d: 'C 58,104 64,86 82,73 C 104,57 138,52 164,60 C 192,69 208,90 204,116 C 196,104 188,99 178,98 C 180,106 182,112 182,120',
    lick: 'M 110,84 C 128,70 152,68 172,78 C 160,78 152,82 148,90 C 136,84 122,82 110,84 Z',
    shine: 'M 80,90 C 86,80 96,73 108,69',
  },
  spooked: {
    d: 'C 56,106 52,94 57,82 C 44,72 44,58 51,44 C 59,56 62,64 72,72 C 82,60 70,44 85,20 C 99,34 94,50 104,66 C 114,52 106,34 122,12 C 138,30 128,50 138,66 C 148,52 144,38 160,22 C 170,42 162,58 170,72 C 180,66 182,58 191,46 C 200,60 198,74 184,85 C 190,96 184,108 182,120',
    lick: 'M 88,94 C 92,80 84,64 90,48 C 100,64 96,76 106,88 C 114,74 112,58 122,42 C 132,58 126,74 136,88 C 144,76 146,62 156,50 C 160,68 154,82 154,96 Z',
    shine: '',
  },
  candle: {
    d: 'C 59,102 66,90 80,78 C 100,61 122,48 118,12 C 146,26 154,50 162,72 C 174,88 181,102 182,120',
    lick: 'M 96,92 C 112,78 130,66 130,44 C 142,58 142,76 148,92 Z',
    shine: 'M 84,88 C 91,80 99,74 106,66',
  },
  swept: {
    d: 'C 60,104 58,92 50,78 C 62,78 70,82 78,90 C 78,56 106,26 148,25 C 176,25 196,20 214,10 C 213,30 202,44 186,50 C 199,54 211,52 222,46 C 217,67 203,77 186,77 C 192,83 199,85 206,85 C 199,100 186,105 182,120',
    lick: 'M 100,90 C 100,60 128,40 168,36 C 148,48 142,60 146,72 C 128,72 112,78 100,90 Z',
    shine: 'M 90,68 C 96,50 110,39 126,35',
  },
  asking: {
    d: 'C 59,104 66,94 82,88 C 96,84 106,80 108,70 C 110,58 138,54 138,38 C 138,26 116,26 110,42 C 104,46 92,44 84,34 C 90,12 112,2 134,5 C 166,9 178,38 162,58 C 152,70 146,72 148,82 C 168,90 181,102 182,120',
    lick: 'M 118,84 C 120,70 148,62 150,40 C 158,54 140,68 138,86 Z',
    shine: 'M 100,26 C 108,17 120,14 132,16',
  },
  heart: {
    d: 'C 59,104 66,94 84,90 C 94,88 100,86 104,82 C 76,64 66,42 80,24 C 94,8 116,14 122,34 C 130,13 154,8 167,24 C 180,42 168,64 140,82 C 146,88 154,88 160,92 C 174,98 181,106 182,120',
    lick: 'M 122,86 C 106,74 94,62 90,48 C 100,60 114,60 122,50 C 130,60 146,58 154,46 C 150,62 138,74 122,86 Z',
    shine: 'M 84,42 C 85,32 92,26 101,26',
  },
  bun: {
    d: 'C 58,92 74,74 103,68 C 84,54 88,31 110,25 C 116,23 120,19 121,11 C 134,13 140,19 142,26 C 160,36 160,57 139,68 C 168,74 182,92 182,120',
    lick: 'M 106,58 C 98,47 102,36 114,34 C 122,34 130,38 132,45 C 124,45 112,49 106,58 Z M 96,96 C 100,84 112,76 128,76 C 140,78 150,84 154,94 Z',
    shine: 'M 76,92 C 82,84 90,79 99,76',
  },
  crop: {
    d: 'C 56,84 78,46 116,42 C 118,26 130,16 150,12 C 144,26 148,36 158,48 C 180,64 190,94 182,120',
    lick: 'M 92,92 C 96,74 112,62 132,60 C 126,70 126,80 132,90 Z',
    shine: 'M 74,88 C 80,74 90,64 103,58',
  },
  recoil: {
    d: 'C 60,104 62,94 66,86 C 54,87 46,82 40,72 C 51,72 59,70 63,64 C 49,62 38,53 32,38 C 50,43 68,28 96,27 C 134,26 156,52 158,84 C 166,78 176,76 188,80 C 184,92 182,106 182,120',
    lick: 'M 74,50 C 96,42 124,52 140,92 C 122,78 106,76 96,78 C 98,66 88,56 74,50 Z',
    shine: 'M 84,39 C 98,35 112,38 123,45',
  },
};
type HairName = keyof typeof HAIR;

/** Hair is fire: `sway` blows its tips sideways, `grow` makes them burn higher. The temples stay where they are. */
const blown = (path: string, sway: number, grow: number) =>
  path.replace(/(-?[\d.]+),(-?[\d.]+)/g, (_, x: string, y: string) => {
    // Height above the temples in units of 100: 0 at y 120 and 1 at y 20. Points below y 120 are
    // held at 0, because a negative number to the power 1.5 would put NaN into the path.
    const height = Math.max(0, 120 - Number(y)) / 100;
    // The powers make the tips move far more than the roots. With sway 10 and grow 8 the point
    // 100,20 goes to 110.0,12.0, while 100,70 gets no further than 102.5,67.2.
    return `${(Number(x) + sway * height ** 2).toFixed(1)},${(Number(y) - grow * height ** 1.5).toFixed(1)}`;
  });

/** What is drawn on a round body wanders to its edge, narrows and is gone behind it when the body turns. */
export function turned(degrees: number, x: number, reach: number, inside: string): string {
  const angle = (degrees * Math.PI) / 180;
  const width = Math.cos(angle);
  // Past a quarter turn the cosine is negative and would draw the shape mirrored, so it is left
  // out instead.
  if (width <= 0) return '';
  // The shift cancels what the scaling does to `x`, so that `x` itself lands on x + reach · sin.
  // For 60 degrees, x 120 and reach 40 the shift is 94.6 and the scale 0.5, which puts the middle
  // at 154.6.
  return `<g transform="translate(${(x + reach * Math.sin(angle) - x * width).toFixed(1)} 0) scale(${width.toFixed(3)} 1)">${inside}</g>`;
}

export type BodyLook = {
  hair?: HairName;
  sway?: number;
  grow?: number;
  /** Turn of the tail in degrees, or none. */
  tail?: number | false;
  /**
   * Swaps the bowl for the bust and drops the tail, whatever `tail` says.
   */
  bust?: boolean;
  /**
   * Degrees. Left out, the front is drawn flat; with a number, front and nape take turns.
   */
  spin?: number;
};

/**
 * `id` names the gradient that the outline is filled with. It has to be unique within the finished
 * SVG, or two flames of different tones would share one gradient.
 */
export function body({ hair = 'quiff', sway = 0, grow = 0, tail = 0, bust = false, spin }: BodyLook, tone: Tone, id: string): string {
  const blow = (path: string) => (sway || grow ? blown(path, sway, grow) : path);
  // Some styles have an empty `shine`; the streak is then skipped at the end.
  const { d, lick, shine } = HAIR[hair];
  const edge = `M 58,120 ${blow(d)} ${bust ? BUST : BOWL}`;
  // Used twice: the tail's ink goes under the body's ink, and its fill goes over that ink but
  // under the body's fill. This keeps the body's line from cutting across the root of the tail.
  const behind = (inside: string) => (tail === false || bust ? '' : at(166, 192, inside, { turn: tail }));
  const heart = fill(INNER, tone.glow);
  const nape = fill(NAPE, tone.deep);
  // The order is the paint order. Glow and nape are turned half a circle apart, so one is hidden
  // while the other shows: at spin 120 the glow is gone and the nape stands at -60.
  return [
    fade(id, { from: [0, 14, tone.tip], to: [0, 128, tone.base] }),
    behind(inkOf({ d: TAIL })),
    inkOf({ d: edge }),
    behind(fill(TAIL, tone.deep)),
    fill(edge, `url(#${id})`),
    fill(bust ? CHEST : UNDERSIDE, tone.deep),
    fill(blow(lick), tone.base, 'opacity=".75"'),
    spin === undefined ? heart : turned(spin, 120, 40, heart) + turned(spin - 180, 120, 40, nape),
    shine && line(blow(shine), 7.5, WHITE, 'opacity=".95"'),
  ].join('');
}
