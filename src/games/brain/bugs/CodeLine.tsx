/*
 * Draws one numbered line of code as a button and marks it once the snippet is answered. The
 * parent owns the state and withdraws `onPress` after a pick, which disables the line. Blank lines
 * can't be pressed either, but still show a space and their number.
 */
import { Platform, Pressable, StyleSheet, Text } from 'react-native';
import { SquashPop } from '@/motion/feedback/SquashPop';
import { C } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

interface CodeLineProps {
  /** From 1. */
  n: number;
  text: string;
  /**
   * Other than 'idle', these names double as style keys below, so both must change together.
   */
  state: 'idle' | 'bug' | 'wrong';
  /** Of the letters. */
  size?: number;
  onPress?: () => void;
}

export const CodeLine = ({ n, text, state, size = 13, onPress }: CodeLineProps) => (
  <SquashPop trigger={state} peak={1.06}>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Line ${n}: ${text}`}
      disabled={!onPress || text.trim() === ''}
      onPress={() => {
        // Disabled lines never get here, so the tick is felt just for a real choice.
        haptic.tick();
        onPress?.();
      }}
      style={({ pressed }) => [styles.line, pressed && styles.held, state !== 'idle' && styles[state]]}
    >
      <Text allowFontScaling={false} style={styles.number}>
        {n}
      </Text>
      <Text maxFontSizeMultiplier={1.2} style={[styles.code, { fontSize: size, lineHeight: 1.45 * size }]}>
        {text || ' '}
        {state === 'bug' ? ' 🐛' : state === 'wrong' ? ' ✗' : ''}
      </Text>
    </Pressable>
  </SquashPop>
);

const fontFamily = Platform.select({ ios: 'Menlo', default: 'monospace' });

/**
 * `bug` and `wrong` are applied after `held`, so their background wins during a press.
 */
const styles = StyleSheet.create({
  line: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, borderRadius: 8 },
  held: { backgroundColor: 'rgba(255,255,255,0.12)' },
  bug: { backgroundColor: 'rgba(88,204,2,0.34)' },
  wrong: { backgroundColor: 'rgba(243,65,63,0.42)' },
  number: { width: 14, fontFamily, fontSize: 11, textAlign: 'right', color: '#8FA3AD' },
  code: { flex: 1, fontFamily, color: C.white },
});
