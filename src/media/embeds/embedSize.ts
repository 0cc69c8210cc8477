/**
 * Fits a player's box into its room without changing the video's shape.
 */
interface Size {
  width: number;
  height: number;
}

const WIDE = 9 / 16;
const TALL = 16 / 9;
const TALL_SCREEN_SHARE = 0.6;
/** The bars of the full-screen player. */
const BARS = 120;

/** Of a player in a card. */
export function inlineEmbedSize(tall: boolean, width: number, windowHeight: number): Size {
  if (!tall) return { width, height: width * WIDE };
  // 360 wide would be 640 high, but a window of 800 allows 480, so the width shrinks to 270.
  const height = Math.min(width * TALL, windowHeight * TALL_SCREEN_SHARE);
  return { width: height / TALL, height };
}

export function fullscreenEmbedSize(tall: boolean, { width, height }: Size, insets: number): Size {
  // With 800 high and insets of 40, 640 is left.
  const room = height - insets - BARS;
  const fitted = Math.min(room, width * (tall ? TALL : WIDE));
  return { width: fitted / (tall ? TALL : WIDE), height: fitted };
}
