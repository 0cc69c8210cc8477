import { useEffect, useMemo, useRef, useState } from 'react';
import { type AccessibilityActionEvent, type LayoutChangeEvent, PixelRatio, Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { sfx } from '@/ui/sound/sfx';
import { C } from '@/ui/tokens';
import { gameTitle } from '../catalogue/gameTitle';
import { FinalChaiClock } from '../frames/FinalChaiClock';
import { makePerf, reportLowQ, watchFrame } from '../frames/frameWatch';
import { type GlassFonts, makeFonts } from '../frames/gfx';
import { streetLayout } from '../frames/street/streetLayout';
import { loadTypefaces, typefaces } from '../frames/typefaces';
import { useArtLease } from '../frames/useArtLease';
import { useRunnerTouch } from '../frames/useRunnerTouch';
import { BONUS_S } from '../minigames/finalWindow';
import { MINI_ROUND_SECONDS } from '../minigames/miniGames';
import type { MiniRoundProps } from '../minigames/miniRound';
import { artLease } from './art/dashArt';
import { makeDashAssets } from './dashAssets';
import { DashCanvas } from './DashCanvas';
import { prime } from './dashCourse';
import { RACE_HEADER } from './DashRaceHeader';
import { jump, steer, step } from './dashRules';
import { DASH_SFX, DASH_WARM } from './dashSounds';
import { type DashWorld, EV_CHAI, EV_FIN, EV_FINISH, EV_GO, makeWorld } from './dashWorld';

/** Seconds between two hand-overs of a score in which nothing else happened. */
const HAND_OVER = 0.25;
/** The world's clock is within a second of the one that ends the round. */
const LAST_MOMENT = 1.2;
/** A longer frame was a hitch: the world moves on by one normal frame. */
const HITCH = 0.1;

const ACTIONS = [
  { name: 'left', label: 'Steer left' },
  { name: 'right', label: 'Steer right' },
  { name: 'jump', label: 'Jump' },
];

/** One run: the world, its picture, and what the frame around it hears of it. */
export function DashRound(props: MiniRoundProps) {
  const { paused, onPause } = props;
  const { top } = useSafeAreaInsets();
  const calmMode = useCalm();
  const world = useSharedValue<DashWorld | null>(null);
  const frame = useSharedValue(0);
  const lowQ = useSharedValue(false);
  const perf = useSharedValue(makePerf());
  const syncT = useSharedValue(0);
  const sentScore = useSharedValue(-1);
  const calm = useSharedValue(calmMode);
  const frozen = useSharedValue(paused);
  // Loaded behind the intro as a rule; a round that began without them waits a moment.
  const [fonts, setFonts] = useState<GlassFonts | null | undefined>(() => makeFonts(typefaces().display, typefaces().body) ?? undefined);
  const [size, setSize] = useState({ width: 0, height: 0 });

  useArtLease(artLease);
  useEffect(() => calm.set(calmMode), [calm, calmMode]);
  useEffect(() => frozen.set(paused), [frozen, paused]);

  const shell = useLatest(props);
  const told = useRef({ chais: 0, fins: 0, finished: false, stats: '', gone: false });
  useEffect(() => {
    const mine = told.current;
    mine.gone = false;
    const { onWarm } = shell.current;
    onWarm(true);
    sfx.warm(DASH_WARM);
    void loadTypefaces().then(({ display, body }) => !mine.gone && setFonts((old) => old ?? makeFonts(display, body)));
    return () => {
      mine.gone = true;
      onWarm(false);
    };
  }, [shell]);

  useEffect(() => {
    // Whatever changes later, this run goes on as it began.
    const { seed: from, difficulty: level, initialScore: base, best: toBeat, secondsLeft: left } = shell.current;
    scheduleOnUI(() => {
      'worklet';
      const made = makeWorld(from, level, base, Math.max(0, MINI_ROUND_SECONDS - left), calm.get());
      made.best = toBeat;
      made.clk = left;
      prime(made);
      world.set(made);
      frame.set(frame.get() + 1);
    });
  }, [calm, frame, shell, world]);

  const scene = useMemo(() => {
    if (fonts === undefined || size.width === 0) return null;
    const layout = { ...streetLayout(size.width, size.height), top: top + RACE_HEADER };
    return { layout, assets: makeDashAssets(layout, PixelRatio.get(), fonts) };
  }, [fonts, size, top]);
  useEffect(() => {
    if (scene) scheduleOnUI(() => {
      'worklet';
      frame.set(frame.get() + 1);
    }); // prettier-ignore
  }, [frame, scene]);

  const handOver = (score: number, combo: number, coins: number, near: number, metres: number, events: readonly number[]) => {
    const mine = told.current;
    if (mine.gone) return;
    const { onScore, onCombo, onStats, onTime, onWarm, onFinish } = shell.current;
    onScore(score);
    onCombo?.(combo);
    const stats = `${coins}|${near}|${combo}|${metres}`;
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
      if (event === EV_CHAI) onTime(`chai-${++mine.chais}`);
      else if (event === EV_FIN) onTime(`fin-${++mine.fins}@${BONUS_S * 1000}`);
      else if (event === EV_GO) onWarm(false);
      else if (event === EV_FINISH && !mine.finished) {
        mine.finished = true;
        onWarm(false);
        onFinish();
      }
    }
  };

  const loop = useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    const running = world.get();
    if (!running) return;
    const raw = timeSincePreviousFrame === null ? 1 / 60 : timeSincePreviousFrame / 1000;
    if (watchFrame(perf.get(), raw * 1000) && !lowQ.get()) {
      lowQ.set(true);
      scheduleOnRN(reportLowQ, 'dash');
    }
    const dt = raw > HITCH ? 1 / 60 : raw;
    running.calm = calm.get();
    step(running, dt);
    frame.set(frame.get() + 1);
    const waited = syncT.get() + dt;
    // At the very end every point is told at once, or time could run out on one that was seen.
    const due = waited >= HAND_OVER || running.clk < LAST_MOMENT;
    if (running.evN === 0 && !(due && running.score !== sentScore.get())) {
      syncT.set(waited);
      return;
    }
    syncT.set(0);
    sentScore.set(running.score);
    const events = running.ev.slice(0, running.evN);
    running.evN = 0;
    scheduleOnRN(handOver, running.score, running.maxCombo, running.coins, running.near, Math.floor(running.d), events);
  }, false);
  const runs = scene !== null && !paused;
  useEffect(() => {
    loop.setActive(runs);
    return () => loop.setActive(false);
  }, [loop, runs]);

  const touch = useRunnerTouch({ world, frozen, steer, up: jump, cornerY: top + RACE_HEADER, width: size.width });
  const act = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    if (paused) return;
    scheduleOnUI(() => {
      'worklet';
      const running = world.get();
      if (!running) return;
      if (actionName === 'jump') jump(running);
      else steer(running, actionName === 'left' ? -1 : 1);
    });
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize((old) => (Math.abs(old.width - layout.width) < 1 && Math.abs(old.height - layout.height) < 1 ? old : { width: layout.width, height: layout.height }));

  return (
    <View style={[styles.root, { marginTop: -top - RACE_HEADER }]} onLayout={measure}>
      <GestureDetector gesture={touch}>
        <View
          accessible
          accessibilityLabel={`${gameTitle('auto-dash')} road`}
          accessibilityHint="Swipe or tap left and right to change lanes. Swipe up to jump over potholes."
          accessibilityActions={ACTIONS}
          onAccessibilityAction={act}
          style={StyleSheet.absoluteFill}
        >
          {scene && <DashCanvas world={world} frame={frame} lowQ={lowQ} assets={scene.assets} layout={scene.layout} />}
        </View>
      </GestureDetector>
      <FinalChaiClock world={world} />
      <Pressable accessibilityRole="button" accessibilityLabel="Pause" hitSlop={8} disabled={paused} onPress={onPause} style={[styles.pause, { top: top + RACE_HEADER + 14 }]}>
        <Icon name="pause" size={20} color={C.white} weight="fill" />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden', backgroundColor: '#3FA9F5' },
  pause: {
    position: 'absolute',
    left: 12,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.2,
    borderColor: 'rgba(255,255,255,0.2)',
    backgroundColor: 'rgba(8,18,22,0.72)',
  },
});
