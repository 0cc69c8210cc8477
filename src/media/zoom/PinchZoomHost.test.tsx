/*
 * Sends simulated pinches through `usePinchZoom` and checks the shared values it writes, the
 * picture in the store and what `onActive` hears. The first two tests render a source view, with
 * the host only in the first; the last one calls the layer directly to control the order of its
 * turns.
 */
import { act, render } from '@testing-library/react-native';
import { View } from 'react-native';
import { GestureDetector, GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { createGestureController, fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { PinchZoomHost } from './PinchZoomHost';
import { usePinchZoom } from './usePinchZoom';
import { hideZoom, showZoom, useZoomedPicture, zoom } from './zoomLayer';

jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  ...jest.requireActual('react-native-reanimated'),
  // The middle of this fixed frame is at 100, 50, which the expected shifts below are worked out
  // from.
  measure: () => ({ x: 0, y: 0, pageX: 16, pageY: 100, width: 200, height: 100 }),
}));

function Source({ onActive }: { onActive: (active: boolean) => void }) {
  const { ref, gesture } = usePinchZoom('https://quipzy.test/1', { onActive });
  return (
    <GestureDetector gesture={gesture}>
      <View ref={ref as never} />
    </GestureDetector>
  );
}

/**
 * Each pinch starts at 50, 50 and moves only sideways. As 50 is also the vertical middle of the
 * frame, `ty` stays 0 at every scale.
 */
const pinch = (scale: number, focalX: number) =>
  act(() =>
    fireGestureHandler(getByGestureTestId('pinch-zoom'), [
      { state: State.BEGAN },
      { state: State.ACTIVE, scale: 1, focalX: 50, focalY: 50 },
      { scale, focalX, focalY: 50 },
      { state: State.END, scale, focalX, focalY: 50 },
    ]),
  );

test('a pinch lifts a copy of the picture, keeps the pinched point under the fingers and lets it spring back', async () => {
  // With the clock held, the springs have not moved yet when the values are read, so they still
  // show the last update of the pinch.
  jest.useFakeTimers();
  const onActive = jest.fn();
  await render(
    <GestureHandlerRootView>
      <Source onActive={onActive} />
      <PinchZoomHost />
    </GestureHandlerRootView>,
  );
  const values = () => [zoom.scale, zoom.tx, zoom.ty].map((value) => value.get());
  await pinch(3, 60);
  // The fingers moved by 60 - 50 = 10, and the growth adds (50 - 100) * (1 - 3) = 100, which makes
  // 110.
  expect(values()).toEqual([3, 110, 0]);
  await pinch(9, 50);
  // 9 is cut to 4, so the shift is (50 - 100) * (1 - 4) = 150.
  expect(values()).toEqual([4, 150, 0]);
  await pinch(0.5, 70);
  // 0.5 is raised to 1, which leaves only the 20 that the fingers moved.
  expect(values()).toEqual([1, 20, 0]);
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(onActive).toHaveBeenLastCalledWith(true);
  // Long enough for the spring to come home and for the fade after it, which ends by hiding the
  // picture.
  await act(() => jest.advanceTimersByTime(3000));
  expect(values()).toEqual([1, 0, 0]);
  expect(onActive).toHaveBeenLastCalledWith(false);
  expect(useZoomedPicture.getState().picture).toBeNull();
  jest.useRealTimers();
});

test('a picture whose row goes while it is pinched leaves the screen with it', async () => {
  const onActive = jest.fn();
  const view = await render(
    <GestureHandlerRootView>
      <Source onActive={onActive} />
    </GestureHandlerRootView>,
  );
  // The gesture is left active without an end, so the picture can only go through the cleanup of
  // the unmounted source.
  await act(async () => {
    const pinching = createGestureController('pinch-zoom');
    pinching.begin();
    pinching.activate({ scale: 2 });
  });
  expect(onActive).toHaveBeenLastCalledWith(true);
  await view.rerender(<GestureHandlerRootView />);
  expect(useZoomedPicture.getState().picture).toBeNull();
  expect(onActive).toHaveBeenLastCalledWith(false);
});

test('a pinch that begins while the last picture fades keeps the layer', () => {
  const heard: string[] = [];
  const picture = (turn: number, uri: string) => ({
    turn,
    source: uri,
    uri,
    radius: 0,
    fit: 'cover' as const,
    onActive: (active: boolean) => heard.push(`${uri} ${active}`),
  });
  showZoom(picture(1, 'a'));
  showZoom(picture(2, 'b'));
  // Turn 1 ends after turn 2 has taken the layer, so hiding it must leave 'b' in place. The
  // expected order also shows that 'a' hears false before 'b' hears true.
  hideZoom(1);
  expect(useZoomedPicture.getState().picture?.uri).toBe('b');
  hideZoom(2);
  expect(heard).toEqual(['a true', 'a false', 'b true', 'b false']);
});
