/*
 * Splits a text into words and letters and gives each letter its own hop, started later the
 * further along it stands. The parent counts the plays in `run` and works out the shared timing;
 * each `Letter` turns these into an animation of its own `progress`, where 1 means at rest. In
 * calm mode the letters stand still and the whole text fades in instead. The container carries the
 * spoken label and the words are hidden from screen readers, so the text isn't read out in pieces.
 */
import { memo, useEffect, useMemo, useState } from 'react';
import { type AccessibilityRole, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { fxFade, fxText } from './fx';
import { splitGraphemes } from './splitGraphemes';
import { spokenAsOne } from './spokenAsOne';
import { useLoopGate } from './useLoopGate';
import { useTrigger } from './useTrigger';
import { jump, waveTiming } from './waveRules';

interface WaveTextProps {
  text: string;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** How high the letters hop, in pixels. */
  amplitude?: number;
  stagger?: number;
  duration?: number;
  delay?: number;
  loop?: boolean;
  loopRest?: number;
  /** Each change plays the wave again. */
  trigger?: unknown;
  playOnMount?: boolean;
  accessibilityRole?: AccessibilityRole;
  accessibilityLabel?: string;
}

const JUSTIFY: Partial<Record<NonNullable<TextStyle['textAlign']>, ViewStyle['justifyContent']>> = {
  center: 'center',
  right: 'flex-end',
};

/** Words whose letters hop one after another. */
export function WaveText({
  text,
  style,
  containerStyle,
  amplitude,
  stagger = 38,
  duration = 560,
  delay = 0,
  loop = false,
  loopRest = 2600,
  trigger,
  playOnMount = true,
  accessibilityRole,
  accessibilityLabel = text,
}: WaveTextProps) {
  const calm = useCalm();
  // A counter and not a flag, so that each trigger hands the effects a new value. 0 means that no
  // play has been asked for yet.
  const [run, setRun] = useState(playOnMount ? 1 : 0);
  useTrigger(trigger, () => setRun((old) => old + 1));

  // Starts at 0 when a calm fade is due on mount, so the text isn't seen at full strength before
  // its effect runs.
  const opacity = useSharedValue(calm && playOnMount ? 0 : 1);
  useEffect(() => {
    if (!calm || run === 0) return;
    opacity.set(0);
    opacity.set(withTiming(1, fxFade));
  }, [calm, run, opacity]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  // The index runs on across words: "Hi you" numbers its letters 0 to 4, and the space takes no
  // turn. Keeping each word as a group lets lines wrap between words but not inside one. A double
  // space gives an empty word, which still draws its space.
  const words = useMemo(() => {
    let letters = 0;
    return text.split(' ').map((word) => splitGraphemes(word).map((letter) => ({ letter, i: letters++ })));
  }, [text]);
  const { gap, period } = waveTiming(words.flat().length, { stagger, duration, loopRest });

  const look: TextStyle = { ...fxText, ...StyleSheet.flatten(style) };
  // A font size of 20 gives a hop of 8 pixels.
  const height = amplitude ?? Math.round(0.42 * (look.fontSize ?? fxText.fontSize));
  // The letters are separate items in a flex row, so `textAlign` has to be carried over to the row
  // itself.
  const justifyContent = JUSTIFY[look.textAlign ?? 'left'] ?? 'flex-start';
  return (
    <Animated.View
      {...spokenAsOne(accessibilityLabel, accessibilityRole)}
      style={[styles.words, { justifyContent }, containerStyle, fading]}
    >
      {words.map((word, at) => (
        <View key={at} aria-hidden style={styles.word}>
          {word.map(({ letter, i }) => (
            <Letter key={i} {...{ letter, style, height, run, loop, duration, period }} lead={delay + i * gap} />
          ))}
          {at < words.length - 1 && <Text style={[fxText, style]}> </Text>}
        </View>
      ))}
    </Animated.View>
  );
}

interface LetterProps {
  letter: string;
  style: StyleProp<TextStyle>;
  height: number;
  run: number;
  loop: boolean;
  duration: number;
  period: number;
  lead: number;
}

const Letter = memo(function Letter({ letter, style, height, run, loop, duration, period, lead }: LetterProps) {
  const calm = useCalm();
  const gate = useLoopGate();
  const progress = useSharedValue(1);

  useEffect(() => {
    if (calm) {
      cancelAnimation(progress);
      progress.set(1);
      return;
    }
    // A value strictly between 0 and 1 means that the letter is in the air. With 0.25 of a 560 ms
    // hop done, `left` is 420 ms.
    const now = progress.get();
    const left = now > 0 && now < 1 ? (1 - now) * duration : 0;
    // A closed gate doesn't freeze the letter in mid-air: it lands in 0.6 of the time it had left.
    if (loop && !gate) {
      progress.set(withTiming(1, { duration: 0.6 * left, easing: Easing.out(Easing.quad) }));
      return;
    }
    // Only a single wave waits for `run`; a looping one starts without a trigger.
    if (!loop && run === 0) return;
    const linear = (to: number, time: number) => withTiming(to, { duration: time, easing: Easing.linear });
    // The first step takes no time and puts `progress` back to 0, since a finished hop leaves it
    // at 1.
    const hop = [linear(0, 0), linear(1, duration)];
    // The rest fills each round up to `period`, which is the same for all letters, so their gaps
    // stay the same from round to round.
    const hops = loop ? withRepeat(withSequence(...hop, linear(1, Math.max(0, period - duration))), -1) : withSequence(...hop);
    // Finishes the running hop first and takes that time off the lead: with 420 ms left and a lead
    // of 500, the letter waits 80 ms more and still starts on time.
    progress.set(withSequence(linear(1, left), withDelay(Math.max(0, lead - left), hops)));
  }, [calm, loop, gate, run, duration, lead, period, progress]);

  const hopping = useAnimatedStyle(() => {
    const { y, sx, sy, r } = jump(progress.get());
    return { transform: [{ translateY: y * height }, { rotate: `${r}deg` }, { scaleX: sx }, { scaleY: sy }] };
  });
  return <Animated.Text style={[fxText, style, styles.letter, hopping]}>{letter}</Animated.Text>;
});

/**
 * Scaling from the bottom edge keeps a squashed letter standing on its line.
 */
const styles = StyleSheet.create({
  words: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  word: { flexDirection: 'row', alignItems: 'flex-end' },
  letter: { transformOrigin: 'bottom' },
});
