/*
 * The optional note that goes with an invite, held by the parent and cut off at the length limit
 * while typing. It borrows the look of the form fields used when creating a group.
 */
import { useColors, useKeyboardAppearance } from '@/ui/theme';
import { TypingInput } from '@/ui/TypingInput';
import { useFieldStyles } from '../create/FormField';

interface NoteInputProps {
  value: string;
  onChange: (note: string) => void;
}

/** What the server takes along with an invite. */
const LONGEST = 200;

export function NoteInput({ value, onChange }: NoteInputProps) {
  const { input } = useFieldStyles();
  const { placeholder } = useColors();
  return (
    <TypingInput
      aria-label="Note"
      value={value}
      onChangeText={onChange}
      placeholder="Add a note (optional)"
      placeholderTextColor={placeholder}
      keyboardAppearance={useKeyboardAppearance()}
      maxLength={LONGEST}
      style={input}
    />
  );
}
