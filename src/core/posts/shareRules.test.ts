/*
 * Covers a post on its way to friends: the check of the request body, the reading of the post from
 * a message, the line a chat shows and the order in which friends are offered. The limits stand
 * here as plain numbers, so a change to the shared ones fails these tests.
 */
import { orderShareTargets, parsePostShareBody, postShareLine, readPostShareMeta, type PostSendTarget } from './shareRules';

const id = (n: number) => `0000000A-0000-4000-8000-${String(n).padStart(12, '0')}`;
const ids = (count: number) => Array.from({ length: count }, (_, n) => id(n));

// The first row names only the sender, who is removed, so nobody is left. The second breaks two
// rules and shows that friends are checked before the note. Of the 12 ids in the fourth, 11 remain
// without the sender, one too many.
test.each([
  [{ to: [id(1)] }, 'Pick at least one friend.'],
  [{ to: 'x', note: 'x'.repeat(201) }, 'Pick at least one friend.'],
  [null, 'Pick at least one friend.'],
  [{ to: ids(12) }, 'Send to up to 10 friends at a time.'],
  [{ to: [id(2)], note: 'x'.repeat(201) }, 'Keep the message under 200 characters.'],
])('%j is refused', (body, error) => expect(parsePostShareBody(body, id(1).toLowerCase())).toEqual({ ok: false, error }));

test('friends count once, whatever their case, and the note is cleaned', () => {
  // The repeated id and the two values that are no ids leave exactly ten friends; the note has 205
  // characters, but 200 once trimmed.
  const body = { to: [...ids(10), id(3).toLowerCase(), 'asha', 7], note: `   ${'x'.repeat(200)}  ` };
  expect(parsePostShareBody(body, null)).toEqual({ ok: true, value: { to: ids(10).map((to) => to.toLowerCase()), note: 'x'.repeat(200) } });
  expect(parsePostShareBody({ to: [id(1)], note: 5 }, null)).toMatchObject({ value: { note: '' } });
});

test('the post of a message', () => {
  expect(readPostShareMeta({ post: { id: id(1), note: '  ' } })).toEqual({ id: id(1).toLowerCase(), note: null });
  expect([null, {}, { post: 'x' }, { post: { note: 'a' } }].map(readPostShareMeta)).toEqual([null, null, null, null]);
  expect([postShareLine('asha k🔥'), postShareLine(null)]).toEqual(['📝 Shared a post by @ashak', '📝 Shared a post by @roaster']);
});

test('the last chat comes first, then names', () => {
  const friend = (username: string, lastChatAt: string | null): PostSendTarget => ({ id: username, username, avatarUrl: null, verified: false, lastChatAt });
  // "never" is no date and ranks with null, behind every real time.
  const friends = [friend('zoya', null), friend('Ravi', '2026-01-01T00:00:00Z'), friend('Bina', 'never'), friend('asha', '2026-01-01T00:00:00Z'), friend('meera', '2026-01-02T00:00:00Z')];
  expect(orderShareTargets(friends).map(({ username }) => username)).toEqual(['meera', 'asha', 'Ravi', 'Bina', 'zoya']);
});
