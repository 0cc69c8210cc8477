/*
 * Maps a page's scroll offset to a header whose background and content move at different rates. A
 * positive offset means scrolled up, a negative one pulled past the top. Two styles and a reaction
 * read it on the UI thread. Calm stops the movement, while the fade and the tick still follow the
 * scroll.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { buzz } from './fx';

interface RubberBandProps {
  /** From `useRubberBandScroll`. */
  scrollY: SharedValue<number>;
  height: number;
  background?: ReactNode;
  children?: ReactNode;
  /** How much of the way up the background stays behind. */
  parallax?: number;
  maxStretch?: number;
  fade?: boolean;
  /** A pull further than this ticks; 0 never does. */
  pullHaptic?: number;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** A header that stretches when its page is pulled down past the top. */
export function RubberBand({
  scrollY,
  height,
  background,
  children,
  parallax = 0.5,
  maxStretch = 1.9,
  fade = true,
  pullHaptic = 96,
  style,
  contentStyle,
}: RubberBandProps) {
  const calm = useCalm();
  // At least 1, since it divides the offset below.
  const band = Math.max(1, height);

  // For a band of 200, a pull of 100 scales the background to 1.5, up to maxStretch. Scrolling up
  // by 100 shifts it down by 50, so it leaves at half speed.
  const stretching = useAnimatedStyle(() => {
    const y = calm ? 0 : scrollY.get();
    return {
      transform: [{ translateY: Math.max(0, y) * parallax }, { scale: Math.min(maxStretch, 1 + Math.max(0, -y) / band) }],
    };
  });
  // The content is gone after 70% of the band, 140 of 200, and swells by 6% at most. The fade uses
  // the raw offset, so calm does not turn it off.
  const swelling = useAnimatedStyle(() => {
    const y = scrollY.get();
    const moved = calm ? 0 : y;
    return {
      opacity: fade ? Math.min(1, Math.max(0, 1 - y / (0.7 * band))) : 1,
      transform: [
        { translateY: Math.max(0, moved) * parallax * 0.35 },
        { scale: 1 + 0.06 * Math.min(1, Math.max(0, -moved) / band) },
      ],
    };
  });
  // The earlier value is null on the first run, so a header that starts out pulled does not tick.
  // The pull must come back within the limit before it can tick again.
  useAnimatedReaction(
    () => pullHaptic > 0 && -scrollY.get() > pullHaptic,
    (far, before) => {
      if (far && before === false) scheduleOnRN(buzz, 'tick');
    },
  );

  return (
    <View style={[{ height: band }, style]}>
      {background !== undefined && <Animated.View style={[styles.background, stretching]}>{background}</Animated.View>}
      <Animated.View style={[styles.content, contentStyle, swelling]}>{children}</Animated.View>
    </View>
  );
}

/**
 * With the bottom as origin the stretch goes upwards, into the gap that the pull opens.
 */
const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, transformOrigin: 'bottom', pointerEvents: 'none' },
  content: { flex: 1, transformOrigin: 'bottom' },
});
