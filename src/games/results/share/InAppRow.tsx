/*
 * Draws one tappable destination with a tinted icon, a label and a line of detail. The parent
 * decides through busy and disabled what the row looks like, and the row itself starts nothing but
 * onPress.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ThinkingDots } from '@/ui/ThinkingDots';

interface InAppRowProps {
  icon: IconName;
  /**
   * A six-digit hex colour: the chip appends "26" as alpha, about 15%, for its background.
   */
  tint: string;
  label: string;
  line: string;
  busy?: boolean;
  /**
   * Separate from busy, which alone doesn't block taps. A disabled row fades its words unless it
   * is also busy, so the one at work stays readable while others dim.
   */
  disabled: boolean;
  onPress: () => void;
}

/** A place inside the app where a card can go. */
export function InAppRow({ icon, tint, label, line, busy = false, disabled, onPress }: InAppRowProps) {
  return (
    <PressScale accessibilityLabel={label} aria-busy={busy} disabled={disabled} feedback="none" onPress={onPress} style={styles.row}>
      <View style={[styles.chip, { backgroundColor: `${tint}26` }]}>
        {busy ? <ThinkingDots color={tint} /> : <Icon name={icon} size={20} color={tint} weight="fill" />}
      </View>
      <View style={[styles.words, disabled && !busy && styles.off]}>
        <Text {...fitOne()} style={styles.label}>
          {label}
        </Text>
        <Text {...fitOne()} style={styles.line}>
          {line}
        </Text>
      </View>
      <Icon name="chevron-right" size={18} color="rgba(255,255,255,0.5)" />
    </PressScale>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  chip: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 13 },
  words: { flex: 1, minWidth: 0 },
  off: { opacity: 0.5 },
  label: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: C.white },
  line: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 16, color: 'rgba(255,255,255,0.62)' },
});
