/*
 * Plays a banner once for each change of `trigger`. The trigger callback copies the words into
 * state and starts separate animations for opacity, scale, tilt and lift, which a single animated
 * style joins on the UI thread. The view stays mounted between plays at opacity 0, so a new play
 * has to put back what the last one left behind. Calm mode only fades the words in and out.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { C, F } from '@/ui/tokens';
import { jEase, jSpring, jTime } from './juice';
import { useTrigger } from './useTrigger';

interface ComboBannerProps {
  /** Each change plays it, with the words of that moment. */
  trigger?: unknown;
  text: string;
  sub?: string;
  colors?: readonly [string, string, ...string[]];
  style?: StyleProp<ViewStyle>;
  hold?: number;
}

/**
 * The size of short words; longer ones shrink to fit the window. At a width of 390 there are 294
 * points for the text: 10 letters could take 40.8 each and stay at 28, while 20 letters come down
 * to about 20.4.
 */
const LARGEST = 28;
/** The pill's own frame, and what it overshoots. */
const AROUND = 96;
/** How wide a capital is, of its size. */
const LETTER = 0.72;
const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };
const fading = { duration: jTime.fade, ...knowsCalm };
const leaving = { duration: jTime.exit, easing: jEase.in };

/** A loud word over the middle of the game, which punches in, holds and flies off. */
export const ComboBanner = memo(function ComboBanner({
  trigger,
  text,
  sub,
  colors = [C.pink, C.orange],
  style,
  hold = jTime.combo,
}: ComboBannerProps) {
  const calm = useCalm();
  const { width } = useWindowDimensions();
  // The words of the last play. Props that change without the trigger don't alter a banner that is
  // already up.
  const [shown, setShown] = useState({ text, sub });
  const opacity = useSharedValue(0);
  const scale = useSharedValue(1);
  const tilt = useSharedValue(0);
  const lift = useSharedValue(0);

  useTrigger(trigger, () => {
    // A hold of 1000 gives a stay of 620. The floor of 300 also keeps the `stay - 200` below at
    // 100 or more.
    const stay = Math.max(300, hold - 380);
    setShown({ text, sub });
    lift.set(0);
    if (calm) {
      // A loud play may have been cut short or have left the scale at 0.85, so the calm one starts
      // upright and at full size.
      scale.set(1);
      tilt.set(0);
      // `withDelay` and `withSequence` each take a reduce-motion setting of their own, so it is
      // passed to them as well as to the fades inside.
      const gone = withDelay(stay, withTiming(0, fading), knowsCalm.reduceMotion);
      opacity.set(withSequence(knowsCalm.reduceMotion, withTiming(1, fading), gone));
      return;
    }
    // With a stay of 620 the banner is opaque after 80 ms and begins to fade at 820. The lift
    // below starts at 740, so it is already moving up when it fades.
    opacity.set(
      withSequence(withTiming(1, { duration: 80 }), withDelay(stay + 120, withTiming(0, { duration: jTime.exit }))),
    );
    // Set at once, without animation, so that a replay punches in from small again rather than
    // from wherever the last play stopped. The tilt does the same.
    scale.set(0.3);
    scale.set(withSequence(withSpring(1, jSpring.punch), withDelay(stay - 200, withTiming(0.85, leaving))));
    tilt.set(-12);
    tilt.set(withSpring(0, jSpring.juicy));
    lift.set(withDelay(stay + 120, withTiming(-40, leaving)));
  });

  // The lift stands before the rotation, so the banner rises straight up the screen even while it
  // is tilted.
  const punching = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: lift.get() }, { rotate: `${tilt.get()}deg` }, { scale: scale.get() }],
  }));
  return (
    <Animated.View aria-hidden style={[styles.place, style, punching]}>
      <LinearGradient colors={colors} start={TOP_LEFT} end={BOTTOM_RIGHT} style={styles.pill}>
        <View style={styles.gloss} />
        <Text allowFontScaling={false} style={[styles.text, { fontSize: Math.min(LARGEST, (width - AROUND) / (LETTER * shown.text.length)) }]}>
          {shown.text}
        </Text>
        {!!shown.sub && (
          <Text allowFontScaling={false} style={styles.sub}>
            {shown.sub}
          </Text>
        )}
      </LinearGradient>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '38%', alignSelf: 'center', zIndex: 50, pointerEvents: 'none' },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 22,
    paddingVertical: 10,
    borderWidth: 3,
    borderColor: C.white,
    borderRadius: 22,
    overflow: 'hidden',
  },
  gloss: { position: 'absolute', top: 0, left: 0, right: 0, height: '48%', backgroundColor: 'rgba(255,255,255,0.22)' },
  text: {
    fontFamily: F.black,
    letterSpacing: 0.5,
    color: C.white,
    textShadowColor: 'rgba(0,0,0,0.3)',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 0.1,
  },
  sub: { marginTop: 1, fontFamily: F.heavy, fontSize: 13, color: 'rgba(255,255,255,0.92)' },
});
