/*
 * Checks what the tray does when crops, trims, covers and uploads overlap. Uploading, cropping,
 * picking, toasts and haptics are mocked, while the tray and its store of drafts are the real
 * ones. An upload stays pending in `uploads` until a test answers it, so answers can come late or
 * in the wrong order. `trayWith` makes a tray with picked media, and `settle` lets the promises
 * run on before a check.
 */
import type { PostMedia } from '@/core/records/post';
import type { MediaDraft } from '../uploads/mediaDraft';

jest.mock('../uploads/uploadDraft', () => ({ uploadDraft: jest.fn(), uploadCover: jest.fn() }));
jest.mock('./cropDraft', () => ({ cropDraft: jest.fn() }));
jest.mock('../uploads/pickPostMedia', () => ({ pickPostMedia: jest.fn() }));
jest.mock('@/ui/layers/toast', () => ({ toast: { err: jest.fn() } }));
jest.mock('@/ui/touch/haptic', () => ({ haptic: { tick: jest.fn(), error: jest.fn() } }));

const { uploadDraft, uploadCover } = jest.requireMock('../uploads/uploadDraft');
const { cropDraft } = jest.requireMock('./cropDraft');
const { pickPostMedia } = jest.requireMock('../uploads/pickPostMedia');
const { toast } = jest.requireMock('@/ui/layers/toast');

/**
 * Required only after the mocks are registered, so the tray loads the mocked modules.
 */
const { createMediaTray } = require('./mediaTray') as typeof import('./mediaTray');

/**
 * `setImmediate` fires after the queue of promise callbacks is empty, so a chain of several awaits
 * gets through, not just one step.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));
/**
 * The key doubles as the uri, which lets a test tell by uri what was sent.
 */
const photo = (key: string): MediaDraft => ({ key, type: 'image', uri: key, progress: 0, state: 'queued' });
const film = (durationMs: number): MediaDraft => ({ ...photo('film'), type: 'video', durationMs });

/** Uploads stay open until the test answers them, in the order in which they began. */
let uploads: { draft: MediaDraft; progress: (part: number) => void; done: (result?: Partial<PostMedia>) => void; fail: (error: Error) => void }[];

// `clearAllMocks` forgets calls but keeps implementations. They are set again here because a test
// may swap one, as is done with `cropDraft` below.
beforeEach(() => {
  jest.clearAllMocks();
  uploads = [];
  uploadDraft.mockImplementation(
    (draft: MediaDraft, progress: (part: number) => void) =>
      new Promise((resolve, reject) => {
        // The url comes from the draft as it was when this upload began, so the final result shows
        // which upload won.
        uploads.push({ draft, progress, done: (result) => resolve({ type: draft.type, url: draft.uri, ...result }), fail: reject });
      }),
  );
  uploadCover.mockResolvedValue(undefined);
  cropDraft.mockImplementation(async (draft: MediaDraft, crop: string) => ({ ...draft, uri: `${draft.key}-${crop}`, crop }));
});

/**
 * Without arguments the picker returns nothing and the tray starts empty.
 */
async function trayWith(...picked: MediaDraft[]) {
  const tray = createMediaTray();
  pickPostMedia.mockResolvedValueOnce(picked);
  await tray.addMedia();
  return { tray, items: () => tray.uploads.store.getState().items };
}

test('a photo whose shape changes while it uploads is posted in its last shape', async () => {
  const { tray, items } = await trayWith(photo('a'));
  tray.choosePreset('1:1');
  tray.choosePreset('4:5');
  expect(tray.isBusy()).toBe(true);
  await settle();
  // The crop to 1:1 was overtaken before it ended, so nothing was sent for it; `a` went out at
  // once in its original shape.
  expect(uploads.map(({ draft }) => draft.uri)).toEqual(['a', 'a-4:5']);
  uploads[1]!.done();
  await settle();
  // The oldest upload answers last, and neither its progress nor its result may touch the finished
  // draft.
  uploads[0]!.progress(0.3);
  uploads[0]!.done();
  await settle();
  expect(items()).toMatchObject([{ state: 'done', progress: 1, result: { url: 'a-4:5' } }]);
  expect(tray.isBusy()).toBe(false);
});

