import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { useCalm } from '@/ui/calm';
import { C } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { BoxCell } from './BoxCell';
import { Line } from './BoxLine';
import { dimsOf, lineEnds } from './boxGrid';
import { hitBand, hitBoxLine } from './hitBoxLine';

export interface BoxSeat {
  color: string;
  /** In the middle of a closed box. */
  label: string;
}

interface BoxBoardProps {
  n: number;
  /** By line and by box: the seat that has it. */
  lines: readonly (number | null)[];
  boxes: readonly (number | null)[];
  seats: readonly BoxSeat[];
  /** The room that it may take. */
  width: number;
  height: number;
  /** Whose colour an aimed line takes. */
  turn: number;
  locked: boolean;
  /** Boxes that celebrate when they first show. */
  fresh: ReadonlySet<number>;
  onPlay: (line: number) => void;
}

const MARGIN = 20;
const DOT = 14;
const THICK = 9;

/** The board of dots, which takes lines from a sliding finger: the one under it when it lifts is drawn. */
export function BoxBoard({ n, lines, boxes, seats, width, height, turn, locked, fresh, onPlay }: BoxBoardProps) {
  const calm = useCalm();
  const [aimed, setAimed] = useState<number | null>(null);
  const { cols, rows } = dimsOf(n);
  const spacing = Math.floor(Math.min((width - 2 * MARGIN) / cols, (height - 2 * MARGIN) / rows));

  function lineAt({ nativeEvent: { locationX, locationY } }: GestureResponderEvent): number | null {
    return hitBoxLine(n, (locationX - MARGIN) / spacing, (locationY - MARGIN) / spacing, lines, hitBand(spacing), DOT / 2 / spacing);
  }
  function aim(line: number | null): void {
    if (line === aimed) return;
    if (line !== null) haptic.tick();
    setAimed(line);
  }
  function lift(event: GestureResponderEvent): void {
    const line = lineAt(event);
    setAimed(null);
    if (line !== null && !locked) onPlay(line);
  }

  return (
    <View
      onStartShouldSetResponder={() => !locked}
      onResponderGrant={(event) => aim(lineAt(event))}
      onResponderMove={(event) => aim(lineAt(event))}
      onResponderRelease={lift}
      onResponderTerminate={() => setAimed(null)}
      style={[styles.board, { width: cols * spacing + 2 * MARGIN, height: rows * spacing + 2 * MARGIN }]}
    >
      {boxes.map(
        (owner, box) =>
          owner !== null && (
            <BoxCell
              key={box}
              left={MARGIN + (box % cols) * spacing}
              top={MARGIN + Math.floor(box / cols) * spacing}
              size={spacing}
              color={seats[owner]!.color}
              label={seats[owner]!.label}
              fresh={fresh.has(box)}
              reduce={calm}
            />
          ),
      )}
      {lines.map((owner, line) => {
        const [from, to] = lineEnds(line, n);
        const flat = from.y === to.y;
        return (
          <Line
            key={line}
            line={line}
            x={MARGIN + from.x * spacing - (flat ? 0 : THICK / 2)}
            y={MARGIN + from.y * spacing - (flat ? THICK / 2 : 0)}
            w={flat ? spacing : THICK}
            h={flat ? THICK : spacing}
            color={owner === null ? null : seats[owner]!.color}
            free={C.border}
            ghost={aimed === line}
            ghostColor={`${seats[turn]!.color}88`}
            label={`${flat ? 'Across' : 'Down'} from row ${from.y + 1}, dot ${from.x + 1}${owner === null ? '' : ', drawn'}`}
            onPlay={onPlay}
            a11y={!locked}
          />
        );
      })}
      {Array.from({ length: (rows + 1) * (cols + 1) }, (_, dot) => (
        <View
          key={dot}
          style={[styles.dot, { left: MARGIN + (dot % (cols + 1)) * spacing - DOT / 2, top: MARGIN + Math.floor(dot / (cols + 1)) * spacing - DOT / 2 }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  board: { borderRadius: 22, backgroundColor: C.white },
  dot: { position: 'absolute', width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: C.ink, pointerEvents: 'none' },
});
