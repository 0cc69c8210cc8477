/** What a deck goes through while it is made. */
export const ZIR_STAGES = ['understanding', 'writing', 'cards', 'checking', 'polishing', 'saving', 'done', 'error'] as const;

const PERCENT = new Map<string, number>([
  ['understanding', 4],
  ['writing', 10],
  ['checking', 86],
  ['polishing', 80],
  ['saving', 94],
  ['done', 100],
]);

/** How far along a stage is; `n` of `total` cards are written. */
export function stagePct(stage: string, n = 0, total = 0): number {
  if (stage === 'cards') return 12 + (total > 0 ? Math.round(70 * Math.min(1, n / total)) : 0);
  return PERCENT.get(stage) ?? 0;
}
