/*
 * Renders one labelled number, with optional art beside label and value. The same content goes
 * into a plain accessible view or, when there is a handler, into a button with haptic feedback and
 * a chevron. Cells share the width of their row evenly, and the texts shrink to fit it.
 */
import { memo, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { pressHaptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { rmFor, useRM } from '../profilePalette';

export interface StatCellProps {
  /** A number; a unit after it is written smaller. */
  value: string;
  label: string;
  /**
   * Spoken in place of the visible texts, so it has to carry the full meaning: the number, what it
   * counts and what a press does.
   */
  a11y: string;
  onPress?: () => void;
  /** Before the label, and after the value. */
  lead?: ReactNode;
  trail?: ReactNode;
}

/** One number of a profile, in a row of equal cells. */
export const StatCell = memo(function StatCell({ value, label, a11y, onPress, lead, trail }: StatCellProps) {
  const styles = useStyles();
  const { sub } = useRM();
  // Splits at the space: "950 XP" gives 950 and a smaller XP, while "12" leaves unit undefined and
  // nothing is added. Anything after a second space would be lost, so a value may hold one space
  // at most.
  const [number, unit] = value.split(' ');
  const content = (
    <>
      <View style={styles.row}>
        {lead}
        <Text {...fitOne(0.8)} style={styles.label}>
          {label}
        </Text>
      </View>
      <View style={styles.row}>
        <Text {...fitOne(0.7)} style={styles.value}>
          {number}
          {unit && <Text style={styles.unit}> {unit}</Text>}
        </Text>
        {trail}
        {onPress && <Icon name="chevron-right" size={12} color={sub} style={styles.chevron} />}
      </View>
    </>
  );
  // Without a handler the cell must not be announced as a button, nor dim under a finger.
  if (!onPress) {
    return (
      <View accessible accessibilityLabel={a11y} style={styles.cell}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      accessibilityLabel={a11y}
      onPress={() => pressHaptic(onPress)}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
});

const useStyles = makeStyles((_, scheme) => {
  // With minWidth 0 and maxWidth 100% a long text is held to its cell and shrinks there, where it
  // would otherwise push the neighbours aside. Tabular figures give digits equal width.
  const rm = rmFor(scheme);
  return {
    cell: { flex: 1, minWidth: 0, minHeight: 48, alignItems: 'center', justifyContent: 'center', gap: 2 },
    pressed: { opacity: 0.6 },
    row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 3 },
    chevron: { marginHorizontal: -2 },
    label: { flexShrink: 1, fontFamily: F.semi, fontSize: 13, color: rm.sub },
    value: { flexShrink: 1, fontFamily: F.heavy, fontSize: 17, letterSpacing: -0.2, color: rm.text, fontVariant: ['tabular-nums'] },
    unit: { fontSize: 12, letterSpacing: 0 },
  };
});
