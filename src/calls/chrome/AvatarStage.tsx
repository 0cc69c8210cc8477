/*
 * Draws a person's avatar in a pale rim, with an optional line of text below and an optional
 * pulsing halo behind. The halo runs on one shared value, progress, which goes from 0 to 1 and
 * drives both opacity and scale. It moves only while useActive says so and starts from the
 * beginning each time.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withDelay, withRepeat, withTiming } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useActive } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { knowsCalm } from '@/ui/ease';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { CALL } from './callColors';

const PULSE_MS = 2800;
const easing = Easing.out(Easing.sin);

/** A halo that widens and fades, again and again. */
function Ring({ delay = 0, size }: { delay?: number; size: number }) {
  const active = useActive();
  const progress = useSharedValue(0);
  useEffect(() => {
    if (!active) return;
    // The -1 repeats without end, and false makes each round start again at 0 instead of running
    // backwards. The delay wraps the whole repetition, so it is waited for once, not in each
    // round.
    const wave = withRepeat(withTiming(1, { duration: PULSE_MS, easing, ...knowsCalm }), -1, false, undefined, knowsCalm.reduceMotion);
    progress.set(withDelay(delay, wave, knowsCalm.reduceMotion));
    // An endless animation has to be cancelled by hand. Going back to 0 keeps the halo from
    // standing still half widened.
    return () => {
      cancelAnimation(progress);
      progress.set(0);
    };
  }, [active, delay, progress]);
  // Halfway, at 0.5, the opacity is 0.14 and the scale 1.11. At 1 the halo is fully transparent,
  // so its leap back to the small size isn't seen.
  const pulsing = useAnimatedStyle(() => ({ opacity: 0.28 * (1 - progress.get()), transform: [{ scale: 1 + 0.22 * progress.get() }] }));
  return <Animated.View style={[styles.ring, { width: size, height: size, borderRadius: size / 2 }, pulsing]} />;
}

interface AvatarStageProps {
  name: string;
  avatarUrl: string | null;
  sub?: string;
  pulsing?: boolean;
  size?: number;
}

/** Whoever can't be seen, as their picture. */
export function AvatarStage({ name, avatarUrl, sub, pulsing = false, size = 132 }: AvatarStageProps) {
  return (
    <View style={styles.stage}>
      <View {...HIDDEN_ART}>
        {pulsing && <Ring size={size + 12} />}
        <View style={[styles.rim, { borderRadius: size }]}>
          <Avatar seed={name} url={avatarUrl} size={size} />
        </View>
      </View>
      {sub && (
        <Text {...dense} style={styles.sub}>
          {sub}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', gap: 14, pointerEvents: 'none' },
  ring: { position: 'absolute', backgroundColor: CALL.white },
  rim: { padding: 6, backgroundColor: 'rgba(255,255,255,0.12)' },
  sub: { fontFamily: F.semi, fontSize: 14, color: CALL.dim },
});
