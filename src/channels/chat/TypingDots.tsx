/*
 * Draws three dots that hop in a wave for as long as they are mounted. Each Dot runs its own
 * endless loop, and its place sets how late it starts.
 */
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withRepeat, withSequence, withTiming } from 'react-native-reanimated';
import { makeStyles } from '@/ui/theme';
import { useLoop } from '@/ui/useLoop';

/**
 * The time for one way, so up and down together take 520 ms.
 */
const STEP = { duration: 260 };
const APART_MS = 140;
const RISE = -5;

/** Somebody is writing; the header says who. */
export function TypingDots() {
  const styles = useStyles();
  return (
    <View aria-hidden style={styles.row}>
      {[0, 1, 2].map((place) => (
        <Dot key={place} place={place} />
      ))}
    </View>
  );
}

function Dot({ place }: { place: number }) {
  const styles = useStyles();
  const y = useSharedValue(0);
  // The delay stands outside the repeat and is waited out once: the dots start at 0, 140 and 280
  // ms and then keep that distance. The -1 repeats without end.
  useLoop(
    () => y.set(withDelay(place * APART_MS, withRepeat(withSequence(withTiming(RISE, STEP), withTiming(0, STEP)), -1))),
    [y],
    [],
    { forever: true },
  );
  const hopping = useAnimatedStyle(() => ({ transform: [{ translateY: y.get() }] }));
  return <Animated.View style={[styles.dot, hopping]} />;
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 4, paddingTop: 12, paddingBottom: 8, paddingHorizontal: 54 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: c.primary },
}));
