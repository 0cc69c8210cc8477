/*
 * Draws one numbered circle of the path board, centred on a given point, and makes it pop once the
 * line reaches it. Place, size and visited all come from the parent. The only state held here is
 * the animated scale, which changes without rendering the component again.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { jSpring } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { useCalm } from '@/ui/calm';
import { C, F } from '@/ui/tokens';

/**
 * Memo compares these props shallowly, so a stop skips rendering only while at is the very same
 * array as before.
 */
interface ZipStopProps {
  stop: number;
  /** Its middle. */
  at: readonly [number, number];
  size: number;
  visited: boolean;
  accent: string;
}

/** A number on the way. It pops when the line reaches it. */
export const ZipStop = memo(function ZipStop({ stop, at: [x, y], size, visited, accent }: ZipStopProps) {
  const calm = useCalm();
  const scale = useSharedValue(1);
  useTrigger(visited, () => {
    // Grows to 1.25 in 90 ms, then springs back to 1. With calm on, the stop changes only its
    // border colour.
    if (visited && !calm) scale.set(withSequence(withTiming(1.25, { duration: 90 }), withSpring(1, jSpring.juicy)));
  });
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // Turns the middle into a top left corner: size 40 at (100, 60) gives left 80, top 40 and radius
  // 20.
  const place = { left: x - size / 2, top: y - size / 2, width: size, height: size, borderRadius: size / 2 };
  return (
    <Animated.View style={[styles.stop, place, { borderColor: visited ? accent : C.ink }, popping]}>
      <Text allowFontScaling={false} style={[styles.number, { fontSize: 0.48 * size }]}>
        {stop}
      </Text>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  stop: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderWidth: 3, backgroundColor: C.ink },
  number: { fontFamily: F.black, color: C.white },
});
