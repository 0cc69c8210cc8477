/*
 * Checks that the lock on a running purchase belongs to the product and is shared between tiles,
 * using two hooks and a payment that the test settles by hand.
 */
import { act, renderHook } from '@testing-library/react-native';
import * as checkout from '../checkout';
import { useQuickBuy } from './useQuickBuy';

test('a product with two tiles is paid for once at a time, and a tile that shows another product meanwhile is free', async () => {
  // Left open until the last step, so both taps fall within one payment.
  const paying = Promise.withResolvers<Awaited<ReturnType<typeof checkout.buyProduct>>>();
  const buy = jest.spyOn(checkout, 'buyProduct').mockReturnValue(paying.promise);
  const tile = await renderHook(({ id }: { id: string }) => useQuickBuy(id), { initialProps: { id: 'stickers' } });
  const other = await renderHook(() => useQuickBuy('stickers'));
  await act(async () => void tile.result.current.buy());
  await act(async () => void other.result.current.buy());
  expect(buy).toHaveBeenCalledTimes(1);
  // The same hook now stands for another product, as when a list reuses a tile.
  await tile.rerender({ id: 'ringtone' });
  expect([tile.result.current.busy, other.result.current.busy]).toEqual([false, true]);
  // A failed payment has to free the product as well.
  await act(async () => paying.reject(new Error('closed')));
  expect(other.result.current.busy).toBe(false);
});
