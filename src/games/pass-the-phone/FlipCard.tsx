/*
 * Shows one card with a front and a back that can be flipped by the parent and thrown to either
 * side by a finger. Two shared values drive all the movement: `x`, how far the card has been
 * dragged, and `turn`, from 0 for the front to 1 for the back. The gesture writes `x` on the UI
 * thread, and the tilt, the stamps and the haptic tick follow from it. A finished throw calls
 * `onSwipe` back on the React Native side, and a new `cardKey` then puts the card in the middle
 * again.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector, type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import Animated, { FadeIn, useAnimatedReaction, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import { Halftone } from '@/auth/kit/Halftone';
import { useLatest } from '@/motion/useLatest';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense, fitLines } from '@/ui/fitText';
import { outOfReach } from '@/ui/layers/outOfReach';
import { PressScale } from '@/ui/touch/PressScale';
import { haptic } from '@/ui/touch/haptic';
import { withTouchAction } from '@/ui/touch/touchAction';
import { C, F } from '@/ui/tokens';
import { PoseImage } from '../results/PoseImage';
import { SpeakerButton } from '@/games/shell/voice/SpeakerButton';

/**
 * Right stands for "got it" and left for "skip", as the stamps and the accessibility hint say.
 */
export type SwipeSide = 'left' | 'right';

interface FlipCardProps {
  /** Changes with every card. */
  cardKey: string | number;
  /** Its place in the match, printed small. */
  tag?: string;
  /**
   * May hold emoji and a hint in one string, parted by `HINT`.
   */
  prompt: string;
  answer: string;
  /**
   * The words serve as React keys, so each may appear once.
   */
  forbidden?: readonly string[];
  /**
   * Owned by the parent: the reveal button just calls `onReveal`, and the card turns when this
   * comes back true.
   */
  revealed: boolean;
  onReveal: () => void;
  accent: string;
  /** The clue can be read aloud in this language. */
  speakLang?: string;
  /** The answer stands on the front, for the one who holds the phone. */
  secretUpFront?: boolean;
  /**
   * Without it the drag is switched off.
   */
  onSwipe?: (side: SwipeSide) => void;
  /** What its back holds: an answer, a task, a song. */
  back?: string;
  /** The poster, once the answer shows. */
  image?: string;
  /**
   * Decides the type sizes too: larger from 320 on, and tall from 440 on. It is 300 when left out.
   */
  height?: number;
  /**
   * Takes the place of the reveal button and leaves a plain prompt four lines instead of six.
   */
  children?: ReactNode;
}

/** Parts the emoji of a card from its hint. */
const HINT = ' — Hint: ';
/**
 * Degrees the card leans when nobody touches it.
 */
const REST_TILT = 2;
/**
 * Distance at which letting go counts as a swipe, however slow.
 */
const ARM = 110;
/**
 * Speed, in points per second, at which a shorter drag counts as well.
 */
const FLING = 900;
/**
 * Where a thrown card ends up; it has to be far enough to clear the screen.
 */
const AWAY = 520;
const CHEER = 132;

