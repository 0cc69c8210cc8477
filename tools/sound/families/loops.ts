import { dha, flute, kalimba, mallet, na, string } from '../instruments';
import { hz, tune } from '../notes';
import { type Family, type Signal, breathing, late, mix, render, roomy, samples, soft } from '../signal';

/** Cuts or fills a sound to its length, so that the loop keeps its beat. */
const lasting = (seconds: number, signal: Signal): Signal => {
  const out = new Float32Array(samples(seconds));
  out.set(signal.subarray(0, out.length));
  return out;
};

const drone = (seconds: number): Signal => {
  const strings = ['D4', 'A4', 'D5'].map(hz);
  return render(seconds, (t) => strings.reduce((sum, pitch, i) => sum + Math.sin(2 * Math.PI * pitch * t) * (0.7 + 0.3 * Math.sin(0.9 * t + i * 2)), 0) / 4);
};

/** Played over and over; each begins and ends in silence, so there is no seam. */
export const loops: Family = {
  callRingtone: () =>
    lasting(
      3.2,
      roomy(mix(tune(string(0.8), 'D5 F#5 A5 D6 . A5 B5 A5 F#5 . D5 A5', 0.15), soft(0.5, tune(() => na(), 'D5 . . D5 . D5 . . D5', 0.15)), soft(0.5, late(0.6, dha())))),
    ),
  callRingback: () => lasting(3, mix(soft(0.5, tune(flute(0.36), 'A4 A4', 0.46)), tune(kalimba(0.5), 'A4+D5 A4+D5', 0.46))),
  tableAmbience: () =>
    lasting(
      10,
      mix(
        soft(0.5, breathing(drone(10), 2)),
        late(0.6, soft(0.5, roomy(tune(kalimba(1.1), 'A4 . D5 E5 . F#5 . . E5 D5 . A4 . B4 . D5 . . F#5 . A5', 0.4)))),
        late(0.6, soft(0.25, tune(mallet(0.2), 'D4 . . A4 . . D4 . . A4 . . D4 . . A4 . . D4 . A4', 0.4))),
      ),
    ),
};
