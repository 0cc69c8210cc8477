/*
 * Offers to save the cards of a finished match, then turns into a link to the saved decks. The
 * deck is built on each render, and the button moves from idle through saving to saved, or back to
 * idle when the save fails.
 */
import { invalidate } from '@/core/cache/responseCache';
import { ApiError } from '@/core/rest/ApiError';
import { pushOnce } from '@/nav/pushOnce';
import { Button3D } from '@/ui/Button3D';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { buildCommunityDeck, type CommunityDeckInput } from './buildCommunityDeck';
import { saveCommunityDeck } from './saveCommunityDeck';

const FAILED: Readonly<Record<number, string>> = {
  429: 'Daily save limit hit. Try tomorrow!',
  422: 'Some cards did not pass our safety check.',
};

/** Keeps what a room has played with. Where that makes no deck, there is no button. */
export function SaveDeckButton({ emoji, ...input }: CommunityDeckInput & { emoji?: string }) {
  const built = buildCommunityDeck(input);
  // The next match brings other cards; a friend who leaves this one's result changes nothing.
  const [state, setState] = useKeyedState<'idle' | 'saving' | 'saved'>(JSON.stringify(input.cards), () => 'idle');
  // Has to stay below the hook: React needs the same hooks on each render, also when there is no
  // deck.
  if (!built.ok) return null;
  const press = async () => {
    if (state === 'saved') return pushOnce('/play-section/mine');
    haptic.tap();
    setState('saving');
    try {
      await saveCommunityDeck(built.spec, input.kind, emoji);
      // Drops the cached list, which doesn't hold the new deck yet.
      invalidate('games:mine');
      setState('saved');
      toast.ok('Saved to My AI Games', '📚');
    } catch (error) {
      setState('idle');
      // Only a 429 or 422 from the server has a text of its own; other errors, a `DeckDraftError`
      // among them, get the general one.
      toast.err((error instanceof ApiError && FAILED[error.status]) || 'Could not save the deck. Try again.');
    }
  };
  return (
    <Button3D
      label={state === 'saved' ? 'Saved! Open My Games 📚' : 'Save as community deck 📚'}
      accessibilityLabel="Save these cards as a community deck"
      tone="ghost"
      loading={state === 'saving'}
      onPress={press}
    />
  );
}
