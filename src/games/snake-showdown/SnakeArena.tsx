/*
 * Shows the match and turns touches into steering and boosting. Snapshots enter through the ref
 * handle and go two ways: into the feed of the 3D stage and, by a hop to the UI thread, into the
 * shared feed. There a frame callback blends the feed, moves the camera, works out the steering
 * and raises the number that makes the canvas draw. The shared objects are built once and changed
 * in place, so a frame costs no React render. Wishes travel back through steer and boost.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { type AccessibilityActionEvent, type LayoutChangeEvent, PixelRatio, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { type FrameInfo, useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { useScene3D } from '../stage3d/useScene3D';
import { makePerf, reportLowQ, watchFrame } from '../frames/frameWatch';
import { typefaces } from '../frames/typefaces';
import { useArtLease } from '../frames/useArtLease';
import { addShake3D, makeFeed3D, pushSnap3D, tellManner, tellWish } from './arena3d/arenaFeed';
import { memory, sceneLoader } from './arena3d/arenaScene';
import { TILT_TY } from './arena3d/tilt';
import { artLease } from './arenaArt';
import { makeArenaAssets } from './arenaAssets';
import { type ArenaLayout, makeCamera, updateCam } from './arenaCamera';
import { ArenaCanvas } from './ArenaCanvas';
import { type ArenaInput, makeInput, steerStep } from './arenaInput';
import { type Feed, makeFeed, pushSnap, stepFeed } from './blend';
import { BoostButton } from './BoostButton';
import type { ArenaScene } from './drawFrame';
import type { SnakeSnap } from './snap';
import { SNAKE_3D_ENABLED, useSnakePrefs } from './snakePrefs';
import { makePops, makeSparks, stepParticles } from './sparks';
import { wrap } from './steering';
import { useArenaTouch } from './useArenaTouch';

/** How the screen feeds the arena, at every tick of the match. */
export interface SnakeArenaHandle {
  push: (snap: SnakeSnap) => void;
  shake: (amount: number) => void;
}

interface SnakeArenaProps {
  ref: Ref<SnakeArenaHandle>;
  onSteer: (angle: number) => void;
  onBoost: (on: boolean) => void;
  /** Steering and boosting are allowed now. */
  controls: boolean;
  /** Too short to boost. */
  boostOff: boolean;
  /** Has no snake to boost, or none any more. */
  watches?: boolean;
  /** Seconds until a wish is seen in a snapshot. */
  latency: number;
  /** Lies over the arena. */
  children?: ReactNode;
}

const MAP = 84;
/** Under the buttons of the head. */
const MAP_TOP = 62;
/**
 * In seconds. A longer frame is stepped as a sixtieth of a second, so that a stall does not fling
 * the camera and particles ahead.
 */
const HITCH = 0.1;
const TURN = 0.8;
const ACTIONS = [{ name: 'left', label: 'Turn left' }, { name: 'right', label: 'Turn right' }]; // prettier-ignore

const makeScene = (): ArenaScene => ({
  cam: makeCamera(),
  parts: makeSparks(),
  pops: makePops(),
  joy: { on: 0, scheme: 1, x: 0, y: 0, dx: 0, dy: 0 },
  pred: { has: 0, a: 0, ta: 0, lat: 0 },
  wish: { ahead: 0, look: 0, lat: 0, leads: false, fed: 9 },
});

