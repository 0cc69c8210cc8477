/*
 * Shows the viewer's reaction to a post, or an idle flame, next to the total count. It follows the
 * live post, so a tap only has to report the post's id to tapLikeButton, and the new icon and
 * count arrive through the store.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useLivePost } from '@/core/posts/livePosts';
import { summaryOf } from '@/core/posts/reactionRules';
import type { Post } from '@/core/records/post';
import { PressScale } from '@/ui/PressScale';
import { useColors } from '@/ui/theme';
import { CountFlip } from './CountFlip';
import { IdleFlame } from './IdleFlame';
import { ReactionIcon } from './ReactionIcon';
import { tapLikeButton } from './reactionActions';

export interface LikeButtonProps {
  postId: string;
  fallback?: Post | null;
  variant?: 'card' | 'rail' | 'bar';
}

/**
 * The post's id is the count's resetKey: when a row is reused for another post, the number changes
 * without rolling as if somebody had reacted.
 */
export const LikeButton = memo(function LikeButton({ postId, fallback }: LikeButtonProps) {
  const { accent } = useColors();
  const post = useLivePost(postId, fallback);
  // Without a live post and without a fallback there is nothing to count, so no button is drawn.
  if (!post) return null;
  const { mine, total } = summaryOf(post);
  return (
    <PressScale feedback="none" accessibilityLabel="React" onPress={() => tapLikeButton(postId)} style={styles.card}>
      {mine ? <ReactionIcon r={mine} size={26} /> : <IdleFlame size={26} />}
      <CountFlip n={total} color={mine ? accent : undefined} zeroBlank resetKey={postId} />
    </PressScale>
  );
});

const styles = StyleSheet.create({
  card: { minWidth: 40, minHeight: 30, paddingHorizontal: 6, flexDirection: 'row', alignItems: 'center', gap: 6 },
});
