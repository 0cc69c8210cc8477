/*
 * Draws a centred pill with the label it is given and announces it as a header; `memo` spares it a
 * redraw while that string stays the same.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/** Between the messages of two days. */
export const DaySeparator = memo(function DaySeparator({ label }: { label: string }) {
  const styles = useStyles();
  return (
    <View style={styles.day}>
      <Text accessibilityRole="header" aria-label={label} style={styles.label}>
        {label}
      </Text>
    </View>
  );
});

/**
 * The light scheme gets a 7% dark tint that lets the ground show through, any other scheme
 * `surface2`.
 */
const useStyles = makeStyles((c, scheme) => ({
  day: {
    alignSelf: 'center',
    marginVertical: 10,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: radius.pill,
    backgroundColor: scheme === 'light' ? 'rgba(14,26,31,0.07)' : c.surface2,
  },
  label: { fontFamily: F.heavy, fontSize: 12, lineHeight: 16, color: c.textMuted },
}));
