/*
 * Holds the one post being sent, or null when there is none, and cuts a full post down to the few
 * fields needed for that. Opening replaces whatever post was held before.
 */
import { create } from 'zustand';
import type { Post } from '@/core/records/post';
import { onSignOutReset } from '@/core/session/signOutResets';

/** The post that is being sent to friends; a sheet shows itself for it. */

export interface SendablePost {
  id: string;
  username: string;
  content: string | null;
  thumb: string | null;
}

export const usePostSend = create<{ post: SendablePost | null }>()(() => ({ post: null }));

export const postSendStore = {
  get: (): SendablePost | null => usePostSend.getState().post,
  subscribe: (listener: () => void): (() => void) => usePostSend.subscribe(listener),
};

export const openPostSend = (post: SendablePost): void => usePostSend.setState({ post });
export const closePostSend = (): void => usePostSend.setState({ post: null });
// Signing out drops the post, so it does not carry over into the next session.
onSignOutReset(closePostSend);

export function sendablePost({ id, username, content, media }: Pick<Post, 'id' | 'username' | 'content' | 'media'>): SendablePost {
  // Only the first medium counts. Its `thumb` is preferred; an image without one lends its full
  // `url`, while another type without one, or no media, gives null.
  const [first] = media;
  return { id, username, content, thumb: first?.thumb ?? (first?.type === 'image' ? first.url : null) };
}
