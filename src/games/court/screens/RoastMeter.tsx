/*
 * Lets a finger or a screen reader choose a level from 1 to 5 on a row of flames. The level is
 * kept twice: the shared value `now` lights the flames on the UI thread without waiting for a
 * render, while the React state feeds the text and the slider's accessibility values. Both paths,
 * pick for the finger and step for accessibility actions, set `now` first and then go through
 * commit, which updates the state, ticks and tells the parent.
 */
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { jSpring } from '@/motion/springs';
import { useLatest } from '@/motion/useLatest';
import { knowsCalm } from '@/ui/ease';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

interface RoastMeterProps {
  /** Where it starts. */
  value: number;
  onChange: (level: number) => void;
  disabled?: boolean;
}

/**
 * Indexed by the level itself, so the first entry is only padding: level 1 reads "Mild", level 5
 * "Nuclear".
 */
const WORDS = ['', 'Mild', 'Spicy', 'Hot', 'Very hot', 'Nuclear'];
const LEVELS = [1, 2, 3, 4, 5];

/** How hard the roast should be. */
export const RoastMeter = memo(function RoastMeter({ value, onChange, disabled = false }: RoastMeterProps) {
  // The prop is read at mount only; a later change of `value` does not move the meter.
  const [level, setLevel] = useState(value);
  const now = useSharedValue(value);
  // Stands at 1 until layout reports the real width, and never goes below it, so pick can always
  // divide by it.
  const width = useSharedValue(1);
  const changed = useLatest(onChange);

  const commit = (next: number) => {
    setLevel(next);
    haptic.tick();
    changed.current(next);
  };
  const pick = (x: number) => {
    'worklet';
    // On a track 300 wide, x = 130 gives 2.17, rounded up to 3. The clamp covers x = 0, which
    // would give 0, and a finger that slides past either end.
    const next = Math.min(5, Math.max(1, Math.ceil((x / width.get()) * 5)));
    // Updates come for every small movement; only a change of level may tick and reach the parent.
    if (next === now.get()) return;
    now.set(next);
    // The gesture runs on the UI thread, while React state and the parent's callback live on the
    // JS thread.
    scheduleOnRN(commit, next);
  };
  const step = (by: number) => {
    const next = Math.min(5, Math.max(1, level + by));
    now.set(next);
    commit(next);
  };
  const gesture = usePanGesture({
    enabled: !disabled,
    minDistance: 0,
    // Picks on touch down already, so a tap without any movement sets a level too.
    onBegin: ({ x }) => {
      'worklet';
      pick(x);
    },
    onUpdate: ({ x }) => {
      'worklet';
      pick(x);
    },
  });
  return (
    <View>
      <View style={styles.head}>
        <Text style={styles.label}>ROAST METER</Text>
        <Text style={styles.label}>
          {level}/5 · {WORDS[level]}
        </Text>
      </View>
      <GestureDetector gesture={gesture}>
        <View
          accessible
          role="slider"
          aria-label="Roast meter"
          aria-valuemin={1}
          aria-valuemax={5}
          aria-valuenow={level}
          aria-valuetext={WORDS[level]}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) => !disabled && step(nativeEvent.actionName === 'increment' ? 1 : -1)}
          onLayout={({ nativeEvent }) => width.set(Math.max(1, nativeEvent.layout.width))}
          style={[styles.track, disabled && styles.off]}
        >
          {LEVELS.map((i) => (
            <Flame key={i} i={i} now={now} />
          ))}
        </View>
      </GestureDetector>
    </View>
  );
});

/** It answers the finger, in calm mode too. */
const springing = { ...jSpring.juicy, ...knowsCalm };

function Flame({ i, now }: { i: number; now: SharedValue<number> }) {
  const style = useAnimatedStyle(() => {
    // Level 3 lights flames 1 to 3. Lit flames grow along the row, from a scale of 1.15 for the
    // first to 1.27 for the fifth. The opacity switches at once while the scale springs.
    const lit = now.get() >= i;
    return { opacity: lit ? 1 : 0.25, transform: [{ scale: withSpring(lit ? 1.12 + 0.03 * i : 0.86, springing) }] };
  });
  return (
    <Animated.View style={[styles.cell, style]}>
      <Text allowFontScaling={false} style={styles.flame}>
        🔥
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontFamily: F.black, fontSize: 12, letterSpacing: 0.5, color: '#FFD25A' },
  track: { height: 56, flexDirection: 'row', userSelect: 'none' },
  off: { opacity: 0.5 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  flame: { fontSize: 28, lineHeight: 36 },
});
