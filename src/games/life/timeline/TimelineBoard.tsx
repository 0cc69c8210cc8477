/*
 * Runs one round of the timeline game, from the dealt trends to the result screen. The state holds
 * the order, the checks so far and the hints taken; the latest check decides which spots are
 * locked, how many count as placed and whether the round is over. Drags and arrow buttons both end
 * in one move function, while the lock button adds a check and, on the last one, hands the result
 * to the round hook. An unfinished round is offered for saving on each render, and a stored one is
 * validated before it is taken up again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { JuicyButton } from '@/motion/JuicyButton';
import { useShake } from '@/motion/useShake';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { LifeHowTo } from '../frame/LifeHowTo';
import { NEON, trendStyles } from '../frame/trendLook';
import { TrendResult } from '../frame/TrendResult';
import { TrendShell } from '../frame/TrendShell';
import { TrendStatus } from '../frame/TrendStatus';
import { useHowTo } from '../frame/useHowTo';
import type { Mode } from '../frame/useTrendMode';
import { useTrendRound, useTrendSave } from '../frame/useTrendRound';
import { lifeSlideIn } from '../lifeMotion';
import {
  type CheckRow, rightSpots, TL_HINTS, TL_LOCKS, TL_SIZE, tlCheck, tlMove, tlNextSpot, tlPairs, tlPoints, tlRound, tlShareText, tlSolvedOn, tlSorted, tlSquares, tlTitle,
} from './timeline'; // prettier-ignore
import { TrendRow } from './TrendRow';

/**
 * One key serves the round, the save, the how-to and the result, so they have to agree on it.
 */
const GAME = 'trend-timeline';
/**
 * The 5 and the 3 are written out here; they follow TL_SIZE and TL_LOCKS and have to change with
 * them.
 */
const RULES = [
  'Drag the 5 trends: oldest on TOP, newest at the bottom',
  'Tap "Lock it in". Right spots turn green 🟩 and stay',
  '3 locks to nail it. Stuck? Grab a year hint 💡',
];
/**
 * One colour for each dealt trend, so the list needs at least TL_SIZE entries.
 */
const COLORS = [NEON.pink, NEON.cyan, NEON.violet, NEON.yellow, NEON.lime];
/**
 * Bounds for the distance from row to row. Below the minimum the rows stop shrinking and the list
 * scrolls instead.
 */
const ROW_MIN = 66;
const ROW_MAX = 106;
/** The height of the word below the last row. */
const NEWEST = 16;

/**
 * What a save keeps of a round, next to its day. The order lists trend ids from oldest to newest
 * as the player has them, rows gains one check per lock, and hints lists the ids whose year is
 * shown.
 */
interface TimelineState {
  order: string[];
  rows: CheckRow[];
  hints: string[];
}

/**
 * An empty list passes too, as it must for a round without hints.
 */
const isTexts = (value: unknown): value is string[] => Array.isArray(value) && value.every((text) => typeof text === 'string');
/**
 * The exact length matters: flags are looked up by slot, and a shorter row would leave the last
 * spots without one.
 */
const isRow = (value: unknown): value is boolean[] => Array.isArray(value) && value.length === TL_SIZE && value.every((flag) => typeof flag === 'boolean');

/**
 * One bad part rejects the whole save. Other fields, such as the day, are left out of what is
 * returned.
 */
const readTimeline = ({ order, rows, hints }: Record<string, unknown>): TimelineState | null =>
  isTexts(order) && isTexts(hints) && Array.isArray(rows) && rows.every(isRow) ? { order, rows, hints } : null;

