import { type Signal, glide, late, mix, movingFilter, noise, oscillator, render, soft } from './signal';

/** The small band that plays every sound of the app. Pitches are in hertz, times in seconds. */

const TURN = 2 * Math.PI;
const SILENT = 6.9; // e^-6.9 is -60 dB.

/** Falls away by itself, and reaches nothing at the end. */
const fall = (part: number, speed: number): number => Math.exp(-speed * part) * Math.min(1, (1 - part) * 8);

/** A struck body: partials as [times the pitch, loudness, part of the ring]. */
function struck(pitch: number, ring: number, partials: readonly (readonly [number, number, number])[]): Signal {
  const heard = partials.filter(([ratio]) => pitch * ratio < 12_000);
  return render(ring, (t) => {
    const attack = Math.min(1, t / 0.0015);
    let sum = 0;
    for (const [ratio, gain, part] of heard) sum += gain * Math.sin(TURN * pitch * ratio * t) * Math.exp((-SILENT * t) / (ring * part));
    return attack * sum;
  });
}

/** A puff of noise round one pitch: paper, sand, sticks, breath. */
export function puff(centre: number, seconds: number, { seed = 1, sharpness = 0.8, attack = 0.002, to = centre } = {}): Signal {
  const next = noise(seed);
  const filter = movingFilter('band', sharpness);
  return render(seconds, (t) => {
    const shape = t < attack ? t / attack : fall((t - attack) / (seconds - attack), 5);
    return 1.6 * shape * filter(next(), glide(centre, to, t / seconds));
  });
}

/** Wooden bars and a soft mallet: the app's own voice. */
export const mallet =
  (ring = 0.32) =>
  (pitch: number): Signal =>
    mix(struck(pitch, ring, [[1, 1, 1], [2, 0.12, 0.5], [3.93, 0.22, 0.25], [9.2, 0.04, 0.08]]), soft(0.1, puff(1400, 0.012)));

/** A thumb piano: rounder than a bell, brighter than wood. */
export const kalimba =
  (ring = 0.5) =>
  (pitch: number): Signal =>
    struck(pitch, ring, [[1, 1, 1], [2.01, 0.16, 0.6], [5.4, 0.12, 0.12], [6.3, 0.05, 0.08]]);

export const bell =
  (ring = 0.9) =>
  (pitch: number): Signal =>
    struck(pitch, ring, [[0.5, 0.18, 1], [1, 1, 0.9], [1.003, 0.3, 1], [2, 0.32, 0.55], [2.76, 0.16, 0.35], [5.4, 0.07, 0.15]]);

/** A hammered string with a little buzz, as a santoor has. */
export const string =
  (ring = 0.6) =>
  (pitch: number): Signal =>
    struck(
      pitch,
      ring,
      Array.from({ length: 9 }, (_, i) => [(i + 1) * (1 + 0.0004 * i * i), Math.abs(Math.sin((i + 1) * 0.7)) / (i + 1) ** 1.15, 1 / (1 + 0.45 * i)] as const),
    );

/** A bamboo flute that may slide to a second pitch. */
export const flute =
  (seconds = 0.3, slide = 1) =>
  (pitch: number): Signal => {
    const turn = oscillator();
    const air = movingFilter('band', 2);
    const next = noise(3);
    return render(seconds, (t) => {
      const part = t / seconds;
      const now = glide(pitch, pitch * slide, part) * (1 + 0.006 * Math.sin(TURN * 5.5 * t) * part);
      const phase = turn(now);
      const shape = Math.min(1, t / 0.025) * Math.min(1, (1 - part) * 3);
      return shape * (Math.sin(phase) + 0.22 * Math.sin(2 * phase) + 0.08 * Math.sin(3 * phase) + 0.14 * air(next(), now * 2));
    });
  };

