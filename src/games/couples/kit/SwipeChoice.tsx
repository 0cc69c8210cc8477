/*
 * Draws one question card that is answered by a drag or by a button, both ending in `onPick`. Two
 * shared values hold the card's offset: the pan gesture writes them, the card's transform and the
 * stamps' opacity read them, so a drag needs no render. A throw is reported to the JS side from
 * the callback of its vertical animation, while a press reports at once and moves nothing. A
 * thrown card stays away until the effect brings it back, after a new text, a reported throw or
 * the end of `disabled`.
 */
import { useEffect, useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector, type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { IconName } from '@/art/iconNames';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import { useLatest } from '@/motion/useLatest';
import { dense, fitOne } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { withTouchAction } from '@/ui/touch/touchAction';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import type { CouplesArtKind } from '../stage/togetherLook';
import { ART_HEIGHT, ArtPlate } from './ArtPlate';
import { Btn } from './Btn';
import { CALM } from './feel';
import { cpPlay } from './sounds';
import { makeCouplesStyles, useCT } from './theme';
import { Tile } from './Tile';

export type Swiped = 'left' | 'right' | 'up';

interface SwipeChoiceProps {
  kicker: string;
  /** Left out where there is no room for it. */
  icon?: IconName;
  /** Stands in for the icon where a phone is tall enough. */
  art?: CouplesArtKind;
  text: string;
  detail?: string;
  left: string;
  right: string;
  /** Without it a card can't be thrown upwards. */
  up?: string;
  onPick: (way: Swiped) => void;
  disabled?: boolean;
  /** Nothing else is on the page: a small phone has room for the drawing, too, unless its letters are large. */
  roomy?: boolean;
  reduce?: boolean;
  /**
   * Together with `rightTone` it gives both buttons the same kind and a border in their own
   * colour; alone it tints just the stamp.
   */
  leftTone?: string;
  rightTone?: string;
}

/**
 * How far a drag must go to count, and where a stamp reaches full opacity. The comparison is
 * strict: 90 falls back, 91 answers.
 */
const TH = 90;

/** A card to drag to its answer; the buttons below say the same. */
export function SwipeChoice({ kicker, icon, art, text, detail, left, right, up, onPick, disabled = false, roomy = false, reduce = false, leftTone, rightTone }: SwipeChoiceProps) {
  const s = useStyles();
  const c = useCT();
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  // The report of a throw can come after further renders, so the handler is looked up at that
  // moment through `latest.current`.
  const latest = useLatest(onPick);
  // The number itself is not shown. Its change re-runs the effect below when the text has stayed
  // the same.
  const [thrown, setThrown] = useState(0);
  const offersUp = up !== undefined;
  // A double tap must not answer a card that nobody has read.
  const pointerEvents = useArrivalTouch(text);
  const { height, fontScale } = useWindowDimensions();
  // At a height of 680, 100 letters are too many for a normal page (over 45) but fit a roomy one
  // (up to 125), unless the font scale is 1.3 or more, which puts the limit back to 45.
  const crowded = height < 700 && text.length + (detail?.length ?? 0) > (roomy && fontScale < 1.3 ? 125 : 45);

  // While disabled the card is left where the throw took it; enabling it runs this again and
  // brings it home.
  useEffect(() => {
    if (disabled) return;
    x.set(withTiming(0, CALM));
    y.set(withTiming(0, CALM));
    // A pick that could not be sent changes neither: its card comes back too.
  }, [disabled, text, thrown, x, y]);

  const report = (way: Swiped) => {
    latest.current(way);
    setThrown((count) => count + 1);
  };
  // The third argument keeps `cpPlay` from giving its own tick when sound is off, or the hand
  // would feel two.
  const leave = () => {
    cpPlay('pass', undefined, true);
    haptic.tick();
  };
  const press = (way: Swiped) => {
    cpPlay('pass', undefined, true);
    onPick(way);
  };

  const config: PanGestureConfig = {
    testID: 'choice',
    enabled: !disabled,
    minDistance: 6,
    // The finger alone decides: the card may still be on its way back from the last answer.
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      // A plain value also stops an animation still running on it, so the finger takes over a card
      // in mid-flight without a tug-of-war.
      x.set(translationX);
      y.set(translationY);
    },
    onDeactivate: ({ canceled, translationX, translationY }) => {
      'worklet';
      // Sideways is tested before upwards: a drag of 100 across and 200 up says right, while 60
      // across and 120 up says up, or nothing where no upward answer is offered. A cancelled
      // gesture never answers.
      const way: Swiped | null = canceled ? null : translationX > TH ? 'right' : translationX < -TH ? 'left' : offersUp && translationY < -TH ? 'up' : null;
      if (!way) {
        x.set(withTiming(0, CALM));
        y.set(withTiming(0, CALM));
        return;
      }
      scheduleOnRN(leave);
      // With reduced motion there is no flight: the card is put back at once and the answer goes
      // out without waiting for a callback.
      if (reduce) {
        x.set(0);
        y.set(0);
        scheduleOnRN(report, way);
        return;
      }
      x.set(withTiming({ right: 520, left: -520, up: 0 }[way], CALM));
      // The report hangs on `y` alone, so that two animations don't send it twice. `finished` is
      // false when something else takes `y` over, and then nothing is reported.
      y.set(withTiming(way === 'up' ? -640 : 0, CALM, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(report, way);
      }));
    },
  };
  // Where up is no answer, vertical movement stays with the scrolling of the page.
  const drag = usePanGesture(offersUp ? config : withTouchAction('pan-y', config));
  // A downward drag leaves the card at its height, since `y` is capped at 0. The tilt grows with
  // the way across: 140 to the right turns it by 5 degrees.
  const dragged = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { translateY: Math.min(y.get(), 0) }, { rotate: `${x.get() / 28}deg` }] }));
  /** Between two people none is the better answer. */
  const even = leftTone !== undefined && rightTone !== undefined;
  // The first fit wins: a plate on a tall screen even if the text is long, then nothing when
  // crowded, then the small drawing, then the icon if there is one.
  const figure =
    art && height >= ART_HEIGHT ? (
      <ArtPlate kind={art} />
    ) : crowded ? null : art && roomy ? (
      <View style={s.figure}>
        <CouplesGameArt kind={art} size={76} />
      </View>
    ) : (
      icon && <Tile icon={icon} size={roomy ? 76 : 56} />
    );
  const hint = `Drag right for ${right}, left for ${left}${up ? `, up for ${up}` : ''}. Or use the buttons below.`;
  return (
    <>
      <GestureDetector gesture={drag}>
        <Animated.View accessible accessibilityLabel={`${kicker}. ${text}`} accessibilityHint={hint} style={[s.card, dragged]}>
          <View style={s.stamps} aria-hidden>
            {/* Each at the side that stays on the screen. */}
            <Stamp label={right} color={rightTone ?? c.rose} x={x} y={y} way="right" />
            {!!up && <Stamp label={up} color={c.text} x={x} y={y} way="up" />}
            <Stamp label={left} color={leftTone ?? c.plum} x={x} y={y} way="left" />
          </View>
          <View style={s.words}>
            {figure}
            <Text {...dense} style={s.kicker}>
              {kicker}
            </Text>
            <Text role="heading" style={[s.text, tallScript(text, 24)]}>
              {text}
            </Text>
            {!!detail && <Text style={s.detail}>{detail}</Text>}
          </View>
        </Animated.View>
      </GestureDetector>
      <View style={[s.buttons, { pointerEvents }]}>
        <Btn kind={even ? 'secondary' : 'ghost'} label={left} disabled={disabled} onPress={() => press('left')} style={[s.button, even && { borderColor: leftTone }]} />
        {!!up && <Btn kind="ghost" label={up} disabled={disabled} onPress={() => press('up')} style={s.button} />}
        <Btn kind={even ? 'secondary' : 'primary'} label={right} disabled={disabled} onPress={() => press('right')} style={[s.button, even && { borderColor: rightTone }]} />
      </View>
    </>
  );
}

