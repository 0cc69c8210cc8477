/*
 * Runs one round: it waits for the stage, paints the assets for the chosen skater and size, and
 * then lets the runner loop step the world. The loop hands score, numbers and events to tell,
 * which passes them on to the surrounding frame, the sounds and the HUD. The canvas draws straight
 * from shared values, so React renders only for larger changes such as a new scene. A scene that
 * is undefined is still to come and shows the warm-up; null means painting failed.
 */
import { useEffect, useRef, useState } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { reportError } from '@/core/telemetry/crash';
import { sfx } from '@/ui/sound/sfx';
import { gameTitle } from '../catalogue/gameTitle';
import { CanvasMissing } from '../frames/CanvasMissing';
import { RACE_HEADER } from '../frames/RaceHeader';
import { RunnerView } from '../frames/RunnerView';
import { streetLayout } from '../frames/street/streetLayout';
import { type Runner, type RunnerStart, useRunnerLoop } from '../frames/useRunnerLoop';
import { useCanvasStage } from '../frames/useCanvasStage';
import { BONUS_S } from '../minigames/finalWindow';
import type { MiniRoundProps } from '../minigames/miniRound';
import { store } from '../minigames/progress';
import { catchArt } from './art/catchArt';
import { type FoodAssets, type FoodLayout, makeFoodAssets } from './foodAssets';
import { FoodCanvas } from './FoodCanvas';
import { prime } from './foodCourse';
import { FoodHud, createFoodHud } from './foodHud';
import { jump, slide, steer, step } from './foodRules';
import { FOOD_WARM, cueOf } from './foodSounds';
import { DISTANCE, statsFor } from './foodStats';
import { EV_CATCH, EV_FIN, EV_FINISH, EV_GO, EV_TIME, FOOD_KINDS, type FoodWorld, makeWorld } from './foodWorld';
import { pickRunner } from './skater';
import { useStreet3D } from './useStreet3D';
import { WarmUp } from './WarmUp';

const CATCH: Runner<FoodWorld> = {
  tag: 'food',
  sounds: FOOD_WARM,
  lease: catchArt.lease,
  // Runs as a worklet. The course is primed before the world is given out, so the loop never gets
  // an unprimed one.
  make: ({ seed, difficulty, calm }: RunnerStart) => {
    'worklet';
    const world = makeWorld(seed, difficulty, calm);
    prime(world);
    return world;
  },
  step,
  // The order is a contract with tell, which takes the list apart by position: six numbers, then
  // the counts by kind. Metres are floored, so they change once a metre and not every frame.
  counts: ({ combo, maxCombo, caught, tickets, near, d, counts }: FoodWorld) => {
    'worklet';
    return [combo, maxCombo, caught, tickets, near, Math.floor(d), ...counts];
  },
};

/** The canvas takes its own score away some frames after the street in depth has come. */
const HUD_IN = FadeIn.delay(100).duration(160);

