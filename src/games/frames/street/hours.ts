import { hexRgb } from '@/core/hexRgb';

/** The light of day, dusk and night. `sky`, `road` and `earth` run from top to bottom. */
export const HOURS = [
  { id: 'day', sky: ['#3FA9F5', '#9BDAFF', '#FFE6B8'], road: ['#8E93AE', '#5D6480', '#474E68'], earth: ['#F0C48C', '#DDA06C', '#C08460'], mark: '#FFF8E8' },
  { id: 'evening', sky: ['#3B357F', '#F26D8F', '#FFBE73'], road: ['#A0617F', '#5B4A68', '#3A3B52'], earth: ['#F2A672', '#C97B5C', '#9A5A55'], mark: '#FFF3DC' },
  { id: 'night', sky: ['#0A1230', '#232C66', '#4F3F86'], road: ['#453E78', '#2A2C55', '#1D203F'], earth: ['#5B4784', '#403765', '#2B284C'], mark: '#D9D4F0' },
] as const;

/** What is left of a sprite's colours at night. */
export const NIGHT_DIM = [0.573, 0.592, 0.839] as const;
/** The hero keeps more. */
export const HERO_DIM = [0.824, 0.796, 0.902] as const;

/** The light of one frame. */
export interface Light {
  /** 0 day, 1 dusk, 2 night; `blend` is how far the next one has come. */
  stage: number;
  blend: number;
  night: number;
  /** Of the air far away. */
  haze: [number, number, number];
}

const AIR = HOURS.map(({ sky }) => hexRgb(sky[2]));

export const makeLight = (): Light => ({ stage: 0, blend: 0, night: 0, haze: [1, 1, 1] });

function smooth(x: number): number {
  'worklet';
  const k = Math.min(1, Math.max(0, x));
  return k * k * (3 - 2 * k);
}

/** `progress` runs from morning to night, 0 to 1. */
export function setLight(light: Light, progress: number): void {
  'worklet';
  const p = Math.min(1, Math.max(0, progress));
  light.night = Math.min(1, Math.max(0, (p - 0.5) / 0.4));
  light.stage = p < 0.5 ? 0 : 1;
  light.blend = p < 0.5 ? smooth((p - 0.15) / 0.3) : smooth(light.night);
  for (let i = 0; i < 3; i++) light.haze[i] = (AIR[light.stage]![i]! * (1 - light.blend) + AIR[light.stage + 1]![i]! * light.blend) / 255;
}
