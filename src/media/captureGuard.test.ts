/**
 * Records what is asked of the platform, to check that a key is held once and that a refused
 * release still frees it in the app's own state.
 */
const mockAsked: string[] = [];
jest.mock('@/platform/screenCapture', () => ({
  canBlockCapture: true,
  blockCapture: async (key: string) => void mockAsked.push(`block ${key}`),
  allowCapture: async (key: string) => {
    mockAsked.push(`allow ${key}`);
    throw new Error('refused');
  },
}));
const { isScreenProtected, protectScreen } = require('./captureGuard') as typeof import('./captureGuard');

test('capture stays blocked until every key is released, and each key is asked for once', () => {
  const chat = protectScreen('chat:dm:1');
  const call = protectScreen('call');
  const sameCall = protectScreen('call');
  chat();
  expect(isScreenProtected()).toBe(true);
  // Frees the key although call() hasn't run yet, since both takes share one hold; call() then
  // asks for nothing more.
  sameCall();
  expect(isScreenProtected()).toBe(false);
  call();
  chat();
  expect(mockAsked).toEqual(['block chat:dm:1', 'block call', 'allow chat:dm:1', 'allow call']);
});
