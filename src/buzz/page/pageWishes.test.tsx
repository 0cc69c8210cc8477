import { act } from '@testing-library/react-native';
import { peekCache, seed } from '@/core/cache/responseCache';
import { BuzzApi } from '../BuzzApi';
import { buzzEntityKey } from '../buzzEntity';
import { type BuzzEntityPage, toEntityPage } from '../buzzEntityPage';
import { react, toggleFollow, withWishes } from './pageWishes';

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
  let refuse: (why: Error) => void = () => {};
  const hanging = () => new Promise<never>((_, reject) => (refuse = reject));
  jest.spyOn(BuzzApi, 'follow').mockImplementation(hanging);
  seed(KEY, pageWith(9, 2));
  toggleFollow(peekCache<BuzzEntityPage>(KEY)!);
  seed(KEY, withWishes(pageWith(12, 5)));
  expect(shown()).toEqual([true, 10, null, 5]);
  await act(async () => refuse(new Error('Offline')));
  expect(shown()).toEqual([false, 12, null, 5]);

  jest.spyOn(BuzzApi, 'react').mockImplementation(hanging);
  react(peekCache<BuzzEntityPage>(KEY)!, 'love');
  seed(KEY, withWishes(pageWith(12, 7)));
  expect(shown()).toEqual([false, 12, 'love', 8]);
  await act(async () => refuse(new Error('Offline')));
  expect(shown()).toEqual([false, 12, null, 7]);
});
