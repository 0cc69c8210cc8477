/*
 * Plays a solo match on a fixed timer. Each tick moves the run one step on and hands its state to
 * useMatchFeed, which supplies what the arena and the HUD show. An open tutorial or panel, a layer
 * in front, the question about leaving or an inactive app skips the whole tick, closing wait
 * included. After a result the match stands still while the remaining ticks are counted, and then
 * `onOver` is called.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLatest } from '@/motion/useLatest';
import { appState } from '@/platform/appState';
import { FocusScreen } from '@/ui/activity';
import { useInFront } from '@/ui/layers/overlay';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { type BotLevel, SS_HZ } from './arena';
import { ControlsPanel } from './ControlsPanel';
import { SnakeArena } from './SnakeArena';
import { SNAKE_WARM } from './snakeCues';
import { SnakeHud } from './SnakeHud';
import { useSnakePrefs } from './snakePrefs';
import { BOTS_BY_LEVEL, createSoloRun, type ShowdownSoloResult } from './soloMatch';
import { Tutorial } from './Tutorial';
import { useMatchFeed } from './useMatchFeed';

export interface SoloRunProps {
  seed: number;
  level: BotLevel;
  skin: number;
  onOver: (result: ShowdownSoloResult) => void;
  onQuit: () => void;
}

const TICK_MS = 1000 / SS_HZ;
/** Seconds until a wish is seen in a snapshot. */
const LATENCY = 0.08;
/** A win is looked at shortly, an end a little longer. */
const WON_TICKS = Math.round(0.6 * SS_HZ);
/**
 * Rounded to whole ticks because the wait goes down by 1 and is compared with exactly 0.
 */
const OUT_TICKS = Math.round(1.1 * SS_HZ);
/**
 * Boost is off below this length: at 17 it is, at 18 it isn't.
 */
const SHORT = 18;

/** One match against bots, played by the rules on this phone. */
export function SoloRun({ seed, level, skin, onOver, onQuit }: SoloRunProps) {
  const { arena, hud, feed, show } = useMatchFeed();
  // Read once at mount, without subscribing; the tutorial closes through its own `onDone`.
  const [tutorial, setTutorial] = useState(() => !useSnakePrefs.getState().tutorialSeen);
  const [panel, setPanel] = useState(false);
  const [countdown, setCountdown] = useState(3);
  // A ref, as just the tick reads it and nothing on screen depends on it.
  const asking = useRef(false);
  // Null while the match is on; `wait` counts ticks, not milliseconds.
  const ending = useRef<{ result: ShowdownSoloResult; wait: number } | null>(null);
  const covered = !useInFront();
  const held = useLatest(tutorial || panel || covered);
  // Created once per mount, so a later change of seed, level or skin has no effect without a new
  // key.
  const [run] = useState(() => createSoloRun(seed, level, skin));

  const look = (refresh: boolean) => {
    const { state, names } = run;
    show({ tick: state.tick, snakes: state.snakes, food: state.food, events: state.events, me: 0, names, dur: TICK_MS, refresh });
  };

  // Gets the seconds after the first: the state starts at 3, and the sound for that comes from
  // `begin` or from closing the tutorial.
  const countDown = (seconds: number) => {
    setCountdown(seconds);
    sfx.play(seconds > 0 ? 'countdown' : 'whoosh');
    if (seconds === 0) haptic.thud();
  };

  // An effect event, so the interval is set once and still calls the newest `onOver`.
  const tick = useEffectEvent((): void => {
    if (held.current || asking.current || appState() !== 'active') return;
    const end = ending.current;
    if (end) {
      end.wait -= 1;
      // Compared with 0 and not with "0 or less", so further ticks before the unmount don't report
      // the result again.
      if (end.wait === 0) onOver(end.result);
      return;
    }
    const news = run.tick();
    // News is nothing, a countdown second, or a played step that may bring the result.
    if (!news) return;
    if ('seconds' in news) return countDown(news.seconds);
    const { result } = news;
    // Asks for a refresh on every sixth tick and on the last one, so the final figures don't have
    // to wait for their turn.
    look(result !== undefined || run.state.tick % 6 === 0);
    if (result) ending.current = { result, wait: result.won ? WON_TICKS : OUT_TICKS };
  });

  // Stays silent while the match is held at the start; with the tutorial open, its `onDone` plays
  // this sound.
  const begin = useEffectEvent(() => {
    sfx.warm(SNAKE_WARM);
    if (!held.current) sfx.play('countdown');
    look(true);
  });

  useEffect(() => {
    begin();
    const timer = setInterval(() => tick(), TICK_MS);
    return () => clearInterval(timer);
  }, []);

  const exit = useGameExitGuard('fresh', true, {
    leave: onQuit,
    onAsk: (open) => {
      // Stops the ticks for as long as the question is open, so the match can't end behind it.
      asking.current = open;
    },
    onLeave: run.stop,
  });

  return (
    <FocusScreen statusBar="light">
      <SnakeArena
        ref={arena}
        onSteer={run.steer}
        onBoost={run.boost}
        controls={!hud.out && !tutorial && !panel}
        boostOff={hud.mass < SHORT}
        latency={LATENCY}
      >
        <SnakeHud
          hud={hud}
          feed={feed}
          countdown={tutorial ? 0 : countdown}
          onClose={exit}
          onSettings={() => setPanel(true)}
          sub={`vs ${BOTS_BY_LEVEL[level]} bots · ${level}`}
        />
        {panel && <ControlsPanel paused onClose={() => setPanel(false)} />}
        {tutorial && (
          <Tutorial
            onDone={() => {
              setTutorial(false);
              sfx.play('countdown');
            }}
          />
        )}
      </SnakeArena>
    </FocusScreen>
  );
}
