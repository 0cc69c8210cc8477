/*
 * Runs one game across two threads. The world lives on the UI thread, where the frame callback
 * steps it and touches, buttons and screen reader actions change it in place; raising frame then
 * asks for a new picture. When events have piled up or the run has ended, a batch goes to the
 * script thread, where handOver updates the shell, the hud store, sounds and haptics. Blasts and
 * merges take a path of their own to the 3D lights. Props the worklets need, such as paused and
 * calm, are mirrored into shared values.
 */
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { type AccessibilityActionEvent, Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { sfx } from '@/ui/sound/sfx';
import { C } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { gameTitle } from '../catalogue/gameTitle';
import { makePerf, reportLowQ, watchFrame } from '../frames/frameWatch';
import { useArtLease } from '../frames/useArtLease';
import { useCanvasStage } from '../frames/useCanvasStage';
import type { MiniRoundProps } from '../minigames/miniRound';
import { useScene3D } from '../stage3d/useScene3D';
import { SPECS, makeArenaFeed, placeFeed, writeFeed } from './arena/arenaFeed';
import { SQUISH_3D_ENABLED, memory, sceneLoader, useSquishLights } from './arena/arenaScene';
import { jarLease } from './art/jarLease';
import { getRoomArt } from './art/roomArt';
import { SP_BOMB, SP_WILD, TIERS } from './snacks';
import { aimAt } from './squishAim';
import { makeSquishAssets } from './squishAssets';
import { SquishCanvas } from './SquishCanvas';
import { SQUISH_SFX, SQUISH_WARM, chainCue, hapticFor } from './squishCues';
import { type Power, SquishCoach, SquishDock, SquishScore } from './SquishDock';
import { type SquishHud, createHud } from './squishHud';
import { squishLayout } from './squishLayout';
import { arm, drop, popSmallest, shakeJar, swapNext, tiltJar } from './squishRules';
import { quiet, step } from './squishStep';
import { EV_COMBO, JAR_H, PH_OVER, type SquishWorld, makeWorld } from './squishWorld';
import { useJarTouch } from './useJarTouch';

/** A longer frame was a hitch: the jar moves on by one normal frame. */
const HITCH = 0.1;

/**
 * The names are matched in act, where whatever isn't throw, swap or left aims right.
 */
const ACTIONS = [
  { name: 'left', label: 'Aim left' },
  { name: 'right', label: 'Aim right' },
  { name: 'throw', label: 'Throw' },
  { name: 'swap', label: 'Swap with the next snack' },
];

/** What the script thread hears when something has happened. */
interface Batch extends Omit<SquishHud, 'popArmed'> {
  combo: number;
  maxCombo: number;
  topTier: number;
  seconds: number;
  /**
   * True in a single batch, since told holds back any repeat.
   */
  finished: boolean;
  events: readonly number[];
}

/** One run: the jar, its picture, and what the frame around it hears of it. */
export function SquishRound(props: MiniRoundProps) {
  const { paused, onPause, best } = props;
  const { bottom } = useSafeAreaInsets();
  const calmMode = useCalm();
  // Null until the first effect has run on the UI thread, so each worklet here checks before using
  // it.
  const world = useSharedValue<SquishWorld | null>(null);
  // A counter whose value means nothing: only its change matters, as the sign to draw again.
  const frame = useSharedValue(0);
  const lowQ = useSharedValue(false);
  const perf = useSharedValue(makePerf());
  // How many frames in a row the jar has been quiet.
  const still = useSharedValue(0);
  const told = useSharedValue(false);
  // The sum of blasts and merges last sent to the lights.
  const fed = useSharedValue(0);
  const calm = useSharedValue(calmMode);
  const frozen = useSharedValue(paused);
  // Twin of the hud's popArmed, for worklets to read. Whoever changes one must change the other,
  // or the button and the finger disagree.
  const popArmed = useSharedValue(false);
  const [hud] = useState(createHud);
  const { fonts, size, measure } = useCanvasStage();

  useArtLease(jarLease);
  useEffect(() => calm.set(calmMode), [calm, calmMode]);
  useEffect(() => frozen.set(paused), [frozen, paused]);

  const shell = useLatest(props);
  // A batch scheduled from the UI thread can arrive after the screen has closed; this flag makes
  // handOver drop it.
  const gone = useRef(false);
  useEffect(() => {
    gone.current = false;
    sfx.warm(SQUISH_WARM);
    return () => {
      gone.current = true;
    };
  }, []);

  useEffect(() => {
    // Whatever changes later, this run goes on as it began.
    const { seed, difficulty, best: toBeat } = shell.current;
    scheduleOnUI(() => {
      'worklet';
      const made = makeWorld(seed, difficulty, calm.get());
      made.best = toBeat;
      world.set(made);
      frame.set(frame.get() + 1);
    });
  }, [calm, frame, shell, world]);

  // Stays null until the fonts are settled and the stage has been measured. A new size or inset
  // rebuilds layout and art, but the world is kept apart, so the run survives it.
  const scene = useMemo(() => {
    if (fonts === undefined || size.width === 0) return null;
    const layout = squishLayout(size.width, size.height, bottom);
    return { layout, assets: makeSquishAssets(layout, fonts), room: getRoomArt(layout) };
  }, [bottom, fonts, size]);
  // While paused no frame callback runs, so a rebuilt scene has to ask for its own redraw.
  useEffect(() => {
    if (scene) scheduleOnUI(() => {
      'worklet';
      frame.set(frame.get() + 1);
    }); // prettier-ignore
  }, [frame, scene]);

  // Reads the callbacks through shell, so a batch reaches the latest ones. The rest of the batch,
  // without events, seconds, finished and combo, goes into the hud as it is.
  const handOver = ({ events, seconds, finished, combo, ...now }: Batch) => {
    if (gone.current) return;
    const { score, maxCombo, merges, topTier, drops, popReady, over } = now;
    const { onScore, onCombo, onStats, onDuration, onFinish } = shell.current;
    onScore(score);
    onCombo?.(maxCombo);
    onDuration(seconds);
    // The pattern cuts everything up to the last space, so "Gulab Jamun" becomes "Jamun" and fits
    // the small field.
    onStats([
      { label: 'Largest', value: merges > 0 ? TIERS[topTier]!.name.replace(/.* /, '') : '–' },
      { label: 'Merges', value: String(merges) },
      { label: 'Best combo', value: String(maxCombo) },
      { label: 'Throws', value: String(drops) },
    ]);
    // A pop that went another way must not keep the fingers from throwing.
    if (!popReady || over) popArmed.set(false);
    // Armed survives a batch only while the pop is still there and the run goes on. The old value
    // comes from the hud, since the world isn't asked about it.
    hud.setState((old) => ({ ...now, popArmed: old.popArmed && popReady && !over }));
    // The set plays each kind of event once per batch: three equal merges in one frame give one
    // sound. A combo without a chain cue falls back to its ordinary sound.
    for (const event of new Set(events)) {
      const cue = (event === EV_COMBO && chainCue(combo)) || SQUISH_SFX.get(event);
      if (cue) sfx.play(...cue);
      const feel = hapticFor(event);
      if (feel) haptic[feel]();
    }
    // Comes last, so the shell already has the final score, duration and stats when the run ends.
    if (finished) onFinish();
  };

  const lights = useScene3D({ enabled: SQUISH_3D_ENABLED, userOn: useSquishLights((choice) => choice.on), calm: calmMode, loader: sceneLoader, memory });
  const layout = scene?.layout;
  const [feed] = useState(makeArenaFeed);
  useLayoutEffect(() => {
    if (layout) placeFeed(feed, layout, calmMode);
  }, [calmMode, feed, layout]);
  // The feed is an ordinary object on the script thread, so the frame callback can't write to it
  // directly and schedules this instead.
  const tellLights = (...happened: [blasts: number, blX: number, blY: number, mSeq: number, mX: number, mY: number, mTier: number]) => writeFeed(feed, ...happened);
  const { use3d, overlay, tier } = lights;
  // Middle quality has sparks but no glows: there the flat lamp stays.
  const lit = overlay && tier !== 'off' && SPECS[tier].glows;
  // Lets the frame callback see whether there is a 3D scene to feed.
  const feeds = useSharedValue(use3d);
  useEffect(() => feeds.set(use3d), [feeds, use3d]);

  const loop = useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    const w = world.get();
    if (!w) return;
    // The first frame has no predecessor and counts as a sixtieth of a second; the others turn
    // milliseconds into seconds.
    const dt = timeSincePreviousFrame === null ? 1 / 60 : timeSincePreviousFrame / 1000;
    // The watch comes first in the condition so that it sees each frame, even after quality has
    // dropped. Low quality is reported once and lasts for the rest of this round.
    if (watchFrame(perf.get(), dt * 1000) && !lowQ.get()) {
      lowQ.set(true);
      scheduleOnRN(reportLowQ, 'squish');
    }
    w.calm = calm.get();
    // A gap of 0.25 s moves the jar by 1/60 s, while one of 0.05 s is passed on in full.
    step(w, dt > HITCH ? 1 / 60 : dt);
    const rests = quiet(w) ? still.get() + 1 : 0;
    still.set(rests);
    // A moving jar has rests at 0 and is drawn each frame. A quiet one counts 1, 2, 3 and is drawn
    // on every third, which saves work.
    if (rests % 3 === 0) frame.set(frame.get() + 1);
    const shown = w.blasts + w.mSeq;
    if (feeds.get() && shown !== fed.get()) {
      fed.set(shown);
      scheduleOnRN(tellLights, w.blasts, w.blX, w.blY, w.mSeq, w.mX, w.mY, w.mTier);
    }
    const finished = w.finished && !told.get();
    // Most values reach the hud only along with an event, which keeps quiet frames from crossing
    // threads.
    if (w.evN === 0 && !finished) return;
    if (finished) told.set(true);
    // Copied before the count goes back to 0, because the world uses the same buffer again for the
    // next events.
    const events = w.ev.slice(0, w.evN);
    w.evN = 0;
    scheduleOnRN(handOver, {
      score: w.score,
      combo: w.combo,
      maxCombo: w.maxCombo,
      merges: w.merges,
      topTier: w.topTier,
      drops: w.drops,
      popReady: w.popReady,
      shakeReady: w.shakeReady,
      tiltReady: w.tiltReady,
      bombs: w.bombs,
      wilds: w.wilds,
      special: w.special,
      seconds: Math.ceil(w.t),
      over: w.phase === PH_OVER,
      finished,
      events,
    });
  }, false);
  const runs = scene !== null && !paused;
  // The callback is created inactive, so this is what starts it, stops it on pause and holds it
  // until there is a scene.
  useEffect(() => loop.setActive(runs), [loop, runs]);

  const touch = useJarTouch({ world, frame, frozen, popArmed, layout });

  // Arming is shown right away, without waiting for the next batch.
  const showArmed = (special: number) => hud.setState({ special });

  // Pop is switched here on the script thread, since it only changes what the next touch means.
  // The other powers change the world and so are sent to the UI thread.
  const use = (power: Power) => {
    if (paused) return;
    haptic.tap();
    if (power === 'pop') {
      const armed = !hud.getState().popArmed;
      popArmed.set(armed);
      hud.setState({ popArmed: armed });
      return;
    }
    const kind = power === 'bomb' ? SP_BOMB : SP_WILD;
    // Choosing a thrown special disarms the pop, or the next touch would remove a snack instead of
    // throwing.
    if (power === 'bomb' || power === 'wild') {
      popArmed.set(false);
      hud.setState({ popArmed: false });
    }
    scheduleOnUI(() => {
      'worklet';
      const w = world.get();
      if (!w) return;
      if (power === 'shake') shakeJar(w);
      else if (power === 'tilt') tiltJar(w);
      else if (arm(w, kind)) scheduleOnRN(showArmed, w.special);
      frame.set(frame.get() + 1);
    });
  };

  // Gives a screen reader the moves a finger has. Each aim action shifts the current aim by 0.15
  // to one side, at half the jar's height.
  const act = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    if (paused) return;
    scheduleOnUI(() => {
      'worklet';
      const w = world.get();
      if (!w) return;
      // Who doesn't see the jar can't point at a snack.
      if (actionName === 'throw' && popArmed.get()) popSmallest(w);
      else if (actionName === 'throw') drop(w);
      else if (actionName === 'swap') swapNext(w);
      else aimAt(w, w.trEx + (actionName === 'left' ? -0.15 : 0.15), JAR_H / 2);
      frame.set(frame.get() + 1);
    });
  };

  // Order is depth: the lights lie behind the canvas, and score, pause and dock come after the
  // touch area so that it doesn't cover them.
  return (
    <View style={styles.root} onLayout={measure}>
      {lights.Scene && lights.tier !== 'off' && layout && (
        <lights.Scene feed={feed} W={layout.W} H={layout.H} tier={lights.tier} active={lights.active && !paused} onFail={lights.onFail} onSlow={lights.onSlow} onReady={lights.onReady} />
      )}
      <GestureDetector gesture={touch}>
        <View
          accessible
          accessibilityLabel={`${gameTitle('squish-masti')} jar`}
          accessibilityHint="Drag to aim, let go to throw. Two of the same become the next snack."
          accessibilityActions={ACTIONS}
          onAccessibilityAction={act}
          style={StyleSheet.absoluteFill}
        >
          {scene && <SquishCanvas world={world} frame={frame} lowQ={lowQ} assets={scene.assets} layout={scene.layout} room={scene.room} lit={lit} />}
        </View>
      </GestureDetector>
      {scene && <SquishCoach hud={hud} top={scene.layout.jy + 0.42 * scene.layout.u} />}
      <SquishScore hud={hud} best={best} />
      <Pressable accessibilityRole="button" accessibilityLabel="Pause" hitSlop={8} disabled={paused} onPress={onPause} style={styles.pause}>
        <Icon name="pause" size={20} color={C.white} weight="fill" />
      </Pressable>
      <SquishDock hud={hud} onPower={use} bottom={bottom + 6} />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden' },
  pause: { position: 'absolute', left: 12, top: 14, width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20, backgroundColor: 'rgba(20,8,32,0.55)' },
});
