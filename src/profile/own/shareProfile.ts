/*
 * Offers a message with a link to the profile through offerText.
 */
import { shareMessage, webLink } from '@/nav/links';
import { offerText } from '@/ui/layers/offerText';
import { toast } from '@/ui/layers/toast';

export async function shareProfile(username: string | null | undefined): Promise<void> {
  const name = username || 'you';
  const outcome = await offerText(shareMessage(`Roast me if you can. Find @${name} on Quipzy`, webLink(`quipzy://u/${name}`)));
  // Just null raises the toast; other outcomes pass silently.
  if (outcome === null) toast.err('Could not open share sheet');
}
