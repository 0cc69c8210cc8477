/*
 * Plays a daily quiz one question at a time: pick an answer, see it marked with its explanation,
 * go on. What must survive a restart sits in one state of question index, picks and hints, and
 * keep is the path by which a change reaches both the screen and the saved copy. Marks, ruled out
 * answers and styles are worked out from that state at render. choose records a pick, next moves
 * on or completes the game, and the timer after a right answer calls the same next as the button.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { isRecord } from '@/core/records/readers';
import { juice } from '@/motion/juice';
import { ParticleBurst } from '@/motion/particles/ParticleBurst';
import { useShake } from '@/motion/useShake';
import { Image } from '@/platform/image';
import { fitLines } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { gameTitle } from '../../catalogue/gameTitle';
import { StageArt } from '../../play/art/StageArt';
import { BoardButton } from '../../puzzles/frame/BoardButton';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import type { Question } from '../../questions/BankQuestion';
import type { DailyShellApi } from '../frame/DailyShell';
import { HintButton } from '../../puzzles/frame/HintButton';
import { ProgressDots } from '../../puzzles/frame/ProgressDots';
import { quizResult } from './dailyQuestions';

interface QuizState {
  idx: number;
  /**
   * One entry for each question, null until it is answered.
   */
  picks: readonly (string | null)[];
  /** Questions whose hint was taken. */
  hints: readonly number[];
}

/**
 * Saved state counts if its index exists, there is a pick entry for each question and each pick
 * made is among that question's options. Otherwise, as when the questions have changed since, the
 * game starts over.
 */
function restored(saved: unknown, questions: readonly Question[]): QuizState {
  const fresh = { idx: 0, picks: questions.map(() => null), hints: [] };
  if (!isRecord(saved) || !Array.isArray(saved.picks) || !Array.isArray(saved.hints) || !questions[saved.idx as number]) return fresh;
  const fits = saved.picks.length === questions.length && saved.picks.every((pick, i) => pick === null || questions[i]!.options.includes(pick as string));
  return fits ? (saved as unknown as QuizState) : fresh;
}

const RIGHT_MS = 1100;
/**
 * Options of up to this many characters are laid out as a grid of keys; a single longer one turns
 * the question back into a list.
 */
const KEY_LETTERS = 6;

