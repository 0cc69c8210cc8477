/*
 * Fills a box with a plan's picture over a gradient with the category's emoji. The gradient is
 * always drawn, so it shows while the picture loads, when it fails and when there is none.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { UIGlyph } from '@/art/UIGlyph';
import { Image } from '@/platform/image';
import { useKeyedState } from '@/ui/useKeyedState';
import type { Plan } from '../plan';
import { catOf } from '../planTables';
import { M, useM } from './planPalette';

interface PlanCoverProps {
  plan: Pick<Plan, 'category' | 'cover_url'>;
  height: number;
  radius?: number;
  emojiSize?: number;
  /**
   * Applied last, so it can override the height, radius and background set here.
   */
  style?: StyleProp<ViewStyle>;
}

/** A plan's picture or, without one, the art of its kind. */
export function PlanCover({ plan: { category, cover_url }, height, radius = 0, emojiSize = 64, style }: PlanCoverProps) {
  const { surface2 } = useM();
  const { c, emoji } = catOf(category);
  // Keyed by cover_url, so a failure counts for that picture and not for the next one shown in the
  // same place.
  const [failed, setFailed] = useKeyedState(cover_url, false);
  return (
    <View {...HIDDEN_ART} style={[styles.box, { height, borderRadius: radius, backgroundColor: surface2 }, style]}>
      <LinearGradient colors={c} start={START} end={END} style={[StyleSheet.absoluteFill, styles.middle]}>
        <UIGlyph
          e={emoji}
          size={2 * emojiSize}
          color={M.white}
          style={{ position: 'absolute', right: -0.3 * emojiSize, bottom: -0.35 * emojiSize, opacity: 0.22, transform: [{ rotate: '-14deg' }] }}
        />
        <UIGlyph e={emoji} size={emojiSize} color={M.white} />
      </LinearGradient>
      {cover_url && !failed && (
        <Image
          source={cover_url}
          recyclingKey={cover_url}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={200}
          onError={() => setFailed(true)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/**
 * Clips the picture to the rounded corners, and also the large faint emoji, which at the default
 * size of 64 is 128 wide and hangs 19.2 over the right edge.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
