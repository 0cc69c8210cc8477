import { router } from 'expo-router';
import { prefetchEvent } from '@/nav/prepare';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import type { Plan } from '../plan';

export function openPlan({ id, cover_url }: Pick<Plan, 'id' | 'cover_url'>): void {
  haptic.tap();
  prefetchEvent(id, cover_url);
  router.push({ pathname: '/event/[id]', params: { id } });
}

export const hostPlan = (): void => router.push('/event/create');

export function hostLoudly(): void {
  sfx.play('whoosh');
  haptic.thud();
  hostPlan();
}