export function QuizBoard({ game, questions, api }: { game: string; questions: readonly Question[]; api: DailyShellApi }) {
  const { accent, saved, persist, complete } = api;
  const roomy = useWindowDimensions().height >= 720;
  // Reads saved once, at the first render; from then on this state leads and persist follows.
  const [state, setState] = useState(() => restored(saved, questions));
  const { idx, picks, hints } = state;
  // Needs at least one question, since even a fresh state points at index 0.
  const { prompt, options, answer, explanation, emoji, posterUrl } = questions[idx]!;
  // The address of the poster that failed to load. Held as an address rather than a flag, so the
  // next question's poster still gets its try.
  const [lost, setLost] = useState<string>();
  const [hits, setHits] = useState(0);
  const shaking = useShake();
  const poster = posterUrl !== lost && posterUrl;
  const pick = picks[idx] ?? null;
  const right = pick === answer;
  // null is open, true right, false wrong; the dots turn these into colours.
  const marks = picks.map((each, i) => (each === null ? null : each === questions[i]!.answer));
  // Short answers are keys, not lines of text.
  const short = options.every((option) => option.length <= KEY_LETTERS);
  // Two stay, so that a hint never answers.
  const ruledOut = hints.includes(idx) ? options.filter((option) => option !== answer).slice(0, Math.max(0, options.length - 2)) : [];

  // A double tap must not reach what has taken its button's place.
  const pointerEvents = useArrivalTouch(`${idx} ${pick}`, DOUBLE_TAP_MS);

  const resultOf = (all: QuizState['picks']) => quizResult(gameTitle(game), all.map((each, i) => each === questions[i]!.answer));
  const keep = (next: QuizState) => {
    setState(next);
    // Passes false until the last pick is made, then the finished result. It is handed over with
    // that pick, before anyone presses the button for the score.
    persist(next, !next.picks.includes(null) && resultOf(next.picks));
  };
  const choose = (option: string) => {
    // The first pick stands, and an answer the hint took away can't be picked.
    if (pick !== null || ruledOut.includes(option)) return;
    if (option === answer) {
      juice.success();
      setHits(hits + 1);
    } else {
      haptic.tick();
      sfx.play('wrong', 0.45);
      shaking.shake(6);
    }
    keep({ ...state, picks: picks.with(idx, option) });
  };
  /** Counts once for each question, whoever asks first: the clock or the button. */
  const next = (from: number) => {
    // from is the question the caller meant. If the button has moved on from question 2 to 3, a
    // late call for 2 finds idx 3 and does nothing.
    if (from !== idx || pick === null) return;
    if (idx + 1 < questions.length) keep({ ...state, idx: idx + 1 });
    else complete(resultOf(picks));
  };
  // Lets the timer run next with the state of the latest render, without making next a dependency
  // that would restart the clock on each render.
  const onward = useEffectEvent(next);
  useEffect(() => {
    // Whoever was wrong reads why, for as long as they like.
    if (!right) return;
    // Also starts after a restart, when the saved question was already answered right. On the last
    // question it completes the game.
    const timer = setTimeout(() => onward(idx), RIGHT_MS);
    return () => clearTimeout(timer);
  }, [right, idx]);

  return (
    <View style={[boardStyles.fill, { pointerEvents }]}>
      <ScrollView contentContainerStyle={boardStyles.stage} showsVerticalScrollIndicator={false}>
        <ProgressDots n={questions.length} idx={idx} marks={marks.map((mark) => (mark === null ? null : mark ? C.green : C.red))} accent={accent} />
        <Animated.View style={[boardStyles.card, styles.card, { borderColor: accent }, shaking.style]}>
          {roomy && !poster && <StageArt id={game} lamp={`${accent}2E`} />}
          {poster && <Image source={poster} cachePolicy="memory-disk" contentFit="cover" onError={() => setLost(poster)} style={styles.poster} />}
          {emoji && !poster && (
            <Text allowFontScaling={false} style={[styles.emoji, roomy && styles.emojiRoomy]}>
              {emoji}
            </Text>
          )}
          <Text {...fitLines(6)} style={[styles.prompt, roomy && styles.promptRoomy, prompt.length > 80 && styles.long, prompt.length > 80 && roomy && styles.longRoomy, prompt.length <= 14 && styles.sum]}>
            {prompt}
          </Text>
          <ParticleBurst trigger={hits} defaults={{ kind: 'stars', count: 14, power: 0.8, y: 40, colors: [accent, C.yellow, C.green] }} />
        </Animated.View>
        <View style={[styles.options, short && styles.keys]}>
          {options.map((option) => {
            // Once a pick is made the hint's answers are dimmed like the other wrong ones.
            const hidden = pick === null && ruledOut.includes(option);
            // The right answer turns green whatever was picked, a wrong pick turns red and the
            // rest fade. Before a pick this is false, which adds no style.
            const shown = pick !== null && (option === answer ? styles.right : option === pick ? styles.wrong : styles.dim);
            return (
              <PressScale
                key={option}
                accessibilityLabel={option}
                disabled={pick !== null || hidden}
                feedback="none"
                onPress={() => choose(option)}
                style={[styles.option, roomy && styles.optionRoomy, short && styles.key, short && roomy && styles.keyRoomy, shown, hidden && styles.hidden]}
              >
                <Text {...fitLines(short ? 1 : 2)} style={[styles.label, short && styles.number]}>
                  {pick !== null && option === answer ? '✓ ' : pick === option ? '✗ ' : ''}
                  {option}
                </Text>
              </PressScale>
            );
          })}
        </View>
      </ScrollView>
      <View style={[boardStyles.dock, { backgroundColor: `${accent}33` }]}>
        {pick === null ? (
          <HintButton label={ruledOut.length ? 'Hint used' : 'Hint: fewer answers'} accent={C.yellow} disabled={options.length <= 2 || hints.includes(idx)} onPress={() => {
            haptic.tick();
            // Stores the index alone; ruledOut follows from it at render. Of four options two
            // wrong ones go, of three one, and of two none, which is why the button is off there.
            keep({ ...state, hints: [...hints, idx] });
          }} />
        ) : (
          <>
            <Text {...fitLines(3)} accessibilityLiveRegion="polite" style={boardStyles.prompt}>
              {explanation}
            </Text>
            <View style={boardStyles.row}>
              <BoardButton label={idx + 1 < questions.length ? 'Next question →' : 'See my score'} accent={C.green} onPress={() => next(idx)} />
            </View>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, maxHeight: 420, minHeight: 120, alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
  prompt: { fontFamily: F.display, fontSize: 21, lineHeight: 27, textAlign: 'center', color: C.ink },
  promptRoomy: { fontSize: 25, lineHeight: 32 },
  poster: { width: 120, height: 170, marginBottom: 8, borderRadius: 12 },
  emoji: { fontSize: 34, lineHeight: 44, textAlign: 'center' },
  emojiRoomy: { fontSize: 46, lineHeight: 58 },
  long: { fontFamily: F.heavy, fontSize: 16, lineHeight: 22 },
  longRoomy: { fontSize: 20, lineHeight: 27 },
  sum: { fontSize: 40, lineHeight: 48, letterSpacing: -0.5 },
  options: { alignSelf: 'stretch', gap: 10 },
  keys: { flexDirection: 'row', flexWrap: 'wrap' },
  key: { flexBasis: '40%', flexGrow: 1, minHeight: 68, alignItems: 'center' },
  keyRoomy: { minHeight: 92 },
  optionRoomy: { minHeight: 60 },
  number: { fontFamily: F.display, fontSize: 26, lineHeight: 32 },
  option: {
    alignSelf: 'stretch',
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderWidth: 2,
    borderBottomWidth: 4,
    borderColor: '#D9DFE2',
    borderRadius: 16,
    backgroundColor: C.white,
  },
  right: { borderColor: C.greenDark, backgroundColor: '#BDE7A0' },
  wrong: { borderColor: C.redDark, backgroundColor: '#FFC9C7' },
  dim: { opacity: 0.5 },
  hidden: { opacity: 0.18 },
  label: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: C.ink },
});
