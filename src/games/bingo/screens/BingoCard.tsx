/*
 * Draws the running game: the distance to bingo, the grid of cells, the row of players, the
 * reactions and the panel shown after a win. The card and the other players' marks come from
 * `room`, the player's own marks from `live`, and both are put through the shared bingo rules on
 * each render. A tap goes from `Cell` by position through `press` to `live.toggle`, which takes
 * the moment's number instead. A long press keeps its position here and opens the bubble with the
 * full text.
 */
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { P } from '@/games/rooms/stage/stageLook';
import { useLatest } from '@/motion/useLatest';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { useKeyedState } from '@/ui/useKeyedState';
import { completedLines, deckById, FREE_SQUARE, squaresAway } from '../bingoRules';
import { Cell } from './Cell';
import type { BingoLive } from './useBingoRoom';

/**
 * Used by the grid's style as well as by the cell sizes below. If the two differed, a row could
 * come out too wide and wrap early.
 */
const GAP = 4;

export function BingoCard({ live }: { live: BingoLive }) {
  const { bottom } = useSafeAreaInsets();
  // Zero until the first layout. A card of 3 then gives w = floor((0 - 8) / 3) = -3, and the grid
  // waits for a width above zero.
  const [area, setArea] = useState({ width: 0, height: 0 });
  const { room, marks, myId, path, send, toggle, win, closeWin } = live;
  const card = room?.card ?? [];
  // A position on the card, not a moment's number. It is keyed by the round because the same
  // position holds another moment on the next card.
  const [peeked, setPeeked] = useKeyedState<number | null>(room?.round, null);
  // Lets `press` keep its identity between renders while it still reads the newest card and
  // `toggle`. A new function each time would make every memoized `Cell` render again.
  const latest = useLatest({ card, toggle });
  const press = useCallback((pos: number) => latest.current.toggle(latest.current.card[pos]!), [latest]);
  const peek = useCallback((pos: number) => setPeeked(pos), [setPeeked]);
  // It comes under the finger that has marked the last square.
  const pointerEvents = useArrivalTouch(win !== null);
  // Stays below the hooks: React needs them to run in the same order on each render, with or
  // without a room.
  if (!room) return null;

  const { size, fullHouse, squares, squareMarks, players, seats, deckId, winners } = room;
  const deck = deckById(deckId);
  // The numbers on the card point into the match's own list, which may mix in the host's moments.
  // The deck's list stands in while the room has none.
  const moments = squares ?? deck.squares;
  // Complete lines light up under either goal, while `away` follows the goal chosen. With the top
  // row of a 3 × 3 card marked and all squares wanted, one line shines and 5 squares are still to
  // go.
  const lines = completedLines(card, marks);
  // Also 0 for an empty card, so the status text checks `card.length` before it says bingo to
  // someone who is watching.
  const away = squaresAway(card, marks, fullHouse);
  const nameOf = (id: string) => players.find((player) => player.id === id)?.name ?? 'roaster';
  // Rounded down so that a full row fits: 368 wide with 5 cells gives (368 - 16) / 5 = 70.4, so
  // 70, and the row takes 366. Rounded up, the last cell would wrap.
  const w = Math.floor((area.width - (size - 1) * GAP) / size);
  const h = Math.floor((area.height - (size - 1) * GAP) / size);
  const goal = fullHouse ? 'Mark every square' : 'One row, column or diagonal';
  // Comes from the room's list of winners, not from the marks, so taking a mark off later doesn't
  // take the bingo away.
  const won = winners.some(({ id }) => id === myId);
  // The free centre has number -1, which finds no moment, so no bubble opens for it.
  const text = peeked === null ? undefined : moments[card[peeked]!];
  return (
    <View style={styles.fill}>
      <View style={styles.status}>
        <View style={styles.live} />
        <Text {...fitOne(0.7)} aria-live="polite" style={styles.away}>
          {won ? 'BINGO! Cheer the others on' : card.length && !away ? 'BINGO!' : card.length ? `${away} ${away === 1 ? 'square' : 'squares'} away` : 'You’re watching'}
        </Text>
        {!won && (
          <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.goal}>
            {goal}
          </Text>
        )}
      </View>
      <View onLayout={({ nativeEvent: { layout } }) => setArea({ width: layout.width, height: layout.height })} style={styles.area}>
        {w > 0 && (
          <View style={styles.grid}>
            {card.map((sq, pos) => {
              // A square in two complete lines takes the first one found. Rows come before columns
              // and diagonals, so a corner sweeps with its row.
              const line = lines.find((positions) => positions.includes(pos));
              return (
                <Cell
                  key={`${room.round} ${pos}`}
                  pos={pos}
                  text={moments[sq] ?? ''}
                  free={sq === FREE_SQUARE}
                  marked={marks.has(sq)}
                  inLine={line !== undefined}
                  lineOrder={line?.indexOf(pos) ?? 0}
                  others={(squareMarks[sq] ?? [])
                    .filter((id) => id !== myId)
                    .map(nameOf)
                    .join('|')}
                  fill={deck.color[0]}
                  border={deck.color[1]}
                  emoji={deck.emoji}
                  w={w}
                  h={h}
                  disabled={false}
                  onToggle={press}
                  onPeek={peek}
                />
              );
            })}
          </View>
        )}
        {text && (
          <PressScale role="button" aria-label={`${text}. Close`} onPress={() => setPeeked(null)} style={styles.bubble}>
            <Text style={styles.bubbleText}>{text}</Text>
          </PressScale>
        )}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.people}>
        {players.map(({ id, name, marked, bingo }) => (
          <View key={id} accessible accessibilityLabel={`${id === myId ? 'You' : name}: ${marked} marked${bingo ? ', bingo' : ''}`} style={[styles.person, bingo && styles.winner]}>
            <Avatar seed={name} url={seats.find((seat) => seat.id === id)?.photo} size={26} />
            <Text maxFontSizeMultiplier={1.2} style={styles.count}>
              {bingo ? '👑' : ''}
              {marked}
            </Text>
          </View>
        ))}
      </ScrollView>
      <ReactionTray path={path} send={send} size={26} style={{ flexGrow: 0, marginBottom: Math.max(bottom, 4) }} />
      {win && (
        <View style={styles.veil}>
          <View accessible aria-live="assertive" style={styles.win}>
            <Text style={styles.bingo}>BINGO!</Text>
            <Text style={styles.line}>{win.rank === 1 ? 'First in the whole room. Take a bow.' : `Number ${win.rank} in the room. Still counts.`}</Text>
            <Text style={styles.xp}>+{win.xp} XP</Text>
            <Button3D label="Keep spotting" size="lg" onPress={closeWin} style={[styles.keep, { pointerEvents }]} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The grid has no row elements: `flexWrap` breaks the rows by width alone, so cells may have no
 * outer margins that `w` doesn't count.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, gap: 6, paddingHorizontal: 12 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 28 },
  live: { width: 9, height: 9, borderRadius: 5, backgroundColor: '#7CD838' },
  away: { flexShrink: 1, fontFamily: F.display, fontSize: 19, lineHeight: 24, color: '#FFFFFF' },
  goal: { flex: 1, fontFamily: F.bold, fontSize: 12, lineHeight: 16, textAlign: 'right', color: P.dim },
  area: { flex: 1, minHeight: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  bubble: { position: 'absolute', top: '30%', right: 16, left: 16, padding: 18, borderRadius: radius.lg, borderWidth: 3, borderColor: '#0E1A1F', backgroundColor: '#FFFFFF' },
  bubbleText: { fontFamily: F.display, fontSize: 22, lineHeight: 28, textAlign: 'center', color: '#081216' },
  strip: { flexGrow: 0 },
  people: { gap: 6 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 34, paddingLeft: 4, paddingRight: 10, borderRadius: 17, borderWidth: 2, borderColor: 'transparent', backgroundColor: 'rgba(10,14,26,0.6)' },
  winner: { borderColor: '#FFC93C' },
  count: { fontFamily: F.black, fontSize: 14, color: '#FFFFFF' },
  veil: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, justifyContent: 'center', padding: 20, backgroundColor: 'rgba(8,12,20,0.78)' },
  win: { alignItems: 'center', gap: 6, padding: 22, borderRadius: radius.xl, borderBottomWidth: 6, borderColor: '#B87905', backgroundColor: '#FFC93C' },
  bingo: { fontFamily: F.display, fontSize: 52, lineHeight: 60, letterSpacing: -1, color: '#081216' },
  line: { fontFamily: F.heavy, fontSize: 16, lineHeight: 22, textAlign: 'center', color: '#081216' },
  xp: { paddingHorizontal: 14, paddingVertical: 4, borderRadius: 14, overflow: 'hidden', fontFamily: F.black, fontSize: 16, lineHeight: 21, color: '#FFFFFF', backgroundColor: '#081216' },
  keep: { alignSelf: 'stretch', marginTop: 8 },
});
