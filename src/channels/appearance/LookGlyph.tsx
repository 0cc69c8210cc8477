/*
 * Draws a look at a given size from the best source it has: picture, then icon, then emoji. A
 * picture that fails to load is remembered by address, and the next render moves on to the icon or
 * emoji.
 */
import { memo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { Image } from '@/platform/image';
import { useColors } from '@/ui/theme';
import { lookIcon } from './appearanceIcons';

interface LookGlyphProps {
  emoji: string;
  icon?: string;
  /** A picture's address. */
  image?: string;
  size?: number;
  animate?: boolean;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** The picture of a look, else its icon, else its emoji. */
export const LookGlyph = memo(function LookGlyph({ emoji, icon, image, size = 24, animate, iconColor, style }: LookGlyphProps) {
  const { text } = useColors();
  const [broken, setBroken] = useState<string>();
  // Comparing addresses lets a changed picture load even after the previous one failed.
  if (image && image !== broken) {
    return (
      <View style={[{ width: size, height: size, borderRadius: 0.22 * size, overflow: 'hidden' }, style]}>
        <Image
          source={image}
          contentFit="contain"
          cachePolicy="memory-disk"
          transition={150}
          onError={() => setBroken(image)}
          style={StyleSheet.absoluteFill}
        />
      </View>
    );
  }
  // lookIcon gives null for a missing name and for one the app has no drawing for, and both end at
  // the emoji. At size 24 an icon is drawn at 21.6.
  const name = lookIcon(icon);
  if (name) return <Icon name={name} size={0.9 * size} color={iconColor ?? text} style={style} />;
  return <Emoji e={emoji} size={size} animate={animate} style={style} />;
});
