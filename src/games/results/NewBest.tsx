/*
 * Shows a small tilted badge that fades in after a short wait, with a haptic timed to its arrival.
 * One shared value runs from 0 to 1 and drives both opacity and scale. In calm mode the badge is
 * there from the start, while the timer for the haptic runs as before.
 */
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { useLatest } from '@/motion/useLatest';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

const arriving = { duration: 240, easing: Easing.out(Easing.cubic) };

/** A badge that is slapped onto the lower edge of what holds it. */
export function NewBest() {
  const calm = useCalm();
  // Held in a ref, so the timer reads the state of the moment when it fires and isn't started anew
  // whenever that state changes.
  const active = useLatest(useActive());
  const p = useSharedValue(calm ? 1 : 0);
  useEffect(() => p.set(calm ? 1 : withDelay(300, withTiming(1, arriving))), [calm, p]);
  // The fade lasts from 300 to 540 ms. At 420 the easing has reached 0.875, and 1.4 times that is
  // full opacity: the tap is felt when the badge is fully there.
  useEffect(() => {
    const felt = setTimeout(() => active.current && haptic.success(), 420);
    return () => clearTimeout(felt);
  }, [active]);
  const shown = useAnimatedStyle(() => ({
    opacity: Math.min(1, 1.4 * p.get()),
    transform: [{ rotate: '-6deg' }, { scale: 0.96 + 0.04 * p.get() }],
  }));
  return (
    <Animated.View accessible accessibilityLabel="New personal best" style={[styles.badge, shown]}>
      <Icon name="trophy" size={11} color={C.ink} weight="fill" />
      <Text {...fitOne(0.7)} style={styles.text}>
        NEW BEST
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    bottom: -4,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 999,
    borderBottomWidth: 3,
    borderBottomColor: C.orange,
    backgroundColor: C.yellow,
  },
  text: { fontFamily: F.black, fontSize: 10, letterSpacing: 0.8, color: C.ink },
});
