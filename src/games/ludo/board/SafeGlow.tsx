/*
 * Shows a short glow and a shield with a word when a move ends on a protected cell. The outer
 * component decides from the last step of the path whether there is anything to show and mounts
 * `Glow` under the move's key, so the animation runs once per move. `Glow` waits for the rest of
 * the walk and then drives two shared values, one for the disc and one for the shield. Both rest
 * at 0, which makes them invisible before and after.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withDelay, withSequence } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { F } from '@/ui/tokens';
import { BOARD_FX, CLAY } from '../../tabletop/boardLook';
import { MascotGlyph } from '../../tabletop/MascotGlyph';
import { to } from '../../tabletop/to';
import { ludoAbs, ludoIsStar, ludoOnSafe, ludoTokenXY } from '../ludoRules';
import { type BoardMove, boardPoint, cellOf, type Laid, timesOf } from './boardPlace';

interface SafeGlowProps extends Laid {
  move: BoardMove | null;
  offset: number;
  fast: boolean;
  calm: boolean;
}

/**
 * Milliseconds after the end of the walk during which the glow may still start.
 */
const FRESH_MS = 900;

/** A token has reached a cell where nobody can catch it. */
export const SafeGlow = memo(function SafeGlow({ move, ...props }: SafeGlowProps) {
  // Undefined without a move and also for an empty path; both end in null below.
  const end = move?.path.at(-1);
  // A capture leaves this out even on a protected cell, so the glow does not compete with the bang
  // played for captures.
  if (!move || end === undefined || move.captured.length > 0 || !ludoOnSafe(move.color, end)) return null;
  return <Glow key={move.key} {...props} move={move} end={end} />;
});

/**
 * What remains in `laid` after the named props is the size and the turn, as `boardPoint` expects
 * them.
 */
function Glow({ move, end, offset, fast, calm, ...laid }: SafeGlowProps & { move: BoardMove; end: number }) {
  const u = cellOf(laid.size);
  const glow = useSharedValue(0);
  const shield = useSharedValue(0);
  useEffect(() => {
    const { walk, elapsed } = timesOf(move, offset, fast);
    // Leaving early keeps both values at 0, so a late arrival draws nothing visible.
    if (elapsed > walk + FRESH_MS) return;
    // Starts 30 ms after the landing: a walk of 600 ms seen at 200 ms waits 430 ms, and one
    // already over waits 30 ms.
    const wait = Math.max(0, walk - elapsed) + 30;
    glow.set(withDelay(wait, withSequence(to(1, 200, Easing.out(Easing.quad)), to(0, 200, Easing.in(Easing.quad)))));
    // The shield flickers once, stays for 320 ms and fades, 940 ms in all, so it outlasts the 400
    // ms of the glow.
    shield.set(withDelay(wait, withSequence(to(1, 120), to(0.35, 140), to(1, 140), withDelay(320, to(0, 220)))));
    return () => {
      cancelAnimation(glow);
      cancelAnimation(shield);
    };
    // Once a move.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  // The factor makes the disc fully opaque from a glow of 0.625 on, while its size goes on growing
  // to 1.25. A calm board keeps the fade but drops the growth, and below the rise too.
  const glowing = useAnimatedStyle(() => ({ opacity: Math.min(1, 1.6 * glow.get()), transform: [{ scale: calm ? 1 : 1 + 0.25 * glow.get() }] }));
  const rising = useAnimatedStyle(() => ({ opacity: shield.get(), transform: [{ translateY: calm ? 0 : -4 * shield.get() }] }));
  const { x, y } = boardPoint(ludoTokenXY(move.color, end, move.token), laid);
  // The star sign is drawn on star cells only; other protected cells get the plain disc. The
  // shield sits above the cell, and its top is held at 0 so that it stays on the board in the
  // upper rows.
  return (
    <View style={styles.layer} {...HIDDEN_ART}>
      <Animated.View style={[styles.disc, { left: x - 0.75 * u, top: y - 0.75 * u, width: 1.5 * u, height: 1.5 * u, borderRadius: u }, glowing]}>
        {ludoIsStar(ludoAbs(move.color, end)) && (
          <Text allowFontScaling={false} style={{ fontSize: 0.95 * u, lineHeight: 1.15 * u, color: CLAY.cell }}>
            ★
          </Text>
        )}
      </Animated.View>
      <Animated.View style={[styles.shield, { left: x - 25, top: Math.max(0, y - 1.55 * u - 14) }, rising]}>
        <MascotGlyph size={0.95 * u} kind="shield" />
        <Text allowFontScaling={false} style={styles.word}>
          Safe!
        </Text>
      </Animated.View>
    </View>
  );
}

/**
 * The shield's width of 50 belongs to the `x - 25` above, which centres it; change both together.
 */
const styles = StyleSheet.create({
  // Under the tokens, over the board.
  layer: { ...StyleSheet.absoluteFill, zIndex: 0, pointerEvents: 'none' },
  disc: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: CLAY.ink, backgroundColor: BOARD_FX.star },
  shield: { position: 'absolute', width: 50, alignItems: 'center' },
  word: {
    marginTop: -2,
    fontFamily: F.black,
    fontSize: 11,
    letterSpacing: 0.5,
    color: CLAY.cell,
    textShadowColor: 'rgba(0,0,0,0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
});
