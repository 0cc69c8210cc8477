/*
 * Rolls a strip of dare kinds past a three-cell window until a prompt has landed, then shows that
 * prompt as a card. The parent decides when: a null prompt means spinning, and any other one swaps
 * the window for PromptCard. One shared value moves the whole strip, and the effect starts and
 * cancels its endless loop.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { ks } from '@/games/rooms/stage/stageLook';
import { PopIn } from '@/motion/PopIn';
import { useCalm } from '@/ui/calm';
import { F, radius } from '@/ui/tokens';
import { PROMPT_KINDS, promptMeta } from '../chitGames';
import type { ReelPrompt } from '../chitState';

/**
 * Cell height, line height, window and travel all depend on this one number. If a cell had another
 * height, the loop would visibly jump.
 */
const CELL = 56;
/**
 * One copy of the list, so 5 kinds would make 280. After that distance the next copy lies exactly
 * where the first one began, and the jump back to 0 goes unseen. The further copies keep the
 * window filled at the end of the travel.
 */
const TURN = PROMPT_KINDS.length * CELL;

/** A reel of dares that spins until somebody stops it. */
export function Reel({ landed }: { landed: ReelPrompt | null }) {
  const calm = useCalm();
  const y = useSharedValue(0);
  // In calm mode the reel is drawn but stands still.
  const spins = !landed && !calm;
  useEffect(() => {
    if (!spins) return;
    y.set(0);
    y.set(withRepeat(withTiming(-TURN, { duration: 700, easing: Easing.linear }), -1));
    // The repeat count of -1 never ends by itself, so landing or unmounting has to stop it.
    return () => cancelAnimation(y);
  }, [spins, y]);
  const rolling = useAnimatedStyle(() => ({ transform: [{ translateY: y.get() }] }));
  if (landed) return <PromptCard prompt={landed} />;
  return (
    <View accessible accessibilityLabel="Slot reel spinning" style={styles.window}>
      <Animated.View style={rolling}>
        {[...PROMPT_KINDS, ...PROMPT_KINDS, ...PROMPT_KINDS].map(({ emoji, label }, i) => (
          <Text key={i} allowFontScaling={false} style={styles.cell}>
            {emoji} {label}
          </Text>
        ))}
      </Animated.View>
    </View>
  );
}

/** A chit as it lies on the table. */
export function PromptCard({ prompt }: { prompt: ReelPrompt }) {
  const { emoji, label } = promptMeta(prompt.kind);
  // The text is the replay key, so a prompt with other words counts as a new one for the pop.
  return (
    <PopIn replayKey={prompt.text}>
      <View aria-live="polite" style={styles.card}>
        <Text style={[ks.kicker, styles.kind]}>
          {emoji} {label.toUpperCase()}
        </Text>
        <Text selectable={false} style={styles.text}>
          {prompt.text}
        </Text>
      </View>
    </PopIn>
  );
}

const styles = StyleSheet.create({
  window: { height: 3 * CELL, overflow: 'hidden', borderRadius: radius.lg, borderWidth: 4, borderColor: '#FFC800', backgroundColor: '#FFF6E3' },
  cell: { height: CELL, fontFamily: F.display, fontSize: 27, lineHeight: CELL, textAlign: 'center', color: '#0E1A1F' },
  card: { gap: 8, padding: 18, borderRadius: radius.lg, borderBottomWidth: 5, borderBottomColor: '#D9C79A', backgroundColor: '#FFF6E3' },
  kind: { color: '#A3350E' },
  text: { fontFamily: F.display, fontSize: 23, lineHeight: 29, color: '#0E1A1F' },
});
