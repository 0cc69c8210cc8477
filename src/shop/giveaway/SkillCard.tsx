/*
 * Asks a giveaway's skill question, sends the answer and shows how it went. The answer comes from
 * a choice when there are options, otherwise from a text box. send() stores the reply in outcome,
 * and body() reads that to show the form, the success line or the closing message. The card runs
 * on its own copy of the question and the replies, so records refreshed after an answer don't
 * change it while it stays mounted.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import type { ProductDrop } from '@/core/records/productDrop';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { InputBox } from '@/ui/InputBox';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, minTouch, radius, typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { GiveawayApi, refreshGiveaways } from './GiveawayApi';

interface SkillCardProps {
  giveawayId: string;
  skill: NonNullable<ProductDrop['skill']>;
  /** On a dark page. */
  dark?: boolean;
  /**
   * Called after each reply, right or wrong, but not when sending fails.
   */
  onAnswered?: (correct: boolean) => void;
}

const tries = (n: number): string => `${n} ${n === 1 ? 'try' : 'tries'}`;

/** The question that makes bought entries count. */
export function SkillCard({ giveawayId, skill, dark = false, onAnswered }: SkillCardProps) {
  const styles = useStyles();
  const { success, warning } = useColors();
  const calm = useCalm();
  // As it stood at first: the record moves on with each answer.
  const [{ question, options, required, answered, correct, attemptsLeft }] = useState(skill);
  const [chosen, setChosen] = useState<string | null>(null);
  const [typed, setTyped] = useState('');
  const { busy, alone } = useAlone();
  // Null means no answer has been given yet. A question answered before starts with its standing:
  // answered, not correct and 2 tries left opens at 'Not quite. 2 tries left.'
  const [outcome, setOutcome] = useState(answered || correct ? { correct, attemptsLeft } : null);
  // Typed text is trimmed, so blanks alone count as no answer and keep the button disabled.
  const answer = options.length > 0 ? (chosen ?? '') : typed.trim();
  // A right answer ends it however many tries remain; a wrong one ends it at 0 or below.
  const finished = outcome !== null && (outcome.correct || outcome.attemptsLeft <= 0);

  const send = async () => {
    // The keyboard's done key also sends, and the button's disabled state doesn't cover that way
    // in.
    if (!answer) return;
    try {
      const result = await GiveawayApi.answerSkill(giveawayId, answer);
      // The reply is stored before the refresh and the callback, so the card already has its new
      // state when others hear of it.
      setOutcome(result);
      if (result.correct) {
        haptic.success();
        sfx.play('coin');
      } else {
        haptic.error();
        sfx.play('wrong');
        // The user has to choose afresh after a wrong option. Typed text is kept, so it can be
        // corrected.
        setChosen(null);
      }
      refreshGiveaways();
      onAnswered?.(result.correct);
    } catch (error) {
      // A failed send leaves outcome and the answer as they were, so the same answer can be sent
      // again.
      haptic.error();
      toast.err(failureText(error, 'Could not send your answer'));
    }
  };

  // Off a dark page this is false, which React Native skips in a style list.
  const ink = dark && styles.light;
  // The right answer must be tested before finished, which is true for it as well; otherwise a
  // correct answer would get the message for no tries left.
  const body = () => {
    if (outcome?.correct) {
      return (
        <View style={styles.done}>
          <Icon name="check-circle" size={20} color={dark ? '#8EE35A' : success} />
          <Text style={[styles.line, ink]}>Correct! Your entries are confirmed for the draw.</Text>
        </View>
      );
    }
    if (finished) {
      return (
        <Text style={[styles.line, { color: dark ? '#FFC800' : warning }]}>
          That wasn&apos;t right and there are no tries left, so these entries won&apos;t be in the draw. Contact support if you think this is a mistake.
        </Text>
      );
    }
    // The 'Not quite' line appears here for a wrong answer with tries remaining, as the other
    // outcomes have returned above.
    return (
      <>
        {options.length > 0 ? (
          <View role="radiogroup" style={styles.options}>
            {options.map((option) => {
              const on = option === chosen;
              return (
                <PressScale key={option} role="radio" aria-checked={on} feedback="tick" onPress={() => setChosen(option)} style={[styles.option, dark && styles.darkOption, on && (dark ? styles.darkOn : styles.on)]}>
                  <Text style={[styles.optionText, ink, on && (dark ? styles.inkOn : styles.inverse)]}>{option}</Text>
                </PressScale>
              );
            })}
          </View>
        ) : (
          <InputBox aria-label="Your answer" placeholder="Your answer" value={typed} onChangeText={setTyped} maxLength={80} returnKeyType="done" onSubmitEditing={() => void alone(send)} />
        )}
        {outcome && (
          <Animated.Text entering={FadeIn} style={[styles.line, ink]}>
            Not quite. {tries(outcome.attemptsLeft)} left.
          </Animated.Text>
        )}
        <Button3D label="CONFIRM ANSWER" disabled={!answer} loading={busy} onPress={() => void alone(send)} />
        <Text style={[styles.fine, dark && styles.quiet]}>{required ? `Required for purchase entries to count. ${tries(attemptsLeft)} in total.` : 'Answer in the app.'}</Text>
      </>
    );
  };
  // With calm set, the card fades in instead of springing down.
  return (
    <Animated.View aria-live="polite" entering={calm ? FadeIn : FadeInDown.springify().damping(18).mass(1).stiffness(100)} style={[styles.card, dark && styles.dark]}>
      <Text style={[styles.kicker, dark && styles.gold]}>{required ? 'ANSWER TO CONFIRM YOUR ENTRY' : 'SKILL QUESTION'}</Text>
      <Text style={[styles.question, ink]}>{question}</Text>
      {body()}
    </Animated.View>
  );
}

/**
 * The filled option styles go in pairs with their text: on with inverse, darkOn with inkOn.
 * Changing one of a pair alone can make the chosen option unreadable.
 */
const useStyles = makeStyles((c) => ({
  card: { alignSelf: 'stretch', gap: 12, padding: 16, borderRadius: radius.lg, backgroundColor: c.surface },
  dark: { borderWidth: 1.5, borderColor: 'rgba(255,200,0,0.55)', backgroundColor: 'rgba(255,255,255,0.08)' },
  kicker: { ...typo.overline, color: c.textMuted },
  gold: { color: '#FFC800' },
  question: { ...typo.title3, color: c.text },
  light: { color: C.white },
  options: { gap: 8 },
  option: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8, borderRadius: radius.md, borderWidth: 1.5, borderColor: c.border },
  darkOption: { borderColor: 'rgba(255,255,255,0.3)' },
  on: { borderColor: c.text, backgroundColor: c.text },
  darkOn: { borderColor: C.white, backgroundColor: C.white },
  optionText: { fontFamily: F.heavy, fontSize: 15.5, lineHeight: 21, color: c.text },
  inverse: { color: c.textInverse },
  inkOn: { color: C.ink },
  done: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { flexShrink: 1, fontFamily: F.bold, fontSize: 14.5, lineHeight: 20, color: c.text },
  fine: { ...typo.caption, textAlign: 'center', color: c.textMuted },
  quiet: { color: 'rgba(255,255,255,0.72)' },
}));
