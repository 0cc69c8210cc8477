/*
 * A button that fires only after a finger has rested on it for the whole of `ms`. One shared value
 * from 0 to 1 is both the clock and the picture: touching starts it towards 1, the coloured fill
 * takes its width from it, and reaching 1 calls `confirm`. Letting go early sends it back to 0,
 * which cancels the run before it can confirm.
 */
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector, useLongPressGesture } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/motion/useLatest';
import { knowsCalm } from '@/ui/ease';
import { fitLines, fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { C2_HOLD_MS } from '../rules/consent';
import { cpPlay } from './sounds';
import { makeCouplesStyles } from './theme';

interface HoldToConfirmProps {
  label: string;
  onConfirm: () => void;
  ms?: number;
}

/**
 * An activation from a screen reader calls the newest onConfirm directly, without the hold, the
 * haptic or the sound.
 */
const ACTIONS = [{ name: 'activate' }];

/** For the closest cards: nobody opens one by accident. */
export function HoldToConfirm({ label, onConfirm, ms = C2_HOLD_MS }: HoldToConfirmProps) {
  const styles = useStyles();
  const filled = useSharedValue(0);
  // The timing callback may end long after the render that started it; going through `latest` runs
  // the newest onConfirm, not the one from the start of the press.
  const latest = useLatest(onConfirm);
  // Only for the words on the button. The hold itself runs on `ms`: 3000 reads as 3 seconds.
  const seconds = Math.round(ms / 1000);

  // Empties the bar before it hands over, so that a button which stays on the page is ready for
  // another hold.
  const confirm = () => {
    haptic.tap();
    cpPlay('heart', undefined, true);
    filled.set(0);
    latest.current();
  };
  const gesture = useLongPressGesture({
    minDuration: ms,
    maxDistance: 60,
    // Gesture callbacks run as worklets on the UI thread, so haptics and `confirm` have to be
    // scheduled back onto the React Native thread. `held` is true only if the animation ran to its
    // end; an interrupted one reports false and confirms nothing.
    onBegin: () => {
      'worklet';
      scheduleOnRN(haptic.tick);
      // The whole time, also while an earlier press still drains.
      filled.set(withTiming(1, { duration: ms, easing: Easing.linear, ...knowsCalm }, (held) => held && scheduleOnRN(confirm)));
    },
    // Runs on release and also when the finger strays more than 60 away. With 3000 ms, letting go
    // at 1500 finds about 0.5 and drains it in 160 ms. A full bar is left to `confirm`, which
    // empties it.
    onFinalize: () => {
      'worklet';
      if (filled.get() < 1) filled.set(withTiming(0, { duration: 160, ...knowsCalm }));
    },
  });
  const filling = useAnimatedStyle(() => ({ width: `${Math.round(100 * filled.get())}%` }));
  return (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={`${label}. Press and hold for ${seconds} seconds`}
        accessibilityActions={ACTIONS}
        onAccessibilityAction={() => latest.current()}
        style={styles.button}
      >
        <Animated.View style={[styles.fill, filling]} />
        <Text {...fitLines(2)} style={styles.label}>
          {label}
        </Text>
        <Text {...fitOne()} style={styles.sub}>{`Hold ${seconds} seconds`}</Text>
      </View>
    </GestureDetector>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  button: { minHeight: 56, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 6, overflow: 'hidden', borderRadius: 18, borderWidth: 1, borderColor: c.rose, backgroundColor: c.glass2 },
  fill: { ...StyleSheet.absoluteFill, right: undefined, backgroundColor: `${c.rose}55` },
  label: { fontFamily: F.bold, fontSize: 16, lineHeight: 20, textAlign: 'center', color: c.text },
  sub: { fontFamily: F.medium, fontSize: 12, lineHeight: 16, color: c.sub },
}));
