/*
 * Gives a bang its jolt and its stamp sound together.
 */
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';

export function gavelKnock(): void {
  haptic.boom();
  sfx.play('stamp');
}
