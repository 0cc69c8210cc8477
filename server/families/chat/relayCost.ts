/** What a call's media costs whoever runs the servers. */
export const GB = 1_000_000_000;

export const CALL_PRICING = {
  freeGbPerMonth: 1000,
  usdPerGb: 0.05,
  rtkUsdPerVideoMin: 0.002,
  rtkUsdPerAudioMin: 0.0005,
  usdToInr: 88,
};
export type CallPricing = typeof CALL_PRICING;

interface RelayRecord {
  path: string;
  /** This side itself sent through a relay. */
  localRelay?: boolean;
  bytesSent: number;
  bytesReceived: number;
}

/** Relayed media counts once a call, however many sides reported it. */
export function relayBytes(records: readonly RelayRecord[]): number {
  const relayed = records.filter(({ path }) => path === 'relay');
  // Without a relayed path nothing is due, even where a record has localRelay set.
  if (relayed.length === 0) return 0;
  const own = records.filter(({ localRelay }) => localRelay);
  // Two sides with localRelay set and 1 GB each add up to 2 GB. With no such flag the sides may be
  // reporting the same bytes, so only the first relayed record counts.
  return (own.length ? own : relayed.slice(0, 1)).reduce((sum, { bytesSent, bytesReceived }) => sum + bytesSent + bytesReceived, 0);
}

export const egressListUsd = (bytes: number, { usdPerGb }: CallPricing = CALL_PRICING): number => (Math.max(0, bytes) / GB) * usdPerGb;

export const rtkCostUsd = (minutes: number, video: boolean, { rtkUsdPerVideoMin, rtkUsdPerAudioMin }: CallPricing = CALL_PRICING): number =>
  Math.max(0, minutes) * (video ? rtkUsdPerVideoMin : rtkUsdPerAudioMin);

export interface CallCost {
  kind: string;
  relayBytes?: number;
  durationMs?: number;
  participants?: number;
  video?: boolean;
  sfuBytes?: number;
}

export function callCostUsd({ kind, relayBytes: relayed = 0, durationMs = 0, participants = 1, video = false, sfuBytes = 0 }: CallCost, pricing = CALL_PRICING): number {
  // Only a group call is priced by time; for other kinds the duration and participants are
  // ignored.
  if (kind !== 'group') return egressListUsd(relayed, pricing);
  // Minutes are multiplied by people: 600,000 ms with 3 participants make 30 minutes, or 0.06
  // dollars with video. The sfuBytes are charged from the first one, without the free allowance.
  return rtkCostUsd((durationMs / 60_000) * Math.max(1, participants), video, pricing) + egressListUsd(sfuBytes, pricing);
}

/** What of the month's free gigabytes is left, and what is due beyond them. */
export function allowance(usedGb: number, { freeGbPerMonth: freeGb, usdPerGb }: CallPricing = CALL_PRICING) {
  // A negative reading counts as zero, so remainingGb can't exceed the free amount.
  const used = Math.max(0, usedGb);
  const overGb = Math.max(0, used - freeGb);
  return { freeGb, usedGb: used, remainingGb: Math.max(0, freeGb - used), overGb, billableUsd: overGb * usdPerGb };
}

/**
 * With 980 GB used, 20 are still free, so sending 50 more bills 30, which is 1.5 dollars.
 */
export const egressCostUsd = (gb: number, usedGb = 0, pricing = CALL_PRICING): number =>
  Math.max(0, gb - allowance(usedGb, pricing).remainingGb) * pricing.usdPerGb;

export const usdToInr = (usd: number, pricing = CALL_PRICING): number => usd * pricing.usdToInr;
