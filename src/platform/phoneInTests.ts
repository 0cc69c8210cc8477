/** Stands in for those native parts of the phone that screens under test touch: sounds are silent, storage lasts a test file. */
jest.mock('./storage', () => ({ storage: require('./memoryStorage').memoryStorage() }));

jest.mock('./sound', () => ({
  setAudioMode: async () => {},
  createSound: () => {
    const sound = {
      playing: false,
      volume: 1,
      currentTime: 0,
      duration: 0,
      play: () => void (sound.playing = true),
      pause: () => void (sound.playing = false),
      seekTo: async (seconds: number) => void (sound.currentTime = seconds),
      setVolume: (volume: number) => void (sound.volume = volume),
      setLoop: () => {},
      setRate: () => {},
      onStatus: () => () => {},
      release: () => {},
    };
    return sound;
  },
}));

jest.mock('./recorder', () => ({
  recorder: {
    available: false,
    permission: async () => ({ granted: false, canAskAgain: false }),
    askPermission: async () => ({ granted: false, canAskAgain: false }),
    start: () => Promise.reject(new Error('No microphone.')),
  },
}));

jest.mock('./webView', () => ({ WebView: require('react-native').View }));

export {};
