/*
 * Shows one line of live activity in a pill with a beating dot, or nothing when the line is null.
 * The shared value dim drives the beat, and calm drops the fade on entry.
 */
import { memo } from 'react';
import { Text } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';
import { buzzWarm } from '../../buzzWarm';

const fading = FadeIn.duration(220);

/** How lively a page is at the moment. */
export const LiveTickerImpl = memo(function LiveTickerImpl({ line }: { line: string | null }) {
  const styles = useStyles();
  const calm = useCalm();
  // How much is taken off the dot's opacity: 0 leaves it full, 0.65 leaves 0.35.
  const dim = useSharedValue(0);
  useLoop(
    () => {
      // Swings there and back without end, 700 ms each way, and does not start without a line.
      if (line) dim.set(withRepeat(withTiming(0.65, { duration: 700 }), -1, true));
    },
    [dim],
    [line],
  );
  const beating = useAnimatedStyle(() => ({ opacity: 1 - dim.get() }));
  // Has to stay below the hooks, because line can change between null and text while this is
  // mounted.
  if (!line) return null;
  return (
    <Animated.View entering={calm ? undefined : fading} accessible accessibilityLiveRegion="polite" aria-label={line} style={styles.pill}>
      <Animated.View style={[styles.dot, beating]} />
      <Text {...dense} numberOfLines={1} style={styles.line}>
        {line}
      </Text>
    </Animated.View>
  );
});

const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    pill: {
      minHeight: 32,
      flexShrink: 1,
      alignSelf: 'flex-start',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 7,
      paddingHorizontal: 12,
      borderRadius: 16,
      borderWidth: 1.5,
      borderColor: warm.liveLine,
      backgroundColor: warm.liveBg,
    },
    dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: c.red },
    line: { flexShrink: 1, fontFamily: F.heavy, fontSize: 13, color: c.onDangerSoft },
  };
});
