import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { haptic } from './haptic';

export const withTypingHaptic = (handler?: (text: string) => void) => (text: string) => {
  haptic.type();
  handler?.(text);
};

/** A text input that ticks as its user types. */
export function TypingInput({ onChangeText, ...input }: ComponentProps<typeof TextInput>) {
  return <TextInput {...input} onChangeText={withTypingHaptic(onChangeText)} />;
}