/** The playing surface: shows the match as it is handed over, and turns touches into wishes. All that moves, moves on the frame thread. */
export function SnakeArena({ ref, onSteer, onBoost, controls, boostOff, watches = false, latency, children }: SnakeArenaProps) {
  const { top } = useSafeAreaInsets();
  const calm = useCalm();
  const scheme = useSnakePrefs((prefs) => prefs.scheme);
  const doubleTap = useSnakePrefs((prefs) => prefs.doubleTap);
  // Built in one state initialiser, because a call passed straight to useSharedValue would build a
  // new set at each render only to drop it.
  const [first] = useState(() => ({ scene: makeScene(), feed: makeFeed(), perf: makePerf(), io: makeInput() }));
  const scene = useSharedValue<ArenaScene>(first.scene);
  const feed = useSharedValue<Feed>(first.feed);
  const input = useSharedValue<ArenaInput>(first.io);
  // A width of 0 means not measured yet, and the frame step waits for it.
  const lay = useSharedValue<ArenaLayout>({ W: 0, H: 0, top: 0, mini: MAP, ty: 1, ov: 0, calm: 0, lq: 0 });
  const perf = useSharedValue(first.perf);
  const frame = useSharedValue(0);
  const [boosting, setBoosting] = useState(false);
  const wishes = useLatest({ onSteer, onBoost });

  useArtLease(artLease);
  const [assets] = useState(() => makeArenaAssets(PixelRatio.get(), typefaces().display, typefaces().body));

  const [told] = useState(makeFeed3D);
  // Read once without subscribing, so the 3D switch takes effect with the next arena and cannot
  // swap the stage in mid-match.
  const [view3d] = useState(() => useSnakePrefs.getState().view3d);
  const [size, setSize] = useState({ W: 0, H: 0 });
  const stage = useScene3D({ enabled: SNAKE_3D_ENABLED, userOn: view3d, calm, loader: sceneLoader, memory });
  const { Scene, tier, overlay } = stage;

  // Made once, so the frame callback and the gesture can keep them for the whole match. They reach
  // the owner's newest callbacks through wishes.
  const [{ steer, boost }] = useState(() => ({
    steer(angle: number) {
      tellWish(told, angle);
      wishes.current.onSteer(angle);
    },
    boost(on: boolean) {
      setBoosting(on);
      wishes.current.onBoost(on);
    },
  }));

  useImperativeHandle(
    ref,
    () => ({
      push(snap) {
        pushSnap3D(told, snap);
        scheduleOnUI(() => {
          'worklet';
          // The time is taken as the worklet runs, from the same clock that the frame step hands
          // to stepFeed.
          pushSnap(feed.get(), snap, Date.now());
        });
      },
      shake(amount) {
        addShake3D(told, amount);
        scheduleOnUI(() => {
          'worklet';
          const { cam } = scene.get();
          // The stronger shake wins and they do not add up: 0.3 on top of 0.5 leaves 0.5.
          cam.shake = Math.max(cam.shake, amount);
        });
      },
    }),
    [feed, scene, told],
  );

  // Compared while rendering, so the button goes dark in the same pass that takes the controls
  // away, even with a finger still on it.
  const [wasAllowed, setWasAllowed] = useState(controls);
  if (wasAllowed !== controls) {
    setWasAllowed(controls);
    if (!controls) setBoosting(false);
  }
  // The owner must hear that the boost is over as well, and a callback may not be called while
  // rendering. This also runs on mount if the controls are off.
  useEffect(() => {
    if (!controls) wishes.current.onBoost(false);
  }, [controls, wishes]);
  useEffect(() => {
    tellManner(told, calm, latency, controls);
    scheduleOnUI(() => {
      'worklet';
      const io = input.get();
      const { pred, joy } = scene.get();
      io.stick = scheme === 'stick' ? 1 : 0;
      io.dbl = doubleTap ? 1 : 0;
      io.ctl = controls ? 1 : 0;
      lay.get().calm = calm ? 1 : 0;
      pred.lat = latency;
      // Without controls the touch in progress is let go: stick, predicted heading, tapped boost
      // and finger are cleared, or an old touch could steer on once the controls return.
      if (controls) return;
      joy.on = 0;
      pred.has = 0;
      io.tapBoost = 0;
      io.finger = -1;
    });
  }, [scheme, doubleTap, controls, calm, latency, input, scene, lay, told]);
  useEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      const layout = lay.get();
      layout.ov = overlay ? 1 : 0;
      // The camera and steerStep both work with ty, so picture and touch change their tilt
      // together.
      layout.ty = overlay ? TILT_TY : 1;
    });
  }, [overlay, lay]);

  // The same one for the whole match, or its frames would begin anew with every word of the HUD.
  const [step] = useState(() => ({ timeSincePreviousFrame }: FrameInfo) => {
    'worklet';
    const layout = lay.get();
    if (layout.W === 0) return;
    // The first frame has no predecessor and counts as a sixtieth of a second.
    const raw = timeSincePreviousFrame === null ? 1 / 60 : timeSincePreviousFrame / 1000;
    // A stall of 250 ms moves things by about 17 ms, while watchFrame below is still given the
    // full 250.
    const dt = raw > HITCH ? 1 / 60 : raw;
    const now = Date.now();
    const { cam, parts, pops, pred, joy } = scene.get();
    // The order matters: the camera follows the feed just blended, and the steering reads the
    // camera just moved.
    stepFeed(feed.get(), now);
    updateCam(cam, feed.get(), layout, now, dt);
    const news = steerStep(joy, pred, input.get(), cam, layout.ty, now, dt);
    // Only a finite angle is news, so frames without one do not cross to the other thread.
    if (Number.isFinite(news)) scheduleOnRN(steer, news);
    // Once lq is 1 nothing here sets it back, so slowness is reported once per arena. From then on
    // the particles are stepped as they are in calm mode.
    if (watchFrame(perf.get(), raw * 1000) && layout.lq === 0) {
      layout.lq = 1;
      scheduleOnRN(reportLowQ, 'snake');
    }
    stepParticles(parts, pops, feed.get(), dt, layout.calm === 1 || layout.lq === 1);
    // Comes last, so that the canvas draws what this step has finished.
    frame.set(frame.get() + 1);
  });
  // Created asleep; the effect below wakes it and halts it with the stage.
  const frames = useFrameCallback(step, false);
  useEffect(() => frames.setActive(stage.active), [frames, stage.active]);

  const touch = useArenaTouch(scene, input, boost);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    // Kept in React state too, because the 3D scene is mounted only once there is a width.
    setSize({ W: width, H: height });
    scheduleOnUI(() => {
      'worklet';
      const now = lay.get();
      now.W = width;
      now.H = height;
      now.top = top + MAP_TOP;
    });
  };
  // Turns for those who cannot drag: 0.8 is taken from or added to the camera's heading and
  // wrapped. That heading lives on the UI thread, hence the hop there and back to call steer.
  const act = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    if (!controls) return;
    scheduleOnUI(() => {
      'worklet';
      scheduleOnRN(steer, wrap(scene.get().cam.ha + (actionName === 'left' ? -TURN : TURN)));
    });
  };

  // The order gives the layers: the 3D scene lies lowest, then the canvas that takes the touches,
  // then the boost button, with the children on top.
  return (
    <View style={styles.root} onLayout={measure}>
      {Scene && tier !== 'off' && size.W > 0 && (
        <Scene feed={told} W={size.W} H={size.H} tier={tier} active={stage.active} onFail={stage.onFail} onSlow={stage.onSlow} onReady={stage.onReady} />
      )}
      <GestureDetector gesture={touch}>
        <View accessible accessibilityLabel="Snake arena" accessibilityActions={ACTIONS} onAccessibilityAction={act} style={StyleSheet.absoluteFill}>
          <ArenaCanvas feed={feed} scene={scene} lay={lay} frame={frame} assets={assets} />
        </View>
      </GestureDetector>
      {!watches && <BoostButton on={boosting} off={boostOff} enabled={controls} onBoost={boost} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, overflow: 'hidden', backgroundColor: '#070B1A' } });
