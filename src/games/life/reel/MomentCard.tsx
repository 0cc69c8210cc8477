/*
 * Shows one moment as a card that is swiped right for reel or left for real. The drag runs in
 * worklets and writes a single offset, from which the tilt, the lift and both stamps are derived
 * without a React render. A release that counts first calls onCommit, then flies the card off the
 * screen, and calls onPick when the flight has ended. The flying flag ties these steps together:
 * once set, neither the finger nor the spring back may touch the offset.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { Easing, FadeIn, interpolate, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { juice } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { dense, fitLines } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { withTouchAction } from '@/ui/touch/touchAction';
import { NEON, trendStyles } from '../frame/trendLook';
import { flingMs, LIFE_SETTLE, LIFE_TILT, lifeCardIn } from '../lifeMotion';
import type { Pick, ReelMoment } from './reel';
import { ReelMomentArt } from './ReelMomentArt';

const COLORS = [NEON.pink, NEON.cyan, NEON.violet, NEON.lime, NEON.yellow];
/**
 * In points a second; a faster flick counts even when the card has hardly moved.
 */
const FLING_SPEED = 900;
/**
 * Below this height the art takes 0.22 of the card instead of 0.42, and the text shrinks. A card
 * of 300 gets art of 66 and text of 20; under 250 the text is 16.
 */
const LOW = 330;
const TALL = 440;

/**
 * Defined out here because scheduleOnRN needs a function that was created on the React Native
 * side, not inside a worklet.
 */
const tap = () => juice.tap();
const deal = () => juice.deal();

interface MomentCardProps {
  moment: ReelMoment;
  index: number;
  height: number;
  peeking: boolean;
  /** The card is on its way out; what it means follows when it is gone. */
  onCommit: () => void;
  /**
   * Called after the flight, and not at all if the animation is cut short.
   */
  onPick: (pick: Pick) => void;
}

