/*
 * Draws the ornaments that sit over the board art: stars on star cells, an arrow on each colour's
 * starting cell, a big pawn in the watched yards and the brand mark in the middle. Places start in
 * board units, pass through `boardPoint` with the size and the turn, and come out as pixels, so
 * the ornaments follow a turned board while stars, pawns and mark stay upright. Three shared
 * values swing between 0 and 1; the small components read them inside animated styles, so the
 * motion needs no React render. The layer takes no touches.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, type SharedValue, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { BrandMark } from '@/art/BrandLogo';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useLoop } from '@/ui/useLoop';
import { SEAT_PATTERN } from '../../rooms/lobby/gameLook';
import { BlobPawn } from '../../tabletop/BlobPawn';
import type { BoardThemeId } from '../../tabletop/boardThemes';
import { LUDO_HOME, LUDO_PAINT } from '../ludoLook';
import { LUDO_COLORS, LUDO_RING, LUDO_SAFE, LUDO_YARD, ludoIsStar, ludoTokenXY } from '../ludoRules';
import { boardPoint, cellOf, type Laid } from './boardPlace';

interface BoardDecorProps extends Laid {
  /**
   * Picks the paint for star, hub and glow; the arrows stay white under any theme.
   */
  theme: BoardThemeId;
  /** Colours whose big pawn watches from the yard. */
  watched: string;
  /**
   * Handed on to the yard pawns only; the three loops below do not read it.
   */
  calm: boolean;
}

/**
 * Ten corners, 36 degrees apart, starting straight up, alternating between radius 46 and 21 around
 * (50, 52). Corner 0 gives `M50.0 6.0`, corner 1 gives `L62.3 35.0`. The path is left open here;
 * the closing `Z` is added where it is drawn.
 */
const STAR = Array.from({ length: 10 }, (_, i) => {
  const a = ((i * 36 - 90) * Math.PI) / 180;
  const r = i % 2 ? 21 : 46;
  return `${i ? 'L' : 'M'}${(50 + Math.cos(a) * r).toFixed(1)} ${(52 + Math.sin(a) * r).toFixed(1)}`;
}).join('');

/**
 * Half a cell is added to reach the centre. The result is still in unturned board units, so it
 * must go through `boardPoint` before it is used as pixels.
 */
const middle = (cell: number) => ({ x: LUDO_RING[cell]![0] + 0.5, y: LUDO_RING[cell]![1] + 0.5 });
/**
 * Turns a centre into an absolute box: centre (100, 60) with width 20 gives left 90 and top 50.
 * Without `h` the box is square.
 */
const box = (x: number, y: number, w: number, h = w) => ({ left: x - w / 2, top: y - h / 2, width: w, height: h });
/**
 * Runs without end from the value it finds up to 1 and back, so the shared value has to start at 0
 * to use the whole range. `duration` is one way; there and back takes twice as long.
 */
const swing = (duration: number, easing: (t: number) => number) => withRepeat(withTiming(1, { duration, easing: Easing.inOut(easing) }), -1, true);

