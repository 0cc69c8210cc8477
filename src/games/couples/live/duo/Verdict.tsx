/*
 * Draws the result of a duo round: a pose and a climbing percentage with its bar, then the tier's
 * words, pills and marks. The climb isn't timed here: `shown` sets both the number and the bar's
 * width, and `settled` uncovers the words. The final `pct` already decides the pose's colour and
 * the spoken label, so neither changes while the number climbs.
 */
import { Text, useWindowDimensions, View } from 'react-native';
import { PoseHero } from '@/games/results/PoseHero';
import { F } from '@/ui/tokens';
import { Rise } from '../../kit/Rise';
import { makeCouplesStyles, useCT, useSSheet } from '../../kit/theme';
import { duoGrid } from '../../rules/duo';
import { duoPose } from '../../rules/roomWords';
import { Pill } from '../Pill';
import type { CouplesDuo, DuoResult } from '../protocol';

interface VerdictProps {
  duo: CouplesDuo;
  result: DuoResult;
  kicker: string;
  /**
   * In days; at 0 the pill is left out.
   */
  streak: number;
  /** The score as it climbs. */
  shown: number;
  /**
   * While false, the words are laid out but transparent, so the card has its full height from the
   * start and doesn't jump when they appear.
   */
  settled: boolean;
}

/** How well it went; the words wait until the meter has come to the last card. */
export function Verdict({ duo: { mode, rounds }, result: { pct, matches, total, marks, tier, quickG }, kicker, streak, shown, settled }: VerdictProps) {
  const s = useSSheet();
  const styles = useStyles();
  // Comes from a hook, so a turned phone or a resized window is measured again. A height of 719
  // gives the row with the small pose, 720 the column with the large one.
  const low = useWindowDimensions().height < 720;
  const { rose, plum } = useCT();
  // A sorted round has nobody guessing: `duoScored` gives it the number of overlapping items as
  // `matches`, and no marks. The count pill and the closing line about guesses would make no sense
  // there.
  const answered = mode !== 'sort';
  return (
    <Rise live style={s.card}>
      {/* On a small phone side by side, so that what the two have in common begins above the fold. */}
      <View style={[styles.top, low && styles.beside]}>
        <PoseHero pose={duoPose(tier.stars)} size={low ? 84 : 132} color={pct >= 70 ? rose : plum} />
        <View accessible accessibilityLabel={`${kicker}. Compatibility ${pct} percent`} style={styles.score}>
          <Text style={[s.kicker, s.centred]}>{kicker}</Text>
          <Text style={styles.pct}>{`${shown}%`}</Text>
        </View>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${shown}%` }]} />
      </View>
      <View style={[styles.words, !settled && styles.later]}>
        <Text role="heading" style={[s.title, s.centred]}>
          {tier.title}
        </Text>
        <Text style={[s.body, s.centred]}>{tier.line}</Text>
        <View style={[s.wrap, { justifyContent: 'center' }]}>
          {answered && <Pill rose label={`${matches}/${total} ${mode === 'guess' ? 'right' : 'agreed'}`} />}
          {quickG > 0 && <Pill icon="clock" label={`${quickG} first-instinct ${quickG === 1 ? 'pick' : 'picks'}`} />}
          {streak > 0 && <Pill rose icon="flame" label={`${streak}-day streak`} />}
          {rounds.length > 1 && <Pill label={`Round ${rounds.length} tonight`} />}
        </View>
        {marks.length > 0 && (
          <Text accessibilityLabel={`${matches} of ${total}`} style={styles.hearts}>
            {duoGrid(marks)}
          </Text>
        )}
        {answered && <Text style={[s.small, s.centred]}>Pick one surprising answer and ask about it. This score measures guesses, never your love.</Text>}
      </View>
    </Rise>
  );
}

/**
 * Digits of equal width keep the percentage from shaking as it climbs, and the track's hidden
 * overflow keeps the fill inside the rounded ends.
 */
const useStyles = makeCouplesStyles((c) => ({
  top: { alignItems: 'center', gap: 12 },
  beside: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  score: { flexShrink: 1 },
  pct: { fontFamily: F.displayBold, fontSize: 48, lineHeight: 56, letterSpacing: -1.5, textAlign: 'center', fontVariant: ['tabular-nums'], color: c.text },
  track: { height: 10, overflow: 'hidden', borderRadius: 5, backgroundColor: c.lineHi },
  fill: { height: 10, borderRadius: 5, backgroundColor: c.rose },
  words: { gap: 10 },
  later: { opacity: 0 },
  hearts: { fontSize: 18, lineHeight: 26, textAlign: 'center' },
}));
