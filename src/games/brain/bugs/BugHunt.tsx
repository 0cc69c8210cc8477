/*
 * Plays a run of code snippets in which the player taps the faulty line. `BugHunt` decides between
 * the run of the day and a practice run, and remounts `BugHuntBoard` for a new one. On the board
 * the picks are the source of truth: hits, count and streak are worked out from them on every
 * render. `choose` records a pick and, for the daily run, stores it; `advance` moves to the next
 * snippet or ends the run. A daily run therefore resumes where it stopped, while practice leaves
 * nothing stored here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeInRight, FadeInUp } from 'react-native-reanimated';
import { sameSession } from '@/core/session/epoch';
import { readJson, writeJson } from '@/core/storedJson';
import { SpeakerButton } from '@/games/shell/voice/SpeakerButton';
import { useAutoRead } from '@/games/shell/voice/useAutoRead';
import { celebrate } from '@/motion/Confetti';
import { ComboPraise } from '@/motion/feedback/ComboPraise';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { juice } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense, fitLines } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { gameTitle } from '../../catalogue/gameTitle';
import { reportProgress } from '../../minigames/progress';
import { finishDay, loadStats, progressKey } from '../../puzzles/finishDay';
import { StageArt } from '../../play/art/StageArt';
import { BoardButton } from '../../puzzles/frame/BoardButton';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import { HowTo } from '../../puzzles/frame/HowTo';
import { ProgressDots } from '../../puzzles/frame/ProgressDots';
import { toPuzzlesHub } from '../../puzzles/frame/toPuzzlesHub';
import { puzzleLiveStreak } from '../../puzzles/puzzleStats';
import { puzzleDay } from '../../puzzles/seeded';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { practiceSeed } from '../frame/brainSeeds';
import { ResultPanel } from '../frame/ResultPanel';
import { PuzzleShell } from '../frame/PuzzleShell';
import { usePuzzleHowTo } from '../frame/usePuzzleHowTo';
import { BUG_ROUNDS, bugRun, bugShare, dailyBugs, practiceBugs } from './bugRules';
import { CodeLine } from './CodeLine';

const GAME = 'bug-hunt';
/**
 * Finding none is a result too, so five rounds need six buckets, 0 to 5.
 */
const BUCKETS = BUG_ROUNDS + 1;
const TO_WIN = 3;
const ACCENT = '#2493F2';
const STEPS = [
  { icon: '🐛', text: 'Each snippet has one line that breaks it.' },
  { icon: '👆', text: 'Read the goal, then tap the buggy line.' },
  { icon: '💡', text: '5 bugs a day. Learn the fix after every tap.' },
];
const fading = FadeIn.duration(160).reduceMotion(knowsCalm.reduceMotion);

/** Five snippets a day, and one line in each that lies. */
export function BugHunt() {
  // The day is read once on mount, so midnight doesn't swap the snippets in the middle of a run.
  const [day, setDay] = useState(puzzleDay);
  const [practice, setPractice] = useState<number | null>(null);
  // Reads the day afresh, so coming back from practice after midnight opens the new one. From a
  // daily board of the same day the key stays equal and the board isn't remounted.
  const goToday = () => {
    setDay(puzzleDay());
    setPractice(null);
  };
  // The board takes its snippets and picks from its first props alone, so a new run needs a new
  // key. `??` lets a seed of 0 still count as practice.
  return <BugHuntBoard key={practice ?? `daily ${day}`} day={day} practice={practice} onPractice={() => setPractice(practiceSeed())} onDaily={goToday} />;
}

interface BugHuntBoardProps {
  day: number;
  /** Null for today's. */
  practice: number | null;
  onPractice: () => void;
  onDaily: () => void;
}

/** As large as the longest line lets it be. */
const codeSize = (lines: readonly string[], width: number): number =>
  Math.max(12, Math.min(width < 400 ? 15.5 : 18.5, (1.64 * (Math.min(width, 480) - 74)) / Math.max(...lines.map((line) => line.length + 3))));

/**
 * Stored data may have any shape: what isn't a list gives no picks, and the cut to `BUG_ROUNDS`
 * keeps every pick matched to a snippet.
 */
function storedPicks(key: string): number[] {
  const stored = readJson(key);
  return Array.isArray(stored) ? stored.filter((pick): pick is number => Number.isInteger(pick)).slice(0, BUG_ROUNDS) : [];
}

