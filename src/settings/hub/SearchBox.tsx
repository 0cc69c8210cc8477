/*
 * Draws the search field of the settings, with a clear button that is there while the query isn't
 * empty. The parent owns the text: each change goes out through onChange, and the field shows what
 * comes back as `query`. Clearing takes the same path with an empty string.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { makeStyles, useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';

interface SearchBoxProps {
  query: string;
  onChange: (query: string) => void;
}

/**
 * The clear button looks at the raw query, so spaces alone can be cleared too, although the hub
 * trims them away and searches for nothing.
 */
export function SearchBox({ query, onChange }: SearchBoxProps) {
  const styles = useStyles();
  const { colors, isDark } = useTheme();
  return (
    <View style={styles.box}>
      <Icon name="search" size={20} color={colors.textMuted} />
      <TypingInput
        value={query}
        onChangeText={onChange}
        placeholder="Search settings"
        placeholderTextColor={colors.textMuted}
        aria-label="Search settings"
        returnKeyType="search"
        autoCorrect={false}
        autoCapitalize="none"
        keyboardAppearance={isDark ? 'dark' : 'light'}
        selectionColor={colors.accent}
        style={styles.input}
      />
      {query !== '' && (
        <Pressable role="button" aria-label="Clear search" hitSlop={10} onPress={() => onChange('')} style={styles.clear}>
          <Icon name="close" size={16} color={colors.textMuted} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The clear button is laid out 28 wide, and its hitSlop of 10 on either side lets it take touches
 * over 48.
 */
const useStyles = makeStyles((c) => ({
  box: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontFamily: F.semi,
    fontSize: 16,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
}));
