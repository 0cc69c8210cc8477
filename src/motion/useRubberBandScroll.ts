import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/** Gives an animated scroll view its `onScroll`, and a `RubberBand` the offset that follows. */
export function useRubberBandScroll() {
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollY.set(contentOffset.y);
  });
  return { scrollY, onScroll };
}
