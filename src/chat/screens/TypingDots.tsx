/*
 * Draws a bubble with three dots that hop one after the other for as long as it is mounted. Each
 * dot has one shared value, which drives both its opacity and its height. The bubble fades in and
 * out by itself, so the parent only has to render it or not.
 */
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { makeStyles } from '@/ui/theme';
import { useLoop } from '@/ui/useLoop';
import { useChatPalette } from '../kit/chatPalettes';

const STEP = { duration: 260 };
const APART_MS = 130;
/**
 * Where a dot stands before its loop moves it: opacity 0.35 + 0.65 × 0.6 = 0.74, raised by 1.5.
 */
const RESTING = 0.6;

const arriving = FadeIn.duration(160);
const leaving = FadeOut.duration(140);

/** Somebody is writing. */
export function TypingDots({ name }: { name: string }) {
  const styles = useStyles();
  const { theirsBg, theirsBorder } = useChatPalette();
  return (
    <Animated.View
      entering={arriving}
      exiting={leaving}
      accessible
      aria-label={`@${name} is typing`}
      aria-live="polite"
      style={[styles.bubble, { backgroundColor: theirsBg, borderColor: theirsBorder }]}
    >
      {[0, 1, 2].map((place) => (
        <Dot key={place} place={place} />
      ))}
    </Animated.View>
  );
}

function Dot({ place }: { place: number }) {
  const styles = useStyles();
  const value = useSharedValue(RESTING);
  useLoop(
    () => {
      // Up, down, and a third step that stays at 0 as a pause; 3 × 260 makes 780 ms a round.
      const hop = withSequence(withTiming(1, STEP), withTiming(0, STEP), withTiming(0, STEP));
      // The delay is outside the repeat and so counts once: the dots start at 0, 130 and 260 ms
      // and keep that distance. Inside, it would make their rounds unequal and they would drift
      // apart.
      value.set(withDelay(place * APART_MS, withRepeat(hop, -1)));
    },
    [value],
    [],
    { forever: true, settle: 'freeze' },
  );
  const hopping = useAnimatedStyle(() => ({
    opacity: 0.35 + 0.65 * value.get(),
    transform: [{ translateY: -2.5 * value.get() }],
  }));
  return <Animated.View style={[styles.dot, hopping]} />;
}

const useStyles = makeStyles((c) => ({
  bubble: {
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 5,
    marginHorizontal: 12,
    marginVertical: 6,
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderBottomWidth: 3,
    borderRadius: 19,
    borderBottomLeftRadius: 6,
  },
  dot: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: c.textMuted },
}));
