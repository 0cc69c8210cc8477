import { createContext, use } from 'react';
import type { Post } from '@/core/records/post';
import { gateFor, type PostGate, type PostSurface } from './feedControlRules';
import { useFeedControls } from './feedControls';

/** Where the posts below are shown: every feed, unless a screen says otherwise. */
export const PostSurfaceContext = createContext<PostSurface>('feed');

/** Whether a card shows its post, a line with "Undo" in its place, or nothing. */
export function usePostGate(post: Pick<Post, 'id' | 'user_id'>): PostGate {
  const surface = use(PostSurfaceContext);
  return useFeedControls((state) => gateFor(state, post, surface));
}

/** For lists that draw posts in a way of their own: only those that the user still wants to see. */
export function useWanted<Item extends { post: Pick<Post, 'id' | 'user_id'> }>(items: readonly Item[]): Item[] {
  const controls = useFeedControls();
  return items.filter(({ post }) => gateFor(controls, post, 'feed') === 'show');
}
