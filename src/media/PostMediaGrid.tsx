import { memo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { PostReaction } from '@/core/records/reactionKinds';
import type { PostMedia } from '@/core/records/post';
import { Image } from '@/platform/image';
import { makeStyles } from '@/ui/theme';
import { feedTokens } from '@/ui/tokens';
import { feedBox, mediaGridLayout } from './mediaBoxes';

export interface PostMediaGridProps {
  media: readonly PostMedia[];
  /** Names this drawing of the post; the part before the first ":" is the post's id. */
  instanceKey: string;
  postId?: string;
  /** A photo was tapped twice; returns the reaction to celebrate. */
  onLike?: () => PostReaction | null | undefined | void;
  initialWidth?: number;
}

/** A post's photos or its video. */
export const PostMediaGrid = memo(function PostMediaGrid({ media, initialWidth }: PostMediaGridProps) {
  const styles = useStyles();
  const window = useWindowDimensions();
  const [width, setWidth] = useState(() => Math.max(200, Math.round(initialWidth ?? window.width - 2 * feedTokens.padX)));
  const [first] = media;
  if (!first) return null;

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const measured = Math.round(nativeEvent.layout.width);
    if (measured > 0 && Math.abs(measured - width) > 2) setWidth(measured);
  };
  const video = media.find(({ type }) => type === 'video');
  const photos = media.filter(({ type }) => type === 'image');
  const box = feedBox(video ?? first, width, window.height);
  const layout = (!video && mediaGridLayout(photos, width)) || {
    height: box.height,
    tiles: [{ index: 0, x: 0, y: 0, w: width, h: box.height }],
  };
  return (
    <View onLayout={onLayout}>
      <View style={[styles.frame, { height: layout.height }]}>
        {layout.tiles.map(({ index, x, y, w, h }) => {
          const item = video ?? photos[index]!;
          return (
            <Image
              key={index}
              source={item.thumb ?? item.url}
              placeholder={item.th ? { thumbhash: item.th } : undefined}
              recyclingKey={item.url}
              contentFit="cover"
              transition={180}
              style={{ position: 'absolute', left: x, top: y, width: w, height: h }}
            />
          );
        })}
      </View>
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  frame: {
    overflow: 'hidden',
    borderRadius: feedTokens.mediaRadius,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: c.border,
    backgroundColor: c.mediaPlaceholder,
  },
}));
