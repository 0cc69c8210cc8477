/*
 * Renders an XoxState as a board of pressable cells and keeps no game state of its own. XoxBoard
 * asks the rules which cells are legal and which mark fades, then draws one grid or hands over to
 * UltimateBoard for nine. A press travels from Cell through one shared callback to the caller's
 * onCell, and the board changes only when a new state comes back down. A won line is crossed by a
 * WinSweep laid over the cells.
 */
import { memo, useCallback, useEffect, useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withTiming, ZoomOut } from 'react-native-reanimated';
import { NotebookPage } from '@/games/tabletop/NotebookPage';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { Mark, XOX_COLORS } from './Mark';
import { WinSweep } from './WinSweep';
import { type Side, type XoxState, xoxFading, xoxLegal } from './xoxRules';

interface XoxBoardProps {
  state: XoxState;
  size: number;
  onCell?: (index: number) => void;
  interactive?: boolean;
}

const BAR = '#C4B6B0';
const DRAWN = '#E1E6E8';

/** Any position of any variant. Its legal cells can be pressed. */
export function XoxBoard({ state, size, onCell, interactive = true }: XoxBoardProps) {
  // Reading the newest onCell through latest lets press keep its identity while the caller passes
  // a new inline function on each render. Otherwise the memo on Cell would be of no use, since its
  // onPress prop would change every time.
  const latest = useLatest(onCell);
  const press = useCallback((index: number) => latest.current?.(index), [latest]);
  // When the board is not open the legal set is empty, which disables every cell and, in ultimate,
  // also puts out the glow.
  const open = interactive && !!onCell;
  const legal = useMemo(() => new Set(open ? xoxLegal(state) : []), [open, state]);
  // Worked out before the ultimate branch returns, though that branch does not use it, because
  // hooks have to run in the same order on every render.
  const fading = useMemo(() => xoxFading(state), [state]);
  if (state.v === 'ultimate') return <UltimateBoard state={state} size={size} legal={legal} onPress={press} />;

  const n = state.v === 'four' ? 4 : 3;
  const cell = size / n;
  // Middle of a cell in pixels: on a 3 by 3 board of size 300, index 5 is column 2, row 1, so
  // (250, 150).
  const centre = (index: number) => [((index % n) + 0.5) * cell, (Math.floor(index / n) + 0.5) * cell] as const;
  // The first and last entries of line are the ends of the sweep: [0, 4, 8] on a board of 300 runs
  // from (50, 50) to (250, 250). A draw has no side to colour it, so it gets no sweep.
  const { line, winner } = state;
  return (
    <View style={{ width: size, height: size }}>
      <NotebookPage width={size} height={size} radius={22} step={size / 12} />
      <Grid n={n} size={size} bar={n === 3 ? 5 : 4} />
      {state.cells.map((mark, i) => (
        <Cell
          key={i}
          index={i}
          left={(i % n) * cell}
          top={Math.floor(i / n) * cell}
          side={cell}
          mark={mark}
          faded={i === fading}
          legal={legal.has(i)}
          label={`Row ${Math.floor(i / n) + 1}, column ${(i % n) + 1}${named(mark)}${i === fading ? ', vanishes next' : ''}`}
          onPress={press}
        />
      ))}
      {line && (winner === 0 || winner === 1) && (
        <WinSweep
          key={line.join('-')}
          size={size}
          from={centre(line[0]!)}
          to={centre(line.at(-1)!)}
          color={XOX_COLORS[winner]}
          width={Math.max(8, 0.12 * cell)}
        />
      )}
    </View>
  );
}

/**
 * Brings its own comma, so an empty cell adds nothing: "Row 1, column 2" becomes "Row 1, column 2,
 * X".
 */
const named = (mark: Side | null) => (mark === null ? '' : mark === 0 ? ', X' : ', O');

interface UltimateBoardProps {
  state: XoxState;
  size: number;
  legal: ReadonlySet<number>;
  onPress: (index: number) => void;
}

