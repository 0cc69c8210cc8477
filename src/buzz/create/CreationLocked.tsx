/*
 * Explains why the form is closed and, where XP or points are missing, shows a meter for each
 * goal. The reasons in the eligibility choose between three headings: a used-up limit comes first,
 * then something to earn, then a general closure. The text below is the message of the
 * eligibility, with a fixed sentence when there is none.
 */
import { Text, View } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { makeStyles } from '@/ui/theme';
import { C, F, radius, typo } from '@/ui/tokens';
import { ESPRESSO, ORANGE } from '../board/boardColors';
import { useBuzzWarm } from '../buzzWarm';
import type { BuzzEligibility } from '../ownPages';
import { eligibilityProgress, onlyRateLimited, progressLine } from './creationRules';

/** In the place of the form, for whoever may not open a page now: why, and how far it still is. */
export function CreationLocked({ eligibility }: { eligibility: BuzzEligibility }) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { reasons, message } = eligibility;
  // True when limits are all that stands in the way. Three pages today with 900 XP is resting;
  // three pages today with 0 XP isn't, and the heading is about earning instead.
  const resting = onlyRateLimited(eligibility);
  // One such reason among others is enough, so the meters also appear beside a reason that no XP
  // can remove.
  const toEarn = reasons.some(({ code }) => code === 'xp' || code === 'points');
  // Goals already met keep their row. With 1234 of 500 XP and 50 of 200 points the bars stand at
  // 100 and 25 percent, and the first number is capped to read 500 / 500.
  const rows = toEarn ? eligibilityProgress(eligibility) : [];
  return (
    <>
      <View style={styles.panel}>
        <Mascot rasa={resting ? 'shanta' : 'veera'} size={72} still />
        <Text role="heading" style={styles.title}>
          {resting ? 'Enough for now' : toEarn ? 'Not just yet' : 'Closed for the moment'}
        </Text>
        <Text style={styles.body}>{message ?? 'Creating Buzz topics is paused right now. Check back soon.'}</Text>
      </View>
      {rows.length > 0 && (
        <View accessible aria-label={progressLine(eligibility)} style={styles.meters}>
          {rows.map(({ key, label, have, need, pct }) => (
            <View key={key} style={styles.meter}>
              <View style={styles.head}>
                <Text style={styles.label}>{label}</Text>
                <Text style={styles.number}>{`${Math.min(have, need)} / ${need}`}</Text>
              </View>
              <View style={[styles.track, { backgroundColor: warm.pollIdle }]}>
                <View style={[styles.fill, { width: `${pct}%` }]} />
              </View>
            </View>
          ))}
          <Text style={styles.reason}>Play, roast and react: all of it earns XP.</Text>
        </View>
      )}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  panel: { alignItems: 'center', gap: 8, padding: 24, borderRadius: radius.xl, backgroundColor: ESPRESSO },
  title: { ...typo.title3, marginTop: 6, color: C.white },
  body: { textAlign: 'center', fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: 'rgba(255,255,255,0.85)' },
  meters: { gap: 16, padding: 16, borderRadius: radius.lg, backgroundColor: c.surface },
  meter: { gap: 8 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15, color: c.text },
  number: { fontFamily: F.bold, fontSize: 15, fontVariant: ['tabular-nums'], color: c.textBody },
  track: { height: 12, overflow: 'hidden', borderRadius: 6 },
  fill: { height: 12, borderRadius: 6, backgroundColor: ORANGE },
  reason: { ...typo.caption, color: c.textMuted },
}));
