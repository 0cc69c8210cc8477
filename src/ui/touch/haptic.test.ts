/*
 * Tests the gate with a clock of its own, then the cues and `pressHaptic` against a spy on the
 * engine's `play`. The spy keeps the device out of it and counts what would have been felt.
 */
import { haptics } from '@/platform/haptics';
import { createHapticGate, haptic, pressHaptic } from './haptic';
import { usePrefs } from '../prefs';

const play = jest.spyOn(haptics, 'play').mockImplementation(() => {});
beforeEach(() => {
  play.mockClear();
  usePrefs.setState({ haptics: true, typingHaptics: true });
});

test('a stream faster than the gap passes once a gap', () => {
  let now = 0;
  const gate = createHapticGate(() => now);
  // The comma sets the clock before the gate reads it. With a gap of 40, 15 and 30 are too close
  // to 0, while 45 is far enough.
  const passed = [0, 15, 30, 45].map((at) => ((now = at), gate.pass('type', 40)));
  expect(passed).toEqual([true, false, false, true]);
  expect(gate.stats()).toEqual({ fired: 2, dropped: 2 });
  // The clock still stands at 45: the kind `none` and a gap of 0 pass without being timed.
  expect([gate.pass('none', 40), gate.pass('none', 40), gate.pass('type', 0)]).toEqual([true, true, true]);
});

test('the preferences silence all cues, or the typing tick alone', () => {
  usePrefs.getState().setTypingHaptics(false);
  haptic.type();
  expect(play).not.toHaveBeenCalled();
  // Taken off its object on purpose: a cue must work as a plain function, without `this`.
  const { tap } = haptic;
  tap();
  expect(play).toHaveBeenCalledTimes(1);
  usePrefs.getState().setHaptics(false);
  usePrefs.getState().setTypingHaptics(true);
  // The typing preference is on again here, so the count of 1 shows that the general one silences
  // the typing tick as well.
  for (const cue of Object.values(haptic)) cue();
  expect(play).toHaveBeenCalledTimes(1);
});

test('a press is felt and acts once, with its own feedback or a cue', () => {
  const action = jest.fn();
  const own = jest.fn();
  pressHaptic(action, own);
  expect(play).not.toHaveBeenCalled();
  pressHaptic(action, 'tick');
  expect(play).toHaveBeenCalledWith('selection');
  expect([action.mock.calls.length, own.mock.calls.length]).toEqual([2, 1]);
});
