/*
 * Lists the feed categories with label and colour, and derives their type from the keys, so that
 * the list is the one place to add a category.
 */
import { NEON } from '../frame/trendLook';

/** What a feed is made of. */
export const ALGO_CATS = {
  pets: { label: 'Pets', color: '#FFB23E' },
  food: { label: 'Food', color: '#FF7A59' },
  cricket: { label: 'Cricket', color: NEON.lime },
  dance: { label: 'Dance', color: '#FF79B8' },
  memes: { label: 'Memes', color: NEON.yellow },
  study: { label: 'Study', color: '#6FA8FF' },
  travel: { label: 'Travel', color: '#36D6E8' },
  fashion: { label: 'Fashion', color: '#C98BFF' },
  gaming: { label: 'Gaming', color: '#8F8CFF' },
  nature: { label: 'Nature', color: '#5FD38A' },
} as const;

/**
 * A new key also calls for a glyph in `AlgorithmArt`.
 */
export type FeedCategory = keyof typeof ALGO_CATS;