function UltimateBoard({ state, size, legal, onPress }: UltimateBoardProps) {
  const { cells, minis, line, winner, turn } = state;
  const gap = Math.max(6, 0.025 * size);
  // Three boards and two gaps fill the size: at 360 the gap is 9, each board 114 and each cell 38.
  const width = (size - 2 * gap) / 3;
  const cell = width / 3;
  const corner = (board: number) => ({ left: (board % 3) * (width + gap), top: Math.floor(board / 3) * (width + gap) });
  // In ultimate the winning line lists boards rather than cells, so the sweep joins the middles of
  // whole boards.
  const centre = (board: number) => [corner(board).left + width / 2, corner(board).top + width / 2] as const;
  // Cells are numbered through board by board, nine to each: index 40 is cell 4 of board 4. A
  // board glows when at least one of its cells is legal.
  const glowing = new Set([...legal].map((index) => Math.floor(index / 9)));
  return (
    <View style={{ width: size, height: size }}>
      {minis.map((mini, b) => {
        // Both an undecided and a drawn board give null here, so the tint has to look at mini
        // again to tell them apart. A won board takes its winner's colour with hex alpha 1A, about
        // 10 %, and carries one large mark.
        const taken = mini === 0 || mini === 1 ? mini : null;
        const tint = taken === null ? (mini === 'draw' ? DRAWN : undefined) : `${XOX_COLORS[taken]}1A`;
        return (
          <View key={b} style={[styles.mini, corner(b), { width, height: width }]}>
            <MiniGlow color={XOX_COLORS[turn]} on={glowing.has(b) && winner === null} />
            <NotebookPage width={width} height={width} radius={14} step={width / 6} edge={2} tint={tint} />
            <Grid n={3} size={width} bar={2.5} />
            {cells.slice(9 * b, 9 * b + 9).map((mark, k) => (
              <Cell
                key={k}
                index={9 * b + k}
                left={(k % 3) * cell}
                top={Math.floor(k / 3) * cell}
                side={cell}
                stroke={Math.max(3, 0.12 * cell)}
                mark={mark}
                faded={mini !== null}
                legal={legal.has(9 * b + k)}
                label={`Board ${b + 1}, row ${Math.floor(k / 3) + 1}, column ${(k % 3) + 1}${named(mark)}`}
                onPress={onPress}
              />
            ))}
            {taken !== null && (
              <Animated.View entering={FadeIn.duration(120)} style={styles.big}>
                <Mark mark={taken} size={0.86 * width} stroke={Math.max(7, 0.1 * width)} color={XOX_COLORS[taken]} />
              </Animated.View>
            )}
          </View>
        );
      })}
      {line && (winner === 0 || winner === 1) && (
        <WinSweep
          key={line.join('-')}
          size={size}
          from={centre(line[0]!)}
          to={centre(line.at(-1)!)}
          color={XOX_COLORS[winner]}
          width={Math.max(10, 0.1 * width)}
        />
      )}
    </View>
  );
}

/**
 * Places n - 1 bars each way, centred on the cell borders: for n 3, size 300 and bar 5 they start
 * at 97.5 and 197.5. The layer takes no touches.
 */
function Grid({ n, size, bar }: { n: number; size: number; bar: number }) {
  const cell = size / n;
  const line = { position: 'absolute', backgroundColor: BAR, borderRadius: bar / 2 } as const;
  return (
    <View style={[StyleSheet.absoluteFill, styles.still]}>
      {Array.from({ length: n - 1 }, (_, i) => (i + 1) * cell - bar / 2).flatMap((at) => [
        <View key={`v${at}`} style={[line, { left: at, top: bar, width: bar, height: size - 2 * bar }]} />,
        <View key={`h${at}`} style={[line, { top: at, left: bar, height: bar, width: size - 2 * bar }]} />,
      ])}
    </View>
  );
}

/**
 * Stays mounted and changes only its opacity, so it can fade out as well as in. It reaches a few
 * pixels past the board and comes before the page, which leaves just a rim of it showing.
 */
function MiniGlow({ color, on }: { color: string; on: boolean }) {
  const shown = useSharedValue(on ? 1 : 0);
  useEffect(() => shown.set(withTiming(on ? 1 : 0, { duration: 160 })), [on, shown]);
  const glow = useAnimatedStyle(() => ({ opacity: shown.get() }));
  return <Animated.View style={[styles.glow, { backgroundColor: color }, glow]} />;
}

interface CellProps {
  index: number;
  left: number;
  top: number;
  side: number;
  stroke?: number;
  mark: Side | null;
  faded: boolean;
  legal: boolean;
  label: string;
  onPress: (index: number) => void;
}

/**
 * Gets its index as a prop so that all cells can share one onPress, and the memo then skips those
 * whose props are unchanged. When a mark is taken off the board it zooms out over 160 ms, or goes
 * at once in calm mode.
 */
const Cell = memo(function Cell({ index, left, top, side, stroke, mark, faded, legal, label, onPress }: CellProps) {
  const calm = useCalm();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={!legal}
      disabled={!legal}
      onPress={() => onPress(index)}
      style={[styles.cell, { left, top, width: side, height: side }]}
    >
      {mark !== null && (
        <Animated.View exiting={calm ? undefined : ZoomOut.duration(160)}>
          <Mark mark={mark} size={side} stroke={stroke} faded={faded} color={XOX_COLORS[mark]} />
        </Animated.View>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  mini: { position: 'absolute' },
  glow: { position: 'absolute', top: -4, left: -4, right: -4, bottom: -6, borderRadius: 18, pointerEvents: 'none' },
  big: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  cell: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  still: { pointerEvents: 'none' },
});
