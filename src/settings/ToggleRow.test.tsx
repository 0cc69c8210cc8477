/*
 * Presses a ToggleRow in three states and checks both the reported change and the state that is
 * announced.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ToggleRow } from './ToggleRow';

// The last entry of a case lists the expected onChange calls; an empty list means that the press
// was swallowed.
test.each([
  ['on', { value: true }, [[false]]],
  ['off', { value: false }, [[true]]],
  ['disabled', { value: false, disabled: true }, []],
])('a press on a row that is %s', async (_, state, changes) => {
  const onChange = jest.fn();
  await render(<ToggleRow icon="moon" title="Quiet" {...state} onChange={onChange} />);
  const row = screen.getByRole('switch', { name: 'Quiet' });
  await fireEvent.press(row);
  expect(onChange.mock.calls).toEqual(changes);
  // Still the value from before the press, since the row keeps no state and the mock changes no
  // prop.
  expect(row).toHaveProp('accessibilityState', expect.objectContaining({ checked: state.value }));
});
