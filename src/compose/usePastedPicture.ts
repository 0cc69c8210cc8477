import { useEffect, useEffectEvent, useId } from 'react';
import { onPastedPicture, type PastedPicture } from '@/platform/pastedPicture';
import { toast } from '@/ui/layers/toast';

/** Gives the `nativeID` of a text field that takes pictures too, from the keyboard or the clipboard. */
export function usePastedPicture(take?: (picture: Exclude<PastedPicture, { error: string }>) => void): string {
  const id = useId();
  const hand = useEffectEvent((pasted: PastedPicture) => {
    if ('error' in pasted) toast.err(pasted.error);
    else take?.(pasted);
  });
  const takesPictures = take !== undefined;
  useEffect(() => (takesPictures ? onPastedPicture(id, (pasted) => hand(pasted)) : undefined), [id, takesPictures]);
  return id;
}
