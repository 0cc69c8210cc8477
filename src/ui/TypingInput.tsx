import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { useFieldInput } from './firstWrong';
import { haptic } from './touch/haptic';

export const withTypingHaptic = (handler?: (text: string) => void) => (text: string) => {
  haptic.type();
  handler?.(text);
};

/** In a browser a text area keeps its height unless it is told to grow. */
const GROWS = { fieldSizing: 'content' } as object;
/** A placeholder that is too long ends there in the middle of a letter. */
const ENDS = { textOverflow: 'ellipsis' } as object;
/** It doesn't know `submitBehavior`, and would take the keyboard away. */
const STAYS = { blurOnSubmit: false } as object;

/** A text input that ticks as its user types. */
export function TypingInput({ onChangeText, style, ...input }: ComponentProps<typeof TextInput>) {
  const field = useFieldInput();
  return <TextInput ref={field} {...input} {...(input.submitBehavior === 'submit' && STAYS)} style={[input.multiline ? GROWS : ENDS, style]} onChangeText={withTypingHaptic(onChangeText)} />;
}
