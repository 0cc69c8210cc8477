/*
 * Confirms an action only after a finger has stayed down until a ring is full. The gesture starts
 * ring on its way to 1 at the first touch; complete runs when that animation ends and calls
 * onConfirm, while letting go earlier sends the ring back and may call onCancel. The flags holding
 * and done keep these two endings apart. Dash length, trembling and haptic steps are all read from
 * ring, so they follow the hold without timers of their own. Screen reader actions confirm
 * directly, with no hold.
 */
import { type ReactNode, useEffect, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector, useLongPressGesture } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  cancelAnimation,
  useAnimatedProps,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { C } from '@/ui/tokens';
import { buzz, fxSpring } from './fx';
import { useLatest } from './useLatest';

interface HoldToConfirmProps {
  onConfirm: () => void;
  /** Called when a hold of some length is given up. */
  onCancel?: () => void;
  children?: ReactNode;
  duration?: number;
  size?: number;
  strokeWidth?: number;
  colors?: readonly [string, string];
  trackColor?: string;
  fill?: string;
  /** How long a full ring stays. */
  resetDelay?: number;
  haptics?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  style?: StyleProp<ViewStyle>;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const ACTIONS = [{ name: 'activate' }, { name: 'longpress' }];

const pressing = { ...fxSpring.press, ...knowsCalm };
const releasing = { ...fxSpring.release, ...knowsCalm };
const easeOut = Easing.out(Easing.quad);
const shocking = { duration: 460, easing: Easing.out(Easing.cubic) };
const emptying = { duration: 260, easing: easeOut, ...knowsCalm };

/** The haptic of step 1 to 9 on the way round. */
function stepCue(step: number): 'tick' | 'tap' | 'thud' {
  'worklet';
  // Steps 1 to 3 tick, 4 to 7 tap, 8 and 9 thud, so the feel grows heavier towards the end.
  return step <= 3 ? 'tick' : step <= 7 ? 'tap' : 'thud';
}

/** A round button for what must not happen by accident: it acts once it has been held. */
export function HoldToConfirm({
  onConfirm,
  onCancel,
  children,
  duration = 1100,
  size = 84,
  strokeWidth = 6,
  colors = [C.orange, C.red],
  trackColor = 'rgba(14,26,31,0.10)',
  fill = C.ink,
  resetDelay = 700,
  haptics = true,
  disabled = false,
  accessibilityLabel,
  accessibilityHint = 'Press and hold to confirm',
  style,
}: HoldToConfirmProps) {
  const calm = useCalm();
  const gradient = useId();
  // How full the ring is, from 0 to 1.
  const ring = useSharedValue(0);
  // True from the touch until it is completed, given up or unmounted.
  const holding = useSharedValue(false);
  /** From the confirmation until the ring is empty again. */
  const done = useSharedValue(false);
  const press = useSharedValue(0);
  const pop = useSharedValue(0);
  const shock = useSharedValue(1);

  // The gesture and the animation reach the callbacks through this, so a parent that passes new
  // functions during a hold gets the new ones called.
  const latest = useLatest({ onConfirm, onCancel });
  const confirm = () => {
    if (haptics) buzz('success');
    latest.current.onConfirm();
  };
  const cancel = () => latest.current.onCancel?.();

  // An unmount during a hold must not confirm. Clearing holding comes first, so complete returns
  // early even if cancelling the animation calls it.
  useEffect(
    () => () => {
      holding.set(false);
      cancelAnimation(ring);
    },
    [holding, ring],
  );

  // Runs whenever the filling animation ends, also when another animation replaces it; finished is
  // then false and nothing is confirmed.
  const complete = (finished?: boolean) => {
    'worklet';
    if (!finished || !holding.get()) return;
    // Set before holding is cleared, so that the finger lifting later finds done in onFinalize and
    // neither calls onCancel nor cuts short the time the ring stays full.
    done.set(true);
    holding.set(false);
    press.set(withSpring(0, releasing));
    if (!calm) {
      pop.set(withSequence(withTiming(1, { duration: 80 }), withSpring(0, fxSpring.jelly)));
      shock.set(0);
      shock.set(withTiming(1, shocking));
    }
    scheduleOnRN(confirm);
    // New touches are ignored until the ring has run empty, as done is cleared only here.
    const empty = withTiming(0, emptying, (emptied) => {
      'worklet';
      if (emptied) done.set(false);
    });
    ring.set(withDelay(resetDelay, empty, knowsCalm.reduceMotion));
  };

  const gesture = useLongPressGesture({
    enabled: !disabled,
    // A thumb that rolls over the edge still holds.
    shouldCancelWhenOutside: false,
    minDuration: duration,
    maxDistance: 28,
    // Starts at the touch itself, not when the long press is recognised. A ring still partly full
    // from a hold given up is taken further at the same pace: at 0.4 of 1100 ms, 660 ms remain.
    onBegin: () => {
      'worklet';
      if (done.get()) return;
      holding.set(true);
      press.set(withSpring(1, pressing));
      const left = (1 - ring.get()) * duration;
      ring.set(withTiming(1, { duration: left, easing: Easing.linear, ...knowsCalm }, complete));
    },
    onFinalize: () => {
      'worklet';
      if (done.get() || !holding.get()) return;
      holding.set(false);
      press.set(withSpring(0, releasing));
      // A fuller ring takes longer to empty: half full gives 190 ms. Up to 0.04, which is 44 ms of
      // a fresh hold of 1100 ms, the touch counts as a brush and onCancel is not called.
      const filled = ring.get();
      ring.set(withTiming(0, { duration: 80 + 220 * filled, easing: easeOut, ...knowsCalm }));
      if (filled > 0.04) scheduleOnRN(cancel);
    },
  });

  // Squaring crowds the steps towards the end: over 1100 ms the first comes after about 350 ms and
  // the ninth after about 1040. Without a hold the value is -1, so the next hold can sound its
  // steps again, and the comparison with the step before keeps a falling ring silent.
  useAnimatedReaction(
    () => (holding.get() ? Math.floor(10 * ring.get() ** 2) : -1),
    (step, before) => {
      if (haptics && step >= 1 && step <= 9 && step > (before ?? -1)) scheduleOnRN(buzz, stepCue(step));
    },
  );

  // At least 44 pixels, whatever size says. With the defaults the box is 84, the disc 64 and the
  // radius 39, which keeps the stroke's outer edge exactly on the box.
  const box = Math.max(44, size);
  const disc = Math.max(24, box - 2 * strokeWidth - 8);
  const radius = (box - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: box / 2, cy: box / 2, r: radius, strokeWidth, fill: 'none' };

  // One dash as long as the circle is pushed back by the part not yet held, so 0.25 shows a
  // quarter. Near zero the stroke is hidden, because its round cap would still leave a dot.
  const filling = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - ring.get()),
    strokeOpacity: ring.get() > 0.003 ? 1 : 0,
  }));
  const trembling = useAnimatedStyle(() => {
    const t = ring.get();
    // The cube keeps the trembling faint for long: halfway round it has an eighth of its full
    // strength. It stops as soon as the hold ends, though the ring is still emptying.
    const k = calm || !holding.get() ? 0 : t ** 3;
    return {
      transform: [
        { translateX: Math.sin(97 * t) * 2.2 * k },
        { rotate: `${Math.sin(71 * t) * 3.2 * k}deg` },
        { scale: 1 - 0.08 * press.get() + 0.16 * pop.get() },
      ],
    };
  });
  // At rest shock is 1, which makes the wave transparent. Setting it to 0 shows the wave at 0.65
  // around the button, from where it grows to 1.6 times the size and fades.
  const spreading = useAnimatedStyle(() => ({
    opacity: 0.65 * (1 - Math.min(1, shock.get())),
    transform: [{ scale: 1 + 0.6 * shock.get() }],
  }));

  return (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        aria-disabled={disabled}
        accessibilityActions={ACTIONS}
        onAccessibilityAction={() => !disabled && confirm()}
        style={[styles.box, { width: box, height: box, opacity: disabled ? 0.5 : 1 }, style]}
      >
        <Animated.View style={[styles.shock, { borderRadius: box / 2, borderColor: colors[1] }, spreading]} />
        <Svg width={box} height={box} style={styles.ring}>
          <Defs>
            <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="1">
              <Stop offset="0" stopColor={colors[0]} />
              <Stop offset="1" stopColor={colors[1]} />
            </LinearGradient>
          </Defs>
          <Circle {...circle} stroke={trackColor} />
          <AnimatedCircle
            {...circle}
            stroke={`url(#${gradient})`}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            animatedProps={filling}
          />
        </Svg>
        <Animated.View style={[styles.disc, { width: disc, height: disc, borderRadius: disc / 2, backgroundColor: fill }, trembling]}>
          {children}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

/**
 * An SVG circle begins at three o'clock; the quarter turn back lets the ring fill from the top.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  shock: { ...StyleSheet.absoluteFill, borderWidth: 3, pointerEvents: 'none' },
  ring: { position: 'absolute', top: 0, left: 0, transform: [{ rotate: '-90deg' }] },
  disc: { alignItems: 'center', justifyContent: 'center' },
});
