import { ApiError } from '@/core/rest/ApiError';
import { fmtDuration, quoteText } from './chatMediaText';

jest.mock('@/core/rest/Api', () => ({ Api: { uploadChatMedia: jest.fn(async () => ({ url: 'https://x/1', meta: {} })) } }));
jest.mock('@/platform/files', () => ({
  fileSize: jest.fn(),
  lastingUri: async (uri: string) => `lasting ${uri}`,
  readBase64: jest.fn(async () => 'bytes'),
}));
jest.mock('./uploads/compressImage', () => ({ compressImage: async () => ({ uri: 'small file', base64: 'small', mime: 'image/webp', width: 8, height: 6 }) }));
jest.mock('./uploads/measurePicture', () => ({ measurePicture: async () => ({ width: 80, height: 60 }) }));

const { uploadChatMedia } = jest.requireMock('@/core/rest/Api').Api;
const { readBase64 } = jest.requireMock('@/platform/files');

const { uploadKept, uploadReceivedContent, uploadVoiceNote } = require('./chatMedia') as typeof import('./chatMedia');

test.each([
  ['IMAGE/GIF', 1_572_864, 'gif', 'gif', 'bytes'],
  ['image/gif', 1_572_865, 'image', 'image', 'small'],
  ['image/webp', 300_000, 'gif', 'sticker', 'bytes'],
  ['image/png', 300_000, 'image', 'sticker', 'small'],
  ['image/png', 3_000_000, 'image', 'image', 'small'],
])('%s of %i bytes goes as %s and shows as %s', async (type, fileSize, kind, mediaType, data) => {
  expect(await uploadReceivedContent({ uri: 'f', type, fileSize })).toMatchObject({ mediaType });
  expect(uploadChatMedia).toHaveBeenLastCalledWith(expect.objectContaining({ kind, data }));
});

test.each([
  ['image/png', 3_000_000, 'lasting small file', { kind: 'image', contentType: 'image/webp', width: 8 }],
  ['image/gif', 9, 'lasting f', { kind: 'gif', contentType: 'image/gif', width: 80 }],
])('a picture (%s) that the line holds up stays on the phone, and can be uploaded from there', async (type, fileSize, mediaUrl, sent) => {
  uploadChatMedia.mockRejectedValueOnce(new ApiError(0, 'offline'));
  const kept = await uploadReceivedContent({ uri: 'f', type, fileSize });
  expect(kept.mediaUrl).toBe(mediaUrl);
  expect(await uploadKept(kept)).toEqual({ ...kept, mediaUrl: 'https://x/1' });
  expect(uploadChatMedia).toHaveBeenLastCalledWith(expect.objectContaining({ ...sent, data: 'bytes' }));
  uploadChatMedia.mockRejectedValueOnce(new ApiError(413, 'Too large'));
  await expect(uploadReceivedContent({ uri: 'f', type, fileSize })).rejects.toThrow('Too large');
});

test('what is no picture, and a voice note that is too long, never leave the phone', async () => {
  uploadChatMedia.mockClear();
  await expect(uploadReceivedContent({ uri: 'f', type: 'video/mp4' })).rejects.toThrow('Only images');
  readBase64.mockResolvedValueOnce('x'.repeat(1_398_104));
  await expect(uploadVoiceNote('f', 1000)).rejects.toMatchObject({ status: 413 });
  expect(uploadChatMedia).not.toHaveBeenCalled();
});

test('short texts', () => {
  expect([59_500, 61_000, -5, 3_725_000].map(fmtDuration)).toEqual(['1:00', '1:01', '0:00', '62:05']);
  expect(quoteText({ content: '  ', media_type: 'audio' })).toBe('🎤 Voice note');
  expect(quoteText({ content: null, media_type: 'poll' })).toBe('');
});
