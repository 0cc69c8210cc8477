import { useEffect, useState } from 'react';
import type { GameContents, GcGame } from './gameContent';
import { cachedPins, consumePin, frozenPin, pinFor, prefetchDailyPins } from './dailyPins';

/** As long as a game may wait for the server. */
const PATIENCE_MS = 1500;

interface DailyPinState<Game extends GcGame> {
  ready: boolean;
  /** Null: the phone's own puzzle. */
  pin: GameContents[Game] | null;
}

function known<Game extends GcGame>(game: Game, date: string): DailyPinState<Game> {
  const ready = frozenPin(game, date) !== undefined || cachedPins(date) !== null;
  return { ready, pin: ready ? pinFor(game, date) : null };
}

/** What a game plays on a day. It never changes under a player. */
export function useDailyPin<Game extends GcGame>(game: Game, date: string): DailyPinState<Game> {
  const [state, setState] = useState(() => known(game, date));
  const [first] = useState(state);
  useEffect(() => {
    if (first.ready) consumePin(game, date, first.pin);
    const request = prefetchDailyPins(date);
    if (first.ready) return;
    let waiting = true;
    const stop = () => {
      waiting = false;
      clearTimeout(timer);
    };
    const begin = () => {
      if (!waiting) return;
      stop();
      setState({ ready: true, pin: consumePin(game, date) });
    };
    const timer = setTimeout(begin, PATIENCE_MS);
    void request.then(begin);
    return stop;
  }, [game, date, first]);
  return state;
}