function BugHuntBoard({ day, practice, onPractice, onDaily }: BugHuntBoardProps) {
  const calm = useCalm();
  const daily = practice === null;
  const dayKey = progressKey(GAME, day);
  // React calls `sameSession` once, on mount, and keeps the check it returns; `isMine()` later
  // asks whether that session still holds before anything is saved.
  const [isMine] = useState(sameSession);
  // Fixed for the life of the board, because picks refer to snippets by position.
  const [items] = useState(() => (daily ? dailyBugs(day) : practiceBugs(practice)));
  const [picks, setPicks] = useState(() => (daily ? storedPicks(dayKey) : []));
  // Two stored picks open the third snippet, at index 2. Five would point past the end, so the
  // index stops at 4 and `items[at]` still exists behind the result.
  const [at, setAt] = useState(Math.min(picks.length, BUG_ROUNDS - 1));
  // A finished day opens straight on its result, without passing through `advance`, so nothing is
  // celebrated or reported again.
  const [ended, setEnded] = useState(picks.length >= BUG_ROUNDS);
  // A pick is a line index from 0, compared with the snippet's own `bug`.
  const found = picks.map((pick, i) => pick === items[i]!.bug);
  const count = found.filter(Boolean).length;
  const [stats, setStats] = useState(() => loadStats(GAME, BUCKETS));
  // Counts wrong taps since mounting, to set off the shake. The score doesn't use it.
  const [misses, setMisses] = useState(0);
  const shaking = useHitShake(misses);
  const howTo = usePuzzleHowTo(GAME);
  // The guard is on only partway through practice, where leaving loses the picks; daily picks are
  // already stored.
  const leave = useGameExitGuard('fresh', !daily && picks.length > 0 && picks.length < BUG_ROUNDS, { leave: toPuzzlesHub });
  const { id, lang, goal, lines, bug, why, fix } = items[at]!;
  const pick = picks[at];
  // The font size follows the longest line of this snippet and the window width, so it may differ
  // from one snippet to the next.
  const size = codeSize(lines, useWindowDimensions().width);
  // Stays true until `advance` raises `at`, and during that time the reveal is shown and the lines
  // can't be pressed.
  const answered = pick !== undefined;
  const run = bugRun(found);
  // A double tap on "Next bug" must not accuse a line that nobody has read.
  const pointerEvents = useArrivalTouch(`${at} ${answered}`, DOUBLE_TAP_MS);
  useAutoRead(ended ? null : `Goal: ${goal}`, 'en');

  const choose = (line: number) => {
    // One pick for a snippet. While it is unanswered `at` equals `picks.length`, so appending puts
    // the pick at the right index.
    if (answered) return;
    const all = [...picks, line];
    const right = line === bug;
    setPicks(all);
    if (right) {
      haptic.success();
      // `run` was worked out before this pick, hence the + 1: after two hits in a row the third
      // plays the streak sound.
      sfx.play(run + 1 >= 3 ? 'streak' : 'correct');
    } else {
      juice.fail();
      setMisses(misses + 1);
    }
    // Practice ends here, as does a run whose session has changed: the pick shows on screen but
    // isn't stored.
    if (!daily || !isMine()) return;
    // Written after every pick, so that closing the app halfway keeps the answers.
    writeJson(dayKey, all);
    if (all.length < BUG_ROUNDS) return;
    // `count` doesn't hold this pick yet. With 3 found before and a hit now, the total is 4: a
    // win, bucket 4 and a score of 400.
    const total = count + (right ? 1 : 0);
    // The day is closed with the last pick, not with the button after it, so leaving before the
    // score screen still counts.
    setStats(finishDay({ game: GAME, buckets: BUCKETS, day, won: total >= TO_WIN, bucket: total, rounds: BUG_ROUNDS, score: 100 * total }));
  };
  const advance = () => {
    // With five rounds, index 3 moves on to 4, and index 4 falls through to the end.
    if (at + 1 < BUG_ROUNDS) {
      sfx.play('whoosh');
      setAt(at + 1);
      return;
    }
    setEnded(true);
    // The last pick was rendered before this button appeared, so `count` is complete here and
    // needs no correction.
    const won = count >= TO_WIN;
    if (won) {
      juice.win();
      celebrate({ emojis: ['🐛', '🎉', '✨', '💻'] });
    } else sfx.play('lose');
    if (daily && isMine()) {
      // `stats` already holds what `finishDay` returned for the last pick, so the streak is read
      // from the updated numbers.
      reportProgress({ game: GAME, score: count, won, perfect: count === BUG_ROUNDS, streak: puzzleLiveStreak(stats, day), bestKey: GAME });
    }
  };

  // Every hook stands above this return; one placed below it would be skipped once the run ends,
  // and React needs the same hooks in each render.
  if (ended) {
    return (
      <ResultPanel
        game={GAME}
        day={daily ? day : null}
        won={count >= TO_WIN}
        emoji={count === BUG_ROUNDS ? '💎' : count >= TO_WIN ? '🐛' : '🫠'}
        headline={`${count}/${BUG_ROUNDS} bugs squashed`}
        share={bugShare(daily ? day : null, found)}
        score={100 * count}
        stats={stats}
        onPractice={onPractice}
        practiceLabel="Another 5 bugs"
        onToday={onDaily}
      />
    );
  }
  return (
    <PuzzleShell game={GAME} day={daily ? day : null} streak={daily ? puzzleLiveStreak(stats, day) : 0} tint="#E9F4FF" onHelp={howTo.show} onBack={() => leave()}>
      <ScrollView style={{ pointerEvents }} contentContainerStyle={styles.stage} showsVerticalScrollIndicator={false}>
        <View style={styles.top}>
          <ProgressDots n={BUG_ROUNDS} idx={at} marks={found.map((caught) => (caught ? C.green : C.red))} accent={ACCENT} />
          {run >= 2 && (
            <Text {...dense} style={styles.run}>
              🔥 {run} in a row
            </Text>
          )}
        </View>
        <Animated.View key={id} entering={calm ? fading : FadeInRight.duration(240)} style={styles.scene}>
          <StageArt id={GAME} lamp={`${ACCENT}2E`} />
          <View style={styles.goal}>
            <View style={styles.words}>
              <Text {...dense} style={[styles.over, styles.onInk]}>
                {`${at + 1} of ${BUG_ROUNDS}  ·  ${lang === 'js' ? 'JavaScript' : 'Python'}`}
              </Text>
              <Text {...fitLines(2)} role="heading" style={styles.title}>
                Goal: {goal}
              </Text>
            </View>
            <SpeakerButton text={`Goal: ${goal}`} lang="en" tone="dark" />
          </View>
          <Text {...fitLines(1)} accessibilityLiveRegion="polite" style={boardStyles.prompt}>
            {!answered ? 'Tap the line with the bug' : pick === bug ? 'Nice catch! 🐛' : 'Not quite. The bug is highlighted.'}
          </Text>
          <Animated.View style={[styles.code, shaking]}>
            {lines.map((text, line) => (
              <CodeLine
                key={line}
                n={line + 1}
                text={text}
                size={size}
                state={!answered ? 'idle' : line === bug ? 'bug' : line === pick ? 'wrong' : 'idle'}
                onPress={answered ? undefined : () => choose(line)}
              />
            ))}
          </Animated.View>
        </Animated.View>
      </ScrollView>
      {answered && (
        <Animated.View entering={calm ? fading : FadeInUp.duration(220)} style={[boardStyles.dock, styles.reveal]}>
          <View accessible accessibilityLiveRegion="polite" style={styles.why}>
            <Text {...dense} style={styles.over}>
              WHY IT IS A BUG
            </Text>
            <Text {...fitLines(5)} style={styles.text}>
              {why}
            </Text>
            <Text {...fitLines(3)} style={styles.fix}>
              Fix: {fix}
            </Text>
          </View>
          <View style={boardStyles.row}>
            <BoardButton label={at + 1 < BUG_ROUNDS ? 'Next bug ▶' : 'See my score'} accent={C.green} onPress={advance} />
          </View>
        </Animated.View>
      )}
      <ComboPraise combo={run} from={2} tone="light" style={styles.praise} />
      {howTo.open && <HowTo title={gameTitle(GAME)} rows={STEPS} accent={ACCENT} example={<Example />} foot="The same five for everybody today." onClose={howTo.close} />}
    </PuzzleShell>
  );
}

