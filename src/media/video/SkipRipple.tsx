/*
 * Shows a disc with an arrow and the skipped seconds, on the left for a skip back and on the right
 * for one forward. The caller moves it through `progress`: the way to 1 brings it in, and the way
 * from 1 to 2 fades it out.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { type SharedValue, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { C } from '@/ui/tokens';
import { vc } from '../videoStyles';

interface SkipRippleProps {
  /** 0 to 2. */
  progress: SharedValue<number>;
  /** Negative for a skip back. */
  seconds: number;
  /**
   * Keeps the disc at full size, so that only the fade is left.
   */
  calm: boolean;
  /** Instead of the usual glass. */
  fill?: string;
}

/** Answers a double tap on the side that was tapped. */
export function SkipRipple({ progress, seconds, calm, fill }: SkipRippleProps) {
  // Opacity climbs fast, to 0.45 at 0.15 and 0.9 at 0.3, holds until 1 and is down to 0.45 at 1.5.
  // The scale takes longer to arrive: 0.8 at 0.5 and 1 at 1.
  const rippling = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.3, 1, 2], [0, 0.9, 0.9, 0]),
    transform: [{ scale: calm ? 1 : interpolate(progress.get(), [0, 1, 2], [0.6, 1, 1]) }],
  }));
  // The sign chooses only the side and the arrow; -10 reads as 10 s on the left.
  const back = seconds < 0;
  return (
    <View aria-hidden style={[vc.cover, vc.untouched, styles.half, back ? styles.left : styles.right]}>
      <Animated.View style={[styles.disc, vc.center, vc.glass, fill !== undefined && { backgroundColor: fill }, rippling]}>
        <Icon name="play-forward" weight="fill" mirrored={back} size={28} color={C.white} />
        <Text style={[vc.text, vc.digits]}>{Math.abs(seconds)} s</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** Above the buttons in the middle. */
  half: { paddingTop: '36%', paddingHorizontal: 28 },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  disc: { width: 96, height: 96, borderRadius: 48, gap: 2 },
});
