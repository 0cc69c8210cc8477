/*
 * Shows the ranking of one game as a podium, a recycled list of the remaining places and a bar
 * with the player's own standing. Period and scope are local state and form the load key, so
 * changing either one selects another record. That record feeds the podium, rows, texts and bar,
 * while a game without ranks skips the fetch and shows the standings handed in. The ranks
 * remembered from earlier visits are read once at mount, before an effect stores the new ones.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/art/Icon';
import { useLoad } from '@/core/cache/useLoad';
import { serverNow } from '@/core/serverClock';
import { useSession } from '@/core/session/SessionProvider';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { offerText } from '@/ui/layers/offerText';
import { RecyclingList } from '@/ui/RecyclingList';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { useReturn } from '@/ui/useReturn';
import { challengeGameName } from '../catalogue/challenge';
import { fmtScore } from '../results/fmtScore';
import { boardMetric, type BoardMetric, type BoardPeriod, type BoardScope, resetsInText } from './boardRules';
import { challengeLink } from './challengeLink';
import {
  EMPTY_TEXT,
  fetchGameBoard,
  fewPlayersText,
  fmtValue,
  type GameBoardEntry,
  type GameBoardRecord,
  gbKey,
  lastSeenRank,
  MEDAL,
  nextRankProgress,
  rememberRank,
  splitPodium,
  weekTrend,
  youLine,
} from './gameBoard';
import type { StandingRow } from './lastStandings';
import { BoardFailure } from './pieces/BoardFailure';
import { BoardFooter } from './pieces/BoardFooter';
import { BoardInvite } from './pieces/BoardInvite';
import { BoardPodium, type PodiumSlot } from './pieces/BoardPodium';
import { BoardRow } from './pieces/BoardRow';
import { BoardSeg } from './pieces/BoardSeg';
import { BoardSkeleton } from './pieces/BoardSkeleton';
import { BoardToggle } from './pieces/BoardToggle';
import { PinBar } from './pieces/PinBar';
import { StaleBoard } from './pieces/StaleBoard';
import { useBoardStyles } from './pieces/useBoardStyles';
import { Standings } from './Standings';

const PERIODS = [
  ['week', 'This week'],
  ['alltime', 'All time'],
] as const;
/**
 * Up to this many entries the invite is shown below the podium. With none, the empty box takes
 * over instead.
 */
const FEW = 3;

export interface GameBoardProps {
  gameId: string;
  /** The player has just set a personal best. */
  newBest?: boolean;
  /** For a game without a score board. */
  standings?: readonly StandingRow[];
  /**
   * Scrolls along with the list, above the period switch, and appears for games without ranks too.
   */
  header?: ReactNode;
  /** Of the button on an empty board. */
  onPlay?: () => void;
  /** Room for a floating header. */
  contentTop?: number;
  style?: StyleProp<ViewStyle>;
}

