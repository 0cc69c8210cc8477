/*
 * Makes a button that leans towards the finger while it is dragged and springs back on release.
 * Two gestures run side by side: the pan moves x, y and pressed, and the tap alone decides whether
 * onPress is called. The body follows x and y, and the content inside adds some more of the same
 * movement, which gives depth. In calm mode nothing moves, and a press only dims the button.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture, useSimultaneousGestures, useTapGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { buzz, fxSpring, fxTime, soft } from './fx';
import { useLatest } from './useLatest';

interface MagneticButtonProps {
  children?: ReactNode;
  onPress?: () => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  /** How much of the finger's way the button follows, from 0 to 1. */
  strength?: number;
  maxOffset?: number;
  /** How far the content runs ahead of the button. */
  lead?: number;
  /**
   * Size while fully pressed; calm mode ignores it and dims instead.
   */
  pressScale?: number;
  disabled?: boolean;
  haptics?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * A finger that stays down longer than this no longer counts as a tap, so onPress is not called.
 */
const LONGEST_TAP_MS = 4000;
const dimming = { duration: fxTime.tap, ...knowsCalm };
const brightening = { duration: fxTime.exit, ...knowsCalm };
const ACTIONS = [{ name: 'activate' }];

/** A button that follows the finger a little, as if drawn by it. */
export function MagneticButton({
  children,
  onPress,
  accessibilityLabel,
  accessibilityHint,
  strength = 0.32,
  maxOffset = 14,
  lead = 1.7,
  pressScale = 0.96,
  disabled = false,
  haptics = true,
  style,
  contentStyle,
}: MagneticButtonProps) {
  const calm = useCalm();
  // Held between 0 and 1. At 0, as in calm mode, the finger's way and its speed are both
  // multiplied away and the button stays put.
  const pull = calm ? 0 : Math.min(1, Math.max(0, strength));
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const pressed = useSharedValue(0);
  const latest = useLatest(onPress);
  // The one way to onPress, for the tap as well as for a screen reader's action, so both feel the
  // same. The tap runs on the UI thread and has to schedule it over.
  const act = () => {
    if (haptics) buzz('tap');
    latest.current?.();
  };

  // With a minimum distance of 0 the button follows from the first movement, and leaving its
  // bounds does not end the drag.
  const drag = usePanGesture({
    enabled: !disabled,
    minDistance: 0,
    maxPointers: 1,
    shouldCancelWhenOutside: false,
    onBegin: () => {
      'worklet';
      pressed.set(calm ? withTiming(1, dimming) : withSpring(1, fxSpring.press));
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      x.set(soft(translationX * pull, maxOffset));
      y.set(soft(translationY * pull, maxOffset));
    },
    // The spring takes over the button's own speed, which is the finger's times pull: 1000 pixels
    // a second at 0.32 become 320. With the finger's full speed the button would lurch on release.
    onDeactivate: ({ velocityX, velocityY }) => {
      'worklet';
      x.set(withSpring(0, { ...fxSpring.release, velocity: velocityX * pull }));
      y.set(withSpring(0, { ...fxSpring.release, velocity: velocityY * pull }));
    },
    // Also runs when the pan ends without having become active, as after a touch that stayed
    // still, so pressed does not remain at 1.
    onFinalize: () => {
      'worklet';
      pressed.set(calm ? withTiming(0, brightening) : withSpring(0, fxSpring.release));
    },
  });
  // The finger may travel as far as it takes, at this strength, to cover maxOffset: 14 / 0.32 is
  // about 44 pixels. The limit is at least 24, and the 0.05 keeps a strength of 0 from dividing by
  // zero.
  const tap = useTapGesture({
    enabled: !disabled,
    // It may end beside the button, which a tap by itself may not.
    shouldCancelWhenOutside: false,
    maxDuration: LONGEST_TAP_MS,
    maxDistance: Math.max(24, maxOffset / Math.max(0.05, strength)),
    onActivate: () => {
      'worklet';
      scheduleOnRN(act);
    },
  });
  // Both must be able to run together; in a race the pan, active almost at once, would cost the
  // tap its turn.
  const gesture = useSimultaneousGestures(drag, tap);

  // Calm mode dims to 70 percent of the normal opacity at full press. The transform there is an
  // empty list, so that no earlier offset or scale stays on.
  const following = useAnimatedStyle(() => {
    const full = disabled ? 0.5 : 1;
    if (calm) return { opacity: full * (1 - 0.3 * pressed.get()), transform: [] };
    return {
      opacity: full,
      transform: [
        { translateX: x.get() },
        { translateY: y.get() },
        { scale: 1 - pressed.get() * (1 - pressScale) },
      ],
    };
  });
  // The content sits inside the body and already moves with it, so only the lead beyond 1 is
  // added: with x at 10 and a lead of 1.7 it goes 7 further, 17 in all. A lead of 1 keeps the two
  // together.
  const leading = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() * (lead - 1) }, { translateY: y.get() * (lead - 1) }],
  }));
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        accessible
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        aria-disabled={disabled}
        accessibilityActions={ACTIONS}
        onAccessibilityAction={() => !disabled && act()}
        style={[styles.body, style, following]}
      >
        <Animated.View style={[styles.content, contentStyle, leading]}>{children}</Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  body: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
