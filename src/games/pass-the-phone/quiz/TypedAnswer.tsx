/*
 * Takes a typed answer, compares it with the card's answer and aliases, and reports through
 * onDone. The first miss clears the field and allows another try; a second miss or giving up ends
 * with false. It does not lock itself afterwards, so the parent has to take it off the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { cutAt } from '@/core/cutAt';
import { JuicyButton } from '@/motion/JuicyButton';
import { juice } from '@/motion/juice';
import { useShake } from '@/motion/useShake';
import { C, F } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { matchTypedAnswer } from '../../answers/matchTypedAnswer';
import type { GameCard } from '../../catalogue/spec/GameSpec';

interface TypedAnswerProps {
  card: GameCard;
  onDone: (ok: boolean, close?: boolean) => void;
  accent: string;
}

/**
 * Applied on each change, so longer pasted text is cut as well.
 */
const LONGEST = 60;

/** An answer in the team's own spelling, with a second try. */
export function TypedAnswer({ card, onDone, accent }: TypedAnswerProps) {
  const [text, setText] = useState('');
  // True after the first wrong answer; it changes the placeholder and makes the next miss final.
  const [missed, setMissed] = useState(false);
  const { style: shaking, shake } = useShake();
  const check = () => {
    const typed = text.trim();
    // The keyboard's done key can get here with blank text although the button is disabled; that
    // must not cost a try.
    if (!typed) return;
    const { ok, close } = matchTypedAnswer(typed, card.answer, card.aliases);
    // A right answer counts the same on either try, and close travels along with it.
    if (ok) return onDone(true, close);
    juice.fail();
    shake(8);
    // Reads the value from before this miss: false the first time, true the second.
    if (missed) return onDone(false);
    setMissed(true);
    setText('');
  };
  return (
    <Animated.View style={[styles.box, shaking]}>
      <TypingInput
        aria-label="Your answer"
        placeholder={missed ? 'One more try…' : 'Type your answer'}
        placeholderTextColor={C.muted}
        value={text}
        onChangeText={(typed) => setText(cutAt(typed, LONGEST))}
        autoCorrect={false}
        autoCapitalize="none"
        returnKeyType="done"
        onSubmitEditing={check}
        maxFontSizeMultiplier={1.2}
        style={[styles.field, { borderColor: accent }]}
      />
      <View style={styles.row}>
        <JuicyButton tone="white" size="md" label="Give up" accessibilityLabel="Give up and show the answer" onPress={() => onDone(false)} style={styles.less} />
        <JuicyButton tone="green" size="md" label="Check ✓" disabled={!text.trim()} onPress={check} style={styles.more} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 10 },
  field: { minHeight: 50, paddingHorizontal: 14, borderRadius: 14, borderWidth: 2, backgroundColor: C.white, fontFamily: F.heavy, fontSize: 18, color: C.ink },
  row: { flexDirection: 'row', gap: 10 },
  less: { flex: 2 },
  more: { flex: 3 },
});
