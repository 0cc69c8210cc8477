/*
 * Draws the top of the tab: a kicker and title, then the league badge and the leaderboard button
 * on the same row, and a search bar beneath. The badge, the button and the bar are each drawn only
 * if `hasScreen` knows the route they stand for. The header loads nothing itself and hands the
 * league it is given to the badge.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { QZIcon } from '@/art/QZIcon';
import type { WeeklyLeague } from '@/core/play/engage';
import { LeagueBadge } from '@/games/boards/engage/LeagueBadge';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { SIDE } from './side';

/** What tab this is, how one stands, and the way to any game by its name. */
export function PlayHeader({ league }: { league: WeeklyLeague | undefined }) {
  const styles = useStyles();
  // Taken straight from the theme because the search icon wants its colour as a prop, while the
  // text beside it gets the same colour through the styles.
  const { textMuted } = useColors();
  // The badge is handed the league even while it is undefined. It is not the `LeagueBadge` that
  // `LeagueTeaser` draws, which takes a tier and a size; the two share a name but come from
  // different modules. The search bar looks like a field but is a button, and typing starts on the
  // screen it opens.
  return (
    <View style={styles.head}>
      <View style={styles.row}>
        <View style={styles.words}>
          <Text {...fitOne(0.7, 1)} style={styles.kicker}>
            QUIPZY GAMES · NO MONEY, ALL FLEX
          </Text>
          <Text {...fitOne()} role="heading" style={styles.title}>
            Play
          </Text>
        </View>
        {hasScreen('/league') && <LeagueBadge data={league} />}
        {hasScreen('/leaderboard') && (
          <PressScale accessibilityLabel="Open leaderboard" onPress={() => pushOnce('/leaderboard')} style={styles.trophy}>
            <QZIcon name="trophy" size={24} />
          </PressScale>
        )}
      </View>
      {hasScreen('/play-search') && (
        <PressScale scaleTo={0.98} accessibilityRole="search" accessibilityLabel="Search games" onPress={() => pushOnce('/play-search')} style={styles.search}>
          <Icon name="search" size={20} color={textMuted} />
          <Text {...fitOne()} style={styles.searchWords}>
            Search 100+ games
          </Text>
        </PressScale>
      )}
    </View>
  );
}

/**
 * `flex: 1` with `minWidth: 0` lets the words give way, so the badge and trophy keep their size on
 * a narrow screen. The search bar has a minimum height and not a fixed one, so it can grow with
 * larger text.
 */
const useStyles = makeStyles((c) => ({
  head: { gap: 10, paddingHorizontal: SIDE, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
  kicker: { ...typo.overline, fontSize: 10.5, letterSpacing: 0, color: c.textMuted },
  title: { fontFamily: F.display, fontSize: 32, lineHeight: 36, letterSpacing: -1, color: c.text },
  trophy: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center', borderRadius: 23, backgroundColor: c.yellowSoft },
  search: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderColor: c.border,
    borderRadius: radius.pill,
    backgroundColor: c.surface,
  },
  searchWords: { flex: 1, fontFamily: F.medium, fontSize: 15.5, lineHeight: 20, color: c.textMuted },
}));
