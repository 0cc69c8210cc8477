/*
 * Draws a search bar with a back button, a text field and one slot at the end for a spinner or a
 * clear button. The text lives with the caller: typing goes out through `onType` and comes back as
 * `query`. The only thing kept here is a reference to the input, needed to return the focus after
 * clearing.
 */
import { type ComponentRef, useRef } from 'react';
import { ActivityIndicator, Pressable, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconChevronLeft, IconClose, IconSearch } from '@/art/glyphs';
import { BarFade } from '@/ui/BarFade';
import { goBack } from '@/ui/goBack';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useTheme } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { QUERY_MAX } from './useSearch';

interface SearchFieldProps {
  /**
   * The field shows exactly this, so an `onType` that does not store the new text would make
   * typing appear to have no effect.
   */
  query: string;
  /** A search is on its way while an earlier answer stays on screen. */
  updating: boolean;
  /**
   * Also called with an empty string when the field is cleared, so the caller needs no separate
   * case for that.
   */
  onType: (text: string) => void;
  /** Whether the text was long enough. */
  onSubmit: () => boolean;
}

export function SearchField({ query, updating, onType, onSubmit }: SearchFieldProps) {
  const styles = useStyles();
  const { colors, ui } = useTheme();
  const { top } = useSafeAreaInsets();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  // Clearing takes the same path as typing. Focus is then given back to the input, so the user can
  // type the next search without tapping the field again, even if the keyboard had been closed.
  const clear = () => {
    onType('');
    input.current?.focus();
  };
  // The top padding adds the safe area to the bar's own 8, so its background reaches up behind the
  // status bar: with an inset of 47 it is 55. At the end of the field the spinner goes before the
  // clear button, so clearing is not offered while `updating` is true. Both use the same 44-wide
  // style, which keeps the input from changing width when one replaces the other. With an empty
  // query and no update the slot is gone.
  return (
    <View style={[styles.bar, { paddingTop: top + 8 }]}>
      <BarFade side="below" color={colors.surface} />
      <Pressable role="button" aria-label="Back" hitSlop={8} onPress={() => goBack('/')} style={styles.button}>
        <IconChevronLeft size={24} color={colors.text} />
      </Pressable>
      <View style={styles.field}>
        <IconSearch size={20} color={colors.textMuted} />
        <TypingInput
          ref={input}
          autoFocus
          value={query}
          onChangeText={onType}
          onSubmitEditing={() => {
            // The keyboard closes on submit in either case, through `blurAndSubmit`; only the tick
            // depends on the text being accepted.
            if (onSubmit()) haptic.tick();
          }}
          placeholder="People, Buzz, #hashtags, posts"
          placeholderTextColor={colors.placeholder}
          accessibilityLabel="Search"
          maxLength={QUERY_MAX}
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
 * Buttons measure 44 by 44, and `hitSlop` widens the touch area beyond that: 8 on each side gives
 * Back 60, and 4 gives Clear 52. `minWidth: 0` lets the input shrink so that long text scrolls
 * inside it rather than pushing the end slot out. The zero outline width removes the browser's
 * focus ring on web, and `zIndex` keeps the fade above the content below the bar.
 */
const useStyles = makeStyles((c) => ({
  bar: { zIndex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 4, paddingRight: 16, paddingBottom: 8, backgroundColor: c.surface },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  field: { flex: 1, minHeight: minTouch, flexDirection: 'row', alignItems: 'center', paddingLeft: 14, borderRadius: radius.pill, backgroundColor: c.surface2 },
  input: { flex: 1, minWidth: 0, minHeight: minTouch, paddingHorizontal: 10, paddingVertical: 0, fontFamily: F.semi, fontSize: 16, color: c.text, outlineStyle: 'solid', outlineWidth: 0 },
}));
