/*
 * Lays out a running game: plates, board, feed, dice tray and dock. The match already holds the
 * result of the last roll, while the screen is still showing how it came about, so the values
 * shown are worked out by comparing the current time with the moments of that roll. Turn, plates,
 * winner and the leave to roll all wait for those moments. Board and token replay the move from
 * the same times, and the replay hook adds feed, moods, stamp and shake.
 */
import { useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { G, SNAKES_SEAT } from '@/games/rooms/lobby/gameLook';
import { useCalm } from '@/ui/calm';
import { fitOne, fitSize } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { DICE_TINT, SNAKES_BOARD } from '../../tabletop/boardLook';
import type { BoardTableProps } from '../../tabletop/BoardRoom';
import { BoardTray } from '../../tabletop/BoardTray';
import { Dice3D } from '../../tabletop/Dice3D';
import { pacePhase, ROLL_MS } from '../../tabletop/pacing';
import { photoOf } from '../../tabletop/photoOf';
import { QuickDock } from '../../tabletop/QuickDock';
import { Stamp } from '../../tabletop/Stamp';
import { TurnBanner } from '../../tabletop/TurnBanner';
import { useAutoRoll } from '../../tabletop/useAutoRoll';
import { useDeadline } from '../../tabletop/useDeadline';
import { useGamePrefs } from '../../tabletop/useGamePrefs';
import type { SnakesMove } from '../board/snakePlace';
import { SnakesBoardView } from '../board/SnakesBoardView';
import type { SnakesView } from '../snakesView';
import { SnakesSeatPanel } from './SnakesSeatPanel';
import { turnWords } from './turnWords';
import type { useSnakesReplay } from './useSnakesReplay';

type SnakesTableProps = BoardTableProps<SnakesView> & { replay: ReturnType<typeof useSnakesReplay> };

/**
 * From this window height on there is room for larger dice and a second line in the feed.
 */
const ROOMY = 740;

const LINE = 12;
/** The feed's edges, left and right. */
const AROUND = 36;

/** The board in play, with everybody round it. */
export function SnakesTable(props: SnakesTableProps) {
  const { view, match, me, connected, offset, path, send, replay, waiting } = props;
  const { height, width } = useWindowDimensions();
  const calm = useCalm();
  const prefs = useGamePrefs();
  // Stays 0 until the stage has been laid out; the board draws nothing before that.
  const [size, setSize] = useState(0);
  const { settings, seats, pos, seat, quit, last, deadline } = match;
  const { players, former, turnSeq } = view;
  // The moments at which the screen has something new to show: dice settled, walk begun, walk
  // ended, landed, all over. They are on the server's clock, hence the offset. Before the first
  // roll there are none.
  const now = useDeadline(offset, last ? [last.at + ROLL_MS, last.moveAt, last.walkEnd, last.landAt, last.until] : []);
  // The winning walk is seen before anybody has won.
  const over = view.phase === 'final' && (!last || now >= last.landAt);
  // An empty path means that the roll moved nobody. Without a last roll the phase is IDLE, so any
  // other phase implies that `last` exists; the `last!` below relies on it.
  const phase = last ? pacePhase({ ...last, rollAt: last.at, noMove: last.path.length === 0 }, now) : 'IDLE';
  const idle = phase === 'IDLE' && !waiting && view.phase !== 'final';
  // Whoever moved stays on turn until it has been seen, and stands where they stood.
  const shownSeat = phase === 'IDLE' ? seat : last!.seat;
  // Until then the mover's plate shows the old square, although `pos` already has the new one.
  const landed = !last || now >= last.landAt;
  // The square left by the mover: with the path [15, 16, 17] and a bite down to 7, the plate says
  // 14 until the landing and then 7. Null when nobody moved, and `pos` is shown instead.
  const before = last?.path.length ? last.path[0]! - 1 : null;
  // −1 for whoever only watches; it matches no seat, so `myTurn` stays false for them.
  const mySeat = seats.indexOf(me);
  const myTurn = shownSeat === mySeat;
  // The replay must be over, the turn mine, a deadline running and the connection up. The dice and
  // the automatic roll share this one condition.
  const canRoll = idle && myTurn && deadline !== null && connected;

  // The roll carries the number of the turn it was meant for.
  const roll = () => send({ type: 'roll', turn: turnSeq });
  useAutoRoll(canRoll, turnSeq, roll);

  // Those who left are kept, so their seats still have a face and a plate.
  const people = useMemo(() => [...players, ...former], [players, former]);
  const playerOf = (i: number) => people.find(({ id }) => id === seats[i]);
  // Looks among present players only, unlike `playerOf`: a seat whose player has left goes by "The
  // bot" in the words.
  const nameOf = (i: number) => players.find(({ id }) => id === seats[i])?.name ?? 'The bot';
  const words = turnWords(match, phase, mySeat, nameOf);
  // Memoised because the board and its tokens are: a new array on every tick of the clock would
  // make the board render again.
  const faces = useMemo(() => seats.map((id) => ({ id, mascot: people.find((player) => player.id === id)?.mascot ?? ('03-grinning' as const) })), [seats, people]);
  // The roll's time serves as the key, so each roll is replayed once. The object is rebuilt only
  // when `last` changes.
  const move = useMemo((): SnakesMove | null => last && { ...last, key: last.at, line: last.tile ? `${last.tile.t} ${last.tile.e}` : undefined }, [last]);

  // The stamp leaves room for what is said on the board.
  const speaker = last?.jump ? Math.max(last.jump.from, last.jump.to) : 0;
  // Reads a shared value, so a shake moves the board without rendering the table.
  const shaking = useAnimatedStyle(() => ({ transform: [{ translateX: replay.shake.get() }] }));
  // The largest square that fits, in whole points and at most 560: a stage of 390 by 420 gives
  // 378.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setSize(Math.floor(Math.min(layout.width - 12, layout.height, 560)));
  // Two plates side by side, from seat 0 above the board and from seat 2 below it. With three
  // players an empty half fills the second row, so the lone plate keeps its width.
  const row = (from: number) => (
    <View style={styles.seats}>
      {seats.slice(from, from + 2).map((id, i) => (
        <SnakesSeatPanel
          key={id}
          seat={from + i}
          id={id}
          player={playerOf(from + i)}
          isMe={id === me}
          active={!over && shownSeat === from + i}
          myTurn={myTurn}
          cell={!landed && last.seat === from + i ? (before ?? pos[from + i]!) : pos[from + i]!}
          played={quit.includes(id)}
          mood={replay.moods[id]}
        />
      ))}
      {seats.length === from + 1 && <View style={styles.empty} />}
    </View>
  );

  // Undefined for a watcher, who gets no turn banner. For a player the banner also stays away when
  // the last roll was their own, or when a bot plays for them.
  const mine = players.find(({ id }) => id === me);
  const roomy = height >= ROOMY;
  // `rolledAt` is wanted on the phone's clock, so the offset is taken off the server's time there,
  // while the board gets the server's time and the offset apart. The feed falls back to the aim of
  // the game while it is empty. The lower row is drawn only from three players on.
  return (
    <View style={styles.table}>
      {row(0)}
      <View onLayout={measure} style={styles.stage}>
        <Animated.View style={shaking}>
          <SnakesBoardView
            size={size}
            board={settings.board}
            theme={prefs.theme}
            skin={prefs.skin}
            seats={faces}
            pos={pos}
            turn={over ? -1 : shownSeat}
            move={move}
            offset={offset}
            fast={prefs.fast}
            calm={calm}
            mySeat={mySeat}
          />
        </Animated.View>
        <Stamp stamp={replay.stamp} style={{ top: speaker > 50 ? '60%' : '16%' }} />
        {mine && <TurnBanner active={myTurn && idle && last?.seat !== mySeat && !quit.includes(me)} me={{ id: me, mascot: mine.mascot, photo: photoOf(mine) }} color={SNAKES_SEAT[mySeat] ?? G.accent} />}
      </View>
      <View aria-live="polite" style={styles.feed}>
        {(replay.feed.length ? replay.feed : [{ key: 0, text: 'First to 100 wins' }]).slice(0, roomy ? 2 : 1).map(({ key, text }, i) => (
          <Text key={key} {...fitOne(0.8)} style={[styles.line, { fontSize: fitSize(text, LINE, width - AROUND, { smallest: 0.8 }) }, i > 0 && styles.older]}>
            {text}
          </Text>
        ))}
      </View>
      {seats.length > 2 && row(2)}
      <BoardTray
        table={props}
        over={over}
        idle={idle}
        myTurn={myTurn}
        watching={mySeat < 0}
        choosing={false}
        moving={phase !== 'IDLE'}
        color={SNAKES_SEAT[shownSeat % 4]!}
        current={playerOf(shownSeat)}
        words={words}
        dice={
          <Dice3D
            value={last?.dice ?? null}
            rollKey={last?.at ?? 0}
            burnt={last?.burnt ?? false}
            rolledAt={last ? last.at - offset : 0}
            canRoll={canRoll}
            myTurn={myTurn}
            onRoll={roll}
            mine={last?.seat === mySeat}
            tint={DICE_TINT.snakes}
            size={roomy ? 68 : 54}
            calm={calm || prefs.shortDice}
          />
        }
      />
      <QuickDock path={path} send={send} />
    </View>
  );
}

const styles = StyleSheet.create({
  table: { flex: 1, gap: 5, paddingTop: 2 },
  seats: { flexDirection: 'row', gap: 8, paddingHorizontal: 8 },
  empty: { flex: 1 },
  // What flies off the board passes over the plates.
  stage: { zIndex: 1, flex: 1, alignItems: 'center', justifyContent: 'center' },
  feed: { marginHorizontal: 8, paddingHorizontal: 10, paddingVertical: 2, borderRadius: 10, backgroundColor: SNAKES_BOARD.log },
  line: { fontFamily: F.semi, lineHeight: 16, textAlign: 'center', color: SNAKES_BOARD.logInk },
  older: { opacity: 0.6 },
});
