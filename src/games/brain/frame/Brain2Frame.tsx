/*
 * Runs a puzzle around any board: picks the day, level and seed, keeps the clock, saves what is
 * half done and books the result. The outer component decides which round is on and remounts the
 * inner one through its key, so a round's clock, saver and end belong to that round alone. The
 * board reports back in two ways: through persist, which feeds the saved snapshot, and through
 * onDone, which ends the round. A finished daily result is stored under its day and shown again on
 * return; practice leaves the daily statistics alone.
 */
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRecord, num, numOrNull, objectOf, type Raw } from '@/core/records/readers';
import { onAppBackground } from '@/core/live/appHub';
import { sameSession } from '@/core/session/epoch';
import { readJson, writeJson } from '@/core/storedJson';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { gameTitle } from '../../catalogue/gameTitle';
import { reportProgress } from '../../minigames/progress';
import { createEnd } from '../../puzzles/createEnd';
import { finishDay, loadStats, progressKey } from '../../puzzles/finishDay';
import { HowTo, type HowToRow } from '../../puzzles/frame/HowTo';
import { toPuzzlesHub } from '../../puzzles/frame/toPuzzlesHub';
import { puzzleLiveStreak } from '../../puzzles/puzzleStats';
import { endOfPuzzleDay, puzzleDay } from '../../puzzles/seeded';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { useResumePause } from '../../saves/saveHooks';
import { clearSnapshot, discardSnapshot, readSnapshot, writeSnapshot } from '../../saves/saveStore';
import { PausedOverlay } from '@/games/shell/PausedOverlay';
import { hype } from '@/games/shell/voice/hype';
import type { BrainBoardProps } from './brainBoard';
import { type BrainResult, isBrainResult, TIME_LABELS } from './brainResult';
import { createBrainRun } from './brainRun';
import { dailySeed, type LevelId, levelOf, LEVELS, practiceSeed, variantOf } from './brainSeeds';
import { Pills } from './Pills';
import { ResultPanel } from './ResultPanel';
import { PuzzleShell } from './PuzzleShell';
import { TimerChip } from './TimerChip';
import { usePuzzleHowTo } from './usePuzzleHowTo';

interface Brain2FrameProps {
  /** Its id in the catalogue, which is its address too. */
  game: string;
  Board: ComponentType<BrainBoardProps>;
  accent: string;
  tint: string;
  steps: readonly HowToRow[];
  example?: ReactNode;
  /**
   * False gives one puzzle a day, without the level pills and with statistics for the game as a
   * whole.
   */
  levels?: boolean;
  /** The outcomes that its statistics tell apart, the best first. */
  buckets?: readonly string[];
}

/** A game under way, as it is kept. */
interface BrainSaveState {
  level: LevelId;
  /**
   * The seed of a practice puzzle, or null for the daily one.
   */
  practice: number | null;
  seed: number;
  elapsedMs: number;
  /**
   * Whatever the board handed to persist.save, by key.
   */
  board: Raw;
}

/** Before this nobody has begun, so nobody is asked whether to leave. */
const STARTED_MS = 3000;
const SAVE_AFTER_MS = 600;

/**
 * Reads stored data field by field, as it may be damaged or of another shape. A missing seed
 * becomes -1, which fits no round unless its seed is -1 too, and a negative time becomes 0.
 */
function savedGame(key: string): BrainSaveState | null {
  const state = readSnapshot(key)?.state;
  if (!isRecord(state)) return null;
  return { level: levelOf(state.level), practice: numOrNull(state.practice), seed: num(state.seed, -1), elapsedMs: Math.max(0, num(state.elapsedMs)), board: objectOf(state.board) };
}

/** One save takes all changes of a moment. */
function createSaver(save: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const now = () => {
    clearTimeout(timer);
    timer = undefined;
    save();
  };
  return {
    now,
    soon() {
      // A running timer is left alone, so steady play cannot put the save off: changes at 0, 200
      // and 500 ms are written together at 600.
      timer ??= setTimeout(now, SAVE_AFTER_MS);
    },
  };
}

