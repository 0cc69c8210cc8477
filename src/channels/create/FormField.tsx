import { Text, View } from 'react-native';
import { FormPart } from '@/ui/firstWrong';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';

interface FormFieldProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** In characters as people count them; more can be typed, and the count says so. */
  max: number;
  placeholder?: string;
  multiline?: boolean;
  wrong?: boolean;
}

/** A text with a name above it and the room that is left. */
export function FormField({ label, value, onChange, max, placeholder, multiline = false, wrong = false }: FormFieldProps) {
  const styles = useFieldStyles();
  const colors = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const length = Array.from(value.trim()).length;
  return (
    <FormPart wrong={wrong} style={styles.field}>
      <View style={styles.head}>
        <Text style={styles.label}>{label}</Text>
        <Text aria-label={`${length} of ${max} characters`} style={[styles.count, length > max && styles.over]}>
          {length}/{max}
        </Text>
      </View>
      <TypingInput
        aria-label={label}
        value={value}
        onChangeText={onChange}
        placeholder={placeholder}
        placeholderTextColor={colors.placeholder}
        keyboardAppearance={keyboardAppearance}
        multiline={multiline}
        style={[styles.input, multiline && styles.tall]}
      />
    </FormPart>
  );
}

/** Other fields of a group wear them too. */
export const useFieldStyles = makeStyles((c) => ({
  field: { gap: 8 },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline', gap: 12, paddingHorizontal: 4 },
  label: { ...typo.headline, fontSize: 16, color: c.text },
  count: { ...typo.caption, color: c.textMuted },
  over: { fontFamily: F.bold, color: c.danger },
  input: {
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
    fontFamily: F.semi,
    fontSize: 16,
    color: c.text,
  },
  tall: { minHeight: 84, textAlignVertical: 'top' },
}));
