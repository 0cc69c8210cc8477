/*
 * Draws the two messages the viewer can show in place of, or on top of, posts: a small pill that
 * fades in and out near the bottom, and a centred emoji with a title and a line of text. Both keep
 * no state and show just what their props say.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { C, F } from '@/ui/tokens';
import { vc } from '../videoStyles';

/** Answers a pull beyond the last page. */
export function EndPill({ text, bottom }: { text: string; bottom: number }) {
  // The caller decides how long the pill stays by mounting and unmounting it; the exit fade runs
  // for 180 ms after that. The polite live region lets a screen reader finish its sentence before
  // it reads the text.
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

interface EmptyReelsProps {
  emoji: string;
  title: string;
  body: string;
}

export const EmptyReels = ({ emoji, title, body }: EmptyReelsProps) => (
  <View style={[vc.cover, vc.center, styles.empty]}>
    <Emoji e={emoji} size={48} />
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.body}>{body}</Text>
  </View>
);

/**
 * place spans the full width and centres the pill, which is then as wide as its text. With
 * pointerEvents none, touches reach the page beneath.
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
  empty: { gap: 8, paddingHorizontal: 32 },
  title: { fontFamily: F.black, fontSize: 18, lineHeight: 24, color: C.white, textAlign: 'center' },
  body: { fontFamily: F.medium, fontSize: 14, lineHeight: 20, color: 'rgba(255,255,255,0.7)', textAlign: 'center' },
});
