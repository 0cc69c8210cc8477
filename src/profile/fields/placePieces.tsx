/*
 * Draws the pieces of a place picker: a label, a text field, the panel of suggestions and the rows
 * within it. The pieces hold no typed text and no choice: the caller passes the input's props,
 * says whether the field is open, and acts on a row's press. All take a tone and look up their
 * colours with usePickerColors, so pieces given the same tone match.
 */
import { type ReactNode, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, type TextInputProps, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { IconCheck } from '@/art/glyphs';
import { useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { type PickerTone, usePickerColors } from './pickerTone';
import { PLACE_LIST_MAX_H, PLACE_ROW_H } from './places';

/** What the choice of a place is made of: a field, and the list that opens below it. */

export const boxStyle: ViewStyle = {
  minHeight: 52,
  flexDirection: 'row',
  alignItems: 'center',
  gap: 10,
  paddingHorizontal: 14,
  borderWidth: 1.5,
  borderRadius: radius.md,
};

export const Label = ({ tone, children }: { tone: PickerTone; children: string }) => (
  <Text style={[styles.label, { color: usePickerColors(tone).text }]}>{children}</Text>
);

interface FieldProps extends TextInputProps {
  tone: PickerTone;
  open: boolean;
}

/**
 * Draws the input with the children after it, inside the same border. The caller's props come
 * after the defaults and may replace them, but before style, so a style passed in has no effect.
 */
export function Field({ tone, open, children, ...input }: FieldProps) {
  const t = usePickerColors(tone);
  // The dark tone asks for a dark keyboard whatever the scheme; the light one follows the theme.
  const { keyboard } = useTheme().ui;
  return (
    <View style={[boxStyle, { backgroundColor: t.field, borderColor: open ? t.chosen : t.border }]}>
      <TypingInput
        role="combobox"
        aria-expanded={open}
        autoCorrect={false}
        placeholderTextColor={t.faint}
        keyboardAppearance={tone === 'dark' ? 'dark' : keyboard}
        {...input}
        style={[styles.value, styles.input, { color: t.text }]}
      />
      {children}
    </View>
  );
}

/**
 * Built once, so renders share one animation.
 */
const appearing = FadeIn.duration(120);

/** On a phone the form makes room as the keyboard comes up; a browser only has to scroll. */
const bringIntoView = (list: unknown) => (list as Partial<HTMLElement> | null)?.scrollIntoView?.({ block: 'nearest' });

/**
 * Layout is reported when the panel first appears and again when its height changes, and each
 * report scrolls it back into view. "nearest" moves the page no further than needed.
 */
export function Suggestions({ tone, children }: { tone: PickerTone; children: ReactNode }) {
  const t = usePickerColors(tone);
  const list = useRef(null);
  // Taps persist so that a row reacts to the first touch while the keyboard is up, instead of that
  // touch just closing it. Nested scrolling lets the rows scroll on Android inside a form that
  // scrolls too.
  return (
    // It grows and shrinks with what is typed.
    <Animated.View ref={list} onLayout={() => bringIntoView(list.current)} entering={appearing} style={[styles.list, { backgroundColor: t.panel, borderColor: t.border }]}>
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="always" style={styles.rows}>
        {children}
      </ScrollView>
    </Animated.View>
  );
}

interface RowProps {
  tone: PickerTone;
  title: string;
  aside?: string;
  under?: string;
  /**
   * What a screen reader says in place of the texts inside the row, so it has to carry whatever
   * matters from title, aside and under.
   */
  label: string;
  selected?: boolean;
  onPress: () => void;
}

export function Row({ tone, title, aside, under, label, selected, onPress }: RowProps) {
  const t = usePickerColors(tone);
  // The words take the free width and the title is cut to one line, which leaves room for the
  // aside and the check mark.
  return (
    <Pressable
      onPress={onPress}
      role="option"
      aria-label={label}
      aria-selected={selected}
      style={({ pressed }) => [styles.row, (pressed || selected) && { backgroundColor: t.pressed }]}
    >
      <View style={styles.words}>
        <Text numberOfLines={1} style={[styles.title, { color: t.text }]}>
          {title}
        </Text>
        {under && <Text style={[styles.aside, { color: t.faint }]}>{under}</Text>}
      </View>
      {aside && (
        <Text numberOfLines={1} style={[styles.aside, { color: t.faint }]}>
          {aside}
        </Text>
      )}
      {selected && <IconCheck size={18} color={t.text} />}
    </Pressable>
  );
}

/**
 * The outline of zero width removes the browser's focus ring; the field's border shows the open
 * state instead. minWidth 0 lets long texts shrink in a browser, where a flex item otherwise keeps
 * its content's width.
 */
const styles = StyleSheet.create({
  label: { fontFamily: F.bold, fontSize: 13 },
  value: { flex: 1, minWidth: 0, fontFamily: F.semi, fontSize: 16 },
  input: { minHeight: 48, outlineStyle: 'solid', outlineWidth: 0 },
  list: { borderWidth: 1.5, borderRadius: radius.md, overflow: 'hidden' },
  rows: { maxHeight: PLACE_LIST_MAX_H },
  row: { minHeight: PLACE_ROW_H, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, paddingVertical: 6 },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.bold, fontSize: 15 },
  aside: { flexShrink: 1, fontFamily: F.semi, fontSize: 13 },
});
