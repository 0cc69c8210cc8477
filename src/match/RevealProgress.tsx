/*
 * Explains how hidden matches are unlocked, and draws how far a pair has come. The round button
 * opens the rule in an alert, and the bar turns two counts into a width; neither keeps state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { sheet } from '@/ui/layers/sheet';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';

/**
 * The 5 is part of the sentence, so a different threshold has to be written here as well.
 */
export const REVEAL_RULE = 'You both see who it is when you react to 5 of the same posts, or when you each reply once to a roast. Never by looks.';

/**
 * Radius and mark follow `size`: at 22 the mark is 13.2 high. Font scaling is off so that it stays
 * within the circle.
 */
export function RevealInfo({ size = 22 }: { size?: number }) {
  return (
    <PressScale
      hitSlop={14}
      feedback="tick"
      accessibilityRole="button"
      accessibilityLabel="How mystery matches unlock"
      onPress={() => void sheet.alert('Why the "?"', REVEAL_RULE)}
      style={[styles.info, { width: size, height: size, borderRadius: size / 2 }]}
    >
      <Text allowFontScaling={false} style={[styles.mark, { fontSize: 0.6 * size }]}>
        ?
      </Text>
    </PressScale>
  );
}

/** How far two people are from seeing each other. */
export function RevealProgress({ n, of, height = 6 }: { n: number; of: number; height?: number }) {
  // The divisor is at least 1 and the result is held between 0 and 1: 3 of 5 fills 60%, 7 of 5
  // stops at 100%, and 0 of 0 gives an empty bar, not NaN.
  const share = Math.min(1, Math.max(0, n / Math.max(1, of)));
  return (
    <View style={[styles.track, { height, borderRadius: height / 2 }]}>
      <View style={{ width: `${Math.round(100 * share)}%`, height, borderRadius: height / 2, backgroundColor: C.yellow }} />
    </View>
  );
}

const styles = StyleSheet.create({
  info: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255,255,255,0.16)' },
  mark: { fontFamily: F.black, color: C.white },
  track: { marginTop: 6, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.14)' },
});
