/*
 * Plays an order pad up to its deadline on fake timers, to see that a full order is handed over by
 * itself and a half-done one is not.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { OrderPad } from './OrderPad';

test.each([
  ['counts when time is up, though nobody has locked it', ['Tea', 'Milk'], [[[1, 0]]]],
  ['that is half done is no answer', ['Tea'], []],
])('an order %s', async (_, taps, submitted) => {
  jest.useFakeTimers();
  const onSubmit = jest.fn();
  await onPhone(<OrderPad options={['Milk', 'Tea']} mine={null} order={null} revealed={false} disabled={false} cardKey="0:1" until={Date.now() + 5000} onSubmit={onSubmit} />);
  for (const option of taps) await fireEvent.press(screen.getByText(option));
  await act(() => jest.advanceTimersByTime(5000));
  // In the first row, Tea is option 1 and Milk option 0, so the single expected call carries [1,
  // 0].
  expect(onSubmit.mock.calls).toEqual(submitted);
  jest.useRealTimers();
});
