/*
 * Checks that a failed save keeps the edit and its error in the form, and adds a toast only for a
 * user who has left the screen.
 */
import { act, renderHook } from '@testing-library/react-native';
import { toMe } from '@/core/records/profile';
import { Api } from '@/core/rest/Api';
import { useToasts } from '@/ui/layers/toastStore';
import { useProfileForm } from './useProfileForm';

/**
 * Jest lifts jest.mock above these lines, and its factory may use outside variables only if their
 * names begin with "mock".
 */
const mockMe = toMe({ id: 'z', username: 'zoya', display_name: 'Zoya', languages: ['en'] });
/**
 * An object, read at each call, so every case can set its own answer.
 */
const mockStays = { here: true };
jest.mock('@/core/session/SessionProvider', () => ({ useSession: () => ({ me: mockMe, refreshMe: async () => {} }) }));
jest.mock('@/nav/sameScreen', () => ({ sameScreen: () => () => mockStays.here }));

test.each([true, false])('a profile that could not be saved says so, also to who has gone on; still here: %s', async (here) => {
  mockStays.here = here;
  useToasts.setState({ list: [] });
  jest.spyOn(Api, 'updateMe').mockRejectedValue(new Error('No.'));
  const { result } = await renderHook(useProfileForm);
  await act(async () => result.current.change({ bio: 'Part-time samosa critic' }));
  await act(() => result.current.save());
  expect(result.current).toMatchObject({ error: 'No.', changed: true });
  expect(useToasts.getState().list.map(({ text }) => text)).toEqual(here ? [] : ['Your profile wasn’t saved. No.']);
});
