/*
 * Brings the snakes on the board to life with small layers over their heads. One looping value
 * moves all the tongues, so they flick together. When the current move rides down a snake, that
 * snake's index picks a bite picture, laid over its head and timed to the ride. The bite is keyed
 * by the move, so a new move mounts it afresh and its time is taken again.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { cancelAnimation, Easing, type SharedValue, useAnimatedStyle, useSharedValue, withDelay, withRepeat, withSequence } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { useLoop } from '@/ui/useLoop';
import { CLAY, SNAKES_BOARD } from '../../tabletop/boardLook';
import { to } from '../../tabletop/to';
import type { SnakesBoard } from '../snakesRules';
import { BITES } from './boardArt';
import { cellCenter, rideTimes, type SnakesMove } from './snakePlace';
import { LADDER_REST_MS } from './tokenWay';

interface SnakeHeadsProps {
  /** Of the grid. */
  size: number;
  board: SnakesBoard;
  move: SnakesMove | null;
  offset: number;
  fast: boolean;
}

/**
 * A stem 15 long from the top middle, then two prongs that end at 23, within a box of 16 by 25.
 */
const TONGUE = 'M8 0V15M8 15l-6 8M8 15l6 8';
/** A bite that comes later than this isn't shown. */
const LATE_MS = 400;

/** Heads lie a little below and right of their cell's middle, clear of its number. */
const headAt = (cell: number, cs: number) => {
  const { x, y } = cellCenter(cell, cs);
  return { x: x + 0.11 * cs, y: y + 0.12 * cs };
};

/** What the drawn snakes do: their tongues flick, and one bites. */
export const SnakeHeads = memo(function SnakeHeads({ size, board, move, offset, fast }: SnakeHeadsProps) {
  const cs = size / 10;
  const flick = useSharedValue(0);
  useLoop(() => {
    // A pause, then a double flick: the dip to 0.4 parts the two, and the round takes 1700 ms.
    flick.set(withRepeat(withSequence(withDelay(1400, to(1, 100)), to(0.4, 60), to(1, 60), to(0, 80)), -1));
  }, [flick]);
  // −1 without a move, on a ladder, or when no snake has its head on that cell; then no bite is
  // drawn.
  const biter = move?.jump?.kind === 'snake' ? board.snakes.findIndex(([head]) => head === move.jump!.from) : -1;
  return (
    <View style={styles.layer} {...HIDDEN_ART}>
      {board.snakes.map(([head], i) => (
        <Tongue key={head} {...headAt(head, cs)} u={(0.345 * cs) / 30} side={i % 2 ? 1 : -1} flick={flick} />
      ))}
      {biter >= 0 && <Bite key={move!.key} {...headAt(move!.jump!.from, cs)} cs={cs} art={BITES[biter % BITES.length]!} move={move!} offset={offset} fast={fast} />}
    </View>
  );
});

function Tongue({ x, y, u, side, flick }: { x: number; y: number; u: number; side: number; flick: SharedValue<number> }) {
  // Opacity is full from a third on, so the tongue stays solid through the dip at 0.4 and only
  // changes length there. The style's origin at the top keeps its root in place while it
  // stretches.
  const flicking = useAnimatedStyle(() => ({ opacity: Math.min(1, 3 * flick.get()), transform: [{ rotate: `${-24 * side}deg` }, { scaleY: 0.7 + 0.8 * flick.get() }] }));
  // `u` scales the drawing to the board: cells of 40 give 0.46, and so a tongue of 7.36 by 11.5.
  const [width, height] = [16 * u, 25 * u];
  return (
    <Animated.View style={[styles.tongue, { left: x + 7 * side * u - width / 2, top: y + 19 * u, width, height }, flicking]}>
      <Svg width={width} height={height} viewBox="0 0 16 25">
        <Path d={TONGUE} stroke={CLAY.ink} strokeWidth={6.5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
        <Path d={TONGUE} stroke={SNAKES_BOARD.tongue} strokeWidth={3.5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      </Svg>
    </Animated.View>
  );
}

interface BiteProps {
  x: number;
  y: number;
  cs: number;
  art: number;
  move: SnakesMove;
  offset: number;
  fast: boolean;
}

function Bite({ x, y, cs, art, move, offset, fast }: BiteProps) {
  const open = useSharedValue(0);
  // As the move arrived.
  const [until] = useState(() => {
    const { walkEnd, now } = rideTimes(move, offset, fast);
    // Milliseconds from the mount to the start of the ride, below zero if it has already begun.
    return walkEnd + LADDER_REST_MS - now;
  });
  useEffect(() => {
    if (until < -LATE_MS) return;
    // Opens a little ahead: with 500 ms to go it starts at 280 and is open at 440, holds until 860
    // and is gone at 1080. The easing shoots past 1 for a moment, which gives the snap.
    open.set(withDelay(Math.max(0, until - 220), withSequence(to(1, 160, Easing.out(Easing.back(2))), withDelay(420, to(0, 220)))));
    return () => cancelAnimation(open);
  }, [until, open]);
  // At 0 the picture is mounted but unseen; it is solid from a quarter on, while it still grows
  // from 0.56 to full size.
  const biting = useAnimatedStyle(() => ({
    opacity: Math.min(1, 4 * open.get()),
    transform: [{ translateY: -0.1 * cs * open.get() }, { scale: 0.56 + 0.44 * open.get() }],
  }));
  // Wider than two cells, centred across the head and with 45% of its height above it.
  const box = 2.38 * cs;
  return (
    <Animated.View style={[styles.piece, { left: x - box / 2, top: y - 0.45 * box, width: box, height: box }, biting]}>
      <Image source={art} contentFit="contain" cachePolicy="memory" transition={0} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  piece: { position: 'absolute' },
  tongue: { position: 'absolute', transformOrigin: '50% 0%' },
});
