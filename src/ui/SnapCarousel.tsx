/*
 * Shows a horizontal row of cards that stops at card boundaries, with the cards further from the
 * leading position smaller and fainter. The scroll handler writes the offset to one shared value,
 * and each `CarouselItem` derives its look from it without a React render. Native platforms snap
 * by interval, a browser by the CSS at the end.
 */
import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Extrapolation,
  type SharedValue,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useRailGesture } from './HRail';
import { useCalm } from './calm';
import { haptic } from './touch/haptic';

interface SnapCarouselProps<T> {
  data: readonly T[];
  itemWidth: number;
  gap?: number;
  keyOf: (item: T) => string;
  render: (item: T, index: number) => ReactNode;
  padding?: number;
}

/** A row of cards that comes to rest card by card. */
export function SnapCarousel<T>({ data, itemWidth, gap = 12, keyOf, render, padding = 18 }: SnapCarouselProps<T>) {
  // From the start of one card to the start of the next, 212 for a width of 200 and a gap of 12.
  // Snapping, the index and the fading all count in this unit, so it must match the layout.
  const step = itemWidth + gap;
  const x = useSharedValue(0);
  // No card has the index -1, so the first stop ticks even on card 0; later ones tick just when
  // the card has changed.
  const settled = useSharedValue(-1);
  const tick = haptic.tick;

  const follow = useAnimatedScrollHandler({
    onScroll: ({ contentOffset }) => {
      x.set(contentOffset.x);
    },
    onMomentumEnd: ({ contentOffset }) => {
      const index = Math.round(contentOffset.x / step);
      if (index === settled.get()) return;
      settled.set(index);
      scheduleOnRN(tick);
    },
  });

  return (
    <GestureDetector gesture={useRailGesture()}>
      <Animated.ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={step}
        decelerationRate="fast"
        disableIntervalMomentum
        onScroll={follow}
        scrollEventThrottle={16}
        style={Platform.OS === 'web' && [webSnap.row, { scrollPaddingLeft: padding }]}
        contentContainerStyle={{ paddingHorizontal: padding, gap }}
      >
        {data.map((item, i) => (
          <CarouselItem key={keyOf(item)} i={i} x={x} step={step} width={itemWidth}>
            {render(item, i)}
          </CarouselItem>
        ))}
      </Animated.ScrollView>
    </GestureDetector>
  );
}

interface CarouselItemProps {
  i: number;
  x: SharedValue<number>;
  step: number;
  width: number;
  children?: ReactNode;
}

export function CarouselItem({ i, x, step, width, children }: CarouselItemProps) {
  const calm = useCalm();
  const receding = useAnimatedStyle(() => {
    // The distance in cards: at an offset of 318 and a step of 212 the row stands at 1.5, so cards
    // 1 and 2 are both half a card away, with a scale of 0.98.
    const away = Math.abs(x.get() / step - i);
    return {
      opacity: interpolate(away, [0, 1.5], [1, calm ? 0.9 : 0.88], Extrapolation.CLAMP),
      transform: [{ scale: calm ? 1 : interpolate(away, [0, 1], [1, 0.96], Extrapolation.CLAMP) }],
    };
  });
  return <Animated.View style={[{ width }, Platform.OS === 'web' && webSnap.item, receding]}>{children}</Animated.View>;
}

/** A browser knows no snap interval; its own scroll snapping does the same. */
const webSnap = {
  row: { scrollSnapType: 'x mandatory' } as object,
  item: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object,
};
