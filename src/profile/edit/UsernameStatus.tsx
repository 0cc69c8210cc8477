/*
 * Turns the state of a username check into a small row: a spinner while the check runs, then an
 * icon and a word for the verdict.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { liveWords } from '@/ui/liveWords';
import { useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import type { UsernameCheck } from '../fields/usernameCheck';

/** Whether the username that is being typed can be had. */
export function UsernameStatus({ state }: { state: UsernameCheck['state'] }) {
  const { success, danger, textMuted } = useColors();
  // An unchanged name needs no verdict and a failed check has none to give, so both draw nothing.
  if (state === 'same' || state === 'error') return null;
  // Past this point every state but 'checking' and 'available' shows as not available, so 'taken'
  // and 'invalid' look alike here.
  const free = state === 'available';
  const color = state === 'checking' ? textMuted : free ? success : danger;
  return (
    <View {...liveWords} style={styles.row}>
      {state === 'checking' ? (
        <ActivityIndicator size={12} color={color} />
      ) : (
        <Icon name={free ? 'check-circle' : 'close-circle'} size={14} color={color} />
      )}
      <Text {...dense} style={[styles.text, { color }]}>
        {state === 'checking' ? 'Checking' : free ? 'Available' : 'Not available'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontFamily: F.bold, fontSize: 12 },
});
