/*
 * Draws the letters that `crestFor` picks for a college in a circle, with colours from the warm
 * palette of the current scheme.
 */
import { Text, View } from 'react-native';
import { fitAll } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { buzzWarm } from '../buzzWarm';
import { crestFor } from './colleges';

interface CrestProps {
  slug: string;
  name: string;
  size?: number;
}

/** A college's letters on a round badge. */
export function Crest({ slug, name, size = 44 }: CrestProps) {
  const styles = useStyles();
  // The letters grow with the badge: 0.28 × 48 gives 13.44. Below a size of about 36 the floor of
  // 10 takes over. Font scaling is off because the circle has a fixed size and wouldn't grow with
  // the text.
  return (
    <View accessible role="img" aria-label={`${name} crest`} style={[styles.badge, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text {...fitAll(1, 0.5)} allowFontScaling={false} style={[styles.letters, { fontSize: Math.max(10, 0.28 * size) }]}>
        {crestFor(slug, name)}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c, scheme) => {
  const { badgeBg, badgeInk } = buzzWarm(scheme, c);
  return {
    badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: badgeBg },
    letters: { fontFamily: F.display, color: badgeInk },
  };
});
