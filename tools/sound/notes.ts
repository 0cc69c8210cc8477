import { type Signal, row } from './signal';

/**
 * Everything is in D, mostly on the five notes of raga Bhupali (D E F# A B): any two sounds of the app
 * may meet and still go together. A loss borrows G and C, which lean back without being sad.
 */

const STEPS: Readonly<Record<string, number>> = { C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 };

export function hz(note: string): number {
  const [, letter = '', sharp = '', octave = ''] = /^([A-G])(#?)(\d)$/.exec(note) ?? [];
  if (!letter) throw new Error(`"${note}" is no note`);
  return 440 * 2 ** ((STEPS[letter]! + (sharp ? 1 : 0)) / 12 + Number(octave) - 4);
}

type Instrument = (pitch: number) => Signal;

/** Plays "D5 F#5 A5" as a row, and notes joined by + together; a dot is a rest. */
export const tune = (instrument: Instrument, notes: string, gap: number): Signal =>
  row(
    gap,
    ...notes.split(' ').map((step) => (step === '.' ? new Float32Array(1) : row(0, ...step.split('+').map((note) => instrument(hz(note)))))),
  );

/** The steps of a ladder: combos, pick-ups and merges climb it. */
export const LADDER = ['D5', 'E5', 'F#5', 'A5', 'B5', 'D6', 'E6', 'F#6'] as const;
