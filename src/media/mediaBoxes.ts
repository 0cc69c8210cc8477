import type { PostMedia } from '@/core/records/post';

/** How large media are drawn, from their records alone: nothing moves when the pictures arrive. */

const FEED_MAX_RATIO = 1.91;
const FEED_MIN_RATIO = 9 / 16;
/** Of the window's height. */
const FEED_MAX_SCREEN = 0.7;
const SINGLE_MAX_WIDE = 1.91;
/** Of the photo's width. */
const SINGLE_MAX_TALL = 1.25;
const SINGLE_MAX_H = 510;
const GRID_GAP = 2;

type Sized = Pick<PostMedia, 'width' | 'height'>;

export interface FeedBox {
  width: number;
  height: number;
  /** Width to height. */
  ratio: number;
  cropped: boolean;
}

interface GridTile {
  /** The photo's place in the post. */
  index: number;
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface GridLayout {
  width: number;
  height: number;
  tiles: GridTile[];
}

const isSize = (side: number | undefined): side is number => side !== undefined && Number.isFinite(side) && side > 0;

/** Width to height; a media item without a size counts as square. */
export const ratioOf = ({ width, height }: Sized): number => (isSize(width) && isSize(height) ? width / height : 1);

export const clampRatio = (ratio: number, min = FEED_MIN_RATIO, max = FEED_MAX_RATIO): number =>
  isSize(ratio) ? Math.min(max, Math.max(min, ratio)) : 1;

/** The shape of a picked photo in the composer. */
export const composeAspect = (media: Sized): number => clampRatio(ratioOf(media));

/** The box of a video or of a carousel. */
export function feedBox(media: Sized, width: number, windowHeight: number): FeedBox {
  const own = ratioOf(media);
  const tallest = Math.max(1, windowHeight * FEED_MAX_SCREEN);
  let ratio = clampRatio(own);
  let height = width / ratio;
  if (height > tallest) {
    ratio = width / tallest;
    height = tallest;
  }
  height = Math.round(height);
  return { width, height, ratio, cropped: Math.abs(own - width / Math.max(1, height)) > 0.01 };
}

export function singleHeight(media: Sized, width: number): number {
  if (!(width > 0)) return 0;
  const height = width / Math.min(SINGLE_MAX_WIDE, ratioOf(media));
  return Math.round(Math.min(height, width * SINGLE_MAX_TALL, SINGLE_MAX_H));
}

/** One to four photos; more go into a carousel. */
export function mediaGridLayout(photos: readonly Sized[], width: number, gap = GRID_GAP): GridLayout | null {
  const [first] = photos;
  if (!first || photos.length > 4 || !(width > 0)) return null;
  const W = Math.round(width);
  if (photos.length === 1) {
    const height = singleHeight(first, W);
    return { width: W, height, tiles: [{ index: 0, x: 0, y: 0, w: W, h: height }] };
  }

  const H = Math.round(Math.min(W * FEED_MIN_RATIO, SINGLE_MAX_H));
  const left = Math.floor((W - gap) / 2);
  const top = Math.floor((H - gap) / 2);
  const right = W - gap - left;
  const bottom = H - gap - top;
  const x = left + gap;
  const y = top + gap;
  const tiles =
    photos.length === 2
      ? [
          { index: 0, x: 0, y: 0, w: left, h: H },
          { index: 1, x, y: 0, w: right, h: H },
        ]
      : photos.length === 3
        ? [
            { index: 0, x: 0, y: 0, w: left, h: H },
            { index: 1, x, y: 0, w: right, h: top },
            { index: 2, x, y, w: right, h: bottom },
          ]
        : [
            { index: 0, x: 0, y: 0, w: left, h: top },
            { index: 1, x, y: 0, w: right, h: top },
            { index: 2, x: 0, y, w: left, h: bottom },
            { index: 3, x, y, w: right, h: bottom },
          ];
  return { width: W, height: H, tiles };
}
