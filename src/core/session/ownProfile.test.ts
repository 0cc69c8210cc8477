/*
 * Checks the plain rules behind the own profile and the start of a session: picture addresses,
 * patches, joining, passwords and the boot plan. The functions are called directly with small
 * values, so no storage, network or clock takes part. Some cases compare by identity and not by
 * content, because callers take the same reference to mean that nothing changed.
 */
import type { OwnProfile } from '@/core/records/profile';
import type { User } from '@/platform/authClient';
import { decideBoot, onSessionResolved, syncBootPlan, waitScreen } from './bootRules';
import { needsPasswordSetup } from './googleSignup';
import { computeNeedsOnboarding, displayedImage, headerCoverUrl, ownProfilePatch, versionedMediaUrl } from './ownProfile';

/**
 * 36 characters from hex digits and dashes (4 × 9), then 24 hex digits (2 × 12) and a size: the
 * shape that versionedMediaUrl hands back untouched.
 */
const avatar = `https://x.in/media/avatar/${'a1-b'.repeat(9)}/${'0f'.repeat(12)}/256`;

// An old `v` goes wherever it stands: `?v=1&w=2` keeps its `?` and becomes `?w=2`, then gains
// `&v=5`. `rev` is a different parameter and stays, and the fragment remains last.
test.each([
  ['/a.png', '/a.png?v=5'],
  ['/a.png?v=1&w=2', '/a.png?w=2&v=5'],
  ['/a.png?w=2&v=1', '/a.png?w=2&v=5'],
  ['/a.png?v=1', '/a.png?v=5'],
  ['/a.png?rev=1#top', '/a.png?rev=1&v=5#top'],
  [avatar, avatar],
])('version 5 of %s is %s', (url, versioned) => {
  expect(versionedMediaUrl(url, 5)).toBe(versioned);
});

test('a new picture reaches the own profile alone, and changes nothing that is the same', () => {
  const mine = { id: 'u1', username: 'Asha', avatar_url: 'old' };
  // The id matches although the name does not; a field present as undefined is stored as null.
  expect(ownProfilePatch(mine, 'x', 'u1', { avatar_url: undefined })).toEqual({ ...mine, avatar_url: null });
  expect(ownProfilePatch({ ...mine, id: 'other' }, 'asha', null, { cover_url: 'c' })).toMatchObject({ cover_url: 'c' });
  // toBe demands the very same value back for strangers, arrays, null, strings and objects without
  // an owner.
  for (const other of [{ id: 'u2', username: 'ravi' }, [mine], null, 'u1', { avatar_url: 'old' }]) {
    expect(ownProfilePatch(other, null, 'u1', { avatar_url: 'new' })).toBe(other);
  }
  expect(ownProfilePatch(mine, 'asha', 'u1', { avatar_url: 'old' })).toBe(mine);
});

// One truthy taste is enough, so [0, 3] passes while [0, 0] and two empty strings count as none.
test.each([
  ['asha', [0, 3], false],
  ['asha', [0, 0], true],
  ['asha', ['', ''], true],
  ['roaster_12', [3], true],
])('%s with the tastes %j must finish joining: %s', (username, meme_vibe, needs) => {
  expect(computeNeedsOnboarding({ username, meme_vibe } as unknown as OwnProfile)).toBe(needs);
});

test('a picture that uploads shows at once, a failed one gives way', () => {
  expect(displayedImage('old', { preview: 'new' })).toBe('new');
  expect(displayedImage('old', { preview: 'new', status: 'error' })).toBe('old');
  expect(displayedImage('old', { removed: true, preview: 'new' })).toBeNull();
  expect(headerCoverUrl('', 'HTTPS://x.in/c')).toBe('HTTPS://x.in/c');
  expect(headerCoverUrl('/relative', null)).toBeNull();
});

// With no provider named at all, nobody is asked for a password.
test.each([
  [{ providers: ['google'] }, {}, true],
  [{ provider: 'google' }, { qz_password_set: true }, false],
  [{ providers: ['google', 'email'] }, {}, false],
  [{}, {}, false],
])('an account with %j and %j needs a password: %s', (app_metadata, user_metadata, needs) => {
  expect(needsPasswordSetup({ app_metadata, user_metadata } as unknown as User)).toBe(needs);
});

test('the start never shows a profile of somebody else', () => {
  expect(syncBootPlan('a', 'b')).toEqual({ now: true, uid: 'a', useCachedMe: false });
  expect(syncBootPlan(null, 'b')).toEqual({ now: false });
  expect(onSessionResolved({ hasSession: false, error: 'network' })).toBe('keep');
  expect(onSessionResolved({ hasSession: false, error: 'none' })).toBe('signedOut');
  expect(onSessionResolved({ hasSession: true, error: 'network' })).toBe('replace');
  expect(decideBoot({ hasSession: true, hasMe: false })).toBe('wait');
  // The limit itself already counts as slow.
  expect([8999, 9000].map(waitScreen)).toEqual(['loading', 'slow']);
});
