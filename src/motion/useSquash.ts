/*
 * Plays short scale moves on a view. Each move takes both axes to a target by timing and then
 * springs them back to 1; the three moves differ only in targets and timing.
 */
import { useMemo } from 'react';
import { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { jEase, jSpring } from './juice';

const quick = { duration: 70, easing: jEase.out };
const plain = { duration: 90 };
const smooth = { duration: 90, easing: jEase.out };

/** Squashes, stretches or swells the view that wears `style`; in calm mode it stays as it is. */
export function useSquash() {
  const calm = useCalm();
  const sx = useSharedValue(1);
  const sy = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scaleX: sx.get() }, { scaleY: sy.get() }] }));
  // Memoised so that the moves keep their identity until calm mode changes.
  const moves = useMemo(() => {
    const go = (x: number, y: number, timing: typeof plain) => {
      if (calm) return;
      // A move that interrupts another starts from the current scale and still ends at 1.
      sx.set(withSequence(withTiming(x, timing), withSpring(1, jSpring.juicy)));
      sy.set(withSequence(withTiming(y, timing), withSpring(1, jSpring.juicy)));
    };
    return {
      // By default 1.18 wide and 0.82 high.
      bump: (amount = 0.18) => go(1 + amount, 1 - amount, quick),
      stretch: (amount = 0.12) => go(1 - amount, 1 + amount, plain),
      nudge: (scale = 1.08) => go(scale, scale, smooth),
    };
  }, [calm, sx, sy]);
  return { style, ...moves };
}
