const mockSaid: string[] = [];
jest.mock('@livekit/react-native', () => ({
  AndroidAudioTypePresets: {},
  AudioSession: {
    configureAudio: async () => {},
    startAudioSession: async () => void mockSaid.push('on'),
    stopAudioSession: async () => void mockSaid.push('off'),
  },
}));

// The phone's, not the browser's.
const { startCallAudio, stopCallAudio } = require('./callAudio.ts') as typeof import('./callAudio');

test('a call that ends at once leaves nothing on, and one beside a voice room keeps its sound', async () => {
  void startCallAudio(false);
  await stopCallAudio();
  expect(mockSaid.splice(0)).toEqual(['on', 'off']);
  void startCallAudio(false);
  void startCallAudio(true);
  await stopCallAudio();
  expect(mockSaid.splice(0)).toEqual(['on', 'on']);
  await stopCallAudio();
  expect(mockSaid).toEqual(['off']);
});
