/*
 * Checks the call store and the incoming ring, first each alone and then together through the
 * call_ring frame. The stores live in the module and keep their state from one test to the next,
 * so the order of the steps and of the tests counts.
 */
import { callUi, isInCall, useCallStore } from './callStore';
import { CallsApi } from './CallsApi';
import { answerRing, clearRing, type IncomingRing, setActiveCall, showRing, useIncomingCall } from './incomingCall';
import { CALL_FRAMES } from './ringing/callFrames';

const session = (code: string) => ({ code, role: 'caller', video: false, group: false, name: 'friend' }) as const;

test('one call at a time: another is refused, the same one comes back to full view', () => {
  const changes = jest.fn();
  const stop = useCallStore.subscribe(changes);
  // There is no call yet, so this changes nothing and isn't counted below.
  callUi.minimise();
  callUi.open(session('A'));
  callUi.open(session('B'));
  callUi.minimise();
  expect(useCallStore.getState()).toMatchObject({ session: { code: 'A' }, view: 'mini' });
  callUi.open(session('A'));
  callUi.setLive({ muted: false });
  callUi.ended();
  callUi.ended();
  // The four changes are A opening, shrinking, coming back to full view and ending. Opening B,
  // muting to the value already there and ending twice notify nobody.
  expect([isInCall(), changes.mock.calls.length]).toEqual([false, 4]);
  callUi.open(session('B'));
  expect([isInCall(), useCallStore.getState().session?.code]).toEqual([true, 'B']);
  callUi.setRouteMounted(true);
  // Clearing resets the call but not routeMounted, which tells of the navigation stack and not of
  // the call.
  callUi.clear();
  expect(useCallStore.getState()).toMatchObject({ session: null, ended: false, routeMounted: true });
  stop();
});

test('rings: one on show, none during a call', () => {
  const ring = (code: string): IncomingRing => ({ code, video: false, group: false, from: { id: 'm', username: 'meher', avatarUrl: null }, at: 0 });
  expect(['A', 'A', 'B'].map((code) => showRing(ring(code)))).toEqual(['shown', 'same', 'busy']);
  // Clearing by another code must leave the ring on show alone.
  clearRing('B');
  expect(useIncomingCall.getState().ring?.code).toBe('A');
  setActiveCall('C');
  // The active call takes the ring of A off the screen. A ring for the active code itself is
  // 'same', any other is 'busy'.
  expect([useIncomingCall.getState().ring, showRing(ring('C')), showRing(ring('A'))]).toEqual([null, 'same', 'busy']);
  setActiveCall(null);
  expect(showRing(ring('A'))).toBe('shown');
});

test('whoever calls again while the last call still says goodbye isn’t told that their friend is busy', () => {
  const decline = jest.spyOn(CallsApi, 'decline').mockResolvedValue(undefined);
  const rings = (code: string) => CALL_FRAMES.call_ring({ code, from: { id: 'm', username: 'meher' } }, 'me');
  // The test before leaves a ring for A on show, which would make the rings here busy.
  clearRing();
  callUi.clear();
  callUi.open(session('AAAAAA'));
  setActiveCall('AAAAAA');
  rings('BBBBBB');
  expect(decline.mock.calls).toEqual([['BBBBBB']]);
  callUi.ended();
  rings('CCCCCC');
  // The ended call is still on show, so the new ring is neither shown nor declined; the count
  // stays at the one for BBBBBB.
  expect(decline).toHaveBeenCalledTimes(1);
  callUi.clear();
  setActiveCall(null);
  // The same ring, sent again once the call is cleared, is now shown: its earlier arrival didn't
  // use it up.
  rings('CCCCCC');
  expect(useIncomingCall.getState().ring?.code).toBe('CCCCCC');
  // A ring that was on its way doesn't ring on after the answer.
  answerRing('CCCCCC');
  rings('CCCCCC');
  expect(useIncomingCall.getState().ring).toBeNull();
});