interface StampProps {
  label: string;
  color: string;
  x: SharedValue<number>;
  y: SharedValue<number>;
  way: Swiped;
}

/** Shows more of itself the surer the finger is. */
function Stamp({ label, color, x, y, way }: StampProps) {
  const s = useStyles();
  const showing = useAnimatedStyle(() => {
    // Turned so that the stamp's own direction is positive. With `x` at 45 the right stamp is half
    // visible, and the left one gets -45, which is clamped to 0.
    const sure = way === 'up' ? -y.get() : way === 'right' ? x.get() : -x.get();
    return { opacity: Math.min(1, Math.max(0, sure / TH)) };
  });
  return (
    <Animated.View style={[s.stamp, { borderColor: color }, showing]}>
      <Text {...fitOne(0.6, 1)} style={[s.stampText, { color }]}>
        {label}
      </Text>
    </Animated.View>
  );
}

/**
 * The words clear the stamps by their padding: at normal letter size a one-line stamp ends at 12 +
 * 31 = 43, and the words begin at 20 + 26 = 46.
 */
const useStyles = makeCouplesStyles((c) => ({
  card: {
    flexGrow: 1,
    minHeight: 200,
    justifyContent: 'center',
    padding: 20,
    borderRadius: 26,
    borderWidth: 1,
    borderColor: c.line,
    borderTopColor: c.lineHi,
    backgroundColor: c.dark ? '#1F1C29' : '#FFFFFF',
  },
  stamps: { position: 'absolute', top: 12, left: 12, right: 12, flexDirection: 'row', justifyContent: 'space-between', gap: 6, pointerEvents: 'none' },
  stamp: { maxWidth: '45%', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 10, borderWidth: 2.5 },
  stampText: { fontFamily: F.black, fontSize: 14, lineHeight: 18, textTransform: 'uppercase' },
  words: { gap: 10, paddingVertical: 26 },
  figure: { alignSelf: 'center' },
  kicker: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, letterSpacing: 1.2, textTransform: 'uppercase', textAlign: 'center', color: c.rose },
  text: { fontFamily: F.displayBold, fontSize: 24, lineHeight: 31, letterSpacing: -0.4, textAlign: 'center', color: c.text },
  detail: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.sub },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, minHeight: 54, paddingHorizontal: 8 },
}));
