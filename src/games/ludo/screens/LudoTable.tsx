/*
 * Puts the match on screen at the pace of its animations. The last roll gives time marks, the
 * marks and the clock give a phase, and the phase decides whose turn is shown and whether the
 * viewer may act, so controls stay shut while an earlier move is still playing. Rolls and token
 * picks go out through send with the turn number, and the result comes back as a new match. Board
 * size, rotation and seat panels follow from the measured layout and the viewer's own seat.
 */
import { useCallback, useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { MascotId } from '@/art/mascot/mascotIds';
import { G, LUDO_SEAT } from '@/games/rooms/lobby/gameLook';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { DICE_TINT } from '../../tabletop/boardLook';
import type { BoardTableProps } from '../../tabletop/BoardRoom';
import { BoardTray } from '../../tabletop/BoardTray';
import { Dice3D } from '../../tabletop/Dice3D';
import { pacePhase, ROLL_MS } from '../../tabletop/pacing';
import { photoOf } from '../../tabletop/photoOf';
import { QuickDock } from '../../tabletop/QuickDock';
import { Stamp } from '../../tabletop/Stamp';
import { TurnBanner } from '../../tabletop/TurnBanner';
import { TurnClock } from '../../tabletop/TurnClock';
import { useAutoRoll } from '../../tabletop/useAutoRoll';
import { useDeadline } from '../../tabletop/useDeadline';
import { useGamePrefs } from '../../tabletop/useGamePrefs';
import { type BoardMove, boardPoint } from '../board/boardPlace';
import { LudoBoardView } from '../board/LudoBoardView';
import { ludoPaceMarks } from '../ludoPace';
import { LUDO_HOME, ludoMode, ludoRotationFor, ludoTokenXY, ludoTurnColor } from '../ludoRules';
import type { LudoView } from '../ludoView';
import { LudoSeatPanel } from './LudoSeatPanel';
import { turnWords } from './turnWords';
import type { useLudoReplay } from './useLudoReplay';

export const LUDO_QUICK_LINES = ['Good luck! 🍀', 'Nice move! 👏', 'Oh no! 😭', 'Revenge loading 😤', 'GG bro 🔥'] as const;

/**
 * The replay comes from the room, which also feeds it events; making another here would give one
 * that gets none.
 */
type LudoTableProps = BoardTableProps<LudoView> & { replay: ReturnType<typeof useLudoReplay> };

/** At least this much lies between the board and the seats. */
const GAP = 5;
/**
 * One shared array, so the board does not get a new empty list on each render.
 */
const NOBODY: readonly number[] = [];

/** The board in play, with everybody round it. */
export function LudoTable(props: LudoTableProps) {
  const { view, match, me, connected, offset, path, send, replay, waiting } = props;
  const { height } = useWindowDimensions();
  const calm = useCalm();
  const prefs = useGamePrefs();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  // A first guess at the height of a seat row, replaced once the upper row has been measured. The
  // lower row is taken to be as high.
  const [row, setRow] = useState(56);
  // The largest square that fits, at most 560. A stage of 390 by 600 with rows of 56 gives
  // min(374, 600 - 122, 560) = 374. Before the first layout it is min(-16, -122, 560) = -122,
  // which is why the board's height is held at 0 or more.
  const size = Math.floor(Math.min(room.width - 16, room.height - 2 * (row + GAP), 560));
  const { table, owners, quit, last, moved, legal, deadline, gameEndsAt } = match;
  const { players, former, turnSeq } = view;

  const marks = last && ludoPaceMarks(last);
  const final = view.phase === 'final';
  // These are the moments at which the screen has to change. In the final phase the landing
  // replaces the end of the whole pace, because over turns on it.
  const now = useDeadline(offset, marks ? [marks.rollAt + ROLL_MS, marks.moveAt, final ? marks.landAt : marks.until] : []);
  // Before the first roll there are no marks and nothing to wait for.
  const phase = marks ? pacePhase(marks, now) : 'IDLE';
  // The winning walk is seen before anybody has won.
  const over = final && (!marks || now >= marks.landAt);
  // Stricter than the phase: a match that is waiting or finished lets nobody act, even with no
  // animation left.
  const idle = phase === 'IDLE' && !waiting && !final;

  // It is -1 for somebody who only watches, and then the board stays unrotated and no colour
  // counts as theirs.
  const mySeat = owners.indexOf(me);
  const rot = mySeat < 0 ? 0 : ludoRotationFor(mySeat);
  const turnColor = ludoTurnColor(table);
  // Whoever moved stays on turn until it has been seen.
  const shownColor = phase === 'IDLE' && !final ? turnColor : (last?.color ?? turnColor);
  // Follows the shown colour, not the table's. The table may already name the viewer while the
  // move before is still being walked, and the controls wait for that.
  const myTurn = shownColor === mySeat;

  // Set after a move has gone out, so a second token cannot be picked while the answer is under
  // way. It is keyed by turnSeq because the mark concerns that turn alone.
  const [sent, setSent] = useKeyedState(turnSeq, false);
  const mayAct = idle && myTurn && deadline !== null && connected && !sent;
  // The die on the table separates the two actions: null means a roll is due, a number means a
  // token has to be chosen. So canRoll and choosing are never true together.
  const canRoll = mayAct && table.dice === null;
  const choosing = mayAct && table.dice !== null;

  const roll = () => send({ type: 'roll', turn: turnSeq });
  const pick = useEventCallback((token: number) => {
    // The order matters: a tap outside one's choice sends nothing, and when send returns false the
    // turn is not marked as sent, so the token can be tapped again.
    if (!choosing || !send({ type: 'move', token, turn: turnSeq })) return;
    haptic.tap();
    setSent(true);
  });
  useAutoRoll(canRoll, turnSeq, roll);

  // Includes those who have left, so their seat keeps its name and face.
  const playerOf = (color: number) => [...players, ...former].find(({ id }) => id === owners[color]);
  // Leaves out the former players on purpose of the wording: a colour whose owner is gone is
  // called "the bot".
  const nameOf = (color: number) => (color === mySeat ? 'you' : (players.find(({ id }) => id === owners[color])?.name ?? 'the bot'));
  const words = turnWords(match, phase, mySeat, nameOf);
  // A text compares by value, so the memo below holds although owners and players may be new
  // objects. Gaps keep their place: ["a", "", "b", ""] joins to "a  b " and splits into the same
  // four entries.
  const mascotsText = owners.map((_, color) => playerOf(color)?.mascot ?? '').join(' ');
  const mascots = useMemo(() => mascotsText.split(' ').map((id) => (id || '03-grinning') as MascotId), [mascotsText]);
  // The time of the move serves as its key, which tells two moves along the same path apart.
  const move = useMemo((): BoardMove | null => moved && { ...moved, key: moved.at }, [moved]);
  // The stamp leaves free what it is about.
  const landed = moved ? boardPoint(ludoTokenXY(moved.color, moved.path.at(-1)!, moved.token), { size, rot }).y : 0;
  const myColors = useMemo(() => (mySeat < 0 ? NOBODY : [mySeat]), [mySeat]);

  // The shared value is read inside the animated style, so the shake moves the board without
  // rendering the table again.
  const shaking = useAnimatedStyle(() => ({ transform: [{ translateX: replay.shake.get() }] }));
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setRoom({ width: layout.width, height: layout.height });
  const measureRow = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setRow(layout.height);

  const { points: counted } = ludoMode(table.mode);
  const slot = (corner: number) => {
    // Undoes the rotation. Corners run clockwise from the top left, and with rot 1 corner 0 shows
    // (0 - 1 + 4) % 4 = seat 3 while corner 1 shows seat 0. Adding 4 keeps the remainder from
    // being negative.
    const seat = (corner - rot + 4) % 4;
    // A colour not in play still takes up its half of the row, so the panel beside it does not
    // stretch.
    if (!table.colors.includes(seat)) return <View key={corner} style={styles.empty} />;
    const owner = owners[seat]!;
    return (
      <LudoSeatPanel
        key={corner}
        seat={seat}
        owner={owner}
        player={playerOf(seat)}
        isMe={seat === mySeat}
        active={!over && seat === shownColor}
        myTurn={myTurn}
        mirrored={corner === 1 || corner === 2}
        home={table.tokens[seat]!.filter((progress) => progress === LUDO_HOME).length}
        captures={table.captures[seat]!}
        points={counted ? table.points[seat]! : null}
        played={quit.includes(owner)}
        mood={replay.moods[owner]}
      />
    );
  };

  // Undefined for whoever is not among the players, who then gets no turn banner.
  const mine = players.find(({ id }) => id === me);
  const moving = phase === 'MOVING' || phase === 'JUMP' || phase === 'ROLL_AGAIN' || phase === 'SETTLE' || phase === 'RESULT';
  // Windows under 740 high get the smaller die, 54 instead of 68.
  const roomy = height >= 740;
  return (
    <View style={styles.table}>
      <View onLayout={measure} style={styles.stage}>
        <View onLayout={measureRow} style={styles.seats}>
          {slot(0)}
          {slot(1)}
        </View>
        <View style={[styles.board, { height: Math.max(0, size) }]}>
          <Animated.View style={shaking}>
            <LudoBoardView
              size={size}
              theme={prefs.theme}
              skin={prefs.skin}
              rot={rot}
              colors={table.colors}
              tokens={table.tokens}
              mascots={mascots}
              legal={choosing ? legal : NOBODY}
              legalColor={choosing ? mySeat : null}
              onPick={pick}
              move={move}
              offset={offset}
              fast={prefs.fast}
              calm={calm}
              myColors={myColors}
            />
          </Animated.View>
          {mine && !final && <TurnBanner active={canRoll && last?.color !== mySeat} me={{ id: me, mascot: mine.mascot, photo: photoOf(mine) }} color={LUDO_SEAT[mySeat] ?? G.accent} />}
          <Stamp stamp={replay.stamp} size={26} style={{ top: landed < size / 2 ? '64%' : '16%' }} />
          {gameEndsAt !== null && !final && <GameClock endsAt={gameEndsAt - offset} shift={size * 0.3} />}
        </View>
        <View style={styles.seats}>
          {slot(3)}
          {slot(2)}
        </View>
      </View>
      <BoardTray
        table={props}
        over={over}
        idle={idle}
        myTurn={myTurn}
        watching={mySeat < 0}
        choosing={choosing}
        moving={moving}
        color={LUDO_SEAT[shownColor]!}
        current={playerOf(shownColor)}
        words={words}
        dice={
          <Dice3D
            value={last?.dice ?? null}
            rollKey={last?.rollAt ?? 0}
            burnt={last?.burnt ?? false}
            rolledAt={last ? last.rollAt - offset : 0}
            canRoll={canRoll}
            myTurn={myTurn}
            onRoll={roll}
            mine={last?.color === mySeat}
            tint={DICE_TINT.ludo}
            size={roomy ? 68 : 54}
            calm={calm || prefs.shortDice}
          />
        }
      />
      <QuickDock path={path} send={send} lines={LUDO_QUICK_LINES} />
    </View>
  );
}

/** The same function for ever, which does what the latest render says. */
function useEventCallback<Value>(work: (value: Value) => void): (value: Value) => void {
  // The callback reads the ref when it is called, not when it is made. So the board keeps one
  // onPick while a tap still sees the current choosing and turnSeq.
  const latest = useLatest(work);
  return useCallback((value: Value) => latest.current(value), [latest]);
}

/** It hangs over the frame of a yard, where no token ever stands. */
function GameClock({ endsAt, shift }: { endsAt: number; shift: number }) {
  // The caller has already taken the offset off endsAt. The shift counts from the middle of the
  // board: 0.3 of a board of 370 puts the clock 111 to the right.
  return (
    <View style={[styles.clock, { transform: [{ translateX: shift }] }]}>
      <TurnClock endsAt={endsAt} mine={false} color={G.gold} />
    </View>
  );
}

const styles = StyleSheet.create({
  table: { flex: 1, gap: 5, paddingTop: 2 },
  seats: { alignSelf: 'stretch', flexDirection: 'row', gap: 8, paddingHorizontal: 8 },
  empty: { flex: 1, minHeight: 54 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  // What flies off it passes over the plates.
  board: { zIndex: 1, alignSelf: 'stretch', alignItems: 'center' },
  clock: { position: 'absolute', top: -4, alignSelf: 'center', paddingHorizontal: 12, paddingVertical: 2, borderRadius: 12, backgroundColor: G.bgBottom },
});
