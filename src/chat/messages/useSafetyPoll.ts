/*
 * Runs a chain of timers in which the next one is set only after the load has settled, so a slow
 * load is not overtaken by the next tick. A change of connection, foreground or pace ends the
 * chain and starts a new one with misses at zero.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useForeground } from '@/core/live/appHub';
import { nextPollDelay, type PollPace } from '@/core/live/liveTiming';

interface SafetyPollOptions extends PollPace {
  connected: boolean;
  enabled?: boolean;
  refetchOnForeground?: boolean;
}

/** Reloads now and then beside a live connection, and more eagerly while it is down. */
export function useSafetyPoll(
  load: () => Promise<unknown>,
  { connected, enabled = true, liveMs, offlineMs, maxOfflineMs, refetchOnForeground = false }: SafetyPollOptions,
): void {
  const foreground = useForeground();
  const wasInFront = useRef(foreground);
  // Calls the latest `load` without making it a dependency, so a new function on each render
  // doesn't restart the timer.
  const reload = useEffectEvent(async () => {
    await load().catch(() => {}); // The next one may succeed.
  });

  useEffect(() => {
    const returned = foreground && !wasInFront.current;
    wasInFront.current = foreground;
    if (!enabled) return;
    if (returned && refetchOnForeground) void reload();

    let timer: ReturnType<typeof setTimeout>;
    // Clearing the timer can't stop a load already running; this flag keeps it from arming another
    // after cleanup.
    let stopped = false;
    let misses = 0;
    const arm = () => {
      const delay = nextPollDelay({ liveMs, offlineMs, maxOfflineMs }, { connected, foreground, misses });
      // With a null delay no timer is set, and the chain rests until a dependency changes.
      if (delay !== null) timer = setTimeout(() => void tick(), delay);
    };
    const tick = async () => {
      await reload();
      if (stopped) return;
      if (!connected) misses += 1;
      arm();
    };
    arm();
    return () => {
      stopped = true;
      clearTimeout(timer);
    };
  }, [enabled, connected, foreground, liveMs, offlineMs, maxOfflineMs, refetchOnForeground]);
}
