import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { G } from '@/games/rooms/lobby/gameLook';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { toast } from '@/ui/layers/toastStore';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { useKeyedState } from '@/ui/useKeyedState';
import type { Guess } from './useGuessLog';

const LONGEST = 40;

interface GuessLogProps {
  guesses: readonly Guess[];
  lines: number;
}

/** Newest last, like a chat. */
export const GuessLog = ({ guesses, lines }: GuessLogProps) => (
  <View aria-live="polite" style={[styles.log, { height: lines * 19 }]}>
    {guesses.slice(-lines).map(({ id, name, text, mine }) => (
      <Text key={id} numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.line}>
        <Text style={[styles.name, mine && styles.mine]}>{mine ? 'You' : name} </Text>
        {text || 'is so close 🔥'}
      </Text>
    ))}
  </View>
);

interface GuessInputProps {
  /** The drawing that is guessed at. */
  canvas: number;
  /** When what stands there is sent as it is, in the phone's time. */
  until?: number;
  /** False when the guess didn't go out. */
  onGuess: (text: string) => boolean;
}

export function GuessInput({ canvas, until, onGuess }: GuessInputProps) {
  const [text, setText] = useKeyedState(canvas, '');
  const typed = text.trim();
  const submit = () => {
    if (!typed) return;
    if (onGuess(typed)) setText('');
    else toast.info('Reconnecting… try again in a second.', '📡');
  };
  // The text stays: a second is left to finish the word.
  useLastMoment(until, () => typed && onGuess(typed));
  return (
    <View style={styles.row}>
      <TypingInput
        aria-label="Your guess"
        placeholder="What is it?"
        placeholderTextColor="rgba(255,255,255,0.6)"
        value={text}
        onChangeText={setText}
        maxLength={LONGEST}
        autoCorrect={false}
        autoCapitalize="none"
        returnKeyType="send"
        submitBehavior="submit"
        onSubmitEditing={submit}
        style={styles.field}
      />
      <PressScale role="button" aria-label="Send guess" aria-disabled={!typed} disabled={!typed} onPress={submit} style={[styles.send, !typed && styles.off]}>
        <Icon name="send" size={22} color="#0E1A1F" />
      </PressScale>
    </View>
  );
}

const styles = StyleSheet.create({
  log: { justifyContent: 'flex-end', marginHorizontal: 14, overflow: 'hidden' },
  line: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 19, color: '#FFFFFF' },
  name: { fontFamily: F.heavy, color: G.muted },
  mine: { color: G.gold },
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 8, paddingVertical: 6 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 16,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.35)',
    backgroundColor: 'rgba(255,255,255,0.08)',
    fontFamily: F.heavy,
    fontSize: 17,
    color: '#FFFFFF',
  },
  send: { width: 54, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 16, borderBottomWidth: 4, borderColor: G.accentDark, backgroundColor: G.accent },
  off: { opacity: 0.5 },
});
