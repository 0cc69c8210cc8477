/*
 * Shows a card's options and colours them once the outcome is known. Two options become tiles side
 * by side, another number becomes a lettered list. For each option the look is worked out anew
 * from picked, outcome and hidden, and a press hands the option's index to onPick; nothing is
 * remembered here. Removed options keep their place, so letters and indexes stay those of the
 * card.
 */
import { StyleSheet, Text, View } from 'react-native';
import { OptionFx } from '@/motion/feedback/OptionFx';
import type { OptionState } from '@/motion/feedback/optionState';
import { dense, fitLines } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';
import type { GameCard } from '../../catalogue/spec/GameSpec';
import type { CardOutcome } from './CardOutcome';

interface RichOptionsProps {
  card: GameCard;
  picked: number | null;
  outcome: CardOutcome | null;
  /** Taken away by a fifty-fifty. */
  hidden: readonly number[];
  onPick: (index: number) => void;
  accent: string;
}

/**
 * With correct 2 and picked 0, option 0 is wrong, option 2 is reveal and the rest are dim. If
 * nothing was picked, the right one is still revealed and the others dim.
 */
function stateOf(index: number, correct: number, picked: number | null, outcome: CardOutcome | null): OptionState {
  if (!outcome) return 'idle';
  if (index === correct) return picked === index ? 'correct' : 'reveal';
  return picked === index ? 'wrong' : 'dim';
}

/** Two tiles side by side, or a list with letters. */
export function RichOptions({ card, picked, outcome, hidden, onPick, accent }: RichOptionsProps) {
  // The fallback of -1 matches no index, so a card without a correct option never marks one as
  // right.
  const { options = [], correct = -1, format } = card;
  const pair = options.length === 2;
  return (
    <View style={pair ? styles.pair : styles.list}>
      {options.map((option, index) => {
        // Code 65 is A, so index 2 gives C. With index 1 removed the list reads A, C, D.
        const letter = String.fromCharCode(65 + index);
        const shape = pair ? styles.tile : styles.row;
        // Checked before the state, so a removed option stays a plain, unpressable box even after
        // the outcome.
        if (hidden.includes(index)) {
          return (
            <View key={option} accessible accessibilityLabel={`Option ${letter} removed by 50-50`} style={[shape, styles.gone]}>
              <Text allowFontScaling={false}>✂️</Text>
            </View>
          );
        }
        const state = stateOf(index, correct, picked, outcome);
        const right = state === 'correct' || state === 'reveal';
        const marked = right || state === 'wrong';
        // The marks go by position, not by wording: the true option has to come first in the card.
        const lead = format === 'true_false' ? (index === 0 ? '✅ ' : '❌ ') : '';
        // Presses stop when outcome arrives, not when picked changes. The option text is the key,
        // so texts within a card must differ.
        return (
          <OptionFx key={option} state={state} radius={pair ? 120 : 90} enterIndex={index} style={pair && styles.half}>
            <PressScale
              feedback="none"
              disabled={!!outcome}
              accessibilityLabel={`Option ${letter}: ${option}`}
              onPress={() => onPick(index)}
              style={[shape, { borderColor: accent }, right && styles.right, state === 'wrong' && styles.wrong]}
            >
              {!pair && (
                <Text {...dense} style={[styles.letter, marked && styles.onFill]}>
                  {letter}
                </Text>
              )}
              <Text {...(pair ? fitLines(3, 0.7) : { ...dense, numberOfLines: 2 })} style={[pair ? styles.big : styles.text, marked && styles.onFill, tallScript(option, pair ? 19 : 15)]}>
                {lead + option}
              </Text>
              {marked && <Text style={styles.mark}>{right ? '✓' : '✗'}</Text>}
            </PressScale>
          </OptionFx>
        );
      })}
    </View>
  );
}

/**
 * A removed tile has no OptionFx wrapper and so no half style; its zero flexBasis with the tile's
 * flexGrow gives it the same width as its neighbour.
 */
const styles = StyleSheet.create({
  list: { gap: 7 },
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  row: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12, borderRadius: 14, borderWidth: 2, backgroundColor: C.white },
  tile: { flexGrow: 1, minHeight: 110, alignItems: 'center', justifyContent: 'center', gap: 4, paddingHorizontal: 10, borderRadius: 18, borderWidth: 2, borderBottomWidth: 5, backgroundColor: C.white },
  gone: { flexBasis: 0, justifyContent: 'center', borderStyle: 'dashed', borderColor: C.hare, backgroundColor: 'transparent', opacity: 0.5 },
  right: { borderColor: '#123D02', backgroundColor: C.greenDark },
  wrong: { borderColor: '#5E090D', backgroundColor: C.redDark },
  letter: { width: 18, fontFamily: F.black, fontSize: 15, textAlign: 'center', color: C.muted },
  text: { flex: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: C.ink },
  big: { fontFamily: F.display, fontSize: 19, lineHeight: 24, textAlign: 'center', color: C.ink },
  mark: { fontFamily: F.black, fontSize: 16, color: C.white },
  onFill: { color: C.white },
});
