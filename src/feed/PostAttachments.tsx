/*
 * Draws what a post carries besides its words, in a fixed order: media, poll, link card, invite
 * and quoted post. Each part appears only when the post has it.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Post } from '@/core/records/post';
import { PostMediaGrid } from '@/media/PostMediaGrid';
import { feedTokens } from '@/ui/tokens';
import { ChannelInviteCard } from './ChannelInviteCard';
import { LinkCard } from './LinkCard';
import { PollCard } from './PollCard';
import { QuotedCard } from './QuotedCard';
import { doubleTapPost } from './reactions/reactionActions';
import { ownTouches } from './usePostTap';

/** Everything of a post that isn't words. `link` is the one that has a card. */
export function PostAttachments({ post, link }: { post: Post; link: string | null }) {
  // Differs for each mounted copy, so one post drawn twice on a screen doesn't give two players
  // the same key.
  const drawing = useId();
  // The options decide whether a poll is drawn. `poll` itself may be null, and the card copes with
  // that.
  const { id, media, poll_options, poll, link_preview, share, quoted, status } = post;
  // A fragment, so the parts become direct children of the caller's column and take its gap. The
  // quote's negative margin cancels exactly that gap.
  return (
    <>
      {media.length > 0 && (
        <View {...ownTouches}>
          <PostMediaGrid media={media} instanceKey={`${id}:${drawing}`} postId={id} onLike={() => doubleTapPost(id)} />
        </View>
      )}
      {poll_options && <PollCard postId={id} options={poll_options} poll={poll} canVote={status === 'published'} />}
      {link && (
        <View {...ownTouches}>
          <LinkCard url={link} preview={link_preview} instanceId={`${id}:${drawing}`} variant="feed" />
        </View>
      )}
      {share && <ChannelInviteCard card={share} wide />}
      {quoted && (
        <View style={styles.quote}>
          <QuotedCard q={quoted} />
        </View>
      )}
    </>
  );
}

// It keeps its own distance from the text above.
const styles = StyleSheet.create({ quote: { marginTop: -feedTokens.gap } });
