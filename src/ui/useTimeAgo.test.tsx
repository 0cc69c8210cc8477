/*
 * Checks that the clock alone redraws a shown age: ninety seconds of fake time turn "now" into
 * "1m" without a render from outside.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useTimeAgo } from './useTimeAgo';

const Age = ({ at }: { at: number }) => <Text>{useTimeAgo(at)}</Text>;

test('an age grows while it shows', async () => {
  jest.useFakeTimers();
  await render(<Age at={Date.now()} />);
  expect(screen.getByText('now')).toBeTruthy();
  await act(async () => jest.advanceTimersByTime(90_000));
  expect(screen.getByText('1m')).toBeTruthy();
});
