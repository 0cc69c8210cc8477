/*
 * Runs the draft store against a fake upload that each test answers or fails by hand. The drafts
 * are read through the real hook, and the toasts from their store, so the tests see what a page
 * would. The store lives in the module, which is why it is emptied before each test.
 */
import { renderHook } from '@testing-library/react-native';
import { runSignOutResets } from '@/core/session/signOutResets';
import { useToasts } from '@/ui/layers/toastStore';
import type { BuzzImagePayload } from './buzzPicture';

interface Upload {
  data: string;
  answer: (answer: object) => void;
  fail: (error: Error) => void;
}

/**
 * In the order of sending, so `uploads[1]` is the retry or the newer picture.
 */
const uploads: Upload[] = [];
jest.mock('@/compose/uploads/postWithProgress', () => ({
  postWithProgress: (_path: string, { data }: { data: string }, _progress: unknown, signal: AbortSignal) =>
    new Promise((answer, fail) => {
      // Rejects on abort as a request that is cut off would. Without it an upload that was
      // overtaken would never settle, and its test would hang.
      signal.addEventListener('abort', () => fail(new Error('cut off')));
      uploads.push({ data, answer, fail });
    }),
}));
jest.mock('@/platform/image', () => ({ prefetchImages: async () => true }));
const drafts = require('./pictureDrafts') as typeof import('./pictureDrafts');

const payload = (data: string): BuzzImagePayload => ({ data, thumb: '', previewUri: `file:${data}`, crop: { x: 0, y: 0, w: 1, h: 1, srcW: 1, srcH: 1 } });
const reload = jest.fn(async () => {});
const start = (data: string) => drafts.startBuzzImageUpload('chai', 'cover', payload(data), reload);
/**
 * Mounts the hook just long enough to read one value; call it again after each change.
 */
const draft = async () => {
  const { result, unmount } = await renderHook(() => drafts.useBuzzImageDraft('chai', 'cover'));
  await unmount();
  return result.current;
};
const said = () => useToasts.getState().list.map(({ text }) => text);

// The sign-out resets double as the way to clear drafts and running uploads between tests.
beforeEach(() => {
  runSignOutResets();
  uploads.length = 0;
  reload.mockClear();
  useToasts.setState({ list: [] });
});

test('a failed picture stays in view and is sent again as it was; the page is read anew before the preview goes', async () => {
  const first = start('one');
  uploads[0]!.fail(new Error('No luck.'));
  expect(await first).toBe(false);
  expect(await draft()).toMatchObject({ preview: 'file:one', status: 'error', error: 'No luck.' });

  // Holds the reload open until `shown` is called, so that the moment between approval and the
  // redrawn page can be looked at.
  let shown = () => {};
  reload.mockImplementationOnce(() => new Promise((resolve) => (shown = resolve)));
  drafts.retryBuzzImageUpload('chai', 'cover', reload);
  expect(uploads[1]!.data).toBe('one');
  uploads[1]!.answer({ status: 'approved' });
  // Lets the promises that are already settled run on, up to the reload that still waits.
  await new Promise(setImmediate);
  expect([(await draft()).preview, reload.mock.calls.length]).toEqual(['file:one', 1]);
  shown();
  await new Promise(setImmediate);
  expect([(await draft()).preview, said()]).toEqual([null, ['Cover updated']]);
});

test('a picture that is looked at first leaves the page as it is', async () => {
  const sent = start('one');
  uploads[0]!.answer({ status: 'pending' });
  // True means that the server has the picture, even though it is not approved yet.
  expect(await sent).toBe(true);
  expect([(await draft()).status, reload.mock.calls.length, said()]).toEqual(['idle', 0, [expect.stringMatching(/^Sent for review/)]]);
});

// The first upload rejects in each case, but it no longer counts for its slot, so neither an error
// nor a toast may come of it.
test.each([
  ['a newer picture', () => void start('two'), 'file:two'],
  ['its removal', () => drafts.discardBuzzImageDraft('chai', 'cover'), null],
  ['a sign-out', runSignOutResets, null],
])('%s calls an upload off', async (_, overtake, preview) => {
  const first = start('one');
  overtake();
  expect(await first).toBe(false);
  expect([await draft(), said()]).toMatchObject([{ preview, error: null }, []]);
});
