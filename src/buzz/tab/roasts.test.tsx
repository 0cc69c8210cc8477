/*
 * Checks how roasts are counted, how they are read out, and that they vanish once their author is
 * blocked. The last test takes two raw posts through the hook, the card of the day, a page row and
 * the memes tab, with a seeded cache in the place of server answers.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { makeMutable } from 'react-native-reanimated';
import { seed } from '@/core/cache/responseCache';
import { setGone } from '@/feed/controls/feedControls';
import { onPhone } from '@/ui/onPhone';
import { toMemes } from '../adda/addaRecords';
import { toRoastItems } from '../buzzEntityPage';
import { FriendsRoastedRail } from './FriendsRoastedRail';
import { PageRow } from '../page/PageRow';
import { MemesTab } from '../page/tabs/MemesTab';
import { heatOf, RoastOfDayCard } from './RoastOfDayCard';
import { useRoasts } from './useRoasts';

// The 1300 shows that texts are added as numbers: joined as they come, 900 and '400' would give
// '900400'.
test('heat adds up what the server counts, also as texts', () => {
  expect([heatOf({}), heatOf({ haha: 900, fire: '400' }), heatOf({ haha: 2, fire: 'many' })]).toEqual([0, 1300, 2]);
});

test('friends are announced with what they roasted', async () => {
  const dosa = { id: 'd', slug: 'dosa', name: 'Masala Dosa', type: 'food' };
  const photo = [{ type: 'image', url: 'https://quipzy.test/a.webp' }];
  // One raw for each wording: a photo without words, a text whose blank line becomes a space, and
  // a roast with neither words nor a page.
  const items = toRoastItems([
    { id: '1', username: 'asha', media: photo, buzz: dosa },
    { id: '2', username: 'noel', content: 'Crisp\n\noutside', buzz: dosa },
    { id: '3', username: 'ravi' },
  ]);
  await render(
    <GestureHandlerRootView>
      <FriendsRoastedRail items={items} />
    </GestureHandlerRootView>,
  );
  for (const label of ['asha roasted Masala Dosa: Photo roast', 'noel roasted Masala Dosa: Crisp outside', 'ravi roasted something: Roast']) {
    expect(screen.getByLabelText(label)).toBeTruthy();
  }
});

test('whoever was blocked leaves the roasts and memes that had loaded', async () => {
  const raws = [{ id: '1', user_id: 'noel', username: 'noel', content: 'Wet samosa' }, { id: '2', user_id: 'asha', username: 'asha', content: 'Dry samosa' }];
  const items = toRoastItems(raws);
  // The key must be the one `useRoasts` loads under, or the hook wouldn't find these lists.
  seed('buzz:roasts', { friends: items, feed: [], next: null });
  const { result } = await renderHook(useRoasts);
  // Blocked only after the hook has its data, so a list that is already loaded has to drop the
  // roast.
  await act(() => setGone('noel', true));
  expect(result.current.friends.map(({ post }) => post.id)).toEqual(['2']);
  await onPhone(<RoastOfDayCard r={items[0]!} />);
  expect(screen.queryByText('ROAST OF THE DAY')).toBeNull();

  const take = { k: 'take', id: 't:1', p: items[0]!.post, vote: { up: 3, down: 1, my_vote: 0 } } as const;
  await onPhone(<PageRow row={take} />);
  // Looks for a label that ends in "up", as that of an upvote would; none means the row isn't
  // drawn.
  expect(screen.queryByLabelText(/up$/)).toBeNull();

  seed('buzz:memes:samosa', { items: toMemes(raws), next: null });
  const frame = { y: makeMutable(0), spacer: 0, bottom: 0, refreshing: false, onRefresh: () => {} };
  await onPhone(<MemesTab page={{ entity: { slug: 'samosa' } } as never} frame={frame} onTab={() => {}} onChanged={() => {}} />);
  // The second text proves that the tab did render, so the first is missing for the block alone.
  expect([screen.queryByText('Wet samosa'), !!screen.queryByText('Dry samosa')]).toEqual([null, true]);
});
