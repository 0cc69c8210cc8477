/*
 * Shows a card's options as buttons and reports the index of the tapped one. choiceState derives
 * each option's look from the pick, the right answer and the phase, and that one state drives
 * colour, mark, motion and spoken label. The pick comes back in through props; the pad keeps none
 * of its own.
 */
import { memo } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { OptionFx } from '@/motion/feedback/OptionFx';
import type { OptionState } from '@/motion/feedback/optionState';
import { juice } from '@/motion/juice';
import { fitLines } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { LiveCardType } from '../../live/liveCard';
import { GLYPHS, pad, PAD_COLORS, RIGHT, TRUE_FALSE, WRONG } from './padLook';

interface ChoicePadProps {
  t: LiveCardType;
  options: readonly string[];
  /** The own answer. */
  picked: number | null;
  /** The right one, once it is out. */
  answer: number | null;
  revealed: boolean;
  disabled: boolean;
  onPick: (index: number) => void;
}

/**
 * Until the answer is out, a pick dims the other options. Afterwards, with answer 2 and pick 0,
 * option 0 is wrong, 2 is reveal and the rest are dim; a pick of 2 would make it correct. A reveal
 * without an answer keeps the look from before.
 */
export function choiceState(index: number, { picked, answer, revealed }: Pick<ChoicePadProps, 'picked' | 'answer' | 'revealed'>): OptionState {
  if (!revealed || answer === null) return picked === null || picked === index ? 'idle' : 'dim';
  if (index === answer) return picked === index ? 'correct' : 'reveal';
  return picked === index ? 'wrong' : 'dim';
}

/** One option of a few; true and false are two large ones. */
export const ChoicePad = memo(function ChoicePad({ t, options, picked, answer, revealed, disabled, onPick }: ChoicePadProps) {
  const twoWay = t === 'tf';
  // A tall phone's spare height makes the options easier to hit.
  const taller = useWindowDimensions().height >= 800 && !revealed ? 32 : 0;
  // Two or four options fill rows of halves; three or five would leave a gap, so they take the
  // full width. The minimum heights below apply to the grid alone: 84 becomes 116 on a tall phone,
  // and 112 becomes 144 for true and false.
  const grid = twoWay || options.length === 2 || options.length === 4;
  return (
    <View style={pad.grid}>
      {options.map((option, index) => {
        const state = choiceState(index, { picked, answer, revealed });
        const right = state === 'correct' || state === 'reveal';
        const wrong = state === 'wrong';
        // The modulo keeps the index inside the palette when there are more options than colours.
        const own = twoWay ? TRUE_FALSE[index % 2]! : PAD_COLORS[index % PAD_COLORS.length]!;
        const { face, ledge } = right ? RIGHT : wrong ? WRONG : own;
        const mine = picked === index;
        // Says in words what colour and mark show, as in "Option B: Paris, your pick, wrong". The
        // glyphs themselves are hidden from screen readers.
        const spoken = `${twoWay ? '' : `Option ${String.fromCharCode(65 + index)}: `}${option}${right ? ', correct answer' : wrong ? ', your pick, wrong' : mine ? ', your pick' : ''}`;
        // The index in the key keeps two options with the same text apart. Once a pick is in, all
        // buttons are disabled, so the first tap stands.
        return (
          <OptionFx key={`${index}${option}`} state={state} radius={90} enterIndex={index} style={grid ? pad.half : pad.whole}>
            <PressScale
              feedback="none"
              disabled={disabled || revealed || picked !== null}
              accessibilityLabel={spoken}
              onPress={() => {
                juice.select();
                onPick(index);
              }}
              style={[pad.option, grid && { minHeight: (twoWay ? 112 : 84) + taller }, { backgroundColor: face, borderBottomColor: ledge }, mine && { borderColor: '#FFFFFF' }]}
            >
              {!twoWay && grid && <Text allowFontScaling={false} aria-hidden style={pad.corner}>{GLYPHS[index % GLYPHS.length]}</Text>}
              <Text {...fitLines(3, 0.75)} style={[pad.text, twoWay && { fontFamily: F.display, fontSize: 25, lineHeight: 30 }, tallScript(option, 16)]}>
                {option}
              </Text>
              {(right || wrong || mine) && (
                <Text allowFontScaling={false} aria-hidden style={pad.mark}>
                  {revealed && right ? '✓' : revealed && wrong ? '✗' : mine ? '🔒' : ''}
                </Text>
              )}
            </PressScale>
          </OptionFx>
        );
      })}
    </View>
  );
});
