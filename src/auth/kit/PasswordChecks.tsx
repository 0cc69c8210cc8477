/*
 * Lists the password rules and ticks off those that the current text meets, testing again on each
 * render. It only displays; nothing is reported back to the form.
 */
import { StyleSheet, Text, View } from 'react-native';
import { IconCheck } from '@/art/glyphs';
import { F } from '@/ui/tokens';
import { useAuthTheme } from './authTheme';
import { AUTH_MAX_FONT_SCALE } from './layoutTiers';

/**
 * The label doubles as the React key, so labels must differ. In the last rule anything outside A-Z
 * and a-z counts, even a space: "abcdefgh" meets the first rule alone, "Abcdefg1" all three.
 */
const RULES: [label: string, holds: (password: string) => boolean][] = [
  ['8 characters or more', (password) => password.length >= 8],
  ['Capital and small letters', (password) => /[a-z]/.test(password) && /[A-Z]/.test(password)],
  ['A number or a symbol', (password) => /[^A-Za-z]/.test(password)],
];

/** What makes a password strong; only the first is a must. */
export function PasswordChecks({ password }: { password: string }) {
  const { ok, sub, outline } = useAuthTheme();
  return (
    <View style={styles.list}>
      {RULES.map(([label, holds]) => {
        const done = holds(password);
        return (
          <View key={label} style={styles.row} accessible aria-label={`${label}${done ? ', done' : ''}`}>
            {done ? <IconCheck size={16} color={ok} /> : <View style={[styles.open, { borderColor: outline }]} />}
            <Text style={[styles.label, { color: done ? ok : sub }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
              {label}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The open circle's 12 plus its margins equals the tick's 16, so labels don't shift.
 */
const styles = StyleSheet.create({
  list: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  open: { width: 12, height: 12, margin: 2, borderWidth: 1.5, borderRadius: 6, opacity: 0.5 },
  label: { fontFamily: F.semi, fontSize: 13, lineHeight: 18 },
});
