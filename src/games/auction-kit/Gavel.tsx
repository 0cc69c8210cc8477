/*
 * Draws a gavel and its block and swings it whenever `slam` changes. The trigger drives two shared
 * values, the hammer's angle and the block's height, and two animated styles turn them into
 * transforms without a new render. With calm motion the hammer makes one small turn and the block
 * stays still.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import Svg, { Path, Rect } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { jEase, jSpring } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { AUCTION } from './auctionLook';

interface GavelProps {
  /** Each change swings it. */
  slam: number;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * In degrees. Each swing ends here again, so the next one starts from the same place.
 */
const REST = -18;
/** At rest once nobody sees it tremble: it is lifted again from there. */
const struck = { ...jSpring.juicy, energyThreshold: 1e-4 };
const INK = { stroke: '#0E1A1F', strokeWidth: 4, strokeLinejoin: 'round' } as const;

export const Gavel = memo(function Gavel({ slam, size = 64, style }: GavelProps) {
  const calm = useCalm();
  const angle = useSharedValue(REST);
  const press = useSharedValue(1);

  useTrigger(slam, () => {
    if (calm) {
      // A short turn to 0 and back, with no spring and no squash. The sequence takes the
      // reduced-motion setting as an argument of its own, besides the one in each step.
      angle.set(withSequence(knowsCalm.reduceMotion, withTiming(0, { duration: 120, ...knowsCalm }), withTiming(REST, { duration: 200, ...knowsCalm })));
      return;
    }
    // Goes to -52 in 140 ms and on to 6 in another 90. The spring then settles at -4, and half a
    // second later the hammer returns to rest.
    angle.set(
      withSequence(
        withTiming(-52, { duration: 140, easing: jEase.in }),
        withTiming(6, { duration: 90, easing: jEase.in }),
        withSpring(-4, struck),
        withDelay(500, withTiming(REST, { duration: 260, easing: jEase.out })),
      ),
    );
    // The squash waits for the two strokes above, 140 + 90 = 230 ms. If they change, this delay
    // has to follow, and so does `SLAM_MS` in useHammer, which times the shake and the confetti.
    press.set(withDelay(230, withSequence(withTiming(0.78, { duration: 60 }), withSpring(1, jSpring.juicy))));
  });

  const swinging = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  // What the height loses the width gains: a press of 0.78 draws the block 1.22 wide and 0.78
  // high.
  const squashing = useAnimatedStyle(() => ({ transform: [{ scaleX: 2 - press.get() }, { scaleY: press.get() }] }));
  const box = { width: size, height: size };
  return (
    <View style={[box, style]} {...HIDDEN_ART}>
      <Animated.View style={[styles.layer, styles.block, squashing]}>
        <Svg width={size} height={size} viewBox="0 0 100 100">
          <Path d="M10 84H62V92Q62 96 58 96H14Q10 96 10 92Z" fill="#7A431E" {...INK} />
          <Path d="M16 74H56Q60 74 60 78V84H12V78Q12 74 16 74Z" fill="#C27A3D" {...INK} />
        </Svg>
      </Animated.View>
      <Animated.View style={[styles.layer, styles.hammer, swinging]}>
        <Svg width={size} height={size} viewBox="0 0 100 100">
          <Path d="M42 47L92 60Q97 62 96 67Q94 71 89 70L40 57Z" fill="#B0682F" {...INK} />
          <Rect x={22} y={28} width={30} height={42} rx={5} fill="#D98D4A" {...INK} />
          <Path d="M22 38H52M22 60H52" stroke={AUCTION.gold} strokeWidth={7} />
          <Path d="M27 33V65" stroke="rgba(255,255,255,0.45)" strokeWidth={3.5} strokeLinecap="round" />
        </Svg>
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0 },
  block: { transformOrigin: '36% 96%' },
  hammer: { transformOrigin: '92% 72%' },
});
