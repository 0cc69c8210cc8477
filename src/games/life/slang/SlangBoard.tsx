/*
 * Runs a round of guessing slang words from their meaning, from the first card to the result. A
 * word ends by a right answer or by giving up, which puts its outcome in `current`; only the
 * button after that moves it into `outcomes`, and the length of that list picks the word on show.
 * Unfinished rounds are saved as they change, and the round is reported as soon as the last word
 * ends, before the score is opened. Typed text and the count of misses live outside the saved
 * state.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { isRecord } from '@/core/records/readers';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { JuicyButton } from '@/motion/JuicyButton';
import { useShake } from '@/motion/useShake';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { dismissKeyboard, KeyboardScreen } from '@/ui/keyboard';
import { C, F } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { StageArt } from '../../play/art/StageArt';
import { LifeHowTo } from '../frame/LifeHowTo';
import { TrendDots } from '../frame/TrendDots';
import { NEON, trendStyles } from '../frame/trendLook';
import { TrendResult } from '../frame/TrendResult';
import { TrendShell } from '../frame/TrendShell';
import { useHowTo } from '../frame/useHowTo';
import type { Mode } from '../frame/useTrendMode';
import { useTrendRound, useTrendSave } from '../frame/useTrendRound';
import { lifeCardIn, lifeTextIn } from '../lifeMotion';
import {
  SLANG_MOST, SLANG_ROUNDS, slangHint, slangMatches, type SlangOutcome, slangPoints, slangRound, slangShareText, slangTitle, slangTotal,
} from './slang'; // prettier-ignore

const GAME = 'slang-decoder';
const RULES = [
  'Read what the word means + the sentence with a blank',
  'TYPE the slang word. Small typos still count ✅',
  "Stuck? Use a hint 💡 or tap 'Show me', no stress",
];
/**
 * Shown in turn and then from the start again: the sixth miss on a word gets the first line.
 */
const MISSES = [
  'Not that one. Try again!',
  'Close-ish? Give it another go 👀',
  'Nope! Maybe grab a hint 💡',
  'The algorithm says try again',
  'Plot twist: not it. Again!',
];
/**
 * Indexed by the number of hints taken, from 0 to 3.
 */
const PRAISE = ['Fluent!', 'You speak internet', 'Got it, with a little help', 'Got it, with some help'];
const LEVELS = 3;
/**
 * Indexed by the points of a word: 0 is grey, 1 and 2 are yellow, 3 is lime. It must have an entry
 * for each score that slangPoints can give.
 */
const DOTS = [C.hare, NEON.yellow, NEON.yellow, NEON.lime];

interface SlangState {
  outcomes: SlangOutcome[];
  /** Taken for the word in play. */
  hints: number;
  /** How the word in play ended. */
  current: SlangOutcome | null;
}

const FRESH: SlangState = { outcomes: [], hints: 0, current: null };

/**
 * Saved data is read as unknown, so both fields are checked before points are worked out from
 * them.
 */
const isOutcome = (value: unknown): value is SlangOutcome =>
  isRecord(value) && typeof value.solved === 'boolean' && Number.isSafeInteger(value.hints);

/**
 * Refuses the whole save if the list of outcomes is unusable or longer than a round, since that
 * list decides which word is next. A bad hint count or a bad current outcome only falls back to 0
 * or null, which costs no finished word.
 */
function readSlang({ outcomes, hints, current }: Record<string, unknown>): SlangState | null {
  if (!Array.isArray(outcomes) || outcomes.length > SLANG_ROUNDS || !outcomes.every(isOutcome)) return null;
  return { outcomes, hints: Number.isSafeInteger(hints) ? (hints as number) : 0, current: isOutcome(current) ? current : null };
}

