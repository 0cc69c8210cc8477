/*
 * Draws one tile of the media grid and wires its touches: a tap opens the media viewer, a long
 * press the screen of the post. Both start with the same press, which informs the tap guard and
 * prepares the post before it is clear which of the two it will be. Videos show a poster with a
 * duration chip, photos an image.
 */
import type { Href } from 'expo-router';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { MediaTile } from '@/core/records/profile';
import { route } from '@/core/rest/route';
import { openMediaViewer } from '@/media/openMediaViewer';
import { PlayBadge } from '@/media/video/PlayBadge';
import { VideoPoster } from '@/media/video/VideoPoster';
import { preparePost } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { pressTapGuard } from '@/ui/touch/tapGuard';
import { C, F, radius } from '@/ui/tokens';
import { fmtDuration } from '../profileRules';

/**
 * Shorter than Pressable's usual 500 ms.
 */
const LONG_PRESS_MS = 350;
const postScreen = route`/post/${'postId'}`;

/** One photo or video in a profile's grid. */
export function MediaCell({ tile, width }: { tile: MediaTile; width: number }) {
  const styles = useStyles();
  // Kept in state so that one guard lasts as long as the cell. A new one on each render could miss
  // the press that began before it.
  const [tap] = useState(() => pressTapGuard());
  const { postId, index, type, url, thumb, count, durationMs } = tile;
  const video = type === 'video';
  const duration = fmtDuration(durationMs);

  const openViewer = () => openMediaViewer({ postId, index, kind: type });
  // Pressable doesn't call onPress after a long press it has handled, so the viewer doesn't open
  // as well.
  const openPost = () => {
    haptic.tap();
    pushOnce(postScreen(postId) as Href);
  };
  return (
    <Pressable
      role="button"
      accessibilityLabel={`${video ? `Video ${duration}`.trim() : 'Photo'}. Long press to open the post`}
      delayLongPress={LONG_PRESS_MS}
      onPressIn={(event) => {
        tap.onPressIn(event);
        preparePost(postId);
      }}
      onPress={tap.guard(openViewer)}
      onLongPress={openPost}
      style={({ pressed }) => [styles.cell, { width, height: (4 / 3) * width }, pressed && styles.pressed]}
    >
      {video ? (
        <VideoPoster url={url} thumb={thumb} glyph={false} />
      ) : (
        <Image
          source={thumb ?? url}
          recyclingKey={thumb ?? url}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={120}
          style={StyleSheet.absoluteFill}
        />
      )}
      {video && !thumb && <PlayBadge size={40} />}
      {video && <Chip icon text={duration} />}
      {!video && index === 0 && count > 1 && <Chip text={`1/${count}`} />}
    </Pressable>
  );
}

/**
 * A video keeps its play icon even when its length is unknown. Among photos only the first of
 * several gets a chip, such as "1/4" for a post with four.
 */
function Chip({ icon = false, text }: { icon?: boolean; text: string }) {
  const styles = useStyles();
  return (
    <View style={styles.chip}>
      {icon && <Icon name="play" weight="fill" size={10} color={C.white} />}
      {text !== '' && <Text style={styles.chipText}>{text}</Text>}
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the picture to the rounded corners. The chip has fixed colours
 * instead of the theme's because it lies on the media, and `tabular-nums` gives its digits equal
 * widths.
 */
const useStyles = makeStyles((c) => ({
  cell: { overflow: 'hidden', borderRadius: 6, backgroundColor: c.mediaPlaceholder },
  pressed: { opacity: 0.8, transform: [{ scale: 0.98 }] },
  chip: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    minHeight: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 7,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(5,8,10,0.62)',
  },
  chipText: { fontFamily: F.bold, fontSize: 11.5, color: C.white, fontVariant: ['tabular-nums'] },
}));
