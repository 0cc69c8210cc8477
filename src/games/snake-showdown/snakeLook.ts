import { shade } from '../rooms/lobby/gameLook';
import { SS_SKINS } from './arena';

/** What a skin wears: 0 bands far apart, 1 close bands, 2 spots. */
const SKIN_PATTERN = [0, 1, 2, 0, 2, 1, 1, 2, 0, 2] as const;
export const SKIN_PATTERN_OF = (skin: number): 0 | 1 | 2 => SKIN_PATTERN[Math.abs(skin) % 10]!;

const LASSI = 8;
const JAMUN = 4;
export const SKIN_LIGHT = SS_SKINS.map((colour) => shade(colour, 0.45));
export const SKIN_DARK = SS_SKINS.map((colour, skin) => (skin === LASSI ? '#E0452F' : shade(colour, -0.56)));
export const SKIN_SPOT = SS_SKINS.map((_, skin) => (skin === JAMUN ? SKIN_LIGHT[skin]! : shade(SKIN_DARK[skin]!, -0.1)));

/** The courtyard at night. */
export const GROUND = {
  void: '#0A0E22',
  floor: '#1B2450',
  grid: '#2A376C',
  chalk: '#5A6BB0',
  flower: '#F58A1E',
  heart: '#FFC93C',
  zone: '#FF3D5E',
} as const;
export const INK = '#0E1A1F';

/** Bands and spots of a skin on a coin of radius 1. */
export const COIN_BANDS: readonly { d: string; width: number }[][] = [
  [{ d: 'M-1 .5 .5-1', width: 0.42 }],
  [{ d: 'M-1.1 .1 .1-1.1M-.7 1.1 1.1-.7', width: 0.46 }],
  [],
];
export const COIN_SPOTS = [[-0.35, -0.35], [0.45, -0.1], [-0.1, 0.5]] as const; // prettier-ignore
export const SPOT_R = 0.26;
