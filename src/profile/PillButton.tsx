/*
 * Draws one pressable pill in one of three tones, holding an icon, a label or both. The tone picks
 * the entry of the style sheet and the ink, and that ink goes to the icon, the label and the
 * spinner alike, so they match. It is memoised, so a caller that passes a new `onPress` or `icon`
 * function on each render makes it draw again.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { PILL_GRAD, rmFor, usePill, useRM } from './profilePalette';

interface PillButtonProps {
  label?: string;
  onPress: () => void;
  tone?: 'primary' | 'soft' | 'ghost';
  disabled?: boolean;
  /**
   * Blocks presses as `disabled` does and puts a spinner in place of icon and label, but without
   * fading the pill.
   */
  loading?: boolean;
  /** Drawn before the label, in the colour that it gets. */
  icon?: (ink: string) => ReactNode;
  /** Its share of the row; 0 for no more than it needs. */
  flex?: number;
  /**
   * Spoken name; falls back to `label`, so a pill with only an icon needs it.
   */
  a11y?: string;
  hint?: string;
  /** As wide as high, for an icon alone. */
  square?: boolean;
}

const SIZE = 46;
/**
 * Corners as fractions of the pill, kept outside the component so that the gradient gets the same
 * objects on each render.
 */
const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };

/** The button of profile pages. */
export const PillButton = memo(function PillButton({
  label,
  onPress,
  tone = 'ghost',
  disabled = false,
  loading = false,
  icon,
  flex = 1,
  a11y = label,
  hint,
  square = false,
}: PillButtonProps) {
  const styles = useStyles();
  const { grad, ink: onGreen } = usePill();
  const { text } = useRM();
  const ink = tone === 'primary' ? onGreen : text;
  // Later styles win: with `flex` 0 the side padding of 18 replaces the 10 of `pill`. A square
  // pill ignores `flex` for its width.
  return (
    <PressScale
      disabled={disabled || loading}
      accessibilityLabel={a11y}
      accessibilityHint={hint}
      aria-busy={loading}
      onPress={onPress}
      style={[styles.pill, square ? styles.square : { flex }, flex === 0 && styles.alone, styles[tone], disabled && styles.disabled]}
    >
      {tone === 'primary' && <LinearGradient colors={grad} start={TOP_LEFT} end={BOTTOM_RIGHT} style={styles.gradient} />}
      {loading ? (
        <ActivityIndicator color={ink} />
      ) : (
        <View style={styles.content}>
          {icon?.(ink)}
          {label !== undefined && (
            <Text {...fitOne(0.8)} style={[styles.label, { color: ink }]}>
              {label}
            </Text>
          )}
        </View>
      )}
    </PressScale>
  );
});

/**
 * The keys `primary`, `soft` and `ghost` are looked up by `tone`, so a new tone needs an entry of
 * the same name.
 */
const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    pill: {
      minHeight: SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 10,
      borderWidth: 1,
      borderRadius: radius.pill,
    },
    content: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
    square: { width: SIZE, height: SIZE, paddingHorizontal: 0 },
    alone: { paddingHorizontal: 18 },
    primary: {
      backgroundColor: PILL_GRAD[scheme][1],
      borderColor: PILL_GRAD[scheme][1],
      ...(scheme === 'light' && {
        shadowColor: rm.accent,
        shadowOpacity: 0.45,
        shadowRadius: 12,
        shadowOffset: { width: 0, height: 4 },
        elevation: 4,
      }),
    },
    soft: { backgroundColor: rm.surface2, borderColor: rm.surface2 },
    ghost: { backgroundColor: rm.surface, borderColor: rm.line },
    disabled: { opacity: 0.6 },
    gradient: { ...StyleSheet.absoluteFill, borderRadius: radius.pill, pointerEvents: 'none' },
    label: { flexShrink: 1, fontFamily: F.bold, fontSize: 15 },
  };
});
