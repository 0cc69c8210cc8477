import { createStore } from 'zustand';

/** What stands round the jar in words and buttons, copied from the run whenever something has happened. */
export interface SquishHud {
  score: number;
  drops: number;
  merges: number;
  popReady: boolean;
  shakeReady: boolean;
  tiltReady: boolean;
  bombs: number;
  wilds: number;
  special: number;
  popArmed: boolean;
  over: boolean;
}

export const createHud = () =>
  createStore<SquishHud>(() => ({ score: 0, drops: 0, merges: 0, popReady: false, shakeReady: false, tiltReady: false, bombs: 0, wilds: 0, special: 0, popArmed: false, over: false }));
export type HudStore = ReturnType<typeof createHud>;
