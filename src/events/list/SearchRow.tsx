/*
 * The search field that slides in below the head of the plans screen. It keeps no text of its own:
 * the parent passes the text in and gets each change back, and decides when a search is made.
 */
import { Pressable, StyleSheet } from 'react-native';
import Animated, { FadeInDown, FadeOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { useKeyboardAppearance } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { useFocusAfter } from '@/ui/useFocusAfter';
import { useM } from '../kit/planPalette';

interface SearchRowProps {
  text: string;
  onText: (text: string) => void;
  onClear: () => void;
}

/**
 * Shared by the entrance and the focus delay, so that the field is not focused before the row has
 * arrived.
 */
const ENTRANCE_MS = 180;

export function SearchRow({ text, onText, onClear }: SearchRowProps) {
  const m = useM();
  const input = useFocusAfter(ENTRANCE_MS);
  // The clear button goes by the raw text, so a single space already brings it up. The keyboard
  // hook is called within the markup, so the input must stay unconditional to keep the order of
  // hooks.
  return (
    <Animated.View entering={FadeInDown.duration(ENTRANCE_MS)} exiting={FadeOut.duration(120)} style={[styles.row, { backgroundColor: m.surface, borderColor: m.line }]}>
      <Icon name="search" size={18} color={m.sub} />
      <TypingInput
        ref={input}
        aria-label="Search plans, venues, tags"
        placeholder="Search plans, venues, tags"
        placeholderTextColor={m.faint}
        keyboardAppearance={useKeyboardAppearance()}
        returnKeyType="search"
        maxLength={60}
        value={text}
        onChangeText={onText}
        style={[styles.input, { color: m.text }]}
      />
      {text !== '' && (
        <Pressable role="button" aria-label="Clear search" hitSlop={10} onPress={onClear}>
          <Icon name="close" size={16} color={m.sub} />
        </Pressable>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 18, marginBottom: 10, paddingHorizontal: 14, borderRadius: radius.pill, borderWidth: 1 },
  input: { flex: 1, minWidth: 0, height: 46, fontFamily: F.semi, fontSize: 16, outlineWidth: 0, outlineStyle: 'solid' },
});
