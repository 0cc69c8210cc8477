/*
 * The playing board on which one line is dragged through the numbers until it fills every box.
 * Dragging and accessibility actions both go through draw, which asks stepPath for the new line;
 * undo, clear and hint set the path directly. Each of these ends in keep, which updates the ref
 * and the state and starts a delayed save. The clock updates the same state but only marks it as
 * unsaved. Once the line is a solution, the board saves at once and reports the result to the
 * frame after a short pause.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type AccessibilityActionEvent, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeIn } from 'react-native-reanimated';
import Svg, { Polyline } from 'react-native-svg';
import { minutesAndSeconds } from '@/core/time';
import { juice } from '@/motion/juice';
import { announce } from '@/platform/announce';
import { appState } from '@/platform/appState';
import { knowsCalm } from '@/ui/ease';
import { dense, fitLines } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { nextStop, stepPath } from '../../grids/pathPuzzle';
import { useGridDrag } from '../../grids/useGridDrag';
import { BoardButton } from '../../puzzles/frame/BoardButton';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import type { DailyShellApi } from '../frame/DailyShell';
import { HintButton } from '../../puzzles/frame/HintButton';
import { useNotice } from '../../puzzles/frame/useNotice';
import { isZipSolution, zipFresh, zipHint, type ZipPuzzle, zipResult, zipSavedFits, type ZipState } from './dotPath';
import { ZipStop } from './ZipStop';

const SAVE_AFTER_MS = 400;
/** How somebody draws who doesn't see the board: a box at a time, from the end of the line. */
const WAYS: Record<string, readonly [x: number, y: number]> = { Left: [-1, 0], Right: [1, 0], Up: [0, -1], Down: [0, 1] };
/**
 * The name comes back in the action event and is looked up in WAYS again, so it must stay equal to
 * the key.
 */
const ACTIONS = Object.keys(WAYS).map((way) => ({ name: way, label: way }));
const arriving = FadeIn.duration(220).reduceMotion(knowsCalm.reduceMotion);

