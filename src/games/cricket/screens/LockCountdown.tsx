/*
 * Turns the seconds left until lockAt into one line of text, which stays vague above 20, counts
 * down from 20, and turns red at 5.
 */
import { StyleSheet, Text } from 'react-native';
import { F } from '@/ui/tokens';
import { useSecondsLeft } from '../../rooms/stage/useSecondsLeft';

const LONG = 20;
/**
 * Inclusive: the text is already red at 5 and still white at 6.
 */
const LATE = 5;

/** How long calls are still taken. */
export function LockCountdown({ lockAt, offset }: { lockAt: number; offset: number }) {
  const seconds = useSecondsLeft(lockAt, offset);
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
