/*
 * Runs the joined `Api` object against a fake `fetch`, so what is tested is the whole way from a
 * method call through path building and sending to the cleaned result. `beforeEach` stores a
 * signed-in session and puts the fake in place; a test then sets the next answer with `said`,
 * calls a method and checks the result, the request line in `asked` or the body in `sent`.
 * Expectations on addresses rely on `asked` being emptied before each test.
 */
import { useChatPrivacyStore } from '@/core/chat/chatPrivacy';
import { storage } from '@/platform/storage';
import { clearCache, isFreshCache, peekCache, seed } from '../cache/responseCache';
import { Api, avatarFor, postShareUrl } from './Api';
import { ApiError } from './ApiError';

let asked: string[];
/**
 * The last JSON body. It isn't reset between tests, so read it only after a request with a body in
 * the same test.
 */
let sent: unknown;
let answer: unknown;

/**
 * A `Response` goes out as it is, status included, and its body can be read only once, so set a
 * new one for each request. A plain value is wrapped anew each time.
 */
const said = (body: unknown) => {
  answer = body;
};

beforeEach(() => {
  asked = [];
  said({});
  // In seconds, which accessToken.ts multiplies by 1000. An hour ahead is well beyond the last
  // minute in which a token no longer counts as live.
  const expires_at = Math.floor(Date.now() / 1000) + 3600;
  const session = { access_token: 'a', refresh_token: 'r', token_type: 'bearer', expires_in: 3600, expires_at, user: { id: 'me' } };
  storage.setItem('sb-localhost-auth-token', JSON.stringify(session));
  globalThis.fetch = (async (url: string, init: RequestInit) => {
    // Scheme and host are cut off, so the expectations hold whatever server address is configured.
    asked.push(`${init.method ?? 'GET'} ${url.replace(/^https?:\/\/[^/]+/, '')}`);
    if (typeof init.body === 'string') sent = JSON.parse(init.body);
    return answer instanceof Response ? answer : Response.json(answer);
  }) as typeof fetch;
});

afterAll(clearCache);

test('every piece of a path arrives encoded, and none can climb', async () => {
  await Api.userFriends('asha k');
  await Api.reactors('a/b');
  await Api.dm('p', '2026-01-01T10:00');
  await Api.dm('p');
  expect(asked).toEqual([
    'GET /v1/users/asha%20k/friends',
    'GET /v1/posts/a%2Fb/reactions',
    'GET /v1/dm/p?before=2026-01-01T10%3A00',
    'GET /v1/dm/p',
  ]);
  // `encodeURIComponent` leaves dots alone, so `..` has to be refused instead of encoded. The
  // count of four below shows that neither call reached `fetch`.
  await expect(Api.deletePost('..')).rejects.toThrow();
  await expect(Api.blockUser('')).rejects.toThrow();
  expect(asked).toHaveLength(4);
});

test('reactions that the answer lacks are null, and kinds nobody knows are dropped', async () => {
  expect(await Api.react('p', 'love', true)).toEqual({ reactions: null, mine: null });
  expect(sent).toEqual({ type: 'love', on: true });
  // The text '2' is read as a number, the missing `save` becomes 0 and 'boo' is dropped.
  said({ reactions: { love: '2' }, mine: ['like', 'save', 'boo'] });
  expect(await Api.react('p', 'love', true)).toMatchObject({ reactions: { love: 2, save: 0 }, mine: ['like', 'save'] });
});

test('an answer without what was asked for is a failure', async () => {
  await expect(Api.me()).rejects.toEqual(expect.objectContaining({ status: 502, message: expect.stringContaining('hiccuped') }));
  said(Response.json({ error: 'This post is gone.', code: 'gone' }, { status: 410 }));
  const failure = await Api.postDetail('p').catch((error) => error);
  expect(failure).toBeInstanceOf(ApiError);
  expect(failure).toMatchObject({ status: 410, message: 'This post is gone.', code: 'gone' });
});

