import { toBuzzType } from '@/core/records/buzzTypes';

const ID = /^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/i;
const SLUG = /^[a-z0-9]+(?:-[a-z0-9]+)*$/;
export const SLUG_MAX = 60;

/** The most Buzz pages that one post may tag. */
export const MAX_POST_ENTITIES = 5;

export const isBuzzId = (value: unknown): value is string => typeof value === 'string' && ID.test(value);

export const isBuzzSlug = (value: unknown): value is string => typeof value === 'string' && value.length <= SLUG_MAX && SLUG.test(value);

/** A slug made of free text; empty when nothing of it can stand in one. */
export const slugifyBuzz = (text: string): string =>
  text
    .normalize('NFKD')
    .replace(/[\p{M}'’]/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-/, '')
    .slice(0, SLUG_MAX)
    .replace(/-$/, '');

const EMOJI: Readonly<Record<string, string>> = {
  movie: '🎬', series: '📺', song: '🎵', album: '💿', book: '📚', game: '🎮', place: '📍', travel: '✈️', event: '🎉',
  topic: '💬', hashtag: '#️⃣', sport: '🏏', person: '⭐', college: '🎓', school_alumni: '🎒', food: '🍛', restaurant: '🍽️',
  product: '📦', brand: '🏷️', other: '🔥',
}; // prettier-ignore

/** The one emoji that stands for a page in texts. */
export const entityEmoji = ({ emoji, type }: { emoji?: string | null; type: unknown }): string => emoji || EMOJI[toBuzzType(type)]!;

const CURSOR_MAX = 80;

/** Reads where a list of pages goes on: "<number>|<id>". */
export function decodeBuzzCursor(cursor: unknown): { n: number; id: string } | null {
  if (typeof cursor !== 'string' || cursor.length > CURSOR_MAX) return null;
  const bar = cursor.indexOf('|');
  const [n, id] = [Number(cursor.slice(0, bar)), cursor.slice(bar + 1)];
  return bar > 0 && Number.isFinite(n) && isBuzzId(id) ? { n, id: id.toLowerCase() } : null;
}
