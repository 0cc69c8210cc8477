/*
 * Lays a dark scrim and a card over the game while visible is true. It holds no state and pauses
 * nothing itself: the parent owns visible and has to change it when onResume or onRestart is
 * called. Tapping the scrim resumes just as the button does.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { Button3D } from '@/ui/Button3D';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { C, F, radius } from '@/ui/tokens';

interface PausedOverlayProps {
  visible: boolean;
  onResume: () => void;
  /**
   * Without it the card has no way to start over.
   */
  onRestart?: () => void;
  note?: string;
}

/**
 * Built once, as the settings do not change between renders; the reduced-motion choice is handed
 * over from knowsCalm.
 */
const arriving = FadeIn.duration(180).reduceMotion(knowsCalm.reduceMotion);
const leaving = FadeOut.duration(140).reduceMotion(knowsCalm.reduceMotion);

/** Covers a game that waits for its player. */
export function PausedOverlay({ visible, onResume, onRestart, note = 'Your game is right where you left it.' }: PausedOverlayProps) {
  // The view is removed instead of hidden, because mounting and unmounting are what set off the
  // entering and exiting animations.
  if (!visible) return null;
  // For the scrim, which gives its haptic here; the button calls onResume directly.
  const resume = () => {
    haptic.tap();
    onResume();
  };
  const restart = () => {
    haptic.tick();
    onRestart?.();
  };
  // The scrim comes first so that the card lies above it. The card takes no touches itself
  // (box-none), so a tap on its bare parts falls through to the scrim and resumes, while its own
  // buttons still work.
  return (
    <Animated.View entering={arriving} exiting={leaving} style={styles.cover}>
      <Pressable accessibilityRole="button" accessibilityLabel="Game paused. Tap to resume" onPress={resume} style={styles.scrim} />
      <View aria-live="polite" style={styles.card}>
        <View style={styles.sign}>
          <Icon name="pause" size={34} color={C.ink} weight="fill" />
        </View>
        <Text style={styles.title}>Paused</Text>
        <Text style={styles.note}>{note}</Text>
        <Button3D label="Continue game ▶" accessibilityLabel="Continue game" onPress={onResume} style={styles.wide} />
        {onRestart && (
          <Pressable accessibilityRole="button" accessibilityLabel="Start over" hitSlop={10} onPress={restart} style={styles.restart}>
            <Text style={styles.restartText}>Start over</Text>
          </Pressable>
        )}
      </View>
    </Animated.View>
  );
}

/**
 * The cover fills its parent, not the screen, so it has to be placed in a view as large as what it
 * should hide.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 50, alignItems: 'center', justifyContent: 'center', padding: 24 },
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(5,9,12,0.78)' },
  card: {
    width: '100%',
    maxWidth: 360,
    alignItems: 'center',
    gap: 8,
    padding: 22,
    borderRadius: radius.xl,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.16)',
    backgroundColor: C.ink2,
    pointerEvents: 'box-none',
  },
  sign: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 20, backgroundColor: C.yellow, marginBottom: 4 },
  title: { fontFamily: F.display, fontSize: 26, color: C.white },
  note: { fontFamily: F.semi, fontSize: 14.5, lineHeight: 20, color: 'rgba(255,255,255,0.78)', textAlign: 'center', marginBottom: 8 },
  wide: { alignSelf: 'stretch' },
  restart: { marginTop: 6, minHeight: 28, justifyContent: 'center' },
  restartText: { fontFamily: F.heavy, fontSize: 14.5, color: 'rgba(255,255,255,0.8)', textDecorationLine: 'underline' },
});
