import { textSeed } from '@/core/chance';

/** A number that puts keys in an order of their own for each seed, the same on every phone. */
export const seededRank = (seed: string, key: string): number => textSeed(`${seed}|${key.toLowerCase()}`);
