/*
 * Copies a room code, with a tap at once and a toast if copying succeeds.
 */
import { copyText } from '@/platform/clipboard';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';

export async function copyCode(code: string): Promise<void> {
  haptic.tap();
  if (await copyText(code)) toast.ok('Room code copied', '📋');
}
