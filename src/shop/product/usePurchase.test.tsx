/*
 * Runs the purchase hook on top of the real choice hook, with a checkout that rejects with status
 * 409. The refusal must lead to exactly one refresh of the product.
 */
import { act, renderHook } from '@testing-library/react-native';
import { toShopProduct } from '@/core/records/shopProduct';
import { ApiError } from '@/core/rest/ApiError';
import * as checkout from '../checkout';
import { useChoice } from './useChoice';
import { usePurchase } from './usePurchase';

test('when somebody else has bought the last one, the page asks what is left', async () => {
  jest.spyOn(checkout, 'buyProduct').mockRejectedValue(new ApiError(409, 'Somebody was quicker: that one is sold out.'));
  // No sizes or colours are given here, and pay is called directly, without going through buyNow.
  const p = toShopProduct({ product: { id: 'hoodie', stock: 1 } }, '');
  const refresh = jest.fn();
  const { result } = await renderHook(() => usePurchase(p, useChoice(p), refresh));
  await act(() => result.current.pay(null));
  expect(refresh).toHaveBeenCalledTimes(1);
});
