/** Which pickups of a turn have given their time already. */
export interface TimeBonus {
  grantedMs: number;
  keys: Set<string>;
}

export const timeBonus = (grantedMs = 0): TimeBonus => ({ grantedMs: Math.max(0, grantedMs), keys: new Set() });

/** What a pickup gives now: each gives once. `fin-1@4000` names its own amount. */
export function grantTimeBonus(ledger: TimeBonus, key: string, defaultMs: number, capMs = Infinity): number {
  if (ledger.keys.has(key)) return 0;
  ledger.keys.add(key);
  const at = key.lastIndexOf('@');
  const named = at < 0 ? 0 : Number(key.slice(at + 1));
  const amount = named > 0 && Number.isFinite(named) ? named : defaultMs;
  const granted = Math.max(0, Math.min(amount, capMs - ledger.grantedMs));
  ledger.grantedMs += granted;
  return granted;
}
