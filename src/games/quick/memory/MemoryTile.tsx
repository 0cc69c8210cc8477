/*
 * Draws a card as two faces laid over each other, both driven by one shared value that runs from 0
 * (back up) to 1 (picture up). A second shared value scales both faces when the pair is found, and
 * the miss count feeds the shake of the outer view. The parent decides what is up or matched; the
 * tile just animates towards it and reports presses by index. In calm mode the turn is immediate
 * and the jump is left out.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import { Burst } from '@/motion/feedback/Burst';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { useTrigger } from '@/motion/useTrigger';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { FOOD_ART } from './foodArt';
import type { MasalaFood } from './memoryRules';

interface MemoryTileProps {
  face: MasalaFood;
  up: boolean;
  matched: boolean;
  index: number;
  size: number;
  /**
   * Takes the index, so that one function can serve all tiles and memo can skip those whose props
   * are unchanged.
   */
  onPress: (index: number) => void;
  paused: boolean;
  /** Each mismatch of this card shakes it. */
  missK: number;
}

const turning = { duration: 280, easing: Easing.out(Easing.cubic) };
/**
 * Damping is far below the critical value, 2 * sqrt(420) or about 41, so the spring swings past 1
 * a few times before it rests.
 */
const settling = { mass: 1, stiffness: 420, damping: 12 };

/** A card that turns over, and jumps for joy when it has found its pair. */
export const MemoryTile = memo(function MemoryTile({ face, up, matched, index, size, onPress, paused, missK }: MemoryTileProps) {
  const calm = useCalm();
  // Starts at the side the card already shows, so mounting doesn't play a turn.
  const turn = useSharedValue(up ? 1 : 0);
  const pop = useSharedValue(1);
  const shaking = useHitShake(missK, 7);
  useEffect(() => {
    turn.set(calm ? (up ? 1 : 0) : withTiming(up ? 1 : 0, turning));
  }, [up, calm, turn]);
  useTrigger(matched, () => {
    // The second card of a pair becomes face up and matched in the same render. After 180 of its
    // 280 ms the eased turn is about 95% done, so the jump begins when the picture can be seen.
    if (matched && !calm) pop.set(withDelay(180, withSequence(withTiming(1.16, { duration: 110 }), withSpring(1, settling))));
  });

  const back = useAnimatedStyle(() => {
    const t = turn.get();
    // The sine adds nothing at either end and 8% halfway, as if the card were lifted while it
    // turns. The front uses the same formula, so the two sides keep one size at the swap.
    const scale = pop.get() * (1 + 0.08 * Math.sin(t * Math.PI));
    // At t = 0.5 the card stands at 90 degrees, edge on, which hides the switch from one face to
    // the other.
    return { opacity: t < 0.5 ? 1 : 0, transform: [{ perspective: 600 }, { rotateY: `${t * 180}deg` }, { scale }] };
  });
  const front = useAnimatedStyle(() => {
    const t = turn.get();
    const scale = pop.get() * (1 + 0.08 * Math.sin(t * Math.PI));
    // The front runs from -180 to 0 degrees, so it ends unrotated. With the angle of the back it
    // would end at 180 and show the picture mirrored.
    return { opacity: t < 0.5 ? 0 : 1, transform: [{ perspective: 600 }, { rotateY: `${(t - 1) * 180}deg` }, { scale }] };
  });
  // The picture takes 72% of the side: 59 of a card of 82.
  const art = size * 0.72;
  return (
    <Animated.View style={[{ width: size, height: size }, shaking]}>
      <PressScale
        accessibilityLabel={up ? `${face}${matched ? ', matched' : ''}` : `Hidden card ${index + 1}`}
        feedback="none"
        scaleTo={0.94}
        disabled={paused || matched}
        onPress={() => onPress(index)}
        style={styles.fill}
      >
        <View style={styles.fill} {...HIDDEN_ART}>
          <Animated.View style={[styles.side, styles.back, back]}>
            <Text allowFontScaling={false} style={[styles.star, { fontSize: size * 0.34, lineHeight: size * 0.42 }]}>
              ✦
            </Text>
            <Text allowFontScaling={false} style={styles.caption}>
              FLIP ME
            </Text>
          </Animated.View>
          <Animated.View style={[styles.side, styles.front, matched && styles.matched, front]}>
            <Image source={FOOD_ART[face]} contentFit="contain" transition={0} style={{ width: art, height: art }} />
            {matched && (
              <View style={styles.check}>
                <Icon name="check" size={11} color={C.white} weight="bold" />
              </View>
            )}
          </Animated.View>
        </View>
      </PressScale>
      <Burst trigger={matched} count={10} size={7} radius={0.85 * size} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  side: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', borderRadius: 16, borderWidth: 2, borderBottomWidth: 5 },
  back: { borderColor: '#4A1F8C', backgroundColor: C.purpleDark },
  front: { borderColor: '#D9B98A', backgroundColor: C.white },
  matched: { borderColor: C.green, backgroundColor: '#DDF7CF' },
  star: { color: C.yellow },
  caption: { fontFamily: F.black, fontSize: 9, lineHeight: 12, letterSpacing: 0.6, color: 'rgba(255,255,255,0.85)' },
  check: {
    position: 'absolute',
    top: 3,
    right: 3,
    width: 17,
    height: 17,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: C.greenDark,
  },
});
