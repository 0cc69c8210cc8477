/*
 * Runs one turn from the countdown to the end of the clock. On a forehead it first waits until the
 * phone is placed or buttons are chosen; a card in the hand starts counting at once. Tilts, swipes
 * and taps all end in one answer function, which reports the mark and moves to the next card. Two
 * intervals, for the countdown and the clock, stop while the turn is held, and the clock also
 * stops when a tilting phone is in a blocking pose. The parent keeps the score and hears at the
 * end how many cards were shown.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { FadeIn, ZoomIn } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import { Image } from '@/platform/image';
import { keepAwake, letSleep } from '@/platform/keepAwake';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { dense, fitLines } from '@/ui/fitText';
import { liveWords } from '@/ui/liveWords';
import { C, F } from '@/ui/tokens';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { FlipCard } from '../pass-the-phone/FlipCard';
import { MIME } from '../pass-the-phone/matchPictures';
import { PoseImage } from '../results/PoseImage';
import { RoomBackdrop } from '../rooms/lobby/RoomBackdrop';
import type { StageCard } from './deal';
import { StraightDot } from './StraightDot';
import type { TeamMark } from './teamMatch';
import { isBlocking } from './tilt/poseTracker';
import { createScorer, swipeAction } from './tilt/tiltInput';
import type { TiltAnswer } from './tilt/tiltTracker';
import { TurnRing } from './TurnRing';
import { useTilt } from './useTilt';

interface HeadsUpStageProps {
  /** In the order in which they come. */
  cards: readonly StageCard[];
  /**
   * Read once, when the stage mounts. A later change would alter the ring's total but not the time
   * left, so a new turn needs a fresh mount.
   */
  seconds: number;
  forehead: boolean;
  /** The one with the phone may not say a word. */
  silent: boolean;
  color: string;
  yes: string;
  no: string;
  onMark: (mark: TeamMark) => void;
  /** Takes back the last right card. */
  onUndo: () => void;
  /** With how many cards were on show. */
  onEnd: (shown: number) => void;
  /** Somebody is asked whether to leave, or has left for a moment. */
  paused: boolean;
}

/**
 * The number rises with each word, so two equal answers in a row still get a new key and the
 * animation plays again.
 */
type Said = { what: TiltAnswer | 'undo'; n: number };

/**
 * From 3 to the start of play this takes three steps, or 2250 ms.
 */
const COUNT_MS = 750;
const SAID_MS = 520;
/**
 * From here the ring looks urgent; the urgent ticking sound starts later, in the last few seconds.
 */
const URGENT = 10;
const SHADES = { correct: '#246507', pass: '#B4540A', undo: '#8F1E63' };
const WORDS = { correct: 'YES!', pass: 'PASS', undo: 'TAKEN BACK' };
const AWAKE = 'together';
const FIGURE = 150;
/**
 * A pan begins once the finger leaves the range. NEAR reacts after 10 points, FAR after 26, and
 * NEVER is wider than a finger can travel, which rules that axis out.
 */
const NEAR: [number, number] = [-10, 10];
const FAR: [number, number] = [-26, 26];
const NEVER: [number, number] = [-9999, 9999];