/** One card of a match: it turns over for its answer, and is swiped away when it is done with. */
export function FlipCard(props: FlipCardProps) {
  const { cardKey, revealed, secretUpFront = false, onSwipe, height = 300, accent } = props;
  // With calm on, the card changes sides without the turn.
  const calm = useCalm();
  // Lives outside the keyed view, so a new card doesn't reset it by mounting; the effect below
  // does that.
  const x = useSharedValue(0);
  const turn = useSharedValue(0);
  // The throw takes 180 ms, and the parent may render in between. The ref makes `tell` call the
  // handler of the latest render.
  const swiped = useLatest(onSwipe);

  // A thrown card stays out at ±520 until this runs, so a swipe has to lead to a new `cardKey` for
  // a card to come back into view.
  useEffect(() => x.set(0), [cardKey, x]);
  // Turning to the back is animated, but returning to the front is immediate. Otherwise the next
  // card would show its answer while it turns back.
  useEffect(() => {
    const flipped = revealed && !secretUpFront;
    turn.set(flipped && !calm ? withTiming(1, { duration: 260 }) : flipped ? 1 : 0);
  }, [cardKey, revealed, secretUpFront, calm, turn]);

  const tell = (side: SwipeSide) => swiped.current?.(side);
  // The drag starts after 14 points sideways and gives up after 24 up or down, which leaves
  // vertical movement to a scroll view around it.
  const config: PanGestureConfig = {
    enabled: !!onSwipe,
    activeOffsetX: [-14, 14],
    failOffsetY: [-24, 24],
    onUpdate: ({ translationX }) => {
      'worklet';
      x.set(translationX);
    },
    onDeactivate: ({ canceled, velocityX }) => {
      'worklet';
      const at = x.get();
      // A slow drag has to pass 110. A fast one needs more than 900 in the same direction and more
      // than 30 of the way: 60 at speed 1200 is a swipe, 60 at 300 springs back, and so does 20 at
      // 2000.
      const side = at > ARM || (velocityX > FLING && at > 30) ? 1 : at < -ARM || (velocityX < -FLING && at < -30) ? -1 : 0;
      if (canceled || side === 0) {
        x.set(withSpring(0, { damping: 16, stiffness: 220, mass: 1, ...knowsCalm }));
        return;
      }
      // Tells the parent after the card is gone, so the next one doesn't replace it in mid-flight.
      // A throw that is interrupted reports nothing.
      x.set(
        withTiming(side * AWAY, { duration: 180, ...knowsCalm }, (finished) => {
          if (finished) scheduleOnRN(tell, side > 0 ? 'right' : 'left');
        }),
      );
    },
  };
  // On the web, `pan-y` leaves vertical scrolling to the browser and sideways movement to the
  // card.
  const drag = usePanGesture(withTouchAction('pan-y', config));
  // Taken out so that the worklet below captures this function and not the whole `haptic` object.
  const tick = haptic.tick;
  useAnimatedReaction(
    () => (Math.abs(x.get()) > ARM ? Math.sign(x.get()) : 0),
    (side, before) => {
      // Ticks on passing the mark outwards, not on the way back to 0. `before` is null on the
      // first run. A short fling ticks too, when its flight carries `x` past 110.
      if (side !== 0 && before !== null && side !== before) scheduleOnRN(tick);
    },
  );

  // Leans into the drag: 2° at rest, about 7° at 110 and about -3° at -110.
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { rotate: `${REST_TILT + (x.get() / 300) * 14}deg` }] }));
  // The sides trade places at 0.5, when the card stands edge-on at 90° and the change can't be
  // seen.
  const front = useAnimatedStyle(() => ({
    opacity: turn.get() < 0.5 ? 1 : 0,
    transform: [{ perspective: 900 }, { rotateY: `${180 * turn.get()}deg` }],
  }));
  // Starts half a turn ahead and ends at 360°, so its text isn't mirrored when it faces the
  // reader.
  const back = useAnimatedStyle(() => ({
    opacity: turn.get() >= 0.5 ? 1 : 0,
    transform: [{ perspective: 900 }, { rotateY: `${180 + 180 * turn.get()}deg` }],
  }));
  // Fades in from 20 to 110: half visible at 65, and full where letting go would count.
  const got = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, (x.get() - 20) / (ARM - 20))) }));
  const skip = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, (-x.get() - 20) / (ARM - 20))) }));
  // Decides which side is out of reach. It changes together with the props, without waiting for
  // the animation.
  const turned = revealed && !secretUpFront;

  return (
    <View style={[styles.place, { height }]}>
      <View style={[styles.paper, styles.third]} {...HIDDEN_ART} />
      <View style={[styles.paper, styles.second]} {...HIDDEN_ART} />
      <GestureDetector gesture={drag}>
        <Animated.View
          key={cardKey}
          entering={FadeIn.duration(180)}
          accessibilityHint={onSwipe && 'Swipe right for Got it, left to skip'}
          style={[styles.moving, moving]}
        >
          <Animated.View {...outOfReach(turned)} style={[styles.paper, styles.card, { borderColor: accent }, front]}>
            <Halftone color="rgba(237,112,6,0.1)" />
            <Front {...props} />
          </Animated.View>
          {!secretUpFront && (
            <Animated.View {...outOfReach(!turned)} style={[styles.paper, styles.card, { borderColor: C.green }, back]}>
              <Back {...props} />
            </Animated.View>
          )}
          <Animated.View style={[styles.stamp, styles.gotStamp, got]} {...HIDDEN_ART}>
            <Text style={[styles.stampText, styles.gotText]}>GOT IT ✓</Text>
          </Animated.View>
          <Animated.View style={[styles.stamp, styles.skipStamp, skip]} {...HIDDEN_ART}>
            <Text style={[styles.stampText, styles.skipText]}>SKIP</Text>
          </Animated.View>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

/** A tall card is read across the room. */
const isTall = (height: number) => height >= 440;
/**
 * Breaking inside a word is the danger at the largest size. On a tall card "Munna Bhai", with 10
 * characters and no word above 5, stands at 50, while a title with a word of 12 stays at 38.
 */
const longestWord = (text: string) => Math.max(...text.split(/\s+/).map((word) => word.length));
/** Words as large as the card lets them be without a break inside, and with all of them on it. */
const sizeFor = (text: string, height: number) => [height >= 320 && styles.larger, isTall(height) && longestWord(text) <= 11 && text.length <= 26 && styles.largest];

/**
 * Has three layouts: the answer with the prompt below it when the secret is up front, emoji over a
 * hint when the prompt has both, and otherwise the prompt alone.
 */
function Front({ tag, prompt, answer, forbidden = [], revealed, onReveal, secretUpFront, children, height = 300, back = 'answer', speakLang }: FlipCardProps) {
  const tall = isTall(height);
  // Past 44 characters it is set as a sentence: six lines instead of four, in smaller type. In the
  // style lists below, the later entry wins.
  const long = answer.length > 44;
  // Without the marker, `hint` is undefined and the whole prompt is printed as it is.
  const [emoji, hint] = prompt.split(HINT);
  return (
    <>
      <View style={styles.top}>
        <Text {...dense} style={[styles.tag, styles.grow]}>
          {tag}
        </Text>
        {speakLang !== undefined && !revealed && !secretUpFront && <SpeakerButton text={prompt} lang={speakLang} />}
      </View>
      {secretUpFront ? (
        <>
          <Text {...fitLines(long ? 6 : 4, 0.6)} style={[styles.big, sizeFor(answer, height), long && styles.sentence, long && tall && styles.largeSentence]}>
            {answer}
          </Text>
          {prompt !== answer && (
            <Text {...fitLines(4, 0.8)} style={[styles.small, styles.told, tall && styles.toldLarge]}>
              {prompt}
            </Text>
          )}
        </>
      ) : hint ? (
        <>
          <Text {...fitLines(2, 0.6)} style={styles.emoji}>
            {emoji}
          </Text>
          <Text {...fitLines(4, 0.7)} style={[styles.clue, tall && styles.short]}>
            {hint}
          </Text>
        </>
      ) : (
        <Text {...fitLines(children ? 4 : 6, 0.6)} style={[styles.clue, (tall || prompt.length < 50) && styles.short, tall && prompt.length < 50 && !children && styles.larger]}>
          {prompt}
        </Text>
      )}
      {forbidden.length > 0 && (
        <View style={styles.words}>
          {forbidden.map((word) => (
            <View key={word} style={styles.banned}>
              <Icon name="block" size={14} color={C.redDark} weight="bold" />
              <Text {...dense} style={[styles.bannedText, tall && styles.bannedLarge]}>
                {word}
              </Text>
            </View>
          ))}
        </View>
      )}
      {children}
      {!children && !secretUpFront && (
        <PressScale accessibilityLabel={`Reveal ${back}`} disabled={revealed} onPress={onReveal} style={styles.reveal}>
          <Icon name="eye" size={20} color={C.ink} />
          <Text {...dense} style={styles.revealText}>
            {`Reveal ${back}`}
          </Text>
        </PressScale>
      )}
    </>
  );
}

function Back({ prompt, answer, image, revealed, back = 'answer', height = 300 }: FlipCardProps) {
  // With a hint, the emoji and the hint stand under the answer as two texts; without one, the
  // prompt does.
  const [clue, hint] = prompt.split(HINT);
  // A task is read to its end; a title stands as large as it can.
  const long = answer.length > 32;
  // This side is mounted before it is turned up, so the poster waits for `revealed` and isn't on
  // the card any earlier.
  return (
    <>
      <Text {...dense} style={[styles.tag, styles.answer]}>
        {back.toUpperCase()}
      </Text>
      {image && revealed && <Image source={{ uri: image }} accessibilityLabel={`Poster: ${answer}`} style={styles.poster} />}
      <Text {...fitLines(long ? 6 : 4, 0.6)} style={[styles.big, sizeFor(answer, height), long && styles.sentence, long && isTall(height) && styles.largeSentence]}>
        {answer}
      </Text>
      {hint && (
        <Text {...fitLines(1, 0.6)} style={styles.emoji}>
          {clue}
        </Text>
      )}
      <Text {...fitLines(3, 0.8)} style={styles.small}>
        {hint ?? prompt}
      </Text>
      {height >= 320 && (
        <View style={styles.cheer}>
          <PoseImage pose="hasya" size={CHEER} />
        </View>
      )}
    </>
  );
}

/**
 * `paper` fills the place, so the two sheets behind and both sides lie on top of each other. The
 * stamps let touches through to the card below them. `marginTop: 'auto'` keeps the reveal button
 * at the bottom edge, and `toldLarge` lifts the width limit that `told` and `small` set.
 */
const styles = StyleSheet.create({
  place: { marginHorizontal: 18 },
  moving: { flex: 1 },
  paper: { ...StyleSheet.absoluteFill, borderRadius: 26 },
  second: { backgroundColor: '#E9D6AE', transform: [{ rotate: '-1.5deg' }] },
  third: { backgroundColor: '#C9B58E', transform: [{ rotate: '-4deg' }] },
  card: { gap: 8, padding: 18, overflow: 'hidden', borderWidth: 3, backgroundColor: '#FFF9EC', backfaceVisibility: 'hidden' },
  top: { flexDirection: 'row', alignItems: 'flex-start' },
  grow: { flex: 1 },
  tag: { fontFamily: F.black, fontSize: 12, lineHeight: 16, letterSpacing: 1, color: '#8F3605' },
  answer: { color: C.greenDark },
  big: { fontFamily: F.display, fontSize: 34, lineHeight: 37, letterSpacing: -1.2, color: C.ink },
  larger: { fontSize: 38, lineHeight: 41 },
  largest: { fontSize: 50, lineHeight: 54 },
  clue: { fontFamily: F.displayBold, fontSize: 21, lineHeight: 27, letterSpacing: -0.3, color: C.ink },
  emoji: { marginVertical: 8, fontSize: 58, lineHeight: 74, letterSpacing: 4 },
  short: { fontSize: 28, lineHeight: 35 },
  small: { maxWidth: 240, fontFamily: F.bold, fontSize: 14, lineHeight: 19, color: C.muted },
  told: { maxWidth: 270, fontSize: 16, lineHeight: 22 },
  toldLarge: { maxWidth: undefined, fontSize: 20, lineHeight: 27 },
  sentence: { fontSize: 26, lineHeight: 32, letterSpacing: -0.4 },
  largeSentence: { fontSize: 34, lineHeight: 41 },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  banned: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 9, paddingVertical: 4, borderRadius: 10, backgroundColor: '#FFE0DC' },
  bannedText: { fontFamily: F.heavy, fontSize: 14, color: C.redDark },
  bannedLarge: { fontSize: 19, lineHeight: 26 },
  reveal: {
    minHeight: 48,
    marginTop: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 14,
    backgroundColor: '#F2E3C4',
  },
  revealText: { fontFamily: F.heavy, fontSize: 15, color: C.ink },
  cheer: { position: 'absolute', right: 2, bottom: -6 },
  poster: { width: 72, height: 104, borderRadius: 10 },
  stamp: { position: 'absolute', top: '40%', paddingHorizontal: 14, paddingVertical: 4, borderWidth: 5, borderRadius: 14, backgroundColor: '#FFF9ECEE', pointerEvents: 'none' },
  gotStamp: { left: 16, borderColor: '#2E8A0C', transform: [{ rotate: '-9deg' }] },
  skipStamp: { right: 16, borderColor: C.muted, transform: [{ rotate: '9deg' }] },
  stampText: { fontFamily: F.display, fontSize: 30, lineHeight: 38 },
  gotText: { color: C.greenDark },
  skipText: { color: C.muted },
});
