import { OverScreen } from '@/nav/OverScreen';
import { closePostSend, usePostSend } from './postSend';
import { PostSendSheet } from './PostSendSheet';

/** Shows the send sheet for the post in `postSend`. Mounted once, above the app. */
export function PostSendHost() {
  const post = usePostSend((state) => state.post);
  return (
    post && (
      <OverScreen opened={post}>
        <PostSendSheet key={post.id} post={post} onClose={closePostSend} />
      </OverScreen>
    )
  );
}
