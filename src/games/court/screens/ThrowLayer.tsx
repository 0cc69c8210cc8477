/*
 * Flies each throw as an emoji from its start to its target, flattens it there and reports its id
 * through onDone. The layer keeps no list of its own: the owner adds throws and takes them out
 * again when onDone names them. A throw's id is its key, so a flyer runs its animation once from
 * mounting, however often the list changes around it.
 */
import { memo, useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';

/** One thing in the air, in the layer's own space. */
export interface CourtThrow {
  id: string;
  e: string;
  fromX: number;
  /** Where it starts, from above. */
  h: number;
  toX: number;
  toY: number;
}

interface ThrowLayerProps {
  throws: readonly CourtThrow[];
  onDone: (id: string) => void;
}

const FLIGHT_MS = 620;
const MOST = 10;
const soft = Easing.inOut(Easing.quad);

/** What the room throws at the accused. */
export const ThrowLayer = memo(function ThrowLayer({ throws, onDone }: ThrowLayerProps) {
  return (
    <View aria-hidden style={styles.layer}>
      {throws.slice(-MOST).map((thrown) => (
        <Flyer key={thrown.id} thrown={thrown} onDone={onDone} />
      ))}
    </View>
  );
});

function Flyer({ thrown, onDone }: { thrown: CourtThrow; onDone: ThrowLayerProps['onDone'] }) {
  const { id, e, fromX, h, toX, toY } = thrown;
  const calm = useCalm();
  // In calm mode it starts at its target and skips the flight.
  const way = useSharedValue(calm ? 1 : 0);
  const splat = useSharedValue(0);
  const done = useEffectEvent(() => onDone(id));
  const fly = useEffectEvent(() => {
    const finish = () => done();
    const landed = (finished?: boolean) => {
      'worklet';
      // An animation that was cut short reports nothing.
      if (finished) scheduleOnRN(finish);
    };
    // Stops at 1, so in calm mode the emoji flattens but does not fade; it stays until the owner
    // removes it.
    if (calm) return splat.set(withTiming(1, { duration: 500, easing: soft, ...knowsCalm }, landed));
    way.set(withTiming(1, { duration: FLIGHT_MS, easing: Easing.out(Easing.quad) }));
    // Waits out the flight, then flattens for 120 ms and fades for 420. The callback sits on the
    // last step, so onDone comes after about 1160 ms.
    splat.set(withDelay(FLIGHT_MS, withSequence(withTiming(1, { duration: 120, easing: soft }), withTiming(2, { duration: 420, easing: soft }, landed))));
  });
  useEffect(() => fly(), []);
  const flying = useAnimatedStyle(() => {
    const [k, s] = [way.get(), splat.get()];
    // One value holds two stages: 0 to 1 flattens, 1 to 2 fades. At 1.5 the emoji is fully flat
    // with opacity 0.5. The sine below lifts the path by 120 at half way and by nothing at either
    // end.
    const flat = Math.min(s, 1);
    return {
      opacity: s > 1 ? 2 - s : 1,
      transform: [
        { translateX: fromX + (toX - fromX) * k - 20 },
        { translateY: h + (toY - h) * k - 120 * Math.sin(Math.PI * k) - 20 },
        { scaleX: 1 + 0.6 * flat },
        { scaleY: 1 - 0.35 * flat },
        { rotate: `${k * 540}deg` },
      ],
    };
  });
  return (
    <Animated.View style={[styles.flyer, flying]}>
      <Text allowFontScaling={false} style={styles.emoji}>
        {e}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 8, overflow: 'hidden', pointerEvents: 'none' },
  flyer: { position: 'absolute', left: 0, top: 0, width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 34, lineHeight: 44 },
});
