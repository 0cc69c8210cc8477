/*
 * Checks that a successful save leaves a card with nudge off in the shared cache, watched the way
 * another screen would watch it.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { seed, viewCache } from '@/core/cache/responseCache';
import { onPhone } from '@/ui/onPhone';
import { RoastApi, toMyCard } from '../RoastApi';
import { CARD_KEY } from './cardKey';
import { RoastCardEditor } from './RoastCardEditor';

test('the screen below stops asking for a card once one is saved', async () => {
  const card = { prompts: [], topics: [], topicIds: [], meme: null, chips: ['dry'] };
  // Seeded before rendering, because the save button appears only once a draft exists.
  seed(CARD_KEY, toMyCard({ card, nudge: true }));
  jest.spyOn(RoastApi, 'saveCard').mockResolvedValue(toMyCard({ card }));
  const show = jest.fn();
  viewCache(CARD_KEY, { show, silent: async () => {} });
  await onPhone(<RoastCardEditor />);
  await fireEvent.press(screen.getByLabelText('Save Roast Card'));
  // Looks at the last call, since earlier ones may carry the card that still nudges.
  await waitFor(() => expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ nudge: false })));
});
