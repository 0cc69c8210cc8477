/*
 * Shows a page's average with its stars and rating count, next to a button that calls onRate. A
 * page without ratings, or whose summary is null, gets empty stars and an invitation instead. The
 * figures are grouped into one spoken sentence, while the button stays a separate target.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { buzzWarm } from '../../buzzWarm';
import type { RatingSummary } from '../../ratingSummary';
import { avgLabel, ratingCountLabel } from './starMaths';
import { Stars } from './Stars';

interface BuzzRatingSummaryProps {
  summary: Pick<RatingSummary, 'count' | 'avg'> | null;
  /** Of the page. */
  name: string;
  /**
   * The component is memoised, so a parent that passes a new function on every render makes it
   * draw again each time.
   */
  onRate: () => void;
}

/** How many stars a page has, and the way to give it some. */
export const BuzzRatingSummary = memo(function BuzzRatingSummary({ summary, name, onRate }: BuzzRatingSummaryProps) {
  const styles = useStyles();
  const count = summary?.count ?? 0;
  // The average is read only when someone has rated, so a count of 0 leads to the invitation
  // whatever avg holds.
  const label = count > 0 ? avgLabel(summary?.avg) : null;
  const from = ratingCountLabel(count);
  // The stars are given the label turned back into a number, so they agree with the figure beside
  // them. Without ratings the label is null, and Number(null) is 0.
  return (
    <View style={styles.strip}>
      <View accessible aria-label={label ? `Rated ${label} out of 5 ${from}` : `No ratings yet for ${name}`} style={styles.rating}>
        {label && (
          <Text {...dense} style={styles.avg}>
            {label}
          </Text>
        )}
        <View style={styles.column}>
          <Stars value={Number(label)} />
          <Text {...fitOne(0.85, 1.3)} style={styles.from}>
            {label ? from : 'Be the first to rate'}
          </Text>
        </View>
      </View>
      <PressScale aria-label={`Rate ${name}`} sound="pop" onPress={onRate} style={styles.rate}>
        <Text {...dense} style={styles.rateText}>
          Rate
        </Text>
      </PressScale>
    </View>
  );
});

const useStyles = makeStyles((c, scheme) => ({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rating: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
  avg: { fontFamily: F.display, fontSize: 34, lineHeight: 40, letterSpacing: -1, color: c.text },
  column: { flex: 1, minWidth: 0, gap: 3 },
  from: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: c.textMuted },
  rate: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 22, borderRadius: radius.pill, backgroundColor: buzzWarm(scheme, c).hotBg },
  rateText: { fontFamily: F.black, fontSize: 16, color: buzzWarm(scheme, c).hotInk },
}));
