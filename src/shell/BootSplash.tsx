/*
 * Covers the screen with the logo and a line of text while the app starts, and offers ways out
 * when starting fails. One shared value drives the logo's slow rise and growth, apart from React's
 * renders. The error decides the rest: it replaces the message, stops the movement and brings in
 * the buttons. The colours follow the theme, and the status bar is set to match.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { setStatusBarStyle } from 'expo-status-bar';
import { BrandMark, BrandWordmark } from '@/art/BrandLogo';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { makeThemed, useTheme } from '@/ui/theme';
import { F } from '@/ui/tokens';

interface BootSplashProps {
  message?: string;
  /**
   * Wins over the message when both are given.
   */
  error?: string;
  /**
   * Its button needs an error as well; without one, neither button shows.
   */
  onRetry?: () => void;
  onSignOut?: () => void;
}

/**
 * Night and dark have different grounds but share the white wordmark and the pale message.
 */
const useTones = makeThemed((palette, scheme) => ({
  background: scheme === 'night' ? palette.bg : scheme === 'dark' ? palette.ink : '#FFFFFF',
  wordmark: scheme === 'light' ? palette.text : '#FFFFFF',
  message: scheme === 'light' ? palette.textMuted : 'rgba(255,255,255,0.7)',
}));

/**
 * One way only, in milliseconds; a full breath up and down takes 2200.
 */
const breath = { duration: 1100, easing: Easing.inOut(Easing.sin) };

export function BootSplash({ message, error, onRetry, onSignOut }: BootSplashProps) {
  const { isDark } = useTheme();
  const tones = useTones();
  const calm = useCalm();
  // Goes from 0 at rest to 1 at the top of a breath.
  const lift = useSharedValue(0);

  // Light status bar content on a dark ground, and dark on a light one; the true animates the
  // change. Nothing sets it back when the splash leaves.
  useEffect(() => setStatusBarStyle(isDark ? 'light' : 'dark', true), [isDark]);
  useEffect(() => {
    // Calm or an error keeps the logo still.
    if (calm || error) return;
    // Waits half a second, then repeats without end (−1). The true runs each second pass
    // backwards; without it the logo would jump down after every rise.
    lift.set(withDelay(500, withRepeat(withTiming(1, breath), -1, true)));
    // The repeat has no end of its own, so it is stopped on leaving and whenever calm or the error
    // changes.
    return () => cancelAnimation(lift);
  }, [calm, error, lift]);

  // At the top of a breath the logo stands 4 points higher and 3.5% larger.
  const mark = useAnimatedStyle(() => ({
    transform: [{ translateY: -4 * lift.get() }, { scale: 1 + 0.035 * lift.get() }],
  }));

  return (
    <Animated.View exiting={FadeOut.duration(220)} style={[styles.screen, { backgroundColor: tones.background }]}>
      <Animated.View style={mark}>
        <BrandMark size={94} label="Quipzy" />
      </Animated.View>
      <View style={styles.column}>
        <Animated.View entering={FadeIn.delay(250).duration(320)}>
          <BrandWordmark height={30} color={tones.wordmark} />
        </Animated.View>
        <Animated.View entering={FadeIn.delay(450)}>
          <Text style={[styles.message, { color: tones.message }]} numberOfLines={3} accessibilityLiveRegion="polite">
            {error ?? message ?? 'Warming up the chaos…'}
          </Text>
        </Animated.View>
        {error !== undefined && (
          <Animated.View entering={FadeIn.delay(150)} style={styles.buttons}>
            {onRetry && <Button3D label="TRY AGAIN" onPress={onRetry} />}
            {onSignOut && <Button3D label="SIGN OUT" tone={isDark ? 'ghost' : 'white'} onPress={onSignOut} />}
          </Animated.View>
        )}
      </View>
    </Animated.View>
  );
}

/**
 * The column is placed absolutely, so longer text or the buttons grow downwards and never push the
 * logo off the centre.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  column: { position: 'absolute', top: '50%', marginTop: 73, left: 0, right: 0, alignItems: 'center' },
  message: { fontFamily: F.bold, fontSize: 14, lineHeight: 20, marginTop: 12, marginHorizontal: 32, textAlign: 'center' },
  buttons: { alignSelf: 'stretch', marginTop: 24, marginHorizontal: 32, gap: 10 },
});
