/**
 * Drives `createLiveKitRoom` through a fake room whose connection the test opens or breaks by
 * hand. One group checks that leaving while connecting isn't reported as an error, while a line
 * that breaks by itself is. The other checks the words shown for each disconnect reason, before
 * and after one is in.
 */
const mockReport = jest.fn();
let mockBreakOff: (error: Error) => void;
let mockAnswer: () => void;
const mockEvents = new Map<string, (reason?: number) => void>();

jest.mock('@/core/telemetry/crash', () => ({ reportError: (...args: unknown[]) => mockReport(...args) }));
jest.mock('@/platform/callAudio', () => ({ startCallAudio: async () => {}, stopCallAudio: async () => {} }));
jest.mock('@/platform/meeting', () => ({
  newRoom: async () => ({
    on: (event: string, hear: () => void) => void mockEvents.set(event, hear),
    // The promise's own `resolve` and `reject` are handed out, so the test decides when and how
    // connecting ends.
    connect: () => new Promise<void>((resolve, reject) => [mockAnswer, mockBreakOff] = [resolve, reject]),
    // Disconnecting rejects the pending `connect`. `close` has set `alive` to false by then, so
    // `begin` stays silent and the status remains "connecting".
    disconnect: async () => mockBreakOff(new Error('Client initiated disconnect')),
  }),
}));

import { useToasts } from '@/ui/layers/toastStore';
import { createLiveKitRoom } from './liveKitRoom';

/**
 * `setImmediate` fires after the waiting promise callbacks, so the awaits in `enter` have got as
 * far as they can.
 */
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

it.each([
  [5, true, 'The voice room has closed.'],
  [2, true, 'You went in on another device.'],
  [4, true, "You're no longer in this group."],
  [undefined, true, 'You lost the voice room. Hop back in.'],
  [5, false, 'The voice room has closed.'],
  [undefined, false, 'Could not join the voice room. Try again.'],
])('who is sent out for reason %s (inside: %s) is told why', async (reason, inside, words) => {
  const gone = jest.fn();
  createLiveKitRoom({ url: 'wss://voice', token: 't', mic: false }).begin(gone);
  await settle();
  if (inside) mockAnswer();
  await settle();
  mockEvents.get('disconnected')!(reason);
  expect(gone).toHaveBeenCalledTimes(1);
  expect(useToasts.getState().list.at(-1)?.text).toBe(words);
});
