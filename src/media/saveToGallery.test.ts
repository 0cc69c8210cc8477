/*
 * Runs the saving of a post's media against a gallery and a file store kept in memory. The gallery
 * double records each permission question and each saved name, and the file double holds the files
 * that were downloaded and not yet deleted, so an empty set at the end proves the clean-up. The
 * gallery's records are reset before each test, while the file set has to be emptied by the code
 * under test.
 */
import type { Permission } from '@/platform/permission';

/**
 * The `mock` at the start of the name is needed: Jest lifts `jest.mock` above this line and lets a
 * factory use only outer variables named so.
 */
const mockGallery = { permission: { granted: true, canAskAgain: true } as Permission, asked: [] as string[], saved: [] as string[] };
jest.mock('@/platform/gallery', () => ({
  galleryPermission: async (kind: string) => (mockGallery.asked.push(`check ${kind}`), mockGallery.permission),
  askGallery: async (kind: string) => (mockGallery.asked.push(`ask ${kind}`), { granted: true, canAskAgain: true }),
  saveToPhoneGallery: async (_uri: string, name: string) => {
    // The id `../full` loses its dots and slash on the way, so the name that arrives is
    // `qz_full_0.png`, and this line refuses it.
    if (name.includes('full')) throw new Error('No room left');
    mockGallery.saved.push(name);
  },
}));
const mockFiles = new Set<string>();
jest.mock('@/platform/files', () => ({
  downloadFile: async (url: string) => (mockFiles.add(url), url),
  deleteFile: async (uri: string) => void mockFiles.delete(uri),
}));
/**
 * Required here, after the objects above exist; an import would be lifted over them.
 */
const { saveToGallery } = require('./saveToGallery') as typeof import('./saveToGallery');

const image = (url: string) => ({ type: 'image' as const, url });
const video = { type: 'video' as const, url: 'https://m.test/clip.webm' };
const host = 'https://m.test/';

beforeEach(() => {
  mockGallery.permission = { granted: true, canAskAgain: true };
  mockGallery.asked = [];
  mockGallery.saved = [];
});

// The names show how an extension is found: the query goes first, only the last part of the path
// counts, so `v1.2/photo` has none, and `tiffx` is cut to four characters.
test.each([
  ['every photo with its own extension', [image(`${host}a.jpeg?w=1.5`), image(`${host}b.webp`), image(`${host}c.tiffx`)], '3 photos saved', ['qz_p_0.jpeg', 'qz_p_1.webp', 'qz_p_2.tiff']],
  ['an address without an extension', [image(`${host}v1.2/photo`)], 'Photo saved to gallery', ['qz_p_0.jpg']],
  ['an address that would leave the folder', [image(`${host}x./../../evil`)], 'Photo saved to gallery', ['qz_p_0.jpg']],
  ['only the video of a mixed post', [image(`${host}a.png`), video], 'Video saved to gallery', ['qz_p_0.mp4']],
  ['nothing, and asks for nothing', [], 'Nothing to save', []],
])('saves %s', async (_, media, answer, names) => {
  await expect(saveToGallery({ id: 'p', media })).resolves.toBe(answer);
  expect(mockGallery.saved).toEqual(names);
  // The kind asked for is read back from the answer; an empty post must end before any question
  // about access.
  expect(mockGallery.asked).toEqual(names.length ? [`check ${answer.startsWith('Video') ? 'video' : 'photo'}`] : []);
  expect(mockFiles.size).toBe(0);
});

test('asks while it may, and says where access is given once it may not', async () => {
  mockGallery.permission = { granted: false, canAskAgain: true };
  await expect(saveToGallery({ id: 'p', media: [video] })).resolves.toBe('Video saved to gallery');
  mockGallery.permission = { granted: false, canAskAgain: false };
  await expect(saveToGallery({ id: 'p', media: [video] })).rejects.toThrow('Allow photo access in Settings to save');
  // The last save adds only a check: once asking is no longer possible, it fails without a second
  // question.
  expect(mockGallery.asked).toEqual(['check video', 'ask video', 'check video']);
});

test('two presses make one copy, and a refused file leaves nothing behind', async () => {
  const post = { id: '../full', media: [image(`${host}a.png`)] };
  const first = saveToGallery(post);
  // `toBe` wants the very same promise, so the second press must join the running save instead of
  // starting one with an equal answer.
  expect(saveToGallery(post)).toBe(first);
  await expect(first).rejects.toThrow('No room left');
  expect(mockFiles.size).toBe(0);
});
