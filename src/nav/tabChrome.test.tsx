/*
 * Feeds scroll events to the hook and reads from chromeHide whether the bars moved.
 */
import { act, renderHook } from '@testing-library/react-native';
import { chromeHide } from './chrome';
import { useTabChromeScroll } from './tabChrome';

jest.mock('expo-router', () => ({ useFocusEffect: (effect: () => void) => effect() }));

test('the bars follow a finger, not a list that keeps the place of its reader', async () => {
  const { result } = await renderHook(useTabChromeScroll);
  const move = (from: number, to: number, height: number) =>
    act(() => void result.current.scrolled({ contentOffset: { x: 0, y: to }, contentSize: { width: 360, height } }, from));
  await move(900, 900, 5000);
  // Offset and height both grow by 180; a height unlike the stored 5000 makes dy 0, so the bars
  // stay.
  await move(900, 1080, 5180);
  expect(chromeHide.get()).toBe(0);
  await move(1080, 1260, 5180);
  expect(chromeHide.get()).toBe(1);
});
