/*
 * Checks the push rules as plain functions of their arguments: the time is passed in, counted from
 * a fixed NOW, so the real clock plays no part. The invitation test feeds the record that
 * recordPrime returns back into primeDecision, day after day, while the others check single
 * answers. Limits are tried on both sides, such as 30 and 61 seconds.
 */
import { campaignFromUrl, EMPTY_PRIME, needsRegister, parsePrime, primeDecision, recordPrime, regReason, ringFromParams, shouldRetryOnForeground } from './pushRules';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const NOW = 1_800_000_000_000;

// The record belongs to u1 and t1 and was made at NOW. With the same pair 23 hours is too soon and
// 25 is due; a new user or token is due after one hour.
test.each([
  ['a day has not passed', 'u1', 't1', 23, false],
  ['a day has passed', 'u1', 't1', 25, true],
  ['another user', 'u2', 't1', 1, true],
  ['another token', 'u1', 't2', 1, true],
])('registering again when %s', (_name, uid, token, hours, due) => {
  expect(needsRegister({ uid: 'u1', token: 't1', at: NOW }, uid, token, NOW + hours * HOUR)).toBe(due);
});

test('back in front it tries again when enough time has passed', () => {
  const due = (state: 'idle' | 'working' | 'ok', seconds: number) =>
    shouldRetryOnForeground({ state }, NOW, NOW + seconds * 1000);
  // 21,600 seconds is exactly six hours and still too soon, because the comparison is strict.
  expect([due('idle', 30), due('idle', 61), due('working', 999_999), due('ok', 21_600), due('ok', 21_601)]).toEqual([false, true, false, false, true]);
  expect([{ status: 0 }, { status: 403 }, { status: 500 }, null].map((error) => regReason('api', error))).toEqual(['offline', 'auth', 'server', 'unknown']);
});

test('invitations come rarely, and never a third time', () => {
  let record = EMPTY_PRIME;
  const asked: [number, string][] = [];
  for (let day = 0; day < 60; day++) {
    const now = NOW + day * DAY;
    // Refused for good on day 10.
    const open = primeDecision(record, day < 10 ? 'undetermined' : 'denied', day < 10, now);
    if (open === 'none') continue;
    asked.push([day, open]);
    record = recordPrime(record, open, 'first_game', now);
  }
  // Day 3 spends the second soft invitation, so days 6 to 9 stay quiet. After the refusal, nudges
  // come on day 10 and, seven days on, day 17; then those are spent too.
  expect(asked).toEqual([[0, 'soft'], [3, 'soft'], [10, 'nudge'], [17, 'nudge']]);
  expect(record.moments).toEqual(['first_game']);
  expect(primeDecision(EMPTY_PRIME, 'granted', true, NOW)).toBe('none');
  expect(parsePrime('{"soft":-1,"nudges":2,"moments":[1,"a"]}')).toEqual({ ...EMPTY_PRIME, nudges: 2, moments: ['a'] });
  expect(parsePrime('broken')).toEqual(EMPTY_PRIME);
});

test('the campaign of an opened link', () => {
  const id = '0A1B2C3D-0000-4000-8000-123456789ABC';
  expect(campaignFromUrl(`quipzy://play?x=1&qz_c=${id}`)).toBe(id.toLowerCase());
  // The extra digit leaves the 36 characters followed by neither & nor the end of the link.
  expect(campaignFromUrl(`quipzy://play?qz_c=${id}0`)).toBeNull();
});

test('a call that rings, and one that has rung out', () => {
  const params = { code: 'abc234', video: '1', from: 'u2', avatar: 'http://x.in/a.png' };
  expect(ringFromParams(params, NOW)).toEqual({
    code: 'ABC234',
    video: true,
    group: false,
    from: { id: 'u2', username: 'friend', avatarUrl: null },
    at: NOW,
  });
  expect(ringFromParams({ ...params, at: String(NOW - 51_000) }, NOW)).toBeNull();
  expect(ringFromParams({ ...params, code: 'ABC10' }, NOW)).toBeNull();
});
