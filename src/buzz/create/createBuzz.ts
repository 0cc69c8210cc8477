import { router } from 'expo-router';
import { invalidate } from '@/core/cache/responseCache';
import { ApiError } from '@/core/rest/ApiError';
import { failureText } from '@/core/failureText';
import { sameScreen } from '@/nav/sameScreen';
import { goBack } from '@/ui/goBack';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { BuzzApi, type NewBuzzPage } from '../BuzzApi';
import { emitBuzzCreated } from '../buzzCreated';
import { trackBuzz } from '../buzzEvents';
import { buzzPath } from '../buzzLinks';
import type { BuzzRef } from '../buzzRecords';
import { entityEmoji } from '../buzzRules';

/** Who has asked for a page: the composer gets it back, anybody else is led to it. */
export type CreateFrom = 'tab' | 'composer';

export function leaveFor(entity: BuzzRef, from: CreateFrom): void {
  if (from === 'composer') {
    emitBuzzCreated(entity);
    goBack(buzzPath(entity.slug));
  } else {
    router.replace(buzzPath(entity.slug));
  }
}

const REFUSALS = ['not_eligible', 'rate_limited'];

/**
 * Opens a page. Answers its name when it has to wait for a moderator, and whether the user's rights have to be asked anew.
 * Whoever has left the form meanwhile is led nowhere.
 */
export async function createBuzz(page: NewBuzzPage, from: CreateFrom): Promise<{ waiting: string | null; rightsChanged: boolean }> {
  const stillHere = sameScreen();
  const handOver = (entity: BuzzRef) => {
    if (stillHere()) leaveFor(entity, from);
    else if (from === 'composer') emitBuzzCreated(entity);
  };
  try {
    const { status, entity } = await BuzzApi.create(page);
    trackBuzz('buzz_create_submit', { slug: entity.slug, props: { source: from, entity_type: page.type, status } });
    if (status === 'exists') {
      sfx.play('pop');
      toast.info(`${entity.name} is already on Buzz`, entityEmoji(entity));
      handOver(entity);
      return { waiting: null, rightsChanged: false };
    }
    invalidate('buzz:mine');
    haptic.success();
    if (status === 'pending') {
      sfx.play('stamp');
      return { waiting: entity.name, rightsChanged: true };
    }
    invalidate('buzz:following');
    invalidate('buzz:home');
    sfx.play('choose');
    toast.win(`${entity.name} is live on Buzz`);
    handOver(entity);
    return { waiting: null, rightsChanged: true };
  } catch (error) {
    haptic.error();
    sfx.play('wrong', 0.5);
    toast.err(failureText(error, 'Could not create it'));
    return { waiting: null, rightsChanged: error instanceof ApiError && REFUSALS.includes(error.code ?? '') };
  }
}
