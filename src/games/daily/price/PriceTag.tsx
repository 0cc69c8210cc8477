/*
 * Shows the round's emoji on a coloured tag with its price masked, and swings the tag on a spring.
 * The parent changes k to ask for another swing; the tag itself keeps nothing but the angle in
 * tilt, which drives the rotation.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { jSpring } from '@/motion/juice';
import { C, F } from '@/ui/tokens';

interface PriceTagProps {
  emoji: string;
  accent: string;
  calm: boolean;
  /** The tag swings with every new round. */
  k: number;
}

export function PriceTag({ emoji, accent, calm, k }: PriceTagProps) {
  const tilt = useSharedValue(calm ? 0 : -14);
  useEffect(() => {
    // A tag that is calm from the start stays level at 0 degrees.
    if (calm) return;
    // Back to the start first: after a swing the tag rests at -4, and a spring from -4 to -4 would
    // show nothing. k is in the list just to run this again.
    tilt.set(-14);
    tilt.set(withSpring(-4, jSpring.juicy));
  }, [calm, k, tilt]);
  const swinging = useAnimatedStyle(() => ({ transform: [{ rotate: `${tilt.get()}deg` }] }));
  return (
    <Animated.View style={[styles.tag, { backgroundColor: accent }, swinging]}>
      <View style={styles.hole} />
      <View style={styles.face}>
        <Emoji e={emoji} size={64} />
      </View>
      <Text allowFontScaling={false} style={styles.price}>
        ₹ ??
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tag: {
    width: 150,
    height: 140,
    alignItems: 'center',
    gap: 2,
    paddingTop: 8,
    borderRadius: 22,
    borderWidth: 3,
    borderBottomWidth: 7,
    borderColor: C.ink,
  },
  hole: { width: 14, height: 14, borderRadius: 7, borderWidth: 3, borderColor: C.ink, backgroundColor: C.white },
  face: { width: 108, height: 74, alignItems: 'center', justifyContent: 'center', borderRadius: 16, backgroundColor: C.white },
  price: { fontFamily: F.display, fontSize: 18, lineHeight: 24, color: C.ink },
});
