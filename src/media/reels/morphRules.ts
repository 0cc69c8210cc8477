import type { Box } from '../video/autoplayRules';

/** From where a post's media grow to the whole screen, and back. */
export interface MorphSource {
  /** The media at full size. */
  width: number;
  height: number;
  /** What places that over its tile in the feed. */
  tx: number;
  ty: number;
  s: number;
  /** The part of it that the tile shows. */
  shownWidth: number;
  shownHeight: number;
}

export function morphSource(tile: Box, ratio: number, windowWidth: number, windowHeight: number): MorphSource {
  const width = Math.min(windowWidth, windowHeight * ratio);
  const height = width / ratio;
  const s = Math.max(tile.w / width, tile.h / height);
  return {
    width,
    height,
    tx: tile.x + tile.w / 2 - windowWidth / 2,
    ty: tile.y + tile.h / 2 - windowHeight / 2,
    s,
    shownWidth: tile.w / s,
    shownHeight: tile.h / s,
  };
}
