/*
 * Turns the week's league data into a card with an emblem, two pieces of text and up to two
 * buttons. `wordsFor` settles the wording and the rank first, and the component then uses that
 * same rank to decide on the pill, so text and emblem agree on whether there is a place to show.
 * Without data the card still appears, with a trophy and a neutral border.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { LeagueBadge } from '@/art/LeagueBadge';
import { QZIcon } from '@/art/QZIcon';
import type { WeeklyLeague } from '@/core/play/engage';
import { TIER_META } from '@/core/play/leagueTiers';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { SIDE } from './side';

function wordsFor(data: WeeklyLeague | undefined, offline: boolean): { title: string; line: string; rank: number | null } {
  // Missing data is the one case where `offline` matters: it picks between the two waiting
  // sentences. Data that has already arrived is shown the same way with or without a connection.
  if (!data) {
    return { title: 'Weekly league', line: offline ? "League loads when you're online." : 'Loading your league…', rank: null };
  }
  // Null unless the player has joined and has a rank other than zero. Both the title and the line
  // below test this one value, so a rank held by someone who hasn't joined is not shown.
  const rank = (data.joined && data.rank) || null;
  const title = `${TIER_META[data.tier].label} league${rank ? ` · #${rank}` : ''}`;
  const left = `${data.daysLeft} ${data.daysLeft === 1 ? 'day' : 'days'} left`;
  // Joined at rank 4 with 120 XP and one day left, the title ends in "league · #4" and the line
  // reads "120 XP · 1 day left". Without a rank, the line invites to play and the days left go
  // unmentioned.
  return { title, line: rank ? `${data.weekXp} XP · ${left}` : "Play any game to join this week's league.", rank };
}

/** How one stands this week. */
export const LeagueTeaser = memo(function LeagueTeaser({ data, offline }: { data: WeeklyLeague | undefined; offline: boolean }) {
  const styles = useStyles();
  const { title, line, rank } = wordsFor(data, offline);
  // Undefined for as long as the data is, which leaves the emblem its default border colour and
  // its trophy.
  const tier = data && TIER_META[data.tier];
  // The pill has little room, so a rank of 120 becomes "#99+" there while the title still says
  // "#120"; 99 is the last one written out. Its text ignores the system font scale for the same
  // reason. Each button depends on its own screen being known.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={[styles.emblem, tier && { borderColor: tier.color }]}>
          {data && tier ? <LeagueBadge tier={data.tier} size={34} /> : <QZIcon name="trophy" size={26} />}
          {tier && rank !== null && (
            <View style={[styles.pill, { backgroundColor: tier.color }]}>
              <Text allowFontScaling={false} style={[styles.rank, { color: tier.ink }]}>
                #{rank > 99 ? '99+' : rank}
              </Text>
            </View>
          )}
        </View>
        <View style={styles.words}>
          <Text {...fitOne()} style={styles.title}>
            {title}
          </Text>
          <Text {...dense} numberOfLines={2} style={styles.line}>
            {line}
          </Text>
        </View>
      </View>
      <View style={styles.row}>
        {hasScreen('/league') && (
          <Button3D size="sm" tone="white" label="My league" accessibilityLabel="Open your league" onPress={() => pushOnce('/league')} style={styles.button} />
        )}
        {hasScreen('/leaderboard') && (
          <Button3D
            size="sm"
            tone="white"
            label="Leaderboard"
            accessibilityLabel="Open leaderboard, this week and all time"
            onPress={() => pushOnce('/leaderboard')}
            style={styles.button}
          />
        )}
      </View>
    </View>
  );
});

/**
 * The emblem doesn't clip its overflow, because the pill hangs over its lower right edge by
 * negative offsets. Both buttons have `flex: 1`: two share the row evenly, and one alone fills it.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 14, marginHorizontal: SIDE, marginTop: 14, marginBottom: 12, padding: 16, borderRadius: radius.lg, backgroundColor: c.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  emblem: { width: 54, height: 54, alignItems: 'center', justifyContent: 'center', borderWidth: 3, borderColor: c.border, borderRadius: 27 },
  pill: { position: 'absolute', right: -8, bottom: -6, paddingHorizontal: 6, paddingVertical: 1, borderRadius: radius.pill },
  rank: { fontFamily: F.black, fontSize: 11, lineHeight: 15 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontFamily: F.display, fontSize: 18, lineHeight: 23, letterSpacing: -0.3, color: c.text },
  line: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  button: { flex: 1 },
}));
