/*
 * Fills the place of the profile cards while there is no profile: grey shapes during loading, or a
 * card with the reason once loading has failed. Header picks one of the two, and both take their
 * card look from useCard, so the frame stays the same when the real cards arrive.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Skeleton, SkeletonTone } from '@/ui/Skeleton';
import { makeStyles, useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { PillButton } from '../PillButton';
import { rmFor } from '../profilePalette';
import { useCard } from './card';

/** What stands below the names while there is no profile to show. */

export function HeaderSkeleton() {
  // The outer view is one accessible element, so a screen reader hears a single loading message
  // and not a stop for each shape. The four cells copy the row of four in StatsCard, which keeps
  // the layout from jumping much when the numbers come in.
  const styles = useStyles();
  const { card } = useCard();
  const { isDark } = useTheme();
  return (
    <SkeletonTone tone={isDark ? 'dark' : 'light'}>
      <View accessible role="progressbar" accessibilityLabel="Loading profile" style={styles.column}>
        <Skeleton h={14} w="90%" />
        <Skeleton h={14} w="60%" />
        <Skeleton h={46} r={radius.pill} />
        <View style={[card, styles.stats]}>
          {[0, 1, 2, 3].map((i) => (
            <View key={i} style={styles.cell}>
              <Skeleton h={10} w={44} />
              <Skeleton h={18} w={34} />
            </View>
          ))}
        </View>
      </View>
    </SkeletonTone>
  );
}

/**
 * The polite live region lets Android read the message out when it appears, without cutting off
 * current speech. With no onRetry the button is left out and the text stands alone.
 */
export function HeaderError({ error, onRetry }: { error: string; onRetry?: () => void }) {
  const styles = useStyles();
  const { card } = useCard();
  return (
    <View accessibilityLiveRegion="polite" style={[card, styles.error]}>
      <Text maxFontSizeMultiplier={1.4} style={styles.title}>
        Couldn't load this profile
      </Text>
      <Text numberOfLines={3} maxFontSizeMultiplier={1.4} style={styles.why}>
        {error}
      </Text>
      {onRetry && <PillButton label="Try again" tone="soft" flex={0} icon={refreshIcon} onPress={onRetry} />}
    </View>
  );
}

/**
 * The button hands over its ink colour, so the icon follows the tone of the label.
 */
const refreshIcon = (ink: string) => <Icon name="refresh" size={16} color={ink} />;

const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    column: { gap: 12 },
    stats: { flexDirection: 'row', paddingVertical: 12 },
    cell: { flex: 1, alignItems: 'center', gap: 8 },
    error: { alignItems: 'center', gap: 8, padding: 18 },
    title: { fontFamily: F.heavy, fontSize: 16, textAlign: 'center', color: rm.text },
    why: { marginBottom: 4, fontFamily: F.medium, fontSize: 14, lineHeight: 20, textAlign: 'center', color: rm.sub },
  };
});
