/*
 * Deals with an address the router has no screen for. The path is first read as a shared web link;
 * if it translates to a screen the app has, the user is redirected there with the query kept.
 * Otherwise a full-page message with a button home is shown.
 */
import { type Href, Redirect, useGlobalSearchParams, usePathname } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandLogo } from '@/art/BrandLogo';
import { Mascot } from '@/art/mascot/Mascot';
import { hasScreen } from '@/nav/knownScreens';
import { appPathFromWeb } from '@/nav/links';
import { Button3D } from '@/ui/Button3D';
import { goBack } from '@/ui/goBack';
import { C, F } from '@/ui/tokens';

/** A browser opens shared links as they are written; phones translate them before. */
function useSharedLink(): string | null {
  const path = usePathname();
  // The unmatched path itself comes in among the parameters under 'not-found'. It is taken out
  // here, or it would end up in the query of the new address.
  const { 'not-found': _, ...parameters } = useGlobalSearchParams<Record<string, string>>();
  const found = appPathFromWeb(path);
  // A translation equal to the present path would redirect to itself again and again, and one
  // without a screen would lead straight back here.
  if (!found || found === path || !hasScreen(found)) return null;
  const query = new URLSearchParams(parameters).toString();
  // With found '/post/7' and a parameter a of '1' this gives '/post/7?a=1'; without parameters no
  // bare '?' is added.
  return query ? `${found}?${query}` : found;
}

export function NotFound() {
  const shared = useSharedLink();
  return shared ? <Redirect href={shared as Href} /> : <Lost />;
}

function Lost() {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top + 16, paddingBottom: bottom + 24 }]}>
      <BrandLogo size={30} on="dark" />
      <View style={styles.middle}>
        <Mascot rasa="adbhuta" size={150} />
        <Text style={styles.title} accessibilityRole="header">
          Wait, where are we?
        </Text>
        <Text style={styles.text}>
          This link went somewhere that doesn't exist (yet). Happens to the best of us.
        </Text>
      </View>
      <Button3D label="TAKE ME HOME" onPress={() => goBack('/')} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 24, backgroundColor: C.ink },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  title: { color: C.white, fontFamily: F.display, fontSize: 28, letterSpacing: -0.6, textAlign: 'center' },
  text: {
    color: 'rgba(255,255,255,0.7)',
    fontFamily: F.medium,
    fontSize: 15,
    lineHeight: 21,
    maxWidth: 300,
    textAlign: 'center',
  },
});
