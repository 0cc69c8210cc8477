import { useRef, useState } from 'react';
import { failureText } from '@/core/failureText';
import type { CropRect } from '@/media/cropPresets';
import { toast } from '@/ui/layers/toastStore';
import type { CropperProps } from './PhotoCropper';
import type { PickedPhoto } from './photoFrame';

/** The system's picker opens once the sheet that led to it is out of the way. */
const PICKER_DELAY_MS = 200;

/** From the picker through the cropper to an encoded picture, which `send` takes over. */
export function usePhotoCrop<Payload>(
  encode: (photo: PickedPhoto, crop: CropRect) => Promise<Payload>,
  send: (payload: Payload) => Promise<unknown>,
): { pick: (choose: () => Promise<PickedPhoto | null>) => void; cropper: CropperProps } {
  const [image, setImage] = useState<PickedPhoto | null>(null);
  const [busy, setBusy] = useState(false);
  const wanted = useRef<PickedPhoto>(null);

  function show(photo: PickedPhoto | null): void {
    wanted.current = photo;
    setImage(photo);
  }

  async function open(choose: () => Promise<PickedPhoto | null>): Promise<void> {
    try {
      const photo = await choose();
      if (photo) show(photo);
    } catch (error) {
      toast.err(failureText(error, 'Could not open that photo'));
    }
  }

  async function finish(crop: CropRect): Promise<void> {
    if (!image) return;
    setBusy(true);
    try {
      const payload = await encode(image, crop);
      // Whoever cancels while it is being prepared means it.
      if (wanted.current === image) {
        show(null);
        void send(payload);
      }
    } catch (error) {
      if (wanted.current === image) toast.err(failureText(error, 'Could not prepare that photo'));
    }
    setBusy(false);
  }

  return {
    pick: (choose) => void setTimeout(() => void open(choose), PICKER_DELAY_MS),
    cropper: { image, busy, onCancel: () => show(null), onDone: (crop) => void finish(crop) },
  };
}
