/*
 * Draws up to three overlapping faces in a row, and a bubble with a plus sign when there are more.
 * The caller works out that number: faces past the third are dropped without being added to it.
 */
import { Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Avatar } from '@/ui/Avatar';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { useBuzzWarm } from '../buzzWarm';
import { kCount } from './kCount';

const SHOWN = 3;
/**
 * The part of a face's size by which the next one moves left: 7.7 at size 22.
 */
const OVERLAP = 0.35;
const RING = 2;

interface AvatarStackProps {
  /**
   * Usernames are the React keys, so those shown must differ.
   */
  list: readonly { username: string; avatar_url: string | null }[];
  /** How many more there are. */
  extra: number;
  size?: number;
}

/** A few faces for many. */
export function AvatarStack({ list, extra, size = 22 }: AvatarStackProps) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  // Without faces nothing is drawn, even if extra is above zero. The return has to stay below the
  // hooks, which must run on every render.
  if (list.length === 0) return null;
  // The ring adds its width on both sides: 22 + 2 × 2 = 26.
  const box = size + 2 * RING;
  const next = { marginLeft: -size * OVERLAP };
  return (
    <View style={styles.stack} {...HIDDEN_ART}>
      {list.slice(0, SHOWN).map(({ username, avatar_url }, i) => (
        <View key={username} style={[styles.ring, i > 0 && next]}>
          <Avatar seed={username} url={avatar_url} size={size} />
        </View>
      ))}
      {extra > 0 && (
        <View style={[styles.ring, styles.more, next, { height: box, minWidth: box, borderRadius: box / 2, backgroundColor: warm.hotBg }]}>
          <Text allowFontScaling={false} style={[styles.count, { color: warm.hotInk }]}>
            +{kCount(extra)}
          </Text>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  stack: { flexDirection: 'row', alignItems: 'center' },
  ring: { borderRadius: 999, borderWidth: RING, borderColor: c.surface },
  more: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 3 },
  count: { fontFamily: F.black, fontSize: 10 },
}));