/** A puzzle a day for each level, as many as one likes besides, and whatever was left half done. */
export function Brain2Frame(props: Brain2FrameProps) {
  const { game, levels = true } = props;
  const levelKey = `qz.puzzle.${game}.level`;
  const [visit, setVisit] = useState(() => {
    // A kept game decides level and practice, ahead of the level last chosen.
    const saved = savedGame(`brain:${game}`);
    // The day holds past midnight: what is half solved must not change under the player.
    return { day: puzzleDay(), saved, level: saved?.level ?? levelOf(readJson(levelKey)), practice: saved?.practice ?? null, restarts: 0 };
  });
  const { day, level, practice, restarts } = visit;
  const variant = variantOf(game, levels ? level : null);
  const seed = practice ?? dailySeed(day, game, levels ? level : '');
  // The daily seed is made from the day, so a kept daily game is taken up just when its seed is
  // still the one for this round.
  const saved = visit.saved?.seed === seed ? visit.saved : null;

  // Moving on reads the day afresh, which is how a player gets past midnight to the new puzzle,
  // and drops the kept game.
  const go = (next: { level?: LevelId; practice: number | null }) => setVisit((now) => ({ ...now, ...next, day: puzzleDay(), saved: null }));
  return (
    <BrainRound
      key={`${variant} ${seed} ${restarts}`}
      {...props}
      round={{ day, level, practice, seed, variant, saved }}
      setLevel={(next) => {
        writeJson(levelKey, next);
        // Choosing a level leads to its daily puzzle, even out of practice.
        go({ level: next, practice: null });
      }}
      practise={() => {
        juice.whoosh();
        go({ practice: practiceSeed() });
      }}
      goToday={() => go({ practice: null })}
      startOver={() => {
        discardSnapshot(`brain:${game}`);
        // The seed stays the same, so the higher count is what changes the key and gives an empty
        // board.
        setVisit((now) => ({ ...now, saved: null, restarts: now.restarts + 1 }));
      }}
    />
  );
}

interface BrainRoundProps extends Brain2FrameProps {
  round: { day: number; level: LevelId; practice: number | null; seed: number; variant: string; saved: BrainSaveState | null };
  setLevel: (level: LevelId) => void;
  practise: () => void;
  goToday: () => void;
  startOver: () => void;
}

