/*
 * Checks where a shared card goes: to friends by direct message, to the feed, and nowhere once the
 * session has changed. Uploads and the API are mocked, while the response cache and the session
 * epoch are the real modules, so staleness and sign-in changes are tested through them.
 */
import type { CardShot } from './cardShot';

jest.mock('@/core/rest/Api', () => ({
  Api: { uploadChatMedia: jest.fn(async () => ({ url: 'https://x/1', meta: {} })), sendDm: jest.fn(), createPost: jest.fn(async (post) => post) },
}));
jest.mock('@/compose/uploads/compressImage', () => ({ compressImage: async () => ({ base64: 'bytes', mime: 'image/webp', width: 1080, height: 1350 }) }));
jest.mock('@/compose/uploads/uploadDraft', () => ({ uploadDraft: jest.fn(async () => ({ type: 'image', url: 'https://x/2' })) }));

const { sendDm, createPost, uploadChatMedia } = jest.requireMock('@/core/rest/Api').Api;
const { uploadDraft } = jest.requireMock('@/compose/uploads/uploadDraft');

const { postToFeed, sendToFriends, uploadForChat } = require('./sendShot') as typeof import('./sendShot');
const { isFreshCache, seed } = require('@/core/cache/responseCache') as typeof import('@/core/cache/responseCache');
const { nextSessionEpoch } = require('@/core/session/epoch') as typeof import('@/core/session/epoch');

const shot: CardShot = { uri: 'file://a.png', w: 1080, h: 1350, mime: 'image/png' };

test('a card reaches the friends that can be reached', async () => {
  // One of the three sends fails, and the count has to be 2 rather than the whole call rejecting.
  sendDm.mockImplementation(async (id: string) => {
    if (id === 'blocked') throw new Error('No');
  });
  const body = await uploadForChat(shot, 'Beat this', 'Champion');
  expect(body).toMatchObject({ mediaUrl: 'https://x/1', mediaType: 'image', meta: { card: 'result', title: 'Champion', height: 1350 } });
  expect(await sendToFriends(['a', 'blocked', 'b'], body)).toBe(2);
});

test('the feed is asked anew once a card is on it', async () => {
  // The entry has to go stale through the post, so it is seeded first.
  seed('feed:for_you', []);
  await postToFeed(shot, 'home', 'Beat this');
  expect(isFreshCache('feed:for_you')).toBe(false);
});

test('a card is posted and sent by whoever shared it, not by the next one to sign in', async () => {
  expect(await postToFeed(shot, 'home', 'Beat this')).toMatchObject({ communityId: 'home', media: [{ url: 'https://x/2' }] });
  // The post just made would otherwise count against the check below.
  createPost.mockClear();
  // The session changes while the upload is under way, so the 401 has to come before createPost is
  // called.
  uploadDraft.mockImplementationOnce(async () => nextSessionEpoch());
  await expect(postToFeed(shot, 'home', 'Beat this')).rejects.toMatchObject({ status: 401 });
  expect(createPost).not.toHaveBeenCalled();
  uploadChatMedia.mockImplementationOnce(async () => {
    nextSessionEpoch();
    return { url: 'https://x/3' };
  });
  await expect(uploadForChat(shot, 'Beat this')).rejects.toMatchObject({ status: 401 });
});
