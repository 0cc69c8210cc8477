/*
 * Shares or copies an invite link, and confirms a copy with the same toast either way.
 */
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { toast } from '@/ui/layers/toastStore';

const toastCopied = () => toast.ok('Link copied', '📋');

/** Hands an invite link to another app. */
export async function shareInvite(name: string, url: string, approvalRequired = false): Promise<void> {
  const note = approvalRequired ? ' (an admin approves new members)' : '';
  const outcome = await shareText(`Join #${name} on Quipzy${note}\n${url}`);
  // Only the copied outcome gets a toast here.
  if (outcome === 'copied') toastCopied();
}

export async function copyInvite(url: string): Promise<void> {
  // Failure is thrown, so the caller has to report it.
  if (!(await copyText(url))) throw new Error('Could not copy the link');
  toastCopied();
}
