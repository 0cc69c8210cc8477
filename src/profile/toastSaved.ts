import { toast } from '@/ui/layers/toastStore';

/** `pending` names what the server took but will store only later. */
export function toastSaved(pending: readonly string[], text: string): void {
  if (pending.length > 0) toast.info('Saved. Some details will sync after our next update.', '⏳');
  else toast.ok(text, '✨');
}
