import { peekCache } from '@/core/cache/responseCache';
import { shareMessage } from '@/nav/links';
import { offerText } from '@/ui/layers/offerText';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { trackBuzz } from '../buzzEvents';
import { entityEmoji } from '../buzzRules';
import { type BuzzShareCard, buildBuzzCard } from '../share/buzzCard';
import type { SharedReview } from '../share/cardInput';
import { reviewsKey, type ReviewsPage } from './reviews/ReviewsApi';

const WORTH_QUOTING = 12;

/** The first of the best reviews that says something, if they have been loaded. */
function topReview(slug: string): SharedReview | null {
  const reviews = peekCache<ReviewsPage>(reviewsKey(slug, 'top'))?.items ?? [];
  const best = reviews.find(({ status, text, spoiler }) => status === 'published' && (spoiler || text.trim().length >= WORTH_QUOTING));
  return best ? { ...best, author: best.user.username ? best.user : null } : null;
}

/** Offers a page as a card; where none can be made, as a link to the phone's other apps. */
export async function sharePage(page: BuzzEntityPage, username: string | null, show: (card: BuzzShareCard) => void): Promise<void> {
  const { entity, verdict, me, reviews } = page;
  const { id, slug, type, name, share_url } = entity;
  haptic.tap();
  trackBuzz('buzz_share', { slug, props: { source: 'entity', entity_id: id, entity_type: type } });
  try {
    const pulse = { ...verdict, mine: me.reaction };
    return show(buildBuzzCard({ kind: 'entity', entity, pulse, rating: reviews, topReview: topReview(slug) }, username));
  } catch {
    // The site has no public address: its own link must do.
  }
  const words = `${entityEmoji(entity)} ${name}: worth it or overrated? Drop your verdict on Quipzy`;
  if ((await offerText(shareMessage(words, share_url))) === null) toast.err('Could not open share sheet');
}
