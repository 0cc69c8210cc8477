/*
 * Takes a typed answer and afterwards shows it, with the verdict and the right text once the card
 * is revealed. What is typed is kept under cardKey, and the Send button, the keyboard's send key
 * and useLastMoment go through the same submit, which passes on only trimmed, non-empty text. When
 * mine is set or the card is revealed, the input gives way to the result boxes.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { cutAt } from '@/core/cutAt';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { useKeyedState } from '@/ui/useKeyedState';
import { LIVE_TEXT_MAX } from '../../live/judgeLive';
import { RIGHT, WRONG } from './padLook';

interface TextPadProps {
  /**
   * Null means not answered; an empty string would already close the input.
   */
  mine: string | null;
  answerText: string | null;
  /**
   * Null leaves the answer unjudged, without colour or mark, even after the reveal.
   */
  right: boolean | null;
  revealed: boolean;
  disabled: boolean;
  cardKey: string;
  /** When what stands there counts as it is, in the phone's time. */
  until: number;
  onSubmit: (text: string) => void;
}

/** An answer in one's own spelling. */
export const TextPad = memo(function TextPad({ mine, answerText, right, revealed, disabled, cardKey, until, onSubmit }: TextPadProps) {
  const [text, setText] = useKeyedState(cardKey, '');
  // Spaces alone count as nothing: '  ' becomes '' and Send stays off, while ' Paris ' goes out as
  // 'Paris'.
  const typed = text.trim();
  const open = mine === null && !revealed;
  const ready = open && !disabled && typed !== '';
  // Checks ready by itself, because the keyboard and the deadline don't pass through the disabled
  // state of the Send button.
  const submit = () => ready && onSubmit(typed);
  // Stands above the early return, as hooks must run in the same order in each render.
  useLastMoment(until, submit);
  if (!open) {
    // False is a verdict too, so right is compared with null instead of being tested for truth.
    const judged = revealed && right !== null;
    return (
      <View style={styles.list}>
        <View style={[styles.box, judged && { backgroundColor: right ? RIGHT.face : WRONG.face }]}>
          <Text {...dense} style={styles.label}>
            YOUR ANSWER
          </Text>
          <Text {...dense} numberOfLines={2} style={styles.words}>
            {(mine ?? '—') + (judged ? (right ? '  ✓' : '  ✗') : '')}
          </Text>
        </View>
        {revealed && answerText && (
          <Animated.View entering={FadeIn.duration(220)} style={[styles.box, { backgroundColor: RIGHT.face }]}>
            <Text {...dense} style={styles.label}>
              ANSWER
            </Text>
            <Text {...dense} numberOfLines={2} style={styles.words}>
              {answerText}
            </Text>
          </Animated.View>
        )}
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <TypingInput
        aria-label="Your answer"
        placeholder="Type your answer"
        placeholderTextColor="rgba(255,255,255,0.62)"
        value={text}
        onChangeText={(next) => setText(cutAt(next, LIVE_TEXT_MAX))}
        maxLength={LIVE_TEXT_MAX}
        autoCorrect={false}
        readOnly={disabled}
        returnKeyType="send"
        onSubmitEditing={submit}
        maxFontSizeMultiplier={1.2}
        style={styles.field}
      />
      <Button3D label="Send" disabled={!ready} onPress={submit} style={styles.send} />
    </View>
  );
});

const styles = StyleSheet.create({
  list: { gap: 8 },
  box: { gap: 2, paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.md, backgroundColor: '#24343C' },
  label: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: 'rgba(255,255,255,0.88)' },
  words: { fontFamily: F.display, fontSize: 20, lineHeight: 25, color: C.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  field: { flex: 1, minWidth: 0, height: 54, paddingHorizontal: 14, borderRadius: radius.md, borderWidth: 2, borderColor: 'rgba(255,255,255,0.4)', backgroundColor: 'rgba(255,255,255,0.08)', fontFamily: F.heavy, fontSize: 18, color: C.white },
  send: { width: 92 },
});
