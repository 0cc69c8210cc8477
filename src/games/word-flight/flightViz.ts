/** What the sky shows; it lives on the frame thread. */
export interface FlightViz {
  /** The picture's own clock, in seconds. */
  t: number;
  alt: number;
  speed: number;
  /** 0 to 1. */
  fall: number;
  low: number;
  shake: number;
  zoom: number;
  flash: number;
  /** Seconds of slow motion left. */
  hitstop: number;
  /** Each slot: start, x, y, kind, seed. */
  bursts: number[][];
  bi: number;
}

/** Where the round has put its tiles. */
export interface SkyLayout {
  W: number;
  H: number;
  u: number;
  cx: number;
  tileY: number;
}

export const BURSTS = 6;
export const SPARKS = 0;
export const RAINBOW_SPARKS = 1;
export const SMOKE = 2;
export const GOLD_RING = 3;

/** Kilometres at which each part of the sky begins, in the picture and in the rules. */
export const BAND_KM = [0, 6, 15, 30] as const;
export const SKY_STOPS = [
  ['#3B2B7A', '#B65FA8', '#FF9E6B', '#FFD59A'],
  ['#2D7FD8', '#62B4F2', '#A9DBFF', '#E3F4FF'],
  ['#0E1F5C', '#22489A', '#3E7AC8', '#8FB6E8'],
  ['#03030D', '#0A0A26', '#160F3D', '#2A1450'],
] as const;
