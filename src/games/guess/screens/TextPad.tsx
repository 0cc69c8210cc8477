import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { F, radius } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { isAnswer, typedAnswer } from './textAnswer';

interface TextPadProps {
  /** For estimates. */
  numeric: boolean;
  unit: string;
  /** When what stands there counts as it is, in the phone's time. */
  until: number;
  onSubmit: (text: string) => void;
}

export function TextPad({ numeric, unit, until, onSubmit }: TextPadProps) {
  const calm = useCalm();
  const [text, setText] = useState('');
  const ready = isAnswer(text, numeric);
  const submit = () => ready && onSubmit(text.trim());
  useLastMoment(until, submit);
  return (
    <Animated.View entering={(calm ? FadeIn : FadeInDown).duration(calm ? 160 : 220)} style={styles.pad}>
      <View style={styles.box}>
        <TypingInput
          aria-label={numeric ? 'Estimate' : 'Guess'}
          placeholder={numeric ? 'Your best estimate' : 'Type your guess'}
          placeholderTextColor="rgba(255,255,255,0.6)"
          value={text}
          onChangeText={(typed) => setText(typedAnswer(typed, numeric))}
          keyboardType={numeric ? 'decimal-pad' : 'default'}
          inputMode={numeric ? 'decimal' : 'text'}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="send"
          maxFontSizeMultiplier={1.15}
          onSubmitEditing={submit}
          style={styles.field}
        />
        {unit !== '' && <Text style={styles.unit}>{unit}</Text>}
      </View>
      <Button3D label="LOCK IN" size="lg" disabled={!ready} onPress={submit} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pad: { gap: 10 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 56,
    paddingHorizontal: 16,
    borderRadius: radius.md,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.45)',
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  field: { flex: 1, minWidth: 0, height: 52, fontFamily: F.heavy, fontSize: 20, color: '#FFFFFF', outlineStyle: 'solid', outlineWidth: 0 },
  unit: { fontFamily: F.heavy, fontSize: 16, color: 'rgba(255,255,255,0.78)' },
});
