import { useEffect, useRef } from 'react';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { sfx } from '@/ui/sound/sfx';
import type { MiniRoundProps } from '../minigames/miniRound';
import type { ArtLease } from './artLease';
import { makePerf, reportLowQ, watchFrame } from './frameWatch';
import type { Run } from './run';
import { useArtLease } from './useArtLease';

/** Seconds between two hand-overs in which nothing happened; a distance or a lost combo shows all the same. */
const HAND_OVER = 0.25;
/** The world's clock is within a second of the one that ends the round. */
const LAST_MOMENT = 1.2;
/** A longer frame was a hitch: the world moves on by one normal frame. */
const HITCH = 0.1;

/** What a run begins with. */
export interface RunnerStart extends Pick<MiniRoundProps, 'seed' | 'difficulty' | 'initialScore' | 'secondsLeft'> {
  calm: boolean;
}

export interface Runner<World> {
  /** In the log of slow phones. */
  tag: string;
  sounds: readonly string[];
  lease: ArtLease;
  /** These run on the frame thread. `counts` is what `tell` hears beside the score. */
  make: (start: RunnerStart) => World;
  step: (world: World, seconds: number) => void;
  counts: (world: World) => number[];
}

interface RunnerLoop<World> {
  round: MiniRoundProps;
  runner: Runner<World>;
  /** There is something to draw it with. */
  ready: boolean;
  /** On the frame thread after each step, for whoever else follows the world; its events are still in it. */
  follow?: (world: World) => void;
  tell: (score: number, counts: readonly number[], events: readonly number[]) => void;
}

/** Makes a runner's world, moves it on frame by frame, and tells the rest of the app what happened in it. */
export function useRunnerLoop<World extends Run>({ round, runner, ready, follow, tell }: RunnerLoop<World>) {
  const { paused } = round;
  const calmMode = useCalm();
  const world = useSharedValue<World | null>(null);
  const frame = useSharedValue(0);
  const lowQ = useSharedValue(false);
  const perf = useSharedValue(makePerf());
  const syncT = useSharedValue(0);
  const sentScore = useSharedValue(-1);
  const calm = useSharedValue(calmMode);
  const frozen = useSharedValue(paused);
  const gone = useRef(false);
  const shell = useLatest(round);
  const { tag, sounds, make, step, counts } = runner;

  useArtLease(runner.lease);
  useEffect(() => calm.set(calmMode), [calm, calmMode]);
  useEffect(() => frozen.set(paused), [frozen, paused]);
  useEffect(() => {
    gone.current = false;
    const { onWarm } = shell.current;
    onWarm(true);
    sfx.warm(sounds);
    return () => {
      gone.current = true;
      onWarm(false);
    };
  }, [shell, sounds]);

  useEffect(() => {
    // Whatever changes later, this run goes on as it began.
    const { seed, difficulty, initialScore, best, secondsLeft } = shell.current;
    scheduleOnUI(() => {
      'worklet';
      const made = make({ seed, difficulty, initialScore, secondsLeft, calm: calm.get() });
      made.best = best;
      made.clk = secondsLeft;
      world.set(made);
      frame.set(frame.get() + 1);
    });
  }, [calm, frame, make, shell, world]);
  useEffect(() => {
    if (ready) scheduleOnUI(() => {
      'worklet';
      frame.set(frame.get() + 1);
    }); // prettier-ignore
  }, [frame, ready]);

  const handOver = (score: number, told: number[], events: number[]) => {
    if (!gone.current) tell(score, told, events);
  };
  const loop = useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    const running = world.get();
    if (!running) return;
    const raw = timeSincePreviousFrame === null ? 1 / 60 : timeSincePreviousFrame / 1000;
    if (watchFrame(perf.get(), raw * 1000) && !lowQ.get()) {
      lowQ.set(true);
      scheduleOnRN(reportLowQ, tag);
    }
    const dt = raw > HITCH ? 1 / 60 : raw;
    running.calm = calm.get();
    step(running, dt);
    frame.set(frame.get() + 1);
    follow?.(running);
    const waited = syncT.get() + dt;
    // At the very end every point is told at once, or time could run out on one that was seen.
    const atOnce = running.clk < LAST_MOMENT && running.score !== sentScore.get();
    if (running.evN === 0 && waited < HAND_OVER && !atOnce) {
      syncT.set(waited);
      return;
    }
    syncT.set(0);
    sentScore.set(running.score);
    const events = running.ev.slice(0, running.evN);
    running.evN = 0;
    scheduleOnRN(handOver, running.score, counts(running), events);
  }, false);
  const runs = ready && !paused;
  useEffect(() => loop.setActive(runs), [loop, runs]);

  return { world, frame, lowQ, frozen };
}
