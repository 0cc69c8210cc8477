/*
 * Turns one pan gesture into changes of the jar, all inside worklets. Touch points become jar
 * units by taking off `jx` and `jy` and dividing by `u`. Beginning and moving only aim; the lift
 * decides between popping, swapping and throwing. The world is changed in place, so raising
 * `frame` is what marks the change.
 */
import { usePanGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { aimAt, SPAWN_Y } from './squishAim';
import { NEXT_REACH, NEXT_RIGHT, NEXT_Y, type SquishLayout } from './squishLayout';
import { drop, popAt, swapNext } from './squishRules';
import type { SquishWorld } from './squishWorld';

interface JarTouchOptions {
  world: SharedValue<SquishWorld | null>;
  frame: SharedValue<number>;
  frozen: SharedValue<boolean>;
  /** The next touch takes a snack out of the jar. */
  popArmed: SharedValue<boolean>;
  layout: SquishLayout | undefined;
}

/** One finger aims and throws, swaps the next snack or pops one. */
export function useJarTouch({ world, frame, frozen, popArmed, layout }: JarTouchOptions) {
  // Without a layout `u` is 1, so the divisions below stay finite.
  const { W, jx, jy, u } = layout ?? { W: 0, jx: 0, jy: 0, u: 1 };
  return usePanGesture({
    testID: 'jar',
    minDistance: 0,
    shouldCancelWhenOutside: false,
    onBegin: ({ x, y }) => {
      'worklet';
      const w = world.get();
      if (!w || frozen.get() || popArmed.get()) return;
      w.aiming = true;
      aimAt(w, (x - jx) / u, (y - jy) / u);
      frame.set(frame.get() + 1);
    },
    onUpdate: ({ x, y }) => {
      'worklet';
      const w = world.get();
      if (!w || frozen.get() || popArmed.get()) return;
      aimAt(w, (x - jx) / u, (y - jy) / u);
      frame.set(frame.get() + 1);
    },
    onDeactivate: ({ x, y, canceled }) => {
      'worklet';
      const w = world.get();
      if (!w || frozen.get() || canceled) return;
      const across = (x - jx) / u;
      const down = (y - jy) / u;
      if (popArmed.get()) {
        // A miss leaves the pop armed for another try, as long as `popReady` still holds.
        if (popAt(w, across, down) || !w.popReady) popArmed.set(false);
        return;
      }
      // Measured in view points, not jar units, and tested first: a lift this close to the next
      // snack swaps and never throws.
      if (Math.hypot(x - (W - NEXT_RIGHT), y - NEXT_Y) < NEXT_REACH) {
        swapNext(w);
      } else if (down >= SPAWN_Y) {
        aimAt(w, across, down);
        drop(w);
      }
      frame.set(frame.get() + 1);
    },
    // Cancelled touches end here too, so `aiming` does not stay set.
    onFinalize: () => {
      'worklet';
      const w = world.get();
      if (!w?.aiming) return;
      w.aiming = false;
      frame.set(frame.get() + 1);
    },
  });
}
