import { createStore, type StoreApi } from 'zustand/vanilla';
import type { HotTakeEntity } from '@/buzz/hotTake';
import type { PostKind } from './postKinds';

/** What its author has made of a new post so far, apart from photos and videos. */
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
  /** The Buzz page that a hot take is about: tagged until its author removes it. */
  about: HotTakeEntity | null;
  /** Ids of the tagged Buzz pages. */
  entities: readonly string[];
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
    about: null,
    entities: [],
    dismissedLink: null,
    ...start,
  }));

/** For suggestions and starters: a new text with the caret where its author goes on. */
export const putText = (writing: WritingStore, text: string, caret: number): void =>
  writing.setState({ text, caret, caretTo: caret });
