import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { FormPart } from '@/ui/firstWrong';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';

interface LabelledFieldProps {
  label: string;
  /** Of its text, where there is a limit. */
  length?: number;
  max?: number;
  /** What is wrong with it. */
  error?: string | null;
  children: ReactNode;
}

/** A control of the form, with its name above and its room below. */
export function LabelledField({ label, length = 0, max, error, children }: LabelledFieldProps) {
  const styles = useStyles();
  return (
    <FormPart wrong={!!error} style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      {children}
      {max !== undefined && (
        <Text aria-label={`${length} of ${max} characters`} style={styles.count}>
          {length}/{max}
        </Text>
      )}
      {error && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </FormPart>
  );
}

const useStyles = makeStyles((c) => ({
  field: { gap: 8 },
  label: { ...typo.overline, fontSize: 12, lineHeight: 16, color: c.textMuted },
  count: { ...typo.caption, alignSelf: 'flex-end', marginTop: -2, color: c.textMuted },
  error: { ...typo.captionStrong, color: c.danger },
}));
