/*
 * Plays a heart animation whenever the counter `n` changes to something other than 0. One shared
 * value drives it: it springs up to 1.15, rests there, then shrinks to 0, and the style takes both
 * size and visibility from it.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { knowsCalm } from '@/ui/ease';

// At rest once nobody sees it tremble: it shrinks from there.
const GROW = { damping: 7, stiffness: 260, mass: 1, energyThreshold: 1e-4, ...knowsCalm };
const SHRINK = { duration: 180, ...knowsCalm };
/**
 * Counted from the moment the spring has come to rest, since the steps of a sequence run one after
 * the other.
 */
const HELD_MS = 260;

/** A heart over the picture, each time `n` goes up. */
export function HeartBurst({ n }: { n: number }) {
  const scale = useSharedValue(0);
  useEffect(() => {
    // Zero means that nothing has been loved yet, so a fresh picture shows no heart.
    if (n === 0) return;
    // A burst that arrives during another starts from nothing, not from the size reached so far.
    scale.set(0);
    scale.set(withSequence(withSpring(1.15, GROW), withDelay(HELD_MS, withTiming(0, SHRINK), knowsCalm.reduceMotion)));
  }, [n, scale]);
  // Visibility is a switch, not a fade: up to a scale of 0.05 the heart is hidden, above it fully
  // opaque.
  const bursting = useAnimatedStyle(() => ({ opacity: scale.get() > 0.05 ? 1 : 0, transform: [{ scale: scale.get() }] }));
  return (
    <Animated.Text {...HIDDEN_ART} allowFontScaling={false} style={[styles.heart, bursting]}>
      ❤️
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  heart: {
    position: 'absolute',
    top: '35%',
    marginTop: -38,
    alignSelf: 'center',
    pointerEvents: 'none',
    fontSize: 64,
    textShadowColor: 'rgba(0,0,0,0.3)',
    textShadowOffset: { width: 0, height: 3 },
    textShadowRadius: 10,
  },
});
