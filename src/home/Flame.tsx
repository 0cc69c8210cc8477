/*
 * Draws the streak as a pill with a flickering flame and a rolling number. The pill carries one
 * label for screen readers, and the number inside is hidden from them so that it isn't read twice.
 */
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Odometer } from '@/ui/Odometer';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';

/** The days played in a row. */
export function Flame({ n }: { n: number }) {
  const styles = useStyles();
  const t = useSharedValue(0);
  // Runs from 0 to 1 in 600 ms and back again, without end; the reversal avoids a jump at the
  // turn.
  useLoop(() => t.set(withRepeat(withTiming(1, { duration: 600 }), -1, true)), [t]);
  // As `t` goes from 0 to 1, the flame grows from 1 to 1.15 and tilts from -5 to 5 degrees.
  const flickering = useAnimatedStyle(() => ({
    transform: [{ scale: 1 + 0.15 * t.get() }, { rotate: `${(t.get() - 0.5) * 10}deg` }],
  }));
  return (
    <View style={styles.pill} accessible role="img" aria-label={`Streak of ${n} ${n === 1 ? 'day' : 'days'}`}>
      <Animated.View style={flickering}>
        <Emoji e="🔥" size={18} animate />
      </Animated.View>
      <View {...HIDDEN_ART}>
        <Odometer value={n} size={14} style={styles.count} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  pill: {
    height: 40,
    paddingHorizontal: 11,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderRadius: radius.pill,
    backgroundColor: c.orangeSoft,
  },
  count: { fontFamily: F.black, color: c.onOrangeSoft },
}));
