/*
 * Separates the other ways to sign in from the e-mail form, with a faint line on both sides of the
 * words.
 */
import { StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { useAuthTheme } from './authTheme';
import { AUTH_MAX_FONT_SCALE } from './layoutTiers';

export function OrDivider() {
  const { outline, sub } = useAuthTheme();
  // One element used twice: React elements are plain descriptions, so each place gets its own
  // view.
  const rule = <View style={[styles.rule, { backgroundColor: outline }]} />;
  return (
    <View style={styles.row}>
      {rule}
      <Text style={[styles.words, { color: sub }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
        or use email
      </Text>
      {rule}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rule: { flex: 1, height: 2, borderRadius: 1, opacity: 0.25 },
  words: { fontFamily: F.semi, fontSize: 12, letterSpacing: 0.6 },
});
