/*
 * Plays through a race: the cached set is on screen, a meme is swiped, and only then does the
 * answer asked for earlier arrive, still holding that meme.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { putCache } from '@/core/cache/responseCache';
import { onPhone } from '@/ui/onPhone';
import { parseMemeDay } from '../memeDay';
import { RoastApi } from '../RoastApi';
import { MemeOfDay } from './MemeOfDay';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a meme that was swiped while today’s set was still loading doesn’t come back', async () => {
  const today = parseMemeDay({ available: true, size: 2, memes: ['a', 'b'].map((id) => ({ id, image_url: 'http://town/meme.webp' })) });
  putCache('roast:memeday', today);
  // Keeps the promise's resolve, so the test decides when the answer lands.
  let arrive: (day: typeof today) => void = () => {};
  jest.spyOn(RoastApi, 'memeOfDay').mockImplementation(() => new Promise((resolve) => (arrive = resolve)));
  const tell = jest.spyOn(RoastApi, 'swipe').mockResolvedValue({ top: [], done: 1, size: 2 });
  await onPhone(<MemeOfDay />);
  const swipe = async () => {
    await fireEvent.press(screen.getByLabelText('Like'));
    // Moves the fake clock on so that the card can finish its flight.
    await act(() => jest.advanceTimersByTimeAsync(400));
  };
  await swipe();
  // Brings back both memes, the swiped one included.
  await act(async () => arrive(today));
  await swipe();
  // The second swipe must go to b, not to a again; 1 is a plain like.
  expect(tell.mock.calls).toEqual([['a', 1], ['b', 1]]);
  expect(screen.getByText('Done for today')).toBeTruthy();
});
