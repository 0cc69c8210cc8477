import { createContext, use } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { MINI_ROUND_SECONDS } from './miniGames';

interface MiniClock {
  seconds: number;
  total: number;
  pulse: number;
}

/** Apart from the frame's state, so that a second doesn't draw the round anew. */
export const createMiniClock = (): StoreApi<MiniClock> => createStore(() => ({ seconds: MINI_ROUND_SECONDS, total: MINI_ROUND_SECONDS, pulse: 0 }));

const still = createMiniClock();
export const MiniClockContext = createContext(still);

export const useMiniClock = (): MiniClock => useStore(use(MiniClockContext));

/** Whole seconds left of the turn around it; a full turn where there is none. */
export const useMiniSecondsLeft = (): number => useStore(use(MiniClockContext), ({ seconds }) => seconds);
