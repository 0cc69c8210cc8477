import type { Post } from '@/core/records/post';
import { FeedControlRow } from '../controls/FeedControlRow';
import { useFeedControls } from '../controls/feedControls';
import { PostSurfaceContext } from '../controls/usePostGate';
import { PostCard } from '../PostCard';

/** The post that its own screen is about. Who opens one that they put aside is told so, and can have it back. */
export function MainPost({ post, onReply }: { post: Post; onReply: () => void }) {
  const control = useFeedControls(({ posts }) => posts.get(post.id));
  if (control?.collapsed && control.kind !== 'archive') return <FeedControlRow kind={control.kind} post={post} />;
  return (
    <PostSurfaceContext value={control?.kind === 'archive' ? 'archive' : 'post'}>
      <PostCard post={post} detail onReply={onReply} />
    </PostSurfaceContext>
  );
}
