import { shareMessage, webLink } from '@/nav/links';
import { shareText } from '@/platform/share';
import { toast } from '@/ui/layers/toast';

export async function shareProfile(username: string | null | undefined): Promise<void> {
  const name = username || 'you';
  try {
    const outcome = await shareText(shareMessage(`Roast me if you can. Find @${name} on Quipzy`, webLink(`quipzy://u/${name}`)));
    if (outcome === 'copied') toast.ok('Copied. Paste it anywhere.', '🔗');
  } catch {
    toast.err('Could not open share sheet');
  }
}
