import { useId } from 'react';
import { View } from 'react-native';
import type { Post } from '@/core/records/post';
import { PostMediaGrid } from '@/media/PostMediaGrid';
import { ChannelInviteCard } from './ChannelInviteCard';
import { LinkCard } from './LinkCard';
import { PollCard } from './PollCard';
import { QuotedCard } from './QuotedCard';
import { doubleTapPost } from './reactionActions';
import { ownTouches } from './usePostTap';

/** Everything of a post that isn't words. `link` is the one that has a card. */
export function PostAttachments({ post, link }: { post: Post; link: string | null }) {
  const drawing = useId();
  const { id, media, poll_options, poll, link_preview, share, quoted, status } = post;
  return (
    <>
      {media.length > 0 && (
        <View {...ownTouches}>
          <PostMediaGrid media={media} instanceKey={`${id}:${drawing}`} postId={id} onLike={() => doubleTapPost(id)} />
        </View>
      )}
      {poll_options && <PollCard postId={id} options={poll_options} poll={poll} canVote={status === 'published'} />}
      {link && <LinkCard url={link} preview={link_preview} instanceId={`${id}:${drawing}`} variant="feed" />}
      {share && <ChannelInviteCard card={share} wide />}
      {quoted && <QuotedCard q={quoted} />}
    </>
  );
}
