/*
 * Lays out the media of a reply: one item fills the width in its own proportions, several become
 * square cells, two to a row. Nothing is rendered for an empty list.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommentMedia } from '@/core/records/comment';
import { Image } from '@/platform/image';
import { useColors } from '@/ui/theme';

/**
 * A picture of 4000 by 1000 has a ratio of 4 and is held to 1.8, and one of 300 by 900 is raised
 * to 0.6. A missing or zero side falls back to 1.33, which also avoids dividing by zero.
 */
const shapeOf = ({ width, height }: CommentMedia) =>
  width && height ? Math.min(1.8, Math.max(0.6, width / height)) : 1.33;

/** The GIF or the photos of a reply. */
export const ReplyMedia = memo(function ReplyMedia({ media }: { media: readonly CommentMedia[] }) {
  const { mediaPlaceholder } = useColors();
  const [first] = media;
  if (!first) return null;
  const single = media.length === 1;
  const shape = single ? [styles.single, { aspectRatio: shapeOf(first) }] : styles.cell;
  return (
    <View style={styles.grid}>
      {media.map((item, i) => {
        // A GIF takes its full address even if it has a thumbnail; a photo prefers the thumbnail.
        const url = item.type !== 'gif' && item.thumb ? item.thumb : item.url;
        return (
          <Image
            key={`${i}:${url}`}
            source={url}
            placeholder={item.type !== 'gif' && item.th ? { thumbhash: item.th } : undefined}
            contentFit="cover"
            transition={120}
            accessible
            accessibilityLabel={item.type === 'gif' ? 'GIF' : 'Photo'}
            style={[shape, { backgroundColor: mediaPlaceholder }]}
          />
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 4, marginTop: 4 },
  single: { width: '100%', maxHeight: 360, borderRadius: 14 },
  cell: { width: '49%', aspectRatio: 1, borderRadius: 14 },
});
