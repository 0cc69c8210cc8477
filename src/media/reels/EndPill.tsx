/*
 * Shows a short message in a rounded pill that fades in and out, placed a given distance above the
 * bottom of its container.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { C, F } from '@/ui/tokens';

/** Answers a pull beyond the last page. */
export function EndPill({ text, bottom }: { text: string; bottom: number }) {
  // The fade out needs the parent to unmount this component, as nothing here ends it by a timer.
  // The polite live region lets a screen reader announce the text without interrupting.
  return (
    <Animated.View entering={FadeIn.duration(140)} exiting={FadeOut.duration(180)} style={[styles.place, { bottom }]}>
      <View accessibilityLiveRegion="polite" style={styles.pill}>
        <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={styles.pillText}>
          {text}
        </Text>
      </View>
    </Animated.View>
  );
}

/**
 * The place spans the full width to centre the pill, and ignores touches so that a drag beginning
 * there still reaches what lies beneath.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingHorizontal: 24, pointerEvents: 'none' },
  pill: {
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 999,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255,255,255,0.25)',
    backgroundColor: 'rgba(0,0,0,0.72)',
  },
  pillText: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: C.white, textAlign: 'center' },
});
