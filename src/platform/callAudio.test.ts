/**
 * Checks that starts and stops of call audio run in turn and are counted. The fakes note each
 * switch of the audio session and each mode that is set, so the order can be read from two lists.
 * Every test ends as many calls as it starts, since the count lives in the module.
 */
const mockSaid: string[] = [];
jest.mock('@livekit/react-native', () => ({
  AndroidAudioTypePresets: {},
  AudioSession: {
    configureAudio: async () => {},
    startAudioSession: async () => void mockSaid.push('on'),
    stopAudioSession: async () => void mockSaid.push('off'),
  },
}));
jest.mock('expo-audio', () => ({ setAudioModeAsync: async (mode: object) => void mockModes.push(mode) }));
const mockModes: object[] = [];

// The phone's, not the browser's.
const { startCallAudio, stopCallAudio } = require('./callAudio.ts') as typeof import('./callAudio');
const { setAppMode } = require('./audioMode') as typeof import('./audioMode');

test('a call that ends at once leaves nothing on, and one beside a voice room keeps its sound', async () => {
  // Not awaited: the stop is queued while the start is still under way.
  void startCallAudio(false);
  await stopCallAudio();
  expect(mockSaid.splice(0)).toEqual(['on', 'off']);
  void startCallAudio(false);
  void startCallAudio(true);
  await stopCallAudio();
  // One of two calls has ended, so no 'off' yet.
  expect(mockSaid.splice(0)).toEqual(['on', 'on']);
  await stopCallAudio();
  expect(mockSaid).toEqual(['off']);
});

test('what the app asks of the phone\'s sound during a call waits for its end', async () => {
  const [quiet, loud] = [{ playsInSilentMode: false }, { playsInSilentMode: true }];
  await setAppMode(quiet);
  await startCallAudio(false);
  await startCallAudio(false);
  await setAppMode(loud);
  await stopCallAudio();
  // The loud mode is held back while one call remains.
  expect(mockModes).toEqual([quiet]);
  await stopCallAudio();
  expect(mockModes).toEqual([quiet, loud]);
});
