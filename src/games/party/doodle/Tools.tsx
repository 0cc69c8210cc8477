/*
 * Lets the drawer choose ink and brush, and take back or wipe what is drawn. It holds no state of
 * its own: the brush comes in from the board, a press sends a whole new brush out, and the board
 * hands the result to the canvas. Undo and clear go straight to the callbacks.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { P } from '@/games/rooms/stage/stageLook';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { INK } from './doodleInk';

/**
 * What strokes are drawn with, as two list positions and not as a colour and a size. The look in
 * doodleInk turns them into both.
 */
export interface Brush {
  /**
   * Index into INK, 0 to 7.
   */
  color: number;
  /**
   * Index into BRUSHES, 0 to 2, and into the canvas widths, which have to stay in the same order.
   */
  width: number;
}

interface ToolsProps {
  brush: Brush;
  onBrush: (brush: Brush) => void;
  onUndo: () => void;
  onClear: () => void;
}

/**
 * The dot is only the size of the picture on the button. What is drawn comes from WIDTHS in
 * doodleInk, so a brush added here needs its width there as well, or it draws like the medium one.
 */
const BRUSHES = [
  { name: 'thin', dot: 4 },
  { name: 'medium', dot: 9 },
  { name: 'thick', dot: 14 },
];

/** Eight inks, three brushes, and two ways back. */
export const Tools = memo(function Tools({ brush, onBrush, onUndo, onClear }: ToolsProps) {
  const clear = () => {
    // Wiping takes everything at once and undo can't bring it back, so it is felt more heavily
    // than a change of ink.
    haptic.thud();
    onClear();
  };
  return (
    <>
      <View role="radiogroup" aria-label="Ink" style={styles.inks}>
        {INK.map((ink, color) => {
          // The index is the value that is compared and sent; spreading the old brush on a press
          // keeps its width.
          const on = color === brush.color;
          return (
            <PressScale
              key={ink}
              role="radio"
              aria-label={`Colour ${color + 1}`}
              aria-checked={on}
              feedback="tick"
              onPress={() => onBrush({ ...brush, color })}
              style={styles.ink}
            >
              <View style={[styles.swatch, { backgroundColor: ink }, on && styles.swatchOn]} />
            </PressScale>
          );
        })}
      </View>
      <View style={styles.row}>
        {BRUSHES.map(({ name, dot }, width) => {
          const on = width === brush.width;
          return (
            <PressScale
              key={name}
              role="radio"
              aria-label={`Brush ${name}`}
              aria-checked={on}
              feedback="tick"
              onPress={() => onBrush({ ...brush, width })}
              style={[styles.brush, on && styles.brushOn]}
            >
              <View style={{ width: dot, height: dot, borderRadius: dot, backgroundColor: '#FFFFFF' }} />
            </PressScale>
          );
        })}
        <PressScale role="button" aria-label="Undo" onPress={onUndo} style={[styles.brush, styles.back]}>
          <Icon name="undo" size={22} color="#FFFFFF" />
        </PressScale>
        <PressScale role="button" aria-label="Clear" onPress={clear} style={[styles.brush, styles.back]}>
          <Icon name="trash" size={22} color="#FF9C95" />
        </PressScale>
      </View>
    </>
  );
});

/**
 * A chosen swatch grows from 30 to 37 inside a cell 44 high, so the row keeps its height. Brushes
 * carry a transparent border all the time, and choosing one only colours it.
 */
const styles = StyleSheet.create({
  inks: { flexDirection: 'row' },
  ink: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  swatch: { width: 30, height: 30, borderRadius: 15, borderWidth: 2, borderColor: 'rgba(255,255,255,0.35)' },
  swatchOn: { width: 37, height: 37, borderRadius: 19, borderWidth: 4, borderColor: P.accent },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  brush: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 12, borderWidth: 2, borderColor: 'transparent', backgroundColor: P.card2 },
  brushOn: { borderColor: P.accent },
  back: { flex: 1 },
});
