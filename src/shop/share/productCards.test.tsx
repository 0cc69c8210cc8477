/*
 * Checks that cards asked for one by one are fetched together, and that ids beyond one request's
 * limit go into a second.
 */
import { act, renderHook } from '@testing-library/react-native';
import * as calls from '@/core/rest/calls';
import { useProductCard } from './productCards';

test('a page with more products than one request takes gets all of their cards', async () => {
  jest.useFakeTimers();
  // The endings run from 10 to 39, so all 30 ids differ but have the same length.
  const ids = Array.from({ length: 30 }, (_, n) => `0a000000-0000-4000-8000-0000000000${10 + n}`);
  // Answers for exactly the ids in the request, so a card left out of both requests would keep its
  // hook loading.
  const ask = jest.spyOn(calls, 'getWith').mockImplementation(async (_, { ids: asked }) => ({
    cards: Object.fromEntries(String(asked).split(',').map((id) => [id, { id, active: true }])),
  }));
  const loading = [];
  // Keeps the live result objects, whose current is read only after the timers have run.
  for (const id of ids) loading.push((await renderHook(() => useProductCard(id).loading)).result);
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(loading.filter(({ current }) => current)).toHaveLength(0);
  expect(ask).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
