const CROUCH = 0.1;
const AIR = 0.5;

/** Offset in parts of the height, stretch and tilt of a letter at this part of its hop. */
export interface Hop {
  y: number;
  sx: number;
  sy: number;
  /** Degrees. */
  r: number;
}

/** A crouch, a leap and a wobbling landing. */
export function jump(t: number): Hop {
  'worklet';
  if (t <= 0 || t >= 1) return { y: 0, sx: 1, sy: 1, r: 0 };
  if (t < CROUCH) {
    const u = Math.sin((t / CROUCH) * (Math.PI / 2));
    return { y: 0.07 * u, sx: 1 + 0.1 * u, sy: 1 - 0.14 * u, r: 0 };
  }
  if (t < CROUCH + AIR) {
    const v = (t - CROUCH) / AIR;
    const speed = Math.abs(1 - 2 * v);
    const unwind = Math.min(1, v / 0.12);
    return {
      y: 0.07 * (1 - v) - 4 * v * (1 - v),
      sx: 1.1 - (0.1 + 0.1 * speed) * unwind,
      sy: 0.86 + (0.14 + 0.16 * speed) * unwind,
      r: (2 * v - 1) * 5 * unwind,
    };
  }
  const u = (t - CROUCH - AIR) / (1 - CROUCH - AIR);
  const decay = Math.exp(-4 * u) * (1 - u);
  const wobble = Math.cos(3 * Math.PI * u);
  return {
    y: -0.12 * decay * Math.abs(Math.sin(3 * Math.PI * u)),
    sx: 1 + 0.16 * decay * wobble,
    sy: 1 - 0.2 * decay * wobble,
    r: 5 * decay * Math.cos(2 * Math.PI * u),
  };
}

/** The first and the last letter never start further apart than this. */
const LONGEST_WAVE_MS = 520;

export function waveTiming(letters: number, { stagger = 38, duration = 560, loopRest = 2600 } = {}) {
  const gap = letters <= 1 ? 0 : Math.min(stagger, LONGEST_WAVE_MS / (letters - 1));
  return { gap, period: duration + gap * Math.max(0, letters - 1) + loopRest };
}
