/*
 * Draws one card with the league line on top and, once at least one badge is earned, a divider and
 * the trophy rail below. The league line is a button only when the caller gives a handler. The
 * rail stands outside that button, so that each trophy can take its own press.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { LeagueBadge } from '@/art/LeagueBadge';
import { TIER_META } from '@/core/play/leagueTiers';
import type { Profile } from '@/core/records/profile';
import { compact } from '@/ui/format';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { rmFor, useRM } from '../profilePalette';
import { useCard } from './card';
import { Trophies } from './Trophies';

interface LeagueCardProps {
  p: Profile;
  /**
   * Decides only whether the rail also shows the next trophy. An owner who has earned nothing yet
   * sees no rail, and so no next trophy either.
   */
  own: boolean;
  note?: string;
  onPress?: () => void;
}

/** The league somebody plays in, and what they have won. */
export function LeagueCard({ p, own, note, onPress }: LeagueCardProps) {
  const styles = useStyles();
  const { card, divider } = useCard();
  const { sub } = useRM();
  const title = `${TIER_META[p.league.tier].label} League`;
  // Filtering drops a missing note before the join, so no separator is left dangling. With the
  // note "Top 10" and karma printed as 950 the line is "Top 10 · 950 karma"; without the note it
  // is "950 karma".
  const line = [note, `${compact(p.karma)} karma`].filter(Boolean).join(' · ');
  // Built once and placed in either wrapper below, so both forms look alike except for the
  // chevron, which hints at a press.
  const content = (
    <>
      <LeagueBadge tier={p.league.tier} size={34} />
      <View style={styles.words}>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.line}>
          {line}
        </Text>
      </View>
      {onPress && <Icon name="chevron-right" size={18} color={sub} />}
    </>
  );
  // Each wrapper carries one label made from title and line, which a screen reader speaks in place
  // of the separate texts. Only the pressable one adds that it opens the league.
  return (
    <View style={card}>
      {onPress ? (
        <PressScale accessibilityLabel={`${title}. ${line}. Open league`} onPress={onPress} style={styles.row}>
          {content}
        </PressScale>
      ) : (
        <View accessible accessibilityLabel={`${title}. ${line}`} style={styles.row}>
          {content}
        </View>
      )}
      {p.badges.some(({ earned }) => earned) && (
        <>
          <View style={[styles.divider, divider]} />
          <Trophies badges={p.badges} withNext={own} />
        </>
      )}
    </View>
  );
}

const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    row: { minHeight: 62, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 10 },
    words: { flex: 1, minWidth: 0 },
    title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: rm.text },
    line: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: rm.sub },
    divider: { height: 1, marginHorizontal: 14 },
  };
});
