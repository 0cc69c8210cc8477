/*
 * Checks how voice notes share the phone's sound, first through two drawn bubbles and then through
 * the voice mode calls alone. The mocked player records itself in `mockSounds`, and its `tell`
 * feeds the bubble whatever status a test needs. Who holds the sound is read from the real
 * `audioOwners`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { callUi } from '@/calls/callStore';
import { type Sound, type SoundStatus, setAudioMode } from '@/platform/sound';
import { audioOwners, stopAppAudio } from '@/ui/sound/audioFocus';
import { enterVoiceMode, leaveVoiceMode, voiceSessionMode } from './voiceMode';
import { VoiceBubble } from './VoiceBubble';

interface MockSound extends Sound {
  tell: (status: Partial<SoundStatus>) => void;
}
const mockSounds: MockSound[] = [];
// Jest lifts this call above the imports, and lets the factory use outside variables only if their
// names start with "mock".
jest.mock('@/platform/sound', () => ({
  setAudioMode: jest.fn(async () => {}),
  createSound: () => {
    let listener: (status: SoundStatus) => void;
    // Fields left out describe a note that is playing from its beginning.
    const tell = (status: Partial<SoundStatus>) => listener({ playing: true, currentTime: 0, duration: 0, finished: false, error: null, ...status } as SoundStatus);
    const sound = {
      tell,
      play: jest.fn(() => tell({})),
      pause: jest.fn(() => tell({ playing: false })),
      seekTo: jest.fn(async () => {}),
      setRate: jest.fn(),
      release: jest.fn(),
      onStatus: (heard: typeof listener) => void (listener = heard),
    } as unknown as MockSound;
    mockSounds.push(sound);
    return sound;
  },
}));

const modes = jest.mocked(setAudioMode);
beforeEach(() => {
  // Emptied in place, because the factory keeps adding to this same array.
  mockSounds.length = 0;
  modes.mockClear();
});

test('one voice note plays at a time, and gives the sound back', async () => {
  await render(
    <GestureHandlerRootView>
      <VoiceBubble uri="a" durationMs={4000} mine />
      <VoiceBubble uri="b" durationMs={9000} mine={false} />
    </GestureHandlerRootView>,
  );
  await fireEvent.press(screen.getByLabelText('Play voice note, 0:04'));
  const [first] = mockSounds;
  expect(first!.play).toHaveBeenCalled();
  expect(audioOwners.top()).toBe('voiceNote');

  await fireEvent.press(screen.getByLabelText('Playback speed 1x'));
  expect(first!.setRate).toHaveBeenCalledWith(1.5);

  await fireEvent.press(screen.getByLabelText('Play voice note, 0:09'));
  expect(first!.release).toHaveBeenCalled();
  expect(screen.getByLabelText('Play voice note, 0:04')).toBeTruthy();
  // The first note was at 1.5x; the second starts over at 1x.
  expect(screen.getByLabelText('Playback speed 1x')).toBeTruthy();

  const second = mockSounds[1]!;
  await act(() => second.tell({ currentTime: 3, duration: 9 }));
  const place = screen.getByLabelText('Place in the voice note');
  await fireEvent(place, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  // From 3 seconds, one step adds a tenth of the 9: 3.9, give or take a rounding error.
  expect(jest.mocked(second.seekTo).mock.calls[0]![0]).toBeCloseTo(3.9);

  // Stopping the app's audio pauses the note but leaves it open. Only its end brings back the
  // resting bubble.
  await act(() => stopAppAudio());
  expect(screen.getByLabelText('Play')).toBeTruthy();
  await act(() => second.tell({ finished: true }));
  expect(screen.getByLabelText('Play voice note, 0:09')).toBeTruthy();
  expect(audioOwners.top()).toBe('sfx');
});

test('a recording keeps its mode until it leaves; a call keeps its own', async () => {
  const recording = voiceSessionMode('record', false);
  const playing = voiceSessionMode('play', false);
  await enterVoiceMode('record');
  await enterVoiceMode('play');
  await leaveVoiceMode('play');
  // Entering for play during a recording sets the recording mode again, and leaving play sets
  // nothing.
  expect(modes.mock.calls).toEqual([[recording], [recording]]);
  await leaveVoiceMode('record');
  expect(modes).toHaveBeenLastCalledWith(playing);
  // One leave too many finds no hold and does nothing.
  await leaveVoiceMode('record');

  modes.mockClear();
  callUi.open({} as never);
  await enterVoiceMode('play');
  // The hold is taken during a call as well; only the phone's mode is left alone.
  expect(audioOwners.holds('voiceNote')).toBe(true);
  await leaveVoiceMode('play');
  callUi.clear();
  expect(modes).not.toHaveBeenCalled();
  expect(audioOwners.holds('voiceNote')).toBe(false);
});
