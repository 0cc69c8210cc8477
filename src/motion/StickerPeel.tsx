/*
 * Makes a button that lifts, leans and folds back one corner while held, then drops and squashes.
 * The press gesture runs pickUp and letGo as worklets, which set the held, lift and corner values;
 * the end of the drop runs settle. An optional entrance drives land from 0 to 1 and ends in the
 * same settle. Four animated styles turn these values into body, shadow, corner and flap. Under
 * calm, dimming and fades take the place of movement.
 */
import { type ReactNode, useEffect, useId } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { letGoInside } from '@/ui/touch/letGoInside';
import { C } from '@/ui/tokens';
import { usePressFeedback } from '@/ui/touch/usePressFeedback';
import { buzz, fxFade, fxSpring, fxTime } from './fx';
import { useLatest } from './useLatest';

interface StickerPeelProps {
  children?: ReactNode;
  onPress?: () => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  /** Degrees. */
  tilt?: number;
  /** "touch" peels the corner nearest to the finger. */
  peelFrom?: 'touch' | 'top-left' | 'top-right' | 'bottom-left' | 'bottom-right';
  /**
   * Side of the square that holds the folded corner, at full lift.
   */
  peelSize?: number;
  /** Falls onto the screen when it is first shown. */
  slapIn?: boolean;
  slapDelay?: number;
  border?: number;
  borderColor?: string;
  backgroundColor?: string;
  radius?: number;
  shadowColor?: string;
  haptics?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * This and the next speed up towards the end, as a fall does, so that the squash follows the
 * fastest moment.
 */
const dropping = { duration: fxTime.tap, easing: Easing.in(Easing.quad) };
const slapping = { duration: 300, easing: Easing.in(Easing.cubic) };
const dimming = { duration: fxTime.tap, ...knowsCalm };

/** A sticker that lifts off the page under a finger, with one corner folded back. */
export function StickerPeel({
  children,
  onPress,
  accessibilityLabel,
  accessibilityHint,
  tilt = -4,
  peelFrom = 'touch',
  peelSize = 28,
  slapIn = false,
  slapDelay = 0,
  border = 4,
  borderColor = C.white,
  backgroundColor = C.white,
  radius = 18,
  shadowColor = C.ink,
  haptics = true,
  disabled = false,
  style,
}: StickerPeelProps) {
  const calm = useCalm();
  // Gives each sticker's gradient its own id, as on the web all SVGs in a page share one set of
  // ids.
  const fold = useId();
  // Filled in by onLayout and read by pickUp to find the nearest corner.
  const width = useSharedValue(0);
  const height = useSharedValue(0);
  // True from pickUp until the first letGo after it.
  const held = useSharedValue(false);
  const lift = useSharedValue(0);
  const squash = useSharedValue(0);
  // From 0, in the air, to 1, on the page. Without an entrance it starts out landed.
  const land = useSharedValue(slapIn ? 0 : 1);
  const dim = useSharedValue(1);
  /** The corner that peels: 1 is right or bottom. */
  const cx = useSharedValue(1);
  const cy = useSharedValue(1);

  // Ends both the drop and the entrance. When a new press takes over lift in the middle of a drop,
  // finished is false and there is neither squash nor thud.
  const settle = (finished?: boolean) => {
    'worklet';
    if (!finished) return;
    squash.set(withSequence(withTiming(1, { duration: 45 }), withSpring(0, fxSpring.jelly)));
    if (haptics) scheduleOnRN(buzz, 'thud');
  };

  // The effect reads these through the ref and does not depend on them, so a changed prop does not
  // start the entrance over.
  const arrival = useLatest({ calm, slapIn, slapDelay, settle });
  useEffect(() => {
    const first = arrival.current;
    if (!first.slapIn) return;
    land.set(
      first.calm
        ? withDelay(first.slapDelay, withTiming(1, fxFade), knowsCalm.reduceMotion)
        : withDelay(first.slapDelay, withTiming(1, slapping, first.settle)),
    );
  }, [arrival, land]);

  const pickUp = (x: number, y: number) => {
    'worklet';
    held.set(true);
    if (calm) {
      dim.set(withTiming(0.72, dimming));
      return;
    }
    // By touch, the sticker is split at its middle: on one of 100 by 60, a finger at 70, 20 picks
    // the top right. Otherwise the two halves of the corner's name decide.
    const byTouch = peelFrom === 'touch';
    const right = byTouch ? x > width.get() / 2 : peelFrom.endsWith('right');
    const bottom = byTouch ? y > height.get() / 2 : peelFrom.startsWith('bottom');
    // Stored as 1 or -1 because the styles use it both as the sign of a lean and as a mirroring
    // scale.
    cx.set(right ? 1 : -1);
    cy.set(bottom ? 1 : -1);
    lift.set(withSpring(1, fxSpring.pop));
    if (haptics) scheduleOnRN(buzz, 'tick');
  };
  const letGo = () => {
    'worklet';
    // Both the gesture and onPressOut are given this function. The first call clears held, so a
    // second one neither restarts the drop nor buzzes again.
    if (!held.get()) return;
    held.set(false);
    if (!calm) {
      // Settle runs when the drop ends, so the thud comes at the landing and not at the release.
      lift.set(withTiming(0, dropping, settle));
      return;
    }
    dim.set(withTiming(1, fxFade));
    if (haptics) scheduleOnRN(buzz, 'tap');
  };
  // The list holds the render values that the two worklets close over.
  const gesture = usePressFeedback(pickUp, letGo, !disabled, [calm, peelFrom, haptics]);

  // Two heights are combined: up for the press and air for the entrance. At the start of an
  // entrance air is 1, which puts the sticker 26 higher, turned 14 degrees further and at 1.85
  // times its size. It is fully opaque after a third of the fall.
  const body = useAnimatedStyle(() => {
    const up = lift.get();
    const air = 1 - land.get();
    const x = cx.get();
    if (calm) return { opacity: land.get() * dim.get(), transform: [{ rotate: `${tilt}deg` }] };
    // Perspective has to come before the rotations about x and y, or they would look flat. A full
    // squash makes the sticker 7% wider and 9% lower.
    return {
      opacity: Math.min(1, 3 * land.get()),
      transform: [
        { perspective: 700 },
        { translateY: -6 * up - 26 * air },
        { rotate: `${tilt - 2.5 * x * up + 14 * air}deg` },
        { rotateX: `${14 * cy.get() * up}deg` },
        { rotateY: `${-14 * x * up}deg` },
        { scale: 1 + 0.06 * up + 0.85 * air },
        { scaleX: 1 + 0.07 * squash.get() },
        { scaleY: 1 - 0.09 * squash.get() },
      ],
    };
  });
  // A sibling of the body, so it keeps flat on the page while the sticker leans. Lifting moves it
  // from 3 to 13 below and darkens it from 0.16 to 0.26, which reads as distance.
  const shadow = useAnimatedStyle(() => {
    const up = calm ? 0 : lift.get();
    const air = calm ? 0 : 1 - land.get();
    return {
      opacity: calm ? 0.16 * land.get() * dim.get() : (0.16 + 0.1 * up) * Math.min(1, 2 * land.get()),
      transform: [
        { translateX: 4 * cx.get() * up },
        { translateY: 3 + 10 * up + 22 * air },
        { rotate: `${tilt}deg` },
        { scale: 1 + 0.03 * up - 0.1 * air },
      ],
    };
  });
  // The flap is drawn once, for the bottom right. Mirroring this layer, which covers the whole
  // sticker, carries it to the other corners: -1 and 1 give the bottom left.
  const corner = useAnimatedStyle(() => ({ transform: [{ scaleX: cx.get() }, { scaleY: cy.get() }] }));
  // A spring can swing below zero, and a negative scale would turn the flap over, hence the floor.
  // Below a lift of 0.02 it is hidden altogether.
  const flap = useAnimatedStyle(() => ({
    opacity: !calm && lift.get() > 0.02 ? 1 : 0,
    transform: [{ scale: Math.max(0, lift.get()) }],
  }));

  return (
    <GestureDetector gesture={gesture}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        disabled={disabled}
        hitSlop={6}
        onLayout={({ nativeEvent: { layout } }) => {
          width.set(layout.width);
          height.set(layout.height);
        }}
        onPressOut={() => scheduleOnUI(letGo)}
        onPress={(event) => letGoInside(event) && onPress?.()}
        style={[disabled && styles.off, style]}
      >
        <Animated.View style={[styles.shadow, { borderRadius: radius, backgroundColor: shadowColor }, shadow]} />
        <Animated.View style={[styles.still, { borderRadius: radius, borderWidth: border, borderColor, backgroundColor }, body]}>
          <View style={[styles.clip, { borderRadius: Math.max(0, radius - border) }]}>{children}</View>
          <Animated.View style={[StyleSheet.absoluteFill, corner]}>
            <Animated.View
              style={[styles.flap, { right: -border, bottom: -border, width: peelSize, height: peelSize }, flap]}
            >
              <Svg width={peelSize} height={peelSize} viewBox="0 0 100 100">
                <Defs>
                  <LinearGradient id={fold} x1="0.5" y1="0.5" x2="0" y2="0">
                    <Stop offset="0" stopColor="#C9D2D6" />
                    <Stop offset="0.4" stopColor="#EEF2F3" />
                    <Stop offset="1" stopColor="#FFFFFF" />
                  </LinearGradient>
                </Defs>
                <Path d="M0 100L0 0L100 0Z" fill={`url(#${fold})`} />
                <Line x1={0} y1={100} x2={100} y2={0} stroke="rgba(14,26,31,0.22)" strokeWidth={2} />
              </Svg>
            </Animated.View>
          </Animated.View>
        </Animated.View>
      </Pressable>
    </GestureDetector>
  );
}

/**
 * The body, shadow and their contents let touches through to the Pressable around them. The flap's
 * origin pins it to the corner while it grows.
 */
const styles = StyleSheet.create({
  off: { opacity: 0.5 },
  shadow: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  still: { pointerEvents: 'none' },
  clip: { overflow: 'hidden' },
  flap: { position: 'absolute', transformOrigin: 'bottom right' },
});
