/*
 * Turns a press into one marker position for onDrop. A finger's tap is handled in a worklet, where
 * the position is read and the marker locked in the same step, so a busy JS thread cannot shift
 * the result. The Pressable inside serves presses that are no tap gesture. Both ways check and set
 * locked, and the parent opens it again for the next beat.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { GestureDetector, useTapGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { knowsCalm } from '@/ui/ease';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PRESS_TOUCH_ACTION } from '@/ui/touch/usePressFeedback';
import { withTouchAction } from '@/ui/touch/touchAction';

interface DropButtonProps {
  /** Of the marker. */
  position: SharedValue<number>;
  /** Set by the tap, so that the marker stops where it was seen. */
  locked: SharedValue<boolean>;
  /**
   * Switches off the gesture and the Pressable alike, since either could drop.
   */
  disabled: boolean;
  /** Must stay the same function. */
  onDrop: (position: number) => void;
}

const pressing = { duration: 70, ...knowsCalm };

export function DropButton({ position, locked, disabled, onDrop }: DropButtonProps) {
  const scale = useSharedValue(1);
  const tap = useTapGesture(
    withTouchAction(PRESS_TOUCH_ACTION, {
      enabled: !disabled,
      onBegin: () => {
        'worklet';
        // Begins at the touch, before it is known to be a tap.
        scale.set(withTiming(0.97, pressing));
      },
      onActivate: () => {
        'worklet';
        if (locked.get()) return;
        // The frame callback reads this too and leaves the marker where it is from the next frame
        // on.
        locked.set(true);
        // The position is read here and travels as a plain number; read later, it might have
        // changed.
        scheduleOnRN(onDrop, position.get());
      },
      onFinalize: () => {
        'worklet';
        // Runs for failed and cancelled taps too, so the button does not stay shrunk.
        scale.set(withTiming(1, pressing));
      },
    }),
  );
  // For the keyboard, the screen reader and a finger that rested: they are no tap.
  const press = () => {
    // A touch that already dropped through the gesture ends here.
    if (locked.get()) return;
    locked.set(true);
    onDrop(position.get());
  };
  const giving = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <GestureDetector gesture={tap}>
      <Animated.View style={giving}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Drop the beat now"
          disabled={disabled}
          onPress={press}
          style={[styles.button, disabled && styles.dim]}
        >
          <Text {...fitOne()} style={styles.text}>
            DROP ⚡
          </Text>
        </Pressable>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 92,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    borderBottomWidth: 8,
    borderColor: C.greenDark,
    backgroundColor: C.green,
  },
  dim: { opacity: 0.6 },
  text: { fontFamily: F.display, fontSize: 34, lineHeight: 42, color: C.white },
});
