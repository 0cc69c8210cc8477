import type { ComponentType } from 'react';
import { BuzzAid } from './BuzzAid';
import { LinkAid } from './LinkAid';
import type { WritingStore } from './writing';

export interface AidProps {
  writing: WritingStore;
  /** The longest text that its author may write. */
  max: number;
}

/**
 * What helps while somebody writes. Each aid reads the writing and changes it: text and caret, tagged pages, the removed
 * link card. It draws nothing while it has nothing to offer.
 */

/** Right under the text: names and hashtags for the word at the caret, tagged Buzz pages. */
export const AIDS_AT_THE_WORD: readonly ComponentType<AidProps>[] = [BuzzAid];

/** Under the length: the first link's card. */
export const AIDS_UNDER_THE_TEXT: readonly ComponentType<AidProps>[] = [LinkAid];
