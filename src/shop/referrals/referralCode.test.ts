/*
 * Checks how an invite code waits on the device, when it is claimed and when it is dropped. The
 * calls to the server are mocked, and the waiting code is shared state, so the tests that need one
 * save their own first.
 */
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { claimPendingReferral, deviceId, pendingReferral, savePendingReferral, shareLinks } from './referralCode';
import { dropShareRef, pendingShareRef, savePendingShareRef } from './shareRef';


test('only a code waits, the newest one', () => {
  // The first is trimmed and put in capitals; the refused ones after it must not displace it.
  expect([' ab3k9x ', 'AB1K9X', 'ABCDE', null].map(savePendingReferral)).toEqual(['AB3K9X', null, null, null]);
  expect(pendingReferral()).toBe('AB3K9X');
  savePendingReferral('QQQQQQ');
  expect(pendingReferral()).toBe('QQQQQQ');
  expect(shareLinks('AB3K9X').https).toMatch(/\/\?ref=AB3K9X$/);
  expect(deviceId()).toMatch(/^[0-9a-z]{24}$/);
  expect(deviceId()).toBe(deviceId());
});

// Only the 404 gives the code up here; after the other failures it stays for another try.
test.each([
  [0, 'AB3K9X'], [401, 'AB3K9X'], [404, null], [408, 'AB3K9X'], [429, 'AB3K9X'], [503, 'AB3K9X'],
])('after a failure with %d %s waits', async (status, left) => {
  savePendingReferral('AB3K9X');
  jest.spyOn(Api, 'claimReferral').mockRejectedValue(new ApiError(status, 'no'));
  expect(await claimPendingReferral()).toBeNull();
  expect(pendingReferral()).toBe(left);
});

test('a code that comes while another is refused stays', async () => {
  savePendingReferral('AB3K9X');
  jest.spyOn(Api, 'claimReferral').mockImplementation(async () => {
    // The new code arrives while the old one is still being claimed, so dropping the refused code
    // must not remove its successor.
    savePendingReferral('QQQQQQ');
    throw new ApiError(404, 'no');
  });
  await claimPendingReferral();
  expect(pendingReferral()).toBe('QQQQQQ');
});

test('two screens claim a code once; a shared page goes after it', async () => {
  savePendingReferral('AB3K9X');
  savePendingShareRef({ ref: 'zoya' }, 'biryani');
  const claim = jest.spyOn(Api, 'claimReferral').mockReset().mockResolvedValue({ ok: true });
  // The second call starts before the first has finished and gets null, without a second request.
  expect(await Promise.all([claimPendingReferral(), claimPendingReferral()])).toEqual([{ ok: true }, null]);
  expect([claim.mock.calls.length, pendingReferral(), pendingShareRef()?.ref]).toEqual([1, null, 'zoya']);
  dropShareRef();
  expect(await claimPendingReferral()).toBeNull();
});
