/*
 * Shows the search field of a chat, the place among its results and the buttons to step through
 * them. All search state lives in the `search` object from `useDmSearch`; typing, stepping and
 * closing just call back into it. `countWords` turns that state into the short text beside the
 * field, and `Step` draws each button.
 */
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon, type IconName } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { useFocusAfter } from '@/ui/useFocusAfter';
import { ChatBar } from './DmHeader';
import type { useDmSearch } from './useDmSearch';

/**
 * Shared by the fade and the focus delay, so the keyboard is not called up while the bar is still
 * arriving. Change both together.
 */
const ENTRANCE_MS = 140;
/**
 * Built once, as it doesn't depend on props or state.
 */
const arriving = FadeIn.duration(ENTRANCE_MS);

interface DmSearchBarProps {
  name: string;
  search: ReturnType<typeof useDmSearch>;
}

/** In the header's place while somebody looks for a message. */
export function DmSearchBar({ name, search }: DmSearchBarProps) {
  const styles = useStyles();
  const { textSubtle, placeholder } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const { q, hits, index, type, step, close } = search;
  const input = useFocusAfter(ENTRANCE_MS);
  const words = countWords(search);
  // A higher index is an older result, so "Older" adds one and stops at the last hit, and "Newer"
  // stops at 0. Without hits both are disabled: any index from 0 up is at least -1, and 0 is not
  // above 0.
  return (
    <Animated.View entering={arriving}>
      <ChatBar>
        <View style={styles.field}>
          <Icon name="search" size={18} color={textSubtle} />
          <TypingInput
            ref={input}
            value={q}
            onChangeText={type}
            placeholder="Search this chat"
            aria-label={`Search messages with @${name}`}
            returnKeyType="search"
            autoCorrect={false}
            autoCapitalize="none"
            placeholderTextColor={placeholder}
            keyboardAppearance={keyboardAppearance}
            style={styles.input}
          />
          {words !== '' && (
            <Text {...dense} aria-live="polite" style={styles.count}>
              {words}
            </Text>
          )}
        </View>
        <Step icon="chevron-up" label="Older result" disabled={index >= hits.length - 1} onPress={() => step(1)} />
        <Step icon="chevron-down" label="Newer result" disabled={index <= 0} onPress={() => step(-1)} />
        <Step icon="close" label="Close search" onPress={close} />
      </ChatBar>
    </Animated.View>
  );
}

/**
 * The first case that fits wins: nothing to say before a search or during one, then the error,
 * then the count. An empty string removes the label altogether.
 */
function countWords({ term, loading, error, hits, index, total }: DmSearchBarProps['search']): string {
  if (!term || loading) return '';
  if (error) return error;
  // The index starts at 0, hence the plus one. The larger number guards against a total below what
  // is loaded: index 2 with 20 hits reads "3 of 57" for a total of 57, but "3 of 20" for a total
  // of 12.
  return hits.length > 0 ? `${index + 1} of ${Math.max(total, hits.length)}` : 'None';
}

interface StepProps {
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Disabled is set twice on purpose: one stops the press, the other tells a screen reader.
 */
function Step({ icon, label, disabled = false, onPress }: StepProps) {
  const styles = useStyles();
  const { text } = useColors();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => {
        haptic.tick();
        onPress();
      }}
      style={[styles.step, disabled && styles.disabled]}
    >
      <Icon name={icon} size={20} color={text} />
    </Pressable>
  );
}

/**
 * The input's `minTouch - 4` plus the margins of 6 above and below makes `minTouch + 8`, the
 * height of the header's back button.
 */
const useStyles = makeStyles((c) => ({
  field: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginVertical: 6,
    marginLeft: 12,
    paddingHorizontal: 12,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
  },
  input: { flex: 1, minWidth: 0, height: minTouch - 4, fontFamily: F.semi, fontSize: 16, color: c.text, outlineStyle: 'solid', outlineWidth: 0 },
  count: { ...typo.captionStrong, flexShrink: 0, maxWidth: '50%', color: c.textMuted },
  step: { width: 40, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.3 },
}));
