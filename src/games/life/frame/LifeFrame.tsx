/*
 * Runs one round of a food game around a board component: it restores what was kept, hands the
 * board its seed and callbacks, and swaps to the result card at the end. The outer component picks
 * daily or practice and remounts the inner one by key, so the inner state belongs to exactly one
 * round. The board reports back through `save` while it is played and `onDone` when it ends. Only
 * daily rounds write to storage, and only while the session they began in still holds.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentType, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { isRecord } from '@/core/records/readers';
import { sameSession } from '@/core/session/epoch';
import { celebrate } from '@/motion/Confetti';
import { PausedOverlay } from '@/games/shell/PausedOverlay';
import { juice } from '@/motion/juice';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { FocusScreen, useNavFocused } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { gameTitle } from '../../catalogue/gameTitle';
import { lifeGameById } from '../../catalogue/lifeGames';
import { createEnd } from '../../puzzles/createEnd';
import { endOfIstDay } from '../../puzzles/dayKeys';
import { loadStats } from '../../puzzles/finishDay';
import { puzzleLiveStreak } from '../../puzzles/puzzleStats';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { useForeground, useResumePause, useRestored } from '../../saves/saveHooks';
import { clearSnapshot, writeSnapshot } from '../../saves/saveStore';
import { trendDay } from '../lifeDay';
import { lifeSaveKey, loadDaily, markFinished, saveDaily } from '../lifeSaves';
import { lifeSeed } from '../lifeSeeds';
import { isLifeResult, type LifeBoardProps, type LifeResult } from './lifeBoard';
import { LifeHead } from './LifeHead';
import { LifeHowTo } from './LifeHowTo';
import { LifeResultCard } from './LifeResultCard';
import { leaveLife } from './leaveLife';
import { useHowTo } from './useHowTo';
import { type Mode, useTrendMode } from './useTrendMode';

interface LifeFrameProps {
  /** Its id in the catalogue. */
  game: string;
  /**
   * Must keep the same identity between renders, so define it at module level; a component created
   * during render would remount and lose its state.
   */
  Board: ComponentType<LifeBoardProps>;
  steps: readonly string[];
  example: ReactNode;
}

/**
 * The last colour also backs the screen behind the gradient, through `EVENING[2]`.
 */
const EVENING = ['#45223A', '#1B1220', '#1B1220'] as const;

/** The room of the food games: today's round, or practice on the side. */
export function LifeFrame(props: LifeFrameProps) {
  // The key is taken out because React uses it for itself: a new one throws the old round away, so
  // each `useState` initialiser below runs again.
  const { key, ...mode } = useTrendMode();
  return <LifeRound key={key} mode={mode} {...props} />;
}

