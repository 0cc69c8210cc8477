/*
 * Shows a picture message in a box sized by pictureBox, and tells one tap from two. A single tap
 * opens the viewer, which is mounted only while open; a double tap plays hearts and reports to the
 * caller. The two effects have separate state, so loving a picture doesn't open it.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import type { Message } from '@/core/records/message';
import { MediaViewer } from '@/media/MediaViewer';
import { Image } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { CHAT_PALETTES } from './chatPalettes';
import { HeartBurst } from './HeartBurst';
import { pictureBox } from './pictureBox';
import { useTwoTaps } from './useTwoTaps';

interface PhotoBubbleProps {
  m: Message;
  mine: boolean;
  /**
   * Without it there is no double tap at all: no love handler is passed on and the accessibility
   * hint is left out.
   */
  onDoubleTap?: () => void;
  onLongPress?: () => void;
}

/** A photo or GIF: a tap looks at it closely, two taps love it. */
export function PhotoBubble({ m, mine, onDoubleTap, onLongPress }: PhotoBubbleProps) {
  const styles = useStyles();
  const [open, setOpen] = useState(false);
  // Counts the double taps. At 0 no burst is mounted; after that each one hands HeartBurst a
  // higher number, so a second love differs from the first.
  const [hearts, setHearts] = useState(0);
  const isGif = m.media_type === 'gif';
  // A message without media_meta leaves all four undefined. Then pictureBox gets no size, the
  // image has no placeholder, and a GIF is read out simply as "GIF".
  const { width, height, title, still } = m.media_meta ?? {};

  const look = () => {
    haptic.tap();
    setOpen(true);
  };
  const love = () => {
    haptic.success();
    // The updater form counts from the latest value, so taps in quick succession aren't lost.
    setHearts((n) => n + 1);
    onDoubleTap?.();
  };
  // useTwoTaps is a hook although it is called among the props below, so this JSX must be reached
  // at every render: no early return may be put before it.
  return (
    <>
      <Pressable
        role="button"
        aria-label={isGif ? title || 'GIF' : 'Photo, tap to open'}
        accessibilityHint={onDoubleTap && 'Double tap quickly twice to react with a heart'}
        onPress={useTwoTaps(look, onDoubleTap && love)}
        onLongPress={onLongPress}
        style={[styles.box, mine ? styles.mine : styles.theirs]}
      >
        <View style={pictureBox(width, height)}>
          <Image
            source={m.media_url}
            placeholder={still}
            placeholderContentFit="cover"
            recyclingKey={m.id}
            contentFit="cover"
            cachePolicy="memory-disk"
            transition={160}
            style={styles.picture}
          />
          {isGif && (
            <Text {...HIDDEN_ART} allowFontScaling={false} style={styles.tag}>
              GIF
            </Text>
          )}
          {hearts > 0 && <HeartBurst n={hearts} />}
        </View>
      </Pressable>
      {open && <MediaViewer visible uri={m.media_url} label={isGif ? 'GIF' : 'Photo'} onClose={() => setOpen(false)} />}
    </>
  );
}

/**
 * The box clips its content, which gives the picture the rounded corners. The corner of 4 lies at
 * the right for one's own pictures and at the left for others.
 */
const useStyles = makeStyles((c, scheme) => ({
  box: { overflow: 'hidden', borderRadius: 18, backgroundColor: c.mediaPlaceholder },
  mine: { borderBottomRightRadius: 4, borderBottomWidth: 3, borderColor: CHAT_PALETTES[scheme].mineLedge },
  theirs: { borderBottomLeftRadius: 4 },
  picture: { width: '100%', height: '100%' },
  tag: {
    position: 'absolute',
    left: 8,
    bottom: 8,
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    fontFamily: F.heavy,
    fontSize: 11,
    color: c.white,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
}));
