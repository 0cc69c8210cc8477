/*
 * Follows one draft through unmounting, a loss of memory and a wipe of storage, and checks that
 * another place doesn't see it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { runSignOutResets } from './session/signOutResets';
import { wipeUserStorage } from './session/userStorage';
import { useDraft } from './useDraft';

const open = (place: string) => renderHook(() => useDraft(place));

test('half-written words wait in their place, also after a restart, until they are sent; nobody else finds them', async () => {
  jest.useFakeTimers();
  const field = await open('dm:asha');
  await act(() => field.result.current[1]('Are you'));
  await field.unmount();
  // Writing is delayed, so the timers must run before the reset below, which cancels a waiting
  // write and forgets the drafts in memory.
  jest.runAllTimers();
  expect([(await open('dm:asha')).result.current[0], (await open('dm:dev')).result.current[0]]).toEqual(['Are you', '']);

  // What is only in memory goes with a restart as it does at sign-out.
  runSignOutResets();
  expect((await open('dm:asha')).result.current[0]).toBe('Are you');

  runSignOutResets();
  wipeUserStorage();
  expect((await open('dm:asha')).result.current[0]).toBe('');
  jest.useRealTimers();
});
