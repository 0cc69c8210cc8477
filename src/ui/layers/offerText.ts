import { type ShareOutcome, shareText } from '@/platform/share';
import { toast } from './toast';

/** Offers a text to the phone's other apps, and says so where it could only be copied. Null when neither worked. */
export async function offerText(message: string, title?: string): Promise<ShareOutcome | null> {
  const outcome = await shareText(message, title).catch(() => null);
  if (outcome === 'copied') toast.ok('Copied. Paste it anywhere.', '🔗');
  return outcome;
}
