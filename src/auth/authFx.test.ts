/*
 * Drives the cues on a fake clock and records touches and sounds separately, to show that the gap
 * between sounds leaves the touches alone.
 */
import { haptics } from '@/platform/haptics';
import { setSfxImpl } from '@/ui/sound/sfx';
import { authFx } from './authFx';

test('every cue is felt, but quick ones sound once; success and failure always sound', () => {
  const touches = jest.spyOn(haptics, 'play');
  const sounds: string[] = [];
  setSfxImpl({ play: (name) => void sounds.push(name) });
  // Starts far from 0, the initial time of the last sound, so the first click is heard.
  jest.useFakeTimers({ now: 1_000_000 });

  authFx.click();
  jest.advanceTimersByTime(100);
  authFx.click();
  expect(sounds).toEqual(['ui_click']);
  jest.advanceTimersByTime(150);
  authFx.click();
  authFx.error();
  // One millisecond short of the gap, counted from the error sound.
  jest.advanceTimersByTime(249);
  authFx.click();
  expect(sounds).toEqual(['ui_click', 'ui_click', 'wrong']);
  expect(touches.mock.calls.flat()).toEqual(['light', 'light', 'light', 'error', 'light']);
  jest.useRealTimers();
});
