/*
 * Touches the slider, steps it with a button and touches the same spot again, expecting the same
 * price from both touches.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { onPhone } from '@/ui/onPhone';
import { PriceSlider } from './PriceSlider';

test('a finger that comes back after a nudge sets the price again', async () => {
  const onChange = jest.fn();
  await onPhone(<PriceSlider lo={10} hi={1000} value={100} onChange={onChange} disabled={false} accent="#16B364" answer={null} />);
  // Without a layout event the thumb's way stays 1 wide; 300 gives 256, so x 200 lands at 178 /
  // 256 and reads as 93.
  await fireEvent(screen.getByLabelText('Your price'), 'layout', { nativeEvent: { layout: { width: 300 } } });
  const touch = () =>
    act(async () => fireGestureHandler(getByGestureTestId('price'), [{ state: State.BEGAN, x: 200 }, { state: State.ACTIVE, x: 200 }, { state: State.END, x: 200 }]));
  await touch();
  await fireEvent.press(screen.getByLabelText('Higher'));
  await touch();
  const [first, , again] = onChange.mock.calls.map(([price]) => price as number);
  expect(again).toBe(first);
});
