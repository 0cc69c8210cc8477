/*
 * Checks the rules for sign-in links as pure functions: which addresses count, how parameters are
 * read, and where each kind of link leads. The last table runs parsing and routing together, so a
 * row fixes both the kind and the route.
 */
import { decideLinkRoute, isAuthCallback, linkParams, parseAuthLink } from './linkRules';

test.each([
  ['quipzy://auth-callback', true],
  [' QUIPZY:///Auth-Callback#a=1 ', true],
  ['/auth-callback?code=1', true],
  ['/auth-callback/', true],
  ['/auth-callbacks', false],
  ['quipzy://post/auth-callback', false],
  ['https://evil.test/auth-callback', false],
  ['', false],
  [null, false],
])('%s is a sign-in link: %s', (link, expected) => expect(isAuthCallback(link)).toBe(expected));

// The empty piece between `&&` is skipped and `b` without a sign gets an empty value. In `5+%` the
// lone percent sign makes decoding fail, so the plus stays as well.
test('parameters: the first of a name counts, and broken escapes stay as they came', () => {
  expect([...linkParams('/auth-callback?a=1+2%203&a=9&&b#a=8&c=5+%&d=x=y')]).toEqual([
    ['a', '1 2 3'],
    ['b', ''],
    ['c', '5+%'],
    ['d', 'x=y'],
  ]);
  // After the `#`, a question mark is plain text and starts no query.
  expect([...linkParams('/auth-callback#a=1?b=2')]).toEqual([['a', '1?b=2']]);
});

const USED = 'That link has expired or was already used.';

// An error wins over tokens in the same link, an access token without its refresh token counts for
// nothing, and a long description is cut to 200 characters.
test.each([
  ['?token_hash=h&type=recovery', 'token_hash', { to: 'set-password' }],
  ['?token_hash=h&type=magiclink', 'token_hash', { to: 'home' }],
  ['?token_hash=h&type=other', 'none', { to: 'invalid' }],
  ['#access_token=a&refresh_token=r', 'tokens', { to: 'home' }],
  ['#access_token=a&refresh_token=r&type=recovery', 'tokens', { to: 'set-password' }],
  ['?access_token=a', 'none', { to: 'invalid' }],
  ['?code=c&type=recovery', 'code', { to: 'ignore' }],
  ['?error_code=otp_expired&type=recovery', 'error', { to: 'expired', type: 'recovery', message: USED }],
  ['#access_token=a&refresh_token=r&error=server_error', 'error', { to: 'expired', type: null, message: 'That link did not work.' }],
  [`?error=x&error_description=${'n'.repeat(300)}`, 'error', { to: 'expired', type: null, message: 'n'.repeat(200) }],
])('the link with %s', (rest, kind, route) => {
  const link = parseAuthLink(`quipzy://auth-callback${rest}`);
  expect(link.kind).toBe(kind);
  expect(decideLinkRoute(link)).toEqual(route);
});
