import type { ReactNode } from 'react';
import { type AccessibilityActionEvent, Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { MarkPulse } from '@/art/MarkPulse';
import { C } from '@/ui/tokens';
import { useMiniSecondsLeft } from '../minigames/miniClock';
import { MINI_ROUND_SECONDS } from '../minigames/miniGames';
import type { MiniRoundProps } from '../minigames/miniRound';
import { FinalChaiClock } from './FinalChaiClock';
import { RACE_HEADER } from './RaceHeader';
import type { Run } from './run';
import type { useCanvasStage } from './useCanvasStage';
import { useRunnerTouch } from './useRunnerTouch';

interface RunnerViewProps<World> {
  round: Pick<MiniRoundProps, 'paused' | 'onPause'>;
  stage: ReturnType<typeof useCanvasStage>;
  world: SharedValue<World | null>;
  frozen: SharedValue<boolean>;
  /** What one can do; these run on the frame thread. */
  steer: (world: World, dir: number) => void;
  jump: (world: World) => void;
  slide?: (world: World) => void;
  /** For those who don't see it. */
  label: string;
  hint: string;
  sky: string;
  /** Beneath the canvas, and over it. */
  below?: ReactNode;
  above?: ReactNode;
  children: ReactNode;
}

const LEFT = { name: 'left', label: 'Steer left' };
const RIGHT = { name: 'right', label: 'Steer right' };
const JUMP = { name: 'jump', label: 'Jump' };
const SLIDE = { name: 'slide', label: 'Slide' };

/** A runner's street behind the whole screen, which hears the fingers, and the button that stops it. */
export function RunnerView<World extends Run>({ round, stage, world, frozen, steer, jump, slide, ...shown }: RunnerViewProps<World>) {
  const { label, hint, sky, below, above, children } = shown;
  const { paused, onPause } = round;
  const head = stage.top + RACE_HEADER;
  const touch = useRunnerTouch({ world, frozen, steer, up: jump, down: slide, cornerY: head, width: stage.size.width });
  const act = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    if (paused) return;
    scheduleOnUI(() => {
      'worklet';
      const running = world.get();
      if (!running) return;
      if (actionName === 'jump') jump(running);
      else if (actionName === 'slide') slide?.(running);
      else steer(running, actionName === 'left' ? -1 : 1);
    });
  };
  return (
    <View style={[styles.root, { marginTop: -head, backgroundColor: sky }]} onLayout={stage.measure}>
      <Painting />
      {below}
      <GestureDetector gesture={touch}>
        <View
          accessible
          accessibilityLabel={label}
          accessibilityHint={hint}
          accessibilityActions={slide ? [LEFT, RIGHT, JUMP, SLIDE] : [LEFT, RIGHT, JUMP]}
          onAccessibilityAction={act}
          style={StyleSheet.absoluteFill}
        >
          {children}
        </View>
      </GestureDetector>
      {above}
      <FinalChaiClock world={world} />
      <Pressable accessibilityRole="button" accessibilityLabel="Pause" hitSlop={8} disabled={paused} onPress={onPause} style={[styles.pause, { top: head + 14 }]}>
        <Icon name="pause" size={20} color={C.white} weight="fill" />
      </Pressable>
    </View>
  );
}

/** Behind the canvas, which covers it as soon as it has something to show. */
function Painting() {
  return useMiniSecondsLeft() >= MINI_ROUND_SECONDS && <MarkPulse size={64} style={styles.painting} />;
}

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden' },
  painting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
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
