/*
 * Draws nothing until the store holds a picture, then a black backdrop and a copy of the image on
 * top. The store decides what is drawn, while frame, shift and scale come from shared values, so a
 * pinch moves the copy without rendering React again.
 */
import { View } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { Image } from '@/platform/image';
import { vc } from '../videoStyles';
import { useZoomedPicture, zoom } from './zoomLayer';

const DARKEST = 0.72;

/** Draws the picture that is being pinched exactly over its source, and grows it over everything. */
export function PinchZoomHost() {
  const picture = useZoomedPicture((state) => state.picture);
  // At scale 1.5 with `on` at 1 the backdrop reaches 0.36; from scale 2 it stays at 0.72. Fading
  // `on` to 0 takes it away.
  const backdrop = useAnimatedStyle(() => ({
    opacity: zoom.on.get() * interpolate(zoom.scale.get(), [1, 2], [0, DARKEST], Extrapolation.CLAMP),
  }));
  const lifted = useAnimatedStyle(() => ({
    left: zoom.x.get(),
    top: zoom.y.get(),
    width: zoom.width.get(),
    height: zoom.height.get(),
    transform: [{ translateX: zoom.tx.get() }, { translateY: zoom.ty.get() }, { scale: zoom.scale.get() }],
  }));
  // This has to follow the hooks above, which must run in the same order on every render.
  if (!picture) return null;
  return (
    <View style={[vc.cover, vc.untouched]}>
      <Animated.View style={[vc.cover, { backgroundColor: 'black' }, backdrop]} />
      <Animated.View style={[{ position: 'absolute', overflow: 'hidden', borderRadius: picture.radius }, lifted]}>
        <Image source={picture.uri} contentFit={picture.fit} cachePolicy="memory-disk" style={vc.cover} />
      </Animated.View>
    </View>
  );
}
