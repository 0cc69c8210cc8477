/*
 * Draws one line of the progress list: a dot and a label. The state picks the dot, which is grey
 * while waiting, a pulsing yellow while active and green with a check when done. The pulse is a
 * separate component, so its loop exists only while the step is active.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming, ZoomIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';
import type { WritingStep } from './writingView';

/**
 * The row is one element to a screen reader, and the dot says nothing aloud, so the state is added
 * to the label in words, as in "Writing cards: in progress".
 */
const SPOKEN = { todo: 'waiting', active: 'in progress', done: 'done' };
const BREATH = { duration: 700, easing: Easing.out(Easing.cubic) };

function Pulse() {
  // Rests at 1, which is full size and full opacity, so the dot looks whole before the loop
  // starts.
  const beat = useSharedValue(1);
  useLoop(
    () => {
      // The loop runs from the present value to 1, so without this step back to 0 it would go from
      // 1 to 1 and show no movement.
      beat.set(0);
      // -1 repeats without end and true plays every second run backwards, so one full breath takes
      // 1400 ms.
      beat.set(withRepeat(withTiming(1, BREATH), -1, true));
    },
    [beat],
    [],
    { forever: true },
  );
  // At 0 the dot has opacity 0.55 and scale 0.85; halfway it has 0.775 and 0.925; at 1 both are 1.
  const breathing = useAnimatedStyle(() => ({ opacity: 0.55 + 0.45 * beat.get(), transform: [{ scale: 0.85 + 0.15 * beat.get() }] }));
  return <Animated.View style={[styles.dot, styles.active, breathing]} />;
}

/** One step of the way from an idea to a deck. */
export const StepRow = ({ label, state }: Omit<WritingStep, 'key'>) => (
  <View accessible accessibilityLabel={`${label}: ${SPOKEN[state]}`} style={styles.row}>
    {state === 'active' ? (
      <Pulse />
    ) : (
      <View style={[styles.dot, state === 'done' && styles.done]}>
        {state === 'done' && (
          <Animated.View entering={ZoomIn.duration(180)}>
            <Icon name="check" size={13} color={C.ink} weight="bold" />
          </Animated.View>
        )}
      </View>
    )}
    <Text {...dense} numberOfLines={1} style={[styles.label, state === 'done' && styles.past, state === 'todo' && styles.waiting]}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 11, minHeight: 28 },
  dot: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: 'rgba(255,255,255,0.16)' },
  active: { backgroundColor: C.yellow },
  done: { backgroundColor: '#7BD63B' },
  label: { flex: 1, fontFamily: F.heavy, fontSize: 15, color: C.white },
  past: { color: 'rgba(255,255,255,0.75)' },
  waiting: { opacity: 0.45 },
});
