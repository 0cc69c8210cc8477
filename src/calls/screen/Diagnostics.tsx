/*
 * Reads the connection's stats at once and then every second, and shows them in the overlay until
 * it unmounts. Each sample is kept with its time and serves as the mark for the next, so rates can
 * appear from the second reading on.
 */
import { useEffect, useState } from 'react';
import { statsEntries } from '../CallsApi';
import { DebugOverlay } from '../chrome/DebugOverlay';
import type { Call } from '../engine/callEngine';
import { type CallDiagnostics, debugFromStats } from '../rules/callStats';

const READ_MS = 1000;

/** Reads a running call's connection while somebody looks. */
export function Diagnostics({ call, onClose }: { call: Call; onClose: () => void }) {
  const [sample, setSample] = useState<(CallDiagnostics & { at: number }) | null>(null);
  useEffect(() => {
    const read = async () => {
      const entries = await statsEntries(call.connection());
      const at = Date.now();
      // The updater form hands over the newest sample; `sample` itself would stay null inside this
      // effect, which runs once per call.
      setSample((before) => ({ ...debugFromStats(entries, before, at), at }));
    };
    void read();
    const timer = setInterval(() => void read(), READ_MS);
    return () => clearInterval(timer);
  }, [call]);
  const connection = call.connection();
  return (
    <DebugOverlay
      d={sample}
      conn={connection?.connectionState ?? 'new'}
      ice={connection?.iceConnectionState ?? 'new'}
      signaling={connection?.signalingState ?? 'new'}
      turn={call.relays()}
      onClose={onClose}
    />
  );
}
