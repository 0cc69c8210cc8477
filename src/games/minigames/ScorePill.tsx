/*
 * Draws the score of a quick game and reacts when it changes: a rise makes the pill swell and
 * sends the gained points flying, and a combo from three up gets a pill of its own. Rises are
 * found while drawing, by comparing the score with the one seen last. Their count then drives both
 * the swelling and the flying text.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { ComboPraise } from '@/motion/feedback/ComboPraise';
import { FlyText } from '@/motion/feedback/FlyText';
import { useSquashPop } from '@/motion/feedback/useSquashPop';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { comboMultiplier } from './miniScore';

interface ScorePillProps {
  score: number;
  /** What the game counts besides. */
  extra?: string;
  combo?: number;
}

const settling = { mass: 1, damping: 12, stiffness: 260 };

/** The score at the top of a quick game, with the combo and its praise. */
export function ScorePill({ score, extra, combo = 0 }: ScorePillProps) {
  const calm = useCalm();
  const [{ last, k, d }, setRise] = useState({ last: score, k: 0, d: 0 });
  // Setting state here makes React draw again at once, and it settles because `last` then equals
  // the score. From 10 to 14, `k` goes up by one and `d` becomes 4. A fall to 13 moves only
  // `last`, so nothing is animated and the next rise is measured from 13.
  if (score !== last) setRise(score > last ? { last: score, k: k + 1, d: score - last } : { last: score, k, d });

  const scale = useSharedValue(1);
  useEffect(() => {
    // `k` is 0 until the first rise, so a pill that appears with points already on it stays still.
    if (k > 0 && !calm) scale.set(withSequence(withTiming(1.18, { duration: 90 }), withSpring(1, settling)));
  }, [k, calm, scale]);
  const growing = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const popping = useSquashPop(combo, 1.2);
  // Used by the combo pill alone: exactly 3 turns it red, other values leave it orange, and the
  // suffix needs more than 1.
  const times = comboMultiplier(combo);
  return (
    <View style={styles.row}>
      <Animated.View style={[styles.pill, styles.score, growing]}>
        <Text {...dense} style={[styles.text, styles.dark]}>
          Score {score}
        </Text>
        <FlyText trigger={k} text={`+${d}`} size={22} rise={46} />
      </Animated.View>
      {combo >= 3 && (
        <Animated.View accessible accessibilityLabel={`${combo} in a row`} style={[styles.pill, { backgroundColor: times === 3 ? C.red : C.orange }, popping]}>
          <Text {...dense} style={[styles.text, styles.dark]}>
            🔥 {combo}
            {times > 1 && ` · x${times}`}
          </Text>
        </Animated.View>
      )}
      {extra !== undefined && (
        <View style={[styles.pill, styles.faint]}>
          <Text {...dense} style={styles.text}>
            {extra}
          </Text>
        </View>
      )}
      <ComboPraise combo={combo} from={3} style={styles.banner} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 36, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, zIndex: 4 },
  pill: { minHeight: 34, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 17 },
  score: { backgroundColor: C.yellow },
  faint: { backgroundColor: 'rgba(255,255,255,0.14)' },
  text: { fontFamily: F.black, fontSize: 15, color: C.white, fontVariant: ['tabular-nums'] },
  dark: { color: C.ink },
  banner: { top: 44 },
});
