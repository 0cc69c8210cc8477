import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { F } from '@/ui/tokens';

const LONG = 20;
const LATE = 5;

const secondsTo = (lockAt: number, skew: number) => Math.max(0, Math.ceil((lockAt - (Date.now() + skew)) / 1000));

/** How long calls are still taken. */
export function LockCountdown({ lockAt, skew }: { lockAt: number; skew: number }) {
  const [seconds, setSeconds] = useState(() => secondsTo(lockAt, skew));
  useEffect(() => {
    const look = () => setSeconds(secondsTo(lockAt, skew));
    const first = setTimeout(look, 0);
    const timer = setInterval(look, 250);
    return () => {
      clearTimeout(first);
      clearInterval(timer);
    };
  }, [lockAt, skew]);
  return (
    <Text aria-live="polite" maxFontSizeMultiplier={1.3} style={[styles.text, seconds <= LATE && styles.late]}>
      {seconds > LONG ? 'Next ball…' : `${seconds}s to lock`}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: F.display, fontSize: 20, lineHeight: 25, fontVariant: ['tabular-nums'], color: '#FFFFFF' },
  late: { color: '#FF7A7A' },
});
