/*
 * Fills a fixed box of 112 by 84 with a page's cover picture, or with its art on a pale gradient
 * when there is no cover or the cover fails to load. Both forms share the same box, so a switch
 * between them does not move the layout.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { Image } from '@/platform/image';
import { makeStyles } from '@/ui/theme';
import { radius } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { BuzzArt } from '../BuzzArt';
import { tintFor } from '../BuzzIllustration';
import { buzzThumbUrl } from '../buzzImages';
import type { BuzzCardData } from '../buzzRecords';

/** The cover of a page, or its art on the colours of its kind. */
export function CoverArt({ e }: { e: BuzzCardData }) {
  const styles = useStyles();
  // The failure is kept under the cover's URL, so that it counts for that picture and not for
  // another one shown later.
  const [failed, fail] = useKeyedState(e.cover_url, false);
  const [from, to] = tintFor(e.type);
  if (!e.cover_url || failed) {
    // The appended digits are hex alpha, 33 for 20% and 22 for about 13%, which works only while
    // `tintFor` gives six-digit hex colours.
    return (
      <LinearGradient colors={[`${from}33`, `${to}22`]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.box}>
        <BuzzArt e={e} size={62} r={14} />
      </LinearGradient>
    );
  }
  const url = buzzThumbUrl(e.cover_url);
  return (
    <View style={styles.box}>
      <Image
        source={url}
        recyclingKey={url}
        contentFit="cover"
        cachePolicy="memory-disk"
        transition={180}
        accessibilityIgnoresInvertColors
        onError={() => fail(true)}
        style={styles.picture}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  box: { width: 112, height: 84, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: radius.md, backgroundColor: c.surface2 },
  picture: { width: '100%', height: '100%' },
}));
