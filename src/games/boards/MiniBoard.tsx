/*
 * Draws a one-line strip that shows where the player stands on this week's board of a game and
 * opens that board when pressed. The room's game id is first turned into its board id, and that
 * one id serves the cache key, the request and the navigation, so all three concern the same
 * board. The loaded record is then boiled down to short texts, shown in a full or a compact layout
 * and read out as one label.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { useLoad } from '@/core/cache/useLoad';
import { Avatar } from '@/ui/Avatar';
import { dense, fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { ResultShare } from '../results/resultRecord';
import { boardIdOf } from './boardRules';
import { openBoard } from './boardScreen';
import { fetchGameBoard, fmtValue, gbKey, MEDAL, medalOf, miniBoardSummary, splitPodium } from './gameBoard';

export const MINI_BOARD_H = 40;

/**
 * Below this width, or above the text scale that follows, the pill and the faces give way to the
 * compact text. A width of exactly 380 still gets the full layout.
 */
const NARROW = 380;
const LARGE_TEXT = 1.15;

/** Under a result: one's place on this week's board of the game. */
export function MiniBoard({ result }: { result: Pick<ResultShare, 'gameId'> }) {
  const { width, fontScale } = useWindowDimensions();
  const gameId = boardIdOf(result.gameId);
  // The key repeats the arguments of the request. Change both together, or one board is saved
  // under the key of another.
  const { data: board, loading } = useLoad(gbKey(gameId, 'week', 'everyone'), () => fetchGameBoard(gameId, 'week', 'everyone'));
  // While the first answer is on its way, a dimmer empty row of the same minimum height keeps the
  // place. If loading ends without a board, the strip disappears. A board that is already there is
  // shown even during a reload.
  if (!board) return loading ? <View accessible accessibilityLabel="Loading this week's board" style={[styles.row, styles.waiting]} /> : null;

  const { total, me, metric, entries } = board;
  const { rank, line, compact } = miniBoardSummary({ total, me, ...metric });
  // The stacking order `3 - i` below relies on there being at most three: they get 3, 2 and 1, so
  // an earlier face lies over the next one.
  const top = splitPodium(entries).podium.slice(0, 3);
  const names = top.map((entry) => `${entry.rank}: ${entry.me ? 'You' : `@${entry.username}`}, ${fmtValue(entry.value, metric.unit)}`);
  // Empty parts are dropped before joining, so a missing rank or an empty podium leaves no stray
  // full stop in the label.
  const spoken = ["This week's board", [rank, line].filter(Boolean).join(' '), names.join('; '), 'Open leaderboard'].filter(Boolean).join('. ');
  return (
    <PressScale accessibilityLabel={spoken} hitSlop={4} onPress={() => openBoard(gameId)} style={styles.row}>
      <Icon name="trophy" weight="fill" size={16} color={MEDAL[1]} />
      {width < NARROW || fontScale > LARGE_TEXT ? (
        <Text {...fitOne(0.7)} style={styles.line}>
          {compact}
        </Text>
      ) : (
        <>
          {rank && (
            <Text {...dense} style={styles.rank}>
              {rank}
            </Text>
          )}
          <View style={styles.faces}>
            {top.map(({ userId, username, avatarUrl, rank: place }, i) => (
              <View key={userId} style={[styles.ring, { zIndex: 3 - i, marginLeft: i && -6, borderColor: medalOf(place) ?? '#FFFFFF' }]}>
                <Avatar seed={username} url={avatarUrl} size={18} />
              </View>
            ))}
          </View>
          <Text {...fitOne(0.7)} style={styles.line}>
            {line}
          </Text>
        </>
      )}
      <Icon name="chevron-right" size={16} color="rgba(255,255,255,0.7)" />
    </PressScale>
  );
}

/**
 * A face of 18 with a border of 2 on either side is 22 wide, so the ring's radius of 11 makes a
 * circle.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: MINI_BOARD_H,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: radius.sm,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  waiting: { backgroundColor: 'rgba(255,255,255,0.07)' },
  rank: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    overflow: 'hidden',
    borderRadius: radius.pill,
    fontFamily: F.black,
    fontSize: 12,
    color: '#FFFFFF',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  faces: { flexDirection: 'row' },
  ring: { padding: 0, borderWidth: 2, borderRadius: 11 },
  line: { flex: 1, fontFamily: F.bold, fontSize: 14, color: '#FFFFFF' },
});
