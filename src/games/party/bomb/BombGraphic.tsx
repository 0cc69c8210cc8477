/*
 * Draws the bomb as stacked layers: body and fuse, smoke, flame, shock ring and blast. Effects
 * turn changed props into animations of four shared values, and the animated styles read those on
 * each frame, so motion between two props needs no new render. Fuse, flame and smoke take their
 * place from the same `fuseGeometry`, which keeps them together.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { jSpring } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { fuseGeometry } from './fuse';

interface BombGraphicProps {
  /** From 0 to 1. */
  burn: number;
  /**
   * Shows flame and smoke; when it turns false, the flicker is cancelled too.
   */
  live: boolean;
  /**
   * Works once per mount, since nothing sets `blast` back to 0. `BombBoard` keys the card by
   * round, which gives each bomb a fresh one.
   */
  exploded: boolean;
  /** Changes with every hand-off. */
  passKey: number;
}

/**
 * `d` can be driven by animated props only on a wrapped `Path`.
 */
const AnimatedPath = Animated.createAnimatedComponent(Path);
const INK = '#0E1A1F';
const FLAME = 'M20 4C25 13 34 18 33 31C32 41 26 47 20 47C13 47 7 41 7 32C7 24 14 21 15 12C18 14 19 17 19 20C22 16 21 9 20 4Z';
const BLAST = 'M88 8l13 34 26-27 1 38 37-9-20 32 32 12-33 15 19 32-37-8-2 38-27-27-13 35-14-35-26 26-2-38-37 9 20-32-32-14 33-13-20-32 37 8 2-38 27 28Z';

