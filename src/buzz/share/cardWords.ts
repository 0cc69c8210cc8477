/*
 * Gives a card its short words and its emoji, with a fallback for types that have no entry of
 * their own.
 */
import { typeLabel as postedIn } from '@/core/posts/buzzBadge';
import type { BuzzStyle } from '../styles/entityStyles';

/**
 * A type without a row, such as "school_alumni", ends at the flame in cardEmoji.
 */
const TYPE_EMOJI: Readonly<Record<string, string>> = {
  movie: '🎬', series: '📺', person: '⭐', food: '🍛', restaurant: '🍽️', product: '🛍️', brand: '🏷️', place: '📍',
  game: '🎮', song: '🎵', album: '💿', book: '📚', sport: '🏏', college: '🎓',
}; // prettier-ignore

export const STYLE_CHIPS: Readonly<Record<BuzzStyle, string>> = {
  cinema: 'Movies & TV',
  cricket: 'Cricket',
  music: 'Music',
  restaurant: 'Food spots',
  dish: 'Food',
  brand: 'Brands',
  shopping: 'Shopping',
  skincare: 'Skincare',
  fashion: 'Fashion',
  college: 'Campus',
  generic: 'Trending',
};

/** The word for a kind of page, short enough for a card. */
export const typeLabel = (type: string): string => (type === 'school_alumni' ? 'Alumni' : postedIn(type));

/**
 * An empty emoji counts as none: { emoji: '', type: 'song' } gives 🎵.
 */
export const cardEmoji = ({ emoji, type }: { emoji: string | null; type: string }): string => emoji || TYPE_EMOJI[type] || '🔥';
