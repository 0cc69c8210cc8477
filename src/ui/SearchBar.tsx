/*
 * Lays out a back button and a search field under the status bar. It holds no text of its own:
 * what is typed goes out through `onType` and must come back as `query`, or the field won't keep
 * it. The end of the field shows a spinner, a clear button or nothing, depending on `updating` and
 * `query`.
 */
import { type ComponentRef, type ReactNode, useRef } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, type TextInput, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconChevronLeft, IconClose, IconSearch } from '@/art/glyphs';
import { makeStyles, useTheme } from './theme';
import { F, minTouch, radius } from './tokens';
import { TypingInput } from './TypingInput';

interface SearchBarProps {
  query: string;
  label: string;
  placeholder: string;
  max: number;
  /** A search is on its way while an earlier answer stays on screen. */
  updating?: boolean;
  onType: (text: string) => void;
  onSubmit: () => void;
  onBack: () => void;
  style?: StyleProp<ViewStyle>;
  /** Lies behind the field. */
  children?: ReactNode;
}

/** The head of a screen that searches. */
export function SearchBar({ query, label, placeholder, max, updating = false, onType, onSubmit, onBack, style, children }: SearchBarProps) {
  const styles = useStyles();
  const { colors, ui } = useTheme();
  const { top } = useSafeAreaInsets();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  // Clearing takes the same way as typing, so the parent sees an empty query like any other.
  const clear = () => {
    onType('');
    // The press may have taken focus from the field; this gives it back, so that typing can go on
    // at once.
    input.current?.focus();
  };
  // `children` come first and are therefore painted behind the button and the field. The inset is
  // padding and not a margin, so the bar's own background reaches up behind the status bar. While
  // `updating` is true the spinner takes the place of the clear button; both are the same 44
  // square, so the text keeps its width when they change over.
  return (
    <View style={[styles.bar, { paddingTop: top + 8 }, style]}>
      {children}
      <Pressable role="button" aria-label="Back" hitSlop={8} onPress={onBack} style={styles.button}>
        <IconChevronLeft size={24} color={colors.text} />
      </Pressable>
      <View style={styles.field}>
        <IconSearch size={20} color={colors.textMuted} />
        <TypingInput
          ref={input}
          autoFocus
          value={query}
          onChangeText={onType}
          onSubmitEditing={onSubmit}
          placeholder={placeholder}
          placeholderTextColor={colors.placeholder}
          accessibilityLabel={label}
          maxLength={max}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          keyboardAppearance={ui.keyboard}
          submitBehavior="blurAndSubmit"
          style={styles.input}
        />
        {updating ? (
          <ActivityIndicator size="small" color={colors.textMuted} style={styles.button} />
        ) : query !== '' ? (
          <Pressable role="button" aria-label="Clear search" hitSlop={4} onPress={clear} style={styles.button}>
            <IconClose size={18} color={colors.textMuted} />
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The back arrow is 24 wide in a button of 44, which leaves 10 on each side; with the bar's 4 it
 * starts 14 from the screen's edge. In the input, `minWidth: 0` lets it shrink in a browser, where
 * a field otherwise insists on a width of its own, and the outline of 0 removes the browser's
 * focus ring.
 */
const useStyles = makeStyles((c) => ({
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: 4, paddingRight: 16, paddingBottom: 8 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  field: { flex: 1, minHeight: minTouch, flexDirection: 'row', alignItems: 'center', paddingLeft: 14, borderRadius: radius.pill, backgroundColor: c.surface2 },
  input: { flex: 1, minWidth: 0, minHeight: minTouch, paddingHorizontal: 10, paddingVertical: 0, fontFamily: F.semi, fontSize: 16, color: c.text, outlineStyle: 'solid', outlineWidth: 0 },
}));
