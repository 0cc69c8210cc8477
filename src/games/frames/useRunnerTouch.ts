import { useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';

interface RunnerTouch<World> {
  world: SharedValue<World | null>;
  /** Hears no finger while this is true. */
  frozen: SharedValue<boolean>;
  steer: (world: World, dir: number) => void;
  up: (world: World) => void;
  down?: (world: World) => void;
  /** Below this height, where the pause button sits, a tap in the left corner steers nothing. */
  cornerY: number;
  width: number;
}

const CORNER = 64;
/** Points, and points a second, that a swipe up or down needs; less where one must also slide in time. */
const JUMPS = [26, 450] as const;
const SLIDES = [24, 420] as const;

/** Swipes and taps that drive a runner. They act on the frame thread, before the finger is lifted; one swipe acts once. */
export function useRunnerTouch<World extends { swipe: boolean }>({ world, frozen, steer, up, down, cornerY, width }: RunnerTouch<World>) {
  const [far, fast] = down ? SLIDES : JUMPS;
  const pan = usePanGesture({
    testID: 'road-swipe',
    minDistance: 10,
    onActivate: () => {
      'worklet';
      const running = world.get();
      if (running) running.swipe = false;
    },
    onUpdate: ({ translationX: x, translationY: y }) => {
      'worklet';
      const running = world.get();
      if (!running || frozen.get() || running.swipe) return;
      if (Math.abs(x) > 22 && Math.abs(x) > Math.abs(y)) steer(running, x);
      else if (y < -far && Math.abs(y) > Math.abs(x)) up(running);
      else if (down && y > far && Math.abs(y) > Math.abs(x)) down(running);
      else return;
      running.swipe = true;
    },
    onDeactivate: ({ velocityX: vx, velocityY: vy, canceled }) => {
      'worklet';
      const running = world.get();
      if (!running || frozen.get() || running.swipe || canceled) return;
      if (Math.abs(vx) > 350 && Math.abs(vx) > Math.abs(vy)) steer(running, vx);
      else if (vy < -fast) up(running);
      else if (down && vy > fast) down(running);
    },
    onFinalize: () => {
      'worklet';
      const running = world.get();
      if (running) running.swipe = false;
    },
  });
  const tap = useTapGesture({
    maxDuration: 320,
    maxDistance: 14,
    onActivate: ({ x, y }) => {
      'worklet';
      const running = world.get();
      if (!running || frozen.get() || (x < CORNER && y < cornerY + CORNER)) return;
      steer(running, x < width / 2 ? -1 : 1);
    },
  });
  return useCompetingGestures(pan, tap);
}
