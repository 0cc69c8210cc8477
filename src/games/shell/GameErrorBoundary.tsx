/*
 * Shows a plain error screen with two ways out: retry, which asks the router to render the route
 * again, and leave, which goes back with the play tab as its target. The error is reported from an
 * effect, labelled with the game's part of the path.
 */
import { type ErrorBoundaryProps, usePathname } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { reportError } from '@/core/telemetry/crash';
import { Button3D } from '@/ui/Button3D';
import { goBack } from '@/ui/goBack';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';

const PLAY_TAB = '/play';

/** Stands in for a game whose screen failed. Every game's route exports it as its error screen. */
export function GameErrorBoundary({ error, retry }: ErrorBoundaryProps) {
  const path = usePathname();
  // Splitting '/brain/pattern' gives '', 'brain' and 'pattern', so the source ends in 'brain'; for
  // '/' the second part is empty and 'game' stands in. Being an effect on error and path, it does
  // not report again when the screen merely renders anew.
  useEffect(() => reportError(error, { source: `boundary:game:${path.split('/')[1] || 'game'}` }), [error, path]);
  return (
    <View style={styles.screen} accessibilityRole="alert">
      <Emoji e="🎮" size={64} />
      <Text style={styles.title}>The game glitched</Text>
      <Text style={styles.text}>We've logged it. Tap retry to jump back in.</Text>
      <Button3D label="RETRY" accessibilityLabel="Retry the game" onPress={() => void retry()} style={styles.retry} />
      <PressScale accessibilityLabel="Leave the game" onPress={() => goBack(PLAY_TAB)} style={styles.leave}>
        <Text style={styles.leaveText}>LEAVE</Text>
      </PressScale>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 28, backgroundColor: '#0B1022' },
  title: { fontFamily: F.display, fontSize: 26, color: C.white, textAlign: 'center' },
  text: { fontFamily: F.medium, fontSize: 15, lineHeight: 22, color: 'rgba(255,255,255,0.75)', textAlign: 'center' },
  retry: { marginTop: 12, width: 220 },
  leave: { minHeight: 48, paddingHorizontal: 24, justifyContent: 'center' },
  leaveText: { fontFamily: F.black, fontSize: 14, letterSpacing: 0.8, color: 'rgba(255,255,255,0.75)' },
});
