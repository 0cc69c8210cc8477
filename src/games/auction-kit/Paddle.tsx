import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { jSpring } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { F } from '@/ui/tokens';

interface PaddleProps {
  label: string;
  /** Its bidder leads. */
  up: boolean;
  /** Each change wiggles it. */
  bump: number;
  color: string;
  dim: boolean;
}

export const Paddle = memo(function Paddle({ label, up, bump, color, dim }: PaddleProps) {
  const calm = useCalm();
  const lift = useSharedValue(0);
  const tilt = useSharedValue(0);
  useEffect(() => {
    lift.set(calm ? withTiming(up ? -10 : 0, { duration: 160, ...knowsCalm }) : withSpring(up ? -14 : 0, jSpring.pop));
  }, [up, calm, lift]);
  useTrigger(bump, () => {
    if (!calm) tilt.set(withSequence(withTiming(-14, { duration: 80 }), withTiming(10, { duration: 90 }), withSpring(0, jSpring.juicy)));
  });
  const moving = useAnimatedStyle(() => ({ transform: [{ translateY: lift.get() }, { rotate: `${tilt.get()}deg` }] }));
  return (
    <Animated.View aria-hidden style={[styles.paddle, dim && styles.dim, moving]}>
      <View style={styles.stick} />
      <View style={[styles.face, { backgroundColor: color, borderColor: up ? '#FFFFFF' : 'rgba(255,255,255,0.28)' }]}>
        <Text numberOfLines={1} allowFontScaling={false} style={styles.label}>
          {label}
        </Text>
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  paddle: { alignItems: 'center', height: 58, transformOrigin: 'center bottom' },
  dim: { opacity: 0.4 },
  stick: { position: 'absolute', top: 40, width: 8, height: 18, borderRadius: 3, borderWidth: 1.5, borderColor: '#0E1A1F', backgroundColor: '#B0682F' },
  face: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, borderWidth: 3 },
  label: { fontFamily: F.black, fontSize: 15, color: '#FFFFFF', textShadowColor: 'rgba(0,0,0,0.55)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 },
});
