/*
 * Runs one round on a canvas and reports it to the screen around it. `DASH` gives the runner loop
 * its world and rules, and the scene to draw with is built as soon as fonts and size are known.
 * The loop hands score, counts and events to `tell`, which turns them into sounds, stats and calls
 * on the round's props.
 */
import { useEffect, useMemo, useRef } from 'react';
import { PixelRatio } from 'react-native';
import { sfx } from '@/ui/sound/sfx';
import { gameTitle } from '../catalogue/gameTitle';
import { RACE_HEADER } from '../frames/RaceHeader';
import { RunnerView } from '../frames/RunnerView';
import { streetLayout } from '../frames/street/streetLayout';
import { type Runner, type RunnerStart, useRunnerLoop } from '../frames/useRunnerLoop';
import { useCanvasStage } from '../frames/useCanvasStage';
import { BONUS_S } from '../minigames/finalWindow';
import { MINI_ROUND_SECONDS } from '../minigames/miniGames';
import type { MiniRoundProps } from '../minigames/miniRound';
import { dashArt } from './art/dashArt';
import { makeDashAssets } from './dashAssets';
import { DashCanvas } from './DashCanvas';
import { prime } from './dashCourse';
import { jump, steer, step } from './dashRules';
import { DASH_SFX, DASH_WARM } from './dashSounds';
import { type DashWorld, EV_CHAI, EV_FIN, EV_FINISH, EV_GO, makeWorld } from './dashWorld';

const DASH: Runner<DashWorld> = {
  tag: 'dash',
  sounds: DASH_WARM,
  lease: dashArt.lease,
  make: ({ seed, difficulty, initialScore, secondsLeft, calm }: RunnerStart) => {
    'worklet';
    const world = makeWorld(seed, difficulty, initialScore, Math.max(0, MINI_ROUND_SECONDS - secondsLeft), calm);
    // `step` lays road only after the count-in, so without this the road would be bare until then.
    prime(world);
    return world;
  },
  step,
  // `tell` takes these apart by position, so both must keep the same order.
  counts: ({ maxCombo, coins, near, d }: DashWorld) => {
    'worklet';
    return [maxCombo, coins, near, Math.floor(d)];
  },
};

/** One run: the world, its picture, and what the frame around it hears of it. */
export function DashRound(props: MiniRoundProps) {
  const stage = useCanvasStage();
  const { top, fonts, size } = stage;
  // What was last told, kept in a ref so that it outlives a render without causing one.
  const told = useRef({ chais: 0, fins: 0, finished: false, stats: '' });

  const scene = useMemo(() => {
    // Undefined fonts mean waiting; null goes through, as `makeDashAssets` takes it.
    if (fonts === undefined || size.width === 0) return null;
    const layout = { ...streetLayout(size.width, size.height), top: top + RACE_HEADER };
    return { layout, assets: makeDashAssets(layout, PixelRatio.get(), fonts) };
  }, [fonts, size, top]);
  useEffect(() => {
    // An effect runs after the new scene is committed; freeing inside the `useMemo` would come
    // while the old one is still shown.
    if (scene) dashArt.freeReplaced();
  }, [scene]);

  const tell = (score: number, counts: readonly number[], events: readonly number[]) => {
    const mine = told.current;
    const [combo = 0, coins = 0, near = 0, metres = 0] = counts;
    const { onScore, onCombo, onStats, onTime, onWarm, onFinish } = props;
    onScore(score);
    onCombo?.(combo);
    const stats = counts.join('|');
    // The counts are compared as one text, such as `5|12|0|140`, so `onStats` is called only when
    // a number changed.
    if (stats !== mine.stats) {
      mine.stats = stats;
      onStats([
        { label: 'Distance', value: `${metres} m` },
        { label: 'Coins', value: String(coins) },
        { label: 'Close calls', value: String(near) },
        { label: 'Best combo', value: String(combo) },
      ]);
    }
    for (const event of events) {
      const cue = DASH_SFX[event];
      if (cue) {
        const [sound, volume, feel] = cue;
        sfx.play(sound, volume);
        feel?.();
      }
      // The counters give each pickup a name of its own, `chai-1` and then `chai-2`; the one of
      // the last seconds also carries its bonus in milliseconds after the `@`.
      if (event === EV_CHAI) onTime(`chai-${++mine.chais}`);
      else if (event === EV_FIN) onTime(`fin-${++mine.fins}@${BONUS_S * 1000}`);
      else if (event === EV_GO) onWarm(false);
      else if (event === EV_FINISH && !mine.finished) {
        // Set before the calls, so a second finish event does not end the round again.
        mine.finished = true;
        onWarm(false);
        onFinish();
      }
    }
  };
  const { world, frame, lowQ, frozen } = useRunnerLoop({ round: props, runner: DASH, ready: scene !== null, tell });

  return (
    <RunnerView
      {...{ round: props, stage, world, frozen, steer, jump }}
      label={`${gameTitle('auto-dash')} road`}
      hint="Swipe or tap left and right to change lanes. Swipe up to jump over potholes."
      sky="#3FA9F5"
    >
      {scene && <DashCanvas world={world} frame={frame} lowQ={lowQ} assets={scene.assets} layout={scene.layout} />}
    </RunnerView>
  );
}
