/*
 * Shows a full-page message for an error the router caught, reports that error, and offers a retry
 * that the router carries out.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import type { ErrorBoundaryProps } from 'expo-router';
import { Mascot } from '@/art/mascot/Mascot';
import { reportError } from '@/core/telemetry/crash';
import { Button3D } from '@/ui/Button3D';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';

/** Stands in for the whole root layout when a provider or a global host fails. */
export function RouteErrorScreen({ error, retry }: ErrorBoundaryProps) {
  // The root layout's providers may be the very thing that failed, so nothing used here may depend
  // on them.
  const styles = useStyles();
  // Tied to the error, so drawing again doesn't report it twice, while a different error after a
  // retry is reported too.
  useEffect(() => reportError(error, { source: 'route' }), [error]);
  return (
    <View style={styles.screen}>
      <Mascot rasa="karuna" size={130} />
      <Text style={styles.title}>This screen tripped over itself</Text>
      <Text style={styles.text}>We've logged it. Give it another go.</Text>
      <Button3D label="RETRY" onPress={() => void retry()} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24, backgroundColor: c.bg },
  title: { fontFamily: F.display, fontSize: 24, color: c.text, textAlign: 'center' },
  text: { fontFamily: F.medium, fontSize: 15, color: c.textMuted, textAlign: 'center', marginBottom: 8 },
}));
