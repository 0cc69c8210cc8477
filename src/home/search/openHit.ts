/*
 * Handles a tap on a search hit: a Buzz page, a person or a hashtag. Each opener first goes
 * through `count`, which gives the haptic tick and reports the click with its kind and place, and
 * then navigates.
 */
import { prefetchBuzzEntity } from '@/buzz/buzzEntity';
import { trackBuzz } from '@/buzz/buzzEvents';
import type { BuzzSuggestion, PersonSuggestion } from '@/buzz/buzzSuggestions';
import { openBuzz, openHashtag } from '@/feed/richLinks';
import { openProfile } from '@/profile/openProfile';
import { haptic } from '@/ui/touch/haptic';

/** Where a hit stands in its section, and whether the search was a full one. */
export interface Place {
  position: number;
  submitted: boolean;
}

function count(kind: 'buzz' | 'person' | 'hashtag', place: Place, page?: BuzzSuggestion): void {
  haptic.tick();
  // People and hashtags come without a page, so their slug stays undefined and both entity fields
  // are null.
  trackBuzz('buzz_result_clicked', {
    slug: page?.slug,
    props: { source: `search:${kind}`, ...place, entity_id: page?.id ?? null, entity_type: page?.type ?? null },
  });
}

export function openPageHit(page: BuzzSuggestion, place: Place): void {
  count('buzz', place, page);
  // Asked for ahead of the navigation, so the page's data can already be on its way when its
  // screen opens.
  prefetchBuzzEntity(page.slug);
  openBuzz(page.slug);
}

export function openPersonHit({ username }: PersonSuggestion, place: Place): void {
  count('person', place);
  openProfile(username);
}

export function openTagHit(tag: string, place: Place): void {
  count('hashtag', place);
  openHashtag(tag);
}
