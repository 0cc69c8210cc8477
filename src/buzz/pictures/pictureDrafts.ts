import { create } from 'zustand';
import { postWithProgress } from '@/compose/uploads/postWithProgress';
import { UPLOAD_MIME } from '@/compose/imageSpecs';
import { failureText } from '@/core/failureText';
import { texts } from '@/core/records/readers';
import { settleWithin } from '@/core/rest/timeouts';
import { onSignOutReset } from '@/core/session/signOutResets';
import { prefetchImages } from '@/platform/image';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { buzzImagePath } from '../buzzRoutes';
import type { BuzzImagePayload, BuzzSlot } from './buzzPicture';

/** What is happening to a picture of a page. It goes on while the page is closed. */
export interface BuzzImageDraft {
  /** Shown in place of the stored picture. */
  preview: string | null;
  status: 'idle' | 'uploading' | 'error';
  /** 0 to 1. */
  progress: number;
  error: string | null;
  /** Kept after a failure, so that the same bytes can be sent again. */
  payload: BuzzImagePayload | null;
}

/** Shows the page anew; the preview stays until it has. */
type OnApproved = (answer: Record<string, unknown>) => Promise<unknown>;

const IDLE: BuzzImageDraft = { preview: null, status: 'idle', progress: 0, error: null, payload: null };
const WARM_MS = 2500;
const SAVED: Readonly<Record<BuzzSlot, string>> = { cover: 'Cover updated', dp: 'Picture updated' };

const useBuzzImageDrafts = create(() => ({ drafts: {} as Readonly<Record<string, BuzzImageDraft>> }));
/** The upload that counts for each slot: an older one is called back. */
const underWay = new Map<string, AbortController>();

const keyOf = (slug: string, slot: BuzzSlot) => `${slug}:${slot}`;

const change = (key: string, fields: Partial<BuzzImageDraft>) =>
  useBuzzImageDrafts.setState(({ drafts }) => ({ drafts: { ...drafts, [key]: { ...(drafts[key] ?? IDLE), ...fields } } }));
const clear = (key: string) =>
  useBuzzImageDrafts.setState(({ drafts }) => ({ drafts: Object.fromEntries(Object.entries(drafts).filter(([other]) => other !== key)) }));

export const useBuzzImageDraft = (slug: string, slot: BuzzSlot): BuzzImageDraft =>
  useBuzzImageDrafts(({ drafts }) => drafts[keyOf(slug, slot)] ?? IDLE);

/** True once the server has the picture, whether it shows already or is looked at first. */
export async function startBuzzImageUpload(slug: string, slot: BuzzSlot, payload: BuzzImagePayload, onDone: OnApproved): Promise<boolean> {
  const key = keyOf(slug, slot);
  underWay.get(key)?.abort();
  const upload = new AbortController();
  underWay.set(key, upload);
  const counts = () => underWay.get(key) === upload;
  change(key, { ...IDLE, preview: payload.previewUri, status: 'uploading', payload });
  try {
    const { data, thumb, crop } = payload;
    const body = { data, thumb, contentType: UPLOAD_MIME, crop };
    const answer = await postWithProgress(buzzImagePath(slug, slot), body, (progress) => counts() && change(key, { progress }), upload.signal);
    const approved = answer.status === 'approved';
    if (approved) await settleWithin(prefetchImages(texts([answer.url, answer.thumb_url])), WARM_MS, false);
    if (approved && counts()) await settleWithin(onDone(answer), WARM_MS, null);
    if (!counts()) return true;
    discardBuzzImageDraft(slug, slot);
    if (approved) {
      haptic.success();
      toast.ok(SAVED[slot], '📸');
    } else {
      haptic.tap();
      toast.ok('Sent for review. It goes live once the team approves it.', '🕵️');
    }
    return true;
  } catch (error) {
    if (counts()) {
      haptic.error();
      change(key, { status: 'error', error: failureText(error, 'Upload failed.') });
    }
    return false;
  }
}

export function retryBuzzImageUpload(slug: string, slot: BuzzSlot, onDone: OnApproved): void {
  const payload = useBuzzImageDrafts.getState().drafts[keyOf(slug, slot)]?.payload;
  if (payload) void startBuzzImageUpload(slug, slot, payload, onDone);
}

export function discardBuzzImageDraft(slug: string, slot: BuzzSlot): void {
  const key = keyOf(slug, slot);
  underWay.get(key)?.abort();
  underWay.delete(key);
  clear(key);
}

onSignOutReset(() => {
  for (const upload of underWay.values()) upload.abort();
  underWay.clear();
  useBuzzImageDrafts.setState({ drafts: {} });
});
