/*
 * Draws one closed box with its owner's label and, if it is fresh, a burst and a rising "+1". The
 * celebration hangs on a counter that goes from 0 to 1 a frame after mounting. The props are all
 * primitives, so memo's shallow comparison is enough to skip cells that haven't changed.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Burst } from '@/motion/feedback/Burst';
import { popEnter } from '@/motion/feedback/entrances';
import { FlyText } from '@/motion/feedback/FlyText';
import { C, F } from '@/ui/tokens';

interface BoxCellProps {
  left: number;
  top: number;
  /**
   * The full distance between dots. The label takes 0.42 of it, held between 16 and 28: 50 gives
   * 21, and 30 gives 16.
   */
  size: number;
  color: string;
  label: string;
  /** Closed just now, before one's eyes. */
  fresh: boolean;
  /**
   * Swaps the pop entrance for a short fade.
   */
  reduce: boolean;
}

/**
 * Left free on each side, so a box of 50 is drawn 40 wide.
 */
const GAP = 5;

/** A closed box. */
export const BoxCell = memo(function BoxCell({ left, top, size, color, label, fresh, reduce }: BoxCellProps) {
  const [cheers, setCheers] = useState(0);
  // Once, however often the board is drawn again.
  useEffect(() => {
    // Read at mounting only; turning fresh later starts nothing.
    if (!fresh) return;
    // Waiting a frame lets Burst and FlyText mount with 0 first and then see the trigger change.
    // The cleanup cancels it if the cell goes away before that.
    const frame = requestAnimationFrame(() => setCheers(1));
    return () => cancelAnimationFrame(frame);
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  return (
    <Animated.View
      entering={reduce ? FadeIn.duration(140) : popEnter}
      style={[styles.cell, { left: left + GAP, top: top + GAP, width: size - 2 * GAP, height: size - 2 * GAP, backgroundColor: color }]}
    >
      <Text allowFontScaling={false} style={[styles.label, { fontSize: Math.min(28, Math.max(16, 0.42 * size)) }]}>
        {label}
      </Text>
      <Burst trigger={cheers} count={8} size={6} radius={0.8 * size} duration={420} colors={[color, C.yellow, C.white]} />
      <FlyText trigger={cheers} text="+1" color={C.ink} size={20} rise={0.55 * size} />
    </Animated.View>
  );
});

/**
 * Cells take no touches, so a finger over a closed box still reaches the board.
 */
const styles = StyleSheet.create({
  cell: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderRadius: 10, pointerEvents: 'none' },
  label: { fontFamily: F.display, color: C.white },
});
