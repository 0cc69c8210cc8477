/*
 * Mounts each host behind its own `Deferred`, so waking one doesn't hurry the rest, and inside its
 * own `SafePart` and `Suspense`.
 */
import { Suspense } from 'react';
import { SafePart } from '@/ui/SafePart';
import { Deferred } from './Deferred';
import type { HostEntry } from './wiring';

/**
 * A host without `useWake` simply waits for the frames to settle.
 */
const never = () => false;

function WakingHost({ name, Host, useWake = never }: HostEntry) {
  const wake = useWake();
  return (
    <Deferred wake={wake}>
      <SafePart source={`host:${name}`}>
        <Suspense fallback={null}>
          <Host />
        </Suspense>
      </SafePart>
    </Deferred>
  );
}

/** Hosts that the first screen doesn't wait for. */
export const GlobalHosts = ({ hosts }: { hosts: readonly HostEntry[] }) =>
  hosts.map((host) => <WakingHost key={host.name} {...host} />);
