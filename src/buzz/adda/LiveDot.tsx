/*
 * Draws a red dot that fades in and out without end beside a label. One shared value runs between
 * 0 and 1, and the dot's opacity follows it, so the pulse needs no React renders.
 */
import { Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';

export const LIVE_RED = '#FF3B30';

/**
 * One way only: the value runs back in the same time, so a whole pulse takes 1300 ms.
 */
const HALF_MS = 650;
/** How much of the dot fades away. */
const FADE = 0.7;

interface LiveDotProps {
  label: string;
  /** Of the label, on a ground that isn't the scheme's. */
  color?: string;
}

/** Says that something is happening right now. */
export function LiveDot({ label, color }: LiveDotProps) {
  const styles = useStyles();
  const faded = useSharedValue(0);
  // -1 repeats without end, and `true` reverses each run so the dot doesn't jump back. At the far
  // end the opacity is 1 - 0.7 × 1 = 0.3, so the dot never vanishes.
  useLoop(() => faded.set(withRepeat(withTiming(1, { duration: HALF_MS }), -1, true)), [faded], [], { forever: true });
  const pulsing = useAnimatedStyle(() => ({ opacity: 1 - FADE * faded.get() }));
  return (
    <View accessible aria-label={label} style={styles.row}>
      <Animated.View style={[styles.dot, pulsing]} />
      <Text {...dense} style={[styles.label, color !== undefined && { color }]}>
        {label}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: LIVE_RED },
  label: { ...typo.captionStrong, flexShrink: 1, color: c.danger },
}));
