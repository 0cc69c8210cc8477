/*
 * Draws a gavel from plain views and moves it for two separate reasons: a finger on it, and a new
 * slamKey from the parent. A press only tilts and squeezes the gavel and calls onSlam; the full
 * strike, with ring, sound and jolt, waits until slamKey changes. Three shared values carry all
 * movement: tilt turns the handle and head, squash deforms the whole gavel, and ring spreads a
 * circle around it. Each new set on a shared value replaces the animation running there, so finger
 * and strike can take over from one another.
 */
import { memo, useEffect, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { jEase, jSpring } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { gavelKnock } from './gavelKnock';

interface GavelButtonProps {
  onSlam: () => void;
  /**
   * Locks the press alone. A change of slamKey still plays the strike on a locked gavel.
   */
  enabled: boolean;
  /** One more for every bang of the room. */
  slamKey?: number;
  size?: number;
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The moment of impact, counted from the start of the swing. The two tilt steps below (110 + 90
 * ms) add up to it, and the squash, the ring and the sound wait for it, so change them together.
 */
const KNOCK_MS = 200;

/** The judge asks for a bang; it falls on every phone when the room says so. */
export const GavelButton = memo(function GavelButton({ onSlam, enabled, slamKey = 0, size = 76, label = 'Gavel', style }: GavelButtonProps) {
  const calm = useCalm();
  const tilt = useSharedValue(0);
  const squash = useSharedValue(1);
  const ring = useSharedValue(0);
  // Starts at the first slamKey, so a gavel mounted when the count is already 7 stays quiet until
  // 8.
  const heard = useRef(slamKey);

  useEffect(() => {
    // The effect also runs again when calm changes; without this check that would replay the last
    // bang.
    if (heard.current === slamKey) return;
    heard.current = slamKey;
    ring.set(0);
    // With no swing to wait for, the knock comes at once and only the ring is animated.
    if (calm) {
      ring.set(withTiming(1, { duration: 220, ...knowsCalm }));
      return gavelKnock();
    }
    tilt.set(withSequence(withTiming(-38, { duration: 110, easing: jEase.out }), withTiming(14, { duration: 90 }), withSpring(0, jSpring.juicy)));
    // The first step merely waits for the impact, and brings back a gavel still pressed to 0.92.
    // Then the squeeze to 0.82 follows the blow.
    squash.set(withSequence(withTiming(1, { duration: KNOCK_MS }), withTiming(0.82, { duration: 60 }), withSpring(1, jSpring.punch)));
    ring.set(withDelay(KNOCK_MS, withTiming(1, { duration: 420, easing: jEase.out })));
    // The cleanup drops a knock that has not sounded yet when the button goes away or another bang
    // starts the swing afresh.
    const knock = setTimeout(gavelKnock, KNOCK_MS);
    return () => clearTimeout(knock);
  }, [calm, ring, slamKey, squash, tilt]);

  const ringing = useAnimatedStyle(() => {
    const r = ring.get();
    // Unseen at rest on both ends, 0 and 1. Halfway, at r = 0.5, the ring has opacity 0.5 and
    // scale 1.3.
    return { opacity: r > 0 && r < 1 ? 1 - r : 0, transform: [{ scale: 0.6 + 1.4 * r }] };
  });
  // What is lost in height is added in width: a squash of 0.82 draws the gavel 1.18 wide.
  const squashing = useAnimatedStyle(() => ({ transform: [{ scaleX: 2 - squash.get() }, { scaleY: squash.get() }] }));
  const tilting = useAnimatedStyle(() => ({ transform: [{ rotate: `${tilt.get()}deg` }] }));

  // Takes fractions of the button's size, so the drawing scales with it: at size 76 a left of 0.12
  // becomes 9.12. Border widths in the styles stay fixed.
  const at = (left: number, top: number, width: number, height: number, radius: number) => ({
    left: left * size,
    top: top * size,
    width: width * size,
    height: height * size,
    borderRadius: radius * size,
  });
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={!enabled}
      disabled={!enabled}
      hitSlop={8}
      onPressIn={() => {
        haptic.tap();
        if (calm) return;
        tilt.set(withTiming(-30, { duration: 120 }));
        squash.set(withTiming(0.92, { duration: 90 }));
      }}
      onPressOut={() => {
        if (!calm) tilt.set(withSpring(0, jSpring.snap));
        squash.set(withSpring(1, jSpring.snap));
      }}
      onPress={onSlam}
      style={[{ width: size, height: size }, !enabled && styles.locked, style]}
    >
      <Animated.View style={[styles.ring, { borderRadius: size / 2 }, ringing]} />
      <Animated.View style={[styles.fill, squashing]}>
        <View style={[styles.block, at(0.12, 0.76, 0.76, 0.18, 0.09)]} />
        <Animated.View style={[styles.fill, { transformOrigin: [0.6 * size, 0.68 * size, 0] }, tilting]}>
          <View style={[styles.handle, at(0.38, 0.42, 0.5, 0.1, 0.05)]} />
          <View style={[styles.head, at(0.16, 0.22, 0.26, 0.5, 0.07)]}>
            <View style={[styles.band, { top: 0.06 * size }]} />
            <View style={[styles.band, { bottom: 0.06 * size }]} />
          </View>
        </Animated.View>
      </Animated.View>
      {!enabled && (
        <Text aria-hidden allowFontScaling={false} style={styles.judge}>
          JUDGE
        </Text>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  locked: { opacity: 0.55 },
  fill: { position: 'absolute', inset: 0 },
  ring: { position: 'absolute', inset: 0, borderWidth: 4, borderColor: '#E0B15A', pointerEvents: 'none' },
  block: { position: 'absolute', backgroundColor: '#5E3A17', borderBottomWidth: 4, borderColor: '#3B230C' },
  handle: { position: 'absolute', backgroundColor: '#8B5A2B', borderBottomWidth: 2, borderColor: '#5E3A17' },
  head: { position: 'absolute', backgroundColor: '#8B5A2B', borderBottomWidth: 4, borderColor: '#5E3A17' },
  band: { position: 'absolute', left: 0, right: 0, height: 4, backgroundColor: '#E0B15A' },
  judge: { position: 'absolute', bottom: -6, alignSelf: 'center', fontFamily: F.black, fontSize: 10.5, letterSpacing: 0.6, color: '#FFFFFF' },
});
