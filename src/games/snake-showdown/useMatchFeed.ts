import { useRef, useState } from 'react';
import { type ShowdownEvent, type ShowdownFood, type ShowdownSnake, ssZoneRadius } from './arena';
import { emptyHud, feedLines, hudOf, isOutside, keepHud, type KillFeedLine, type SnakeHudState, zoneIn } from './hudState';
import type { SnakeArenaHandle } from './SnakeArena';
import { buildSnap, fxQueue } from './snap';
import { cueEvents, makeNom, makeTension } from './snakeCues';

/** One moment of a match, from the rules on this phone or from the server. */
export interface MatchMoment {
  tick: number;
  snakes: readonly ShowdownSnake[];
  food: Iterable<ShowdownFood>;
  events: readonly ShowdownEvent[];
  me: number;
  names: readonly string[];
  /** Until the next one, in ms. */
  dur: number;
  /** Now is when the glass is brought up to date. */
  refresh: boolean;
}

/** How far round the followed snake the views may look. */
const VIEW = 1150;
const LINES = 3;

/** Shows, sounds and tells each moment of a match. */
export function useMatchFeed() {
  const arena = useRef<SnakeArenaHandle>(null);
  const [hud, setHud] = useState<SnakeHudState>(emptyHud);
  const [feed, setFeed] = useState<readonly KillFeedLine[]>([]);
  const [kit] = useState(() => ({ queue: fxQueue(), nom: makeNom(), tension: makeTension() }));

  const show = ({ tick, snakes, food, events, me, names, dur, refresh }: MatchMoment): void => {
    const { queue, nom, tension } = kit;
    const own = snakes[me];
    if (own?.alive) {
      const soon = zoneIn(tick);
      nom(own.mass, own.x, own.y, queue);
      tension(snakes, me, isOutside(own, tick), soon > 0 && soon <= 3);
    }
    if (events.length > 0) {
      const { shake } = cueEvents(events, snakes, me, queue);
      if (shake > 0) arena.current?.shake(shake);
      const lines = feedLines(events, snakes, me, tick);
      if (lines.length > 0) setFeed((old) => [...old, ...lines].slice(-LINES));
    }
    arena.current?.push(buildSnap(snakes, food, ssZoneRadius(tick), me, names, dur, queue, VIEW));
    if (!refresh) return;
    setHud((old) => keepHud(old, hudOf(snakes, me, tick)));
    if (tick % 60 === 0) setFeed((old) => (old.length > 0 ? old.slice(1) : old));
  };
  return { arena, hud, feed, show };
}
