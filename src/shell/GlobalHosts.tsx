import { Suspense } from 'react';
import { Deferred } from './Deferred';
import type { HostEntry } from './wiring';

const never = () => false;

function WakingHost({ Host, useWake = never }: HostEntry) {
  const wake = useWake();
  return (
    <Deferred wake={wake}>
      <Suspense fallback={null}>
        <Host />
      </Suspense>
    </Deferred>
  );
}

/** Hosts that the first screen doesn't wait for. */
export const GlobalHosts = ({ hosts }: { hosts: readonly HostEntry[] }) =>
  hosts.map((host) => <WakingHost key={host.name} {...host} />);
