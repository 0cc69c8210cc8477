/*
 * Draws a small pill with an icon and a short text, for a run of evenings or for the crown title.
 * StreakBadge picks between the two by top_fan, TopFanBadge is the title without a number, and
 * both end in Badge, which reads the theme. A screen reader gets the spoken phrase for the whole
 * pill.
 */
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { buzzWarm, useBuzzWarm } from '../buzzWarm';
import type { EveningStreak } from './eveningStreak';

/** How many evenings in a row somebody came, or the title that this earned. */
export function StreakBadge({ streak: { streak, top_fan } }: { streak: EveningStreak }) {
  // The title wins over the number: a top fan with a streak of 5 sees just "Top Fan", while the 5
  // survives in the spoken "Top Fan. 5 evening streak".
  return top_fan ? (
    <Badge icon="crown" text="Top Fan" spoken={`Top Fan. ${streak} evening streak`} />
  ) : (
    <Badge icon="flame" text={`${streak}-day streak`} spoken={`${streak} evening streak`} />
  );
}

export const TopFanBadge = () => <Badge icon="crown" text="Top Fan" spoken="Top Fan" />;

function Badge({ icon, text, spoken }: { icon: 'crown' | 'flame'; text: string; spoken: string }) {
  const styles = useStyles();
  // BuzzIcon takes its colour as a prop, so the ink is needed here besides the one in the text
  // style.
  const { badgeInk } = useBuzzWarm();
  return (
    <View accessible aria-label={spoken} style={styles.badge}>
      <BuzzIcon name={icon} size={14} color={badgeInk} />
      <Text {...dense} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c, scheme) => {
  const { badgeBg, badgeInk } = buzzWarm(scheme, c);
  return {
    badge: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8, paddingVertical: 3, borderRadius: radius.pill, backgroundColor: badgeBg },
    text: { fontFamily: F.heavy, fontSize: 12, color: badgeInk },
  };
});