export function SlangBoard({ mode }: { mode: Mode }) {
  const calm = useCalm();
  // A mode with a seed of its own is practice; null stands for the round of the day.
  const practice = mode.seed !== null;
  const { day, seed, start, finish } = useTrendRound(GAME, mode.seed, readSlang);
  // Drawn once for the life of the component. The outcomes refer to words by position, so the list
  // must not change under them.
  const [words] = useState(() => slangRound(seed));
  // Picks up a round that was restored, or else starts with no outcomes.
  const [state, setState] = useState<SlangState>(start ?? FRESH);
  const [typed, setTyped] = useState('');
  const [misses, setMisses] = useState(0);
  const howTo = useHowTo(GAME);
  const shaking = useShake();

  const { outcomes, hints, current } = state;
  // Undefined once every word has its outcome, and that is what brings up the result below.
  const word = words[outcomes.length];
  // Where "Next word" was, a word is hinted at or given up: a double tap must not cost it.
  const pointerEvents = useArrivalTouch(String(outcomes.length));
  // True as soon as the last word is settled, while its answer is still on show: 5 outcomes plus a
  // current one make 6.
  const over = outcomes.length + Number(current !== null) >= SLANG_ROUNDS;
  // An untouched round isn't under way, so just opening the game leaves nothing to resume. Misses
  // alone don't count either.
  const underWay = !over && (outcomes.length > 0 || hints > 0 || current !== null);
  // Null as soon as the round is over, so that a finished round isn't kept as an unfinished one.
  useTrendSave(GAME, practice, underWay ? { day, ...state } : null);

  if (!word) {
    // Every word has an outcome here, which is why the recap may index `outcomes` by the word's
    // position. The round is shown as lost below 4.5 of 18 points, the same limit as for the
    // lowest title.
    const points = slangTotal(outcomes);
    const { title, line } = slangTitle(points, SLANG_MOST);
    const solved = outcomes.filter((outcome) => outcome.solved);
    return (
      <TrendResult
        game={GAME}
        day={day}
        mode={mode}
        title={title}
        line={line}
        lost={points < SLANG_MOST / 4}
        score={points}
        scoreLabel={`of ${SLANG_MOST} pts`}
        stats={[
          { label: 'solved', value: `${solved.length}/${SLANG_ROUNDS}` },
          { label: 'no hints', value: solved.filter((outcome) => outcome.hints === 0).length },
        ]}
        share={slangShareText(day, outcomes)}
      >
        <View style={styles.recap}>
          {words.map((each, i) => (
            <Text key={each.word} style={trendStyles.hint}>
              <Text style={[styles.recapWord, { color: DOTS[slangPoints(outcomes[i]!)] }]}>{each.word}</Text> {each.meaning}
            </Text>
          ))}
        </View>
      </TrendResult>
    );
  }

  // Ends the word without leaving it: `outcomes` stays as it is, so the card can show the answer
  // until the player moves on. The complete list is therefore built here by hand, as the state
  // doesn't hold the last outcome yet.
  const settle = (outcome: SlangOutcome) => {
    setMisses(0);
    setState({ ...state, current: outcome });
    const all = [...outcomes, outcome];
    // Not everybody waits for the result.
    if (all.length < SLANG_ROUNDS) return;
    const points = slangTotal(all);
    // The state handed over already holds all outcomes and no current word, so it leads straight
    // to the result. Buckets count the points missed: 15 of 18 gives bucket 3 and a score of 750,
    // and a perfect round lands in bucket 0. The range 0 to 18 needs 19 buckets.
    finish({ ...FRESH, outcomes: all }, { bucket: SLANG_MOST - points, buckets: SLANG_MOST + 1, score: 50 * points });
  };
  const submit = () => {
    // An empty or blank field is ignored instead of counted as a miss.
    if (current || !typed.trim()) return;
    if (slangMatches(typed, word.word)) {
      dismissKeyboard();
      juice.success();
      settle({ solved: true, hints });
      return;
    }
    juice.fail();
    shaking.shake(7);
    // Misses only choose the line of encouragement; they take no points away.
    setMisses(misses + 1);
  };
  const hint = () => {
    juice.reveal();
    // Raises the level by one. The card draws a line for each level so far, so earlier hints stay
    // readable, and the count goes into the outcome when the word ends.
    setState({ ...state, hints: hints + 1 });
  };
  const giveUp = () => {
    dismissKeyboard();
    juice.reveal();
    settle({ solved: false, hints });
  };
  // Files the current outcome and clears everything that belonged to the old word. After the last
  // one it only celebrates, because the round was reported when that word was settled.
  const next = () => {
    if (!current) return;
    const after: SlangState = { ...FRESH, outcomes: [...outcomes, current] };
    setTyped('');
    setMisses(0);
    setState(after);
    // More words to come: a short sound is enough, and the celebration below is skipped.
    if (after.outcomes.length < SLANG_ROUNDS) return juice.whoosh();
    juice.win();
    celebrate({ emojis: ['🔤', '🧠', '💬', '✨'] });
  };

  // Splits the sentence around the blank. If it has no marker the second part is undefined, and
  // React draws nothing for it.
  const [before, after] = word.chat.split('___') as [string, string | undefined];
  // A settled word has one button to go on; an open one has the field, the checks and the hints.
  // The pause against double taps covers only the row with hints and "Show me", since those two
  // cost points, and so the field can be used at once.
  const dock = current ? (
    <View style={styles.dock}>
      <JuicyButton label={outcomes.length + 1 < SLANG_ROUNDS ? 'Next word' : 'See my score'} tone="pink" moment="none" onPress={next} />
    </View>
  ) : (
    <View style={styles.dock}>
      {misses > 0 && (
        <Text {...fitOne()} accessibilityLiveRegion="polite" style={styles.miss}>
          {MISSES[(misses - 1) % MISSES.length]}
        </Text>
      )}
      <Animated.View style={[styles.row, shaking.style]}>
        <TextInput
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={submit}
          submitBehavior="submit"
          maxLength={40}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="done"
          keyboardAppearance="dark"
          accessibilityLabel="The slang word"
          placeholder="Type the slang"
          placeholderTextColor="rgba(255,255,255,0.6)"
          style={styles.field}
        />
        <JuicyButton label="Check" tone="pink" moment="none" disabled={!typed.trim()} onPress={submit} style={styles.check} />
      </Animated.View>
      <View style={[styles.row, { pointerEvents }]}>
        <JuicyButton
          label={hints < LEVELS ? `Hint ${hints + 1} of ${LEVELS}` : 'No hints left'}
          icon={<Icon name="bulb" size={18} color={C.ink} weight="fill" />}
          tone="yellow"
          size="sm"
          moment="none"
          disabled={hints >= LEVELS}
          onPress={hint}
          style={styles.half}
        />
        <JuicyButton label="Show me" tone="dark" size="sm" moment="none" onPress={giveUp} style={styles.half} />
      </View>
    </View>
  );

  // The card is keyed by its word, so each new word mounts a new card and plays the entrance
  // again. The blank is filled in as soon as the word is settled, whether it was solved or given
  // up.
  return (
    <TrendShell game={GAME} day={day} practice={practice} underWay={underWay} onHelp={howTo.show}>
      <KeyboardScreen footer={dock} contentContainerStyle={styles.stage} showsVerticalScrollIndicator={false}>
        <StageArt id={GAME} lamp="rgba(255,255,255,0.1)" />
        <TrendDots total={SLANG_ROUNDS} done={outcomes.length} marks={outcomes.map((outcome) => DOTS[slangPoints(outcome)]!)} />
        <Animated.View key={word.word} entering={lifeCardIn(calm)} style={[trendStyles.card, styles.card]}>
          <Text style={trendStyles.label}>WHAT IT MEANS</Text>
          <Text {...fitLines(4, 0.7)} style={styles.meaning}>
            {word.meaning}
          </Text>
          <View style={styles.bubble}>
            <Text style={styles.chat}>
              {before}
              <Text style={styles.blank}>{current ? word.word : '_____'}</Text>
              {after}
            </Text>
          </View>
          {Array.from({ length: hints }, (_, i) => (
            <Animated.Text key={i} entering={lifeTextIn(calm)} style={styles.hint}>
              {slangHint(word, i + 1)}
            </Animated.Text>
          ))}
        </Animated.View>
        {current && (
          <Animated.View entering={lifeTextIn(calm)} accessibilityLiveRegion="polite" style={[trendStyles.card, styles.answer]}>
            <Text style={[trendStyles.label, { color: current.solved ? NEON.lime : NEON.yellow }]}>
              {current.solved ? `${PRAISE[Math.min(hints, 3)]} · +${slangPoints(current)}` : 'Now you know'}
            </Text>
            <Text {...fitOne(0.6)} style={styles.word}>
              {word.word} {word.emoji}
            </Text>
          </Animated.View>
        )}
      </KeyboardScreen>
      {howTo.open && <LifeHowTo game={GAME} rules={RULES} onClose={howTo.close} />}
    </TrendShell>
  );
}

