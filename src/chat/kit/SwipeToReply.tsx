/*
 * Lets a message bubble be dragged to the right and calls onReply when it is let go far enough
 * out. Touch handlers first decide by hand whether the movement is a swipe; after that, updates
 * move the bubble and arm the reply at THRESHOLD. Release fires the reply if armed, and finalizing
 * resets everything. All this state sits in shared values used by worklets on the UI thread, so
 * dragging does not render the component, and calls to ordinary functions go through scheduleOnRN.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector, GestureStateManager, type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { withTouchAction } from '@/ui/touch/touchAction';
import { EDGE, MARK_FROM, replyOffset, startsReply, THRESHOLD } from './replySwipe';

const thud = () => haptic.thud();
const BACK = { damping: 22, stiffness: 320, mass: 1, ...knowsCalm };

interface SwipeToReplyProps {
  onReply: () => void;
  children: ReactNode;
}

/** A bubble that answers: swiped to the right and let go. */
export const SwipeToReply = memo(function SwipeToReply({ onReply, children }: SwipeToReplyProps) {
  const styles = useStyles();
  const startX = useSharedValue(0);
  const startY = useSharedValue(0);
  const offset = useSharedValue(0);
  const armed = useSharedValue(false);
  const decided = useSharedValue(false);

  // With manual activation the pan starts only when onTouchesMove says so, which leaves vertical
  // movement to the list until a choice is made.
  const config: PanGestureConfig = withTouchAction('pan-y', {
    testID: 'swipe-to-reply',
    maxPointers: 1,
    manualActivation: true,
    onTouchesDown: ({ allTouches }) => {
      'worklet';
      startX.set(allTouches[0]?.absoluteX ?? EDGE);
      startY.set(allTouches[0]?.absoluteY ?? 0);
      // Each new touch must be judged afresh; a decision left over from the last one would make
      // onTouchesMove ignore it.
      decided.set(false);
    },
    onTouchesMove: ({ handlerTag, allTouches }) => {
      'worklet';
      const touch = allTouches[0];
      if (!touch || decided.get()) return;
      const starts = startsReply(startX.get(), touch.absoluteX - startX.get(), touch.absoluteY - startY.get());
      // Undefined means the finger has not moved enough to tell, so the next move asks again. True
      // activates, false fails the gesture.
      if (starts === undefined) return;
      decided.set(true);
      if (starts) GestureStateManager.activate(handlerTag);
      else GestureStateManager.fail(handlerTag);
    },
    onUpdate: ({ absoluteX }) => {
      'worklet';
      // Measured from where the finger went down, not from where the pan became active.
      const now = replyOffset(absoluteX - startX.get());
      offset.set(now);
      // The comparison binds tighter than !==, so this is true only when the threshold is crossed
      // in either direction. The thud is thus felt once per crossing outwards, not on each update.
      if (now >= THRESHOLD !== armed.get()) {
        armed.set(now >= THRESHOLD);
        if (now >= THRESHOLD) scheduleOnRN(thud);
      }
    },
    onDeactivate: ({ canceled }) => {
      'worklet';
      // Pulling back below the threshold before release disarms the reply, and a canceled gesture
      // never sends one.
      if (!canceled && armed.get()) scheduleOnRN(onReply);
    },
    // Runs after onDeactivate, which still needs armed, and also for gestures that failed without
    // ever becoming active. Those left offset at 0, so no spring is started for them.
    onFinalize: () => {
      'worklet';
      armed.set(false);
      if (offset.get() !== 0) offset.set(withSpring(0, BACK));
    },
  });

  const following = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const showing = useAnimatedStyle(() => {
    // The mark fades in between MARK_FROM and THRESHOLD. Halfway there opacity is 0.5 and scale
    // 0.75; at the threshold it jumps from nearly 1 to 1.15 to show that letting go will reply.
    const opacity = Math.min(1, Math.max(0, (offset.get() - MARK_FROM) / (THRESHOLD - MARK_FROM)));
    return { opacity, transform: [{ scale: armed.get() ? 1.15 : 0.5 + 0.5 * opacity }] };
  });
  return (
    <View>
      <View aria-hidden style={styles.place}>
        <Animated.View style={[styles.mark, showing]}>
          <Text style={styles.arrow}>↩</Text>
        </Animated.View>
      </View>
      <GestureDetector gesture={usePanGesture(config)}>
        <Animated.View style={following}>{children}</Animated.View>
      </GestureDetector>
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  place: { ...StyleSheet.absoluteFill, left: 6, justifyContent: 'center', pointerEvents: 'none' },
  mark: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.blueSoft,
  },
  arrow: { fontSize: 16, color: c.blue },
}));
