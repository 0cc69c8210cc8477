/*
 * Opens the page under an old username while the API answers with a newer one, and expects to see
 * only the newer one.
 */
import { screen } from '@testing-library/react-native';
import { toProfile } from '@/core/records/profile';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { UserProfile } from './UserProfile';

// The rest of expo-router stays real; the route asks for `chai_toofan`, which the mocked record
// below doesn't contain.
jest.mock('expo-router', () => ({ ...jest.requireActual<object>('expo-router'), useFocusEffect() {}, useLocalSearchParams: () => ({ username: 'chai_toofan' }) }));

test('whoever has another name since is called by it everywhere on their page', async () => {
  jest.spyOn(Api, 'user').mockResolvedValue(toProfile({ id: 'id', username: 'tina' }));
  jest.spyOn(Api, 'userPosts').mockResolvedValue({ posts: [] });
  await onPhone(<UserProfile />);
  expect(await screen.findByText('@tina is still lurking. Respect.')).toBeOnTheScreen();
  expect(screen.queryByText(/chai_toofan/)).toBeNull();
});