/**
 * The field may shrink to nothing (`minWidth: 0`), so the check button beside it keeps its fixed
 * width on narrow screens.
 */
const styles = StyleSheet.create({
  stage: { flexGrow: 1, justifyContent: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 8 },
  card: { gap: 10, padding: 16 },
  meaning: { fontFamily: F.display, fontSize: 23, lineHeight: 29, letterSpacing: -0.3, color: C.white },
  bubble: { alignSelf: 'flex-start', padding: 12, borderRadius: 18, borderBottomLeftRadius: 4, backgroundColor: 'rgba(255,255,255,0.13)' },
  chat: { fontFamily: F.semi, fontSize: 15.5, lineHeight: 22, color: C.white },
  blank: { fontFamily: F.black, color: NEON.cyan },
  hint: { fontFamily: F.heavy, fontSize: 15, lineHeight: 21, color: NEON.yellow },
  answer: { alignItems: 'center', gap: 2, padding: 12 },
  word: { fontFamily: F.display, fontSize: 28, lineHeight: 35, color: C.white },
  dock: { gap: 10, paddingHorizontal: 14, paddingTop: 8, paddingBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 52,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.28)',
    borderRadius: 16,
    fontFamily: F.heavy,
    fontSize: 18,
    color: C.white,
    backgroundColor: C.ink,
  },
  check: { width: 124 },
  half: { flex: 1 },
  miss: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, textAlign: 'center', color: '#FF9BD0' },
  recap: { alignSelf: 'stretch', gap: 4 },
  recapWord: { fontFamily: F.black },
});
