/*
 * Keeps a composer's media drafts in a small store and runs their uploads side by side. An upload
 * first resets its item, then writes progress and finally a result or an error into it. Items are
 * found by key, and a token per key decides whether a late answer may still write.
 */
import { createStore, type StoreApi } from 'zustand/vanilla';
import type { PostMedia } from '@/core/records/post';
import { failureText } from '@/core/failureText';
import type { MediaDraft } from './mediaDraft';
import { createNewestTry } from './newestTry';
import { uploadDraft } from './uploadDraft';

export interface DraftUploads {
  store: StoreApi<{ items: readonly MediaDraft[] }>;
  find: (key: string) => MediaDraft | undefined;
  add: (drafts: readonly MediaDraft[]) => void;
  remove: (key: string) => void;
  change: (key: string, changes: Partial<MediaDraft>) => void;
  /** Puts a draft in place of the one with its key and uploads it; whatever that one was sending no longer counts. */
  upload: (draft: MediaDraft) => Promise<void>;
}

/** The photos or the video of one composer, in order. Each uploads by itself while its user writes on. */
export function createDraftUploads(onFailure?: () => void): DraftUploads {
  const store = createStore<{ items: readonly MediaDraft[] }>()(() => ({ items: [] }));
  const startTry = createNewestTry();
  const setItems = (next: (items: readonly MediaDraft[]) => readonly MediaDraft[]) =>
    store.setState(({ items }) => ({ items: next(items) }));
  // An unknown key changes nothing, so a draft has to be added before its upload can show up in
  // the list.
  const change = (key: string, changes: Partial<MediaDraft>) =>
    setItems((items) => items.map((item) => (item.key === key ? { ...item, ...changes } : item)));

  return {
    store,
    change,
    find: (key) => store.getState().items.find((item) => item.key === key),
    add: (drafts) => setItems((items) => [...items, ...drafts]),
    remove(key) {
      // Starting a try that nobody uses makes a running upload of this key outdated, so its later
      // progress or failure is ignored. The request itself isn't cancelled.
      startTry(key);
      setItems((items) => items.filter((item) => item.key !== key));
    },
    async upload(draft) {
      const { key } = draft;
      const isNewest = startTry(key);
      change(key, { ...draft, state: 'uploading', progress: 0, error: undefined, result: undefined });
      try {
        const result = await uploadDraft(draft, (progress) => {
          if (isNewest()) change(key, { progress });
        });
        if (isNewest()) change(key, { state: 'done', progress: 1, result });
      } catch (error) {
        // A failure that was overtaken stays silent: neither onFailure nor the item hears of it. A
        // current one ends up in the item instead of being rethrown.
        if (!isNewest()) return;
        onFailure?.();
        change(key, { state: 'error', error: failureText(error, 'Upload failed') });
      }
    },
  };
}

export const isWaiting = ({ state }: MediaDraft): boolean => state === 'queued' || state === 'uploading';
export const hasFailed = ({ state }: MediaDraft): boolean => state === 'error';
/**
 * Items without a result are skipped, so the list can be shorter than the drafts; the order stays.
 */
export const uploadedMedia = (items: readonly MediaDraft[]): PostMedia[] =>
  items.flatMap(({ result }) => (result ? [result] : []));
