/*
 * Plays a label once per trigger: play stores the text, picks a sideways drift and restarts
 * progress, from which the style works out both opacity and path. The label is laid over its
 * surroundings, lets touches through and is hidden from screen readers. Under calm it fades
 * without moving.
 */
import { memo, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { C, F } from '@/ui/tokens';
import { jEase, jSpring, jTime } from './juice';
import { useTrigger } from './useTrigger';

interface ScorePopProps {
  /** Each change plays it, with the text of that moment. */
  trigger?: unknown;
  playOnMount?: boolean;
  text: string;
  color?: string;
  size?: number;
  rise?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const swelling = { duration: 110, easing: jEase.back };

/** Points that pop up where they were won, and float away. */
export const ScorePop = memo(function ScorePop({
  trigger,
  playOnMount = false,
  text,
  color = C.yellow,
  size = 26,
  rise = 56,
  style,
  textStyle,
}: ScorePopProps) {
  const calm = useCalm();
  // A copy, so that a text that changes without a trigger leaves a label in flight as it is.
  const [shown, setShown] = useState(text);
  const progress = useSharedValue(0);
  const scale = useSharedValue(0);
  const drift = useSharedValue(0);

  useTrigger(trigger, play, playOnMount);

  function play() {
    setShown(text);
    // Somewhere from -12 to 12, so that labels in quick succession do not follow the same line.
    drift.set((Math.random() - 0.5) * 24);
    progress.set(0);
    // Under calm the whole run lasts three fades, which leaves time to read the label in place.
    progress.set(withTiming(1, { duration: calm ? 3 * jTime.fade : jTime.score, easing: jEase.out, ...knowsCalm }));
    scale.set(calm ? 1 : withSequence(withTiming(1.35, swelling), withSpring(1, jSpring.juicy)));
  }

  // Hidden at both ends of the run; without the check at 0 the idle label would be fully opaque.
  // It stays solid up to 0.7 and then fades, with 0.5 opacity at 0.85.
  const floating = useAnimatedStyle(() => {
    const k = progress.get();
    const way = calm ? 0 : k;
    return {
      opacity: k <= 0 || k >= 1 ? 0 : Math.min(1, (1 - k) / 0.3),
      transform: [{ translateY: -rise * way }, { translateX: drift.get() * way }, { scale: scale.get() }],
    };
  });
  return (
    <Animated.View aria-hidden style={[styles.place, style, floating]}>
      <Animated.Text allowFontScaling={false} style={[styles.text, { color, fontSize: size }, textStyle]}>
        {shown}
      </Animated.Text>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', alignSelf: 'center', pointerEvents: 'none' },
  text: {
    fontFamily: F.black,
    textShadowColor: 'rgba(0,0,0,0.45)',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 0.1,
  },
});
