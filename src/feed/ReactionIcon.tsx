/*
 * Draws one reaction as a square picture, looked up by its key in the animated or the still set.
 * The caller's style comes after the width and height made from size, so it can override them.
 */
import { memo } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { PostReaction } from '@/core/posts/reactionRules';
import { REACTION_ANIMATED, REACTION_STILL } from '@/core/posts/reactionPictures';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';

interface ReactionIconProps {
  r: PostReaction;
  size: number;
  animated?: boolean;
  style?: StyleProp<ImageStyle>;
}

export const ReactionIcon = memo(function ReactionIcon({ r, size, animated = false, style }: ReactionIconProps) {
  return (
    <Image
      source={(animated ? REACTION_ANIMATED : REACTION_STILL)[r]}
      contentFit="contain"
      cachePolicy="memory"
      style={[{ width: size, height: size }, style]}
      {...HIDDEN_ART}
    />
  );
});