/** A nervous bomb on a fuse that burns. */
export const BombGraphic = memo(function BombGraphic({ burn, live, exploded, passKey }: BombGraphicProps) {
  const calm = useCalm();
  // Starts at the present burn, so a board opened in mid-round doesn't run the fuse up from zero.
  const progress = useSharedValue(burn);
  const flicker = useSharedValue(0);
  const blast = useSharedValue(0);
  const handoff = useSharedValue(0);

  // Glides over the steps between two burn values, which would otherwise show as jumps.
  useEffect(() => progress.set(withTiming(burn, { duration: 160, easing: Easing.linear })), [burn, progress]);
  useEffect(() => {
    if (!live || calm) return;
    // The repeat starts over from the value it began with: without this reset, a flicker cancelled
    // at 0.4 would loop from 0.4 to 1.
    flicker.set(0);
    flicker.set(withRepeat(withTiming(1, { duration: 900, easing: Easing.linear }), -1));
    return () => cancelAnimation(flicker);
  }, [live, calm, flicker]);
  // Runs in calm mode as well, because the body fades out by `blast`; the styles below hold back
  // the ring and the growth.
  useEffect(() => {
    if (exploded) blast.set(withTiming(1, { duration: 420, easing: Easing.out(Easing.cubic) }));
  }, [exploded, blast]);
  useEffect(() => {
    // A bomb that nobody has passed yet gets no nudge. Otherwise it jumps 16 to the side and
    // springs back to 0.
    if (passKey > 0 && !calm) handoff.set(withSequence(withTiming(16, { duration: 90 }), withSpring(0, jSpring.juicy)));
  }, [passKey, calm, handoff]);

  // Shared by the dark outline and the lighter cord, so both strokes follow one path.
  const fuse = useAnimatedProps(() => ({ d: fuseGeometry(progress.get()).path }));
  const body = useAnimatedStyle(() => ({
    opacity: exploded ? 1 - blast.get() : 1,
    transform: [{ translateX: handoff.get() }, { rotate: `${0.6 * handoff.get()}deg` }],
  }));
  // The offsets centre the 40-wide flame and set its lower part on the point: x 100 and y 60 give
  // 80 and 17. The waves make four and three whole turns per loop, so the restart doesn't show.
  // After the burst the flame stays until `blast` leaves 0, which bridges the moment before the
  // explosion appears.
  const flame = useAnimatedStyle(() => {
    const { x, y } = fuseGeometry(progress.get());
    const f = flicker.get();
    return {
      opacity: live || (exploded && !calm && blast.get() === 0) ? 1 : 0,
      transform: [
        { translateX: x - 20 + handoff.get() },
        { translateY: y - 43 },
        { scaleX: 1 + 0.12 * Math.sin(8 * Math.PI * f) },
        { scaleY: 1 + 0.14 * Math.cos(6 * Math.PI * f) },
      ],
    };
  });
  // Fades from 0.3 to 0 while it rises and grows, so the leap back to the start happens unseen.
  const smoke = useAnimatedStyle(() => {
    const { x, y } = fuseGeometry(progress.get());
    const f = flicker.get();
    return { opacity: live && !calm ? 0.3 * (1 - f) : 0, transform: [{ translateX: x - 12 + 12 * f }, { translateY: y - 48 - 35 * f }, { scale: 0.5 + f }] };
  });
  const ring = useAnimatedStyle(() => {
    const b = blast.get();
    // Without `b > 0`, the ring would show at full strength before the blast has begun.
    return { opacity: exploded && !calm && b > 0 ? 1 - b : 0, transform: [{ scale: 0.3 + 1.8 * b }] };
  });
  const boom = useAnimatedStyle(() => {
    const b = blast.get();
    // Calm mode shows the explosion at full size at once; otherwise it grows from 0.75 to 1.
    return { opacity: exploded && (calm || b > 0) ? 1 : 0, transform: [{ scale: calm ? 1 : 0.75 + 0.25 * b }] };
  });

  return (
    <View aria-hidden style={styles.stage}>
      <View style={styles.shadow} />
      <Animated.View style={[styles.layer, body]}>
        <Svg width={240} height={246} viewBox="0 0 240 246">
          <AnimatedPath animatedProps={fuse} fill="none" stroke={INK} strokeWidth={12} strokeLinecap="round" />
          <AnimatedPath animatedProps={fuse} fill="none" stroke="#F3C98B" strokeWidth={6} strokeLinecap="round" />
          <Rect x={118} y={84} width={44} height={28} rx={7} fill="#8A9AA5" stroke={INK} strokeWidth={6} transform="rotate(28 140 98)" />
          <Circle cx={109} cy={169} r={72} fill={INK} />
          <Circle cx={106} cy={162} r={72} fill="#141E24" stroke={INK} strokeWidth={6} />
          <Circle cx={99} cy={155} r={62} fill="#33444F" />
          <Path d="M54 148q4 -32 32 -46" fill="none" stroke="#FFFFFF" strokeWidth={9} strokeLinecap="round" opacity={0.8} />
          <G>
            <Ellipse cx={86} cy={157} rx={17} ry={21} fill="#FFFFFF" />
            <Ellipse cx={133} cy={157} rx={17} ry={21} fill="#FFFFFF" />
            <Ellipse cx={92} cy={148} rx={8} ry={10} fill={INK} />
            <Ellipse cx={139} cy={148} rx={8} ry={10} fill={INK} />
          </G>
          <Path d="M66 130l18 -9M126 120l22 6" stroke="#FFFFFF" strokeWidth={7} strokeLinecap="round" />
          <Path d="M89 197q10 -10 20 0t20 0" fill="none" stroke="#FFFFFF" strokeWidth={7} strokeLinecap="round" />
          <Path d="M171 140q15 20 0 28q-15 -8 0 -28Z" fill="#9FE0FF" stroke={INK} strokeWidth={4} />
        </Svg>
      </Animated.View>
      <Animated.View style={[styles.smoke, smoke]} />
      <Animated.View style={[styles.flame, flame]}>
        <Svg width={40} height={50} viewBox="0 0 40 50">
          <Path d={FLAME} fill="#FF7A1A" stroke={INK} strokeWidth={3} strokeLinejoin="round" />
          <Path d="M20 27c5 6 6 9 5 13c-1 4-9 4-10 0c-1-4 4-7 5-13Z" fill="#FFE066" />
        </Svg>
      </Animated.View>
      <Animated.View style={[styles.ring, ring]} />
      <Animated.View style={[styles.boom, boom]}>
        <Svg width={176} height={176} viewBox="0 0 176 176">
          <Path d={BLAST} fill="#FF7A1A" stroke={INK} strokeWidth={6} strokeLinejoin="round" />
          <Path d={BLAST} fill="#FFE066" transform="translate(35 37) scale(0.6)" />
        </Svg>
      </Animated.View>
    </View>
  );
});

/**
 * Positions are in units of the 240 by 246 stage, which `LiveBomb` repeats as `WIDTH` and `HEIGHT`
 * for its scaling; change them together. Flame and smoke sit at 0, 0 because their transforms hold
 * the whole position.
 */
const styles = StyleSheet.create({
  stage: { width: 240, height: 246, alignSelf: 'center' },
  layer: { position: 'absolute', left: 0, top: 0 },
  shadow: { position: 'absolute', left: 47, bottom: 4, width: 134, height: 14, borderRadius: 70, backgroundColor: 'rgba(0,0,0,0.25)' },
  smoke: { position: 'absolute', left: 0, top: 0, width: 23, height: 27, borderRadius: 16, backgroundColor: '#B5B9BA' },
  flame: { position: 'absolute', left: 0, top: 0 },
  ring: { position: 'absolute', left: 25, top: 65, width: 174, height: 174, borderRadius: 90, borderWidth: 7, borderColor: '#FFBC57' },
  boom: { position: 'absolute', left: 32, top: 72 },
});
