/*
 * A large word that drops into place and reports its landing. One shared value runs from 0, high
 * up and unseen, to 1, lying flat; the style is worked out from it, and the callback fires when it
 * arrives.
 */
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

interface StampedWordProps {
  size: number;
  /** Never called in calm mode, where nothing falls. */
  onLand: () => void;
  children: string;
}

const falling = { duration: 200, easing: Easing.in(Easing.cubic) };

/** A word that comes down like a rubber stamp. */
export function StampedWord({ size, onLand, children }: StampedWordProps) {
  const calm = useCalm();
  const latest = useLatest(onLand);
  // Calm mode starts at the end, so the first frame already shows the word at rest.
  const down = useSharedValue(calm ? 1 : 0);
  useEffect(() => {
    if (calm) {
      down.set(1);
      return;
    }
    // Looks the callback up at the moment of landing, so a parent that passes a new function on a
    // render doesn't restart the fall.
    const land = () => latest.current();
    down.set(
      withDelay(
        160,
        withTiming(1, falling, (arrived) => {
          // The animation ends on the UI thread, so the call is handed over to the JS one. A fall
          // that is cut short arrives with false and reports nothing.
          if (arrived) scheduleOnRN(land);
        }),
      ),
    );
  }, [calm, down, latest]);
  // Fully opaque halfway down, where the scale is still 1.6.
  const stamping = useAnimatedStyle(() => ({ opacity: Math.min(1, 2 * down.get()), transform: [{ scale: 2.2 - 1.2 * down.get() }] }));
  return (
    <Animated.View style={[styles.box, stamping]}>
      <Text {...fitOne(0.5, 1)} style={[styles.word, { fontSize: size, lineHeight: Math.round(size * 1.08) }]}>
        {children}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { maxWidth: '100%' },
  word: {
    fontFamily: F.display,
    letterSpacing: -1.5,
    textAlign: 'center',
    color: C.white,
    textShadowColor: 'rgba(0,0,0,0.35)',
    textShadowOffset: { width: 0, height: 4 },
    textShadowRadius: 0.1,
  },
});
