/*
 * Draws one box of the word row: the typed letter, else a hinted one, else nothing. The parent
 * owns the word, the hints and the verdict; the slot picks its colour and label from them and
 * reports its index on a press, whatever it holds.
 */
import { memo, useEffect } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { C, F } from '@/ui/tokens';

export type Verdict = 'good' | 'found' | 'bad' | null;

const VERDICTS = { good: '#7CFFB2', found: '#FFD54A', bad: '#FF5A5A' } as const;
const HINT = '#7CC8FF';

interface SlotProps {
  ch: string;
  /** A letter that a hint has told. */
  ghost: string;
  index: number;
  verdict: Verdict;
  accent: string;
  calm: boolean;
  disabled: boolean;
  onPress: (index: number) => void;
}

/** One place of the word that is being spelt. */
export const Slot = memo(function Slot({ ch, ghost, index, verdict, accent, calm, disabled, onPress }: SlotProps) {
  const scale = useSharedValue(1);
  useEffect(() => {
    // An emptied slot stays still. The same letter set again does not pop either, as ch has not
    // changed.
    if (!ch || calm) return;
    scale.set(0.55);
    scale.set(withSpring(1, { damping: 9, stiffness: 420, mass: 1 }));
  }, [ch, calm, scale]);
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // A verdict colours just the filled slots: with bad, a slot with a letter turns red, while an
  // empty one with a ghost stays hint blue.
  const edge = verdict && ch ? VERDICTS[verdict] : ch ? accent : ghost ? HINT : 'rgba(255,255,255,0.28)';
  const label = ch ? `Slot ${index + 1}, ${ch}. Tap to remove.` : ghost ? `Hint letter ${ghost}` : 'Empty slot. Tap to launch your word.';
  return (
    <Pressable role="button" aria-label={label} disabled={disabled} onPress={() => onPress(index)} style={[styles.slot, { borderColor: edge }]}>
      <Animated.View style={popping}>
        <Text allowFontScaling={false} style={[styles.letter, !ch && { color: HINT, opacity: 0.7 }]}>
          {ch || ghost}
        </Text>
      </Animated.View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  slot: { flex: 1, maxWidth: 52, height: 46, alignItems: 'center', justifyContent: 'center', borderRadius: 12, borderWidth: 2.5, backgroundColor: 'rgba(8,16,33,0.62)' },
  letter: { fontFamily: F.display, fontSize: 24, lineHeight: 30, color: C.white },
});
