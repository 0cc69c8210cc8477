import { shareText } from '@/platform/share';
import { toast } from '@/ui/layers/toastStore';
import { cpPlay } from '../kit/sounds';

/** Hands a link to the partner; whoever closes the share sheet stays where they were. */
export async function sendToPartner(words: string, link: string): Promise<void> {
  cpPlay('send');
  try {
    if ((await shareText(`${words}\n${link}`)) === 'copied') toast.ok('Copied. Paste it to your partner.', '');
  } catch {
    toast.err('Could not share the link. Try again.', '');
  }
}
