/*
 * Draws a bidder's paddle, a picture on a stick that rises while its bidder leads and wiggles at
 * each bump. Height and tilt are separate shared values joined in one transform, so a wiggle can
 * run while the paddle is still rising.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { jSpring } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';

interface PaddleProps {
  /** Its bidder's id and picture. */
  id: string;
  photo?: string | null;
  /** Its bidder leads. */
  up: boolean;
  /** Each change wiggles it. */
  bump: number;
  color: string;
  dim: boolean;
}

export const Paddle = memo(function Paddle({ id, photo, up, bump, color, dim }: PaddleProps) {
  const calm = useCalm();
  const lift = useSharedValue(0);
  const tilt = useSharedValue(0);
  useEffect(() => {
    // Leading lifts it by 14 with a spring, or by 10 in a timed move when motion is calm. The
    // effect also depends on `calm`, so a raised paddle moves to the height of the new setting.
    lift.set(calm ? withTiming(up ? -10 : 0, { duration: 160, ...knowsCalm }) : withSpring(up ? -14 : 0, jSpring.pop));
  }, [up, calm, lift]);
  useTrigger(bump, () => {
    // Tilts 14 degrees one way and 10 the other, then springs upright. With calm motion the bump
    // is ignored.
    if (!calm) tilt.set(withSequence(withTiming(-14, { duration: 80 }), withTiming(10, { duration: 90 }), withSpring(0, jSpring.juicy)));
  });
  const moving = useAnimatedStyle(() => ({ transform: [{ translateY: lift.get() }, { rotate: `${tilt.get()}deg` }] }));
  return (
    <Animated.View aria-hidden style={[styles.paddle, dim && styles.dim, moving]}>
      <View style={styles.stick} />
      <View style={[styles.face, { backgroundColor: color, borderColor: up ? '#FFFFFF' : 'rgba(255,255,255,0.28)' }]}>
        <Avatar seed={id} url={photo} size={38} />
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  paddle: { alignItems: 'center', height: 58, transformOrigin: 'center bottom' },
  dim: { opacity: 0.4 },
  stick: { position: 'absolute', top: 40, width: 8, height: 18, borderRadius: 3, borderWidth: 1.5, borderColor: '#0E1A1F', backgroundColor: '#B0682F' },
  face: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, borderWidth: 3 },
});
