/*
 * Holds the photos of a reply or its one GIF, from the picking to the sending. Library, camera and
 * paste all end in add, which cuts the pictures to the room left, drops the GIF, stores drafts and
 * starts their uploads; choosing a GIF drops the photos in turn. The photos live in a store of
 * this composer's own. Code that runs after a wait reads that store, while what is returned for
 * drawing comes from the current render.
 */
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import type { CommentMedia } from '@/core/records/comment';
import { failureText } from '@/core/failureText';
import { askPhotoCamera, takePhoto } from '@/platform/photos';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import type { ChatMediaUpload } from '../chatMedia';
import { pasteImage } from '../pasteImage';
import { userTrigger } from '../pasteRules';
import { createDraftUploads, hasFailed, isWaiting, uploadedMedia } from '../uploads/draftUploads';
import type { MediaDraft } from '../uploads/mediaDraft';
import { pickPostMedia } from '../uploads/pickPostMedia';

export const REPLY_PHOTOS_MAX = 4;

type Picture = Pick<MediaDraft, 'uri' | 'width' | 'height'>;

/**
 * Counts across all composers, so that photos made in the same millisecond still get different
 * keys.
 */
let photosMade = 0;

function toDraft({ uri, width, height }: Picture): MediaDraft {
  photosMade += 1;
  return { key: `r${Date.now()}_${photosMade}`, type: 'image', uri, width, height, progress: 0, state: 'queued' };
}

function toGif({ mediaUrl, meta: { width, height } }: ChatMediaUpload): CommentMedia {
  // The size goes along only when both numbers are there and not 0; otherwise the spread adds
  // nothing.
  return { type: 'gif', url: mediaUrl, ...(width && height && { width, height }) };
}

/** The photos of a reply, or its one GIF. Photos upload while the reply is written. */
export function useReplyMedia() {
  const [uploads] = useState(createDraftUploads);
  const photos = useStore(uploads.store, ({ items }) => items);
  const [gif, setGif] = useState<ChatMediaUpload | null>(null);
  const [pasting, setPasting] = useState(false);
  // Whether the composer is still mounted. Pickers and uploads can finish after it is gone, and
  // must then neither add photos nor show a toast.
  const here = useRef(true);
  useEffect(() => {
    // Set again on each setup, because React's strict mode runs the cleanup once in development
    // and would leave it false.
    here.current = true;
    return () => {
      here.current = false;
    };
  }, []);

  // Reads the store at the time of the call, since the photos of a render may be out of date after
  // a wait. Three stored photos leave room for 1.
  const room = () => REPLY_PHOTOS_MAX - uploads.store.getState().items.length;
  const tooMany = () => toast.err(`Up to ${REPLY_PHOTOS_MAX} photos per reply`);
  const dropPhotos = () => {
    for (const { key } of uploads.store.getState().items) uploads.remove(key);
  };

  const upload = async (draft: MediaDraft) => {
    await uploads.upload(draft);
    // A failure is read from the stored draft. A photo removed in the meantime is not found, and
    // so causes no message.
    const error = uploads.find(draft.key)?.error;
    if (error && here.current) toast.err(error);
  };

  const add = (pictures: readonly Picture[]) => {
    // An empty list is normal: it is what a camera closed without a photo gives.
    if (pictures.length === 0 || !here.current) return;
    if (room() <= 0) return tooMany();
    // With two photos in and four picked, the first two are taken and the others left out.
    const drafts = pictures.slice(0, room()).map(toDraft);
    setGif(null);
    uploads.add(drafts);
    for (const draft of drafts) void upload(draft);
    haptic.tap();
  };

  // Runs one source and shows its failure; the second argument is the wording handed to
  // failureText for that source.
  const addFrom = async (source: () => Promise<readonly Picture[]>, failed: string) => {
    try {
      add(await source());
    } catch (error) {
      if (here.current) toast.err(failureText(error, failed));
    }
  };

  return {
    photos,
    gif,
    pasting,
    isReady: !pasting && !photos.some((photo) => isWaiting(photo) || hasFailed(photo)),
    isEmpty: !gif && photos.length === 0,
    attachments: (): CommentMedia[] => (gif ? [toGif(gif)] : uploadedMedia(photos)),
    add,
    remove: uploads.remove,
    // Uploads the same draft under its old key, so it takes up no further room.
    retry: (photo: MediaDraft) => void upload(photo),
    /** Whether another photo fits; if not, its user hears so. */
    hasRoom(): boolean {
      if (room() > 0) return true;
      tooMany();
      return false;
    },
    fromLibrary: () => addFrom(() => pickPostMedia(room(), false), 'Could not open photos'),
    async fromCamera() {
      await addFrom(async () => {
        // Thrown so that addFrom catches it and shows this text like other failures.
        if (!(await askPhotoCamera()).granted) throw new Error('Allow camera access in Settings to add photos.');
        const photo = await takePhoto();
        return photo ? [photo] : [];
      }, 'Camera failed');
    },
    async paste() {
      // Makes isReady false until the clipboard has been dealt with, so the reply can't leave
      // without the picture.
      setPasting(true);
      try {
        // The trigger is stamped here, at the press, because pasteRules accepts it for 3000 ms
        // only.
        const picture = await pasteImage(userTrigger('menu'));
        if (picture) add([picture]);
        else if (here.current) toast.err('No image or image link on the clipboard');
      } catch (error) {
        if (here.current) {
          haptic.error();
          toast.err(failureText(error, 'Could not paste'));
        }
      }
      // Reached after success and failure alike, as the catch above lets nothing through.
      setPasting(false);
    },
    setGif(pick: ChatMediaUpload | null) {
      if (pick) {
        dropPhotos();
        haptic.tap();
      }
      // The state setter from above, not this method. Null takes the GIF away and leaves photos
      // alone.
      setGif(pick);
    },
    /** What went out; anything added since stays for the next reply. */
    clearSent() {
      // These are the photos and the GIF of the render that was submitted. A photo added during
      // the sending is not in this list and stays, and a GIF chosen since then is a different
      // object, so the comparison below keeps it.
      for (const { key } of photos) uploads.remove(key);
      setGif((now) => (now === gif ? null : now));
    },
  };
}

export type ReplyMedia = ReturnType<typeof useReplyMedia>;
