/*
 * Plays the WhatsApp consent from the first press to opting out again, with the three API calls
 * replaced by spies. The long test is one story in order: each step starts from the screen that
 * the step before it left. The table after it covers the two cases in which the section stays
 * away.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { WhatsAppApi } from './WhatsAppApi';
import { WhatsAppOptIn } from './WhatsAppOptIn';

/**
 * The base for the answers below; they change only the field that matters.
 */
const OFF = { optedIn: false, phone: null, available: true };
const status = jest.spyOn(WhatsAppApi, 'status');
const optIn = jest.spyOn(WhatsAppApi, 'optIn');
const optOut = jest.spyOn(WhatsAppApi, 'optOut');
const theSwitch = () => screen.findByLabelText('Get updates on WhatsApp');

test('updates come only with consent, and stop at the switch', async () => {
  status.mockResolvedValue(OFF);
  await render(<WhatsAppOptIn />, { wrapper: GestureHandlerRootView });
  await fireEvent.press(await theSwitch());
  // Brackets and the dash go, which leaves '+91 9876543210 77' with 17 characters; the limit of 16
  // then cuts the last 7.
  await fireEvent.changeText(screen.getByLabelText('WhatsApp number'), '+91 (98765)-43210 77');
  expect(screen.getByLabelText('WhatsApp number').props.value).toBe('+91 9876543210 7');

  const submit = () => fireEvent.press(screen.getByLabelText('Turn on WhatsApp updates'));
  await submit();
  expect(screen.getByText('Tick the consent line first.')).toBeTruthy();
  expect(optIn).not.toHaveBeenCalled();

  await fireEvent.press(screen.getByRole('checkbox'));
  // Rejects once only, so the next submit gets the answer set below. The error's own words are
  // expected on the screen.
  optIn.mockRejectedValueOnce(new Error('Enter a 10-digit Indian mobile number.'));
  await submit();
  expect(await screen.findByText('Enter a 10-digit Indian mobile number.')).toBeTruthy();
  // The phone stays null here, which is why the switch then says "your number".
  optIn.mockResolvedValue({ ...OFF, optedIn: true });
  await submit();
  expect(await screen.findByText('On for your number')).toBeTruthy();
  expect(screen.queryByLabelText('WhatsApp number')).toBeNull();

  // The first opt-out fails and the second succeeds. Unlike when opting in, fixed words are shown,
  // whatever was thrown.
  optOut.mockRejectedValueOnce('gone').mockResolvedValue(OFF);
  await fireEvent.press(await theSwitch());
  expect(await screen.findByText('Could not turn it off. Try again.')).toBeTruthy();
  // A failed opt-out must leave the consent showing as on.
  expect(screen.getByText('On for your number')).toBeTruthy();
  await fireEvent.press(await theSwitch());
  expect(await screen.findByText('Drops, orders and account news. Off by default.')).toBeTruthy();
});

test.each([
  ['there are none', () => Promise.resolve({ ...OFF, available: false })],
  ['nobody answers', () => Promise.reject(new Error('offline'))],
])('nothing shows where %s', async (_name, answer) => {
  // The table holds functions, so the rejected promise is made only when the component asks and
  // can handle it.
  status.mockImplementation(answer);
  await render(<WhatsAppOptIn />, { wrapper: GestureHandlerRootView });
  expect(screen.queryByText('WHATSAPP')).toBeNull();
});
