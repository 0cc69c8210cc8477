import { jColors, jTime } from '../juice';

/** Up to three bursts of 24 live at once; the next one takes the place of the oldest. */
export const SLOTS = 3;
export const PER_SLOT = 24;
/** Numbers a particle in `params`: velocity x and y, spin, scale, delay, gravity. */
export const STRIDE = 6;

export const KIND_CODE = { confetti: 0, stars: 1, sparkles: 2, dots: 3, emoji: 4 } as const;
export type BurstKind = keyof typeof KIND_CODE;

/** Pixels, degrees and milliseconds. */
export interface BurstOptions {
  kind?: BurstKind;
  count?: number;
  spread?: number;
  /** −90 is straight up. */
  angle?: number;
  power?: number;
  gravity?: number;
  colors?: readonly string[];
  emojis?: readonly string[];
  size?: number;
  x?: number;
  y?: number;
  duration?: number;
}

export interface BurstShot {
  kind: BurstKind;
  count: number;
  params: readonly number[];
  colors: readonly string[];
  emojis: readonly string[] | undefined;
  size: number;
  origin: readonly [x: number, y: number];
  duration: number;
}

const GRAVITY: Record<BurstKind, number> = { confetti: 420, stars: 260, sparkles: 60, dots: 260, emoji: 260 };

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Throws the dice for a burst inside an area of this size. */
export function aimBurst(
  options: BurstOptions,
  area: { width: number; height: number },
  calm: boolean,
  random: () => number,
): BurstShot {
  const { kind = 'confetti', colors = jColors, emojis, size = 9 } = options;
  const paper = kind === 'confetti';
  const count = calm ? 6 : Math.max(0, Math.min(PER_SLOT, Math.floor(options.count ?? (paper ? 22 : 14))));
  const spread = radians(options.spread ?? (paper || kind === 'emoji' ? 160 : 360));
  const angle = radians(options.angle ?? -90);
  const power = (options.power ?? 1) * (calm ? 0.25 : 1);
  const gravity = calm ? 10 : (options.gravity ?? GRAVITY[kind]);
  const allRound = spread >= 2 * Math.PI;

  const params: number[] = [];
  for (let i = 0; i < count; i++) {
    const place = allRound ? i / count : i / Math.max(1, count - 1) - 0.5;
    const direction = angle + place * spread + (random() - 0.5) * 0.35;
    const speed = (160 + 160 * random()) * power;
    params.push(
      Math.cos(direction) * speed,
      Math.sin(direction) * speed,
      (random() - 0.5) * 720,
      0.7 + 0.6 * random(),
      0.12 * random(),
      gravity * (0.8 + 0.4 * random()),
    );
  }
  return {
    kind,
    count,
    params,
    colors,
    emojis,
    size,
    origin: [options.x ?? area.width / 2, options.y ?? area.height / 2],
    duration: calm ? 2 * jTime.fade : (options.duration ?? (paper ? 1300 : jTime.burst)),
  };
}

/**
 * Writes x, y, rotation, x-scale, y-scale and opacity of particle `i` into `out`, at progress `k` of
 * its burst; false while there is nothing to see of it.
 */
export function particleAt(
  k: number,
  params: readonly number[],
  i: number,
  ox: number,
  oy: number,
  kindCode: number,
  out: number[],
): boolean {
  'worklet';
  const at = i * 6;
  if (k <= 0 || k >= 1 || params.length < at + 6) return false;
  const delay = params[at + 4]!;
  const q = Math.min(1, (k - delay) / (1 - delay));
  if (q <= 0) return false;

  const travel = q * (1 - 0.45 * q);
  const growth = q < 0.12 ? q / 0.12 : 1;
  const shrink = 1 - (kindCode === 2 || kindCode === 3 ? 0.7 : 0.25) * q;
  const size = params[at + 3]! * growth * shrink;
  const rotation = params[at + 2]! * q;
  const flip = kindCode === 0 ? Math.cos(rotation * 0.05) : 1;

  out[0] = ox + params[at]! * travel;
  out[1] = oy + params[at + 1]! * travel + params[at + 5]! * q * q;
  out[2] = rotation;
  out[3] = size * flip;
  out[4] = size;
  out[5] = q < 0.6 ? 1 : 1 - (q - 0.6) / 0.4;
  return true;
}
