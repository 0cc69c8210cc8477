/*
 * Draws the handi on its stove with flames, steam and lid, and plays the opening when lifted turns
 * true. Three shared values drive the motion, each set by its own effect and read by one animated
 * style. The props decide what is shown, and nothing is reported back. Positions are given in
 * board units and scaled by one factor that comes from the height.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withSequence, withTiming } from 'react-native-reanimated';
import { Image } from '@/platform/image';
import { FLAMES, type Flame } from './biryani';
import { KITCHEN } from './biryaniPictures';
import { BiryaniPot, Piece, POT_BOX } from './BiryaniPot';

/** The board that the whole stove is drawn on, with room for steam. */
const STOVE_BOX = { x: -10, y: 4, w: 320, h: 358 };
/**
 * The x is the centre of a flame. The middle one must stay first, as the slices that pick the lit
 * flames rely on this order.
 */
const PLACES: readonly (readonly [x: number, middle: boolean])[] = [
  [150, true],
  [102, false],
  [198, false],
];

interface DumPotProps {
  layers: readonly string[];
  flame: Flame;
  lifted: boolean;
  calm: boolean;
  paused: boolean;
  height: number;
}

/** The sealed handi on its flame; lifted, its lid flies off and the rice shows. */
export function DumPot({ layers, flame, lifted, calm, paused, height }: DumPotProps) {
  // STOVE_BOX and POT_BOX share their x and width, so BiryaniPot works out this same unit from the
  // width it gets. A height of 179 gives 0.5.
  const unit = height / STOVE_BOX.h;
  const still = calm || paused;
  const flicker = useSharedValue(1);
  const rise = useSharedValue(0);
  // Begins at its end value when mounted open, so the lid does not fly off a second time.
  const lid = useSharedValue(lifted ? 1 : 0);
  useEffect(() => {
    flicker.set(still ? 1 : withRepeat(withSequence(withTiming(0.72, { duration: 170 }), withTiming(1, { duration: 210 })), -1));
  }, [still, flicker]);
  // Goes back to 0 first, because withRepeat starts each round from the value it began with: from
  // 0.6, the steam would loop between 0.6 and 1.
  useEffect(() => {
    rise.set(0);
    if (!still && !lifted) rise.set(withRepeat(withTiming(1, { duration: 1500, easing: Easing.out(Easing.quad) }), -1));
  }, [still, lifted, rise]);
  useEffect(() => {
    lid.set(withTiming(lifted ? 1 : 0, { duration: calm ? 140 : 420, easing: Easing.out(Easing.cubic) }));
  }, [lifted, calm, lid]);

  const burning = useAnimatedStyle(() => ({
    opacity: 0.82 + 0.18 * flicker.get(),
    transformOrigin: 'bottom',
    transform: [{ scaleY: 0.84 + 0.16 * flicker.get() }],
  }));
  const puffing = useAnimatedStyle(() => {
    const t = rise.get();
    return { opacity: 0.9 * (1 - t), transform: [{ translateY: -28 * t }, { scale: 0.7 + 0.55 * t }] };
  });
  // Halfway, at 0.5, the lid is 35 up, turned by 9 degrees and 0.75 opaque. In calm mode it moves
  // by 8 at the most and does not turn.
  const lifting = useAnimatedStyle(() => {
    const up = lid.get();
    return { opacity: 1 - up * up, transform: [{ translateY: -(calm ? 8 : 70) * up }, { rotate: `${calm ? 0 : 18 * up}deg` }, { scale: 1 - 0.16 * up }] };
  });

  // One flame lights the middle, two light only the sides so that the fire stays even, and three
  // light all places.
  const count = FLAMES.indexOf(flame) + 1;
  const lit = count === 2 ? PLACES.slice(1) : PLACES.slice(0, count);
  const at = (x: number, y: number, w: number, h: number) => ({ left: (x - STOVE_BOX.x) * unit, top: (y - STOVE_BOX.y) * unit, width: w * unit, height: h * unit });
  return (
    <View aria-hidden style={{ width: STOVE_BOX.w * unit, height }}>
      <Piece source={KITCHEN.stove} box={[16, 306, 268, 56]} unit={unit} origin={STOVE_BOX} />
      <View style={[styles.piece, { top: (POT_BOX.y - STOVE_BOX.y) * unit }]}>
        <BiryaniPot layers={layers} width={STOVE_BOX.w * unit} sealed={!lifted} />
      </View>
      {lifted && <Piece source={KITCHEN.riceTop} box={[40, 38, 220, 76]} unit={unit} origin={STOVE_BOX} />}
      {lit.map(([x, middle]) => (
        <Animated.View key={x} style={[styles.piece, at(x - 22, 272, 44, 59), burning]}>
          <Image source={middle ? KITCHEN.flameMid : KITCHEN.flame} cachePolicy="memory-disk" style={styles.whole} />
        </Animated.View>
      ))}
      <Animated.View style={[styles.piece, at(50, 24, 200, 78), lifting]}>
        <Image source={KITCHEN.lid} cachePolicy="memory-disk" style={styles.whole} />
      </Animated.View>
      {!lifted &&
        [48, 188].map((x) => (
          <Animated.View key={x} style={[styles.piece, at(x, 14, 66, 50), puffing]}>
            <Image source={KITCHEN.puff} cachePolicy="memory-disk" style={styles.whole} />
          </Animated.View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ piece: { position: 'absolute', pointerEvents: 'none' }, whole: { width: '100%', height: '100%' } });
