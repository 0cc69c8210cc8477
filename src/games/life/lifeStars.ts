const STEPS = [0.9, 0.72, 0.5, 0.28];

/** 1 to 5 for a part of the full score. */
export function starsFor(part: number): number {
  const step = STEPS.findIndex((least) => part >= least);
  return step < 0 ? 1 : 5 - step;
}

export const starRow = (stars: number): string => '⭐'.repeat(stars) + '☆'.repeat(Math.max(0, 5 - stars));
