const MAX_KEYS = 5000;

/** Whether the key may act again: at most `limit` times within any `windowMs`. What is allowed is counted. */
export function allowHit(hits: Map<string, number[]>, key: string, now: number, limit: number, windowMs: number): boolean {
  const since = now - windowMs;
  const recent = (hits.get(key) ?? []).filter((at) => at > since);
  const allowed = recent.length < limit;
  if (allowed) recent.push(now);
  hits.set(key, recent);
  if (allowed && hits.size > MAX_KEYS) {
    for (const [other, times] of hits) if ((times.at(-1) ?? since) <= since) hits.delete(other);
  }
  return allowed;
}
