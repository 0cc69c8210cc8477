/*
 * Checks which ends of a call leave a line in the chat's outbox while sending fails. A signed-in
 * caller, a signed-out caller and a callee each finish the same call, and only the first may leave
 * one.
 */
import { dmOutbox } from '@/chat/screens/outbox';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { runSignOutResets } from '@/core/session/signOutResets';
import type { CallSession } from '../callStore';
import { finishCall } from './callEnd';

const session: CallSession = { code: 'ABC', role: 'caller', video: false, group: false, name: 'asha' };
const me = { id: 'me', username: 'zoya' };

test('a call that the line has cut leaves its line in the chat later; whoever has signed out leaves none', async () => {
  jest.useFakeTimers();
  jest.spyOn(Api, 'sendDm').mockRejectedValue(new ApiError(0, 'offline'));
  finishCall(session, { me, peerId: 'asha' }, 'hangup', 65_000);
  finishCall(session, { me: null, peerId: 'dev' }, 'hangup', 65_000);
  finishCall({ ...session, role: 'callee' }, { me, peerId: 'dev' }, 'hangup', 65_000);
  // Advancing by 0 ms lets the rejected send settle without firing the delayed steps of
  // `finishCall`. The 65,000 ms show up as 1:05.
  await jest.advanceTimersByTimeAsync(0);
  expect(dmOutbox.unsentTo('asha')).toMatchObject([{ content: '📞 Voice call · 1:05', delivery: 'failed' }]);
  expect(dmOutbox.unsentTo('dev')).toEqual([]);
  runSignOutResets();
  jest.useRealTimers();
});