/** Harmonium reeds: warm chords behind a win. */
export const reeds =
  (seconds = 0.6) =>
  (pitch: number): Signal =>
    render(seconds, (t) => {
      const shape = Math.min(1, t / 0.03) * Math.min(1, (seconds - t) / (seconds * 0.6));
      let sum = 0;
      for (let n = 1; n <= 7 && n * pitch < 6000; n += 1) sum += (Math.sin(TURN * n * pitch * t) + Math.sin(TURN * n * pitch * 1.004 * t)) / n ** 1.5;
      return 0.35 * shape * sum;
    });

/** A drop of water, a bubble, a plop: one quick slide. */
export function bubble(from: number, to: number, seconds = 0.09): Signal {
  const turn = oscillator();
  return render(seconds, (t) => {
    const phase = turn(glide(from, to, (t / seconds) ** 0.8));
    return Math.min(1, t / 0.002) * fall(t / seconds, 4.5) * (Math.sin(phase) + 0.12 * Math.sin(2 * phase));
  });
}

/** A spring or a slide whistle: holds its strength while it moves. */
export function slide(from: number, to: number, seconds: number, wobble = 0): Signal {
  const turn = oscillator();
  return render(seconds, (t) => {
    const part = t / seconds;
    const phase = turn(glide(from, to, part) * (1 + wobble * Math.sin(TURN * 22 * t)));
    return Math.min(1, t / 0.006) * Math.min(1, (1 - part) * 2.5) * (Math.sin(phase) + 0.2 * Math.sin(2 * phase) + 0.1 * Math.sin(3 * phase));
  });
}

export const woodblock = (pitch = 900): Signal => mix(struck(pitch, 0.07, [[1, 1, 1], [1.52, 0.5, 0.6], [2.6, 0.15, 0.3]]), soft(0.15, puff(2400, 0.01)));

/** Air that passes by. */
export function whoosh(seconds: number, from: number, to: number, seed = 5): Signal {
  const next = noise(seed);
  const filter = movingFilter('band', 1.1);
  return render(seconds, (t) => {
    const part = t / seconds;
    // It is there at once, swells, and is gone.
    const shape = Math.min(1, t / 0.004) * (0.18 + 0.82 * Math.sin(Math.PI * part ** 0.75)) * (1 - part ** 4);
    return 1.8 * shape * filter(next(), glide(from, to, part));
  });
}

// Drums. Their lowest notes stand where a phone can still play them.

/** The ringing edge stroke of a tabla. */
export const na = (pitch = 440): Signal => mix(struck(pitch, 0.22, [[1, 0.5, 0.8], [2, 1, 1], [3, 0.35, 0.5], [4.02, 0.15, 0.3]]), soft(0.25, puff(2200, 0.02)));

/** The bass stroke: the heel of the hand bends it upwards. */
const ge = (pitch = 215): Signal => {
  const turn = oscillator();
  return render(0.26, (t) => {
    const phase = turn(pitch * (1 + 0.35 * Math.min(1, t / 0.12)));
    return Math.min(1, t / 0.002) * fall(t / 0.26, 4) * (Math.sin(phase) + 0.45 * Math.sin(2 * phase) + 0.2 * Math.sin(3 * phase));
  });
};

export const dha = (): Signal => mix(na(), ge());

/** A dhol: the deep skin and the stick. */
export const dhol = (strength = 1): Signal => {
  const turn = oscillator();
  const skin = render(0.24, (t) => {
    const phase = turn(165 + 190 * Math.exp(-45 * t));
    return Math.min(1, t / 0.0015) * fall(t / 0.24, 4.3) * (Math.sin(phase) + 0.5 * Math.sin(2 * phase) + 0.25 * Math.sin(3.1 * phase));
  });
  return soft(strength, mix(skin, soft(0.35, puff(1100, 0.05))));
};

/** A dull knock: something soft meets something solid. */
export const thump = (pitch = 210, seconds = 0.14): Signal => {
  const turn = oscillator();
  return render(seconds, (t) => {
    const phase = turn(pitch * (1 + 0.9 * Math.exp(-60 * t)));
    return Math.min(1, t / 0.002) * fall(t / seconds, 6) * (Math.sin(phase) + 0.4 * Math.sin(2 * phase));
  });
};

