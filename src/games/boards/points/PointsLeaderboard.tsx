/*
 * Puts together the leaderboard screen: a podium for the first three, a recycled list for the
 * rest, and the user's own standing docked below. The chosen period and scope go into
 * usePointsBoard, which returns the merged entries and the actions on them. Everything above the
 * rows, including the loading, failure and empty states, lives in the list's header and so scrolls
 * with it. The same ask function reaches the podium and the rows, so a request works alike from
 * both.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { serverNow } from '@/core/serverClock';
import { useSession } from '@/core/session/SessionProvider';
import type { BoardPeriod, BoardScope, PointsBoard, PointsBoardEntry } from '@/core/play/pointsBoard';
import { fmtPoints, resetsIn } from '@/core/play/pointsText';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { makeStyles, useColors } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';
import { PLAY_TAB_ROUTE } from '../../catalogue/gameRoute';
import { gapText } from '../boardRules';
import { nextRankProgress } from '../gameBoard';
import { BoardFailure } from '../pieces/BoardFailure';
import { BoardFooter } from '../pieces/BoardFooter';
import { BoardPodium } from '../pieces/BoardPodium';
import { BoardSeg } from '../pieces/BoardSeg';
import { BoardSkeleton } from '../pieces/BoardSkeleton';
import { BoardToggle } from '../pieces/BoardToggle';
import { PinBar } from '../pieces/PinBar';
import { StaleBoard } from '../pieces/StaleBoard';
import { useBoardStyles } from '../pieces/useBoardStyles';
import { OWN_STAND_IN, pointsSlot, PointsRow } from './PointsRow';
import { usePointsBoard } from './usePointsBoard';

/**
 * The first of each pair is the value given to setPeriod, the second its label. It stands outside
 * the component so that the array is the same one on every render.
 */
const PERIODS = [
  ['week', 'This week'],
  ['all', 'All time'],
] as const;

/** Who has the most points. Whoever isn't a friend plays under an alias. */
export function PointsLeaderboard() {
  const styles = useStyles();
  const look = useBoardStyles();
  const { bg } = useColors();
  const calm = useCalm();
  const top = useHeaderSpace();
  const [period, setPeriod] = useState<BoardPeriod>('week');
  const [scope, setScope] = useState<BoardScope>('everyone');
  // The header picks its state from these. Data with an error keeps the board and adds the banner;
  // no data shows the skeleton while loading or before any error; the failure appears only once
  // loading has ended with an error and there is still no data.
  const { data, entries, error, loading, refreshing, refresh, reload, more, loadMore, ask } = usePointsBoard(scope, period);
  useNavContent('leaderboard', !!data);

  // Looks a place up by its rank, not by its position in the array. A place that no loaded entry
  // holds becomes null, which leaves that podium slot without a player.
  const placed = (place: number) => pointsSlot(entries.find(({ rank }) => rank === place), ask);
  // Ranks 1 to 3 stand on the podium, so the list begins at 4: with ranks 1 to 5 loaded, it has
  // two rows.
  const rows = entries.filter(({ rank }) => rank > 3);
  // Counted from the server's clock, so a wrong clock on the phone doesn't shift the countdown.
  const left = resetsIn(data?.resetsAt, serverNow());
  // Parts that don't apply are false and get filtered out before joining, so a missing total or
  // one of 0 leaves no stray separator. A total of 1 reads "1 player".
  const about = [period === 'all' ? 'All points ever' : left ? `Resets in ${left}` : 'Resets on Monday', !!data?.total && `${fmtPoints(data.total)} ${data.total === 1 ? 'player' : 'players'}`];
  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <GlassHeader title="Leaderboard" subtitle="Points from every game" onBack={() => goBack(PLAY_TAB_ROUTE)} />
      <RecyclingList
        data={rows}
        keyExtractor={({ key }) => key}
        onEndReached={() => void loadMore()}
        onEndReachedThreshold={0.5}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={top} />}
        contentContainerStyle={{ paddingTop: top + 8, paddingHorizontal: 16, paddingBottom: 16 }}
        ListHeaderComponent={
          <View style={styles.head}>
            <BoardSeg label="Period" options={PERIODS} value={period} onChange={setPeriod} />
            <View style={look.subRow}>
              <Text style={look.muted}>{about.filter(Boolean).join(' · ')}</Text>
              <BoardToggle on={scope === 'friends'} onLabel="Friends" offLabel="Everyone" a11y="Friends only" onPress={() => setScope(scope === 'friends' ? 'everyone' : 'friends')} />
            </View>
            {!!data && error !== null && <StaleBoard text="Showing the saved board. You look offline." onRetry={() => void reload()} />}
            {!data && (loading || error === null) && <BoardSkeleton />}
            {!data && !loading && error !== null && <BoardFailure text="Could not load the board." onRetry={() => void reload()} />}
            {data && !entries.length && (
              <View style={look.emptyBox}>
                <Text style={look.empty}>{scope === 'friends' ? 'None of your friends has points yet. Play a game and lead them.' : 'No points yet. The first game takes the top.'}</Text>
              </View>
            )}
            {entries.length > 0 && <BoardPodium first={placed(1)} second={placed(2)} third={placed(3)} />}
            {entries.some(({ kind }) => kind === 'stranger') && <Text style={styles.note}>Mystery players show their name once they accept.</Text>}
          </View>
        }
        renderItem={({ item }) => <PointsRow e={item} onAsk={ask} calm={calm} />}
        ListFooterComponent={rows.length > 0 && !more ? <BoardFooter text="That's everyone on this board" /> : null}
      />
      {data?.me?.rank ? <OwnPlace me={data.me} entries={entries} /> : null}
    </FocusScreen>
  );
}

