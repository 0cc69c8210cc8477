/*
 * Shows one gallery picture that can be pinched, dragged, zoomed by a double tap and thrown away
 * to close. The gestures share the values of `useZoom`, and its `rest` decides who owns a drag: at
 * 1 it pulls the picture away, above 1 it moves the picture within its room. The gestures run as
 * worklets and write shared values directly; React hears only when the picture becomes zoomed or
 * returns to its normal size, and when the gallery is to close.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  GestureDetector,
  GestureStateManager,
  type PanGestureConfig,
  type TapGestureConfig,
  useCompetingGestures,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { type SharedValue, interpolate, useAnimatedStyle, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { PostMedia } from '@/core/records/post';
import { Image } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { withTouchAction } from '@/ui/touch/touchAction';
import { FLY_OUT, flyOut, isThrown, sizeLeft } from '../pullAway';
import { vc } from '../videoStyles';
import { panRoom, useZoom } from './useZoom';

/** Of its size only the ratio counts. */
export type GalleryPicture = Pick<PostMedia, 'url' | 'width' | 'height'>;

interface ZoomPageProps {
  picture: GalleryPicture;
  width: number;
  height: number;
  /** Shared by all pages: 0 closed to 1 open, and how far a finger has pulled the picture away. */
  enter: SharedValue<number>;
  pulled: SharedValue<number>;
  onZoom: (zoomed: boolean) => void;
  onClose: () => void;
}

/** Nothing swings past its place. */
export const GALLERY_SPRING = { damping: 30, stiffness: 300, mass: 1, overshootClamping: true };
const DOUBLE_TAP_ZOOM = 2.5;
/**
 * A pinch may shrink the picture this far while the fingers are down; on release it springs back
 * to 1.
 */
const LEAST_LIVE = 0.8;

export function ZoomPage({ picture, width, height, enter, pulled, onZoom, onClose }: ZoomPageProps) {
  const zoom = useZoom(GALLERY_SPRING);
  const [zoomed, setZoomed] = useState(false);
  // A missing or zero size counts as square, which avoids a division by zero.
  const ratio = picture.width && picture.height ? picture.width / picture.height : 1;
  // Fits the whole picture into the page. In 400 by 800, a ratio of 2 gives 400 by 200, and a
  // ratio of 0.25 gives 200 by 800.
  const w = Math.min(width, height * ratio);
  const h = w / ratio;

  // The local state switches the touch action of the gestures, and the owner of the page is told
  // as well. It sets React state, so worklets must reach it through `scheduleOnRN`.
  const tellZoom = (now: boolean) => {
    setZoomed(now);
    onZoom(now);
  };
  const reset = () => {
    'worklet';
    zoom.reset();
    scheduleOnRN(tellZoom, false);
  };
  const tick = haptic.tick;
  /** In a browser, sideways drags belong to the pager as long as it may turn. */
  const besidePager = <Config extends object>(config: Config): Config => (zoomed ? config : withTouchAction('pan-x', config));

  const pinch = usePinchGesture(
    besidePager({
      testID: 'gallery-pinch',
      onUpdate: ({ scale }: { scale: number }) => {
        'worklet';
        zoom.pinch(scale, LEAST_LIVE);
      },
      onDeactivate: () => {
        'worklet';
        const rest = zoom.released();
        // `released` does not go below 1, so a picture pinched smaller ends up here too and also
        // returns to the middle.
        if (rest === 1) {
          reset();
          return;
        }
        zoom.settle(rest);
        scheduleOnRN(tellZoom, true);
      },
    }),
  );
  const throwConfig: PanGestureConfig = besidePager({
    testID: 'gallery-throw',
    activeOffsetY: [-12, 12],
    onUpdate: ({ translationY }) => {
      'worklet';
      // Reads the resting zoom and not the live scale, so a pinch that has not ended yet does not
      // stop the pull.
      if (zoom.rest.get() <= 1) pulled.set(translationY);
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      // Two fingers that zoomed may have pulled it along.
      if (zoom.rest.get() > 1 || !isThrown(pulled.get(), velocityY)) {
        pulled.set(withSpring(0, GALLERY_SPRING));
        return;
      }
      scheduleOnRN(tick);
      flyOut(pulled, velocityY, height);
      // The fade runs beside the flight, and closing waits for the fade to finish; if it is
      // interrupted, the gallery stays open. `pulled` returns to 0 only once the picture is
      // invisible, because all pages share it.
      enter.set(
        withTiming(0, FLY_OUT, (gone) => {
          if (!gone) return;
          pulled.set(0);
          scheduleOnRN(onClose);
        }),
      );
    },
  });
  const panConfig: PanGestureConfig = besidePager({
    testID: 'gallery-pan',
    manualActivation: true,
    // The pan decides at the first movement. Failing at normal size leaves the drag to the other
    // gestures, and reading the shared value avoids waiting for a render.
    onTouchesMove: ({ handlerTag }) => {
      'worklet';
      if (zoom.rest.get() > 1) GestureStateManager.activate(handlerTag);
      else GestureStateManager.fail(handlerTag);
    },
    onActivate: () => {
      'worklet';
      // Translations count from the start of the gesture, so `drag` needs the place where the
      // picture lay then.
      zoom.grab();
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      zoom.drag(translationX, translationY);
    },
    onDeactivate: () => {
      'worklet';
      const rest = zoom.rest.get();
      // A picture 400 wide at zoom 2.5 in a page of 400 may lie up to 300 off the middle. One 200
      // high in a page of 800 has no room and springs back to the middle.
      zoom.keepWithin(panRoom(w, rest, width), panRoom(h, rest, height));
    },
  });
  const tapConfig: TapGestureConfig = besidePager({
    testID: 'gallery-double-tap',
    numberOfTaps: 2,
    maxDelay: 260,
    onActivate: ({ absoluteX, absoluteY }) => {
      'worklet';
      scheduleOnRN(tick);
      if (zoom.rest.get() > 1) {
        reset();
        return;
      }
      // A tap at x 100 in a page 400 wide shifts the picture by (200 - 100) * 1.5 = 150. The
      // tapped point, 100 left of the middle, would move to 250 left of it, and the shift brings
      // it back under the finger.
      zoom.zoomOn(DOUBLE_TAP_ZOOM, absoluteX, absoluteY, width, height);
      scheduleOnRN(tellZoom, true);
    },
  });
  const moving = useSimultaneousGestures(pinch, usePanGesture(throwConfig), usePanGesture(panConfig));
  // Pinch, throw and pan may run together, but the double tap competes with them: whichever side
  // activates first cancels the other.
  const gesture = useCompetingGestures(useTapGesture(tapConfig), moving);

  // The shifts stand before the scale, so they are in screen units and a dragged picture keeps up
  // with the finger at every zoom.
  const moved = useAnimatedStyle(() => ({
    opacity: enter.get(),
    transform: [
      { translateX: zoom.tx.get() },
      { translateY: zoom.ty.get() + pulled.get() },
      { scale: zoom.scale.get() * interpolate(enter.get(), [0, 1], [0.88, 1]) * sizeLeft(pulled.get()) },
    ],
  }));
  return (
    <GestureDetector gesture={gesture}>
      <View style={[vc.center, { width, height, overflow: 'hidden' }]}>
        <Animated.View style={[{ width: w, height: h }, moved]}>
          <Image
            source={picture.url}
            contentFit="contain"
            cachePolicy="memory-disk"
            transition={120}
            accessible
            accessibilityLabel="Photo"
            style={vc.cover}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}
