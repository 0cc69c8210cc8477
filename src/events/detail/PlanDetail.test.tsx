/*
 * Renders the whole plan screen with a replaced `Plans.detail` and fake timers, then changes the
 * answer to see whether polling brings the news onto the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toPlan } from '../plan';
import { Plans } from '../Plans';
import { PlanDetail } from './PlanDetail';

// Only the route parameters are replaced; the rest of the router stays real. The id has to match
// the plan built below.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({ id: 'p1' }) }));
/**
 * The start lies far in the future so that the plan counts as not yet started whenever the test
 * runs.
 */
const plan = (my_checked_in: boolean) => toPlan({ id: 'p1', title: 'Midnight Maggi', starts_at: '2099-01-01T10:00:00Z', capacity: 10, my_ticket: 't1', my_checked_in });

afterEach(() => jest.useRealTimers());

test('a ticket that is held out shows when the host has taken it', async () => {
  jest.useFakeTimers();
  const detail = jest.spyOn(Plans, 'detail').mockResolvedValue(plan(false));
  await onPhone(<PlanDetail />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await fireEvent.press(screen.getByText('My ticket'));
  expect(screen.queryByText('✓ Checked in')).toBeNull();
  detail.mockResolvedValue(plan(true));
  // Longer than the 4-second interval that applies while a ticket is held out, but shorter than
  // the usual 15 seconds, so this also proves the faster pace.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.getByText('✓ Checked in')).toBeTruthy();
});

test('whoever looks at a plan as it is called off reads so', async () => {
  jest.useFakeTimers();
  const detail = jest.spyOn(Plans, 'detail').mockResolvedValue(plan(false));
  await onPhone(<PlanDetail />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  detail.mockResolvedValue({ ...plan(false), status: 'cancelled', reject_reason: 'Weather' });
  // No ticket is open here, so the 15-second interval applies and 20 seconds cover one round.
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(screen.getByText('The host called this off. Weather')).toBeTruthy();
});
