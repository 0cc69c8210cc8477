/*
 * Draws one exhibit or excuse, both in a player's hand, where it can be thrown, and on the table,
 * where it can't. Pan and tap both end in fly, a worklet that tells the React side of the throw
 * and sends the card up and out of sight. Four shared values carry position, tilt and opacity into
 * one animated style, so dragging needs no render.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GestureDetector, useExclusiveGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { jEase, jSpring, juice } from '@/motion/juice';
import { useLatest } from '@/motion/useLatest';
import { F } from '@/ui/tokens';

interface EvidenceCardProps {
  kind: 'evidence' | 'excuse';
  emoji: string;
  text: string;
  throwable: boolean;
  /**
   * Fades the content and turns the gestures off, whatever throwable says.
   */
  played: boolean;
  by?: string;
  onThrow?: () => void;
  /** Undefined takes the width of its place. */
  width?: number;
  style?: StyleProp<ViewStyle>;
}

const LOOK = {
  evidence: { tag: 'EXHIBIT', paper: '#FFF4D6', edge: '#E0B15A', ink: '#5E3A17' },
  excuse: { tag: 'EXCUSE', paper: '#E4F5FD', edge: '#1899D6', ink: '#0B4A6B' },
};
const FLIGHT = { duration: 380 };
const DRIFT = { ...FLIGHT, easing: Easing.inOut(Easing.quad) };
/**
 * What counts as a throw on release: dragged more than 90 points up, or moving up faster than 900
 * points a second.
 */
const FAR = 90;
const FAST = 900;

/** A card of the court. A flick or a tap throws it at the bench. */
export const EvidenceCard = memo(function EvidenceCard(props: EvidenceCardProps) {
  const { kind, emoji, text, throwable, played, by, onThrow, style } = props;
  // Leaving width out gives 150, while passing undefined fills the place. A destructuring default
  // would treat both alike, hence the test with "in".
  const width = 'width' in props ? props.width : 150;
  const { tag, paper, edge, ink } = LOOK[kind];
  const can = throwable && !played;
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const tilt = useSharedValue(0);
  const shown = useSharedValue(1);
  // Kept in a ref, so a throw calls the handler of the latest render.
  const thrown = useLatest(onThrow);

  // Runs on the React Native side, so worklets have to reach it through scheduleOnRN.
  const fire = () => {
    juice.whoosh();
    thrown.current?.();
  };
  // speed is the sideways velocity at release. At 500 the card drifts 60 points further right and
  // tilts to 28 degrees; a tap passes 0, which adds no drift and tilts to -28. The throw is
  // reported at once, not after the 380 ms flight.
  const fly = (speed: number) => {
    'worklet';
    scheduleOnRN(fire);
    y.set(withTiming(-620, { ...FLIGHT, easing: jEase.out }));
    x.set(withTiming(x.get() + speed * 0.12, DRIFT));
    tilt.set(withTiming(speed > 0 ? 28 : -28, DRIFT));
    // Everything jumps home while the card is invisible, and only then is it shown again. A card
    // that is still in the hand thus reappears in its place.
    shown.set(
      withTiming(0, DRIFT, () => {
        'worklet';
        x.set(0);
        y.set(0);
        tilt.set(0);
        shown.set(1);
      }),
    );
  };
  const pan = usePanGesture({
    enabled: can,
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      // The card trails the finger at 60 percent sideways. It follows freely upwards but stops 40
      // points down, and 90 points sideways tilt it by 5 degrees.
      x.set(translationX * 0.6);
      y.set(Math.min(40, translationY));
      tilt.set(translationX / 18);
    },
    onDeactivate: ({ canceled, translationY, velocityX, velocityY }) => {
      'worklet';
      // Up is negative. A drag of -120 throws at any speed, and -50 does at a velocity of -1000;
      // -50 at -300 springs back, as does a cancelled gesture.
      if (!canceled && (translationY < -FAR || velocityY < -FAST)) return fly(velocityX);
      x.set(withSpring(0, jSpring.throw));
      y.set(withSpring(0, jSpring.throw));
      tilt.set(withSpring(0, jSpring.throw));
    },
  });
  const tap = useTapGesture({
    enabled: can,
    onActivate: () => {
      'worklet';
      fly(0);
    },
  });
  // The pan comes first and the tap waits for it to fail, so one touch can't throw twice.
  const gesture = useExclusiveGestures(pan, tap);
  const moving = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { rotate: `${tilt.get()}deg` }],
  }));
  // The label drops the text's last full stop, since another follows before the hint. A screen
  // reader's activate action calls fire directly and sends the card without the flight.
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        accessible
        role={can ? 'button' : undefined}
        aria-label={`${tag}: ${can ? `${text.replace(/\.$/, '')}. Double tap to throw it at the court` : text}`}
        accessibilityActions={can ? [{ name: 'activate' }] : undefined}
        onAccessibilityAction={fire}
        style={[styles.card, width === undefined ? styles.fill : { width }, { borderColor: edge, backgroundColor: paper }, moving, style]}
      >
        <View style={played && styles.played}>
          <View style={styles.top}>
            <Text maxFontSizeMultiplier={1.1} style={[styles.tag, { color: ink }]}>
              {tag}
            </Text>
            <Text allowFontScaling={false} style={styles.emoji}>
              {emoji}
            </Text>
          </View>
          <Text maxFontSizeMultiplier={1.2} style={[styles.text, { color: ink }]}>
            {text}
          </Text>
        </View>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={[styles.foot, { color: ink }]}>
          {by ? `— ${by}` : can ? '↑ flick to throw' : ''}
        </Text>
      </Animated.View>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({
  card: { minHeight: 120, justifyContent: 'space-between', padding: 10, borderRadius: 16, borderWidth: 2, borderBottomWidth: 5, userSelect: 'none' },
  fill: { flex: 1 },
  played: { opacity: 0.6 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tag: { fontFamily: F.black, fontSize: 10.5, letterSpacing: 0.8 },
  emoji: { fontSize: 20, lineHeight: 26 },
  text: { fontFamily: F.heavy, fontSize: 13, lineHeight: 17 },
  foot: { fontFamily: F.bold, fontSize: 11, lineHeight: 15 },
});