/** One run: the world, its picture, and what the frame around it hears of it. */
export function FoodRound(props: MiniRoundProps) {
  const stage = useCanvasStage();
  const { top, fonts, size } = stage;
  const [skater] = useState(() => pickRunner(store.get));
  // Null when the phone could not paint it.
  const [scene, setScene] = useState<{ layout: FoodLayout; assets: FoodAssets } | null>();
  // What has been told so far. A ref keeps it between calls without a render, and lets tell
  // compare, count and finish only once.
  const told = useRef({ fins: 0, biryanis: 0, kind: -1, finished: false, stats: '', hud: '' });
  const [hud] = useState(() => createFoodHud(props.best));
  const { over3d, follow, draw } = useStreet3D();

  useEffect(() => {
    // Undefined fonts or a width of 0 hold the painting back. Null fonts pass: the glass is then
    // drawn without its words.
    if (fonts === undefined || size.width === 0) return;
    // The top is moved below the race header, so all that is placed from it clears the header.
    const layout = { ...streetLayout(size.width, size.height), top: top + RACE_HEADER };
    // Painted anew only for another skater or size, and then with a word about it on the screen.
    const paint = () => {
      try {
        setScene({ layout, assets: makeFoodAssets(layout, PixelRatio.get(), fonts, skater) });
      } catch (error) {
        reportError(error);
        setScene(null);
      }
    };
    // Painting is put off until the current work is done, which gives the warm-up a chance to
    // show. If size, fonts or skater change first, the cleanup drops the outdated painting.
    const painting = setTimeout(paint, 0);
    return () => clearTimeout(painting);
  }, [fonts, size, skater, top]);
  // Runs after the commit that brought the new scene, so replaced art is let go only once its
  // successor is in use.
  useEffect(() => {
    if (scene) catchArt.freeReplaced();
  }, [scene]);

  // Score and best combo go out at each call, while stats and HUD go out only when their text key
  // differs from the last one. This spares the frame needless updates during a run.
  const tell = (score: number, numbers: readonly number[], events: readonly number[]) => {
    const mine = told.current;
    const [combo = 0, best = 0, caught = 0, tickets = 0, near = 0, metres = 0, ...counts] = numbers;
    const { onScore, onCombo, onStats, onTime, onWarm, onFinish } = props;
    onScore(score);
    onCombo?.(best);
    const stats = `${caught}|${tickets}|${best}|${near}|${metres}`;
    if (stats !== mine.stats) {
      mine.stats = stats;
      onStats([{ label: DISTANCE, value: `${metres} m` }, ...statsFor(counts, caught, tickets, best, near)]);
    }
    const shown = `${score}|${combo}|${metres}|${tickets}`;
    // Only the HUD over the 3D street needs this; without 3D, drawHud reads the world itself.
    if (over3d && shown !== mine.hud) {
      mine.hud = shown;
      hud.setState({ score, combo, distance: metres, tickets, counts });
    }
    for (const event of events) {
      // A catch event carries its kind as an offset: EV_CATCH + 2 is kind 2. The kind is kept,
      // since later events pass it to cueOf too.
      if (event >= EV_CATCH && event < EV_CATCH + FOOD_KINDS) mine.kind = event - EV_CATCH;
      const cue = cueOf(event, mine.kind);
      if (cue) {
        const [sound, volume, feel] = cue;
        if (sound) sfx.play(sound, volume);
        feel?.();
      }
      // The running number makes each id different: biryani-1, then biryani-2. A fin also carries
      // its bonus after the @, in milliseconds.
      if (event === EV_TIME) onTime(`biryani-${++mine.biryanis}`);
      else if (event === EV_FIN) onTime(`fin-${++mine.fins}@${BONUS_S * 1000}`);
      else if (event === EV_GO) onWarm(false);
      else if (event === EV_FINISH && !mine.finished) {
        // The mark is set before onFinish is called, so a second finish event can't end the round
        // twice.
        mine.finished = true;
        onWarm(false);
        onFinish();
      }
    }
  };
  // The loop is told it is ready only once a scene exists.
  const { world, frame, lowQ, frozen } = useRunnerLoop({ round: props, runner: CATCH, ready: !!scene, follow, tell });

  // Strictly null: an undefined scene must go on to the view below, where the warm-up covers it.
  if (scene === null) return <CanvasMissing id="catch-the-food" />;
  return (
    <RunnerView
      {...{ round: props, stage, world, frozen, steer, jump, slide }}
      label={`${gameTitle('catch-the-food')} street`}
      hint="Swipe or tap left and right to change lanes. Swipe up to jump, down to slide."
      sky="#3E9DEB"
      below={scene && draw({ ...scene.layout, runner: skater }, !props.paused)}
      above={
        <>
          {over3d && (
            <Animated.View entering={HUD_IN} style={[styles.glass, { top: top + RACE_HEADER }]}>
              <FoodHud hud={hud} />
            </Animated.View>
          )}
          {!scene && <WarmUp />}
        </>
      }
    >
      {scene && <FoodCanvas world={world} frame={frame} lowQ={lowQ} over3d={over3d} assets={scene.assets} layout={scene.layout} />}
    </RunnerView>
  );
}

const styles = StyleSheet.create({ glass: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' } });
