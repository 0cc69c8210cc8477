/*
 * Plays the traces of one move: dots along the way and, after a capture, a particle burst, a
 * speech bubble and a buzz for the player who made it. The outer component mounts `Effects` under
 * the move's key, so each new move starts with new state and old timers are cleaned up. The times
 * are read once at mounting; `left`, the rest of the walk, then places every effect relative to
 * the landing. A move that arrives too late shows nothing.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { useNavFocused } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { BOARD_FX, CAPTURE_LINE } from '../../tabletop/boardLook';
import { trailDots } from '../../tabletop/boardPaths';
import { type BubbleShot, ComicBubble } from '../../tabletop/ComicBubble';
import { LUDO_YARD, ludoTokenXY } from '../ludoRules';
import { type BoardMove, boardPoint, cellOf, type Laid, timesOf } from './boardPlace';

interface MoveFxProps extends Laid {
  move: BoardMove | null;
  offset: number;
  fast: boolean;
  calm: boolean;
  myColors: readonly number[];
  award?: string | null;
}

/**
 * How long after the end of the walk the effects may still start.
 */
const FRESH_MS = 1400;

/** What a move leaves behind: a trail, and a bang where somebody was caught. */
export const MoveFx = memo(function MoveFx(props: MoveFxProps) {
  // An empty path mounts nothing, which is what allows `path.at(-1)!` further down.
  return <View style={styles.layer}>{props.move && props.move.path.length > 0 && <Effects key={props.move.key} {...props} move={props.move} />}</View>;
});

function Effects({ size, rot, move, offset, fast, calm, myColors, award }: MoveFxProps & { move: BoardMove }) {
  const laid = { size, rot };
  const u = cellOf(size);
  const shown = useNavFocused();
  const { color, token, from, path, captured } = move;
  const point = (progress: number) => boardPoint(ludoTokenXY(color, progress, token), laid);
  // The yard spot is left out, so a move out of the yard draws no dots across the yard.
  const steps = [from, ...path].filter((progress) => progress !== LUDO_YARD);
  const dots = trailDots(steps.map(point), 2);
  const at = point(path.at(-1)!);
  const particles = useRef<ParticleBurstHandle>(null);
  const trail = useSharedValue(0);
  // As the move arrived.
  const [{ walk, elapsed }] = useState(() => timesOf(move, offset, fast));
  // With a walk of 600 ms, a move first seen at 1900 ms still plays and one seen at 2000 ms does
  // not. `elapsed` is fixed at mounting, so later renders cannot change the answer.
  const fresh = elapsed < walk + FRESH_MS;
  const left = Math.max(0, walk - elapsed);
  const hits = fresh && captured.length > 0;

  useEffect(() => {
    if (!fresh) return;
    const fading = withTiming(0, { duration: 1000, easing: Easing.out(Easing.quad) });
    // A negative `elapsed` means the move has yet to begin, and the trail waits for that. For a
    // walk of 600 ms seen at its start, the trail appears in 120 ms, holds for 750 ms and starts
    // to fade at 870 ms, 270 ms after the landing.
    trail.set(withDelay(Math.max(0, -elapsed), withSequence(withTiming(1, { duration: 120 }), withDelay(left + 150, fading))));
    const bang = () => {
      const place = { x: at.x, y: at.y };
      particles.current?.burst({ ...place, kind: 'dots', count: 6, colors: BOARD_FX.fire, power: 0.22, angle: 90, spread: 120, gravity: -60, size: 7, duration: 420 });
      particles.current?.burst({ ...place, kind: 'confetti', count: 10, colors: BOARD_FX.burst, power: 0.45, spread: 360, gravity: 160, size: 8, duration: 700 });
      // Only the capturing player feels this, and only if the screen was in front when the move
      // arrived.
      if (shown && myColors.includes(color)) haptic.error();
    };
    // The bang comes 60 ms after the landing. Without a capture there is no timer, and
    // `clearTimeout` accepts undefined.
    const timer = hits ? setTimeout(bang, left + 60) : undefined;
    return () => {
      clearTimeout(timer);
      cancelAnimation(trail);
    };
    // Once a move.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  const fading = useAnimatedStyle(() => ({ opacity: trail.get() }));
  // The bubble follows the bang by 20 ms. Later renders build a new object, but its key stays that
  // of the move.
  const shot: BubbleShot | null = hits ? { key: move.key, text: CAPTURE_LINE, x: at.x, y: at.y, delay: left + 80, award, bound: size } : null;
  return (
    <>
      {fresh && (
        <Animated.View style={[styles.layer, fading]} {...HIDDEN_ART}>
          <Svg width={size} height={size}>
            {dots.map(({ x, y }, i) => (
              <Circle key={i} cx={x} cy={y} r={0.13 * u} fill={BOARD_FX.glow} />
            ))}
          </Svg>
        </Animated.View>
      )}
      <ParticleBurst ref={particles} />
      <ComicBubble shot={shot} calm={calm} />
    </>
  );
}

/**
 * Above the tokens, below the board's touch layer.
 */
const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 5, pointerEvents: 'none' } });
