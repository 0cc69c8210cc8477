/**
 * Binds the pictures to short keys; Metro needs each path as a literal in require.
 */
export const CHAI_ART = {
  cup: require('../../../../assets/games/chase/cup.webp'),
  cold: require('../../../../assets/games/chase/cold.webp'),
  chilli: require('../../../../assets/games/chase/chilli.webp'),
  sly: require('../../../../assets/games/chase/sly.webp'),
  hot: require('../../../../assets/games/chase/hot.webp'),
} as const;
