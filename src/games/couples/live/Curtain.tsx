/*
 * Fades a modal layer with one centred card over the room; the card is a polite live region, so
 * changed words are read out without cutting in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useCT, useSSheet } from '../kit/theme';

/** Over the whole room while the two wait for each other. */
export function Curtain({ children }: { children: ReactNode }) {
  const s = useSSheet();
  // F0 is appended below as alpha, about 94 per cent, so bg has to be a six-digit hex colour.
  const { bg } = useCT();
  return (
    <Animated.View entering={FadeIn.duration(180)} accessibilityViewIsModal aria-modal style={[styles.over, { backgroundColor: `${bg}F0` }]}>
      <View accessibilityLiveRegion="polite" style={[s.card, styles.card]}>
        {children}
      </View>
    </Animated.View>
  );
}

/**
 * Android stacks by elevation too, so it is raised along with zIndex.
 */
const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, zIndex: 25, elevation: 25, alignItems: 'center', justifyContent: 'center', padding: 20 },
  card: { width: '100%', maxWidth: 420, padding: 20 },
});
