/*
 * Checks that a follow or a reaction still under way survives a fresh copy of the page, and that
 * lists and the page's own screen agree on who is followed. Both tests work on one cache entry,
 * seeded with pages built by pageWith and read back through shown. BuzzApi is mocked, so each test
 * decides when and how the server answers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { peekCache, seed } from '@/core/cache/responseCache';
import { TopicRow } from '../board/TopicRow';
import { BuzzApi } from '../BuzzApi';
import { buzzEntityKey } from '../buzzEntity';
import { type BuzzEntityPage, toEntityPage } from '../buzzEntityPage';
import { toCard } from '../buzzRecords';
import { toggleFollow } from '../follows';
import { react, withWishes } from './pageWishes';

const KEY = buzzEntityKey('samosa');
const pageWith = (followers: number, love = 0) =>
  toEntityPage({
    entity: { id: '1', slug: 'samosa', name: 'Samosa', type: 'food' },
    pulse: { followers },
    verdict: { opinions: [{ reaction: 'love', count: love }] },
  });
const shown = () => {
  const { me, pulse, verdict } = peekCache<BuzzEntityPage>(KEY)!;
  return [me.following, pulse.followers, me.reaction, verdict.total];
};

test('a page that loads while a wish is on its way shows the wish, and what the server said if it fails', async () => {
  // Each hanging call puts its own reject here, so refuse always fails the latest request.
  let refuse: (why: Error) => void = () => {};
  const hanging = () => new Promise<never>((_, reject) => (refuse = reject));
  jest.spyOn(BuzzApi, 'follow').mockImplementation(hanging);
  seed(KEY, pageWith(9, 2));
  toggleFollow('samosa', { following: false, followers: 9 });
  seed(KEY, withWishes(pageWith(12, 5)));
  // The wish made at 9 followers shows 10, even though the fresh page says 12. Love is no part of
  // that wish and moves to 5.
  expect(shown()).toEqual([true, 10, null, 5]);
  await act(async () => refuse(new Error('Offline')));
  // The failure falls back to the 12 of the fresh page, not to the 9 from before the tap.
  expect(shown()).toEqual([false, 12, null, 5]);

  jest.spyOn(BuzzApi, 'react').mockImplementation(hanging);
  react(peekCache<BuzzEntityPage>(KEY)!, 'love');
  seed(KEY, withWishes(pageWith(12, 7)));
  // The fresh count of 7 plus the user's own pending love makes 8.
  expect(shown()).toEqual([false, 12, 'love', 8]);
  await act(async () => refuse(new Error('Offline')));
  expect(shown()).toEqual([false, 12, null, 7]);
});

test('a page followed in a list is followed on its own screen, and the other way round', async () => {
  jest.spyOn(BuzzApi, 'follow').mockImplementation(async (_slug, following) => ({ following, followers: following ? 13 : 12 }));
  seed(KEY, withWishes(pageWith(12)));
  const e = toCard({ id: '1', slug: 'samosa', name: 'Samosa', type: 'food', followers: 12 });
  await render(
    <GestureHandlerRootView>
      <TopicRow e={e} position={0} onOpen={jest.fn()} />
    </GestureHandlerRootView>,
  );
  await fireEvent.press(screen.getByLabelText('Follow Samosa'));
  expect(shown()).toEqual([true, 13, null, 0]);
  await act(async () => toggleFollow('samosa', { following: true, followers: 13 }));
  expect(screen.getByLabelText('Follow Samosa')).toBeTruthy();
  // The result is not seeded, so the row can learn of the follow only from the withWishes call
  // itself.
  await act(async () => void withWishes({ ...pageWith(13), me: { ...pageWith(13).me, following: true } }));
  expect(screen.getByLabelText('Following Samosa. Tap to unfollow')).toBeTruthy();
});