/** Who is best at a game: this week or ever, among friends or everybody. */
export function GameBoard({ gameId, newBest = false, standings = [], header, onPlay, contentTop = 0, style }: GameBoardProps) {
  const styles = useStyles();
  const board = useBoardStyles();
  const calm = useCalm();
  const { me } = useSession();
  const [period, setPeriod] = useState<BoardPeriod>('week');
  const [scope, setScope] = useState<BoardScope>('everyone');
  // The local rule decides whether there is a ranking at all, before anything is loaded.
  const own = boardMetric(gameId);
  const ranks = own.kind !== 'none';

  // Each mix of game, period and scope has its own key, so one board is never taken for another. A
  // game without ranks gets a separate key and resolves to null.
  const load = useLoad<GameBoardRecord | null>(ranks ? gbKey(gameId, period, scope) : `gb-none:${gameId}`, async () =>
    ranks ? fetchGameBoard(gameId, period, scope) : null,
  );
  useReturn(() => void load.silent());
  const data = load.data ?? null;
  // Once a record is there its own metric wins over the local one, so values are written in the
  // unit they came with.
  const { unit, kind }: BoardMetric = data?.metric ?? own;

  // As it was before this visit: what the visit shows is remembered for the next one.
  const [seen] = useState(() => ({ week: lastSeenRank(gameId, 'week'), alltime: lastSeenRank(gameId, 'alltime') }));
  // 0 means no place on this board, and keeps the effect below from remembering one.
  const rank = data?.me?.rank ?? 0;
  const resetsAt = data?.resetsAt;
  useEffect(() => {
    // On Monday the saved board is still last week's.
    const over = !!resetsAt && Date.parse(resetsAt) <= serverNow();
    // A place among friends is left out, because the bar compares the remembered rank with a place
    // among everyone. A board without a reset time is never over, so its rank is stored.
    if (rank > 0 && scope === 'everyone' && !over) rememberRank(gameId, period, rank);
  }, [gameId, period, scope, rank, resetsAt]);

  // Once cheered, this stays set until unmount. If the data goes away and returns with another
  // period or scope, the effect runs again but must not repeat the sound.
  const cheered = useRef(false);
  // Waits for the board, so that the cheer comes with something to see rather than over the
  // skeleton.
  const cheers = newBest && !!data;
  useEffect(() => {
    if (!cheers || cheered.current) return;
    cheered.current = true;
    haptic.success();
    sfx.play('win', 0.7);
  }, [cheers]);

  const nameOf = (entry: GameBoardEntry) => (entry.me ? 'You' : `@${entry.username}`);
  const { podium, rest } = splitPodium(data?.entries ?? []);
  // Looks an entry up by its rank, not its position in the array, and gives null for a place that
  // nobody holds. The avatar is a function because the podium picks the size.
  const slotOf = (place: number): PodiumSlot | null => {
    const entry = podium.find((one) => one.rank === place);
    if (!entry) return null;
    const { username, avatarUrl, value } = entry;
    return { name: nameOf(entry), value: fmtValue(value, unit), me: entry.me, avatar: (size) => <Avatar seed={username} url={avatarUrl} size={size} /> };
  };
  const challenge = () => {
    const dare = `Think you can beat me in ${challengeGameName(gameId)} on Quipzy? Get on this week's board.`;
    // The link goes on a line of its own after the text. A score or username that isn't there is
    // passed as null.
    void offerText(`${dare}\n${challengeLink(gameId, data?.me?.value ?? null, me?.username ?? null)}`);
  };

  const body = () => {
    // Must come first: a game without ranks never has data either, and would otherwise be stuck on
    // the skeleton.
    if (!ranks) return <Standings rows={standings} />;
    // Failure shows only once a load has ended in an error; during a retry the skeleton is back.
    // If there is data despite an error, the board stays and the stale notice appears above it.
    if (!data) return load.error && !load.loading ? <BoardFailure text="Could not load the board." onRetry={() => void load.reload()} /> : <BoardSkeleton />;
    if (!data.entries.length) {
      return (
        <View style={board.emptyBox}>
          <Icon name="trophy" weight="fill" size={40} color={MEDAL[1]} />
          <Text style={board.empty}>{scope === 'friends' ? 'None of your friends are on this board yet.' : EMPTY_TEXT[period]}</Text>
          {onPlay && <Button3D label="Play now" onPress={onPlay} />}
        </View>
      );
    }
    return <BoardPodium first={slotOf(1)} second={slotOf(2)} third={slotOf(3)} />;
  };

  const players = data && data.total > 0 ? ` · ${fmtScore(data.total)} ${data.total === 1 ? 'player' : 'players'}` : '';
  const about = period === 'week' ? `Resets Mon 12:00 AM${data?.resetsAt ? ` · ${resetsInText(data.resetsAt)}` : ''}` : 'Best ever, per player';
  // Counts the entries received, whereas total counts all players. With 50 entries and a total of
  // 1200 the footer speaks of the top 50; with equal numbers it says that's everyone.
  const count = data?.entries.length ?? 0;
  // The bar for the player's own place sits outside the list, so it stays put while rows scroll.
  // Its progress is left out at rank 1, where there is no next place to reach.
  return (
    <View style={[styles.fill, style]}>
      <RecyclingList
        data={ranks ? rest : []}
        keyExtractor={({ userId }) => userId}
        contentContainerStyle={{ paddingTop: contentTop, paddingHorizontal: 16, paddingBottom: 16 }}
        ListHeaderComponent={
          <View style={styles.head}>
            {header}
            {ranks && (
              <>
                <BoardSeg label="Period" options={PERIODS} value={period} onChange={setPeriod} />
                <View style={board.subRow}>
                  <Text style={board.muted}>{about + players}</Text>
                  <BoardToggle
                    on={scope === 'friends'}
                    onLabel="Friends"
                    offLabel="Everyone"
                    a11y="Friends only"
                    onPress={() => setScope(scope === 'friends' ? 'everyone' : 'friends')}
                  />
                </View>
              </>
            )}
            {ranks && !!data && load.error !== null && <StaleBoard text="Showing the saved board. You look offline." onRetry={() => void load.reload()} />}
            <View>{body()}</View>
            {ranks && count > 0 && count <= FEW && <BoardInvite text={fewPlayersText(count, period)} onPress={challenge} />}
          </View>
        }
        renderItem={({ item }) => (
          <BoardRow
            rank={item.rank}
            name={nameOf(item)}
            me={item.me}
            verified={item.verified}
            chip={item.place}
            avatar={<Avatar seed={item.username} url={item.avatarUrl} size={36} />}
            value={fmtValue(item.value, unit)}
            trend={weekTrend(item, period)}
            fade={!calm}
          />
        )}
        ListFooterComponent={
          rest.length > 0 ? (
            <BoardFooter text={data && data.total > count ? `Top ${count} of ${fmtScore(data.total)} shown` : "That's everyone on this board"} />
          ) : null
        }
      />
      {ranks && data?.me && (
        <PinBar
          rank={rank}
          // Friends are counted differently: their places can't be compared with those of everybody.
          line={youLine(data, scope === 'everyone' ? seen[period] : null, newBest) ?? (rank === 1 ? "You're #1" : null)}
          avatar={<Avatar seed={me?.username || 'you'} url={me?.avatar_url} size={32} />}
          progress={rank > 1 ? nextRankProgress(kind, data.me.value, data.me.above?.value) : null}
        />
      )}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  fill: { flex: 1 },
  head: { gap: 12, paddingBottom: 4 },
}));
