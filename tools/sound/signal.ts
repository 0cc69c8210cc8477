/** Sound as numbers: how it is rendered, laid out in time, filtered and measured. */

export type Signal = Float32Array;

/** How each sound of a family is made, by its name in the app. */
export type Family = Record<string, () => Signal>;

export const RATE = 32_000;
const TURN = 2 * Math.PI;

export const samples = (seconds: number): number => Math.max(1, Math.round(seconds * RATE));

export function render(seconds: number, level: (t: number) => number): Signal {
  const out = new Float32Array(samples(seconds));
  for (let i = 0; i < out.length; i += 1) out[i] = level(i / RATE);
  return out;
}

/** The same noise every time, so that every sound can be made again to the bit. */
export function noise(seed = 1): () => number {
  let state = (seed * 2_654_435_761) >>> 0 || 1;
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 31 - 1;
  };
}

/** A glide from one value to another, even in pitch. */
export const glide = (from: number, to: number, part: number): number => from * (to / from) ** Math.min(1, Math.max(0, part));

/** Adds up phase, so that a pitch may move freely. */
export function oscillator(): (hz: number) => number {
  let phase = 0;
  return (hz) => {
    phase = (phase + hz / RATE) % 1;
    return TURN * phase;
  };
}

/** A filter whose centre may move while it runs. */
export function movingFilter(kind: 'low' | 'band' | 'high', sharpness = 0.7): (input: number, hz: number) => number {
  let low = 0;
  let band = 0;
  return (input, hz) => {
    const g = Math.tan((Math.PI * Math.min(hz, RATE * 0.45)) / RATE);
    const damping = 1 / sharpness;
    const high = (input - (damping + g) * band - low) / (1 + g * (g + damping));
    const newBand = band + g * high;
    const newLow = low + g * newBand;
    band = newBand + g * high;
    low = newLow + g * newBand;
    return kind === 'low' ? newLow : kind === 'high' ? high : newBand * damping;
  };
}

export function filtered(kind: 'low' | 'band' | 'high', hz: number, signal: Signal, sharpness?: number): Signal {
  const filter = movingFilter(kind, sharpness);
  return signal.map((level) => filter(level, hz));
}

// Laying out.

export function mix(...signals: readonly Signal[]): Signal {
  const out = new Float32Array(Math.max(...signals.map(({ length }) => length)));
  for (const signal of signals) signal.forEach((level, i) => (out[i] = out[i]! + level));
  return out;
}

export function late(seconds: number, signal: Signal): Signal {
  const out = new Float32Array(samples(seconds) + signal.length);
  out.set(signal, samples(seconds));
  return out;
}

/** One after the other, each `gap` seconds after the last; they ring on. */
export const row = (gap: number, ...signals: readonly Signal[]): Signal =>
  mix(...signals.map((signal, i) => (i === 0 ? signal : late(i * gap, signal))));

export const times = (count: number, make: (i: number) => Signal): Signal[] => Array.from({ length: count }, (_, i) => make(i));

export const soft = (gain: number, signal: Signal): Signal => signal.map((level) => level * gain);

/** A short room behind a sound: a few quiet, duller echoes. */
export const roomy = (signal: Signal, amount = 0.22): Signal =>
  mix(signal, ...[0.031, 0.053, 0.087, 0.127].map((delay, i) => late(delay, soft(amount * 0.7 ** i, filtered('low', 2600 - i * 400, signal)))));

/** Swells from nothing and back to nothing, so that a loop has no seam. */
export const breathing = (signal: Signal, breaths: number): Signal =>
  signal.map((level, i) => level * Math.sin((Math.PI * breaths * i) / signal.length) ** 2);
