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
