/*
 * Gives the bundled pictures of each public reaction, one table of stills and one of animations.
 * Both are keyed by PostReaction, so a kind added there won't compile until it has a picture in
 * both.
 */
import type { PostReaction } from '../records/reactionKinds';

/**
 * In React Native a required image is a number that refers to the bundled asset, not a path.
 */
type Pictures = Readonly<Record<PostReaction, number>>;

/**
 * The paths are written out because the bundler resolves only literal strings in require.
 */
export const REACTION_STILL: Pictures = {
  love: require('../../../assets/brand/reactions/love.webp'),
  laugh: require('../../../assets/brand/reactions/laugh.webp'),
  like: require('../../../assets/brand/reactions/like.webp'),
  wow: require('../../../assets/brand/reactions/wow.webp'),
  sad: require('../../../assets/brand/reactions/sad.webp'),
  angry: require('../../../assets/brand/reactions/angry.webp'),
  savage: require('../../../assets/brand/reactions/savage.webp'),
};

export const REACTION_ANIMATED: Pictures = {
  love: require('../../../assets/brand/reactions/love-animated.webp'),
  laugh: require('../../../assets/brand/reactions/laugh-animated.webp'),
  like: require('../../../assets/brand/reactions/like-animated.webp'),
  wow: require('../../../assets/brand/reactions/wow-animated.webp'),
  sad: require('../../../assets/brand/reactions/sad-animated.webp'),
  angry: require('../../../assets/brand/reactions/angry-animated.webp'),
  savage: require('../../../assets/brand/reactions/savage-animated.webp'),
};