export const clap = (seed = 9): Signal =>
  mix(...[0, 0.009, 0.019].map((delay, i) => late(delay, soft(i === 2 ? 1 : 0.6, puff(1250, i === 2 ? 0.11 : 0.02, { seed: seed + i, sharpness: 1.2 })))));

/** A coin on the counter: the second ring follows the first at once. */
export const coin = (pitch: number, ring = 0.45): Signal =>
  mix(
    struck(pitch, 0.08, [[1, 0.8, 1], [2.4, 0.2, 0.4]]),
    late(0.055, struck(pitch * 4 / 3, ring, [[1, 1, 1], [2.42, 0.2, 0.4], [3.9, 0.06, 0.2]])),
  );

// The flame speaks.

const VOWELS = { a: [800, 1250], o: [480, 850], u: [350, 750], e: [480, 1900], i: [320, 2200], m: [260, 1000] } as const;
type Vowel = keyof typeof VOWELS;

/** The flame's small voice: a pitch that moves while the mouth goes from one vowel to another. */
export function voice(from: number, to: number, seconds: number, mouth: readonly [Vowel, Vowel] = ['a', 'o']): Signal {
  const turn = oscillator();
  const [start, end] = [VOWELS[mouth[0]], VOWELS[mouth[1]]];
  return render(seconds, (t) => {
    const part = t / seconds;
    const pitch = glide(from, to, part) * (1 + 0.012 * Math.sin(TURN * 6 * t));
    const phase = turn(pitch);
    const formants = [glide(start[0], end[0], part), glide(start[1], end[1], part)] as const;
    let sum = 0;
    for (let n = 1; n <= 14 && n * pitch < 5000; n += 1) {
      const air = 1 - (n * pitch) / 5000;
      const nearness = formants.reduce((near, formant, i) => near + (i ? 0.55 : 1) / (1 + ((n * pitch - formant) / 170) ** 2), 0.05);
      sum += (air * nearness * Math.sin(n * phase)) / n ** 0.4;
    }
    return Math.min(1, t / 0.018) * Math.min(1, (1 - part) * 3.5) * sum;
  });
}

/** Many people, far enough away to be friendly. */
export function crowd(seconds: number, from = 0.4, to = 1, seed = 21): Signal {
  const next = noise(seed);
  const [low, high] = [movingFilter('band', 1.4), movingFilter('band', 1.6)];
  const flutter = noise(seed + 1);
  let sway = 0;
  return render(seconds, (t) => {
    const part = t / seconds;
    sway += 0.0008 * (flutter() - sway * 0.02);
    const level = next();
    const shape = Math.min(1, t / 0.01) * (from + (to - from) * Math.sin(Math.PI * part ** 0.8)) * (1 - part ** 5);
    return shape * (1 + sway) * (1.8 * low(level, 720) + 0.9 * high(level, 1900));
  });
}

/** A friendly buzzer. */
export const buzzer = (pitch: number, seconds: number): Signal =>
  render(seconds, (t) => {
    const shape = Math.min(1, t / 0.008) * Math.min(1, (seconds - t) / 0.04);
    let sum = 0;
    for (let n = 1; n <= 9; n += 2) sum += Math.sin(TURN * n * pitch * t) / n ** 1.25;
    return shape * sum * (0.75 + 0.25 * Math.sin(TURN * 28 * t));
  });

/** Grains of one small sound, strewn over a time: crumbs, bubbles, dice, rain. */
export function strewn(count: number, seconds: number, grain: (random: number, i: number) => Signal, seed = 4): Signal {
  const next = noise(seed);
  return mix(...Array.from({ length: count }, (_, i) => late(i === 0 ? 0 : (seconds * (i + 0.4 * next())) / count, grain(Math.abs(next()), i))));
}
