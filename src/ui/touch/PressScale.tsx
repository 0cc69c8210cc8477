/*
 * Wraps a Pressable in a touch gesture, so that the look and the press go separate ways. The
 * gesture runs `down` and `up` as worklets on one shared scale, from which the animated style
 * takes both the shrinking and the sinking. The Pressable decides whether there was a press, and
 * `press` then plays the sound, gives the haptic and calls the handler, in that order.
 */
import type { ComponentRef, ReactNode, Ref } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { useCalm } from '../calm';
import { EASE, knowsCalm } from '../ease';
import { type HapticCue, pressHaptic } from './haptic';
import { letGoInside } from './letGoInside';
import { sfx } from '../sound/sfx';
import { usePressFeedback } from './usePressFeedback';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** How far it sinks, in points, for each unit of lost scale. */
const DIP = 40;

const pressing = { duration: 100, easing: EASE, ...knowsCalm };
const releasing = { duration: 150, easing: EASE, ...knowsCalm };
const calmReleasing = { ...releasing, duration: 120 };

interface PressScaleProps extends Omit<PressableProps, 'style' | 'children'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  scaleTo?: number;
  feedback?: HapticCue | 'none';
  sound?: string;
  ref?: Ref<ComponentRef<typeof View>>;
}

/** A pressable that gives way under the finger. */
export function PressScale({
  scaleTo = 0.97,
  feedback = 'tap',
  sound,
  style,
  disabled,
  onPress,
  onPressOut,
  ...pressable
}: PressScaleProps) {
  const calm = useCalm();
  const scale = useSharedValue(1);
  // The larger value wins, which sets a floor: the default 0.97 stays as it is but becomes 0.98
  // when calm, and a `scaleTo` of 0.9 ends at 0.96.
  const pressed = Math.max(calm ? 0.98 : 0.96, scaleTo);

  const down = () => {
    'worklet';
    scale.set(withTiming(pressed, pressing));
  };
  const up = () => {
    'worklet';
    scale.set(withTiming(1, calm ? calmReleasing : releasing));
  };
  // The worklets keep the values they were made with, so a change of `calm` or `pressed` has to
  // build the gesture anew.
  const gesture = usePressFeedback(down, up, !disabled, [calm, pressed]);

  // At a scale of 0.97 the view sinks by 0.03 * 40 = 1.2 points. Calm leaves only the shrinking.
  const dipped = useAnimatedStyle(() => {
    const now = scale.get();
    return { transform: [{ translateY: calm ? 0 : (1 - now) * DIP }, { scale: now }] };
  });

  const press = (event: GestureResponderEvent) => {
    if (!letGoInside(event)) return;
    if (sound) sfx.play(sound);
    if (feedback === 'none') onPress?.(event);
    else pressHaptic(() => onPress?.(event), feedback);
  };

  // The caller's role counts here because the spread props replace the default one;
  // `aria-selected` is passed on as pressed only for a button.
  const role = pressable.role ?? pressable.accessibilityRole ?? 'button';
  return (
    <GestureDetector gesture={gesture}>
      <AnimatedPressable
        accessibilityRole="button"
        // What a phone calls a selected button, a browser calls a pressed one.
        aria-pressed={role === 'button' ? pressable['aria-selected'] : undefined}
        unstable_pressDelay={30}
        {...pressable}
        disabled={disabled}
        onPress={press}
        onPressOut={(event) => {
          // This handler runs on the JS thread, so the worklet has to be sent over. The gesture
          // may have run `up` too, which is harmless: both animate to 1.
          scheduleOnUI(up);
          onPressOut?.(event);
        }}
        style={[style, dipped]}
      />
    </GestureDetector>
  );
}
