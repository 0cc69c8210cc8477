/*
 * Turns presses on the Buzz boards into opened pages, shared links and tracked events. `openAt`
 * takes a place once and returns the handler for it, so every click names its board in its source,
 * as in "home:rail:…". The menu of a ranked card opens pages through a handler of the same kind.
 */
import { shareMessage } from '@/nav/links';
import { pushOnce } from '@/nav/pushOnce';
import { haptic } from '@/ui/touch/haptic';
import { offerText } from '@/ui/layers/offerText';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { prefetchBuzzEntity } from '../buzzEntity';
import { trackBuzz } from '../buzzEvents';
import { buzzPath, buzzShareUrl } from '../buzzLinks';
import type { BuzzCardData } from '../buzzRecords';
import type { OpenBuzz } from '../openBuzz';

/** Opens a page from a board, and has it counted where on it that was. */
const openAt =
  (place: string): OpenBuzz =>
  ({ id, slug, type }, position, source) => {
    // The prefetch starts before the push, so the request is under way when the page opens.
    haptic.tick();
    trackBuzz('buzz_result_clicked', { slug, props: { source: `home:${place}:${source}`, entity_id: id, entity_type: type, position } });
    prefetchBuzzEntity(slug);
    pushOnce(buzzPath(slug));
  };

export const openTrending = openAt('trending');
export const openDiscovered = openAt('discover');
export const openInRail = openAt('rail');
const openFromMenu = openAt('ranked-menu');

async function share({ id, slug, type, name }: BuzzCardData): Promise<void> {
  // Sent before the sheet is offered, so it counts attempts, not finished shares.
  trackBuzz('buzz_share', { slug, props: { source: 'trending-menu', entity_id: id, entity_type: type } });
  const outcome = await offerText(shareMessage(`${name} is buzzing on Quipzy. Drop your verdict`, buzzShareUrl(slug)));
  if (outcome === null) toast.err('Could not open share sheet');
}

/** What else can be done with a page on the trending board. */
export function rankedMore(e: BuzzCardData): void {
  // The menu isn't told the card's rank, so its Open reports position 0.
  haptic.tap();
  sheet.actions({
    title: e.name,
    options: [
      { label: 'Open', icon: 'buzz', onPress: () => openFromMenu(e, 0, 'trending') },
      { label: 'Share', icon: 'share', onPress: () => void share(e) },
    ],
  });
}
