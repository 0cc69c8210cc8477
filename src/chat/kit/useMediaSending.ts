import type { ChatMediaUpload } from '@/compose/chatMedia';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { useAlone } from '@/ui/useAlone';

/** Hands picked media to the composer; true when it has been taken. */
export type TakeMedia = (media: ChatMediaUpload) => boolean | Promise<boolean>;

/** Sends what was picked or pasted. `make` uploads it, and gives null when the user changed their mind. */
export function useMediaSending(take?: TakeMedia) {
  const { busy, alone } = useAlone();

  const hand = async (make: () => Promise<ChatMediaUpload | null>) => {
    try {
      const media = await make();
      if (media && (await take?.(media))) haptic.success();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Not sent'));
    }
  };
  return {
    busy,
    /** A GIF is there already: it goes out even while a photo uploads. */
    sendNow: (media: ChatMediaUpload) => hand(async () => media),
    /** One upload at a time. */
    upload: (make: () => Promise<ChatMediaUpload | null>) => alone(() => hand(make)),
  };
}
