import { saltedHash } from '../../puzzles/seeded';

export type LevelId = 'easy' | 'normal' | 'hard';

export const LEVELS: readonly { id: LevelId; label: string }[] = [
  { id: 'easy', label: '🌱 Easy' },
  { id: 'normal', label: '🔥 Normal' },
  { id: 'hard', label: '💀 Hard' },
];

/** Everybody gets the same puzzle of a day and level. */
export const dailySeed = (day: number, game: string, level = ''): number => saltedHash(day, `${game}|${level}`);

export const practiceSeed = (): number => Math.floor(Math.random() * 1e9);

export const levelOf = (value: unknown): LevelId => (value === 'easy' || value === 'hard' ? value : 'normal');

/** Each level of a game has its own day, streak and best. */
export const variantOf = (game: string, level: LevelId | null): string => (level === null || level === 'normal' ? game : `${game}.${level}`);
