/*
 * Lifts a picture out of a list while two fingers hold it. The start of a pinch measures the view,
 * fills the shared `zoom` values and then asks the layer to show the copy; updates write only
 * shared values. The end springs the copy home, fades it and hides it. Each pinch takes a new turn
 * number, so that the late end of one can be told from the next.
 */
import { useEffect, useId } from 'react';
import { type PinchGestureConfig, usePinchGesture } from 'react-native-gesture-handler';
import { measure, useAnimatedRef, withSpring, withTiming } from 'react-native-reanimated';
import type Animated from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ImageContentFit } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { withTouchAction } from '@/ui/touch/touchAction';
import { dropZoom, hideZoom, showZoom, zoom } from './zoomLayer';

interface PinchZoomOptions {
  /** Of the source's corners. */
  radius?: number;
  fit?: ImageContentFit;
  enabled?: boolean;
  /** The picture was lifted out of its place, or is back in it. */
  onActive?: (active: boolean) => void;
}

const MAX = 4;
const SPRING = { damping: 22, stiffness: 240, mass: 0.9 };
const FADE = { duration: 60 };

/** Lets a picture in a list be pinched over the whole screen. Attach `ref` and `gesture` to the view that shows it. */
export function usePinchZoom(uri: string, { radius = 0, fit = 'cover', enabled = true, onActive }: PinchZoomOptions = {}) {
  const ref = useAnimatedRef<Animated.View>();

  const source = useId();
  // A row can unmount in the middle of a pinch, when no spring is left to bring its picture home.
  useEffect(() => () => dropZoom(source), [source]);

  // Runs on the React side, as it touches the store and calls `onActive`. The turn is passed in
  // because the shared one may have moved on by then.
  const show = (turn: number) => {
    haptic.tick();
    showZoom({ turn, source, uri, radius, fit, onActive });
  };

  const config: PinchGestureConfig = withTouchAction('pan-y', {
    testID: 'pinch-zoom',
    enabled,
    onActivate: ({ focalX, focalY }) => {
      'worklet';
      const source = measure(ref);
      // Without a measured frame there is nowhere to lay the copy, so the pinch does not begin.
      if (!source) return;
      zoom.x.set(source.pageX);
      zoom.y.set(source.pageY);
      zoom.width.set(source.width);
      zoom.height.set(source.height);
      zoom.fx0.set(focalX);
      zoom.fy0.set(focalY);
      // Setting plain values also ends springs still running from the last pinch, whose callback
      // then gets false.
      zoom.scale.set(1);
      zoom.tx.set(0);
      zoom.ty.set(0);
      zoom.on.set(1);
      zoom.turn.set(zoom.turn.get() + 1);
      scheduleOnRN(show, zoom.turn.get());
    },
    onUpdate: ({ scale, focalX, focalY }) => {
      'worklet';
      if (zoom.on.get() === 0) return;
      // A scale of 9 counts as 4, and one of 0.5 as 1.
      const s = Math.min(MAX, Math.max(1, scale));
      const fx0 = zoom.fx0.get();
      const fy0 = zoom.fy0.get();
      zoom.scale.set(s);
      // What lay between the fingers stays between them.
      zoom.tx.set(focalX - fx0 + (fx0 - zoom.width.get() / 2) * (1 - s));
      // The copy grows around its middle, so the second term takes back what growth adds. In a
      // height of 100, a point at 20 lies 30 above the middle; scale 2 puts it 60 above, and (20 -
      // 50) * (1 - 2) = 30 brings it back.
      zoom.ty.set(focalY - fy0 + (fy0 - zoom.height.get() / 2) * (1 - s));
    },
    onFinalize: () => {
      'worklet';
      // This also runs for pinches that failed before they were activated, which have nothing to
      // bring home.
      if (zoom.on.get() === 0) return;
      const turn = zoom.turn.get();
      zoom.tx.set(withSpring(0, SPRING));
      zoom.ty.set(withSpring(0, SPRING));
      zoom.scale.set(
        withSpring(1, SPRING, (home) => {
          // A new pinch that interrupts the spring makes `home` false and keeps the layer on. If
          // it interrupts the fade, `hideZoom` is still called, but with the turn of the old
          // pinch.
          if (home) zoom.on.set(withTiming(0, FADE, () => scheduleOnRN(hideZoom, turn)));
        }),
      );
    },
  });
  return { ref, gesture: usePinchGesture(config) };
}
