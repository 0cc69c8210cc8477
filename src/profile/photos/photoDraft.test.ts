/*
 * Tests the photo draft against a server played by hand. Each post is put into `uploads` and stays
 * open until the test answers, fails or aborts it, while patches to the user's own profile gather
 * in `committed`. The tests follow a retry, a removal that overtakes an upload, and sign-outs
 * before and after a change has been sent.
 */
import { runSignOutResets } from '@/core/session/signOutResets';
import { nextSessionEpoch } from '@/core/session/epoch';
import { useToasts } from '@/ui/layers/toastStore';

interface Upload {
  data: string;
  answer: (url: string) => void;
  fail: (message: string) => void;
  progress: (fraction: number) => void;
  aborted: boolean;
}

const uploads: Upload[] = [];
jest.mock('@/compose/uploads/postWithProgress', () => ({
  postWithProgress: (_path: string, body: { data: string }, progress: Upload['progress'], signal: AbortSignal) =>
    new Promise((resolve, reject) => {
      const fail = (message: string) => reject(new Error(message));
      const upload: Upload = { data: body.data, answer: (url) => resolve({ url }), fail, progress, aborted: false };
      // An aborted post has to reject, as the draft's line waits for it: left open, it would hold
      // up the changes behind it.
      signal.addEventListener('abort', () => {
        upload.aborted = true;
        fail('cut off');
      });
      uploads.push(upload);
    }),
}));
const committed: unknown[] = [];
jest.mock('@/core/session/SessionProvider', () => ({ commitOwnMedia: (patch: unknown) => committed.push(patch) }));
jest.mock('@/platform/image', () => ({ prefetchImages: async () => true }));
jest.useFakeTimers();
/**
 * Required rather than imported, because a static import would load the module before the arrays
 * and the fake timers above are set up.
 */
const { createPhotoDraft } = require('./photoDraft') as typeof import('./photoDraft');

const picture = createPhotoDraft<{ data: string; previewUri: string }>({
  path: '/v1/me/avatar',
  field: 'avatar_url',
  smallWidth: 128,
  body: ({ data }) => ({ data }),
  saved: { text: 'Saved' },
});
const draft = () => picture.useDraft.getState();
const payload = (data: string) => ({ data, previewUri: `file:${data}` });
const address = (name: string) => `https://q.test/media/avatar/${'a'.repeat(36)}/${name.repeat(24)}`;
/**
 * Lets waiting promises run, so that a change whose turn has come reaches its `send`. Five ms stay
 * far below the 2500 that the draft grants for prefetching.
 */
const settled = () => jest.advanceTimersByTimeAsync(5);
const said = () => useToasts.getState().list.map(({ text }) => text);
const reload = async () => {};

beforeEach(() => {
  // Also gives the draft a fresh line, so an upload left open by one test can't block the next.
  runSignOutResets();
  // Emptied in place, since the mocks push into these same arrays.
  uploads.length = committed.length = 0;
  useToasts.setState({ list: [] });
});

test('a failed upload keeps its bytes for another try', async () => {
  const first = picture.upload(payload('one'), reload);
  await settled();
  uploads[0]!.progress(0.4);
  expect(draft()).toMatchObject({ preview: 'file:one', status: 'uploading', progress: 0.4 });
  uploads[0]!.fail('No luck.');
  expect(await first).toBe(false);
  expect(draft()).toMatchObject({ status: 'error', error: 'No luck.', payload: payload('one') });

  picture.retry(reload);
  await settled();
  expect(uploads[1]!.data).toBe('one');
  uploads[1]!.answer(address('b'));
  await settled();
  expect(committed).toEqual([{ avatar_url: address('b') }]);
  expect(draft()).toMatchObject({ preview: null, status: 'idle', payload: null });
  expect(draft().doneAt).toBeGreaterThan(0);
  expect(said()).toEqual(['Saved']);
});

const removal = (send: () => Promise<null>) => ({ shown: { removed: true }, send, done: () => {}, failed: 'No.' });

// 0.98 is exactly the share from which the draft counts an upload as sent and no longer aborts it;
// at 0.5 it still does.
test.each([
  ['is called off while it is on its way', 0.5, true],
  ['is overruled once the server has it', 0.98, false],
])('an upload that a removal overtakes %s', async (_, sent, aborted) => {
  const upload = picture.upload(payload('one'), reload);
  await settled();
  uploads[0]!.progress(sent);
  const remove = jest.fn(async () => null);
  const removed = picture.change(removal(remove), reload);
  expect(draft()).toMatchObject({ removed: true, preview: null, status: 'idle' });
  await settled();
  // After the abort the line is free and the removal has gone out. Otherwise it still waits behind
  // the open upload, hence no call yet.
  expect([uploads[0]!.aborted, remove.mock.calls.length]).toEqual([aborted, aborted ? 1 : 0]);
  // Does nothing to the aborted post, which has already rejected. In the other case it frees the
  // line, and the upload's address is dropped because the removal is newer.
  uploads[0]!.answer(address('c'));
  await removed;
  expect(await upload).toBe(false);
  expect(remove).toHaveBeenCalledTimes(1);
  expect(committed).toEqual([{ avatar_url: null }]);
  expect([draft().removed, said()]).toEqual([false, []]);
});

test('whoever signs out takes uploads and waiting changes along', async () => {
  const upload = picture.upload(payload('one'), reload);
  await settled();
  uploads[0]!.progress(0.98);
  const remove = jest.fn(async () => null);
  const removed = picture.change(removal(remove), reload);
  nextSessionEpoch();
  // A sign-out aborts even at 0.98, unlike a newer change. The removal then finds another session
  // when its turn comes and isn't sent.
  runSignOutResets();
  expect(draft()).toMatchObject({ removed: false, preview: null, payload: null, doneAt: 0 });
  await Promise.all([upload, removed]);
  expect([uploads[0]!.aborted, remove.mock.calls.length, committed, said()]).toEqual([true, 0, [], []]);
});

test('an answer that comes after a sign-out leaves the next user their picture', async () => {
  let answer: (gone: null) => void;
  const removed = picture.change(removal(() => new Promise((resolve) => (answer = resolve))), reload);
  await settled();
  nextSessionEpoch();
  runSignOutResets();
  // The removal went out before the sign-out, so it is the session check after the answer that
  // keeps it from being committed.
  answer!(null);
  await removed;
  expect([committed, said()]).toEqual([[], []]);
});
