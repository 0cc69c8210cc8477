/*
 * Draws the themed parts of a form: labelled fields, choice pills and rows that read an answer
 * back with a link to change it. None of them keeps state. Values, errors and callbacks come in as
 * props, colours come from useM at each render, and a press only calls back to the owner, whose
 * new props then change what is shown.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { UIGlyph } from '@/art/UIGlyph';
import { FormPart } from '@/ui/firstWrong';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius, slopFor } from '@/ui/tokens';
import { picking } from '../kit/picking';
import { useM } from '../kit/planPalette';

interface FieldProps {
  label: string;
  hint?: string;
  /**
   * Leave it undefined for a field that is fine: the wrong flag tests for undefined, while the
   * message below needs a text that isn't empty.
   */
  error?: string;
  children: ReactNode;
}

/**
 * The error takes the place of the hint instead of joining it, so at most one of the two stands
 * under the children.
 */
export function Field({ label, hint, error, children }: FieldProps) {
  const m = useM();
  return (
    <FormPart wrong={error !== undefined} style={styles.field}>
      <Text style={[styles.label, { color: m.text }]}>{label}</Text>
      {children}
      {error ? (
        <Animated.View entering={FadeIn} role="alert" style={styles.error}>
          <Icon name="close" size={13} color={m.danger} />
          <Text style={[styles.errorText, { color: m.danger }]}>{error}</Text>
        </Animated.View>
      ) : (
        hint && <Text style={[styles.hint, { color: m.sub }]}>{hint}</Text>
      )}
    </FormPart>
  );
}

/**
 * Used for both the pill's minHeight and its slopFor call, so the touch area is worked out from
 * the height that is drawn.
 */
const PILL_H = 40;

interface PillProps {
  label: string;
  on: boolean;
  onPress: () => void;
  emoji?: string;
  disabled?: boolean;
}

/**
 * The check takes the emoji's place while the pill is on. A pill without an emoji therefore gets
 * wider when chosen, by the icon (14) and the gap (6). The border stays 1.5 wide in both states
 * and only changes colour, so it never shifts the layout.
 */
export function Pill({ label, on, onPress, emoji, disabled = false }: PillProps) {
  const m = useM();
  const ink = on ? m.accentInk : m.text;
  return (
    <PressScale
      role="button"
      aria-label={label}
      aria-selected={on}
      aria-disabled={disabled}
      feedback="none"
      hitSlop={slopFor(PILL_H)}
      disabled={disabled}
      onPress={picking(onPress)}
      style={[styles.pill, on ? { borderColor: m.accent, backgroundColor: m.accent } : { borderColor: m.line, backgroundColor: m.surface }, disabled && styles.off]}
    >
      {on ? <Icon name="check" size={14} color={ink} /> : emoji && <UIGlyph e={emoji} size={15} color={ink} />}
      <Text {...dense} style={[styles.pillText, { color: ink }]}>
        {label}
      </Text>
    </PressScale>
  );
}

export const Pills = ({ children }: { children: ReactNode }) => <View style={styles.pills}>{children}</View>;

interface ReviewRowProps {
  label: string;
  value: string;
  onEdit: () => void;
}

/**
 * Capitals are for the eye only: the link's aria-label uses the label as it was passed. The words
 * take the free width, so a long value wraps and Edit keeps its place at the end of the row.
 */
export function ReviewRow({ label, value, onEdit }: ReviewRowProps) {
  const m = useM();
  return (
    <View style={[styles.review, { borderColor: m.line }]}>
      <View style={styles.words}>
        <Text {...dense} style={[styles.heading, { color: m.sub }]}>
          {label.toUpperCase()}
        </Text>
        <Text style={[styles.value, { color: m.text }]}>{value}</Text>
      </View>
      <Pressable role="link" aria-label={`Edit ${label}`} hitSlop={8} onPress={onEdit}>
        <Text {...dense} style={[styles.edit, { color: m.accentText }]}>
          Edit
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  label: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20 },
  hint: { fontFamily: F.medium, fontSize: 13, lineHeight: 18 },
  error: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  errorText: { flex: 1, fontFamily: F.bold, fontSize: 13.5, lineHeight: 18 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: { minHeight: PILL_H, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 14, borderRadius: radius.pill, borderWidth: 1.5 },
  pillText: { fontFamily: F.bold, fontSize: 14, lineHeight: 18 },
  off: { opacity: 0.35 },
  review: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12, borderBottomWidth: 1 },
  words: { flex: 1, gap: 2 },
  heading: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 0.8 },
  value: { fontFamily: F.semi, fontSize: 15.5, lineHeight: 21 },
  edit: { fontFamily: F.heavy, fontSize: 14.5, lineHeight: 19 },
});
