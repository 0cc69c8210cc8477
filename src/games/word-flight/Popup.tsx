/*
 * Shows a short shout that rises and fades, driven by one value p that runs from 0 to 1 after
 * mounting. It does not remove itself: after LIFE_MS it can no longer be seen, but it stays until
 * the caller takes it away.
 */
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { Easing, interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { knowsCalm } from '@/ui/ease';

export interface Pop {
  id: number;
  big: string;
  color: string;
  small: string;
}

const LIFE_MS = 1150;

/** A shout over the tiles. */
export function Popup({ pop: { big, color, small }, calm }: { pop: Pop; calm: boolean }) {
  const p = useSharedValue(0);
  // Nothing sets p back to 0, so a new shout needs a new mount, as with another React key.
  useEffect(() => p.set(withTiming(1, { duration: LIFE_MS, easing: Easing.out(Easing.cubic), ...knowsCalm })), [p]);
  // The ease-out brings p to 0.75 after about 425 ms, so the fade takes up the longer part of the
  // life. Calm drops the rise and the bounce but keeps the fade.
  const rising = useAnimatedStyle(() => ({
    opacity: interpolate(p.get(), [0, 0.75, 1], [1, 1, 0]),
    transform: [{ translateY: calm ? 0 : -46 * p.get() }, { scale: calm ? 1 : interpolate(p.get(), [0, 0.15, 0.3, 1], [0.4, 1.2, 1, 1]) }],
  }));
  return (
    <Animated.View style={[styles.pop, rising]}>
      <Text {...fitOne(0.6)} style={[styles.big, { color }]}>
        {big}
      </Text>
      {small !== '' && (
        <Text {...fitOne(0.6)} style={styles.small}>
          {small}
        </Text>
      )}
    </Animated.View>
  );
}

const shade = { textShadowColor: 'rgba(8,16,33,0.85)', textShadowRadius: 8 } as const;
const styles = StyleSheet.create({
  pop: { position: 'absolute', top: 48, left: 12, right: 12, alignItems: 'center', pointerEvents: 'none' },
  big: { fontFamily: F.display, fontSize: 40, lineHeight: 48, ...shade },
  small: { fontFamily: F.black, fontSize: 16, lineHeight: 21, color: C.white, ...shade },
});
