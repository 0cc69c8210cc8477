import { createStore, type StoreApi } from 'zustand/vanilla';
import type { PostKind } from './postKinds';

/** What its author has made of a new post so far, apart from photos, videos and tagged pages. */
export interface Writing {
  kind: PostKind;
  text: string;
  caret: number;
  /** Set when something other than typing moved the caret; the field follows once. */
  caretTo: number | null;
  options: readonly string[];
  /** Slugs of roast topics. */
  topics: readonly string[];
  anonymous: boolean;
  /** The link whose preview card was removed. */
  dismissedLink: string | null;
}

export type WritingStore = StoreApi<Writing>;

export const createWriting = (start: Partial<Writing>): WritingStore =>
  createStore<Writing>()(() => ({
    kind: 'roast',
    text: '',
    caret: 0,
    caretTo: null,
    options: ['', ''],
    topics: [],
    anonymous: false,
    dismissedLink: null,
    ...start,
  }));

/** For suggestions and starters: a new text with the caret where its author goes on. */
export const putText = (writing: WritingStore, text: string, caret: number): void =>
  writing.setState({ text, caret, caretTo: caret });
