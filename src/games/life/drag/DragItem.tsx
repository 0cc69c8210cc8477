/*
 * Wraps its children so that they can be dragged with one finger and, if onTap is given, tapped.
 * The pan callbacks run on the UI thread and move the item through the shared values x, y and
 * lift; begin and drop are sent to the React Native thread, where the props can be called. A drag
 * goes from onActivate through onUpdate to onDeactivate, which asks onDrop whether the item stays
 * or returns. The dragged ref links the two gestures, so that a drag does not also count as a tap.
 */
import { type ReactNode, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { juice } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { LIFE_EASE, LIFE_LIFT_MS, LIFE_SETTLE } from '../lifeMotion';

interface DragItemProps {
  children: ReactNode;
  /** The window point where the finger left; false sends the item home, true leaves it there. */
  onDrop: (x: number, y: number) => boolean;
  onTap?: () => void;
  /** The moment to measure where it may be dropped. */
  onStart?: () => void;
  /**
   * Turns off dragging and tapping alike.
   */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel: string;
}

export function DragItem({ children, onDrop, onTap, onStart, disabled = false, style, accessibilityLabel }: DragItemProps) {
  const calm = useCalm();
  // x and y are offsets from the item's place in the layout, so 0 and 0 mean home.
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  // From 0 at rest to 1 when held; scale, tilt, shadow and stacking are all derived from it.
  const lift = useSharedValue(0);
  /** A browser clicks after a drag too. */
  const dragged = useRef(false);

  const begin = () => {
    dragged.current = true;
    juice.select();
    onStart?.();
  };
  const drop = (toX: number, toY: number) => {
    // The item is put down in either case; only the way home depends on the answer of onDrop.
    lift.set(withTiming(0, { duration: 140 }));
    // Leaves x and y as they are, so an accepted item stays where the finger let go.
    if (onDrop(toX, toY)) return;
    // Calm mode goes straight home in 100 ms instead of springing.
    x.set(calm ? withTiming(0, { duration: 100 }) : withSpring(0, LIFE_SETTLE));
    y.set(calm ? withTiming(0, { duration: 100 }) : withSpring(0, LIFE_SETTLE));
  };
  const drag = usePanGesture({
    enabled: !disabled,
    maxPointers: 1,
    minDistance: 5,
    onActivate: () => {
      'worklet';
      lift.set(withTiming(1, { duration: calm ? 80 : LIFE_LIFT_MS, easing: LIFE_EASE }));
      scheduleOnRN(begin);
    },
    onUpdate: ({ translationX, translationY }: { translationX: number; translationY: number }) => {
      'worklet';
      x.set(translationX);
      y.set(translationY);
    },
    onDeactivate: ({ canceled, absoluteX, absoluteY }: { canceled: boolean; absoluteX: number; absoluteY: number }) => {
      'worklet';
      // A cancelled drag has no drop point that counts: onDrop is not asked, and the item goes
      // home below.
      if (!canceled) {
        scheduleOnRN(drop, absoluteX, absoluteY);
        return;
      }
      lift.set(withTiming(0, { duration: 100 }));
      x.set(withTiming(0, { duration: 140 }));
      y.set(withTiming(0, { duration: 140 }));
    },
  });

  const held = useAnimatedStyle(() => {
    // At full lift the item is 1.08 times its size and tilts 3 degrees towards the side it has
    // moved to. Calm mode keeps size and angle. The stacking order drops back only once lift is
    // down to 0.01, so the item stays on top while it is being put down.
    const up = lift.get();
    return {
      zIndex: up > 0.01 ? 100 : 0,
      elevation: up > 0.01 ? 12 : 0,
      shadowOpacity: 0.3 * up,
      transform: [
        { translateX: x.get() },
        { translateY: y.get() },
        { scale: calm ? 1 : 1 + 0.08 * up },
        { rotate: calm ? '0deg' : `${(x.get() > 0 ? 3 : -3) * up}deg` },
      ],
    };
  });
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[style, styles.item, held]}>
        <Pressable
          accessibilityRole={onTap ? 'button' : undefined}
          accessibilityLabel={accessibilityLabel}
          disabled={disabled || !onTap}
          onPressIn={() => {
            // Cleared at each new press; otherwise the tap after a drag would be ignored as well.
            dragged.current = false;
          }}
          onPress={() => {
            if (!dragged.current) onTap?.();
          }}
        >
          {children}
        </Pressable>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ item: { shadowColor: '#000000', shadowRadius: 10, shadowOffset: { width: 0, height: 6 } } });
