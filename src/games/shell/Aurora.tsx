/*
 * Paints two large soft glows over a plain backdrop, with a translucent veil on top to keep them
 * faint. Two shared values drive everything: drift moves the glows in opposite directions, and
 * breath fades the lower one in and out. Both are read inside animated styles, so the motion needs
 * no React render. The whole layer ignores touches and is hidden from screen readers, and when it
 * is not ambient it is rasterized as a single still picture.
 */
import { memo, useId } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withSequence, withTiming } from 'react-native-reanimated';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { useLoop } from '@/ui/useLoop';

const PALETTES = {
  brand: ['#58CC02', '#1CB0F6'],
  fire: ['#FF4B4B', '#FF9600'],
  night: ['#1CB0F6', '#CE82FF'],
} as const;

const COOL = ['#FF6FB5', '#CE82FF'] as const;
const SECOND = { brand: COOL, fire: ['#FFC800', '#FF9600'], night: COOL } as const;

/**
 * One way takes 9 s, so there and back is 18 s; the breath has its own 6 s steps, which keeps the
 * two from moving in lockstep.
 */
const DRIFT = { duration: 9000, easing: Easing.inOut(Easing.sin) };
const BREATH = { duration: 6000, easing: Easing.inOut(Easing.sin) };

interface AuroraProps {
  dark?: boolean;
  palette?: keyof typeof PALETTES;
  /** Whether it moves at all. */
  ambient?: boolean;
}

/** The glow behind games, lobbies and results: it drifts for a while and then rests where it is. */
export const Aurora = memo(function Aurora({ dark = true, palette = 'brand', ambient = true }: AuroraProps) {
  const { width: w, height: h } = useWindowDimensions();
  const drift = useSharedValue(0);
  const breath = useSharedValue(0.45);

  // Without ambient nothing is started, so a screen opened that way shows the starting values:
  // drift 0 and breath 0.45.
  useLoop(
    () => {
      if (!ambient) return;
      drift.set(withRepeat(withTiming(1, DRIFT), -1, true));
      breath.set(withRepeat(withSequence(withTiming(0.65, BREATH), withTiming(0.35, BREATH)), -1, true));
    },
    [drift, breath],
    [ambient],
    { settle: 'freeze' },
  );

  // Centred on 0.5, so the glow swings evenly about its place: on a width of 400 it goes from -36
  // to 36.
  const first = useAnimatedStyle(() => {
    const d = drift.get();
    return { transform: [{ translateX: (d - 0.5) * 0.18 * w }, { translateY: (d - 0.5) * 30 }, { scale: 1 + 0.08 * d }] };
  });
  // This opacity multiplies with the fixed 0.3 of the inner view, giving about 0.1 to 0.2. The 0.3
  // needs a view of its own, because the animated opacity would override it here.
  const second = useAnimatedStyle(() => {
    const d = drift.get();
    return { opacity: breath.get(), transform: [{ translateX: (0.5 - d) * 0.22 * w }, { translateY: (0.5 - d) * 40 }] };
  });

  // The boxes are larger than the screen is wide and hang over its edges.
  const upper = { top: -0.15 * h, left: -0.2 * w, width: 1.4 * w, height: 0.7 * h };
  const lower = { bottom: -0.1 * h, right: -0.25 * w, width: 1.3 * w, height: 0.6 * h };
  return (
    <View
      aria-hidden
      renderToHardwareTextureAndroid={!ambient}
      shouldRasterizeIOS={!ambient}
      style={[styles.layer, { backgroundColor: dark ? '#0A1215' : '#F7F7F7' }]}
    >
      <Animated.View renderToHardwareTextureAndroid shouldRasterizeIOS style={[styles.blob, styles.first, upper, first]}>
        <Glow colors={PALETTES[palette]} />
      </Animated.View>
      <Animated.View renderToHardwareTextureAndroid shouldRasterizeIOS style={[styles.blob, lower, second]}>
        <View style={styles.faint}>
          <Glow colors={SECOND[palette]} />
        </View>
      </Animated.View>
      <View style={[styles.layer, { backgroundColor: dark ? 'rgba(10,18,21,0.5)' : 'rgba(247,247,247,0.6)' }]} />
    </View>
  );
});

/** Light without an edge: one colour in the middle, the other around it. */
function Glow({ colors: [middle, around] }: { colors: readonly [string, string] }) {
  // The id must differ between glows, or one could be filled with the other's gradient. Characters
  // other than letters, digits and underscores are removed so that it works inside url(#…).
  const id = useId().replace(/\W/g, '');
  return (
    <Svg width="100%" height="100%">
      <Defs>
        <RadialGradient id={id} cx="0.5" cy="0.5" r="0.5">
          <Stop offset="0" stopColor={middle} />
          <Stop offset="0.5" stopColor={around} stopOpacity="0.5" />
          <Stop offset="1" stopColor={around} stopOpacity="0" />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  blob: { position: 'absolute' },
  first: { opacity: 0.55 },
  faint: { opacity: 0.3 },
});
