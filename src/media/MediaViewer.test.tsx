/*
 * Drives the single-picture viewer and the gallery through the same simulated gestures and checks
 * when they close, then checks the gallery's position label and its hold on video playback.
 * Gestures are found by test id, and animations run on fake timers, so time has to pass before the
 * result of a gesture is read.
 */
import { act, screen } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { State } from 'react-native-gesture-handler';
import { createGestureController, fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { getAnimatedStyle } from 'react-native-reanimated';
import { onPhone } from '@/ui/onPhone';
import { MediaGallery } from './MediaGallery';
import { MediaViewer } from './MediaViewer';
import { videoBus } from './video/videoBus';

const URL = 'https://quipzy.test/1';
/**
 * Plays one whole pan inside act. Leaving out velocityY makes it a pull judged by distance alone.
 */
const drag = (id: string, translationY: number, velocityY = 0, translationX = 0) =>
  act(() =>
    fireGestureHandler(getByGestureTestId(id), [
      { state: State.BEGAN },
      { state: State.ACTIVE, translationX: 0, translationY: 0 },
      { translationX, translationY },
      { state: State.END, translationX, translationY, velocityY },
    ]),
  );
const doubleTap = (id: string, absoluteX: number) =>
  act(() => fireGestureHandler(getByGestureTestId(id), [{ state: State.ACTIVE, absoluteX, absoluteY: 0 }, { state: State.END }]));
const styleOf = getAnimatedStyle as unknown as (view: unknown) => object;
/**
 * A second of fake time outlasts the viewer's 160 ms fade, after which onClose is called.
 */
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The gallery gets index 4 with a single image, so these cases also cover a start index past the
// end.
describe.each([
  ['the viewer', 'viewer', (onClose: () => void) => <MediaViewer uri={URL} visible onClose={onClose} />],
  ['the gallery', 'gallery', (onClose: () => void) => <MediaGallery images={[{ url: URL }]} index={4} visible onClose={onClose} />],
])('%s', (_, name, view) => {
  const pull = name === 'viewer' ? 'viewer-pan' : 'gallery-throw';
  // Columns are name, distance, speed and expected closes. 131 closes while 129 the other way
  // doesn't, and a speed of 901 is enough with no distance at all.
  test.each([
    ['far enough', 131, 0, 1],
    ['not far enough', -129, 0, 0],
    ['fast', 0, -901, 1],
  ])('is thrown away by a pull that goes %s', async (__, distance, speed, closed) => {
    const onClose = jest.fn();
    await onPhone(view(onClose));
    await pass();
    await drag(pull, distance, speed);
    await pass();
    expect(onClose).toHaveBeenCalledTimes(closed);
  });

  test('fingers that drift while they pinch pull nothing away', async () => {
    await onPhone(view(() => {}));
    const drift = createGestureController(pull);
    const pinch = createGestureController(`${name}-pinch`);
    await act(() => {
      for (const gesture of [drift, pinch]) {
        gesture.begin();
        gesture.activate();
      }
      // The pull reaches 60 before the pinch has scaled anything. The pinch then ends first, so
      // the drift ends on a zoomed picture and has to spring back to 0, which the Close button's
      // full opacity shows.
      drift.update({ translationX: 0, translationY: 60 });
      pinch.update({ scale: 2 });
      pinch.end({ scale: 2 });
      drift.end({ translationX: 0, translationY: 60, velocityY: 0 });
    });
    await pass();
    expect(styleOf(screen.getByLabelText('Close').parent)).toMatchObject({ opacity: 1 });
  });

  test('a picture that was zoomed moves instead of leaving', async () => {
    const onClose = jest.fn();
    await onPhone(view(onClose));
    await pass();
    await doubleTap(`${name}-double-tap`, 0);
    // Far and fast enough to close an unzoomed picture, as the second round proves once another
    // double tap has undone the zoom.
    await drag(pull, 400, 2000);
    await pass();
    expect(onClose).not.toHaveBeenCalled();
    await doubleTap(`${name}-double-tap`, 0);
    await drag(pull, 400, 2000);
    await pass();
    expect(onClose).toHaveBeenCalledTimes(1);
  });
});

test('the gallery says where it stands, and nothing plays under it', async () => {
  const images = [1, 2, 3].map((n) => ({ url: `${URL}${n}` }));
  const gallery = (visible: boolean, onShow = true) => (
    <IsFocusedContext value={onShow}>
      <MediaGallery images={images} index={1} visible={visible} onClose={() => {}} />
    </IsFocusedContext>
  );
  const { rerender } = await onPhone(gallery(true));
  // The index counts from 0 and the label from 1, so index 1 reads as photo 2.
  expect(screen.getByLabelText('Photo 2 of 3')).toBeTruthy();
  expect(videoBus.suspended).toBe(true);
  await rerender(gallery(true, false)); // Another screen has videos of its own.
  expect(videoBus.suspended).toBe(false);
  await rerender(gallery(true));
  expect(videoBus.suspended).toBe(true);
  await rerender(gallery(false));
  expect(videoBus.suspended).toBe(false);
  expect(screen.queryByLabelText('Photo 2 of 3')).toBeNull();
});
