// Checks that `openMedia` turns a refusal that is a plain object into a real Error which keeps
// both its name and its message.
jest.mock('@livekit/react-native-webrtc', () => ({
  mediaDevices: { getUserMedia: () => Promise.reject({ name: 'SecurityError', message: 'Permission denied.' }) },
}));

import { openMedia } from './webRtc';

test('a microphone that a phone refuses is an error with the words of the refusal', async () => {
  const refusal = await openMedia({ audio: true }).catch((error: unknown) => error);
  expect(refusal).toBeInstanceOf(Error);
  expect(String(refusal)).toBe('SecurityError: Permission denied.');
});
