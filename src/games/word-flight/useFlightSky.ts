/*
 * Moves the sky's picture on the frame thread and gives the game two hands on it. aim sets a
 * target that each frame eases towards, while jolt raises shake, zoom, flash or slow motion, which
 * die away by themselves, and may start a burst. The picture is one object changed in place, so a
 * painter must follow the frame counter to notice changes. Until the first effect has created it,
 * frames and jolts return without doing anything.
 */
import { useEffect, useRef, useState } from 'react';
import { type FrameInfo, useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { makePerf, reportLowQ, watchFrame } from '../frames/frameWatch';
import { BURSTS, type FlightViz } from './flightViz';

interface Jolt {
  shake?: number;
  zoom?: number;
  hitstop?: number;
  flash?: number;
  /** The kind of a burst. */
  burst?: number;
  /**
   * The y of the burst; its x is fixed at 0.5.
   */
  by?: number;
}

interface SkyOptions {
  /** False where nothing paints it. */
  drawn: boolean;
  /**
   * Holds shake and zoom at 0; flashes and bursts still play.
   */
  calm: boolean;
  paused: boolean;
}

interface Aim {
  alt: number;
  speed: number;
  fall: number;
  low: number;
}

const HITCH_MS = 100;
const SLOW_MOTION = 0.12;

/** The sky behind the tiles: where it is heading, and what shakes it. */
export function useFlightSky({ drawn, calm: calmMode, paused }: SkyOptions) {
  const viz = useSharedValue<FlightViz | null>(null);
  const frame = useSharedValue(0);
  const lowQ = useSharedValue(false);
  const perf = useSharedValue(makePerf());
  const calm = useSharedValue(calmMode);
  const target = useSharedValue<Aim>({ alt: 0, speed: 45, fall: 0, low: 0 });
  useEffect(() => calm.set(calmMode), [calm, calmMode]);

  useEffect(() => {
    if (!drawn) return;
    // Created on the UI thread, where the frames will change it. A start of -9 makes the empty
    // slots look long past when the clock is at 0.
    scheduleOnUI((slots: number) => {
      'worklet';
      const bursts = Array.from({ length: slots }, () => [-9, 0, 0, 0, 0]);
      viz.set({ t: 0, alt: 0, speed: 45, fall: 0, low: 0, shake: 0, zoom: 0, flash: 0, hitstop: 0, bursts, bi: 0 });
    }, BURSTS);
  }, [drawn, viz]);

  // The same one for the whole flight, or its frames would begin anew with every metre on the screen.
  const [step] = useState(() => ({ timeSincePreviousFrame }: FrameInfo) => {
    'worklet';
    const sky = viz.get();
    if (!sky) return;
    const raw = timeSincePreviousFrame ?? 16;
    if (watchFrame(perf.get(), raw) && !lowQ.get()) {
      lowQ.set(true);
      scheduleOnRN(reportLowQ, 'wordflight');
    }
    // A gap over 100 ms counts as an ordinary 16 ms frame, and shorter ones are capped at 50. So
    // 120 ms moves the sky by 16 and 70 ms by 50, and a stall causes no leap.
    let dt = Math.min(0.05, (raw > HITCH_MS ? 16 : raw) / 1000);
    if (sky.hitstop > 0) {
      // Counts down before dt is slowed, so slow motion lasts its length in frame time and not in
      // the stretched time.
      sky.hitstop -= dt;
      dt *= SLOW_MOTION;
    }
    sky.t += dt;
    const { alt, speed, fall, low } = target.get();
    // Closes a share of the gap that depends on elapsed time, so the pace is the same at other
    // frame rates. At 16 ms it is 1 - exp(-0.056), about 5.4 %.
    sky.alt += (alt - sky.alt) * (1 - Math.exp(-3.5 * dt));
    sky.speed += (speed - sky.speed) * (1 - Math.exp(-2.5 * dt));
    sky.fall += (fall - sky.fall) * (1 - Math.exp(-5 * dt));
    sky.low += (low - sky.low) * (1 - Math.exp(-4 * dt));
    sky.shake = calm.get() ? 0 : sky.shake * Math.exp(-7 * dt);
    sky.zoom = calm.get() ? 0 : sky.zoom * Math.exp(-5 * dt);
    sky.flash *= Math.exp(-8 * dt);
    // Changing fields inside viz wakes no listener; this new number does.
    frame.set(frame.get() + 1);
  });
  const loop = useFrameCallback(step, false);
  const runs = drawn && !paused;
  useEffect(() => loop.setActive(runs), [loop, runs]);

  const made = useRef({
    aim: (next: Aim) => target.set(next),
    jolt({ shake = 0, zoom = 0, hitstop = 0, flash = 0, burst = -1, by = 0.45 }: Jolt) {
      // Drawn before the hop to the UI thread and carried over with the other values.
      const seed = Math.random() * 100;
      scheduleOnUI(() => {
        'worklet';
        const sky = viz.get();
        if (!sky) return;
        // Takes the larger value, so a weak jolt does not cut a strong one short and several do
        // not add up.
        sky.shake = Math.max(sky.shake, shake);
        sky.zoom = Math.max(sky.zoom, zoom);
        sky.hitstop = Math.max(sky.hitstop, hitstop);
        sky.flash = Math.max(sky.flash, flash);
        if (burst < 0) return;
        // The slots form a ring: with six of them, the seventh burst overwrites the first.
        const slot = sky.bursts[sky.bi]!;
        slot[0] = sky.t;
        slot[1] = 0.5;
        slot[2] = by;
        slot[3] = burst;
        slot[4] = seed;
        sky.bi = (sky.bi + 1) % sky.bursts.length;
      });
    },
  });
  return { viz, frame, lowQ, hands: made };
}
