/*
 * Opens an action sheet for one game, to pin or unpin it or to play it.
 */
import { sheet } from '@/ui/layers/sheet';
import { toggleFavouriteGame, useFavStore } from '../../catalogue/favourites/favouritesStore';

/** What a long press on a game offers. */
export function gameMenu(id: string, title: string, onPlay: () => void): void {
  // Read once with getState, as this runs in a press handler where hooks cannot be used. The label
  // therefore stays as it was when the sheet opened.
  const pinned = useFavStore.getState().keys.includes(id);
  sheet.actions({
    title,
    options: [
      {
        label: pinned ? 'Remove from favourites' : 'Add to favourites',
        icon: 'heart',
        destructive: pinned,
        onPress: () => toggleFavouriteGame(id, title),
      },
      { label: 'Play now', icon: 'play', onPress: onPlay },
    ],
  });
}
