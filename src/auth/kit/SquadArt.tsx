/*
 * Shows the welcome picture and moves it up and down through a shared value that an effect starts
 * and stops.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { Image } from '@/platform/image';
import { useActive } from '@/ui/activity';

const LIFT = -6;
const rising = { duration: 3000, easing: Easing.inOut(Easing.sin) };

/** The friends of the welcome screen, who bob gently while they are on show, unless it is calm. */
export function SquadArt({ height, calm }: { height: number; calm: boolean }) {
  const active = useActive();
  const shift = useSharedValue(0);
  // Going back to 0 first leaves the picture at rest when it is calm or off show. Otherwise it
  // rises 6 in three seconds and returns in three, without end, until the cleanup cancels it.
  useEffect(() => {
    shift.set(0);
    if (calm || !active) return;
    shift.set(withRepeat(withTiming(LIFT, rising), -1, true));
    return () => cancelAnimation(shift);
  }, [calm, active, shift]);

  // Reads the shared value on the UI thread, so bobbing causes no renders.
  const bobbing = useAnimatedStyle(() => ({ transform: [{ translateY: shift.get() }] }));
  return (
    <Animated.View style={[{ height: height - 16 }, bobbing]}>
      <Image
        source={require('../../../assets/brand/auth/squad-welcome.webp')}
        contentFit="contain"
        style={styles.picture}
        role="img"
        aria-label="Quipzy's orange flame mascot gaming with green and purple flame friends"
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