/**
 * Without `onPress` both lines are disabled, so the example can't be tapped.
 */
const Example = () => (
  <View style={styles.code}>
    <CodeLine n={1} text="let total = 0" state="idle" />
    <CodeLine n={2} text="total = total - price" state="bug" />
  </View>
);

/**
 * `code` also frames the example in the help, so a change to it shows in both places.
 */
const styles = StyleSheet.create({
  stage: { flexGrow: 1, gap: 6, paddingHorizontal: 14, paddingBottom: 10 },
  top: { minHeight: 26, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 4 },
  run: { fontFamily: F.black, fontSize: 13, color: C.orangeDark },
  scene: { flexGrow: 1, justifyContent: 'center', gap: 9 },
  goal: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, borderRadius: 18, backgroundColor: C.ink },
  words: { flex: 1, minWidth: 0 },
  over: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.6, color: C.blueDark },
  title: { fontFamily: F.heavy, fontSize: 16.5, lineHeight: 22, color: C.white },
  onInk: { color: '#7CC4FF' },
  code: { gap: 1, paddingVertical: 8, paddingHorizontal: 4, borderRadius: 18, backgroundColor: '#0F2230' },
  reveal: { borderTopWidth: 4, borderTopColor: ACCENT, backgroundColor: C.white },
  why: { gap: 3, paddingHorizontal: 4 },
  text: { fontFamily: F.semi, fontSize: 14.5, lineHeight: 20, color: C.ink },
  fix: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: C.greenDark },
  praise: { top: 30 },
});
