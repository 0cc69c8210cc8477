/*
 * Draws a post's media and opens the full-screen viewer from whatever was tapped. A video wins
 * over photos; several photos go into a grid when there is a layout for them, and other photos
 * fall to the carousel. The boxes are computed from a width held in state, which starts as a guess
 * and is corrected by layout events. Before the viewer opens, the block's place on screen is
 * stored under the post's id.
 */
import { type ComponentRef, memo, useRef, useState } from 'react';
import { type LayoutChangeEvent, Pressable, View, useWindowDimensions } from 'react-native';
import type { PostReaction } from '@/core/records/reactionKinds';
import type { PostMedia } from '@/core/records/post';
import { Image } from '@/platform/image';
import { feedTokens } from '@/ui/tokens';
import { InlineVideo } from './video/InlineVideo';
import { MediaCarousel } from './carousel/MediaCarousel';
import { MediaFrame } from './MediaFrame';
import { clipDurationMs, clipWindow } from './video/clipRules';
import { type FeedBox, type GridLayout, feedBox, mediaGridLayout } from './mediaBoxes';
import { a11yMediaLabel } from './mediaLabels';
import { setMorphRect } from './morphRect';
import { type ViewerStart, openMediaViewer } from './openMediaViewer';
import { vc } from './videoStyles';

interface PostMediaGridProps {
  media: readonly PostMedia[];
  /** Names this drawing of the post; the part before the first ":" is the post's id. */
  instanceKey: string;
  postId?: string;
  /** A photo was tapped twice; returns the reaction to celebrate. */
  onLike?: () => PostReaction | null | undefined | void;
  /** To lay out with until the width has been measured. */
  initialWidth?: number;
}

/**
 * Floor for the width guessed before layout; a measured width may be smaller.
 */
const LEAST_WIDTH = 200;

/** A post's video, or its photos: one, a grid of up to four, or a carousel. */
export const PostMediaGrid = memo(function PostMediaGrid({ media, instanceKey, postId, onLike, initialWidth }: PostMediaGridProps) {
  // Without postId, an instanceKey such as "42:home" gives the id "42"; a key with no colon is
  // used whole.
  const id = postId ?? instanceKey.split(':', 1)[0]!;
  const window = useWindowDimensions();
  const block = useRef<ComponentRef<typeof View>>(null);
  const [width, setWidth] = useState(() =>
    Math.max(LEAST_WIDTH, Math.round(initialWidth ?? window.width - 2 * feedTokens.padX)),
  );
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const measured = Math.round(nativeEvent.layout.width);
    // Zero widths and differences of up to 2 are ignored, so small rounding shifts cause no new
    // render: from 360, a measured 362 changes nothing and 363 is taken.
    if (measured > 0 && Math.abs(measured - width) > 2) setWidth(measured);
  };

  // Only the first video is shown, and photos beside it aren't drawn.
  const video = media.find(({ type }) => type === 'video');
  const photos = media.filter(({ type }) => type === 'image');
  const [first] = photos;
  const grid = video ? null : mediaGridLayout(photos, width);
  // A single photo with a grid layout still takes its box from that layout, though the carousel
  // draws it.
  const box = video || !grid ? feedBox(video ?? first ?? {}, width, window.height) : boxOf(grid);

  const open = (start: ViewerStart) => {
    const view = (start: ViewerStart) => openMediaViewer({ postId: id, ...start });
    // With no mounted view there is nothing to measure, so the stored rect is cleared and the
    // viewer opens anyway.
    if (!block.current) {
      setMorphRect(id, null);
      view(start);
      return;
    }
    block.current.measureInWindow((x, y, w) => {
      // The height comes from the computed box, not from the measurement. A zero width or height
      // stores null instead of a rect without area.
      setMorphRect(id, w > 0 && box.height > 0 ? { x, y, w, h: box.height } : null);
      view(start);
    });
  };
  const openPhoto = (index: number) => open({ index, kind: 'image' });

  if (!video && !first) return null;
  return (
    <View ref={block} onLayout={onLayout}>
      {video ? (
        <InlineVideo
          key={instanceKey}
          id={instanceKey}
          uri={video.url}
          durationMs={clipDurationMs(video)}
          poster={video.thumb}
          radius={feedTokens.mediaRadius}
          clipStart={clipWindow(video).start}
          clipEnd={clipWindow(video).end}
          onOpen={(at) => open({ kind: 'video', at })}
          style={{ width, height: box.height }}
        />
      ) : grid && photos.length > 1 ? (
        <PhotoGrid photos={photos} layout={grid} onOpen={openPhoto} />
      ) : (
        <MediaCarousel
          images={photos}
          box={box}
          radius={feedTokens.mediaRadius}
          resetKey={id}
          onOpen={openPhoto}
          onLike={onLike}
        />
      )}
    </View>
  );
});

/**
 * The floor of 1 keeps the ratio finite when the height is 0: 360 by 0 gives 360.
 */
const boxOf = ({ width, height }: GridLayout): FeedBox => ({
  width,
  height,
  ratio: width / Math.max(1, height),
  cropped: true,
});

interface PhotoGridProps {
  photos: readonly PostMedia[];
  layout: GridLayout;
  onOpen: (index: number) => void;
}

function PhotoGrid({ photos, layout: { width, height, tiles }, onOpen }: PhotoGridProps) {
  return (
    <MediaFrame width={width} height={height} radius={feedTokens.mediaRadius}>
      {tiles.map(({ index, x, y, w, h }) => {
        // Tiles refer to photos by index, so the layout must come from this same list; the same
        // index goes to onOpen.
        const photo = photos[index]!;
        return (
          <Pressable
            key={index}
            accessibilityRole="button"
            accessibilityLabel={`${a11yMediaLabel('image', index, photos.length)}. Opens full screen`}
            onPress={() => onOpen(index)}
            style={{ position: 'absolute', left: x, top: y, width: w, height: h }}
          >
            <Image
              source={photo.thumb ?? photo.url}
              placeholder={photo.th ? { thumbhash: photo.th } : undefined}
              placeholderContentFit="cover"
              recyclingKey={photo.url}
              contentFit="cover"
              cachePolicy="memory-disk"
              transition={180}
              style={vc.cover}
            />
          </Pressable>
        );
      })}
    </MediaFrame>
  );
}