/**
 * Rendered only when the board has an own entry with a rank other than 0.
 */
interface OwnPlaceProps {
  me: NonNullable<PointsBoard['me']>;
  /**
   * Just the pages loaded so far, so the player directly above may not be among them.
   */
  entries: readonly PointsBoardEntry[];
}

/** With the player above in sight, what it takes to pass them; else the own row itself. */
function OwnPlace({ me, entries }: OwnPlaceProps) {
  const profile = useSession().me;
  // The assertion rests on the caller, which checks the rank before it renders this.
  const rank = me.rank!;
  // With || an empty username is replaced too, not only a missing one.
  const username = profile?.username || 'you';
  // The board's own entry lacks a name and a picture, so these come from the session's profile.
  // The spread comes first so that the fields after it win. OWN_STAND_IN as the user id tells
  // PointsRow not to open a profile.
  const mine: PointsBoardEntry = { ...me, rank, kind: 'me', me: true, key: OWN_STAND_IN, userId: OWN_STAND_IN, username, avatarUrl: profile?.avatar_url ?? null };
  // At rank 5 this looks for rank 4; it is undefined when that entry hasn't been loaded.
  const above = entries.find((entry) => entry.rank === rank - 1);
  const target = above && { value: above.points, name: above.kind === 'stranger' ? above.alias : `@${above.username}` };
  // Three outcomes. Rank 1 gets a fixed sentence; a known player above gives the gap, where 890
  // against 900 reads "11 pts to pass", one more than a tie; otherwise the line is undefined. In
  // that last case PinBar gets neither rank nor line and shows the own row as its child instead.
  const line = rank === 1 ? "You're #1" : target && gapText('high', 'pts', me.points, target);
  return (
    <PinBar rank={line ? rank : null} line={line} avatar={line && <Avatar seed={username} url={profile?.avatar_url} size={32} />} progress={target ? nextRankProgress('high', me.points, target.value) : null}>
      {!line && <PointsRow e={mine} onAsk={() => {}} calm pinned />}
    </PinBar>
  );
}

/**
 * On iOS the note's rounded corners cut its background only with overflow hidden, because it is a
 * Text.
 */
const useStyles = makeStyles((c) => ({
  head: { gap: 12, paddingBottom: 4 },
  note: {
    ...typo.caption,
    alignSelf: 'center',
    marginBottom: 8,
    paddingHorizontal: 14,
    paddingVertical: 6,
    overflow: 'hidden',
    borderRadius: radius.pill,
    textAlign: 'center',
    color: c.textMuted,
    backgroundColor: c.surface2,
  },
}));
