/*
 * Draws a pawn as an SVG body with two plain views for eyes laid over it, so that a blink scales
 * just those views and leaves the SVG alone. One shared value carries the blink: the effect starts
 * a loop on it, and the animated style reads it as the height of the eyes.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { cancelAnimation, useAnimatedStyle, useSharedValue, withDelay, withRepeat, withSequence, withTiming } from 'react-native-reanimated';
import Svg, { Ellipse, Path, Text } from 'react-native-svg';
import { SEAT_GLYPH, type SeatPattern } from '@/games/rooms/lobby/gameLook';
import { F } from '@/ui/tokens';
import { BOARD_FX, EGG } from './boardLook';

interface BlobPawnProps {
  /** Its width; it is 1.15 times as high. */
  size: number;
  color: string;
  dark: string;
  pattern?: SeatPattern;
  /** Tells when it blinks. */
  id: string;
  calm: boolean;
  sad?: boolean;
}

/**
 * Hashes an id to 0 to 996, used as milliseconds, so that pawns mounted together don't blink in
 * step. The remainder is taken at each step, which keeps the number small. For "ab": 97, then 97 *
 * 31 + 98 = 3105, and 3105 % 997 = 114. An empty id gives 0.
 */
export function blinkPhase(id: string): number {
  let h = 0;
  for (let i = 0; i < id.length; i += 1) h = (h * 31 + id.charCodeAt(i)) % 997;
  return h;
}

/** The classic piece: an egg with a face. */
export const BlobPawn = memo(function BlobPawn({ size, color, dark, pattern, id, calm, sad = false }: BlobPawnProps) {
  const blink = useSharedValue(1);
  useEffect(() => {
    // The cleanup may have stopped a blink halfway, so the eyes are opened again here.
    if (calm) {
      blink.set(1);
      return;
    }
    // The 2900 ms pause is inside the repeated part, so a blink comes every 3060 ms or so. The
    // phase of the id is outside it and delays just the first one.
    const once = withDelay(2900, withSequence(withTiming(0.12, { duration: 70 }), withTiming(1, { duration: 90 })));
    blink.set(withDelay(600 + blinkPhase(id), withRepeat(once, -1)));
    return () => cancelAnimation(blink);
  }, [calm, id, blink]);
  const blinking = useAnimatedStyle(() => ({ transform: [{ scaleY: blink.get() }] }));
  const eye = { width: size * 0.102, height: size * 0.12, borderRadius: size, backgroundColor: BOARD_FX.eye };
  return (
    <View style={{ width: size, height: size * 1.15 }}>
      <Svg width={size} height={size * 1.15} viewBox="0 0 100 115">
        <Ellipse cx={50} cy={107} rx={32} ry={7} fill={BOARD_FX.border} opacity={0.22} />
        <Path d={EGG} transform="translate(0 5)" fill={dark} stroke={BOARD_FX.border} strokeWidth={6} />
        <Path d={EGG} fill={color} stroke={BOARD_FX.border} strokeWidth={6} />
        <Ellipse cx={35} cy={32} rx={9} ry={5} fill={BOARD_FX.eyeShine} opacity={0.45} transform="rotate(-25 35 32)" />
        <Path d={sad ? 'M40 76Q50 68 60 76' : 'M40 70Q50 79 60 70'} fill="none" stroke={BOARD_FX.eye} strokeWidth={5} strokeLinecap="round" />
        {pattern && (
          <Text x={50} y={94} fontFamily={F.black} fontSize={13} textAnchor="middle" fill={BOARD_FX.eyeShine} opacity={0.85}>
            {SEAT_GLYPH[pattern]}
          </Text>
        )}
      </Svg>
      <Animated.View style={[styles.eyes, { top: size * 0.44, gap: size * 0.16 }, blinking]}>
        <View style={eye} />
        <View style={eye} />
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({ eyes: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center' } });
