export type Bests = Readonly<Record<string, unknown>>;

export interface BestOutcome {
  /** It beat an earlier best. */
  isNew: boolean;
  /** It is the first score that counts. */
  first: boolean;
}

export function recordBest(bests: Bests, key: string, score: number): BestOutcome & { bests: Bests; prev: number | null } {
  const stored = Object.hasOwn(bests, key) ? bests[key] : null;
  const prev = typeof stored === 'number' && Number.isFinite(stored) ? stored : null;
  const beaten = prev === null ? Number.isFinite(score) && score > 0 : score > prev;
  if (!beaten) return { bests, isNew: false, first: false, prev };
  return { bests: { ...bests, [key]: score }, isNew: prev !== null, first: prev === null, prev };
}

/** A phone that knows no best takes the server's word for it. */
export function reconcileBest({ isNew, first }: BestOutcome, score: number, serverBest?: number | null): BestOutcome {
  return first && serverBest != null ? { isNew: score > serverBest, first: false } : { isNew, first };
}
