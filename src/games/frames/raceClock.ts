import { MINI_ROUND_SECONDS } from '../minigames/miniGames';

/** 1:05, or 42s. */
export const clockText = (s: number): string => (s >= 60 ? `${Math.floor(s / 60)}:${String(s % 60).padStart(2, '0')}` : `${s}s`);

/** How full the tank is, 0 to 1. */
export const fuelOf = (s: number): number => Math.min(1, Math.max(0, s / MINI_ROUND_SECONDS));
