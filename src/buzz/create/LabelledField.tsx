import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';

interface LabelledFieldProps {
  label: string;
  /** Of its text, where there is a limit. */
  length?: number;
  max?: number;
  children: ReactNode;
}

/** A control of the form, with its name above and its room below. */
export function LabelledField({ label, length = 0, max, children }: LabelledFieldProps) {
  const styles = useStyles();
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      {children}
      {max !== undefined && (
        <Text aria-label={`${length} of ${max} characters`} style={styles.count}>
          {length}/{max}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  field: { gap: 8 },
  label: { ...typo.overline, fontSize: 12, lineHeight: 16, color: c.textMuted },
  count: { ...typo.caption, alignSelf: 'flex-end', marginTop: -2, color: c.textMuted },
}));
