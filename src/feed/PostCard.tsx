import { memo } from 'react';
import { Text, View } from 'react-native';
import { useLivePost } from '@/core/posts/livePosts';
import type { Post } from '@/core/records/post';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { feedTokens, postType } from '@/ui/tokens';
import { LikeButton } from './LikeButton';
import { PostHeader } from './PostHeader';
import { Quip, quipText } from './Quip';

export { communityLabel } from './communityLabel';

export interface PostCardProps {
  /** As its list loaded it; what is shown is the live copy. */
  post: Post;
  /** The card itself changed the post: lists put the copy in its place. */
  onChange?: (post: Post) => void;
  /** The main post of the post screen. */
  detail?: boolean;
}

/** A post in every list of the app, and on its own screen. */
export const PostCard = memo(function PostCard({ post: loaded }: PostCardProps) {
  const styles = useStyles();
  const post = useLivePost(loaded.id, loaded);
  return (
    <View style={styles.card}>
      <View style={styles.inner}>
        <PostHeader post={post} />
        {post.content &&
          (post.type === 'roast' ? (
            <Quip>
              <Text style={quipText}>{post.content}</Text>
            </Quip>
          ) : (
            <Text style={styles.text}>{post.content}</Text>
          ))}
        <LikeButton postId={post.id} fallback={post} />
      </View>
      <View style={styles.separator} />
    </View>
  );
});

/** Stands in for a post that is still loading. */
export function PostSkeleton() {
  const styles = useStyles();
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.card}>
      <View style={styles.inner}>
        <View style={styles.row}>
          <Skeleton w={feedTokens.avatar} h={feedTokens.avatar} r={feedTokens.avatar / 2} />
          <Skeleton h={14} w="48%" r={7} />
        </View>
        <View>
          <Skeleton h={16} r={8} style={styles.firstLine} />
          <Skeleton h={16} w="72%" r={8} style={styles.secondLine} />
          <View style={styles.pills}>
            {[44, 44, 44, 28].map((width, i) => (
              <Skeleton key={i} h={24} w={width} r={12} />
            ))}
          </View>
        </View>
      </View>
      <View style={styles.separator} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { backgroundColor: c.surface },
  inner: { paddingHorizontal: feedTokens.padX, paddingTop: feedTokens.padY, paddingBottom: 8, gap: feedTokens.gap },
  text: { ...postType.body, color: c.text },
  separator: { height: feedTokens.sep, backgroundColor: c.separatorBand },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  firstLine: { marginTop: 2 },
  secondLine: { marginTop: 6 },
  pills: { flexDirection: 'row', gap: 20, marginTop: 12, marginBottom: 6 },
}));