export function TimelineBoard({ mode }: { mode: Mode }) {
  const calm = useCalm();
  // A null seed means the daily round; a given seed means practice.
  const practice = mode.seed !== null;
  const { day, seed, start, finish } = useTrendRound(GAME, mode.seed, readTimeline);
  // Dealt once per mount. Another seed takes effect only when the board is mounted anew, which the
  // key in TrendTimeline brings about.
  const [items] = useState(() => tlRound(seed));
  const dealt = items.map(({ id }) => id);
  // If a dealt trend is missing from the saved order, indexOf would give −1 and that row would
  // have no place, so the round starts afresh.
  const [state, setState] = useState<TimelineState>(() =>
    // A new version may deal other trends than the one that kept this.
    start && dealt.every((id) => start.order.includes(id)) ? start : { order: dealt, rows: [], hints: [] },
  );
  // While a row is held the list must not scroll under it and the order must not be locked half
  // way.
  const [dragging, setDragging] = useState(false);
  /** The order that was locked last: a second tap on it tells nothing new. */
  const [tried, setTried] = useState<readonly string[] | null>(null);
  // Zero until the list has been laid out. The rows wait for it, so that their first positions
  // already use the measured pitch.
  const [room, setRoom] = useState(0);
  const howTo = useHowTo(GAME);
  const shaking = useShake();

  const { order, rows, hints } = state;
  // The latest check still fits the current order, because moves leave its right spots alone. For
  // the same reason the number placed cannot fall from one lock to the next.
  const last = rows.at(-1);
  const placed = rightSpots(last);
  const solvedOn = tlSolvedOn(rows);
  const over = solvedOn !== null || rows.length >= TL_LOCKS;
  // Merely looking at a round does not count: it takes a lock, a hint or a trend away from its
  // dealt spot.
  const underWay = !over && (rows.length > 0 || hints.length > 0 || order.some((id, i) => id !== dealt[i]));
  // Called before the early return below, since React needs the same hooks on every render. An
  // untouched or finished round passes null.
  useTrendSave(GAME, practice, underWay ? { day, ...state } : null);

  // From here on the order no longer changes, so the figures are worked out from state on each
  // render and a reopened round shows the same result.
  if (over) {
    const { title, line } = tlTitle(solvedOn, placed);
    return (
      <TrendResult
        game={GAME}
        day={day}
        mode={mode}
        title={title}
        line={line}
        lost={solvedOn === null}
        score={tlPoints(solvedOn, placed, hints.length)}
        scoreLabel="pts"
        stats={[
          { label: 'locks used', value: `${solvedOn ?? 'X'}/${TL_LOCKS}` },
          { label: 'pairs right', value: `${tlPairs(order, items)}/10` },
          { label: 'hints', value: hints.length },
        ]}
        share={tlShareText(day, rows, solvedOn)}
      >
        <View style={styles.real}>
          <Text style={trendStyles.label}>THE REAL TIMELINE</Text>
          {tlSorted(items).map(({ id, year, emoji, label }, i) => (
            <Animated.View key={id} entering={calm ? FadeIn.duration(120) : lifeSlideIn(false).delay(70 * i)} style={styles.event}>
              <Text style={styles.year}>{year}</Text>
              <View style={[styles.bar, { backgroundColor: COLORS[i] }]} />
              <Emoji e={emoji} size={18} />
              <Text {...fitOne(0.75)} style={styles.name}>
                {label}
              </Text>
            </Animated.View>
          ))}
        </View>
      </TrendResult>
    );
  }

  // Moves may follow each other faster than React draws.
  const move = (id: string, slot: number) =>
    setState((now) => {
      // tlMove returns a new array even when nothing moved. Handing back the old state in that
      // case skips a redraw and keeps the same order array, which the lock button compares by
      // reference with the one tried last.
      const next = tlMove(now.order, now.order.indexOf(id), slot, now.rows.at(-1));
      if (next.every((each, i) => each === now.order[i])) return now;
      return { ...now, order: next };
    });
  // A drag may pass over a locked spot. That makes no sound, and tlMove then refuses the move.
  const moveAloud = (id: string, slot: number) => {
    if (slot >= 0 && slot < TL_SIZE && !last?.[slot]) juice.select();
    move(id, slot);
  };
  const hint = () => {
    // Picks the oldest trend that has no hint yet and does not stand on a locked spot, whose year
    // is visible anyway. With none left, or both hints used, it stops before the sound.
    const next = tlSorted(items).find(({ id }) => !hints.includes(id) && !last?.[order.indexOf(id)]);
    if (!next || hints.length >= TL_HINTS) return;
    juice.reveal();
    setState({ ...state, hints: [...hints, next.id] });
  };
  // Works out the next state first, because rows and placed keep their old values until the next
  // render. Those old values also show progress: going from 1 right to 3 right plays combo(3),
  // while no gain shakes the list.
  const lock = () => {
    const row = tlCheck(order, items);
    const next = { ...state, rows: [...rows, row] };
    const right = rightSpots(row);
    const solved = tlSolvedOn(next.rows);
    setState(next);
    // Keeps the button disabled until a move makes a new order array.
    setTried(order);
    if (solved !== null) {
      juice.win();
      celebrate({ emojis: ['⏳', '📜', '✨', '🟩'] });
    } else if (next.rows.length >= TL_LOCKS) juice.lose();
    else if (right > placed) juice.combo(right - placed + 1);
    else {
      juice.fail();
      shaking.shake(8);
    }
    if (solved === null && next.rows.length < TL_LOCKS) return;
    // Reached once the round has ended. Solving on lock 1, 2 or 3 falls in bucket 0, 1 or 2, and
    // failing in bucket 3, hence one bucket more than there are locks. Solved on lock 2 with one
    // hint scores 200 − 25 = 175.
    finish(next, { bucket: solved === null ? TL_LOCKS : solved - 1, buckets: TL_LOCKS + 1, score: tlPoints(solved, right, hints.length) });
  };

  // Shares the height left above the bottom word among five rows. A room of 500 gives (500 − 16) /
  // 5, floored to 96; a room of 300 gives 56, raised to 66, so the list scrolls.
  const pitch = Math.min(ROW_MAX, Math.max(ROW_MIN, Math.floor((room - NEWEST) / TL_SIZE)));
  return (
    <TrendShell game={GAME} day={day} practice={practice} underWay={underWay} onHelp={howTo.show}>
      <View style={styles.top}>
        <TrendStatus
          label="TIMELINE LOCKS"
          value={`${TL_LOCKS - rows.length} left`}
          detail={`${placed} / ${TL_SIZE} placed correctly · hint costs 25 pts`}
          accent={NEON.yellow}
        />
        <Text {...fitOne(0.75)} style={[trendStyles.body, styles.centred]}>
          Drag into the order they went viral
        </Text>
        {rows.length > 0 ? (
          <Animated.Text entering={FadeIn} accessibilityLabel={`${placed} of ${TL_SIZE} right so far`} style={styles.history}>
            {rows.map(tlSquares).join('   ')}
          </Animated.Text>
        ) : (
          <Text {...fitOne(0.75)} style={[trendStyles.hint, styles.centred]}>
            Hold to drag or use ↑ ↓ · green stays locked
          </Text>
        )}
      </View>
      <Text style={[trendStyles.label, styles.centred]}>⬆ OLDEST</Text>
      <ScrollView
        scrollEnabled={!dragging}
        showsVerticalScrollIndicator={false}
        onLayout={({ nativeEvent: { layout } }) => setRoom(layout.height)}
        style={styles.list}
      >
        {room > 0 && (
          <Animated.View style={[{ height: pitch * TL_SIZE }, shaking.style]}>
            {items.map((item, i) => {
              // Rows are drawn in dealt order and placed by their slot. A move thus changes a
              // number instead of the order of the children, and a trend keeps its colour wherever
              // it goes.
              const slot = order.indexOf(item.id);
              return (
                <TrendRow
                  key={item.id}
                  item={item}
                  slot={slot}
                  earlier={tlNextSpot(slot, 'earlier', last)}
                  later={tlNextSpot(slot, 'later', last)}
                  pitch={pitch}
                  locked={last?.[slot] ?? false}
                  hinted={hints.includes(item.id)}
                  color={COLORS[i]!}
                  onMove={moveAloud}
                  onDragging={setDragging}
                />
              );
            })}
          </Animated.View>
        )}
        <Text style={[trendStyles.label, styles.newest]}>⬇ NEWEST</Text>
      </ScrollView>
      <View style={styles.dock}>
        <JuicyButton
          label={`Year ×${TL_HINTS - hints.length}`}
          icon={<Icon name="bulb" size={18} color="#FFC21A" weight="fill" />}
          accessibilityLabel={`Year hint, ${TL_HINTS - hints.length} left`}
          tone="dark"
          moment="none"
          disabled={hints.length >= TL_HINTS}
          onPress={hint}
          style={styles.half}
          textStyle={styles.hintText}
        />
        <JuicyButton label="Lock it in" tone="pink" moment="none" disabled={dragging || order === tried} onPress={lock} style={styles.half} />
      </View>
      {howTo.open && <LifeHowTo game={GAME} rules={RULES} onClose={howTo.close} />}
    </TrendShell>
  );
}

/**
 * NEWEST is used twice, as the height of the bottom word here and in the pitch above, so that five
 * rows and the word fill the list together.
 */
const styles = StyleSheet.create({
  top: { gap: 4, paddingHorizontal: 12 },
  centred: { textAlign: 'center' },
  newest: { minHeight: NEWEST, textAlign: 'center' },
  history: { fontSize: 12, lineHeight: 17, textAlign: 'center' },
  list: { flex: 1, marginHorizontal: 12, marginVertical: 2 },
  dock: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingTop: 6, paddingBottom: 10 },
  hintText: { fontSize: 14, letterSpacing: 0 },
  half: { flex: 1 },
  real: { alignSelf: 'stretch', gap: 4 },
  event: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  year: { width: 38, fontFamily: F.black, fontSize: 14, color: NEON.yellow },
  bar: { width: 4, height: 18, borderRadius: 2 },
  name: { flex: 1, minWidth: 0, fontFamily: F.bold, fontSize: 13.5, lineHeight: 18, color: '#FFFFFF' },
});
