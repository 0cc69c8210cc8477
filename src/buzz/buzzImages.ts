import { type BuzzType, toBuzzType } from '@/core/records/buzzTypes';

/** The pictures of a Buzz page: their shapes, their sizes, and the small copies that the server keeps. */

interface DpSlot {
  /** Width and height as a ratio. */
  w: number;
  h: number;
  shape: 'circle' | 'poster' | 'tile';
  /** What such a cut-out is called. */
  label: string;
  /** Of the upload, in pixels. */
  width: number;
  height: number;
  thumbShort: number;
}

interface CoverSlot {
  w: number;
  h: number;
  label: string;
  width: number;
  height: number;
  thumbWidth: number;
}

interface BuzzImageSpec {
  dp: DpSlot;
  cover: CoverSlot;
  dpLabel: string;
  coverLabel: string;
}

const TILE: DpSlot = { w: 1, h: 1, shape: 'tile', label: 'Square', width: 640, height: 640, thumbShort: 256 };
const ROUND: DpSlot = { ...TILE, shape: 'circle', label: 'Round' };
const POSTER: DpSlot = { w: 2, h: 3, shape: 'poster', label: 'Poster', width: 800, height: 1200, thumbShort: 256 };
const COVER: CoverSlot = { w: 16, h: 9, label: 'Wide', width: 1280, height: 720, thumbWidth: 640 };

const spec = (dp: DpSlot, dpLabel: string, coverLabel = 'Cover'): BuzzImageSpec => ({ dp, cover: COVER, dpLabel, coverLabel });

const MOVIE = spec(POSTER, 'Poster', 'Scene');
const ALBUM = spec(TILE, 'Cover art', 'Banner');
const SPECS: Readonly<Partial<Record<BuzzType, BuzzImageSpec>>> = {
  movie: MOVIE,
  series: MOVIE,
  book: spec(POSTER, 'Book cover', 'Banner'),
  song: ALBUM,
  album: ALBUM,
  person: spec(ROUND, 'Photo'),
  sport: spec(ROUND, 'Crest', 'Ground'),
  college: spec(ROUND, 'Crest', 'Campus'),
  school_alumni: spec(ROUND, 'Crest', 'School'),
};
const OTHER = spec(TILE, 'Picture');

export function buzzImageSpec(type: unknown): BuzzImageSpec {
  const known = toBuzzType(type);
  return (known !== 'other' && SPECS[known]) || OTHER;
}

interface Size {
  width: number;
  height: number;
}

/** How large a picture and its small copy are uploaded. */
export function buzzSlotSizes(type: unknown, slot: string): { main: Size; thumb: Size } {
  const { dp, cover } = buzzImageSpec(type);
  if (slot === 'cover') {
    const { width, height, thumbWidth } = cover;
    return { main: { width, height }, thumb: { width: thumbWidth, height: Math.round((thumbWidth * cover.h) / cover.w) } };
  }
  const { w, h, width, height, thumbShort } = dp;
  const thumbLong = Math.round((thumbShort * Math.max(w, h)) / Math.min(w, h));
  return { main: { width, height }, thumb: h >= w ? { width: thumbShort, height: thumbLong } : { width: thumbLong, height: thumbShort } };
}

const STORED = /\/media\/[a-z]+\/[0-9a-f-]{36}\/[0-9a-f]{24}$/i;

export const isUploadedBuzzImage = (url: string | null | undefined): url is string => !!url && STORED.test(url);

/** The small copy of an uploaded picture stands one segment further; of others there is none. */
export const buzzThumbUrl = (url: string): string => (isUploadedBuzzImage(url) ? `${url}/640` : url);
