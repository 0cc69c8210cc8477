/*
 * Draws one Buzz page as a fixed-size card: a cover picture or a tint chosen by the page's type, a
 * dark scrim over it, and the art, name, type and count on top. A cover that fails to load is
 * swapped for the tint. Presses are left to the parent, since the card has no handler for them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { BuzzArt } from '@/buzz/BuzzArt';
import { tintFor } from '@/buzz/BuzzIllustration';
import { buzzThumbUrl } from '@/buzz/buzzImages';
import type { BuzzCardData } from '@/buzz/buzzRecords';
import { typeLabel } from '@/core/posts/buzzBadge';
import { Image } from '@/platform/image';
import { dense, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { buzzCountLine } from './shelfText';

const BUZZ_CARD_RADIUS = 18;

/**
 * Nearly clear at the top and dark at the bottom, where the white words stand, so that they stay
 * readable on a bright cover.
 */
const SCRIM = ['rgba(0,0,0,0.05)', 'rgba(0,0,0,0.74)'] as const;
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/** A Buzz page on Home's shelf. */
export function BuzzRowCard({ e, trending }: { e: BuzzCardData; trending: boolean }) {
  const styles = useStyles();
  const { cover_url: cover, name, type } = e;
  // Keyed by the cover, because the failure belongs to that one picture and not to the card, which
  // may be given another page.
  const [coverFailed, setCoverFailed] = useKeyedState(cover, false);
  // Null when there is nothing to count; the foot then holds just the type pill.
  const count = buzzCountLine(e, trending);
  // Order matters here: later siblings are painted over earlier ones, so the background comes
  // first, then the scrim, then the art and words.
  return (
    <View style={styles.card}>
      {cover && !coverFailed ? (
        <Image
          source={buzzThumbUrl(cover)}
          recyclingKey={cover}
          cachePolicy="memory-disk"
          transition={120}
          onError={() => setCoverFailed(true)}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <LinearGradient colors={tintFor(type)} start={START} end={END} style={StyleSheet.absoluteFill} />
      )}
      <LinearGradient colors={SCRIM} style={StyleSheet.absoluteFill} />
      <View style={styles.art}>
        <BuzzArt e={e} size={40} r={10} />
      </View>
      <View>
        <Text {...dense} numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.foot}>
          <View style={styles.pill}>
            <Text {...dense} numberOfLines={1} style={styles.type}>
              {typeLabel(type)}
            </Text>
          </View>
          {count && (
            <Text {...fitOne(0.8)} style={styles.count}>
              {count}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The art's frame has a radius of 12 and a border of 2, which leaves an inner radius of 10, the
 * same as the art's own `r`. Change them together, or a gap shows in the corners. `space-between`
 * holds the art at the top and the words at the bottom.
 */
const useStyles = makeStyles((c) => ({
  card: { width: 148, height: 132, padding: 10, justifyContent: 'space-between', borderRadius: BUZZ_CARD_RADIUS, overflow: 'hidden' },
  art: { alignSelf: 'flex-start', borderWidth: 2, borderColor: 'rgba(255,255,255,0.9)', borderRadius: 12, overflow: 'hidden' },
  name: { ...typo.headline, fontSize: 15, lineHeight: 20, color: c.white },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 3 },
  pill: { flexShrink: 1, paddingHorizontal: 7, paddingVertical: 2, borderRadius: 8, backgroundColor: 'rgba(255,255,255,0.22)' },
  type: { ...typo.captionStrong, fontSize: 11, lineHeight: 14, color: c.white },
  count: { ...typo.caption, flex: 1, fontSize: 11, lineHeight: 14, color: c.white },
}));
