/*
 * Decides whether a drawn path solves its puzzle and writes the share text for it.
 */
import { nextStop, type PathPuzzle } from '../../grids/pathPuzzle';
import { puzzleMark } from '../frame/brainResult';
import type { LevelId } from '../frame/brainSeeds';

/**
 * Cells along one side, so a solved easy path has 25 cells and a hard one 49.
 */
export const PATH_SIZE: Record<LevelId, number> = { easy: 5, normal: 6, hard: 7 };

/** The line may pass the last stop before it fills the rest. */
export const pathSolved = (puzzle: PathPuzzle, path: readonly number[]): boolean =>
  path.length === puzzle.n ** 2 && nextStop(puzzle, path) === puzzle.last + 1;

/**
 * Zero rewinds get their own wording; other counts are printed as they are.
 */
export const pathShare = (day: number | null, label: string, clockText: string, rewinds: number): string =>
  [`🛺 Quipzy Speedrun Path ${puzzleMark(day)} · ${label}`, `⏱️ ${clockText} · ${rewinds === 0 ? 'zero rewinds 🎯' : `${rewinds} rewinds`}`].join('\n');