/** What lives on the board while nobody moves: stars, arrows, a pawn in each yard. It calms down by itself. */
export const BoardDecor = memo(function BoardDecor({ size, rot, theme, watched, calm }: BoardDecorProps) {
  const pulse = useSharedValue(0);
  const nudge = useSharedValue(0);
  const bounce = useSharedValue(0);
  // One value per kind of ornament keeps all stars in step with each other, and likewise arrows
  // and pawns.
  useLoop(() => {
    pulse.set(swing(1000, Easing.sin));
    nudge.set(swing(520, Easing.quad));
    bounce.set(swing(700, Easing.sin));
  }, [pulse, nudge, bounce]);
  const laid = { size, rot };
  const u = cellOf(size);
  const paint = LUDO_PAINT[theme];
  // One and a half cells, held between 28 and 40 pixels: a cell of 20 gives 30, a cell of 16 is
  // raised to 28, a cell of 30 is cut to 40.
  const d = Math.min(40, Math.max(28, 1.5 * u));
  const hub = 1.24 * u;
  return (
    <View style={styles.layer} {...HIDDEN_ART}>
      {LUDO_SAFE.filter(ludoIsStar).map((cell) => {
        const { x, y } = boardPoint(middle(cell), laid);
        return <SafeStar key={cell} x={x} y={y} d={0.82 * u} pulse={pulse} color={paint.star} />;
      })}
      {LUDO_COLORS.map((s) => {
        // The starting cells lie 13 apart on the ring, so colour 2 has its arrow on cell 26, aimed
        // at cell 27.
        const at = boardPoint(middle(13 * s), laid);
        const next = boardPoint(middle(13 * s + 1), laid);
        // Measured between points that are already turned, so the angle includes the board's turn.
        // Screen y grows downwards: a next cell to the right gives 0 degrees, one below gives 90.
        const deg = (Math.atan2(next.y - at.y, next.x - at.x) * 180) / Math.PI;
        return <StartArrow key={s} {...at} u={u} deg={deg} nudge={nudge} />;
      })}
      {LUDO_COLORS.filter((s) => watched.includes(String(s))).map((s) => {
        // The pawn stands halfway between the yard spots of tokens 0 and 3. The average is taken
        // in board units and turned once afterwards.
        const [first, last] = [ludoTokenXY(s, LUDO_YARD, 0), ludoTokenXY(s, LUDO_YARD, 3)];
        const { x, y } = boardPoint({ x: (first.x + last.x) / 2, y: (first.y + last.y) / 2 }, laid);
        return <YardMascot key={s} x={x} y={y} d={d} color={s} bounce={bounce} calm={calm} />;
      })}
      <View style={[styles.hub, box(size / 2, size / 2, hub), { borderRadius: hub, backgroundColor: paint.hub, borderColor: paint.glow ? paint.star : '#000000' }]}>
        <BrandMark size={0.86 * u} tone="orange" label="Quipzy" />
      </View>
    </View>
  );
});

function SafeStar({ x, y, d, pulse, color }: { x: number; y: number; d: number; pulse: SharedValue<number>; color: string }) {
  // Grows from 1 to 1.3 times its size around its own centre, so the star stays on its cell.
  const pulsing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.3 * pulse.get() }] }));
  return (
    <Animated.View style={[styles.piece, box(x, y, d), pulsing]}>
      <Svg width={d} height={d} viewBox="0 0 100 100">
        <Path d={`${STAR}Z`} fill={color} stroke="#000000" strokeWidth={9} strokeLinejoin="round" />
      </Svg>
    </Animated.View>
  );
}

function StartArrow({ x, y, u, deg, nudge }: { x: number; y: number; u: number; deg: number; nudge: SharedValue<number> }) {
  // The order matters: turning first makes `translateX` run along the arrow's own direction.
  // Swapped, every arrow would slide sideways on the screen. Taking 0.5 off centres the slide,
  // 0.11 of a cell either way.
  const nudging = useAnimatedStyle(() => ({ transform: [{ rotate: `${deg}deg` }, { translateX: (nudge.get() - 0.5) * 0.22 * u }] }));
  return (
    <Animated.View style={[styles.piece, box(x, y, u), nudging]}>
      <Svg width={u} height={u} viewBox="-10 -10 20 20">
        <Path d="M-6 0H5M0-5l5.5 5-5.5 5" fill="none" stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Animated.View>
  );
}

interface YardMascotProps {
  x: number;
  y: number;
  d: number;
  color: number;
  bounce: SharedValue<number>;
  calm: boolean;
}

/**
 * The box is a little taller than wide and reaches 0.6 of `d` above the point and 0.55 below it,
 * so unlike the other pieces it does not use `box`.
 */
function YardMascot({ x, y, d, color, bounce, calm }: YardMascotProps) {
  const bouncing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.06 * bounce.get() }] }));
  return (
    <Animated.View style={[styles.piece, { left: x - d / 2, top: y - 0.6 * d, width: d, height: 1.15 * d }, bouncing]}>
      <BlobPawn size={d} color={LUDO_HOME.accent[color]!} dark={LUDO_HOME.dark[color]!} pattern={SEAT_PATTERN[color]} id={`yard-${color}`} calm={calm} />
    </Animated.View>
  );
}

/**
 * With `pointerEvents` off on the layer, taps go through the ornaments to what lies beneath.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  piece: { position: 'absolute' },
  hub: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderWidth: 2.5 },
});
