/*
 * Wraps the typing field with theme colours and, if onMedia is given, with the sending of pasted
 * pictures. A paste goes from usePastedPicture to the upload of useMediaSending, which was set up
 * with onMedia.
 */
import type { ComponentProps, ComponentRef, Ref } from 'react';
import type { TextInput } from 'react-native';
import { uploadReceivedContent } from '@/compose/chatMedia';
import { usePastedPicture } from '@/compose/usePastedPicture';
import { haptic } from '@/ui/touch/haptic';
import { useTheme } from '@/ui/theme';
import { TypingInput } from '@/ui/TypingInput';
import { type TakeMedia, useMediaSending } from './useMediaSending';

interface RichInputProps extends ComponentProps<typeof TextInput> {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  /** Without it the field takes text alone. */
  onMedia?: TakeMedia;
}

/** The message field: it also sends pictures that are pasted into it. */
export function RichInput({ onMedia, ...input }: RichInputProps) {
  const { colors, isDark } = useTheme();
  const { busy, upload } = useMediaSending(onMedia);
  const id = usePastedPicture(
    onMedia &&
      ((pasted) => {
        // A picture pasted during a running upload is dropped, not queued.
        if (busy) return;
        haptic.tap();
        void upload(() => uploadReceivedContent({ ...pasted, type: pasted.type ?? '' }));
      }),
  );
  // The order of props matters: callers may override the colours, but not nativeID, which comes
  // last because the paste hook supplied it for this very field.
  return (
    <TypingInput
      keyboardAppearance={isDark ? 'dark' : 'light'}
      selectionColor={colors.primary}
      cursorColor={colors.primary}
      {...input}
      nativeID={id}
    />
  );
}