export function MomentCard({ moment, index, height, peeking, onCommit, onPick }: MomentCardProps) {
  const calm = useCalm();
  const { width } = useWindowDimensions();
  const x = useSharedValue(0);
  const beyond = useSharedValue(false);
  const flying = useSharedValue(false);
  const color = COLORS[index % COLORS.length]!;
  const low = height < LOW;

  // Ten points sideways start the drag, while 18 up or down first make it fail and leave the touch
  // to scrolling.
  const drag = usePanGesture(
    withTouchAction('pan-y', {
      activeOffsetX: [-10, 10] as [number, number],
      failOffsetY: [-18, 18] as [number, number],
      onUpdate: ({ translationX }: { translationX: number }) => {
        'worklet';
        // Writing the offset now would cancel the flight, whose callback would then get finished
        // as false and drop the pick.
        if (flying.get()) return;
        x.set(translationX);
        const far = Math.abs(translationX) > width / 4;
        // Taps once per crossing of a quarter of the width; going back under it arms the tap
        // again.
        if (far && !beyond.get()) scheduleOnRN(tap);
        beyond.set(far);
      },
      onDeactivate: ({ canceled, velocityX }: { canceled: boolean; velocityX: number }) => {
        'worklet';
        if (canceled || flying.get() || (Math.abs(x.get()) <= width / 4 && Math.abs(velocityX) <= FLING_SPEED)) return;
        // Distance outranks speed: on a screen 400 wide, a card pulled 120 right goes right even
        // if the last flick was to the left. At 30 the flick decides.
        const right = (Math.abs(x.get()) > width / 4 ? x.get() : velocityX) > 0;
        const away = 1.3 * width * (right ? 1 : -1);
        // Must be set here, as onFinalize follows and would otherwise spring the card back.
        flying.set(true);
        scheduleOnRN(onCommit);
        scheduleOnRN(deal);
        // With a width of 400, a card let go at 120 has 400 left to 520; at 2000 points a second
        // that takes 200 ms.
        x.set(
          withTiming(away, { duration: calm ? 100 : flingMs(away - x.get(), velocityX), easing: Easing.out(Easing.quad) }, (finished) => {
            if (finished) scheduleOnRN(onPick, right ? 'reel' : 'real');
          }),
        );
      },
      onFinalize: () => {
        'worklet';
        // Also reached by cancelled and too short drags, which return the card to the middle.
        if (!flying.get()) x.set(withSpring(0, LIFE_SETTLE));
      },
    }),
  );

  const moving = useAnimatedStyle(() => {
    const away = Math.abs(x.get());
    // Calm mode still follows the finger, but without lift, tilt or growth.
    if (calm) return { transform: [{ translateX: x.get() }, { translateY: 0 }, { rotate: '0deg' }, { scale: 1 }] };
    return {
      transform: [
        { translateX: x.get() },
        { translateY: interpolate(away, [0, 110], [0, -7], 'clamp') },
        { rotate: `${interpolate(x.get(), [-200, 200], [-LIFE_TILT, LIFE_TILT], 'clamp')}deg` },
        { scale: interpolate(away, [0, 110], [1, 1.025], 'clamp') },
      ],
    };
  });
  // Invisible up to 20 points, half there at 65 and full from 110, so a small wobble shows no
  // verdict. The other stamp mirrors this.
  const reel = useAnimatedStyle(() => ({ opacity: interpolate(x.get(), [20, 110], [0, 1], 'clamp') }));
  const real = useAnimatedStyle(() => ({ opacity: interpolate(x.get(), [-110, -20], [1, 0], 'clamp') }));

  return (
    <Animated.View entering={lifeCardIn(calm)} style={styles.place}>
      <GestureDetector gesture={drag}>
        <Animated.View style={[styles.card, { height, borderColor: color }, moving]}>
          <Text {...dense} style={[trendStyles.hint, styles.number]}>
            #{index + 1} · swipe me
          </Text>
          <ReelMomentArt text={moment.text} color={color} size={low ? Math.min(76, Math.max(36, 0.22 * height)) : Math.max(138, Math.min(240, 0.42 * height))} />
          <Text {...fitLines(4, 0.7)} style={[styles.text, low && (height < 250 ? styles.smallest : styles.small), height > TALL && styles.large]}>
            {moment.text}
          </Text>
          {peeking && (
            <Animated.Text entering={FadeIn.duration(200)} style={styles.peek}>
              Crowd: {moment.crowd}% Reel · {100 - moment.crowd}% Real
            </Animated.Text>
          )}
          <Animated.View aria-hidden style={[styles.stamp, styles.reel, reel]}>
            <Text style={[styles.stampText, { color: NEON.pink }]}>REEL</Text>
          </Animated.View>
          <Animated.View aria-hidden style={[styles.stamp, styles.real, real]}>
            <Text style={[styles.stampText, { color: NEON.cyan }]}>REAL</Text>
          </Animated.View>
          <View aria-hidden style={styles.ways}>
            <Text {...dense} style={trendStyles.hint}>
              ← REAL    REEL →
            </Text>
          </View>
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

/**
 * Each stamp sits on the side opposite to its swipe, the part of the card that leaves the screen
 * last.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'stretch' },
  card: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 20, borderRadius: 28, borderWidth: 2, backgroundColor: C.ink2 },
  number: { position: 'absolute', top: 12, left: 16 },
  text: { fontFamily: F.display, fontSize: 24, lineHeight: 30, textAlign: 'center', color: C.white },
  large: { fontSize: 28, lineHeight: 35 },
  small: { fontSize: 20, lineHeight: 25 },
  smallest: { fontSize: 16, lineHeight: 20 },
  peek: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: NEON.yellow },
  stamp: { position: 'absolute', top: 34, paddingHorizontal: 12, paddingVertical: 2, borderWidth: 4, borderRadius: 12, backgroundColor: C.ink2, pointerEvents: 'none' },
  reel: { left: 16, borderColor: NEON.pink, transform: [{ rotate: '-14deg' }] },
  real: { right: 16, borderColor: NEON.cyan, transform: [{ rotate: '14deg' }] },
  stampText: { fontFamily: F.display, fontSize: 28, lineHeight: 34 },
  ways: { position: 'absolute', right: 16, bottom: 10 },
});
