/*
 * Prints the consent sentence with two links that open pages of the site. The links are nested
 * texts, so they flow within the sentence and take over its size.
 */
import { StyleSheet, Text } from 'react-native';
import { openUrl } from '@/platform/browser';
import { settings } from '@/platform/settings';
import { F } from '@/ui/tokens';
import { authFx } from '../authFx';
import { useAuthTheme } from './authTheme';
import { AUTH_MAX_FONT_SCALE } from './layoutTiers';

function Page({ label, path }: { label: string; path: string }) {
  const { text } = useAuthTheme();
  // The address is put together at the press. Nothing is inserted between the two parts, so the
  // path brings its own leading slash.
  const open = () => {
    authFx.click();
    void openUrl(settings.siteUrl + path);
  };
  return (
    <Text role="link" onPress={open} style={[styles.link, { color: text }]}>
      {label}
    </Text>
  );
}

export function LegalLine({ top }: { top: number }) {
  const { sub } = useAuthTheme();
  return (
    <Text style={[styles.line, { color: sub, marginTop: top }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
      By continuing you agree to our <Page label="Terms" path="/terms" /> & <Page label="Privacy" path="/privacy" />.
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { fontFamily: F.medium, fontSize: 11, lineHeight: 16, textAlign: 'center' },
  link: { fontFamily: F.bold, textDecorationLine: 'underline' },
});
