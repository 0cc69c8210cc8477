/*
 * Manages the media of a new post from picking or pasting to a finished upload. Drafts live in the
 * store of `uploads`; a second store holds the shape, the open editor and the keys being reworked.
 * Photos pass through `uploadPhoto`, which crops first when their shape differs from the chosen
 * one, while a picked video stays `queued` until `finishEdit`. New crops and covers run through
 * `rework`, where a newer run for the same draft outdates the older. `isBusy` looks at both
 * stores.
 */
import { createStore, type StoreApi } from 'zustand/vanilla';
import { failureText } from '@/core/failureText';
import type { TrimWindow } from '@/media/video/clipRules';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { createDraftUploads, type DraftUploads, isWaiting } from '../uploads/draftUploads';
import { isTooLong, MAX_PHOTOS, type MediaDraft } from '../uploads/mediaDraft';
import { createNewestTry } from '../uploads/newestTry';
import { pickPostMedia } from '../uploads/pickPostMedia';
import { uploadCover } from '../uploads/uploadDraft';
import { cropDraft } from './cropDraft';

export interface TrimResult {
  trim?: TrimWindow;
  /** Seconds. */
  coverAt: number;
}

interface TrayState {
  /** The shape of all photos. */
  preset: string;
  /** The video whose editor is open. */
  editing: string | null;
  /** Drafts whose crop or new cover is being made: what they have uploaded is out of date. */
  reworked: readonly string[];
}

export interface MediaTray {
  uploads: DraftUploads;
  store: StoreApi<TrayState>;
  addMedia: () => Promise<void>;
  addPasted: (image: { uri: string; width: number; height: number }) => void;
  choosePreset: (preset: string) => void;
  edit: (key: string) => void;
  /** The editor has closed; without a result it was cancelled. */
  finishEdit: (result?: TrimResult) => void;
  retry: (key: string) => void;
  remove: (key: string) => void;
  isBusy: () => boolean;
}

const ORIGINAL = 'original';
const CROP_FAILED = 'Could not crop that photo';

/** What is left to pick: up to ten photos, or one video. */
const roomIn = (items: readonly MediaDraft[]): number =>
  items.some(({ type }) => type === 'video') ? 0 : Math.max(0, MAX_PHOTOS - items.length);

const noRoom = (items: readonly MediaDraft[]) =>
  items.some(({ type }) => type === 'video')
    ? 'A post can have 1 video. Remove it to add photos.'
    : `Up to ${MAX_PHOTOS} photos per post.`;

