import { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface StageValues {
  /** 0 closed to 1 open. */
  enter: SharedValue<number>;
  /** How far a finger has pulled the video off its place. */
  drag: SharedValue<number>;
  /** 0 to 1: the controls. */
  chrome: SharedValue<number>;
}

/** How the parts of the full-screen video follow the finger that throws it away. */
export function useStageMotion({ enter, drag, chrome }: StageValues, calm: boolean) {
  const backdrop = useAnimatedStyle(() => ({
    opacity: enter.get() * interpolate(Math.abs(drag.get()), [0, 300], [1, 0.25], Extrapolation.CLAMP),
  }));
  const picture = useAnimatedStyle(() => {
    const grown = calm ? 1 : interpolate(enter.get(), [0, 1], [0.92, 1]);
    const shrunk = interpolate(Math.abs(drag.get()), [0, 400], [1, 0.85], Extrapolation.CLAMP);
    return { opacity: enter.get(), transform: [{ translateY: drag.get() }, { scale: grown * shrunk }] };
  });
  const controls = useAnimatedStyle(() => ({
    opacity: chrome.get() * enter.get() * interpolate(Math.abs(drag.get()), [0, 80], [1, 0], Extrapolation.CLAMP),
  }));
  return { backdrop, picture, controls };
}
