/*
 * Shows one picture full screen and lets fingers zoom it, move it or throw it away. Two shared
 * values drive the look: one fades the stage in and out, the other holds how far the picture is
 * pulled, while the zoom keeps its own offset and scale. The pan feeds the pull as long as the
 * zoom rests at 1 and moves the zoomed picture otherwise. The gesture callbacks are worklets, so
 * work on the React side, such as closing, is reached through scheduleOnRN.
 */
import { useEffect } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import {
  GestureDetector,
  useCompetingGestures,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { OverlayModal } from '@/ui/layers/overlay';
import { RoundButton } from './RoundButton';
import { useScreenProtected } from './captureGuard';
import { backdropLeft, controlsLeft, flyOut, isThrown, sizeLeft } from './pullAway';
import { useZoom } from './zoom/useZoom';
import { vc } from './videoStyles';

interface MediaViewerProps {
  uri?: string | null;
  visible: boolean;
  onClose: () => void;
  /** What the picture is. */
  label?: string;
}

const SPRING = { damping: 24, stiffness: 260, mass: 1 };
const FADE = { duration: 160, ...knowsCalm };
const DOUBLE_TAP_ZOOM = 2.5;
const LEAST_LIVE = 0.8;

/** One picture over everything else, to look at closely and throw away. */
export function MediaViewer({ uri, visible, onClose, label = 'Photo' }: MediaViewerProps) {
  // An empty or missing uri keeps the viewer closed even when visible is true. The stage is
  // mounted only while open, so each opening starts with fresh animation and zoom values.
  const open = visible && !!uri;
  // A window of the platform's own lies outside the one that is kept from being captured.
  const native = !useScreenProtected();
  return (
    <OverlayModal native={native} visible={open} transparent animationType="none" onRequestClose={onClose}>
      {open && <PhotoStage uri={uri} label={label} onClose={onClose} />}
    </OverlayModal>
  );
}

interface PhotoStageProps {
  uri: string;
  label: string;
  onClose: () => void;
}

function PhotoStage({ uri, label, onClose }: PhotoStageProps) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const calm = useCalm();
  // The picture's box is a square on the shorter side: a 390 by 844 window gives 390 by 390, and
  // the photo is fitted whole inside it.
  const side = Math.min(width, height);

  const enter = useSharedValue(0);
  const pulled = useSharedValue(0);
  const zoom = useZoom(SPRING);
  useEffect(() => {
    enter.set(calm ? withTiming(1, FADE) : withSpring(1, SPRING));
  }, [enter, calm]);

  const tick = haptic.tick;
  const pinch = usePinchGesture({
    testID: 'viewer-pinch',
    onUpdate: ({ scale }) => {
      'worklet';
      zoom.pinch(scale, LEAST_LIVE);
    },
    onDeactivate: () => {
      'worklet';
      // A pinch that comes to rest at exactly 1 goes through reset, any other resting scale
      // through settle.
      const rest = zoom.released();
      if (rest === 1) zoom.reset();
      else zoom.settle(rest);
    },
  });
  const pan = usePanGesture({
    testID: 'viewer-pan',
    onActivate: () => {
      'worklet';
      zoom.grab();
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      // While the zoom rests at 1 only vertical movement counts, and sideways drift is dropped.
      if (zoom.rest.get() > 1) zoom.drag(translationX, translationY);
      else pulled.set(translationY);
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      const zoomed = zoom.rest.get() > 1;
      if (zoomed) {
        // Half of what the scaled square gains over its unscaled size: at scale 2.5 and side 390
        // that is (1.5 × 390) / 2 = 292.5 either way.
        const most = ((zoom.scale.get() - 1) * side) / 2;
        zoom.keepWithin(most, most);
      }
      // Two fingers that zoomed may have pulled it along.
      if (zoomed || !isThrown(pulled.get(), velocityY)) {
        pulled.set(withSpring(0, SPRING));
        return;
      }
      scheduleOnRN(tick);
      flyOut(pulled, velocityY, height);
      // onClose waits for the fade to finish, since calling it at once would let the owner unmount
      // the stage in mid-flight. The callback gets false when another animation on enter cuts this
      // one short, and then nothing closes from here.
      enter.set(
        withTiming(0, FADE, (gone) => {
          if (gone) scheduleOnRN(onClose);
        }),
      );
    },
  });
  const twice = useTapGesture({
    testID: 'viewer-double-tap',
    numberOfTaps: 2,
    maxDelay: 260,
    onActivate: ({ absoluteX, absoluteY }) => {
      'worklet';
      if (zoom.rest.get() > 1) zoom.reset();
      else zoom.zoomOn(DOUBLE_TAP_ZOOM, absoluteX, absoluteY, width, height);
      scheduleOnRN(tick);
    },
  });
  // Pinch and pan may be active together, which lets two fingers zoom and move at once; the double
  // tap races that pair, and whichever side activates first cancels the other.
  const gesture = useCompetingGestures(twice, useSimultaneousGestures(pinch, pan));

  const backdrop = useAnimatedStyle(() => ({ opacity: enter.get() * backdropLeft(pulled.get()) }));
  const picture = useAnimatedStyle(() => ({
    opacity: enter.get(),
    transform: [
      { translateX: zoom.tx.get() },
      { translateY: zoom.ty.get() + pulled.get() },
      { scale: zoom.scale.get() * interpolate(enter.get(), [0, 1], [0.86, 1]) * sizeLeft(pulled.get()) },
    ],
  }));
  const controls = useAnimatedStyle(() => ({ opacity: enter.get() * controlsLeft(pulled.get()) }));
  return (
    <View accessibilityViewIsModal aria-modal style={vc.cover}>
      <Animated.View style={[vc.cover, styles.backdrop, backdrop]} />
      <GestureDetector gesture={gesture}>
        <View style={[vc.cover, vc.center]}>
          <Animated.View style={[styles.picture, { width: side, height: side }, picture]}>
            <Image source={uri} contentFit="contain" cachePolicy="memory-disk" accessible accessibilityLabel={label} style={vc.cover} />
          </Animated.View>
        </View>
      </GestureDetector>
      <Animated.View style={[styles.close, { top: top + 10 }, controls]}>
        <RoundButton icon="close" label="Close" size={40} onPress={onClose} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'black' },
  picture: { overflow: 'hidden', borderRadius: 4 },
  close: { position: 'absolute', left: 16 },
});
