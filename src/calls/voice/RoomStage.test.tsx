/*
 * Checks the effects of `RoomStage` against hand-made rooms, with `VoiceStage` mocked to draw
 * nothing. One test ends a room while its screen is out of focus; the other opens a call while the
 * room's microphone is on.
 */
import { act, render } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { callUi } from '../callStore';
import { RoomStage } from './RoomStage';
import { newVoiceStore } from './voiceRoom';

jest.mock('./VoiceStage', () => ({ VoiceStage: () => null }));

test('a room that ends under another screen is left on the way back to it', async () => {
  // `begin` stores the stage's own callback here, so calling `end()` later plays the end of the
  // room.
  let end = () => {};
  const room = { store: newVoiceStore('', false), begin: (gone: () => void) => void (end = gone), toggleMute() {}, close() {} };
  const leave = jest.fn();
  const stage = (shown: boolean) => (
    <IsFocusedContext value={shown}>
      <RoomStage open={() => room} provider="" title="" onLeave={leave} />
    </IsFocusedContext>
  );
  const { rerender } = await render(stage(false));
  await act(async () => end());
  expect(leave).not.toHaveBeenCalled();
  await rerender(stage(true));
  expect(leave).toHaveBeenCalledTimes(1);
});

test('what is said on a call is not heard in the room', async () => {
  const store = newVoiceStore('', true);
  const toggleMute = jest.fn(() => store.setState(({ muted }) => ({ muted: !muted })));
  await render(<RoomStage open={() => ({ store, begin() {}, toggleMute, close() {} })} provider="" title="" onLeave={() => {}} />);
  await act(async () => callUi.open({ code: 'ABC234', role: 'callee', video: false, group: false, name: 'asha' }));
  // A call is on and the microphone is open, but the room isn't ready yet, so there is nothing to
  // mute.
  expect(toggleMute).not.toHaveBeenCalled();
  await act(async () => store.setState({ ready: true }));
  // One toggle, not two: it sets `muted` to true, which makes `overheard` false again, so the
  // effect's next run does nothing.
  expect([toggleMute.mock.calls.length, store.getState().muted]).toEqual([1, true]);
});
