import { copyText } from '@/platform/clipboard';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';

export async function copyRoomCode(code: string): Promise<void> {
  haptic.tap();
  if (!(await copyText(code))) return;
  haptic.success();
  toast.ok(`Code ${code} copied`, '📋');
}