/** The photos or the video of a new post. It lives as long as its screen. */
export function createMediaTray(): MediaTray {
  const uploads = createDraftUploads(haptic.error);
  const store = createStore<TrayState>()(() => ({ preset: ORIGINAL, editing: null, reworked: [] }));
  const startRework = createNewestTry();
  const items = () => uploads.store.getState().items;
  let picking = false;

  /** Runs work whose result replaces what a draft has uploaded. Only the newest counts, and only while the draft is there. */
  async function rework(key: string, work: (isNewest: () => boolean) => Promise<void>): Promise<void> {
    // Taken before any await, so runs for one key rank in the order of their calls.
    const isNewest = startRework(key);
    // The set lists a key once, even when a second run starts before the first has ended.
    store.setState(({ reworked }) => ({ reworked: [...new Set([...reworked, key])] }));
    // `work` must not reject, or the key would stay listed; both callers catch their failures. The
    // check it gets also asks whether the draft still exists.
    await work(() => isNewest() && uploads.find(key) !== undefined);
    // Here the plain check is enough, so the key of a removed draft is cleared too. An overtaken
    // run leaves the key to the newer one.
    if (isNewest()) store.setState(({ reworked }) => ({ reworked: reworked.filter((other) => other !== key) }));
  }

  const crop = (draft: MediaDraft, preset: string) =>
    rework(draft.key, async (isNewest) => {
      try {
        // The same object back means the shape was already right, so a photo that is uploaded or
        // on its way is not sent again.
        const cropped = await cropDraft(draft, preset);
        // One that was waiting for another crop has never been sent.
        if ((cropped !== draft || draft.state === 'queued') && isNewest()) void uploads.upload(cropped);
      } catch {
        // An overtaken crop fails silently, as the newer one decides the outcome.
        if (!isNewest()) return;
        toast.err(CROP_FAILED, '✂️');
        // One that was never sent would wait for ever.
        if (uploads.find(draft.key)?.state === 'queued') uploads.change(draft.key, { state: 'error', error: CROP_FAILED });
      }
    });

  function uploadPhoto(draft: MediaDraft): void {
    const { preset } = store.getState();
    // A photo that failed after its crop already has the chosen shape and is sent as it is.
    void ((draft.crop ?? ORIGINAL) === preset ? uploads.upload(draft) : crop(draft, preset));
  }

  const renewCover = (draft: MediaDraft) =>
    rework(draft.key, async (isNewest) => {
      // A failure becomes undefined, and the draft then keeps its old cover.
      const thumb = await uploadCover(draft).catch(() => undefined);
      // Read after the wait: a trim changed meanwhile is already in the result, and spreading an
      // older copy would undo it.
      const result = uploads.find(draft.key)?.result;
      if (thumb && result && isNewest()) uploads.change(draft.key, { result: { ...result, thumb } });
    });

  return {
    uploads,
    store,

    async addMedia() {
      const room = roomIn(items());
      if (!room) return toast.err(noRoom(items()), '🖼️');
      if (picking) return;
      // Set before the await, so a second press while the picker is open returns above.
      picking = true;
      try {
        const picked = await pickPostMedia(room, items().length === 0);
        if (!picked.length) return;
        haptic.tick();
        uploads.add(picked);
        const video = picked.find(({ type }) => type === 'video');
        // Opens the editor in place of an upload; `finishEdit` sends the video later.
        if (video) store.setState({ editing: video.key });
        else picked.forEach(uploadPhoto);
      } catch (error) {
        haptic.error();
        toast.err(failureText(error, 'Could not add media'));
      } finally {
        picking = false;
      }
    },

    addPasted({ uri, width, height }) {
      if (!roomIn(items())) return toast.err(noRoom(items()));
      const draft: MediaDraft = { key: `paste${Date.now()}`, type: 'image', uri, width, height, progress: 0, state: 'queued' };
      haptic.tick();
      uploads.add([draft]);
      uploadPhoto(draft);
    },

    choosePreset(preset) {
      if (preset === store.getState().preset) return;
      haptic.tick();
      // Stored before the crops begin, so a photo added from now on takes the new shape in
      // `uploadPhoto`.
      store.setState({ preset });
      for (const item of items()) if (item.type === 'image') void crop(item, preset);
    },

    edit: (key) => store.setState({ editing: key }),

    finishEdit(result) {
      // Looked up before `editing` is cleared, which would lose the key.
      const video = uploads.find(store.getState().editing ?? '');
      store.setState({ editing: null });
      if (!video) return;
      if (!result) {
        // Cancelling leaves a video alone once it has been sent; only a fresh one still needs a
        // decision.
        if (video.state !== 'queued') return;
        if (!isTooLong(video.durationMs)) return void uploads.upload(video);
        haptic.tick();
        uploads.remove(video.key);
        toast.err('Videos can be up to 90 seconds. Trim it to post.');
        return;
      }
      const { trim, coverAt } = result;
      // Without a trim both are undefined, and spreading them wipes an earlier trim instead of
      // keeping it.
      const trimmed = { trimStartMs: trim?.startMs, trimEndMs: trim?.endMs };
      const edited: MediaDraft = { ...video, ...trimmed, coverAt };
      // With no finished result to amend, the video is sent with the new values.
      if (video.state !== 'done' || !video.result) return void uploads.upload(edited);
      // The trim is only data beside the uploaded video, so changing it needs no second upload.
      uploads.change(video.key, { ...edited, result: { ...video.result, ...trimmed } });
      // Moving only the end, say from 9000 to 8000, keeps the cover; another cover time or start
      // renews it.
      if (coverAt !== video.coverAt || trimmed.trimStartMs !== video.trimStartMs) void renewCover(edited);
    },

    retry(key) {
      const failed = uploads.find(key);
      // A second press finds the draft no longer in `error` and does nothing.
      if (failed?.state !== 'error') return;
      if (failed.type === 'image') uploadPhoto(failed);
      else void uploads.upload(failed);
    },

    remove: uploads.remove,

    // A removed draft's key can stay in `reworked` until its work ends, so keys without a draft do
    // not count.
    isBusy: () => items().some(isWaiting) || store.getState().reworked.some((key) => uploads.find(key)),
  };
}