export function ZipBoard({ puzzle, api }: { puzzle: ZipPuzzle; api: DailyShellApi }) {
  const { calm, accent, paused, saved, persist, complete } = api;
  const { n, stops, last } = puzzle;
  // Rounded down to whole pixels so that n boxes never exceed the space. A window 390 wide with n
  // = 6 gives 350 / 6, so 58 per box and a grid of 348.
  const size = Math.floor(Math.min(useWindowDimensions().width - 40, 400) / n);
  // A saved board that doesn't fit this puzzle is dropped for a fresh one.
  const [state, setState] = useState<ZipState>(() => (zipSavedFits(puzzle, saved) ? saved : zipFresh));
  // A quick finger reaches several boxes before the next render.
  const now = useRef(state);
  // Says whether now holds something that persist hasn't been given yet, so repeated save calls
  // write once.
  const unsaved = useRef(false);
  // Counts the player's changes, only to restart the save timer below.
  const [changes, setChanges] = useState(0);
  const [notice, say] = useNotice();
  const { path, hints, elapsed } = state;
  const solved = isZipSolution(puzzle, path);
  const drawn = new Set(path);
  // Goes beyond last when no number is left to reach, which the chip shows as a tick.
  const upcoming = nextStop(puzzle, path);

  // The ref is set first and at once, so the next touch or tick builds on this value even before a
  // render.
  const change = (next: ZipState) => {
    now.current = next;
    setState(next);
  };
  const keep = (next: ZipState) => {
    change(next);
    unsaved.current = true;
    setChanges((count) => count + 1);
  };
  // An effect event, so the effects below can call it without listing puzzle or persist and still
  // get the latest ones. The result goes along only when the line is a solution; otherwise the
  // second argument is false.
  const save = useEffectEvent(() => {
    if (!unsaved.current) return;
    unsaved.current = false;
    persist(now.current, isZipSolution(puzzle, now.current.path) && zipResult(puzzle, now.current));
  });
  // Each change cancels the waiting timer, so a quick drag over ten boxes is saved once, 400 ms
  // after the last box. Ticks leave the counter alone; otherwise the running clock would cause a
  // save every second.
  useEffect(() => {
    const timer = setTimeout(() => save(), SAVE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [changes]);
  // Leaving the screen within the delay would cancel the timer above, so whatever is left is
  // written here, including counted seconds.
  useEffect(() => () => save(), []);

  const tick = useEffectEvent(() => {
    // Seconds in the background aren't counted as playing time.
    if (appState() !== 'active') return;
    change({ ...now.current, elapsed: now.current.elapsed + 1 });
    unsaved.current = true;
  });
  // The clock waits for the first box and stands still while paused or solved. Clearing the line
  // stops it too, but keeps the seconds counted so far.
  const running = !solved && !paused && path.length > 0;
  useEffect(() => {
    if (!running) return;
    const timer = setInterval(() => tick(), 1000);
    return () => clearInterval(timer);
  }, [running]);

  const finish = useEffectEvent(() => complete(zipResult(puzzle, state)));
  useEffect(() => {
    if (!solved) return;
    // Saved before the pause, so leaving during it doesn't lose the solved board. A board that was
    // restored solved also passes here: save then has nothing to write, and complete is still
    // called.
    save();
    const timer = setTimeout(() => finish(), calm ? 200 : 650);
    return () => clearTimeout(timer);
  }, [solved, calm]);

  // Takes one box that the finger or an action has reached. The line may grow or, when going back,
  // get shorter, and the feedback depends on which: a stop just reached gets the strong one, any
  // other step a light tick, with a pop only when growing.
  const draw = (cell: number) => {
    const before = now.current;
    // Checked on the ref, since a drag may go on after the solving box and before the next render.
    if (isZipSolution(puzzle, before.path)) return;
    const next = stepPath(puzzle, before.path, cell);
    // Compares identity: stepPath has to return the same array when a box changes nothing, or each
    // touch would count as a change and be saved.
    if (next === before.path) return;
    if (next.length > before.path.length && stops[cell]) juice.select();
    else {
      haptic.tick();
      if (next.length > before.path.length) sfx.play('pop', 0.25);
    }
    const open = n * n - next.length;
    // The last number was reached too early. With n = 6 and 34 boxes drawn, 2 are open and the
    // notice says "2 boxes are still empty".
    if (stops[cell] === last && next.length > before.path.length && open > 0) say(`${open === 1 ? 'One box is' : `${open} boxes are`} still empty. Go back a little.`);
    keep({ ...before, path: next });
  };
  // Counts from 1 for the listener: with n = 6, cell 8 is row 2, column 3.
  const place = (cell: number) => `row ${Math.floor(cell / n) + 1}, column ${(cell % n) + 1}`;
  // Reads out the place of every number in counting order, as somebody who can't see the board
  // needs them to plan the line.
  const where = Array.from({ length: last }, (_, i) => `${i + 1} in ${place(stops.indexOf(i + 1))}`).join('. ');
  const step = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    const { path: before } = now.current;
    const [x, y] = WAYS[actionName]!;
    const end = before.at(-1);
    // Guards the sides. With n = 6, Right from cell 5 would otherwise become cell 6, the start of
    // the next row. On an empty line there is no end yet, so column 0 lets the step through and it
    // goes to number 1.
    const column = end === undefined ? 0 : (end % n) + x;
    if (column >= 0 && column < n) draw(end === undefined ? stops.indexOf(1) : end + x + y * n);
    // draw updates the ref at once, so the new line can be read here without waiting for a render.
    // The same array as before means the step was refused.
    const { path: after } = now.current;
    const cell = after.at(-1);
    if (after === before || cell === undefined) return announce('Not that way');
    announce(`${stops[cell] ? `Number ${stops[cell]}, ` : ''}${place(cell)}`);
  };
  const undo = () => {
    if (solved || path.length === 0) return;
    haptic.tick();
    // Replaces only the path, so the seconds and hints counted so far stay.
    keep({ ...now.current, path: path.slice(0, -1) });
  };
  const clear = () => {
    if (solved) return;
    haptic.tick();
    sfx.play('swipe', 0.5);
    // Hints stay counted after clearing, so starting over doesn't wipe them from the result.
    keep({ ...now.current, path: [] });
  };
  const hint = () => {
    if (solved) return;
    juice.reveal();
    // zipHint returns a whole new path, which replaces the current one, and each use is counted
    // for the result.
    keep({ ...now.current, path: zipHint(puzzle, path), hints: hints + 1 });
  };
  const drag = useGridDrag(n, n, size, draw);
  // Centre of a box in pixels: with n = 6 and size 58, cell 8 lies at 2.5 × 58 = 145 and 1.5 × 58
  // = 87.
  const middle = (cell: number) => [((cell % n) + 0.5) * size, (Math.floor(cell / n) + 0.5) * size] as const;
  // A line of one point shows its round end.
  const points = [...path, ...path.slice(-1)].map((cell) => middle(cell).join(',')).join(' ');

  // The grid is one accessible element whose label and actions stand for all its boxes. Scrolling
  // is off, so a vertical drag draws and doesn't move the page. The line and the numbers lie in a
  // layer above the boxes, with the numbers after the line so that they stay readable on top of
  // it.
  return (
    <View style={boardStyles.fill}>
      <ScrollView scrollEnabled={false} contentContainerStyle={boardStyles.stage}>
        <Text {...fitLines(2)} style={boardStyles.prompt}>
          Start at 1. Drag through every number in order. Fill every box.
        </Text>
        <View style={styles.chips}>
          {[minutesAndSeconds(elapsed), `Next: ${upcoming > last ? '✅' : upcoming}`, `${path.length}/${n * n} boxes`].map((chip, i) => (
            <Text key={i} {...dense} style={styles.chip}>
              {chip}
            </Text>
          ))}
        </View>
        <View style={styles.frame}>
          <GestureDetector gesture={drag}>
            <View
              accessible
              accessibilityLabel={`Dot Path board, ${n} by ${n}. ${path.length} of ${n * n} boxes filled. ${where}`}
              accessibilityActions={ACTIONS}
              onAccessibilityAction={step}
              style={[styles.grid, { width: n * size, height: n * size }]}
            >
              {stops.map((_, cell) => (
                <View key={cell} style={[styles.cell, { width: size, height: size }, drawn.has(cell) && { backgroundColor: `${accent}33` }]} />
              ))}
              <View style={styles.over}>
                <Svg width={n * size} height={n * size}>
                  <Polyline
                    points={points}
                    fill="none"
                    stroke={accent}
                    strokeWidth={Math.round(0.38 * size)}
                    strokeLinecap="round"
                    strokeLinejoin="round"
                  />
                </Svg>
                {stops.map((stop, cell) =>
                  stop === 0 ? null : (
                    <ZipStop key={cell} stop={stop} at={middle(cell)} size={Math.round(0.62 * size)} visited={drawn.has(cell)} accent={accent} />
                  ),
                )}
              </View>
            </View>
          </GestureDetector>
        </View>
      </ScrollView>
      <View style={[boardStyles.dock, styles.dock]}>
        <View style={[boardStyles.row, styles.row]}>
          {path.length === 0 ? (
            <Animated.View entering={arriving} style={boardStyles.fill}>
              <Text {...fitLines(2)} style={boardStyles.prompt}>
                Tip: put your finger on 1 and drag. Go back over the line to undo.
              </Text>
            </Animated.View>
          ) : (
            <>
              <BoardButton label="Undo" icon="undo" accessibilityLabel="Undo last box" onPress={undo} />
              <BoardButton label="Clear" icon="refresh" accessibilityLabel="Clear the line" onPress={clear} />
            </>
          )}
        </View>
        <HintButton label="Hint: draw the next 3 boxes" accent={C.yellow} onPress={hint} />
      </View>
      {notice}
    </View>
  );
}

/**
 * The layer over the grid ignores touches, so they reach the grid below. Digits of equal width
 * keep the clock chip from changing size each second, and the minimum height of the row holds the
 * dock steady when the tip gives way to the buttons.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', gap: 8 },
  chip: {
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
    fontFamily: F.heavy,
    fontSize: 13.5,
    fontVariant: ['tabular-nums'],
    color: C.ink,
    backgroundColor: C.white,
  },
  frame: { padding: 4, borderRadius: 18, backgroundColor: C.ink },
  grid: { flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden', borderRadius: 14, backgroundColor: C.white },
  cell: { borderWidth: StyleSheet.hairlineWidth, borderColor: '#B9D6E6' },
  over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  dock: { backgroundColor: '#CDEBFB' },
  row: { minHeight: 48, alignItems: 'center' },
});
