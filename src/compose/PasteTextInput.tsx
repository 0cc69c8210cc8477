import type { ComponentProps } from 'react';
import type { TextInput } from 'react-native';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toast';
import { TypingInput } from '@/ui/TypingInput';
import { keyboardImage, type PastedImage } from './pasteImage';
import { usePastedPicture } from './usePastedPicture';

interface PasteTextInputProps extends ComponentProps<typeof TextInput> {
  /** Without it the field takes text alone. */
  onImage?: (image: PastedImage) => void;
}

/** A text field that also takes pictures, from the keyboard or the clipboard. */
export function PasteTextInput({ onImage, ...input }: PasteTextInputProps) {
  const id = usePastedPicture(
    onImage &&
      ((pasted) => void keyboardImage(pasted).then(onImage, (error) => toast.err(failureText(error, 'Could not paste')))),
  );
  return <TypingInput {...input} nativeID={id} />;
}