test('a photo whose crop is taken back before it was made is uploaded as it is', async () => {
  const { tray, items } = await trayWith();
  tray.choosePreset('1:1');
  // Returns the very same draft for the original shape, as the real function does for a photo
  // without a crop. The tray then has only the `queued` state to tell that it was never sent.
  cropDraft.mockImplementation(async (draft: MediaDraft, crop: string) => (crop === 'original' ? draft : { ...draft, uri: crop, crop }));
  tray.addPasted({ uri: 'whole', width: 3, height: 4 });
  tray.choosePreset('original');
  await settle();
  expect(uploads.map(({ draft }) => draft.uri)).toEqual(['whole']);
  uploads[0]!.done();
  await settle();
  expect([items()[0]!.state, tray.isBusy()]).toEqual(['done', false]);
});

test('an upload with an old trim never replaces the one with the new', async () => {
  const { tray, items } = await trayWith(film(60_000));
  // A picked video waits for its editor to close.
  expect(uploads).toEqual([]);
  tray.finishEdit({ trim: { startMs: 0, endMs: 9000 }, coverAt: 1 });
  tray.edit('film');
  tray.finishEdit({ trim: { startMs: 5000, endMs: 9000 }, coverAt: 6 });
  // The newer upload answers first, so the older one has its chance to overwrite it.
  uploads[1]!.done({ trimStartMs: 5000 });
  await settle();
  uploads[0]!.done({ trimStartMs: 0 });
  await settle();
  expect(items()[0]!.result).toMatchObject({ trimStartMs: 5000 });
});

test('an uploaded video takes a new trim without another upload, and waits for its new cover', async () => {
  const { tray, items } = await trayWith(film(60_000));
  tray.finishEdit({ coverAt: 1 });
  uploads[0]!.done({ thumb: 'old' });
  await settle();

  tray.edit('film');
  tray.finishEdit({ trim: { startMs: 0, endMs: 9000 }, coverAt: 1 });
  // The cover time is still 1, but the start went from undefined to 0, which is enough to ask for
  // a new cover.
  expect(uploadCover).toHaveBeenCalledTimes(1); // It now starts with its clip.
  tray.edit('film');
  uploadCover.mockResolvedValueOnce('new');
  tray.finishEdit({ trim: { startMs: 0, endMs: 8000 }, coverAt: 3 });
  // The draft is still `done`; what keeps the tray busy is the cover being made.
  expect(tray.isBusy()).toBe(true);
  await settle();
  expect(items()[0]!.result).toMatchObject({ trimEndMs: 8000, thumb: 'new' });
  expect([uploads.length, tray.isBusy()]).toEqual([1, false]);
});

// Cancelling drops a fresh video that is too long and uploads one within the limit, so both counts
// are equal in either case.
test.each([
  [95_000, 0],
  [80_000, 1],
])('a video of %i ms whose editor is cancelled stays: %i', async (durationMs, left) => {
  const { tray, items } = await trayWith(film(durationMs));
  tray.finishEdit();
  expect([items().length, uploads.length]).toEqual([left, left]);
});

test('room for ten photos or one video', async () => {
  const { tray } = await trayWith(...Array.from({ length: 9 }, (_, i) => photo(`p${i}`)));
  pickPostMedia.mockResolvedValueOnce([photo('last')]);
  await tray.addMedia();
  // Nine photos leave room for one, and the second argument is false because the tray is not
  // empty.
  expect(pickPostMedia).toHaveBeenLastCalledWith(1, false);
  tray.addPasted({ uri: 'x', width: 1, height: 1 });
  expect(toast.err).toHaveBeenLastCalledWith('Up to 10 photos per post.');

  // Needs a tray of its own, as the first is full of photos.
  const { tray: other } = await trayWith(film(1000));
  await other.addMedia();
  expect(toast.err).toHaveBeenLastCalledWith('A post can have 1 video. Remove it to add photos.', '🖼️');
});

test('a failed upload says why and can be sent again; a removed one is forgotten', async () => {
  const { tray, items } = await trayWith(photo('a'), photo('b'));
  uploads[0]!.fail(new Error('You look offline.'));
  tray.remove('b');
  // The draft is already gone, so its late failure must not bring it back.
  uploads[1]!.fail(new Error('Late'));
  await settle();
  expect(items()).toMatchObject([{ key: 'a', state: 'error', error: 'You look offline.' }]);
  tray.retry('a');
  // Index 2, since the retry begins a third upload after those of `a` and `b`.
  uploads[2]!.done();
  await settle();
  expect(items()[0]).toMatchObject({ state: 'done', error: undefined });
});
