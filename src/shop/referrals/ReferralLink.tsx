/*
 * Receives an invite link, stores the code from its address and sends the user on. Until the
 * session is ready it shows a spinner; then a signed-in user goes to the shop tab and anybody else
 * to the start page. The code is not claimed here, just kept for later.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { useSession } from '@/core/session/SessionProvider';
import { TabRedirect } from '@/nav/TabRedirect';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { SHOP_TAB } from '../shopPlaces';
import { savePendingReferral } from './referralCode';

/** Invite links lead here: the code is kept, then the app opens. */
export function ReferralLink() {
  const styles = useStyles();
  const { green } = useColors();
  const { code } = useLocalSearchParams<{ code: string | string[] }>();
  const { ready, session } = useSession();
  // Runs after the render, also when that render already redirects. A code given several times
  // arrives as an array and is passed on as null, which leaves a code that is already waiting in
  // place.
  useEffect(() => {
    savePendingReferral(typeof code === 'string' ? code : null);
  }, [code, ready]);
  if (ready) return session ? <TabRedirect href={SHOP_TAB} /> : <Redirect href="/" />;
  return (
    <View style={styles.page}>
      <ActivityIndicator size="large" color={green} />
      <Text aria-live="polite" style={styles.text}>
        Opening your invite…
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14, backgroundColor: c.surface2 },
  text: { fontFamily: F.bold, fontSize: 15, color: c.textMuted },
}));
