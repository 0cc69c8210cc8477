/*
 * Shows a row of numbers or pictures with a question mark at its end and the choices below.
 * useQuestionRun keeps the question, score, combo and level, and this component lays them out.
 * ChoiceGrid gets two callbacks: tell reports the score of an answer, and answer moves the run on
 * to the next question. Number rows can also be read aloud.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { SpeakerButton } from '@/games/shell/voice/SpeakerButton';
import { useAutoRead } from '@/games/shell/voice/useAutoRead';
import { popInAt } from '@/motion/feedback/entrances';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { ChoiceGrid } from '../../minigames/ChoiceGrid';
import type { MiniRoundProps } from '../../minigames/miniRound';
import { ScorePill } from '../../minigames/ScorePill';
import { freshPatternQuestion } from '../../questions/freshQuestion';
import { patternLevelFor } from '../questionRules';
import { quickStyles } from '../quickStyles';
import { useQuestionRun } from '../useQuestionRun';
import { PATTERN_ART } from './patternArt';

/**
 * Kept outside the component, so renders share one object. A right answer is worth its level, from
 * 1 to 5, before the combo multiplies it.
 */
const PATTERNS = { fresh: freshPatternQuestion, levelFor: patternLevelFor, pointsFor: (level: number) => level };
const GAP = 6;
/**
 * The longest row that stays on one line, the question mark included.
 */
const ONE_ROW = 6;

/** Browsers cut a long number where phones shrink it. */
const numberSize = (text: string, side: number) => Math.min(24, Math.floor((side - 10) / (0.64 * text.length)));

/** A row of tiles with one to come. */
export function PatternRound(props: MiniRoundProps) {
  const { paused } = props;
  // k goes up with each answer and is the key of the row, so the tiles mount anew and pop in again
  // even when an item repeats from the last question.
  const { k, question, score, combo, level, tell, answer } = useQuestionRun(props, PATTERNS);
  const { sequence } = question;
  // Decides between text and pictures in the row, and also whether there is a speaker button and
  // whether the choices get pictures.
  const numbers = question.kind === 'number';
  const spoken = `${sequence.join(', ')}. What comes next?`;
  // A picture row passes null, as its items are emoji and not words to be spoken.
  useAutoRead(numbers ? spoken : null, 'en', !paused);

  const calm = useCalm();
  const { width } = useWindowDimensions();
  // One more for the question mark.
  const tiles = sequence.length + 1;
  // Seven tiles are too many for one line, so they get ceil(7 / 2) = 4 columns: four above and
  // three below.
  const columns = tiles <= ONE_ROW ? tiles : Math.ceil(tiles / 2);
  // The 32 is the padding of the round, 16 on each side. On a width of 390, six columns give (390
  // - 32 - 30) / 6, rounded down to 54, while four would give 85 and are held at 62. Rounding down
  // keeps the line from growing wider than the screen and wrapping early.
  const side = Math.floor(Math.min(62, (width - 32 - (columns - 1) * GAP) / columns));
  const size = { width: side, height: side };
  return (
    <View style={quickStyles.round}>
      <ScorePill score={score} combo={combo} extra={`Level ${level}`} />
      <Text {...fitOne()} style={quickStyles.caps}>
        {combo >= 3 ? 'PATTERN VISION ACTIVATED 🔥' : 'SPOT IT. COMPLETE IT. ⚡'}
      </Text>
      <View style={quickStyles.middle}>
        {numbers && <SpeakerButton text={spoken} lang="en" tone="dark" />}
        <View key={k} style={[styles.row, { width: columns * side + (columns - 1) * GAP }]}>
          {sequence.map((item, i) => (
            // The same item comes several times.
            <Animated.View key={`${i}-${item}`} entering={popInAt(i, calm)} style={[styles.tile, size]}>
              {numbers ? (
                <Text {...fitOne(0.5, 1)} style={[styles.number, { fontSize: numberSize(item, side) }]}>
                  {item}
                </Text>
              ) : (
                <Image
                  source={PATTERN_ART[item]?.source}
                  accessibilityLabel={PATTERN_ART[item]?.name}
                  contentFit="contain"
                  transition={0}
                  style={{ width: side * 0.72, height: side * 0.72 }}
                />
              )}
            </Animated.View>
          ))}
          <View style={[styles.tile, styles.next, size]}>
            <Text {...fitOne(0.5, 1)} style={styles.number}>
              ?
            </Text>
          </View>
        </View>
        <Text {...fitOne(0.7)} style={quickStyles.hint}>
          Follow the rhythm. Which tile belongs next?
        </Text>
      </View>
      <ChoiceGrid choices={question.choices} answer={question.answer} onTap={tell} onPick={answer} pictures={numbers ? undefined : PATTERN_ART} paused={paused} />
    </View>
  );
}

/**
 * The question mark keeps the font size of 24 set here, while numbers replace it by numberSize.
 * Four digits on a tile of 54 get 44 / 2.56, rounded down to 17.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderRadius: 14,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: '#D9B98A',
    backgroundColor: '#FFF1DF',
  },
  next: { borderColor: '#C98500', backgroundColor: C.yellow },
  number: { fontFamily: F.display, fontSize: 24, color: C.ink },
});
