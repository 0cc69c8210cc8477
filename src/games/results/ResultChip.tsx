/*
 * Draws a rounded pill with an icon and a label in one colour, white unless another is given.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

interface ResultChipProps {
  icon: IconName;
  label: string;
  color?: string;
}

/** One small fact of a result. */
export function ResultChip({ icon, label, color = C.white }: ResultChipProps) {
  return (
    <View style={styles.pill}>
      <Icon name={icon} size={13} color={color} weight="fill" />
      <Text {...fitOne(0.7)} style={[styles.label, { color }]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The pill stops at its parent's width. Only the label has flexShrink, so a long text gives way
 * and the icon keeps its 13 points.
 */
const styles = StyleSheet.create({
  pill: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 999,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  label: { flexShrink: 1, fontFamily: F.black, fontSize: 12 },
});
