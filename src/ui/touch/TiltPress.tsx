/*
 * Leans a card towards the finger and moves a gloss along with it, while the Pressable inside the
 * gesture handles the press. `down` turns the touch into fractions of the measured size and
 * animates the shared values for tilt, scale and shine; `up` brings tilt, scale and shine back to
 * rest. Two animated styles read these values without a React render. Only the size of the gloss
 * is React state, set from the layout.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, type LayoutChangeEvent, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { useCalm } from '../calm';
import { EASE, knowsCalm } from '../ease';
import { haptic } from './haptic';
import { letGoInside } from './letGoInside';
import { usePressFeedback } from './usePressFeedback';

interface TiltPressProps {
  children?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  radius?: number;
  /** The steepest tilt, in degrees. */
  max?: number;
  gloss?: boolean;
  accessibilityLabel?: string;
  disabled?: boolean;
  haptics?: boolean;
}

const PRESSED_SCALE = 0.98;
const tilting = { duration: 120, easing: EASE, ...knowsCalm };
const shrinking = { duration: 110, easing: EASE, ...knowsCalm };
const calmShrinking = { duration: 90, ...knowsCalm };
const shining = { duration: 120, ...knowsCalm };
const settling = { duration: 160, easing: EASE, ...knowsCalm };
const fading = { duration: 250, ...knowsCalm };

/** A card that leans towards the finger, with a gloss that follows it. */
export function TiltPress({
  children,
  onPress,
  style,
  radius = 26,
  max = 3,
  gloss = true,
  accessibilityLabel,
  disabled = false,
  haptics = true,
}: TiltPressProps) {
  const calm = useCalm();
  const rx = useSharedValue(0);
  const ry = useSharedValue(0);
  const s = useSharedValue(1);
  const gx = useSharedValue(0.5);
  const gy = useSharedValue(0.3);
  const shine = useSharedValue(0);
  // The sizes are 1 until the first layout comes in. `down` also divides by at least 1, so a card
  // laid out with no width or height gives no infinite fraction.
  const w = useSharedValue(1);
  const h = useSharedValue(1);
  const [glossSize, setGlossSize] = useState(1);

  const down = (x: number, y: number) => {
    'worklet';
    // Fractions of the card: a touch at x = 150 on a width of 200 gives 0.75. The start of the
    // card is 0 and the middle 0.5.
    const fx = x / Math.max(1, w.get());
    const fy = y / Math.max(1, h.get());
    gx.set(fx);
    gy.set(fy);
    // Calm ends here, with the scale alone: neither the tilt nor the shine is started.
    if (calm) {
      s.set(withTiming(PRESSED_SCALE, calmShrinking));
      return;
    }
    // With `fx` = 0.75 and `max` = 3 this is 0.25 * -2 * 3 = -1.5 degrees. The middle gives 0 and
    // an edge the full 3. The other axis has the opposite sign, so that the touched side is the
    // one that moves.
    ry.set(withTiming((fx - 0.5) * -2 * max, tilting));
    rx.set(withTiming((fy - 0.5) * 2 * max, tilting));
    s.set(withTiming(PRESSED_SCALE, shrinking));
    shine.set(withTiming(0.6, shining));
  };
  const up = () => {
    'worklet';
    // Even from rest: after the quickest taps the way down is set but has not begun.
    rx.set(withTiming(0, settling));
    ry.set(withTiming(0, settling));
    s.set(withTiming(1, settling));
    shine.set(withTiming(0, fading));
  };
  // `down` holds on to `calm` and `max`, so both have to rebuild the gesture.
  const gesture = usePressFeedback(down, up, !disabled, [calm, max]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    w.set(layout.width);
    h.set(layout.height);
    // The disc has a plain style and needs a render to change size. Differences of up to 1 are
    // passed over, so that rounding in the layout doesn't cause one.
    if (gloss && Math.abs(layout.width - glossSize) > 1) setGlossSize(layout.width);
  };
  const press = (event: GestureResponderEvent) => {
    if (!letGoInside(event)) return;
    if (haptics) haptic.tap();
    onPress?.();
  };

  // Transforms build on each other in order: the perspective has to stand before the rotations, or
  // they would look flat.
  const leaning = useAnimatedStyle(() => ({
    transform: [{ perspective: 800 }, { rotateX: `${rx.get()}deg` }, { rotateY: `${ry.get()}deg` }, { scale: s.get() }],
  }));
  // The disc rests in the middle of the card, so the offset is counted from 0.5: `gx` = 0.75 on a
  // width of 200 moves it 50 to the right. At the full shine of 0.6 the opacity is 0.24.
  const glossy = useAnimatedStyle(() => ({
    opacity: shine.get() * 0.4,
    transform: [{ translateX: (gx.get() - 0.5) * w.get() }, { translateY: (gy.get() - 0.5) * h.get() }],
  }));
  // Both sides come from the width, and the radius is more than half of them, which makes a
  // circle: a card 200 wide gets a disc of 180.
  const disc = { width: 0.9 * glossSize, height: 0.9 * glossSize, borderRadius: glossSize };

  return (
    <GestureDetector gesture={gesture}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        disabled={disabled}
        onPress={press}
        onPressOut={() => scheduleOnUI(up)}
      >
        <Animated.View onLayout={measure} style={[style, styles.card, { borderRadius: radius }, leaning]}>
          {children}
          {gloss && (
            <Animated.View style={[styles.gloss, glossy]}>
              <LinearGradient colors={GLOSS} start={GLOSS_START} end={GLOSS_END} style={disc} />
            </Animated.View>
          )}
        </Animated.View>
      </Pressable>
    </GestureDetector>
  );
}

const GLOSS = ['rgba(255,255,255,0.45)', 'rgba(255,255,255,0)'] as const;
const GLOSS_START = { x: 0.5, y: 0.5 };
const GLOSS_END = { x: 1, y: 1 };

/**
 * The card cuts off the gloss where it slides over the edge. The gloss lets touches through to
 * what lies beneath it.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  gloss: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
