import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { firstLetters } from '@/core/firstLetters';
import { Button3D, type Button3DProps } from '@/ui/Button3D';
import { TypingInput } from '@/ui/TypingInput';
import { ks, P } from './stageLook';
import { useLastMoment } from './useLastMoment';

interface GuessBarProps {
  label: string;
  placeholder: string;
  button: string;
  tone?: Button3DProps['tone'];
  max?: number;
  /** The text stays, and can't be sent or changed. */
  locked?: boolean;
  autoFocus?: boolean;
  /** When what stands there is sent as it is, in the phone's time. */
  until?: number;
  /** False keeps the text for another try. */
  onSubmit: (text: string) => boolean;
}

/** One line to type and send, again and again: the keyboard stays. */
export function GuessBar({ label, placeholder, button, tone, max = 40, locked = false, autoFocus, until, onSubmit }: GuessBarProps) {
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const [text, setText] = useState('');
  const typed = text.trim();
  const send = () => typed !== '' && !locked && onSubmit(typed);
  const submit = () => {
    field.current?.focus();
    if (send()) setText('');
  };
  // The text stays: a second is left to finish the word.
  useLastMoment(until, send);
  return (
    <View style={styles.row}>
      <TypingInput
        ref={field}
        aria-label={label}
        placeholder={placeholder}
        placeholderTextColor={P.faint}
        value={text}
        onChangeText={(typed) => setText(firstLetters(typed, max))}
        autoCorrect={false}
        autoCapitalize="none"
        autoFocus={autoFocus}
        returnKeyType="send"
        submitBehavior="submit"
        readOnly={locked}
        onSubmitEditing={submit}
        style={[ks.input, styles.field]}
      />
      <Button3D label={button} tone={tone} disabled={locked || !typed} onPress={submit} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1 },
  button: { minWidth: 92 },
});
