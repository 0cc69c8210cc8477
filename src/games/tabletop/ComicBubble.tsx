/*
 * Pops a short line of talk up over a point on the board, holds it and lets it fade. The key of
 * the shot drives it: a new key resets two shared values and starts them again, one for the
 * opacity and one for both scale and rise. The bubble stays mounted but invisible after its time,
 * until the parent takes the shot away or sends another.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { BOARD_FX, CLAY, SNAKES_BOARD } from './boardLook';
import { comeAndGo } from './comeAndGo';

export interface BubbleShot {
  /** A new one speaks again. */
  key: string | number;
  text: string;
  /** Where on the board somebody speaks. */
  x: number;
  y: number;
  delay: number;
  /** The board's width: the bubble stays on it. */
  bound?: number;
  tone?: 'red';
  award?: string | null;
}

/**
 * Fixed, so that a bubble can be centred on its speaker without being measured first.
 */
const WIDTH = 230;

/**
 * Centres the bubble above the speaker. With a bound it may overhang either side by 6 at most, and
 * near the top it goes below the speaker instead. With a bound of 360, x 20 and y 40, left goes
 * from -95 to -6 and top is 62; with x 350, left goes from 235 to 136.
 */
export function bubblePlace({ x, y, bound }: Pick<BubbleShot, 'x' | 'y' | 'bound'>): { left: number; top: number } {
  const left = x - WIDTH / 2;
  if (bound === undefined) return { left, top: y - 64 };
  return { left: Math.max(-6, Math.min(bound - 224, left)), top: y < 64 ? y + 22 : y - 64 };
}

/** A line of talk over the board. */
export const ComicBubble = memo(function ComicBubble({ shot, calm }: { shot?: BubbleShot | null; calm: boolean }) {
  const t = useSharedValue(0);
  const opacity = useSharedValue(0);
  const key = shot?.key;
  // A moment that has already passed gives a negative delay, which is taken as none.
  const delay = Math.max(0, shot?.delay ?? 0);
  useEffect(() => {
    // Both start from 0, or the last bubble would still show during the delay of the next.
    t.set(0);
    opacity.set(0);
    if (key === undefined) return;
    opacity.set(comeAndGo({ after: delay, in: 100, stay: 1300, out: 260 }));
    // In calm mode the size is right from the start and just the opacity comes and goes. Otherwise
    // it shoots to 1.2 and springs back to 1.
    t.set(calm ? 1 : withDelay(delay, withSequence(withTiming(1.2, { duration: 160 }), withSpring(1, { damping: 8, stiffness: 260, mass: 0.6 }))));
    return () => {
      cancelAnimation(t);
      cancelAnimation(opacity);
    };
    // The delay is that of the shot's first moment.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [key, calm, t, opacity]);
  // The value overshoots 1 for the pop, and the rise is capped so that it ends at 8 while the
  // scale goes on to 1.2.
  const popping = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: -8 * Math.min(1, t.get()) }, { scale: t.get() }],
  }));
  if (!shot) return null;
  const { text, award, tone } = shot;
  const red = tone === 'red';
  return (
    <Animated.View accessible aria-live="polite" accessibilityLabel={award ? `${text}, ${award}` : text} style={[styles.column, bubblePlace(shot), popping]}>
      <View style={[styles.bubble, red && styles.red]}>
        {!red && <View style={styles.tail} />}
        <Text {...fitOne(0.8)} style={[styles.text, red && styles.redText]}>
          {text}
        </Text>
      </View>
      {!!award && <Text style={styles.award}>{award}</Text>}
    </Animated.View>
  );
});

/**
 * The tail is a square turned by 45 degrees: its right and bottom borders form the point, and its
 * fill covers the border of the bubble where they meet.
 */
const styles = StyleSheet.create({
  column: { position: 'absolute', width: WIDTH, zIndex: 9, alignItems: 'center', gap: 6, pointerEvents: 'none' },
  bubble: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    borderWidth: 3,
    borderColor: BOARD_FX.border,
    backgroundColor: BOARD_FX.bubble,
    shadowColor: CLAY.shadow,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.3,
    shadowRadius: 6,
    elevation: 6,
  },
  red: { borderRadius: 99, backgroundColor: SNAKES_BOARD.bitePill },
  tail: {
    position: 'absolute',
    bottom: -9,
    alignSelf: 'center',
    width: 14,
    height: 14,
    borderRightWidth: 3,
    borderBottomWidth: 3,
    borderColor: BOARD_FX.border,
    backgroundColor: BOARD_FX.bubble,
    transform: [{ rotate: '45deg' }],
  },
  text: { fontFamily: F.black, fontSize: 15, lineHeight: 19, color: BOARD_FX.bubbleInk },
  redText: { color: SNAKES_BOARD.biteInk },
  award: {
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 99,
    borderWidth: 2,
    borderColor: BOARD_FX.border,
    backgroundColor: CLAY.award,
    fontFamily: F.black,
    fontSize: 12,
    color: CLAY.awardInk,
  },
});
