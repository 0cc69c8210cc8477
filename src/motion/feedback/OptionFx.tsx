/*
 * Wraps an answer option and plays the movement that belongs to its state. A change of state
 * writes animations into four shared values, which one animated style turns into opacity and
 * transform; a correct answer also counts up the trigger of a burst. With a place in the list, an
 * outer view adds an entrance around all this.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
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
import { useTrigger } from '../useTrigger';
import { BURST_COLORS, Burst } from './Burst';
import { popInAt } from './entrances';
import type { OptionState } from './optionState';
import { answerSpring } from '../springs';
import { steps } from './steps';

interface OptionFxProps {
  state: OptionState;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  burstColors?: readonly string[];
  radius?: number;
  /** Its place among the options, when they are to come in one after another. */
  enterIndex?: number;
}

/**
 * Used with amplitude 1, so these are the offsets themselves. Six steps of 42 ms make 252 ms, and
 * the closing 0 puts the option back in its place.
 */
const SHAKE = [-9, 8, -6, 4, -2, 0];
const dimming = { duration: 180, ...knowsCalm };

/**
 * Ends in a spring to 1, so the scale comes to rest at its normal size whatever the two values
 * before it were.
 */
const hop = (squashed: number, stretched: number) =>
  withSequence(
    withTiming(squashed, { duration: 70 }),
    withTiming(stretched, { duration: 90 }),
    withSpring(1, answerSpring.jelly),
  );
/**
 * The wait of 220 ms lets the reaction of the picked option be seen first.
 */
const nod = () => withDelay(220, withSequence(withTiming(1.04, { duration: 120 }), withSpring(1, answerSpring.settle)));

/** An answer option that hops when it was right, shakes when it was wrong and steps back when it wasn't asked. */
export function OptionFx({ state, children, style, burstColors = BURST_COLORS, radius = 80, enterIndex }: OptionFxProps) {
  const calm = useCalm();
  const [bursts, setBursts] = useState(0);
  const scaleX = useSharedValue(1);
  const scaleY = useSharedValue(1);
  const shift = useSharedValue(0);
  const opacity = useSharedValue(1);

  const scale = (x: number, y: number) => {
    scaleX.set(x);
    scaleY.set(y);
  };
  useTrigger(state, () => {
    // Runs in calm mode too, as dimming tells the state without movement. Every state but dim
    // brings the opacity back to 1.
    opacity.set(withTiming(state === 'dim' ? 0.45 : 1, dimming));
    // Counted before calm mode returns, so Burst gets its trigger there as well.
    if (state === 'correct') setBursts((old) => old + 1);
    if (calm) return;
    // Wide and low first (1.05 by 0.92), then narrower and tall (1.02 by 1.1).
    if (state === 'correct') scale(hop(1.05, 1.02), hop(0.92, 1.1));
    if (state === 'wrong') shift.set(steps(SHAKE, 1, 42));
    if (state === 'reveal') scale(nod(), nod());
    if (state === 'dim') scale(withTiming(0.98, { duration: 180 }), withTiming(0.98, { duration: 180 }));
    // A new question: dim leaves the scale at 0.98, so it has to be brought back, and writing 0
    // ends a shake that is still running.
    if (state === 'idle') {
      scale(withTiming(1, { duration: 150 }), withTiming(1, { duration: 150 }));
      shift.set(0);
    }
  });

  const moving = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: shift.get() }, { scaleX: scaleX.get() }, { scaleY: scaleY.get() }],
  }));
  // Lifts the option above its siblings, so that the burst isn't covered by them.
  const raised = state === 'correct' && styles.raised;
  // An entrance and the answer movement both set opacity and transform, so each gets a view of its
  // own. The caller's style then goes to the outer one, and only once.
  const standsStill = enterIndex === undefined;
  const option = (
    <Animated.View style={[standsStill && style, raised, moving]}>
      {children}
      <Burst trigger={bursts} colors={burstColors} radius={radius} count={14} />
    </Animated.View>
  );
  if (standsStill) return option;
  return (
    <Animated.View entering={popInAt(enterIndex, calm)} style={[style, raised]}>
      {option}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ raised: { zIndex: 2 } });
