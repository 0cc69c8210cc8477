/*
 * Checks the price arithmetic with round numbers; the last line bills 200 GB over the allowance,
 * then the 30 of 50 GB that the 20 GB left don't cover.
 */
import { allowance, callCostUsd, egressCostUsd, GB, relayBytes } from './relayCost';

test('relayed media is paid once, and only beyond the free gigabytes', () => {
  const relay = { path: 'relay', bytesSent: GB, bytesReceived: 0 };
  expect([[relay, relay], [{ ...relay, localRelay: true }, { ...relay, localRelay: true }], [{ ...relay, path: 'p2p', localRelay: true }]].map(relayBytes)).toEqual([GB, 2 * GB, 0]);
  expect(callCostUsd({ kind: 'direct', relayBytes: 2 * GB })).toBeCloseTo(0.1);
  expect(callCostUsd({ kind: 'group', durationMs: 600_000, participants: 3, video: true })).toBeCloseTo(0.06);
  expect([allowance(1200).billableUsd, egressCostUsd(50, 980)]).toEqual([10, 1.5]);
});
