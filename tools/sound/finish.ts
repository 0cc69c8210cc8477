import { type Signal, filtered, samples } from './signal';

/** The last step of every sound: fit for a phone's small speaker, as loud as its neighbours, free of clicks. */

const CEILING = 0.8;

export const peak = (signal: Signal): number => signal.reduce((most, level) => Math.max(most, Math.abs(level)), 0);

/** The loudest eighth of a second in dB, as an ear near a phone weighs it. */
export function loudness(signal: Signal): number {
  const heard = filtered('high', 350, signal, 0.7);
  const window = samples(0.125);
  let energy = 0;
  let most = 0;
  for (let i = 0; i < heard.length; i += 1) {
    energy += heard[i]! ** 2 - (i >= window ? heard[i - window]! ** 2 : 0);
    most = Math.max(most, energy);
  }
  return 10 * Math.log10(most / window + 1e-12);
}

/** Bends what is above the ceiling instead of cutting it. */
const rounded = (level: number): number => {
  const knee = CEILING * 0.7;
  const size = Math.abs(level);
  if (size <= knee) return level;
  return Math.sign(level) * (knee + (CEILING - knee) * Math.tanh((size - knee) / (CEILING - knee)));
};

/** Without the silence before the sound and the inaudible end after it. */
function trimmed(signal: Signal): Signal {
  const most = peak(signal);
  let from = 0;
  let to = signal.length;
  while (from < to && Math.abs(signal[from]!) < most * 0.02) from += 1;
  while (to > from && Math.abs(signal[to - 1]!) < most * 0.003) to -= 1;
  return signal.slice(Math.max(0, from - samples(0.001)), Math.min(signal.length, to + samples(0.005)));
}

function faded(signal: Signal, start: number, end: number): Signal {
  const [rise, fall] = [samples(start), Math.min(samples(end), signal.length >> 1)];
  return signal.map((level, i) => level * Math.min(1, i / rise, (signal.length - 1 - i) / fall));
}

export function finish(raw: Signal, level: number, { keepLength = false } = {}): Signal {
  // Little below 200 Hz, which a phone only rattles at, and soft above 6 kHz.
  const voiced = filtered('low', 7000, filtered('high', 170, raw, 0.7), 0.6);
  const clean = faded(keepLength ? voiced : trimmed(voiced), 0.001, 0.02);
  const gain = 10 ** ((level - loudness(clean)) / 20);
  return clean.map((sample) => rounded(sample * gain));
}
