/*
 * Shows a number that slides to its new value when it changes. State remembers the previous and
 * the current number along with a step that goes up by one per change. A shared value runs from
 * one step to the next, and both texts derive their opacity and offset from it: the new number
 * moves in as the old one moves out.
 */
import { memo, useLayoutEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { compact } from '@/ui/format';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';

interface CountFlipProps {
  n: number;
  color?: string;
  style?: StyleProp<TextStyle>;
  /** Shows nothing for 0. */
  zeroBlank?: boolean;
  /** Another thing is counted: its number appears without rolling. */
  resetKey?: string;
}

const rolling = { duration: 220, easing: Easing.out(Easing.cubic) };
/**
 * How far, in points, a number moves while it fades.
 */
const TRAVEL = 12;

/** A count that rolls up when it grows and down when it shrinks. */
export const CountFlip = memo(function CountFlip({ n, color, style, zeroBlank = false, resetKey }: CountFlipProps) {
  const { textMuted } = useColors();
  const calm = useCalm();
  const [count, setCount] = useState({ key: resetKey, now: n, before: n, step: 0 });
  // Setting state while rendering makes React render again at once, before the outdated number is
  // drawn. With a new key, before equals now, so nothing rolls, and the step stays as it was.
  if (count.key !== resetKey) setCount({ key: resetKey, now: n, before: n, step: count.step });
  else if (count.now !== n) setCount({ key: resetKey, now: n, before: count.now, step: count.step + 1 });
  const { now, before, step } = count;
  // 1 for growth, -1 for a drop, 0 for a first or reset number. From 4 to 5, the 5 comes up from
  // 12 below while the 4 leaves towards 12 above.
  const direction = Math.sign(now - before);

  // It runs from one step to the next, so that a new number is never drawn before its roll begins.
  const progress = useSharedValue(0);
  // Must be a layout effect, so the roll is set up before the new number is painted. Starting at
  // step - 1 also cuts short a roll that is still under way.
  useLayoutEffect(() => {
    if (calm || direction === 0) return progress.set(step);
    progress.set(step - 1);
    progress.set(withTiming(step, rolling));
  }, [progress, step, direction, calm]);

  const arriving = useAnimatedStyle(() => {
    // Position within the current step, held between 0 and 1. Until the effect has run, progress
    // is at most the previous step, so a new number begins invisible; without a direction it is
    // visible at once.
    const t = direction === 0 ? 1 : Math.min(1, Math.max(0, progress.get() - step + 1));
    return { opacity: t, transform: [{ translateY: (1 - t) * TRAVEL * direction }] };
  });
  const leaving = useAnimatedStyle(() => {
    const t = Math.min(1, Math.max(0, progress.get() - step + 1));
    return { opacity: 1 - t, transform: [{ translateY: -t * TRAVEL * direction }] };
  });

  const textStyle = [styles.text, { color: color ?? textMuted }, style];
  // A space instead of an empty string keeps a text in place when the count is 0.
  const shown = (value: number) => (zeroBlank && value <= 0 ? ' ' : compact(value));
  return (
    <View style={styles.box}>
      {before !== now && (
        <Animated.Text aria-hidden numberOfLines={1} maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[textStyle, styles.behind, leaving]}>
          {shown(before)}
        </Animated.Text>
      )}
      <Animated.Text numberOfLines={1} maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[textStyle, arriving]}>
        {shown(now)}
      </Animated.Text>
    </View>
  );
});

/**
 * The fixed height clips the numbers as they slide, and the old one lies behind the new without
 * taking up width.
 */
const styles = StyleSheet.create({
  box: { height: 18, justifyContent: 'center', overflow: 'hidden' },
  text: { fontFamily: F.black, fontSize: 13, fontVariant: ['tabular-nums'] },
  behind: { position: 'absolute', left: 0 },
});
