/*
 * Opens other pages and profiles from a page, with a haptic first. Related pages are tracked and
 * then go through openSlug like the rest.
 */
import { pushOnce } from '@/nav/pushOnce';
import { openProfile } from '@/profile/openProfile';
import { haptic } from '@/ui/touch/haptic';
import { prefetchBuzzEntity } from '../buzzEntity';
import { trackBuzz } from '../buzzEvents';
import { buzzPath } from '../buzzLinks';
import type { OpenBuzz } from '../openBuzz';

/** Where a Buzz page leads. */

export function openSlug(slug: string): void {
  // The prefetch is started before the push, so the data can be on its way when the new screen
  // mounts.
  haptic.tick();
  prefetchBuzzEntity(slug);
  pushOnce(buzzPath(slug));
}

export const openRelated: OpenBuzz = ({ id, slug, type }, position, source) => {
  trackBuzz('buzz_result_clicked', { slug, props: { source: `entity:related:${source}`, entity_id: id, entity_type: type, position } });
  openSlug(slug);
};

export function openUser(username: string): void {
  haptic.tap();
  openProfile(username);
}
