import { useMemo, useRef } from 'react';
import { type AccessibilityActionEvent, PixelRatio, Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnUI } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { sfx } from '@/ui/sound/sfx';
import { C } from '@/ui/tokens';
import { gameTitle } from '../catalogue/gameTitle';
import { FinalChaiClock } from '../frames/FinalChaiClock';
import { RACE_HEADER } from '../frames/RaceHeader';
import { streetLayout } from '../frames/street/streetLayout';
import { type Runner, type RunnerStart, useRunnerLoop } from '../frames/useRunnerLoop';
import { useRunnerStage } from '../frames/useRunnerStage';
import { useRunnerTouch } from '../frames/useRunnerTouch';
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
    prime(world);
    return world;
  },
  step,
  counts: ({ maxCombo, coins, near, d }: DashWorld) => {
    'worklet';
    return [maxCombo, coins, near, Math.floor(d)];
  },
};

const ACTIONS = [
  { name: 'left', label: 'Steer left' },
  { name: 'right', label: 'Steer right' },
  { name: 'jump', label: 'Jump' },
];

/** One run: the world, its picture, and what the frame around it hears of it. */
export function DashRound(props: MiniRoundProps) {
  const { paused, onPause } = props;
  const { top, fonts, size, measure } = useRunnerStage();
  const told = useRef({ chais: 0, fins: 0, finished: false, stats: '' });

  const scene = useMemo(() => {
    if (fonts === undefined || size.width === 0) return null;
    const layout = { ...streetLayout(size.width, size.height), top: top + RACE_HEADER };
    return { layout, assets: makeDashAssets(layout, PixelRatio.get(), fonts) };
  }, [fonts, size, top]);

  const tell = (score: number, counts: readonly number[], events: readonly number[]) => {
    const mine = told.current;
    const [combo = 0, coins = 0, near = 0, metres = 0] = counts;
    const { onScore, onCombo, onStats, onTime, onWarm, onFinish } = props;
    onScore(score);
    onCombo?.(combo);
    const stats = counts.join('|');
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
  const { world, frame, lowQ, frozen } = useRunnerLoop({ round: props, runner: DASH, ready: scene !== null, tell });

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
