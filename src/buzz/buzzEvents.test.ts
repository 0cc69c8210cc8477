/*
 * Checks that an event tracked before the session changes is dropped at the flush, while one
 * tracked afterwards still reaches `BuzzApi.event`, which is mocked here.
 */
import { nextSessionEpoch } from '@/core/session/epoch';
import { BuzzApi } from './BuzzApi';
import { flushBuzzEvents, trackBuzz } from './buzzEvents';

test('what somebody did is not told in the name of who signs in next', async () => {
  const told = jest.spyOn(BuzzApi, 'event').mockResolvedValue({});
  trackBuzz('buzz_open', { props: { tab: 'topics' } });
  nextSessionEpoch();
  trackBuzz('buzz_share', { slug: 'samosa' });
  await flushBuzzEvents();
  expect(told.mock.calls.map(([{ name }]) => name)).toEqual(['buzz_share']);
});
