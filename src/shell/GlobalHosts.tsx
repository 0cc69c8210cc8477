import { Suspense } from 'react';
import { Deferred } from './Deferred';
import { GLOBAL_HOSTS } from './wiring';

function WakingHost({ Host, useWake }: Pick<(typeof GLOBAL_HOSTS)[number], 'Host' | 'useWake'>) {
  const wake = useWake();
  return (
    <Deferred wake={wake}>
      <Suspense fallback={null}>
        <Host />
      </Suspense>
    </Deferred>
  );
}

/** The hosts that the first screen doesn't wait for. */
export function GlobalHosts() {
  return GLOBAL_HOSTS.map(({ name, Host, useWake }) => <WakingHost key={name} Host={Host} useWake={useWake} />);
}
