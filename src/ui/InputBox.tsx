/*
 * Wraps the app's typing input in a bordered box that lights up while the field has focus. The box
 * carries the border, the background and the caller's `style`, while the remaining props go on to
 * the input itself.
 */
import { type ReactNode, useState } from 'react';
import { type TextInputProps, View } from 'react-native';
import { makeStyles, useTheme } from './theme';
import { F, radius } from './tokens';
import { TypingInput } from './TypingInput';

interface InputBoxProps extends TextInputProps {
  /** Stands before the text. */
  lead?: ReactNode;
}

/** A text field without a label, in the app's own colours. */
export function InputBox({ lead, style, ...input }: InputBoxProps) {
  const styles = useStyles();
  const { colors, ui } = useTheme();
  const [focused, setFocused] = useState(false);
  // Placeholder colour and keyboard look stand before the spread, so a caller's own values win
  // over them.
  return (
    <View style={[styles.box, focused && styles.focused, style]}>
      {lead}
      <TypingInput
        placeholderTextColor={colors.placeholder}
        keyboardAppearance={ui.keyboard}
        {...input}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.input, input.multiline && styles.lines]}
      />
    </View>
  );
}

/**
 * Focus changes the border's colour and adds a ring drawn as a shadow, neither of which takes up
 * space, so nothing moves when the field is entered.
 */
const useStyles = makeStyles((c) => ({
  box: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: radius.md,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
  },
  focused: { borderColor: c.primary, boxShadow: `0px 0px 0px 2px ${c.primary}` },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 50,
    fontFamily: F.heavy,
    fontSize: 17,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: { paddingVertical: 13 },
}));
