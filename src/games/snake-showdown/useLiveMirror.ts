import { useRef, useState } from 'react';
import { useNavFocused } from '@/ui/activity';
import { emptyMirror, type ShowdownFrame, ssApply } from './showdownFrames';
import type { ShowdownEvent } from './arena';
import { useMatchFeed } from './useMatchFeed';

interface LiveMirrorOptions {
  /** By snake, in person's ids. */
  snakes: readonly string[];
  me: string;
  nameOf: (id: string) => string | undefined;
  send: (frame: { type: 'sync' }) => boolean;
}

/** From one frame to the next, in ms. */
const FRAME_MS = 100;
const ASK_AGAIN_MS = 1000;

/** Keeps this phone's picture of a match that the server plays, and shows it frame by frame unless another screen lies over it. */
export function useLiveMirror({ snakes, me, nameOf, send }: LiveMirrorOptions) {
  const { show, ...glass } = useMatchFeed();
  const [mirror] = useState(emptyMirror);
  const askedAt = useRef(0);
  const shown = useNavFocused();

  const take = (frame: ShowdownFrame, events: readonly ShowdownEvent[] = []): void => {
    if (!ssApply(mirror, frame)) {
      if (Date.now() - askedAt.current < ASK_AGAIN_MS) return;
      askedAt.current = Date.now();
      send({ type: 'sync' });
      return;
    }
    if (!shown) return;
    const { tick, food } = mirror;
    const news = frame.k === 0 ? frame.ev : events;
    show({
      tick,
      snakes: mirror.snakes,
      food: food.values(),
      events: news,
      me: snakes.indexOf(me),
      names: mirror.snakes.map(({ name }, i) => nameOf(snakes[i] ?? '') ?? name),
      dur: FRAME_MS,
      // The last frame of a match comes at any tick.
      refresh: frame.k === 1 || tick % 4 === 0 || news.length > 0,
    });
  };
  return { ...glass, take };
}
