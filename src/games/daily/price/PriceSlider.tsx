/*
 * Lets a player set a price by dragging a thumb along a track or by stepping it with two buttons
 * or screen reader actions. A drag runs on the UI thread: reach turns the finger's x into a
 * position from 0 to 1, moves the thumb at once and hands the position to guess on the JS thread,
 * which converts it to a price and reports it. A nudge goes the other way, from the price in props
 * to a position. Both share p, the position, and bucket, the last reported step. The price itself
 * lives with the parent.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, ZoomIn } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { dense } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { withTouchAction } from '@/ui/touch/touchAction';
import { formatRupees, posOf, priceAt, priceStep } from './priceRules';

interface PriceSliderProps {
  lo: number;
  hi: number;
  value: number;
  onChange: (value: number) => void;
  disabled: boolean;
  accent: string;
  /** The price, once it is known. */
  answer: number | null;
}

const THUMB = 44;
const BUCKETS = 400;

export function PriceSlider({ lo, hi, value, onChange, disabled, accent, answer }: PriceSliderProps) {
  // One more than the thumb, so the way is 1 and not 0 until the first layout arrives.
  const [width, setWidth] = useState(THUMB + 1);
  const way = useSharedValue(width - THUMB);
  // Reads value once, at mount; after that reach and nudge move the thumb, so a change of value
  // from elsewhere leaves it where it is.
  const p = useSharedValue(posOf(value, lo, hi));
  // Real buckets run from 0 to 400, so -1 makes the next touch count as new.
  const bucket = useSharedValue(-1);
  const ticked = useSharedValue(0);
  useEffect(() => way.set(width - THUMB), [way, width]);

  const guess = (at: number, felt: boolean) => {
    if (felt) haptic.tick();
    onChange(priceAt(at, lo, hi));
  };
  const reach = (x: number) => {
    'worklet';
    // Half a thumb comes off so that the thumb's centre sits under the finger. On a view 300 wide
    // the way is 256, and x 200 gives 178 / 256, about 0.695; x below 22 gives 0.
    const at = Math.min(1, Math.max(0, (x - THUMB / 2) / Math.max(1, way.get())));
    p.set(at);
    const now = Math.round(at * BUCKETS);
    // The thumb has moved by now, so it follows the finger smoothly even when the bucket stays the
    // same and nothing is reported.
    if (now === bucket.get()) return;
    bucket.set(now);
    // A tick is felt after more than 4% of the way since the last one, which is less often than
    // prices are reported.
    const felt = Math.abs(at - ticked.get()) > 0.04;
    if (felt) ticked.set(at);
    scheduleOnRN(guess, at, felt);
  };
  const drag = usePanGesture(
    withTouchAction('pan-y', {
      enabled: !disabled,
      testID: 'price',
      activeOffsetX: [-6, 6] as [number, number],
      failOffsetY: [-14, 14] as [number, number],
      hitSlop: { vertical: 16 },
      // Sets the price on touch down, before the pan has moved the 6 points that activate it, so a
      // plain tap works too.
      onBegin: ({ x }) => {
        'worklet';
        reach(x);
      },
      onUpdate: ({ x }) => {
        'worklet';
        reach(x);
      },
    }),
  );
  const nudge = (side: 1 | -1) => {
    // The screen reader actions call this directly, past the disabled state of the buttons.
    if (disabled) return;
    // Steps from the price, not from the thumb: 100 has a step of 2, so it becomes 102 or 98, and
    // the ends of the range hold it.
    const next = Math.min(hi, Math.max(lo, value + side * priceStep(value)));
    p.set(withTiming(posOf(next, lo, hi), { duration: 120 }));
    // The finger may come back to where it was before.
    bucket.set(-1);
    haptic.tick();
    sfx.play('tick', 0.6);
    onChange(next);
  };
  const thumb = useAnimatedStyle(() => ({ transform: [{ translateX: p.get() * way.get() }] }));
  const fill = useAnimatedStyle(() => ({ width: THUMB / 2 + p.get() * way.get() }));

  return (
    <View style={styles.slider}>
      <GestureDetector gesture={drag}>
        <View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel="Your price"
          accessibilityValue={{ text: formatRupees(value) }}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) => nudge(nativeEvent.actionName === 'increment' ? 1 : -1)}
          onLayout={({ nativeEvent }) => setWidth(Math.max(THUMB + 1, nativeEvent.layout.width))}
          style={styles.touch}
        >
          <View style={styles.track}>
            <Animated.View style={[styles.fill, { backgroundColor: accent }, fill]} />
          </View>
          <Animated.View style={[styles.thumb, { borderColor: accent }, thumb]}>
            <Text allowFontScaling={false} style={styles.rupee}>
              ₹
            </Text>
          </Animated.View>
          {answer !== null && (
            <Animated.View
              entering={ZoomIn.springify().damping(12).mass(1).stiffness(100)}
              style={[styles.answer, { left: THUMB / 2 + posOf(answer, lo, hi) * (width - THUMB) - 12 }]}
            >
              <Text allowFontScaling={false} style={styles.target}>
                🎯
              </Text>
              <View style={styles.marker} />
            </Animated.View>
          )}
        </View>
      </GestureDetector>
      <View style={styles.ends}>
        <Nudge label="Lower" sign="−" disabled={disabled} onPress={() => nudge(-1)} />
        <Text {...dense} style={styles.end}>
          {formatRupees(lo)}
        </Text>
        <View style={styles.gap} />
        <Text {...dense} style={styles.end}>
          {formatRupees(hi)}
        </Text>
        <Nudge label="Higher" sign="+" disabled={disabled} onPress={() => nudge(1)} />
      </View>
    </View>
  );
}

const Nudge = ({ label, sign, disabled, onPress }: { label: string; sign: string; disabled: boolean; onPress: () => void }) => (
  <PressScale accessibilityLabel={label} disabled={disabled} feedback="none" onPress={onPress} style={[styles.nudge, disabled && styles.off]}>
    <Text allowFontScaling={false} style={styles.sign}>
      {sign}
    </Text>
  </PressScale>
);

const styles = StyleSheet.create({
  slider: { alignSelf: 'stretch', gap: 4 },
  touch: { height: 56, justifyContent: 'center' },
  track: { height: 14, overflow: 'hidden', borderRadius: 7, backgroundColor: '#E3E8EA' },
  fill: { height: 14 },
  thumb: {
    position: 'absolute',
    left: 0,
    width: THUMB,
    height: THUMB,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: THUMB / 2,
    backgroundColor: C.white,
  },
  rupee: { fontFamily: F.black, fontSize: 18, color: C.ink },
  answer: { position: 'absolute', top: -10, width: 24, alignItems: 'center', pointerEvents: 'none' },
  target: { fontSize: 18, lineHeight: 22 },
  marker: { width: 4, height: 30, borderRadius: 2, backgroundColor: C.ink },
  ends: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  end: { fontFamily: F.heavy, fontSize: 13, color: C.muted },
  gap: { flex: 1 },
  nudge: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24, backgroundColor: '#E5F6EC' },
  off: { opacity: 0.4 },
  sign: { fontFamily: F.black, fontSize: 24, lineHeight: 28, color: C.ink },
});
