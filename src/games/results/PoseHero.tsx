/*
 * Lays a pose over its halo and lets the pose alone fade in, rise by 8 points and grow from 0.96
 * to full size. In calm mode it stands in place at once.
 */
import { memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useCalm } from '@/ui/calm';
import { Halo } from './Halo';
import { PoseImage } from './PoseImage';
import type { PoseName } from './resultRecord';

interface PoseHeroProps {
  pose: PoseName;
  size?: number;
  color: string;
  style?: StyleProp<ViewStyle>;
}

const entering = { duration: 260, easing: Easing.out(Easing.cubic) };

/** The mascot on its halo. */
export const PoseHero = memo(function PoseHero({ pose, size = 150, color, style }: PoseHeroProps) {
  const calm = useCalm();
  const p = useSharedValue(calm ? 1 : 0);
  useEffect(() => p.set(calm ? 1 : withTiming(1, entering)), [calm, p]);
  const arriving = useAnimatedStyle(() => ({
    opacity: p.get(),
    transform: [{ translateY: (1 - p.get()) * 8 }, { scale: 0.96 + 0.04 * p.get() }],
  }));
  // The halo reaches beyond the mascot: a size of 150 gives a square of 202.5 points, which spills
  // over a parent that is sized for the pose alone.
  const square = 1.35 * size;
  // The pose's name goes into the gradient's id, so two different poses on one screen keep their
  // own glow.
  return (
    <View style={[styles.square, { width: square, height: square }, style]} {...HIDDEN_ART}>
      <Halo size={square} color={color} id={`hero-${pose}`} />
      <Animated.View style={arriving}>
        <PoseImage pose={pose} size={size} />
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({ square: { alignItems: 'center', justifyContent: 'center' } });
