/*
 * Draws the grid of dots, lines and closed boxes, and turns touches into moves. Touch points are
 * converted to units of one gap and matched to a line, which is lit while the finger slides and
 * played when it lifts. Only the lit line is state here; lines, boxes and turn come in as props,
 * so a played line shows up once the parent passes it back. Paint order follows child order: page,
 * boxes, faces, lines, dots, gloves.
 */
import { useCallback, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { NotebookPage } from '@/games/tabletop/NotebookPage';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { C } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { BoxCell } from './BoxCell';
import { BoxFighter } from './BoxFighter';
import { dimsOf, lineBoxes, lineEnds } from './boxGrid';
import { Line } from './BoxLine';
import { hitBand, hitBoxLine } from './hitBoxLine';

export interface BoxSeat {
  color: string;
  /** In the middle of a closed box. */
  label: string;
}

/** In points. */
export interface BoxGeometry {
  /** Between two dots. */
  gap: number;
  /** Around them. */
  pad: number;
  /**
   * The diameter; half of it goes into the hit test.
   */
  dot: number;
  thick: number;
  /** From a dot's middle to where its lines begin. */
  inset: number;
}

interface BoxBoardProps {
  /**
   * Passed to dimsOf, which gives the columns and rows.
   */
  n: number;
  /** By line and by box: the seat that has it. */
  lines: readonly (number | null)[];
  /**
   * Counted row by row: with 3 columns, box 5 is in column 2 of row 1, both from 0.
   */
  boxes: readonly (number | null)[];
  seats: readonly BoxSeat[];
  geometry: BoxGeometry;
  /** Whose colour an aimed line takes. */
  turn: number;
  /**
   * Stops touches and presses on lines, and hides the lit line.
   */
  locked: boolean;
  /** Boxes that celebrate when they first show. */
  fresh: ReadonlySet<number>;
  /** The line drawn last. */
  last?: number;
  onPlay: (line: number) => void;
}

/** The board of dots, which takes lines from a sliding finger: the one that it aims at when it lifts is drawn. */
export function BoxBoard({ n, lines, boxes, seats, geometry, turn, locked, fresh, last, onPlay }: BoxBoardProps) {
  const calm = useCalm();
  // Lines that stay as they are must not be drawn anew.
  const latest = useLatest((line: number) => {
    // Checked here, at the time of the call, because press keeps its identity and would otherwise
    // hold an old value of locked.
    if (!locked) onPlay(line);
  });
  const press = useCallback((line: number) => latest.current(line), [latest]);
  const [aimed, setAimed] = useState<number | null>(null);
  const { cols, rows } = dimsOf(n);
  const { gap, pad, dot: size, thick, inset } = geometry;
  // With 3 columns, a gap of 50 and a pad of 20, this is 190.
  const width = cols * gap + 2 * pad;
  const height = rows * gap + 2 * pad;

  // Converts points to gaps from the first dot: x 45 with a pad of 20 and a gap of 50 gives 0.5.
  // The dot's radius is converted likewise, 14 / 2 / 50 being 0.14.
  function lineAt({ nativeEvent: { locationX, locationY } }: GestureResponderEvent): number | null {
    if (locked) return null;
    return hitBoxLine(n, (locationX - pad) / gap, (locationY - pad) / gap, lines, hitBand(gap), size / 2 / gap);
  }
  function aim(line: number | null): void {
    // Moves along the same line end here, so the haptic tick comes once per line entered and not
    // with every touch event.
    if (line === aimed) return;
    if (line !== null) haptic.tick();
    setAimed(line);
  }
  function lift(event: GestureResponderEvent): void {
    // A finger that slips as it lifts still means the line that was lit.
    const line = lineAt(event) ?? (locked ? null : aimed);
    // Put out before playing, so the lit line doesn't outlast the touch.
    setAimed(null);
    if (line !== null) onPlay(line);
  }

  // Called twice so that each fighter is split around the lines and dots: the face lies beneath
  // them and the gloves on top. Only boxes beside the last line that have an owner get one.
  const fighters = (part: 'face' | 'gloves') =>
    (last === undefined ? [] : lineBoxes(last, n)).map((box) => {
      const owner = boxes[box] ?? null;
      // The 0.5 moves from the corner to the middle: column 1 with a pad of 20 and a gap of 50
      // gives 20 + 1.5 * 50 = 95.
      const middle = { x: pad + ((box % cols) + 0.5) * gap, y: pad + (Math.floor(box / cols) + 0.5) * gap };
      return owner !== null && <BoxFighter key={`${part} ${box}`} part={part} {...middle} size={gap} color={seats[owner]!.color} calm={calm} />;
    });

  return (
    <View
      accessibilityLabel={`Box Fight board, ${rows} by ${cols}`}
      onStartShouldSetResponder={() => !locked}
      onMoveShouldSetResponder={() => !locked}
      onResponderGrant={(event) => aim(lineAt(event))}
      onResponderMove={(event) => aim(lineAt(event))}
      onResponderRelease={lift}
      onResponderTerminate={() => setAimed(null)}
      style={{ width, height }}
    >
      <NotebookPage width={width} height={height} radius={22} step={width / 16} squared />
      {boxes.map(
        (owner, box) =>
          owner !== null && (
            <BoxCell
              key={box}
              left={pad + (box % cols) * gap}
              top={pad + Math.floor(box / cols) * gap}
              size={gap}
              color={seats[owner]!.color}
              label={seats[owner]!.label}
              fresh={fresh.has(box)}
              reduce={calm}
            />
          ),
      )}
      {fighters('face')}
      {lines.map((owner, line) => {
        const [from, to] = lineEnds(line, n);
        const flat = from.y === to.y;
        return (
          <Line
            key={line}
            line={line}
            x={pad + from.x * gap + (flat ? inset : -thick / 2)}
            y={pad + from.y * gap + (flat ? -thick / 2 : inset)}
            w={flat ? gap - 2 * inset : thick}
            h={flat ? thick : gap - 2 * inset}
            color={owner === null ? null : seats[owner]!.color}
            free="#C4B6B0"
            ghost={aimed === line && !locked}
            ghostColor={`${seats[turn]!.color}88`}
            label={`${flat ? 'Horizontal' : 'Vertical'} line, row ${from.y + 1}, column ${from.x + 1}`}
            onPlay={press}
            a11y={!locked}
          />
        );
      })}
      {Array.from({ length: (rows + 1) * (cols + 1) }, (_, dot) => (
        <View
          key={dot}
          style={[
            styles.dot,
            {
              left: pad + (dot % (cols + 1)) * gap - size / 2,
              top: pad + Math.floor(dot / (cols + 1)) * gap - size / 2,
              width: size,
              height: size,
              borderRadius: size / 2,
            },
          ]}
        />
      ))}
      {fighters('gloves')}
    </View>
  );
}

/**
 * Dots let touches through, because locationX is measured from the element touched and would
 * otherwise start at the dot.
 */
const styles = StyleSheet.create({
  dot: { position: 'absolute', backgroundColor: C.ink, pointerEvents: 'none' },
});
