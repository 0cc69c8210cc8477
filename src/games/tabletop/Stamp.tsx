/*
 * Shows a word over the board that grows past its size, settles and fades by itself. The key
 * drives it: a new one other than 0 starts the effect, which animates opacity, scale and tilt
 * together. The component doesn't tell its parent when the word is gone; it stays mounted,
 * invisible, until stamp becomes null or a new key arrives.
 */
import { memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { G } from '@/games/rooms/lobby/gameLook';
import { useCalm } from '@/ui/calm';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { comeAndGo } from './comeAndGo';

export interface StampInfo {
  text: string;
  sub?: string;
  color?: string;
  /** A new one stamps again; 0 doesn't. */
  key: number;
}

interface StampProps {
  stamp?: StampInfo | null;
  size?: number;
  /** How long it stands, in milliseconds. */
  hold?: number;
  /**
   * Placed after the band's own style, so it can move the band, but before the animated one, which
   * keeps hold of opacity and transform.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * The back easing runs past its target before it returns, so the word briefly grows beyond the
 * 1.25 it is sent to.
 */
const SLAM = { duration: 140, easing: Easing.out(Easing.back(2)) };

/** A big word that slams onto the table. */
export const Stamp = memo(function Stamp({ stamp, size = 40, hold = 900, style }: StampProps) {
  const calm = useCalm();
  // No stamp counts as key 0, so clearing it starts nothing.
  const key = stamp?.key ?? 0;
  const opacity = useSharedValue(0);
  const scale = useSharedValue(0.6);
  const tilt = useSharedValue(-8);
  // New text under an old key changes the words without playing again. A change of hold or calm
  // does run it again while the key isn't 0.
  useEffect(() => {
    if (!key) return;
    // With the default hold that is 120 ms in, 900 ms standing and 260 ms out, in calm mode too.
    opacity.set(comeAndGo({ in: 120, stay: hold, out: 260 }));
    // Calm keeps the fade but sets size and angle at once, so nothing moves.
    if (calm) {
      scale.set(1);
      tilt.set(0);
      return;
    }
    // Both first legs last 140 ms, so size and tilt hit the table together before their springs
    // settle them at 1 and 0 degrees.
    scale.set(withSequence(withTiming(1.25, SLAM), withSpring(1, { damping: 10, stiffness: 240, mass: 1 })));
    tilt.set(withSequence(withTiming(-4, { duration: 140 }), withSpring(0, { damping: 12, stiffness: 200, mass: 1 })));
  }, [key, calm, hold, opacity, scale, tilt]);
  const slamming = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ scale: scale.get() }, { rotate: `${tilt.get()}deg` }] }));
  // This has to stay below the hooks, which must run in the same order on each render, with or
  // without a stamp.
  if (!stamp) return null;
  return (
    <Animated.View aria-live="polite" style={[styles.band, style, slamming]}>
      <View style={styles.plate}>
        <Text {...fitLines(2, 0.5)} style={[styles.text, { fontSize: size, lineHeight: size * 1.12, color: stamp.color ?? G.gold }]}>
          {stamp.text}
        </Text>
        {stamp.sub && (
          <Text {...fitLines(2)} style={styles.sub}>
            {stamp.sub}
          </Text>
        )}
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  band: { position: 'absolute', left: 16, right: 16, zIndex: 11, alignItems: 'center', pointerEvents: 'none' },
  // Boards are bright: without it nobody could read the word.
  plate: { maxWidth: '100%', paddingHorizontal: 18, paddingVertical: 6, borderRadius: 18, backgroundColor: 'rgba(10,18,21,0.88)' },
  text: {
    fontFamily: F.display,
    letterSpacing: 0.5,
    textAlign: 'center',
    textShadowColor: 'rgba(0,0,0,0.55)',
    textShadowOffset: { width: 0, height: 3 },
    textShadowRadius: 8,
  },
  sub: {
    marginTop: 4,
    fontFamily: F.heavy,
    fontSize: 16,
    textAlign: 'center',
    color: '#FFFFFF',
    textShadowColor: 'rgba(0,0,0,0.6)',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 6,
  },
});
