/*
 * Checks that a reply to a save, arriving after the session has changed, leaves the age gate
 * alone.
 */
import { act, renderHook } from '@testing-library/react-native';
import { isMinor } from '@/core/people/ageGate';
import { Api } from '@/core/rest/Api';
import { nextSessionEpoch } from '@/core/session/epoch';
import { useAboutForm } from './useAboutForm';

test('a birthday that is saved after its user has left says nothing about the next one', async () => {
  let answer: (saved: { pending: string[] }) => void = () => {};
  jest.spyOn(Api, 'updateMe').mockReturnValue(new Promise((resolve) => (answer = resolve)) as never);
  const { result } = await renderHook(useAboutForm);
  // Fifteen years back makes a minor, so a late sync would show in isMinor.
  await act(async () => result.current.change({ birth: { d: 1, m: 1, y: new Date().getFullYear() - 15 } }));
  // void keeps act from waiting for a reply that is still held back.
  await act(async () => void result.current.save());
  nextSessionEpoch();
  await act(async () => answer({ pending: [] }));
  expect(isMinor()).toBe(false);
});
