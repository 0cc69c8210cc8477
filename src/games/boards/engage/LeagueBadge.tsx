/*
 * Shows the player's league as a round button with the rank on its edge, and opens the league when
 * pressed. Tier, rank and days left come from the one weekly record it is given; the tier picks
 * the label and colours. Without a record it draws nothing.
 */
import { Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { LeagueBadge as BadgeArt } from '@/art/LeagueBadge';
import type { WeeklyLeague } from '@/core/play/engage';
import { TIER_META } from '@/core/play/leagueTiers';
import { pushOnce } from '@/nav/pushOnce';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

const SIZE = 48;
/**
 * Rank 99 shows as #99 and rank 100 as #99+. The spoken label keeps the exact rank.
 */
const MOST_SHOWN = 99;

/** One's league and place in it, as a button that opens the league. */
export function LeagueBadge({ data }: { data: WeeklyLeague | null | undefined }) {
  const styles = useStyles();
  if (!data) return null;
  const { tier, joined, daysLeft } = data;
  const { label, color, ink } = TIER_META[tier];
  // A rank counts only once the player has joined. Otherwise, as with a rank of 0, the label says
  // "not ranked yet" and the pill is left out. The `!!` before the pill matters: a bare 0 would be
  // rendered as text outside a `Text`, which React Native does not allow.
  const rank = joined ? data.rank : null;
  const spoken = `${label} League, ${rank ? `rank ${rank}` : 'not ranked yet'}, ${daysLeft} ${daysLeft === 1 ? 'day' : 'days'} left`;
  return (
    <Animated.View entering={FadeIn.duration(260)}>
      <PressScale accessibilityLabel={spoken} onPress={() => pushOnce('/league')} style={[styles.button, { borderColor: color }]}>
        <BadgeArt tier={tier} size={30} />
        {!!rank && (
          <View style={[styles.pill, { backgroundColor: color }]}>
            <Text allowFontScaling={false} style={[styles.rank, { color: ink }]}>
              #{rank > MOST_SHOWN ? `${MOST_SHOWN}+` : rank}
            </Text>
          </View>
        )}
      </PressScale>
    </Animated.View>
  );
}

/**
 * The negative offsets let the pill hang over the lower right edge of the circle, and being
 * absolute it does not push the badge off centre.
 */
const useStyles = makeStyles((c, scheme) => ({
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: SIZE / 2,
    backgroundColor: scheme === 'light' ? c.surface : 'rgba(255,255,255,0.14)',
  },
  pill: { position: 'absolute', right: -6, bottom: -5, paddingHorizontal: 5, paddingVertical: 1, borderRadius: radius.pill },
  rank: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14 },
}));
