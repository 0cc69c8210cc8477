import { type BuzzType, toBuzzType } from '../records/buzzTypes';
import type { PostEntity } from '../records/post';

/** The line of a post card that names the Buzz page it was posted in. */
export interface BuzzPostBadge {
  slug: string;
  name: string;
  type: BuzzType | 'other';
  emoji: string | null;
  thumb: string | null;
  typeLabel: string;
  a11y: string;
  href: string;
}

const TYPE_LABELS: Readonly<Record<BuzzType | 'other', string>> = {
  movie: 'Movie',
  series: 'Series',
  song: 'Song',
  album: 'Album',
  book: 'Book',
  game: 'Game',
  place: 'Place',
  travel: 'Travel',
  event: 'Event',
  topic: 'Topic',
  hashtag: 'Hashtag',
  sport: 'Sport',
  person: 'Person',
  college: 'College',
  school_alumni: 'School alumni',
  food: 'Food',
  restaurant: 'Restaurant',
  product: 'Product',
  brand: 'Brand',
  other: 'Buzz',
};

/** The word that people read for a kind of Buzz page. */
export const typeLabel = (type: unknown): string => TYPE_LABELS[toBuzzType(type)];

type Tagged = Partial<Pick<PostEntity, 'source' | 'emoji' | 'thumb'>> & Pick<PostEntity, 'slug' | 'name' | 'type'>;

/** Only a page that the writer picked; one that was merely found in the text is no badge. */
export function buzzBadgeFor(entities: readonly Tagged[] | null | undefined): BuzzPostBadge | null {
  const entity = entities?.find(({ source = 'pick', slug, name }) => source === 'pick' && slug && name.trim());
  if (!entity) return null;
  const { slug, type, emoji = null, thumb = null } = entity;
  const name = entity.name.trim();
  const label = typeLabel(type);
  return {
    slug,
    name,
    type: toBuzzType(type),
    emoji,
    thumb,
    typeLabel: label,
    a11y: `Posted in Buzz: ${name}, ${label}. Opens the Buzz page`,
    href: `/buzz/${encodeURIComponent(slug)}`,
  };
}
