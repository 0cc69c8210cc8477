import type { ComponentProps } from 'react';
import { Pressable, type TextInput, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';

interface SheetSearchProps extends ComponentProps<typeof TextInput> {
  value: string;
  onChangeText: (text: string) => void;
}

/** Where somebody looks for a thing to pick. */
export function SheetSearch({ value, onChangeText, ...input }: SheetSearchProps) {
  const styles = useStyles();
  const { textSubtle, placeholder } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  return (
    <View style={styles.field}>
      <Icon name="search" size={18} color={textSubtle} />
      <TypingInput
        {...input}
        value={value}
        onChangeText={onChangeText}
        returnKeyType="search"
        autoCorrect={false}
        placeholderTextColor={placeholder}
        keyboardAppearance={keyboardAppearance}
        style={styles.text}
      />
      {value !== '' && (
        <Pressable role="button" aria-label="Clear search" hitSlop={12} onPress={() => onChangeText('')}>
          <Icon name="close-circle" size={18} color={textSubtle} weight="fill" />
        </Pressable>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  field: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 16,
    marginVertical: 10,
    paddingHorizontal: 14,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
  },
  text: { flex: 1, minWidth: 0, minHeight: 48, fontFamily: F.semi, fontSize: 16, color: c.text, outlineStyle: 'solid', outlineWidth: 0 },
}));
