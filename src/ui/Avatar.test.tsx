/*
 * Checks which picture an avatar ends up with: bundled art for generated addresses, art after
 * repeated failures, and the right copy of a stored one. Image is replaced by a mock, so the tests
 * read the props it was given and nothing is loaded.
 */
import { act, render } from '@testing-library/react-native';
import { Image } from '@/platform/image';
import { localAvatar, mascotDpLocal } from '@/art/avatars/avatars';
import { avatarFor } from '@/core/rest/Api';
import { Avatar } from './Avatar';
import { avatarRenderUrl } from './avatarRenderUrl';

jest.mock('@/platform/image', () => ({ Image: jest.fn(() => null) }));
/**
 * The props of the latest render of Image.
 */
const shown = () => jest.mocked(Image).mock.lastCall![0];

test('a generated address shows its own art, or that of the name, and is never loaded', async () => {
  await render(<Avatar seed="Zoya" url={avatarFor('Kabir')} />);
  expect(shown().source).toBe(localAvatar('Kabir')!.sm);
  // "somebody" has no art of its own here, so the seed decides.
  await render(<Avatar seed="roaster" url={avatarFor('somebody')} />);
  expect(shown().source).toBe(mascotDpLocal('roaster').sm);
});

test('a picture that keeps failing gives way to the art of the name', async () => {
  jest.useFakeTimers();
  await render(<Avatar seed="Zoya" url="https://cdn.example/zoya.png" />);
  // Three failures are each followed by a longer wait and another try; the fourth is final and
  // needs no wait.
  for (const wait of [800, 1600, 3200, 0]) {
    expect(shown().source).toBe('https://cdn.example/zoya.png');
    await act(() => shown().onError!({ error: 'gone' }));
    await act(() => jest.advanceTimersByTime(wait));
  }
  expect(shown().source).toBe(localAvatar('Zoya')!.sm);
  jest.useRealTimers();
});

/**
 * The last part is 24 hex digits, eight repeated three times.
 */
const STORED = `https://cdn.example/media/avatar/0b5e1c2a-7d3f-4e6a-9b8c-1d2e3f4a5b6c/${'0a1b2c3d'.repeat(3)}`;
// At a pixel ratio of 3, a size of 42 needs 126 pixels, which the copy of 128 covers; 96 needs 288
// and takes the whole picture.
test.each([
  ['a small one from its small copy', STORED, 42, `${STORED}/128`],
  ['a large one whole', STORED, 96, STORED],
  ['anyone else’s as it is', 'https://pics.example/me.png', 24, 'https://pics.example/me.png'],
])('avatars load %s', (_, url, size, loaded) => expect(avatarRenderUrl(url, size, 3)).toBe(loaded));
