/*
 * Tells the member, by haptic and toast, that a squad action did not go through.
 */
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';

export function sayReconnecting(): void {
  haptic.warn();
  toast.info('Reconnecting to your squad… try again in a sec.', '📡');
}
