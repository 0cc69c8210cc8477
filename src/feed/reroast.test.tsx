/*
 * Tests reroasting on a live post while the test itself decides when and how the server answers.
 * Each mocked call lands in `requests` with its own `done` and `fail`, so the post can be looked
 * at while a request is still open.
 */
import { clearPosts, getPost, seedPost } from '@/core/posts/livePosts';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { useToasts } from '@/ui/layers/toastStore';
import { openReroastSheet, setReroast } from './reroast';

const requests: { on: boolean; done: (count: number) => void; fail: (why: string) => void }[] = [];
jest.spyOn(Api, 'reroast').mockImplementation(
  (_id, on) =>
    new Promise((resolve, reject) =>
      requests.push({
        on,
        done: (reroast_count) => resolve({ reroasted: on, reroast_count }),
        fail: (why) => reject(new Error(why)),
      }),
    ),
);
const settled = () => new Promise(process.nextTick);
const shown = () => [getPost('p')!.reroasted, getPost('p')!.reroast_count];
const toasts = () => useToasts.getState().list.map(({ text }) => text);

beforeEach(() => {
  clearPosts();
  useToasts.setState({ list: [] });
  requests.length = 0;
  seedPost(toPost({ id: 'p', reroast_count: 4 }));
});

test('shows at once, survives a refresh and takes the count of the server', async () => {
  setReroast('p', true);
  setReroast('p', true);
  seedPost(toPost({ id: 'p', reroast_count: 6 }));
  // The second call finds the post reroasted already and sends nothing. The refresh brings 6, and
  // the open change is laid over it again: 7.
  expect([requests.length, shown()]).toEqual([1, [true, 7]]);
  requests[0]!.done(8);
  await settled();
  expect([shown(), toasts()]).toEqual([[true, 8], ['Reroasted to your friends']]);
});

test('an undo shows at once and waits for the first request; when it fails, the reroast stands', async () => {
  setReroast('p', true);
  setReroast('p', false);
  expect([requests.length, shown()]).toEqual([1, [false, 4]]);
  requests[0]!.done(5);
  await settled();
  // The undo goes out only after the first answer. The 5 from that answer is not shown, nor a
  // toast for a reroast no longer wanted.
  expect([requests.map(({ on }) => on), shown(), toasts()]).toEqual([[true, false], [false, 4], []]);
  requests[1]!.fail('Slow down a little.');
  await settled();
  // Falls back to the last state the server confirmed, 5, and not to the 4 from before.
  expect([shown(), toasts()]).toEqual([[true, 5], ['Slow down a little.']]);
});

test('a post under review waits', () => {
  openReroastSheet(toPost({ id: 'p', status: 'pending_review' }), 'me');
  expect(toasts()).toEqual(['You can reroast it once it is live']);
});
