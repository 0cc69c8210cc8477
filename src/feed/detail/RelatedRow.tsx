import { memo } from 'react';
import { useLivePost } from '@/core/posts/livePosts';
import { PostCard } from '../PostCard';

/** A post that the post store already holds. */
export const RelatedRow = memo(function RelatedRow({ id }: { id: string }) {
  const post = useLivePost(id);
  return post ? <PostCard post={post} /> : null;
});
