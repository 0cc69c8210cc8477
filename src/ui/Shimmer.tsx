/*
 * Draws a tinted placeholder block with a band of light that crosses it again and again. The
 * colours are a fixed look, picked by the `tone` prop or the surrounding `SkeletonTone`, or else
 * the look made from the current theme. One shared value runs from 0 to 1 and becomes an offset in
 * window widths, so the band's speed doesn't depend on the size of the block.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, createContext, use } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { PALETTES, makeThemed } from './theme';
import { useLoop } from './useLoop';

type SkeletonToneName = 'light' | 'dark';

interface ShimmerLook {
  base: string;
  sweep: readonly [string, string, string];
}

const CLEAR = 'rgba(255,255,255,0)';
const LOOKS: Record<SkeletonToneName, ShimmerLook> = {
  light: { base: PALETTES.light.skeleton, sweep: [CLEAR, 'rgba(255,255,255,0.75)', CLEAR] },
  dark: { base: 'rgba(255,255,255,0.06)', sweep: [CLEAR, 'rgba(255,255,255,0.10)', CLEAR] },
};
const useSchemeLook = makeThemed<ShimmerLook>((c) => ({ base: c.skeleton, sweep: [CLEAR, c.skeletonHighlight, CLEAR] }));

const SkeletonToneCtx = createContext<SkeletonToneName | undefined>(undefined);

/** Fixes the tone of the placeholders inside, on screens that don't follow the scheme. */
export function SkeletonTone({ tone, children }: { tone: SkeletonToneName; children?: ReactNode }) {
  return <SkeletonToneCtx value={tone}>{children}</SkeletonToneCtx>;
}

interface ShimmerProps {
  h?: DimensionValue;
  w?: DimensionValue;
  r?: number;
  style?: StyleProp<ViewStyle>;
  tone?: 'auto' | SkeletonToneName;
}

const sweeping = { duration: 1150, easing: Easing.inOut(Easing.quad) };
const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

/** A block in the place of something that is still loading. */
export function Shimmer({ h = 16, w = '100%', r = 10, style, tone = 'auto' }: ShimmerProps) {
  const { width } = useWindowDimensions();
  const inherited = use(SkeletonToneCtx);
  const schemeLook = useSchemeLook();
  // A tone of its own wins over the one from the context. With "auto" and no `SkeletonTone`
  // around, this stays undefined and the theme's look is taken.
  const fixed = tone === 'auto' ? inherited : tone;
  const look = fixed ? LOOKS[fixed] : schemeLook;

  const t = useSharedValue(0);
  useLoop(() => {
    // Each repeat starts again from the value found here, so without the reset a restarted loop
    // would sweep just a part of the way.
    t.set(0);
    t.set(withRepeat(withTiming(1, sweeping), -1));
  }, [t]);
  // At a width of 400 the band goes from -400 through 0 to 400. It is 240 wide, so it starts and
  // ends out of sight.
  const swept = useAnimatedStyle(() => ({ transform: [{ translateX: (2 * t.get() - 1) * width }] }));

  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.block, { height: h, width: w, borderRadius: r, backgroundColor: look.base }, style]}
    >
      <Animated.View style={[styles.sweep, swept]}>
        <LinearGradient colors={look.sweep} start={LEFT} end={RIGHT} style={{ width: 0.6 * width, height: '100%' }} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { overflow: 'hidden' },
  sweep: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