function BrainRound({ game, Board, accent, tint, steps, example, levels = true, buckets = TIME_LABELS, round, setLevel, practise, goToday, startOver }: BrainRoundProps) {
  const { day, level, practice, seed, variant, saved } = round;
  const calm = useCalm();
  const today = practice === null;
  const saveKey = `brain:${game}`;
  const dayKey = progressKey(variant, day);
  // React calls sameSession once, on mount, and keeps the function it returns. It is asked before
  // progress is written, so that a round is not booked to a session that came later.
  const [isMine] = useState(sameSession);
  const [result, setResult] = useState<BrainResult | null>(() => {
    const stored = today ? readJson(dayKey) : null;
    return isBrainResult(stored) ? stored : null;
  });
  // Apart from result, because a round can be counted while its board is still on screen.
  const [shown, setShown] = useState(result !== null);
  const [stats, setStats] = useState(() => loadStats(variant, buckets.length));
  const resumed = saved !== null && result === null;
  const [run] = useState(() => createBrainRun(saved?.elapsedMs, saved?.board));
  // Lets a round end once; a stored result means that it has ended already.
  const [end] = useState(() => createEnd(result !== null));
  const howTo = usePuzzleHowTo(game);
  const [paused, setPaused] = useResumePause(result === null && !howTo.open, resumed);
  const [asking, setAsking] = useState(false);
  const [started, setStarted] = useState(resumed);
  // The clock stands still during the how-to, a pause, the question about leaving and after the
  // end.
  const running = result === null && !howTo.open && !paused && !asking;

  useEffect(() => {
    run.setRunning(running);
    return () => run.setRunning(false);
  }, [run, running]);
  // Takes three seconds without a break, as each stop clears the timer. A resumed game counts as
  // started at once.
  useEffect(() => {
    if (!running || started) return;
    const timer = setTimeout(() => setStarted(true), STARTED_MS);
    return () => clearTimeout(timer);
  }, [running, started]);

  const savedUntil = today ? endOfPuzzleDay(day) : undefined;
  const leave = useGameExitGuard('saved', started && result === null, { saveKey, savedUntil, onAsk: setAsking, leave: toPuzzlesHub });

  // The saver is made once, so it needs the latest closure to see current values. After the end
  // nothing may be written: the save on unmount would bring back the snapshot that finish has
  // cleared.
  const latestSave = useLatest(() => {
    if (end.isReached() || run.ms() < STARTED_MS || !isMine()) return;
    const state: BrainSaveState = { level, practice, seed, elapsedMs: run.ms(), board: run.board() };
    // Practice has no end of its own and is kept until the end of the day on which it is saved.
    writeSnapshot(saveKey, { route: `/puzzles/${game}`, title: gameTitle(game), emoji: '🧩', until: savedUntil ?? endOfPuzzleDay(puzzleDay()) }, state);
  });
  const [saver] = useState(() => createSaver(() => latestSave.current()));
  // Going to the background or leaving saves at once, since the delayed save might never come. It
  // also clears the timer, so none fires after the unmount.
  useEffect(() => {
    const release = onAppBackground(saver.now);
    return () => {
      release();
      saver.now();
    };
  }, [saver]);
  // Made once, so the board gets the same object on each render; saved holds what was there on
  // mount, not later changes.
  const [persist] = useState(() => ({
    saved: run.board(),
    save(key: string, value: unknown) {
      run.keep(key, value);
      saver.soon();
    },
  }));

  const finish = (ended: BrainResult, stays = false) => {
    // This comes before the check for the end, so that a board which first reported with stays can
    // call again to bring up the panel.
    if (!stays) {
      if (ended.won) {
        juice.win();
        if (!calm) celebrate({ emojis: ['🎉', '✨', '💅', '🔥'] });
      } else juice.lose();
      hype.play(ended.won ? 'win' : 'lose');
      setShown(true);
    }
    if (!end.reach()) return;
    // The player sees the result even if the session has changed; what follows would be stored,
    // and is skipped then.
    setResult(ended);
    if (!isMine()) return;
    clearSnapshot(saveKey);
    const { won, score, bucket, perfect } = ended;
    if (!today) {
      reportProgress({ game, score, won, perfect, difficulty: level });
      return;
    }
    // Read back on the next mount, which then opens on the result instead of the board.
    writeJson(dayKey, ended);
    // Books the day on which the round was opened, though midnight may have passed since.
    const after = finishDay({ game: variant, buckets: buckets.length, day, won, bucket, rounds: 1 });
    setStats(after);
    reportProgress({ game, score, won, perfect, difficulty: level, streak: puzzleLiveStreak(after, day), bestKey: variant });
  };

  if (result && shown) {
    const { won, headline, share, score } = result;
    return (
      <ResultPanel
        game={game}
        variant={variant}
        day={today ? day : null}
        won={won}
        headline={headline}
        share={share}
        score={score}
        stats={stats}
        detail={levels && today ? <Pills dark value={level} options={LEVELS} onChange={setLevel} /> : undefined}
        onPractice={practise}
        onToday={goToday}
      />
    );
  }
  return (
    <PuzzleShell
      game={game}
      day={today ? day : null}
      streak={puzzleLiveStreak(stats, day)}
      tint={tint}
      onHelp={howTo.show}
      onBack={() => leave()}
      aside={<TimerChip running={running} elapsed={run.seconds} />}
      over={
        <PausedOverlay
          visible={paused && !asking && !howTo.open}
          note="Your puzzle and clock are right where you left them."
          onResume={() => setPaused(false)}
          onRestart={startOver}
        />
      }
    >
      {levels && (
        <View style={styles.levels}>
          <Pills value={level} options={LEVELS} onChange={setLevel} />
        </View>
      )}
      <Board seed={seed} level={level} day={today ? day : null} accent={accent} calm={calm} elapsed={run.seconds} persist={persist} onDone={finish} />
      {howTo.open && <HowTo title={gameTitle(game)} rows={steps} accent={accent} example={example} foot="A new one every day, and as much practice as you like." onClose={howTo.close} />}
    </PuzzleShell>
  );
}

const styles = StyleSheet.create({ levels: { paddingHorizontal: 8, paddingVertical: 4 } });
