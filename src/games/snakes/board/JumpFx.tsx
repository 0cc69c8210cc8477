/*
 * Times a speech bubble and a burst of stars to a ride on the board. The times are worked out
 * once, when this is mounted, and the burst is set up once too, so each move needs a fresh mount.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { BOARD_FX, LADDER_LINE, SNAKE_LINE, SNAKES_BOARD } from '../../tabletop/boardLook';
import { type BubbleShot, ComicBubble } from '../../tabletop/ComicBubble';
import { cellCenter, rideTimes, type SnakesMove } from './snakePlace';
import { LADDER_REST_MS } from './tokenWay';

interface JumpFxProps {
  /** Of the grid. */
  size: number;
  /** One with a ride. */
  move: SnakesMove;
  offset: number;
  fast: boolean;
  calm: boolean;
}

const STARS = [SNAKES_BOARD.ladderGlow, BOARD_FX.star, SNAKES_BOARD.labelPill];
const LATE_MS = 300;

/** What is said of a ride, and the stars at a ladder's top. */
export function JumpFx({ size, move, offset, fast, calm }: JumpFxProps) {
  const { kind, from, to } = move.jump!;
  const climbs = kind === 'ladder';
  // A ladder is celebrated at its top, a snake at the head that bites.
  const { x, y } = cellCenter(climbs ? to : from, size / 10);
  const particles = useRef<ParticleBurstHandle>(null);
  // As the move arrived.
  const [{ begins, ends }] = useState(() => {
    const { walkEnd, ride, now } = rideTimes(move, offset, fast);
    return { begins: walkEnd + LADDER_REST_MS - now, ends: walkEnd + LADDER_REST_MS + ride - now };
  });
  useEffect(() => {
    // Stars are left out in calm mode, for a snake, and when the ride is already over.
    if (!climbs || calm || ends < 0) return;
    const stars = () => particles.current?.burst({ kind: 'stars', count: 12, colors: STARS, power: 0.45, size: 9, duration: 800, x, y });
    const timer = setTimeout(stars, Math.max(0, ends - 80));
    return () => clearTimeout(timer);
    // Once a move.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  const said = { key: move.key, x, y, bound: size };
  // With a ride from 500 to 1400 ms, a ladder's bubble comes at 1280, just before the stars at
  // 1320; a snake's comes at 300, before the slide begins.
  const shot: BubbleShot = climbs
    ? { ...said, text: move.line ?? LADDER_LINE, delay: ends - 120 }
    : { ...said, text: move.line ?? SNAKE_LINE, delay: begins - 200, tone: 'red' };
  return (
    <View style={styles.layer}>
      <ParticleBurst ref={particles} />
      <ComicBubble shot={ends > -LATE_MS ? shot : null} calm={calm} />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 5, pointerEvents: 'none' } });
