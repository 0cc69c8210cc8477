import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';
import type { Post } from '@/core/records/post';
import type { TaggedBuzz } from '../buzzTags/useComposerBuzz';

/** What somebody made of their post. */
export interface PostEdit {
  text: string;
  /** The addresses of the media that stay; missing when none was touched. */
  keep?: string[];
  noCard: boolean;
  /** Ids and records of the tagged Buzz pages, when those changed. */
  entities?: string[];
  tags?: readonly TaggedBuzz[];
}

export interface EditedPost {
  post: Post;
  /** An edit that could not be saved, to go on with. */
  draft?: PostEdit;
  /** Gets every copy of the post that the edit leads to. */
  onChange?: (post: Post) => void;
}

interface PostEdits {
  editing: EditedPost | null;
  /** The id of the post whose earlier versions are shown. */
  historyOf: string | null;
}

const NOTHING: PostEdits = { editing: null, historyOf: null };

/** The sheets about a post's edits. They outlive the card that opened them. */
export const usePostEdits = create<PostEdits>()(() => NOTHING);

export const openPostEdit = (editing: EditedPost): void => usePostEdits.setState({ editing });
export const openEditHistory = (postId: string): void => usePostEdits.setState({ historyOf: postId });
export const closePostEdits = (): void => usePostEdits.setState(NOTHING);

onSignOutReset(closePostEdits);
