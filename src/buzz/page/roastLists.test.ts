/*
 * Answers requests by hand and out of order, to check how a roast list starts over, drops a stale
 * page and merges newer posts. Requests are numbered in the order they were made.
 */
import { toPosts } from '@/core/records/post';
import { BuzzApi } from '../BuzzApi';
import { createRoastLists } from './roastLists';

test('pulling a list down begins it anew, though a later page is still on its way; what is new later comes before it', async () => {
  const answers: ((ids: string[]) => void)[] = [];
  jest.spyOn(BuzzApi, 'entityPosts').mockImplementation(
    () => new Promise((resolve) => answers.push((ids) => resolve({ posts: toPosts(ids.map((id) => ({ id }))), next: ids.at(-1)!, pending: false }))),
  );
  const { store, first, more, renew } = createRoastLists('samosa');
  // The second call finds the first page loading and sends nothing, so the next request is number
  // 1.
  const opened = [first('latest'), first('latest')];
  answers[0]!(['b', 'a']);
  await Promise.all(opened);
  const both = [more('latest'), first('latest')];
  answers[2]!(['c', 'b']);
  // Arrives after the newer turn has filled the list, so it is dropped.
  answers[1]!(['old']);
  await Promise.all(both);
  expect(store.getState().latest).toMatchObject({ posts: [{ id: 'c' }, { id: 'b' }], next: 'b', loading: false });

  const shownAgain = renew('latest');
  // 'c' is in both, so 'b' stays behind it with the old cursor.
  answers[3]!(['d', 'c']);
  await shownAgain;
  expect(store.getState().latest).toMatchObject({ posts: [{ id: 'd' }, { id: 'c' }, { id: 'b' }], next: 'b' });

  const muchLater = renew('latest');
  // Nothing overlaps: older posts go, as some may be missing between.
  answers[4]!(['z', 'y']);
  await muchLater;
  expect(store.getState().latest).toMatchObject({ posts: [{ id: 'z' }, { id: 'y' }], next: 'y' });
});
