/**
 * Checks the stored choice of runner, so that nothing stored, or an unknown word, ends as 'boy'.
 */
export const RUNNERS = ['boy', 'girl'] as const;
export type Skater = (typeof RUNNERS)[number];

export const DEFAULT_RUNNER: Skater = 'boy';
export const RUNNER_KEY = 'qz.ctf.runner';

/**
 * Spells the names out again, so one added to RUNNERS alone would be turned down here.
 */
export const isRunner = (value: unknown): value is Skater => value === 'boy' || value === 'girl';

/** Whom the player chose last. */
export function pickRunner(get: (key: string) => string | null): Skater {
  const stored = get(RUNNER_KEY);
  return isRunner(stored) ? stored : DEFAULT_RUNNER;
}
