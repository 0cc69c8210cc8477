/*
 * Exercises the way of a draft from picking and cropping to the finished post media, with the
 * platform modules and the network replaced by mocks. The modules under test are required after
 * the mocks are set up. The fake server answers with an address that contains the kind of upload,
 * so expectations can tell a picture's address from a video's. Sizes and lengths sit right at the
 * limits, where an off-by-one would show.
 */
import { coverTimeOf, type MediaDraft, needsTrim } from './mediaDraft';

jest.mock('@/platform/photos', () => ({ pickPhotos: jest.fn() }));
// Exactly the largest size that is allowed; one byte more is refused further down.
jest.mock('@/platform/files', () => ({ fileSize: jest.fn(async () => 12_582_912), readBase64: async () => 'film' }));
// Without Skia no mascot cover can be drawn, so a video whose frame fails has no cover at all.
jest.mock('@/platform/loadCanvas', () => ({ loadCanvas: async () => {}, getSkia: () => null }));
jest.mock('@/platform/video', () => ({ videoThumbnail: jest.fn() }));
jest.mock('@/platform/imageTools', () => ({ renderPicture: jest.fn(), thumbHash: jest.fn() }));
jest.mock('./postWithProgress', () => ({ postWithProgress: jest.fn() }));

const { pickPhotos } = jest.requireMock('@/platform/photos');
const { fileSize } = jest.requireMock('@/platform/files');
const { videoThumbnail } = jest.requireMock('@/platform/video');
const { renderPicture, thumbHash } = jest.requireMock('@/platform/imageTools');
const { postWithProgress } = jest.requireMock('./postWithProgress');

const { cropDraft } = require('../tray/cropDraft') as typeof import('../tray/cropDraft');
const { pickPostMedia } = require('./pickPostMedia') as typeof import('./pickPostMedia');
const { uploadDraft } = require('./uploadDraft') as typeof import('./uploadDraft');

const film = (changes: Partial<MediaDraft>): MediaDraft => ({ key: 'k', type: 'video', uri: 'film', progress: 0, state: 'queued', ...changes });

beforeEach(() => {
  // Reports the upload as complete before answering, so each request that is given a callback
  // leaves one progress value.
  postWithProgress.mockImplementation(async (_: string, body: { kind: string }, onProgress?: (part: number) => void) => {
    onProgress?.(1);
    return { url: `https://x/${body.kind}` };
  });
});

// The third case starts at 10 s and adds the usual 0.5 to give 10.5, and its trim makes the long
// film acceptable. A film of 600 ms uses its middle, 0.3. A chosen cover at 0 must count as
// chosen, not as missing.
test.each([
  [{ durationMs: 91_500 }, 0.5, false],
  [{ durationMs: 95_000 }, 0.5, true],
  [{ durationMs: 95_000, trimStartMs: 10_000, trimEndMs: 40_000 }, 10.5, false],
  [{ durationMs: 600 }, 0.3, false],
  [{ durationMs: 9000, coverAt: 0 }, 0, false],
  [{}, 0.5, false],
])('a video with %j has its cover at %d s; too long: %s', (changes, cover, tooLong) => {
  expect([coverTimeOf(film(changes)), needsTrim(film(changes))]).toEqual([cover, tooLong]);
});

// The last two cases share a border: 181500 ms passes the length check and goes on to fail on
// size, while 181501 ms already fails on length.
test.each([
  ['two things with a video', true, [{ type: 'video' }, { type: 'image' }], 'A post can have up to 10 photos or 1 video.'],
  ['a video among photos', false, [{ type: 'video' }], 'A post can have up to 10 photos or 1 video.'],
  ['a long film', true, [{ type: 'video', durationMs: 181_501 }], 'Videos can be up to 90 seconds. Pick a clip under 3 minutes and trim it.'],
  ['a heavy film', true, [{ type: 'video', durationMs: 181_500, fileSize: 12_582_913 }], 'That video is over 12 MB. Try a shorter clip.'],
])('the picker refuses %s', async (_, allowVideo, picked, reason) => {
  pickPhotos.mockResolvedValueOnce(picked);
  await expect(pickPostMedia(5, allowVideo)).rejects.toThrow(reason);
});

test('a video goes with its trim and without a cover when none can be made', async () => {
  videoThumbnail.mockRejectedValueOnce(new Error('no frame'));
  const seen: number[] = [];
  const draft = film({ durationMs: 95_000, trimStartMs: 0, trimEndMs: 5000, width: 4, height: 3 });
  const media = await uploadDraft(draft, (part) => seen.push(part));
  expect(media).toEqual({ type: 'video', url: 'https://x/video', width: 4, height: 3, durationMs: 95_000, trimStartMs: 0, trimEndMs: 5000 });
  // The single value is the video's own: 0.08 for the cover plus 0.92 times 1. The cover was never
  // sent, so it reported nothing.
  expect(seen).toEqual([1]);

  fileSize.mockResolvedValueOnce(12_582_913);
  await expect(uploadDraft(draft)).rejects.toThrow('over 12 MB');
  // The same length as above, but without a trim, so the size passes and the length is what
  // refuses it.
  await expect(uploadDraft(film({ durationMs: 95_000 }))).rejects.toThrow('Trim the video to 90 seconds or less.');
});

test('a photo is encoded until it fits, once for each size, and a failed thumbnail is no failure', async () => {
  const saves: string[] = [];
  renderPicture.mockImplementation(async (_: string, { resize }: { resize?: { width?: number } }) => {
    // Only the thumbnail asks for a width of 480, so this breaks the thumbnail and leaves the
    // photo itself alone.
    if (resize?.width === 480) throw new Error('no memory');
    const width = resize?.width ?? 4000;
    return {
      release: () => {},
      saveWithBase64: async (_format: string, quality: number) => {
        saves.push(`${width}@${quality}`);
        // Anything wider than 1280 comes out too large at every quality, about 1.57 million bytes
        // once decoded, which forces the step down to the smaller edge.
        return { base64: 'x'.repeat(width > 1280 ? 2_097_156 : 8), width, height: 900, uri: 'saved' };
      },
    };
  });
  // Nine characters, one below the shortest hash that is accepted, so the result has no
  // placeholder.
  thumbHash.mockResolvedValueOnce('too short');
  const photo: MediaDraft = { ...film({ width: 4000, height: 3000 }), type: 'image' };
  expect(await uploadDraft(photo)).toEqual({ type: 'image', url: 'https://x/image', width: 1280, height: 900 });
  expect(saves).toEqual(['1600@0.78', '1600@0.63', '1600@0.48', '1280@0.6']);
});

test('a crop starts from the whole photo, and the same shape again changes nothing', async () => {
  renderPicture.mockImplementation(async (uri: string, { crop }: { crop: { width: number; height: number } }) => ({
    release: () => {},
    save: async () => ({ uri: `${uri}-cut`, width: crop.width, height: crop.height }),
  }));
  const whole: MediaDraft = { ...film({ uri: 'photo', width: 4000, height: 3000 }), type: 'image' };
  const square = await cropDraft(whole, '1:1');
  expect(square).toMatchObject({ uri: 'photo-cut', width: 3000, height: 3000, crop: '1:1', state: 'queued' });
  expect(await cropDraft(square, '1:1')).toBe(square);
  // The width of 4000 proves that the crop started from the whole photo: from the square one it
  // could be 3000 at most.
  expect(await cropDraft(square, '16:9')).toMatchObject({ uri: 'photo-cut', width: 4000, height: 2250 });
  expect(await cropDraft(square, 'original')).toMatchObject({ uri: 'photo', width: 4000, height: 3000 });
});
