/*
 * Checks that a speaker's picture comes from the profile cached under `user:` and their name. The
 * `Image` mock draws nothing but records the `source` it was last given.
 */
import { Image } from '@/platform/image';
import { putCache } from '@/core/cache/responseCache';
import { onPhone } from '@/ui/onPhone';
import { Speaker } from './Speaker';

jest.mock('@/platform/image', () => ({ Image: jest.fn(() => null) }));

test('people in a voice room have the faces that they chose', async () => {
  putCache('user:kabir', { avatar_url: 'https://pictures/kabir' });
  await onPhone(<Speaker person={{ id: 'k', name: 'kabir', speaking: false, muted: false }} index={0} />);
  expect(jest.mocked(Image).mock.lastCall?.[0].source).toBe('https://pictures/kabir');
});
