import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Raw } from '@/core/records/readers';
import { FocusScreen } from '@/ui/activity';
import { sfx } from '@/ui/sound/sfx';
import type { ShowdownEvent } from './arena';
import { ControlsPanel } from './ControlsPanel';
import type { ShowdownFrame } from './showdownFrames';
import { SnakeArena } from './SnakeArena';
import { SNAKE_WARM } from './snakeCues';
import { SnakeHud } from './SnakeHud';
import { useLiveMirror } from './useLiveMirror';

export interface LiveRunProps {
  /** The ids of the players, by snake. */
  snakes: readonly string[];
  me: string;
  nameOf: (id: string) => string | undefined;
  send: (frame: Raw) => boolean;
  /** Hears the frames of the match until it is called off. */
  listen: (hear: (frame: Raw) => void) => () => void;
  connected: boolean;
  /** The countdown is over. */
  begun: boolean;
  onClose: () => void;
}

/** Seconds until a wish comes back from the server and is seen. */
const LATENCY = 0.16;
const SHORT = 18;

/** A match with others, played by the server and shown here. */
export function LiveRun({ snakes, me, nameOf, send, listen, connected, begun, onClose }: LiveRunProps) {
  const { arena, hud, feed, take } = useLiveMirror({ snakes, me, nameOf, send });
  const [panel, setPanel] = useState(false);
  /** The latest of each. */
  const wishes = useRef<{ steer?: Raw; boost?: Raw }>({});
  const plays = snakes.includes(me);

  const hear = useEffectEvent((frame: Raw) => take(frame.frame as ShowdownFrame, frame.events as ShowdownEvent[] | undefined));
  const sync = useEffectEvent(() => void send({ type: 'sync' }));
  useEffect(() => {
    sfx.warm(SNAKE_WARM);
    const release = listen((frame) => hear(frame));
    sync();
    return release;
  }, [listen]);

  const wish = (kind: 'steer' | 'boost', wanted: Raw) => {
    const frame = { type: kind, ...wanted };
    wishes.current[kind] = frame;
    if (begun) send(frame);
  };
  // Before the start, and over a broken line, the server hears none.
  const repeat = useEffectEvent(() => {
    for (const frame of Object.values(wishes.current)) send(frame);
  });
  const heard = begun && connected;
  useEffect(() => {
    if (heard) repeat();
  }, [heard]);

  const sub = !connected ? 'Reconnecting…' : plays && hud.out && hud.total > 0 ? 'You’re out · watching the rest' : plays ? undefined : 'You are watching this one';
  return (
    <FocusScreen statusBar="light">
      <SnakeArena
        ref={arena}
        onSteer={(a) => wish('steer', { a })}
        onBoost={(on) => wish('boost', { on })}
        controls={plays && !hud.out && !panel}
        boostOff={hud.mass < SHORT}
        watches={!plays || (hud.out && hud.total > 0)}
        latency={LATENCY}
      >
        <SnakeHud hud={hud} feed={feed} countdown={0} onClose={onClose} onSettings={() => setPanel(true)} sub={sub} />
        {panel && <ControlsPanel paused={false} onClose={() => setPanel(false)} />}
      </SnakeArena>
    </FocusScreen>
  );
}