function LifeRound({ game, Board, steps, example, mode }: LifeFrameProps & { mode: Mode }) {
  const calm = useCalm();
  const { top, bottom } = useSafeAreaInsets();
  const practice = mode.seed !== null;
  const saveKey = lifeSaveKey(game);
  // Fixed at mount, so a round that runs past midnight is still saved and counted under the day it
  // began.
  const [day] = useState(trendDay);
  // React calls `sameSession` once as the initialiser and keeps the function it returns;
  // `isMine()` asks it again before each write.
  const [isMine] = useState(sameSession);
  const [end] = useState(() => createEnd());
  const snapshot = useRestored(saveKey);
  // A daily that is already finished opens straight on its card. A stored value of another shape
  // counts as none, so the board opens instead.
  const [result, setResult] = useState<LifeResult | null>(() => {
    const stored = practice ? null : loadDaily(game, day);
    return isLifeResult(stored) ? stored : null;
  });
  const kept = snapshot?.state;
  // Relies on `result` above being settled first. The snapshot counts only for an unfinished daily
  // of the same day; yesterday's board would not match today's seed.
  const [saved] = useState(() => (!practice && !result && isRecord(kept) && kept.day === day ? kept.board : null));
  // A restored board counts as begun even before a new move.
  const [dirty, setDirty] = useState(saved !== null);
  const [asking, setAsking] = useState(false);
  const underWay = dirty && !result;
  // `left` drives the paused overlay, and the player clears it by resuming.
  const [left, setLeft] = useResumePause(underWay, saved !== null);
  const inFront = useForeground();
  const shown = useNavFocused();
  const howTo = useHowTo(game);
  usePlayedNow(!result);
  // Practice hands over no save key, as nothing of it is stored. While the guard asks, `asking`
  // pauses the board and keeps the paused overlay from showing as well.
  const leave = useGameExitGuard(practice ? 'fresh' : 'saved', underWay, {
    saveKey: practice ? undefined : saveKey,
    savedUntil: endOfIstDay(day),
    onAsk: setAsking,
    leave: leaveLife,
  });

  // This return has to stay below all hooks, since React needs the same hooks in the same order on
  // each render.
  if (result) return <LifeResultCard game={game} day={day} streak={puzzleLiveStreak(loadStats(game), day)} result={result} mode={mode} />;

  // Practice still becomes dirty, so the exit guard knows that a round is under way, but nothing
  // is written. The day is stored beside the board because restoring compares it.
  const save = (board: unknown) => {
    setDirty(true);
    if (practice || !isMine()) return;
    writeSnapshot(saveKey, { route: `/life/${game}`, title: gameTitle(game), emoji: lifeGameById(game)?.emoji, until: endOfIstDay(day) }, { day, board });
  };
  // Goes on only if `end.reach()` agrees, and each round has its own `end`. The result is stored
  // before the snapshot is cleared, so the finished round is on record before its unfinished copy
  // goes.
  const finish = (ended: LifeResult) => {
    if (!end.reach()) return;
    if (!practice && isMine()) {
      saveDaily(game, day, ended);
      // Stars become a bucket counted from the best: 5 stars give 0, 3 give 2 and 1 gives 4, out
      // of 5 buckets.
      markFinished(game, day, 5 - ended.stars, 5, ended.score);
      clearSnapshot(saveKey);
    }
    // Practice gets the same feedback as the daily; the confetti needs at least 3 stars.
    juice.win();
    if (ended.stars >= 3) celebrate({ emojis: [ended.emoji, '⭐', '✨'] });
    setResult(ended);
  };
  // Read afresh on each render; at 0 the flame is left out of the head.
  const streak = puzzleLiveStreak(loadStats(game), day);

  return (
    <FocusScreen statusBar="light" style={{ paddingTop: top, paddingBottom: bottom, backgroundColor: EVENING[2] }}>
      <LinearGradient colors={EVENING} style={StyleSheet.absoluteFill} />
      <LifeHead
        game={game}
        round={practice ? 'Practice' : `Daily #${day}`}
        onBack={() => leave()}
        onHelp={howTo.show}
        aside={
          streak > 0 && (
            <View accessible accessibilityLabel={`${streak}-day streak`} style={styles.streak}>
              <Emoji e="🔥" size={18} />
              <Text {...dense} style={styles.count}>
                {streak}
              </Text>
            </View>
          )
        }
      />
      <View style={styles.body}>
        <Board
          seed={mode.seed ?? lifeSeed(day, game)}
          day={practice ? null : day}
          calm={calm}
          paused={left || asking || howTo.open || !inFront || !shown}
          accent={lifeGameById(game)?.theme.accent ?? C.orange}
          saved={saved}
          save={save}
          onDone={finish}
        />
      </View>
      <PausedOverlay visible={left && !asking} onResume={() => setLeft(false)} />
      {howTo.open && <LifeHowTo game={game} rules={steps} demo={example} onClose={howTo.close} />}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  streak: { flexDirection: 'row', alignItems: 'center', gap: 3, paddingHorizontal: 6 },
  count: { fontFamily: F.black, fontSize: 15, color: C.white },
  body: { flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' },
});
