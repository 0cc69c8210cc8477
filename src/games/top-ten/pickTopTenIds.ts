interface Candidate {
  id: string;
  /** How often it was played. */
  played: number;
}

/** Lists for somebody to play: the least played first, and those of late only when there is nothing else. */
export function pickTopTenIds(candidates: readonly Candidate[], recent: readonly string[], count: number, rand: (below: number) => number): string[] {
  const position = new Map(recent.map((id, i) => [id, i]));
  const fresh = candidates
    .filter(({ id }) => !position.has(id))
    .map((candidate) => ({ ...candidate, luck: rand(1_000_000) }))
    .sort((a, b) => a.played - b.played || a.luck - b.luck);
  const old = candidates.filter(({ id }) => position.has(id)).sort((a, b) => position.get(a.id)! - position.get(b.id)!);
  return [...new Set([...fresh, ...old].map(({ id }) => id))].slice(0, Math.max(0, count));
}
