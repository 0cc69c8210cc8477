/*
 * Listens for pastes on one field and hands the first image file among them to the listener as an
 * object URL.
 */
import type { PastedPicture } from './pastedPicture';

export function onPastedPicture(fieldId: string, listener: (picture: PastedPicture) => void): () => void {
  // Looked up once, so the field must already be in the page; without it nothing is heard.
  const field = document.getElementById(fieldId);
  const paste = (event: ClipboardEvent) => {
    const picture = [...(event.clipboardData?.files ?? [])].find(({ type }) => type.startsWith('image/'));
    if (!picture) return;
    // Only a paste with a picture is held back; plain text still lands in the field.
    event.preventDefault();
    listener({ uri: URL.createObjectURL(picture), type: picture.type, fileSize: picture.size });
  };
  field?.addEventListener('paste', paste);
  return () => field?.removeEventListener('paste', paste);
}
