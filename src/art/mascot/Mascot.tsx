/*
 * Shows the picture of a rasa in three nested layers. The outer view has the size and the calm
 * fade, the box inside it plays the entrance and a one-time beat, and LiveMascot adds the lasting
 * idle motion. Two shared values drive the box: pop runs from 0 to 1 as the picture comes in, and
 * act swings away from 0 and back for the beat. The camera flash reads the same act, so light and
 * picture keep time.
 */
import { memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  type SharedValue,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { HIDDEN_ART } from '../hiddenArt';
import { LiveMascot } from './LiveMascot';
import type { PoseMood } from './mascotPose';
import { type Beat, type Rasa, beatOf, moodForRasa } from './rasas';

export { RASAS, rasaForError } from './rasas';
export type { Rasa } from './rasas';

/**
 * The paths are written out because the bundler resolves require calls from literal strings. The
 * Record type makes a rasa without a picture a type error.
 */
const PICTURES: Record<Rasa, number> = {
  hasya: require('../../../assets/brand/rasa/hasya.webp'),
  karuna: require('../../../assets/brand/rasa/karuna.webp'),
  bhayanaka: require('../../../assets/brand/rasa/bhayanaka.webp'),
  veera: require('../../../assets/brand/rasa/veera.webp'),
  adbhuta: require('../../../assets/brand/rasa/adbhuta.webp'),
  shanta: require('../../../assets/brand/rasa/shanta.webp'),
  shringara: require('../../../assets/brand/rasa/shringara.webp'),
  raudra: require('../../../assets/brand/rasa/raudra.webp'),
  bibhatsa: require('../../../assets/brand/rasa/bibhatsa.webp'),
  attitude: require('../../../assets/brand/rasa/attitude.webp'),
  'my-posts': require('../../../assets/brand/profile/my-posts.webp'),
  'other-posts': require('../../../assets/brand/profile/other-posts.webp'),
  'my-photos': require('../../../assets/brand/profile/my-photos.webp'),
  'other-photos': require('../../../assets/brand/profile/other-photos.webp'),
  'my-videos': require('../../../assets/brand/profile/my-videos.webp'),
  'other-videos': require('../../../assets/brand/profile/other-videos.webp'),
};

/** Below this size idle motion is only a flicker. */
const LIVE_FROM = 72;

const out = Easing.out(Easing.cubic);
const to = (value: number, duration: number) => withTiming(value, { duration });
const back = (duration: number) => withTiming(0, { duration, easing: out });

/**
 * The 460 ms delay lets the 260 ms entrance finish first. The swing ends on 0, 1,080 ms after the
 * start, so no tilt or shift is left behind.
 */
const toAndFro = () => withDelay(460, withSequence(to(1, 90), to(-1, 140), to(1, 140), to(-1, 140), to(0, 110)));
/**
 * Functions, so that a new animation is built for each start.
 */
const BEATS: Record<Exclude<Beat, 'none'>, () => number> = {
  wiggle: toAndFro,
  stomp: toAndFro,
  // Two nods: the peaks come 570 and 1,120 ms after the start, and the picture is at rest again
  // after 1,300 ms.
  snap: () => withSequence(withDelay(460, to(1, 110)), back(180), withDelay(260, to(1, 110)), back(180)),
  // Two flashes, with peaks at 590 and 1,300 ms and darkness again at 1,560 ms.
  flash: () => withSequence(withDelay(520, to(1, 70)), back(260), withDelay(380, to(1, 70)), back(260)),
};

type MascotProps = { rasa: Rasa; size?: number; still?: boolean; mood?: PoseMood; style?: StyleProp<ViewStyle> };

export const Mascot = memo(function Mascot({ rasa, size = 120, still = false, mood, style }: MascotProps) {
  const calm = useCalm();
  const beat = beatOf(rasa);
  const arrives = !calm && !still;
  // Without an entrance the picture must be fully visible on the first render, before any effect
  // has run.
  const pop = useSharedValue(arrives ? 0 : 1);
  const act = useSharedValue(0);

  useEffect(() => {
    if (!arrives) {
      // Calm mode may come on half-way through an entrance.
      pop.set(1);
      act.set(0);
      return;
    }
    // Runs from the current value: when only the beat changes later on, a finished entrance stays
    // at 1 and just the new beat plays.
    pop.set(withTiming(1, { duration: 260, easing: out }));
    if (beat !== 'none') act.set(BEATS[beat]());
    return () => {
      cancelAnimation(pop);
      cancelAnimation(act);
    };
  }, [arrives, beat, pop, act]);

  // At p = 0 the box is invisible, 8 points low and at 96% size; at p = 1 all of that is gone. The
  // beat comes on top: at size 120 a stomp shifts it by up to 3.6 points to either side, and a
  // flash swells it by 5%.
  const box = useAnimatedStyle(() => {
    const p = pop.get();
    const a = act.get();
    // A wiggle turns up to 6 degrees both ways because act goes from 1 to -1; a snap tips 9
    // degrees one way only.
    const turn = beat === 'wiggle' ? 6 * a : beat === 'snap' ? -9 * a : 0;
    return {
      opacity: p,
      transform: [
        { translateX: beat === 'stomp' ? a * size * 0.03 : 0 },
        { translateY: (1 - p) * 8 },
        { scale: (0.96 + 0.04 * p) * (beat === 'flash' ? 1 + 0.05 * a : 1) },
        { rotate: `${turn}deg` },
      ],
    };
  });

  return (
    <Animated.View
      entering={calm ? FadeIn.duration(180).reduceMotion(knowsCalm.reduceMotion) : undefined}
      style={[{ width: size, height: size }, style]}
      {...HIDDEN_ART}
    >
      <Animated.View style={[styles.box, box]}>
        <LiveMascot mood={mood ?? moodForRasa(rasa)} size={size} still={still || size < LIVE_FROM}>
          <Image
            source={PICTURES[rasa]}
            style={styles.picture}
            contentFit="contain"
            cachePolicy="memory-disk"
            transition={0}
            accessible={false}
          />
        </LiveMascot>
        {beat === 'flash' && <CameraFlash act={act} size={size} />}
      </Animated.View>
    </Animated.View>
  );
});

function CameraFlash({ act, size }: { act: SharedValue<number>; size: number }) {
  // At rest the light is invisible. At the peak it reaches 90% opacity and 1.2 times its laid-out
  // size.
  const light = useAnimatedStyle(() => ({ opacity: 0.9 * act.get(), transform: [{ scale: 0.6 + 0.6 * act.get() }] }));
  // Shares of the picture's size, so the spot stays put at every size. At 120 it is 33.6 wide with
  // a radius of 16.8, a full circle centred half-way across and 64% down.
  const place = {
    left: size * 0.36,
    top: size * 0.5,
    width: size * 0.28,
    height: size * 0.28,
    borderRadius: size * 0.14,
    boxShadow: `0 0 ${size * 0.12}px #FFFFFF`,
  };
  return <Animated.View style={[styles.flash, place, light]} />;
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  picture: { width: '100%', height: '100%' },
  flash: { position: 'absolute', backgroundColor: '#FFFFFF', pointerEvents: 'none' },
});
