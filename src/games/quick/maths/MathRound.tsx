/*
 * Shows one sum at a time with its choices and reads it aloud. useQuestionRun holds the state of
 * the run, and this component supplies the rules for sums and draws the result. A pick in
 * ChoiceGrid goes back through tell and answer, and the next question then comes down as new props
 * for slate, voice and grid.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SpeakerButton } from '@/games/shell/voice/SpeakerButton';
import { useAutoRead } from '@/games/shell/voice/useAutoRead';
import { RoundIn } from '@/motion/feedback/RoundIn';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { ChoiceGrid } from '../../minigames/ChoiceGrid';
import type { MiniRoundProps } from '../../minigames/miniRound';
import { ScorePill } from '../../minigames/ScorePill';
import { nextMathQuestion } from '../../questions/nextMathQuestion';
import { mathLevelFor, mathPoints, mathTop, spokenSum, toNextLevel } from '../questionRules';
import { quickStyles } from '../quickStyles';
import { useQuestionRun } from '../useQuestionRun';

/**
 * Kept outside the component, so useQuestionRun gets the same object on each render.
 */
const SUMS = { fresh: nextMathQuestion, levelFor: mathLevelFor, pointsFor: mathPoints };

/** Browsers cut a long line where phones shrink it, so a long sum starts smaller. */
const sumSize = (prompt: string) => Math.min(46, Math.floor(600 / (prompt.length + 4)));

/** Sums on a slate, against the clock. */
export function MathRound(props: MiniRoundProps) {
  const { difficulty, paused } = props;
  // answer is the callback that takes a pick; the right choice itself is question.answer.
  const { k, question, score, combo, right, level, tell, answer } = useQuestionRun(props, SUMS);
  // One wording for both the automatic reading and the speaker button, so a replay says the same.
  const spoken = spokenSum(question.prompt);
  // The last argument switches reading on, so nothing is read out during a pause.
  useAutoRead(spoken, 'en', !paused);
  return (
    <View style={quickStyles.round}>
      <ScorePill score={score} combo={combo} extra={`Level ${level}`} />
      <Text {...fitOne()} style={quickStyles.caps}>
        {combo >= 3 ? 'BRAIN ON TURBO 🔥' : 'BEAT THE CLOCK ⚡'}
      </Text>
      <View style={quickStyles.middle}>
        <SpeakerButton text={spoken} lang="en" tone="dark" />
        <RoundIn k={k} style={styles.slate}>
          <Text {...fitOne(0.5)} style={[styles.sum, { fontSize: sumSize(question.prompt) }]}>
            {question.prompt} = ?
          </Text>
        </RoundIn>
        <Text {...fitOne(0.7)} style={quickStyles.hint}>
          {level === mathTop(difficulty)
            ? 'Top level unlocked · keep your streak alive'
            : `${toNextLevel(right)} correct to your next level · streaks earn bonus points`}
        </Text>
      </View>
      <ChoiceGrid choices={question.choices} answer={question.answer} onTap={tell} onPick={answer} paused={paused} />
    </View>
  );
}

/**
 * The line height stays at 56 while the font size comes from sumSize, so short and long sums leave
 * the slate equally high. The 4 in sumSize stands for the " = ?" after the prompt: 16 characters
 * give 600 / 20 = 30, while up to 9 reach the limit of 46.
 */
const styles = StyleSheet.create({
  slate: {
    alignSelf: 'stretch',
    minHeight: 104,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 18,
    borderWidth: 6,
    borderBottomWidth: 10,
    borderColor: '#B9753A',
    backgroundColor: '#17382F',
  },
  sum: { fontFamily: F.display, lineHeight: 56, letterSpacing: -0.5, color: C.white },
});
