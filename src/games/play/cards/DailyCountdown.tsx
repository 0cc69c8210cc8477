/*
 * Shows the time left until midnight by the server's clock, renewed by a chain of timeouts that
 * runs only while the screen has focus.
 */
import { useFocusEffect } from 'expo-router';
import { memo, useCallback, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { serverNow } from '@/core/serverClock';
import { dense } from '@/ui/fitText';
import { clockParts, nextMinuteMs, secondsToMidnight } from './dailyClock';

/** Hours and minutes until there are new puzzles. It rests while nobody looks. */
export const DailyCountdown = memo(function DailyCountdown({ style }: { style?: StyleProp<TextStyle> }) {
  const [seconds, setSeconds] = useState(() => secondsToMidnight(serverNow()));
  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout>;
      const show = () => {
        // The clock is read afresh each time instead of counting down, so late timers add no
        // drift.
        const left = secondsToMidnight(serverNow());
        setSeconds(left);
        timer = setTimeout(show, nextMinuteMs(left));
      };
      show();
      // Runs on blur and on unmount. On return, show runs at once and replaces the stale time.
      return () => clearTimeout(timer);
    }, []),
  );
  const { hours, minutes, text } = clockParts(seconds);
  return (
    <Text {...dense} numberOfLines={1} accessibilityLabel={`Next puzzles in ${hours} hours ${minutes} minutes`} style={style}>
      {text}
    </Text>
  );
});
