import { type ComponentProps, useEffect, useEffectEvent, useId } from 'react';
import type { TextInput } from 'react-native';
import { failureText } from '@/feed/failureText';
import { onPastedPicture, type PastedPicture } from '@/platform/pastedPicture';
import { toast } from '@/ui/toast';
import { TypingInput } from '@/ui/TypingInput';
import { keyboardImage, type PastedImage } from './pasteImage';

interface PasteTextInputProps extends ComponentProps<typeof TextInput> {
  /** Without it the field takes text alone. */
  onImage?: (image: PastedImage) => void;
}

/** A text field that also takes pictures, from the keyboard or the clipboard. */
export function PasteTextInput({ onImage, ...input }: PasteTextInputProps) {
  const id = useId();
  const take = useEffectEvent(async (pasted: PastedPicture) => {
    if ('error' in pasted) return toast.err(pasted.error);
    try {
      onImage?.(await keyboardImage(pasted));
    } catch (error) {
      toast.err(failureText(error, 'Could not paste'));
    }
  });
  const takesImages = onImage !== undefined;
  useEffect(() => (takesImages ? onPastedPicture(id, (pasted) => void take(pasted)) : undefined), [id, takesImages]);
  return <TypingInput {...input} nativeID={id} />;
}
