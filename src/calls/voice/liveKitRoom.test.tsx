const mockReport = jest.fn();
let mockBreakOff: (error: Error) => void;

jest.mock('@/core/telemetry/crash', () => ({ reportError: (...args: unknown[]) => mockReport(...args) }));
jest.mock('@/platform/callAudio', () => ({ startCallAudio: async () => {}, stopCallAudio: async () => {} }));
jest.mock('@/platform/meeting', () => ({
  newRoom: async () => ({
    on() {},
    connect: () => new Promise((_, reject) => (mockBreakOff = reject)),
    disconnect: async () => mockBreakOff(new Error('Client initiated disconnect')),
  }),
}));

import { createLiveKitRoom } from './liveKitRoom';

const settle = () => new Promise(setImmediate);

it.each([
  { how: 'who leaves while the line opens', leave: true, reports: 0 },
  { how: 'a line that breaks by itself', leave: false, reports: 1 },
])('$how: $reports reports', async ({ leave, reports }) => {
  mockReport.mockClear();
  const room = createLiveKitRoom({ url: 'wss://voice', token: 't', mic: false });
  room.begin(() => {});
  await settle();
  if (leave) room.close();
  else mockBreakOff(new Error('The server is full'));
  await settle();
  expect(mockReport).toHaveBeenCalledTimes(reports);
  expect(room.store.getState().status).toBe(leave ? 'connecting' : 'disconnected');
});