/** One turn: a card, a clock, and answers by tilting, swiping or tapping. */
export function HeadsUpStage({ cards, seconds, forehead, silent, color, yes, no, onMark, onUndo, onEnd, paused: held }: HeadsUpStageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const calm = useCalm();
  // Before play, 0 means waiting for the phone to be placed. Without a forehead there is nothing
  // to wait for, so the countdown begins at 3.
  const [count, setCount] = useState(forehead ? 0 : 3);
  const [playing, setPlaying] = useState(false);
  // Grows without wrapping, because the end of the turn needs the number of cards shown; only the
  // lookups wrap it.
  const [index, setIndex] = useState(0);
  const [left, setLeft] = useState(seconds);
  const [room, setRoom] = useState(0);
  // While this is set, its word takes the place of the card and its shade that of the background.
  const [said, setSaid] = useState<Said | null>(null);
  // Goes one way only: once buttons are chosen, tilting stays off until the stage is mounted
  // again.
  const [byHand, setByHand] = useState(false);
  // The initialiser makes one scorer for each mount, so taps, swipes and tilts all pass the same
  // gate across renders.
  const [lets] = useState(() => createScorer());

  const say = (what: Said['what']) => setSaid((old) => ({ what, n: (old?.n ?? 0) + 1 }));
  const answer = (result: TiltAnswer) => {
    // The scorer is asked last, so answers outside play or during a hold never reach it. The test
    // is on held and not on paused, since paused also depends on the pose of the phone.
    if (!playing || held || !lets(true, Date.now())) return;
    if (result === 'correct') {
      haptic.success();
      sfx.play('correct');
    } else {
      haptic.warn();
      sfx.play('swoosh_pass');
    }
    say(result);
    // The cards start over when they run out: with 10 cards, index 12 shows the card at position
    // 2.
    onMark({ card: cards[index % cards.length]!.big, result });
    setIndex(index + 1);
  };
  const tilt = useTilt({
    on: forehead && !byHand,
    armed: playing && !held,
    // Counts only before play with no countdown running, so putting the phone back on the forehead
    // later does not start the turn again.
    onPlaced: () => !playing && count === 0 && setCount(3),
    onAnswer: answer,
    // The index stays where it is: the parent takes back the mark, but the earlier card does not
    // return.
    onUndo: () => {
      haptic.error();
      sfx.play('wrong');
      say('undo');
      onUndo();
    },
  });
  // Being on a forehead is not enough. Until the sensor mode is 'tilt', or once buttons are
  // chosen, the stage offers swipes and buttons during play.
  const tilts = forehead && !byHand && tilt.mode === 'tilt';
  // A blocking pose pauses play only while tilting; the countdown before it stops for held alone.
  const paused = held || (tilts && playing && isBlocking(tilt.pose));

  useEffect(() => {
    void keepAwake(AWAKE);
    // Uses the same tag as the call above, so leaving the stage gives up the request made here.
    return () => void letSleep(AWAKE);
  }, []);

  // An effect event sees the latest count without being a dependency, so the interval need not
  // restart at each step. It ticks at 3 and 2; at 1 it plays the whoosh, sets 0 and starts play.
  const countDown = useEffectEvent(() => {
    sfx.play(count > 1 ? 'tick' : 'whoosh');
    setCount(count - 1);
    // This is still the count from before the update, so 1 is the step that goes on into play.
    if (count > 1) return;
    tilt.level();
    setPlaying(true);
  });
  // Stays true from 3 down to 1, which lets one interval serve the whole countdown. After a hold
  // the current number gets its full time again.
  const counting = count > 0 && !held;
  useEffect(() => {
    if (!counting) return;
    const clock = setInterval(() => countDown(), COUNT_MS);
    return () => clearInterval(clock);
  }, [counting]);

  // With 60 seconds, 59 ticks bring the time down to 1 and the sixtieth ends the turn, so 0 is
  // never shown.
  const tick = useEffectEvent(() => {
    if (left > 1) {
      // Tested before the subtraction, so the urgent sound goes with the change to 5, 4, 3, 2 and
      // 1.
      if (left <= 6) sfx.play('tickUrgent', 0.6);
      setLeft(left - 1);
      return;
    }
    sfx.play('timeUp');
    haptic.boom();
    // The index starts at 0 and the card on show counts even if unanswered: at index 4, five cards
    // were shown.
    onEnd(index + 1);
  });
  const ticking = playing && !paused;
  // A pause clears the interval and drops the second already begun; afterwards the next tick is a
  // full second away.
  useEffect(() => {
    if (!ticking) return;
    const clock = setInterval(() => tick(), 1000);
    return () => clearInterval(clock);
  }, [ticking]);

  useEffect(() => {
    if (!said) return;
    // Taking back stays for 1300 ms instead of 520. A new word clears the old timer, so it gets
    // its own full time.
    const timer = setTimeout(() => setSaid(null), SAID_MS * (said.what === 'undo' ? 2.5 : 1));
    return () => clearTimeout(timer);
  }, [said]);

  const swiped = (tx: number, ty: number, vx: number, vy: number) => {
    // A movement that gives no result is ignored, and the card stays.
    const result = swipeAction(tx, ty, vx, vy);
    if (result) answer(result);
  };
  const swipe = usePanGesture({
    enabled: playing && !tilts,
    // Sideways a paper card goes by itself.
    activeOffsetX: forehead ? NEAR : NEVER,
    activeOffsetY: forehead ? NEAR : FAR,
    onDeactivate: ({ canceled, translationX, translationY, velocityX, velocityY }) => {
      'worklet';
      // The gesture callback runs as a worklet on the UI thread, while answering sets React state,
      // so the call has to be handed over to the RN thread. A cancelled pan is no answer.
      if (!canceled) scheduleOnRN(swiped, translationX, translationY, velocityX, velocityY);
    },
  });

  const card = cards[index % cards.length]!;
  // Stricter than the pause: a twisted, flat or unknown pose turns the dot yellow too.
  const straight = !isBlocking(tilt.pose) && tilt.pose !== 'twisted' && tilt.pose !== 'flat' && tilt.pose !== 'unknown';
  // The phone lies sideways on a forehead, and the others read it. A browser may have turned the page already.
  const turned = tilts && height > width ? { width: height, height: width, paddingHorizontal: 16 + Math.max(top, bottom), transform: [{ rotate: `${90 * tilt.side}deg` }] } : { flex: 1, alignSelf: 'stretch' as const, paddingTop: top, paddingBottom: bottom };

  return (
    <View style={[styles.stage, { backgroundColor: said ? SHADES[said.what] : color }]}>
      {!forehead && !said && <RoomBackdrop lamp={color} />}
      <View style={[styles.page, turned]}>
        <View style={styles.head}>
          <TurnRing left={left} total={seconds} urgent={playing && left <= URGENT} paused={paused} />
          {tilts && <StraightDot ok={straight} />}
        </View>
        <GestureDetector gesture={swipe}>
          <View onLayout={({ nativeEvent: { layout } }) => setRoom(layout.height)} style={styles.middle}>
            {said ? (
              <Animated.Text key={said.n} entering={calm ? FadeIn : ZoomIn.duration(140)} aria-live="assertive" allowFontScaling={false} style={styles.said}>
                {WORDS[said.what]}
              </Animated.Text>
            ) : count > 0 ? (
              <Animated.Text key={count} entering={calm ? FadeIn : ZoomIn.duration(160)} allowFontScaling={false} style={styles.count}>
                {count}
              </Animated.Text>
            ) : !playing ? (
              <>
                <Icon name="device" size={54} color={C.white} />
                <Text {...fitLines(3, 0.6)} role="heading" style={styles.place}>
                  Hold the phone sideways on your forehead
                </Text>
                <Text {...dense} style={styles.small}>
                  Screen to your team. Nod down for yes, look up to pass.
                </Text>
                {tilt.mode !== 'pending' && (
                  <Button3D
                    tone="white"
                    label={tilts ? 'Use buttons instead' : 'Start with buttons'}
                    onPress={() => {
                      // Tilting is switched off here, so the countdown is started by hand instead
                      // of waiting for the phone to be placed.
                      setByHand(true);
                      setCount(3);
                    }}
                    style={styles.start}
                  />
                )}
              </>
            ) : paused || tilt.forgotten ? (
              <Text {...fitLines(3, 0.6)} role="heading" style={styles.place}>
                {tilt.forgotten ? 'Straighten up for the next one' : 'Paused. Back on the forehead!'}
              </Text>
            ) : !forehead ? (
              <View {...liveWords} style={styles.held}>
                <FlipCard
                  cardKey={index}
                  answer={card.big}
                  prompt={[card.native, card.small].filter(Boolean).join('\n') || card.big}
                  forbidden={card.forbidden}
                  secretUpFront
                  revealed={false}
                  onReveal={() => {}}
                  accent={color}
                  onSwipe={(side) => answer(side === 'right' ? 'correct' : 'pass')}
                  height={Math.min(560, room - 24)}
                >
                  {room > 320 && (
                    <View style={styles.figure}>
                      {silent ? <Image source={MIME} contentFit="contain" style={styles.mime} {...HIDDEN_ART} /> : <PoseImage pose="cheeky" size={FIGURE} />}
                    </View>
                  )}
                </FlipCard>
              </View>
            ) : (
              <Animated.View key={index} entering={FadeIn.duration(90)} aria-live="polite" style={styles.card}>
                <Text {...fitLines(4, 0.4)} style={[styles.big, card.big.length > 44 && styles.long, tilts && styles.huge]}>
                  {card.big}
                </Text>
                {card.native && (
                  <Text {...fitLines(1, 0.6)} style={styles.native}>
                    {card.native}
                  </Text>
                )}
                {card.small && (
                  <Text {...dense} numberOfLines={3} style={styles.small}>
                    {card.small}
                  </Text>
                )}
                {card.forbidden && (
                  <View style={styles.words}>
                    {card.forbidden.map((word) => (
                      <Text key={word} {...dense} style={styles.forbidden}>
                        🚫 {word}
                      </Text>
                    ))}
                  </View>
                )}
              </Animated.View>
            )}
          </View>
        </GestureDetector>
        {playing && !tilts && (
          <View style={styles.dock}>
            <Button3D tone={forehead ? 'white' : 'ghost'} size="lg" label={no} onPress={() => answer('pass')} style={no.length > 5 ? styles.more : styles.less} />
            <Button3D size="lg" label={yes} onPress={() => answer('correct')} style={styles.more} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * In the style list for the big text, huge comes after long, so a long text on a tilting phone
 * still gets size 68. The dock shares its width 2 to 3, or equally when the label for no has more
 * than five characters.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  page: { paddingHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 10 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  card: { alignSelf: 'stretch', alignItems: 'center', gap: 10 },
  big: { fontFamily: F.display, fontSize: 44, lineHeight: 50, letterSpacing: -1, textAlign: 'center', color: C.white },
  long: { fontSize: 28, lineHeight: 35, letterSpacing: -0.4 },
  huge: { fontSize: 68, lineHeight: 76 },
  native: { fontFamily: F.bold, fontSize: 25, lineHeight: 36, textAlign: 'center', color: C.white },
  small: { fontFamily: F.bold, fontSize: 16.5, lineHeight: 23, textAlign: 'center', color: C.white },
  words: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 7, marginTop: 6 },
  forbidden: { overflow: 'hidden', paddingHorizontal: 12, paddingVertical: 6, borderRadius: 12, backgroundColor: C.white, fontFamily: F.heavy, fontSize: 16, color: C.redDark },
  said: { fontFamily: F.display, fontSize: 60, textAlign: 'center', color: C.white },
  held: { alignSelf: 'stretch', marginHorizontal: -8 },
  figure: { position: 'absolute', right: 0, bottom: -8 },
  mime: { width: FIGURE, height: FIGURE },
  count: { fontFamily: F.display, fontSize: 120, color: C.white },
  place: { fontFamily: F.display, fontSize: 31, lineHeight: 37, letterSpacing: -0.6, textAlign: 'center', color: C.white },
  start: { alignSelf: 'stretch', marginTop: 10 },
  dock: { flexDirection: 'row', gap: 10, paddingBottom: 12 },
  less: { flex: 2 },
  more: { flex: 3 },
});
