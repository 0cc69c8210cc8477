/*
 * Draws a group's round icon: a gradient disc that holds either the photo or an emoji.
 * useChannelLook supplies the colours, the image address and the emoji, and the only local state
 * is the address that last failed to load, which sends the disc back to the emoji.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { type Pictured, useChannelLook } from './channelLook';

interface ChannelIconProps {
  c: Pictured;
  size?: number;
}

const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };

/** A group's photo, else its emoji on the colours of its type. */
export const ChannelIcon = memo(function ChannelIcon({ c, size = 56 }: ChannelIconProps) {
  const { colors, image, emoji } = useChannelLook(c);
  // Holds the failed address and not a flag, so a new photo for the same group gets its own try
  // while the failed one stays hidden.
  const [broken, setBroken] = useState<string>();
  return (
    <LinearGradient
      {...HIDDEN_ART}
      colors={colors}
      start={TOP_LEFT}
      end={BOTTOM_RIGHT}
      style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}
    >
      {image && image !== broken ? (
        <Image
          source={image}
          recyclingKey={image}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={150}
          onError={() => setBroken(image)}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <Text allowFontScaling={false} style={{ fontSize: 0.46 * size }}>
          {emoji}
        </Text>
      )}
    </LinearGradient>
  );
});

/**
 * The photo fills a square; overflow cuts it to the round edge, and without it the corners would
 * show.
 */
const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
