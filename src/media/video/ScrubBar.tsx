/*
 * Draws the buffered and played parts of a video with a thumb, and turns a finger's place into a
 * share of the duration. The gesture runs in worklets that move `played` at once, without a React
 * render, and then pass the share to `onScrub` on the JavaScript side. The caller owns `played`
 * and `buffered`; only the width and the held state live here.
 */
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { knowsCalm } from '@/ui/ease';
import { C } from '@/ui/tokens';
import { scrubAccess } from './scrubAccess';

interface ScrubBarProps {
  /** Shares of the duration. */
  played: SharedValue<number>;
  buffered: SharedValue<number>;
  /** For a screen reader. */
  value: string;
  onSkip: (way: 1 | -1) => void;
  /**
   * The share lies between 0 and 1; `final` is true when the gesture ends and false while it goes
   * on.
   */
  onScrub: (share: number, final: boolean) => void;
}

const THUMB = 14;
const THUMB_HELD = 18;
const GROW = { duration: 120, ...knowsCalm };

/** Where a video stands; a finger on it chooses another place. */
export function ScrubBar({ played, buffered, value, onSkip, onScrub }: ScrubBarProps) {
  // Starts at 1 and is kept at 1 or more on layout, so that `follow` can't divide by zero.
  const width = useSharedValue(1);
  // Runs from 0, let go, to 1, held; the thumb's growth follows it.
  const held = useSharedValue(0);

  const follow = (x: number, final: boolean) => {
    'worklet';
    // A finger may slide past either end: on a bar 300 wide, 75 gives 0.25, 330 gives 1 and -12
    // gives 0.
    const share = Math.min(1, Math.max(0, x / width.get()));
    played.set(share);
    scheduleOnRN(onScrub, share, final);
  };
  const scrub = usePanGesture({
    testID: 'scrub',
    minDistance: 0,
    hitSlop: { vertical: 16 },
    // Begins as the finger comes down, so a plain tap picks a place too.
    onBegin: ({ x }) => {
      'worklet';
      held.set(withTiming(1, GROW));
      follow(x, false);
    },
    onUpdate: ({ x }) => {
      'worklet';
      follow(x, false);
    },
    // Also runs when the gesture is cancelled or fails, so the thumb shrinks again and the caller
    // gets its final share.
    onFinalize: ({ x }) => {
      'worklet';
      held.set(withTiming(0, GROW));
      follow(x, true);
    },
  });

  const playedStyle = useAnimatedStyle(() => ({ width: `${played.get() * 100}%` }));
  const bufferedStyle = useAnimatedStyle(() => ({ width: `${buffered.get() * 100}%` }));
  // Half a thumb is taken off so that its middle marks the place: share 0.5 on a width of 300
  // moves it by 150 - 7 = 143. Fully held, it is scaled by 18 / 14.
  const thumbStyle = useAnimatedStyle(() => ({
    transform: [
      { translateX: played.get() * width.get() - THUMB / 2 },
      { scale: 1 + held.get() * (THUMB_HELD / THUMB - 1) },
    ],
  }));
  return (
    <GestureDetector gesture={scrub}>
      <View
        {...scrubAccess(value, onSkip)}
        onLayout={({ nativeEvent }) => width.set(Math.max(1, nativeEvent.layout.width))}
        style={styles.area}
      >
        <View style={styles.track}>
          <Animated.View style={[styles.part, styles.buffered, bufferedStyle]} />
          <Animated.View style={[styles.part, styles.played, playedStyle]} />
        </View>
        <Animated.View style={[styles.thumb, thumbStyle]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { height: 24, justifyContent: 'center' },
  track: { height: 4, overflow: 'hidden', borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.28)' },
  part: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  buffered: { backgroundColor: 'rgba(255,255,255,0.4)' },
  played: { backgroundColor: C.blue },
  thumb: { position: 'absolute', left: 0, width: THUMB, height: THUMB, borderRadius: THUMB / 2, backgroundColor: C.white },
});
