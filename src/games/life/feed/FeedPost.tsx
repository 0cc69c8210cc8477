/*
 * Draws one post of the feed as a card that can be liked, and sets the distance between posts that
 * the board scrolls by. The card holds no state: liked comes in as a prop, a press hands the post
 * back through onTap, and the new value returns with the next render. The colour of the category
 * marks the card throughout, and a like spreads it to the border, the heart and a faint wash.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense, fitLines } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { AlgorithmArt } from '../art/AlgorithmArt';
import { ALGO_CATS } from '../art/feedCategories';
import type { AlgoPost } from './feed';

/**
 * From the top of one post to the top of the next, in points. FeedBoard places the posts, sets the
 * length of the feed and times its movement by it, so changing it also alters what a saved
 * position means.
 */
export const POST_PITCH = 130;
/**
 * Taken off the pitch to get the card's height, 130 - 12 = 118, and used again between the parts
 * inside the card.
 */
const GAP = 12;

interface FeedPostProps {
  post: AlgoPost;
  /**
   * Distance from the top of the moving feed, not of the screen: the third post has 2 * 130 = 260.
   */
  top: number;
  liked: boolean;
  onTap: (post: AlgoPost) => void;
}

/**
 * With memo, a like renders only the card whose liked has changed. This holds as long as post and
 * onTap keep their identity, which FeedBoard sees to.
 */
export const FeedPost = memo(function FeedPost({ post, top, liked, onTap }: FeedPostProps) {
  const { label, color } = ALGO_CATS[post.cat];
  return (
    <View style={[styles.place, { top }]}>
      <PressScale
        accessibilityLabel={`${label} post: ${post.caption}`}
        aria-selected={liked}
        feedback="none"
        onPress={() => onTap(post)}
        style={[styles.card, { borderColor: liked ? color : 'rgba(255,255,255,0.1)' }]}
      >
        <View style={[styles.bar, { backgroundColor: color }]} />
        <AlgorithmArt cat={post.cat} size={68} variant={Number(post.id.replace(/\D/g, ''))} />
        <View style={styles.words}>
          <Text {...dense} style={[styles.label, { color }]}>
            {label.toUpperCase()}
          </Text>
          <Text {...fitLines(2, 0.8)} style={styles.caption}>
            {post.caption}
          </Text>
        </View>
        <View style={styles.heart}>
          <Icon name="heart" size={28} color={liked ? color : 'rgba(255,255,255,0.4)'} weight={liked ? 'fill' : 'bold'} />
        </View>
        {liked && <View style={[styles.wash, { backgroundColor: color }]} />}
      </PressScale>
    </View>
  );
});

/**
 * The posts are placed absolutely and take up no room in the layout, so the space between them
 * comes from top and the card height alone.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0 },
  card: {
    height: POST_PITCH - GAP,
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    paddingLeft: 16,
    paddingRight: 8,
    overflow: 'hidden',
    borderRadius: 22,
    borderWidth: 1,
    backgroundColor: C.ink2,
  },
  bar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 6 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  label: { fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 0.8 },
  caption: { fontFamily: F.bold, fontSize: 15, lineHeight: 20, color: C.white },
  heart: { width: 40, alignItems: 'center' },
  wash: { ...StyleSheet.absoluteFill, opacity: 0.12, pointerEvents: 'none' },
});
