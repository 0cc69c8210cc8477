/*
 * Lays out one field of a form: a label with an optional status and hint above the input, and the
 * error below it. Field also tells the surrounding FormPart whether it is wrong. Counter is made
 * to be passed as the hint and changes its look as the text nears its limit.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { FormPart } from '@/ui/firstWrong';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { formText } from './Card';
import { counterTone } from './profileForm';

interface FieldProps {
  label: string;
  /** At the right edge. */
  hint?: ReactNode;
  status?: ReactNode;
  /**
   * Null, undefined and an empty text all mean that the field is fine.
   */
  error?: string | null;
  children: ReactNode;
}

/**
 * Only the arrival is animated; a corrected error disappears at once.
 */
const appearing = FadeIn.duration(140);

export function Field({ label, hint, status, error, children }: FieldProps) {
  // A hint that is a plain string gets the counter's style here, while an element such as Counter
  // is rendered as it is and brings its own.
  const styles = useStyles();
  return (
    <FormPart wrong={!!error} style={styles.field}>
      <View style={styles.head}>
        <Text {...formText} style={styles.label}>
          {label}
        </Text>
        {status}
        <View style={styles.space} />
        {typeof hint === 'string' ? (
          <Text {...formText} style={styles.counter}>
            {hint}
          </Text>
        ) : (
          hint
        )}
      </View>
      {children}
      {error && (
        <Animated.View entering={appearing} aria-live="polite">
          <Text {...formText} style={styles.error}>
            {error}
          </Text>
        </Animated.View>
      )}
    </FormPart>
  );
}

/** How much of a text's room is taken. */
export function Counter({ length, max }: { length: number; max: number }) {
  // counterTone returns the name of a style below, so its results and the keys ok, warn and max
  // must stay in step. It only colours the count and doesn't stop anyone from typing on.
  const styles = useStyles();
  return (
    <Text {...formText} aria-label={`${length} of ${max} characters`} style={[styles.counter, styles[counterTone(length, max)]]}>
      {length}/{max}
    </Text>
  );
}

/**
 * ok is empty on purpose of the lookup: it leaves the counter's muted colour as it is. Digits of
 * equal width keep the count from jittering while somebody types.
 */
const useStyles = makeStyles((c) => ({
  field: { gap: 6 },
  head: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { fontFamily: F.heavy, fontSize: 14, color: c.textBody },
  space: { flex: 1 },
  counter: { fontFamily: F.semi, fontSize: 12, color: c.textMuted, fontVariant: ['tabular-nums'] },
  ok: {},
  warn: { color: c.warning },
  max: { fontFamily: F.heavy, color: c.danger },
  error: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: c.danger },
}));
