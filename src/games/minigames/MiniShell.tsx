/*
 * Draws one quick game from its intro to its result, choosing what to show by the phase that
 * `useMiniRun` reports: 'intro', 'handOver', 'playing' or 'done'. The run's progress stays in that
 * hook; the component itself holds only the people, read from the saved roster and stored again
 * when a game for several players starts. The round gets its seed and callbacks from the run. The
 * clock travels by context instead, so that a header can follow it without the whole frame being
 * drawn anew.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PausedOverlay } from '@/games/shell/PausedOverlay';
import { FocusScreen } from '@/ui/activity';
import { accentFor, lighter } from '../results/brandFor';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { defaultRoster, finalizeRoster, type RosterEntry } from '../roster/rosterRules';
import { loadRoster, saveRoster } from '../roster/savedRoster';
import { Countdown } from '../rooms/lobby/Countdown';
import { RoomBackdrop } from '../rooms/lobby/RoomBackdrop';
import { MiniClockContext, useMiniClock } from './miniClock';
import { MINI_GAMES, MINI_ROUND_SECONDS } from './miniGames';
import { MiniHandOver } from './MiniHandOver';
import { MiniHeader } from './MiniHeader';
import { MiniIntro } from './MiniIntro';
import { MiniResult } from './MiniResult';
import type { MiniHeaderProps, MiniShellProps, MiniSkin } from './miniRound';
import { PlayClock } from './PlayClock';
import { useMiniRun } from './useMiniRun';

/**
 * One shared object, so a shell without a skin hands on the same reference at each draw.
 */
const BARE: MiniSkin = {};
const MOST_PLAYERS = 4;
const seatName = (position: number) => `Player ${position + 1}`;

/** Whoever shared this phone last time. */
function lastPlayers(): RosterEntry[] {
  // Saved entries take their seats by position and the defaults fill the rest: two saved people
  // leave 'Player 3' and 'Player 4' in place. Entries beyond the default seats are dropped.
  const saved = loadRoster('minis', 'players') ?? [];
  return defaultRoster(MOST_PLAYERS, seatName).map((seat, i) => saved[i] ?? seat);
}

/** The frame in which every game of a minute runs: intro, turns, clock, pause and result. */
export function MiniShell({ id, Round, skin = BARE }: MiniShellProps) {
  const game = MINI_GAMES.find((each) => each.id === id);
  if (!game) throw new Error(`No game is called ${id}.`);
  const { top } = useSafeAreaInsets();
  const fuelDriven = skin.fuelDriven === true;
  const run = useMiniRun(id, { fuelDriven, countsIn: !skin.plain });
  // Passed as a function, not called, so the saved roster is read at the first draw only.
  const [people, setPeople] = useState(lastPlayers);
  const names = people.map(({ name }) => name);
  const start = () => {
    if (run.players > 1) {
      const playing = finalizeRoster(people.slice(0, run.players), seatName);
      // With two playing out of four, the other two stay behind them in the list, so their names
      // are there again when the number of players goes up. A solo start leaves the saved roster
      // as it was.
      const all = [...playing, ...people.slice(run.players)];
      setPeople(all);
      saveRoster('minis', 'players', all);
    }
    run.start();
  };
  const accent = skin.accent ?? lighter(accentFor(id));
  const underWay = run.phase === 'playing' || run.phase === 'handOver';
  const leave = useGameExitGuard('fresh', underWay, { onAsk: run.setAsking });

  // This return has to stay below the hooks, which must run in the same order at every draw. The
  // seed as key gives each finished run a result with fresh state.
  if (run.phase === 'done') {
    const { difficulty, scores, stats, best, award } = run;
    return <MiniResult key={run.seed} {...{ game, skin, difficulty, people, scores, stats, best, award }} onAgain={run.again} />;
  }

  // Solo, the difficulty stands where a name would: 'hard' becomes 'Hard'.
  const who = run.players > 1 ? names[run.turn]! : run.difficulty.replace(/^./, (letter) => letter.toUpperCase());
  const Header = skin.header;
  // A new seed remounts the round, which is how its state starts over. Its `secondsLeft` is a
  // snapshot from `getState()`, not a subscription. Restarting from the pause is offered to a solo
  // player only.
  return (
    <MiniClockContext value={run.clock}>
      <FocusScreen statusBar="light">
        <Ground skin={skin} playing={run.phase === 'playing'} accent={accentFor(id)} />
        <View style={[styles.fill, { paddingTop: top }]}>
          {run.phase === 'playing' && Header ? (
            <SkinHeader Header={Header} label={who} onClose={leave} />
          ) : (
            <MiniHeader
              label={run.phase === 'intro' ? '' : game.name}
              sub={run.phase === 'intro' ? '' : who}
              onClose={leave}
              clock={run.phase === 'playing' ? fuelDriven ? <PlayClock running={run.running} turnKey={run.seed} /> : undefined : false}
            />
          )}
          {run.phase === 'intro' && (
            <MiniIntro
              game={game}
              accent={accent}
              icon={skin.icon}
              panel={skin.intro}
              length={fuelDriven ? (skin.modeLabel ?? 'No clock').toUpperCase() : `${MINI_ROUND_SECONDS} SECONDS · SOLO OR PASS THE PHONE`}
              note={fuelDriven ? skin.note : undefined}
              difficulty={run.difficulty}
              onDifficulty={run.setDifficulty}
              players={run.players}
              onPlayers={run.setPlayers}
              people={people.slice(0, run.players)}
              onPeople={(playing) => setPeople([...playing, ...people.slice(run.players)])}
              seatName={seatName}
              startTone={skin.startTone}
              onStart={start}
            />
          )}
          {run.phase === 'handOver' && <MiniHandOver name={names[run.turn]!} scores={run.scores} accent={accent} onReady={run.nextTurn} />}
          {run.phase === 'playing' && (
            <Round
              key={run.seed}
              seed={run.seed}
              difficulty={run.difficulty}
              paused={run.held}
              initialScore={0}
              best={run.best}
              secondsLeft={run.clock.getState().seconds}
              {...run.reports}
            />
          )}
        </View>
        <Countdown to={run.phase === 'playing' ? run.startsAt : null} onGo={run.counted} />
        <PausedOverlay visible={run.phase === 'playing' && run.paused} onResume={run.resume} onRestart={run.players === 1 ? run.start : undefined} />
      </FocusScreen>
    </MiniClockContext>
  );
}

/**
 * Subscribes to the clock in a component of its own because `MiniShell` sits above the provider:
 * the hook called there would read the context's default store, which isn't this run's. Each tick
 * then redraws just the header.
 */
function SkinHeader({ Header, ...props }: { Header: React.ComponentType<MiniHeaderProps> } & Pick<MiniHeaderProps, 'label' | 'onClose'>) {
  return <Header {...props} {...useMiniClock()} />;
}

/**
 * A string is a flat colour and a triple a gradient; with neither, the room's backdrop is lit in
 * the accent. Only `playBg` can be a gradient, so outside play the ground is flat or the backdrop.
 */
function Ground({ skin: { playBg, chromeBg }, playing, accent }: { skin: MiniSkin; playing: boolean; accent: string }) {
  const own = playing ? playBg : chromeBg;
  if (!own) return <RoomBackdrop lamp={accent} />;
  if (typeof own === 'string') return <View style={[StyleSheet.absoluteFill, { backgroundColor: own }]} />;
  return <LinearGradient colors={own} style={StyleSheet.absoluteFill} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
