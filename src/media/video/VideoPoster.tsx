/*
 * Draws the still of a video. posterFor decides between two forms: a picture with an address, or a
 * gradient made from a hue, with a mascot and a play mark on it unless the caller turns them off.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/art/Icon';
import { Image, type ImageContentFit } from '@/platform/image';
import { mediaTokens } from '@/ui/tokens';
import { vc } from '../videoStyles';
import { posterFor } from './posterRules';

interface VideoPosterProps {
  url?: string | null;
  thumb?: string | null;
  fit?: ImageContentFit;
  /**
   * Comes last in the style list, so it wins over the component's own styles.
   */
  style?: StyleProp<ViewStyle>;
  /** The mascot on a poster that has no picture. */
  glyph?: boolean;
}

/**
 * Shared by the mascot, the play mark and its ring, so that they look like one drawing.
 */
const FAINT = 'rgba(255,255,255,0.34)';

/** The still of a video. */
export function VideoPoster({ url, thumb, fit = 'cover', style, glyph = true }: VideoPosterProps) {
  // A thumb can be given and still not be used: a file address leads to the gradient. The second
  // colour's hue wraps at 360, so a hue of 330 is followed by 10.
  const poster = posterFor({ url, thumb });
  return (
    <View style={[vc.cover, vc.untouched, style]}>
      {poster.kind === 'image' ? (
        <Image source={poster.uri} recyclingKey={poster.uri} cachePolicy="memory-disk" contentFit={fit} style={vc.cover} />
      ) : (
        <LinearGradient
          colors={[`hsl(${poster.hue}, 70%, 34%)`, `hsl(${(poster.hue + 40) % 360}, 65%, 14%)`, mediaTokens.bg]}
          locations={[0, 0.6, 1]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={[vc.cover, vc.center, styles.glyph]}
        >
          {glyph && (
            <>
              <Icon name="mascot" size={44} color={FAINT} />
              <View style={[styles.ring, vc.center]}>
                <Icon name="play" weight="fill" size={12} color={FAINT} />
              </View>
            </>
          )}
        </LinearGradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  glyph: { gap: 8 },
  ring: { width: 24, height: 24, borderRadius: 12, borderWidth: 1.5, borderColor: FAINT },
});
