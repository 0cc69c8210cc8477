/*
 * Draws the answers of one question as lettered buttons and, once an answer is picked or time is
 * up, turns the same buttons into the verdict. The parent owns the pick: a press goes out through
 * onPick and comes back as picked, and the next render colours the list. stateOf decides how an
 * answer looks after that, and the component derives fill, mark and text colour from its result.
 * Nothing is stored here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { OptionFx } from '@/motion/feedback/OptionFx';
import type { OptionState } from '@/motion/feedback/optionState';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';

/**
 * The option texts must differ from each other, since the text serves as the React key.
 */
interface QuizOptionsProps {
  options: readonly string[];
  /** −1 when no option is right. */
  correct: number;
  picked: number | null;
  /** Time is up: the right one shows, and none can be picked. */
  locked?: boolean;
  onPick: (index: number) => void;
  accent: string;
}

/**
 * Asked only once the question is done. With correct 1 and picked 2, index 1 gives 'reveal', index
 * 2 'wrong' and the others 'dim'. With correct −1 and picked 2, index 2 gives 'idle' and the
 * others 'dim'.
 */
function stateOf(index: number, correct: number, picked: number | null): OptionState {
  if (index === correct) return picked === index ? 'correct' : 'reveal';
  if (index !== picked) return 'dim';
  return correct < 0 ? 'idle' : 'wrong';
}

/** Lettered answers, of which one is picked. */
export function QuizOptions({ options, correct, picked, locked = false, onPick, accent }: QuizOptionsProps) {
  const done = picked !== null || locked;
  return (
    <View style={styles.list}>
      {options.map((option, index) => {
        const state = done ? stateOf(index, correct, picked) : 'idle';
        const right = state === 'correct' || state === 'reveal';
        const wrong = state === 'wrong';
        // Once done, 'idle' can only mean the pick in a question without a right answer, so it is
        // filled with the accent and keeps its letter.
        const chosen = done && state === 'idle';
        // 65 is the character code of A, so index 2 becomes C.
        const letter = String.fromCharCode(65 + index);
        const fill = right ? C.greenDark : wrong ? C.redDark : chosen ? accent : undefined;
        return (
          <OptionFx key={option} state={state} radius={90}>
            <PressScale
              feedback="none"
              disabled={done}
              accessibilityLabel={`Option ${letter}: ${option}`}
              onPress={() => onPick(index)}
              style={[styles.option, { borderColor: accent }, fill !== undefined && { borderColor: fill, backgroundColor: fill }]}
            >
              <Text {...dense} style={[styles.letter, (right || wrong) && styles.onFill]}>
                {right ? '✓' : wrong ? '✗' : letter}
              </Text>
              <Text {...dense} numberOfLines={2} style={[styles.text, (right || wrong) && styles.onFill]}>
                {option}
              </Text>
            </PressScale>
          </OptionFx>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8, marginTop: 'auto' },
  option: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12, borderRadius: 14, borderWidth: 2, backgroundColor: C.white },
  letter: { width: 18, fontFamily: F.black, fontSize: 15, textAlign: 'center', color: C.muted },
  text: { flex: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: C.ink },
  onFill: { color: C.white },
});
