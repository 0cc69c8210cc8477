/*
 * Shows a note about the last action in a pill, and adds a link to the saved posts when the note
 * is exactly the saved one. The link first lets the owner leave through onLeave, then pushes the
 * saved screen.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { pushOnce } from '@/nav/pushOnce';
import { haptic } from '@/ui/touch/haptic';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { F, mediaTokens } from '@/ui/tokens';
import { claimChromeTouch } from './chromeClaim';

/**
 * Compared with the note letter for letter: a caller that words it differently gets the pill
 * without its link.
 */
const SAVED_NOTE = 'Saved';

/** Says what a button of the bar did. */
export function NotePill({ note, onLeave }: { note: string; onLeave?: () => void }) {
  const viewSaved = () => {
    haptic.tap();
    onLeave?.();
    pushOnce('/settings/saved');
  };
  // With box-none the row around the pill lets touches through, while the pill and its link still
  // take them. A touch on the pill is reported to chromeClaim, the module that the photo and video
  // pages ask before they act on a tap.
  return (
    <Animated.View pointerEvents="box-none" entering={FadeIn.duration(120)} exiting={FadeOut.duration(160)} style={styles.place}>
      <View accessibilityLiveRegion="polite" onTouchStart={() => claimChromeTouch()} style={styles.pill}>
        <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={styles.text}>
          {note}
        </Text>
        {note === SAVED_NOTE && (
          <Pressable role="link" aria-label="View saved posts" hitSlop={12} onPress={viewSaved}>
            <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[styles.text, styles.link]}>
              View saved
            </Text>
          </Pressable>
        )}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingHorizontal: 16, paddingBottom: 10 },
  pill: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderRadius: 20,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255,255,255,0.22)',
    backgroundColor: 'rgba(20,20,24,0.92)',
  },
  text: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: mediaTokens.fg },
  link: { color: mediaTokens.link },
});
