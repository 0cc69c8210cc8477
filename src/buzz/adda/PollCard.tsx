/*
 * Shows a poll with its countdown, its options and its vote count. Before a vote the options are
 * buttons without numbers; once the reader has voted or the poll has closed, they turn into
 * disabled rows with bars and percentages. All of that is read from the poll itself, so a press
 * only calls `onVote`, and the card changes when the parent passes an updated poll. A prediction
 * also gets its own icon and colour, and a word on how the reader did.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { dense, fitLines } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, makeThemed, useColors } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { ORANGE } from '../board/boardColors';
import { kCount } from '../board/kCount';
import { buzzWarm } from '../buzzWarm';
import { mixHex } from '../styles/buzzColors';
import type { AddaLabels } from './addaLabels';
import { type AddaPoll, type AddaPollOption, pollCountdown } from './addaPoll';
import { PollBar } from './PollBar';

interface PollCardProps {
  p: AddaPoll;
  labels: AddaLabels;
  /**
   * Receives the option's `index` field, not its place in the list, and that is also what
   * `my_vote` and `correct_index` are compared with.
   */
  onVote: (p: AddaPoll, option: number) => void;
}

/**
 * Follows the vote count on the same line, hence the leading spaces and dot. The strict
 * comparisons keep an undecided result apart from a wrong one: anything but true or false falls
 * through to the last line, which speaks only for a prediction that is still open.
 */
function outcome({ my_correct, kind, closed }: AddaPoll, labels: AddaLabels): string {
  if (my_correct === true) return `  ·  ${labels.predictionCorrect} +XP`;
  if (my_correct === false) return `  ·  ${labels.predictionWrong}`;
  return kind === 'prediction' && !closed ? '  ·  Free to play. Call it right for XP' : '';
}

/** A question to the crowd of a page. Its answers show their shares once one has voted. */
export const PollCard = memo(function PollCard({ p, labels, onVote }: PollCardProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { predictionInk } = useTones();
  const { kind, template, question, options, total, seconds_left } = p;
  const predicts = kind === 'prediction';
  // A prediction wins over a template: a poll that is both shows 'PREDICT · XP'. The poll's id is
  // part of each option's key, so if the card is given another poll its options mount afresh and
  // their bars don't slide over from the old shares.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <BuzzIcon name={predicts ? 'star' : 'sparkle'} size={16} color={predicts ? predictionInk : ORANGE} />
        <Text {...dense} style={[styles.kicker, predicts && { color: predictionInk }]}>
          {predicts ? 'PREDICT · XP' : template ? 'EVENING DROP' : 'POLL'}
        </Text>
        <BuzzIcon name="clock" size={14} color={textMuted} />
        <Text {...dense} style={styles.time}>
          {pollCountdown(seconds_left)}
        </Text>
      </View>
      <Text maxFontSizeMultiplier={1.35} style={styles.question}>
        {question}
      </Text>
      {options.map((option) => (
        <Option key={`${p.id} ${option.index}`} p={p} option={option} onVote={onVote} />
      ))}
      <Text {...dense} style={styles.foot}>
        {kCount(total)} {total === 1 ? 'vote' : 'votes'}
        {outcome(p, labels)}
      </Text>
    </View>
  );
});

function Option({ p, option: { index, label, pct }, onVote }: Pick<PollCardProps, 'p' | 'onVote'> & { option: AddaPollOption }) {
  const styles = useStyles();
  const { success } = useColors();
  const tones = useTones();
  // Also what disables the option, so a vote can't be changed from this card. Votes are compared
  // with null because 0 is a valid option index.
  const shown = p.my_vote !== null || p.closed;
  // Both can hold for one option, and `right` doesn't depend on the reader having picked it.
  const [mine, right] = [p.my_vote === index, p.correct_index === index];
  // Used only once the results are shown; before that the label is just 'Vote' and the option, so
  // the share isn't given away to a screen reader.
  const spoken = `${label}, ${pct} percent${mine ? ', your pick' : ''}${right ? ', correct' : ''}`;
  // The correct option takes the right tone even if it is also the reader's pick, which then shows
  // by its orange border alone. A wrong pick has both the border and its own tone. The bar comes
  // first among the children so that the words are painted over it.
  return (
    <PressScale
      aria-label={shown ? spoken : `Vote ${label}`}
      aria-selected={mine}
      aria-disabled={shown}
      disabled={shown}
      feedback="tick"
      onPress={() => onVote(p, index)}
      style={[styles.option, mine && styles.picked]}
    >
      {shown && <PollBar pct={pct} tone={right ? tones.right : mine ? tones.mine : tones.idle} />}
      <Text {...fitLines(2, 0.85, 1.3)} style={styles.label}>
        {label}
      </Text>
      {right && <BuzzIcon name="crown" size={18} color={success} />}
      {shown && (
        <Text {...dense} style={styles.pct}>
          {pct}%
        </Text>
      )}
    </PressScale>
  );
}

/** The bars lie behind words, so they are tints of their colours. */
const useTones = makeThemed((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  // Mixes towards the card's surface colour, so the same strength of 0.32 suits the light and the
  // dark scheme. Only the idle tone in the light scheme is used unmixed.
  const tint = (colour: string) => mixHex(c.surface, colour, 0.32);
  return {
    right: tint(c.green),
    mine: tint(ORANGE),
    idle: scheme === 'light' ? warm.pollIdle : tint(warm.pollIdle),
    predictionInk: c.onPurpleSoft,
  };
});

/**
 * `overflow: 'hidden'` on the option clips the bar to the rounded corners, and also where its
 * spring runs past 100 percent. The border keeps its width when picked, so a vote doesn't shift
 * the text, and tabular figures give the percentages digits of equal width.
 */
const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    card: { gap: 10, marginHorizontal: 16, marginBottom: 12, padding: 16, borderRadius: radius.lg, backgroundColor: scheme === 'light' ? warm.creamBg : c.surface },
    head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    kicker: { ...typo.overline, flex: 1, color: warm.hotInk },
    time: { ...typo.caption, color: c.textMuted },
    question: { fontFamily: F.display, fontSize: 20, lineHeight: 26, letterSpacing: -0.3, color: c.text },
    option: {
      minHeight: minTouch,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 14,
      paddingVertical: 10,
      overflow: 'hidden',
      borderRadius: radius.md,
      borderWidth: 1.5,
      borderColor: warm.optLine,
      backgroundColor: c.surface,
    },
    picked: { borderColor: ORANGE },
    label: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
    pct: { fontFamily: F.black, fontSize: 15, fontVariant: ['tabular-nums'], color: c.text },
    foot: { ...typo.caption, color: c.textMuted },
  };
});
