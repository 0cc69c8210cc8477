import { shareMessage } from '@/nav/links';
import { shareText } from '@/platform/share';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { trackBuzz } from '../buzzEvents';
import { entityEmoji } from '../buzzRules';

/** Offers a page to the phone's other apps. */
export async function sharePage({ entity }: BuzzEntityPage): Promise<void> {
  const { id, slug, type, name, share_url } = entity;
  haptic.tap();
  trackBuzz('buzz_share', { slug, props: { source: 'entity', entity_id: id, entity_type: type } });
  const words = `${entityEmoji(entity)} ${name}: worth it or overrated? Drop your verdict on Quipzy`;
  try {
    if ((await shareText(shareMessage(words, share_url))) === 'copied') toast.ok('Copied. Paste it anywhere.', '🔗');
  } catch {
    toast.err('Could not open share sheet');
  }
}
