/*
 * The ways from the lists to a plan's page and to the form for hosting, with their feedback.
 */
import { prefetchEvent } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import type { Plan } from '../plan';

export function openPlan({ id, cover_url }: Pick<Plan, 'id' | 'cover_url'>): void {
  haptic.tap();
  // Comes before the push, so loading can start ahead of the page.
  prefetchEvent(id, cover_url);
  pushOnce({ pathname: '/event/[id]', params: { id } });
}

export const hostPlan = (): void => pushOnce('/event/create');

export function hostLoudly(): void {
  sfx.play('whoosh');
  haptic.thud();
  hostPlan();
}
