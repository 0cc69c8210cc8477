/*
 * Stacks a muted label over whatever control it is given, with a fixed gap, taking its colour from
 * the theme; the control keeps its own state and handlers.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';

/** A control with its name above it. */
export function Field({ label, children }: { label: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  field: { gap: 8 },
  label: { ...typo.overline, paddingHorizontal: 4, color: c.textMuted },
}));
