/*
 * Opens a group call under one name, renames it, and checks that freeLine then answers false for
 * the new name with the call still open.
 */
import { callUi, isInCall } from './callStore';
import { freeLine } from './freeLine';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

test('who was rung into the squad’s call returns to it by the squad’s name', async () => {
  callUi.open({ code: 'A', role: 'callee', video: true, group: true, name: 'meher & friends' });
  callUi.named('B', 'Another call');
  callUi.named('A', 'Snooze Nagar');
  expect([await freeLine('Snooze Nagar'), isInCall()]).toEqual([false, true]);
});
