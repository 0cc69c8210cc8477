/*
 * Lets a player change a number one step at a time, by two buttons or by a screen reader's adjust
 * gestures. Both ways end in the same function, which keeps the number in range and reports it
 * upward; the value itself belongs to the parent.
 */
import { StyleSheet, Text, View } from 'react-native';
import { clamp } from '@/core/clamp';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { haptic } from '@/ui/touch/haptic';

interface StepperProps {
  label: string;
  value: number;
  min: number;
  max: number;
  onChange: (value: number) => void;
}

/**
 * These are React Native's standard names for an adjustable control. The handler takes any name
 * other than increment as a step down, so a third action would need a case of its own.
 */
const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

/** A number with a button at each side; for screen readers one control. */
export function Stepper({ label, value, min, max, onChange }: StepperProps) {
  // Works out the new value first and compares it with the old. At 16 players with a maximum of
  // 16, one more is clamped back to 16, so there is neither a tick nor a call to onChange.
  const move = (by: number) => {
    const next = clamp(value + by, min, max);
    // A button at its limit is only dimmed and marked as disabled, and still has its press
    // handler, so this check is what stops the step.
    if (next === value) return;
    haptic.tick();
    onChange(next);
  };
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={`${label}: ${value}`}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={({ nativeEvent }) => move(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={styles.box}
    >
      <Text {...dense} style={styles.label}>
        {label}
      </Text>
      <View style={styles.row}>
        <Button label={`Fewer ${label}`} sign="−" off={value <= min} onPress={() => move(-1)} />
        <Text {...dense} style={styles.value}>
          {value}
        </Text>
        <Button label={`More ${label}`} sign="+" off={value >= max} onPress={() => move(1)} />
      </View>
    </View>
  );
}

/**
 * Its own press feedback is off because the tick comes from move, and only when the number really
 * changes.
 */
const Button = ({ label, sign, off, onPress }: { label: string; sign: string; off: boolean; onPress: () => void }) => (
  <PressScale feedback="none" accessibilityLabel={label} aria-disabled={off} onPress={onPress} style={[styles.button, off && styles.off]}>
    <Text allowFontScaling={false} style={styles.sign}>
      {sign}
    </Text>
  </PressScale>
);

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexBasis: 96, alignItems: 'center', gap: 2, paddingTop: 8, paddingBottom: 2, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.08)' },
  label: { fontFamily: F.heavy, fontSize: 12.5, color: 'rgba(255,255,255,0.78)' },
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  sign: { fontFamily: F.black, fontSize: 22, lineHeight: 26, color: C.white },
  off: { opacity: 0.4 },
  value: { minWidth: 28, fontFamily: F.display, fontSize: 21, textAlign: 'center', color: C.white },
});
