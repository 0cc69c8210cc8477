/*
 * Shows one photo that can be pinched, dragged while zoomed, tapped and double-tapped. Gesture
 * callbacks run as worklets on the UI thread and change the shared values in useZoom, which the
 * animated style reads without a React render. What the parent must know goes back through
 * scheduleOnRN. An unzoomed photo gives up its pan, which leaves the drag to the gestures around
 * it.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import {
  GestureDetector,
  GestureStateManager,
  useExclusiveGestures,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { PostMedia } from '@/core/records/post';
import { Image } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { ratioOf } from '../mediaBoxes';
import { vc } from '../videoStyles';
import { panRoom, useZoom } from '../zoom/useZoom';

interface ZoomImageProps {
  m: PostMedia;
  width: number;
  height: number;
  /** The photo that is shown; its neighbours wait unzoomed. */
  active: boolean;
  /**
   * Told when a pinch ends or a double tap undoes the zoom, not while the fingers move.
   */
  onZoom: (zoomed: boolean) => void;
  onTap: () => void;
  /**
   * Places are measured from the window, not from the photo.
   */
  onLike: (x: number, y: number) => void;
  label: string;
}

/**
 * Damping of 28 is just under the critical 2·√(280·0.9), about 31.7, so the spring would swing a
 * little past its target; the clamp stops it there.
 */
export const PHOTO_SPRING = { damping: 28, stiffness: 280, mass: 0.9, overshootClamping: true };
const LEAST_LIVE = 0.85;
/** Smaller than this counts as not zoomed. */
const LEAST_ZOOM = 1.02;
/**
 * Both the longest gap within a double tap and the longest press that is still a tap.
 */
const TAP_MS = 240;
/** A quick drag across a zoomed photo is no tap. */
const TAP_ROOM = 16;

export function ZoomImage({ m, width, height, active, onZoom, onTap, onLike, label }: ZoomImageProps) {
  const zoom = useZoom(PHOTO_SPRING);
  const ratio = ratioOf(m);
  // Fits the whole photo into the frame. In 400 by 800, a ratio of 2 gives 400 by 200, and a ratio
  // of 0.25 gives 200 by 800.
  const w = Math.min(width, height * ratio);
  const h = w / ratio;

  const { clear } = zoom;
  // Clears a photo that is no longer shown. onZoom is not called here, so the parent has to reset
  // its own flag when the photo changes.
  useEffect(() => {
    if (!active) clear();
    // It only reaches for shared values.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [active]);

  const reset = () => {
    'worklet';
    zoom.reset();
    scheduleOnRN(onZoom, false);
  };
  const keepWithin = () => {
    'worklet';
    // Room to move comes from the fitted picture, not the frame, at the scale it rests at.
    const rest = zoom.rest.get();
    zoom.keepWithin(panRoom(w, rest, width), panRoom(h, rest, height));
  };
  const tick = haptic.tick;

  const pinch = usePinchGesture({
    testID: 'photo-pinch',
    onUpdate: ({ scale }) => {
      'worklet';
      zoom.pinch(scale, LEAST_LIVE);
    },
    onDeactivate: () => {
      'worklet';
      const rest = zoom.released();
      // A release at 1.01 snaps back and reports no zoom; at 1.5 the scale is kept and the shift
      // brought within bounds.
      if (rest <= LEAST_ZOOM) {
        reset();
        return;
      }
      zoom.settle(rest);
      scheduleOnRN(onZoom, true);
      keepWithin();
    },
  });
  const pan = usePanGesture({
    testID: 'photo-pan',
    manualActivation: true,
    onTouchesMove: ({ handlerTag }) => {
      'worklet';
      // The first move decides: a zoomed photo takes the drag, any other fails at once so that the
      // pager can have it.
      if (zoom.rest.get() > 1) GestureStateManager.activate(handlerTag);
      else GestureStateManager.fail(handlerTag);
    },
    onActivate: () => {
      'worklet';
      zoom.grab();
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      // Translations are totals since the pan began, so grab comes first to mark the start.
      zoom.drag(translationX, translationY);
    },
    onDeactivate: keepWithin,
  });
  const twice = useTapGesture({
    testID: 'photo-twice',
    numberOfTaps: 2,
    maxDelay: TAP_MS,
    maxDistance: TAP_ROOM,
    onActivate: ({ absoluteX, absoluteY }) => {
      'worklet';
      // On a zoomed photo a double tap undoes the zoom; only an unzoomed one is liked.
      if (zoom.rest.get() > 1) {
        scheduleOnRN(tick);
        reset();
      } else {
        scheduleOnRN(onLike, absoluteX, absoluteY);
      }
    },
  });
  const once = useTapGesture({
    testID: 'photo-once',
    maxDuration: TAP_MS,
    maxDistance: TAP_ROOM,
    onActivate: () => {
      'worklet';
      scheduleOnRN(onTap);
    },
  });
  // Pinch and pan may run together. A single tap waits until a double tap is ruled out, so onTap
  // comes a moment late but never fires for a like.
  const gesture = useSimultaneousGestures(pinch, pan, useExclusiveGestures(twice, once));

  // The shift stands before the scale, so it is in screen points and does not grow with the zoom.
  const zoomed = useAnimatedStyle(() => ({
    transform: [{ translateX: zoom.tx.get() }, { translateY: zoom.ty.get() }, { scale: zoom.scale.get() }],
  }));
  return (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        role="img"
        aria-label={label}
        accessibilityHint="Pinch to zoom"
        style={[vc.center, { width, height, overflow: 'hidden' }]}
      >
        <Animated.View style={[{ width: w, height: h }, zoomed]}>
          <Image
            source={m.url}
            placeholder={m.th ? { thumbhash: m.th } : m.thumb}
            contentFit="contain"
            placeholderContentFit="contain"
            cachePolicy="memory-disk"
            priority={active ? 'high' : 'normal'}
            transition={120}
            style={vc.cover}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}
