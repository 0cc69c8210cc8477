/*
 * Checks the two pure functions behind the call notice, the reducer and the button parser, by
 * calling them directly, so no native module is involved.
 */
import { initialOngoing, parseOngoingAction, reduceOngoing } from './ongoingCall';

const info = { name: ' Meher ', code: 'ABC234', video: false };

test('the phone hears of real changes only', () => {
  const started = reduceOngoing(initialOngoing, { type: 'start', info });
  expect(started.ops).toEqual([{ type: 'start', name: 'Meher', code: 'ABC234', video: false, muted: false }]);
  const ops = (action: Parameters<typeof reduceOngoing>[1], state = started.state) => reduceOngoing(state, action).ops.map(({ type }) => type);
  // The state has Meher unmuted: an equal start gives nothing, a changed mute only an update, a
  // new name a full start. From idle, an empty code, an update and a stop give nothing.
  expect([
    ops({ type: 'start', info, muted: false }),
    ops({ type: 'start', info, muted: true }),
    ops({ type: 'start', info: { ...info, name: 'Meher K' } }),
    ops({ type: 'start', info: { ...info, code: '' } }, initialOngoing),
    ops({ type: 'update', muted: true }, initialOngoing),
    ops({ type: 'stop' }, initialOngoing),
    ops({ type: 'stop' }),
  ]).toEqual([[], ['update'], ['start'], [], [], [], ['stop']]);
  // A name of spaces trims to nothing, so the fallback title is used.
  expect(reduceOngoing(initialOngoing, { type: 'start', info: { ...info, name: '   ' } }).ops[0]).toMatchObject({ name: 'Call' });
});

test('only the notice’s own buttons count', () => {
  expect([{ action: 'mute' }, { action: 'open' }, null].map(parseOngoingAction)).toEqual(['mute', null, null]);
});
