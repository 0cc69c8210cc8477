/*
 * Draws a post's picture in flight between its tile in the feed and the full screen. The geometry
 * in from describes the tile end, and mp blends every measure from there to the full page, in
 * either direction. The picture hides as soon as stageVis rises above 0.
 */
import { View } from 'react-native';
import Animated, { type SharedValue, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import type { PostMedia } from '@/core/records/post';
import { Image } from '@/platform/image';
import { feedTokens } from '@/ui/tokens';
import { VideoPoster } from '../video/VideoPoster';
import { vc } from '../videoStyles';
import type { MorphSource } from './morphRules';

interface MorphPictureProps {
  media: PostMedia;
  from: MorphSource;
  /** 0 on the tile in the feed, 1 over the whole screen. */
  mp: SharedValue<number>;
  /** How far down it was let go. */
  backDy: SharedValue<number>;
  /** The page itself shows. */
  stageVis: SharedValue<number>;
}

/** The picture on its way between the feed and the viewer. */
export function MorphPicture({ media, from, mp, backDy, stageVis }: MorphPictureProps) {
  const { width, height, tx, ty, s, shownWidth, shownHeight } = from;
  const shown = useAnimatedStyle(() => ({ opacity: stageVis.get() > 0 ? 0 : 1 }));
  // With s = 0.5 and p = 0, q is 1 and the scale 0.5, so the box measures half of shownWidth on
  // screen; at p = 1 the scale is 1 and the shift is just backDy. The radius is divided by the
  // scale because the transform shrinks corners too.
  const travelling = useAnimatedStyle(() => {
    const p = mp.get();
    const q = 1 - p;
    const scale = 1 + (s - 1) * q;
    return {
      width: interpolate(p, [0, 1], [shownWidth, width]),
      height: interpolate(p, [0, 1], [shownHeight, height]),
      borderRadius: (feedTokens.mediaRadius * q) / scale,
      transform: [{ translateX: tx * q }, { translateY: ty * q + backDy.get() * p }, { scale }],
    };
  });
  // The inner view keeps the full width and height while the outer box changes size, so the
  // picture is cropped and not squeezed.
  return (
    <Animated.View style={[vc.cover, vc.center, vc.untouched, shown]}>
      <Animated.View style={[vc.center, { overflow: 'hidden' }, travelling]}>
        <View style={{ width, height }}>
          {media.type === 'video' ? (
            <VideoPoster url={media.url} thumb={media.thumb} />
          ) : (
            <Image source={media.url} placeholder={media.thumb} contentFit="cover" cachePolicy="memory-disk" style={vc.cover} />
          )}
        </View>
      </Animated.View>
    </Animated.View>
  );
}