test('suggestions of the day', async () => {
  // The entry without an id is dropped, so `total` falls back to 1. 'OFF' isn't exactly 'off' and
  // therefore reads as 'on'.
  said({ suggestions: [{ id: 'm' }, { username: 'x' }], consent: 'OFF', roasts: { cap: null, left: -2 } });
  expect(await Api.suggestions()).toMatchObject({
    suggestions: [{ id: 'm', status: 'new' }],
    total: 1,
    revealAt: 5,
    consent: 'on',
    visible: true,
    roasts: { cap: 0, left: 0, used: 0 },
  });
});

test('a thread brings its privacy along', async () => {
  said({ privacy: { disappear: '24h' }, peer: { id: 'P' }, presence: { online: 1 }, messages: [{ id: 'm' }, 5] });
  const page = await Api.dm('P');
  expect(page).toMatchObject({ peer: { id: 'p' }, presence: { online: false, lastSeenAt: null }, canMessage: true });
  expect(page.messages).toHaveLength(1);
  // The thread was asked for as 'P', but its privacy is kept under the lower-case key.
  expect(useChatPrivacyStore.getState().byKey['dm:p']).toEqual({ disappear: '24h', screenshotProtect: false });
});

test('GIFs are searched for words and trend without', async () => {
  said({ configured: null, items: [{ url: 'https://x' }, {}] });
  expect((await Api.gifs('stickers', '  ')).items).toMatchObject([{ url: 'https://x', width: 200 }]);
  expect((await Api.gifs('gifs', ' chai tea ')).configured).toBe(true);
  expect(asked).toEqual(['GET /v1/gifs/trending?type=stickers', 'GET /v1/gifs/search?type=gifs&q=chai%20tea']);
});

test('a finished game ages what it changes, and only once the server has it', async () => {
  for (const key of ['engage:streak', 'league', 'gb:xox:week:all']) seed(key, { key });
  // The 409 must leave the cache alone, as no game was counted.
  said(Response.json({}, { status: 409 }));
  await expect(Api.gameComplete('xox', 1)).rejects.toThrow();
  expect(isFreshCache('league')).toBe(true);
  said({ award: '5', prevBest: null });
  expect(await Api.gameComplete('xox', 1, { score: 3 })).toEqual({ award: 5, xp: 0, streak: 0, questXp: 0, prevBest: null });
  expect(sent).toEqual({ gameId: 'xox', rounds: 1, score: 3 });
  expect(['engage:streak', 'league'].map(isFreshCache)).toEqual([false, false]);
  // An aged entry can still be peeked at, while the game's board is gone altogether.
  expect([peekCache('league'), peekCache('gb:xox:week:all')]).toEqual([{ key: 'league' }, undefined]);
  said({});
  expect(await Api.gameComplete('xox', 1)).not.toHaveProperty('prevBest');
  expect(asked).toContain('GET /v1/streak');
});

test('a voice note that is too long never leaves the phone', async () => {
  const note = (bytes: number) => ({ kind: 'audio' as const, contentType: 'audio/mp4', data: Buffer.alloc(bytes).toString('base64') });
  // One byte over: 1,398,103 characters without padding give 1,048,577 bytes. The second note
  // decodes to exactly the limit and passes.
  await expect(Api.uploadChatMedia(note(1_048_577))).rejects.toMatchObject({ status: 413, message: 'Voice note too large.' });
  expect(asked).toEqual([]);
  await Api.uploadChatMedia(note(1_048_576));
  expect(asked).toHaveLength(1);
});

test('shop answers', async () => {
  said({ drops: [{ status: 'paused' }] });
  expect((await Api.drops()).drops[0]).toMatchObject({ status: 'closed', title: 'Drop', max_entries_per_user: 100 });
  expect((await Api.product('p 1')).shareUrl).toMatch(/\/p\/p%201$/);
});

test('addresses', () => {
  expect(postShareUrl('p')).toMatch(/^https?:\/\/[^/]+\/post\/p$/);
  expect(avatarFor('asha k', '')).toMatch(/[?&]seed=asha%20k$/);
  expect(avatarFor('asha', 'https://x')).toBe('https://x');
});
