/*
 * Holds work back until a screen has finished opening, with a timer for when no such event
 * arrives. The hook wraps the navigation listener as a subscribe function, and gateOnTransition
 * lets whichever comes first win, then drops both.
 */
import { useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';

interface Timers {
  set: (callback: () => void, ms: number) => unknown;
  clear: (handle: unknown) => void;
}
type Subscribe = (callback: () => void) => () => void;

const platformTimers: Timers = {
  set: (callback, ms) => setTimeout(callback, ms),
  clear: (handle) => clearTimeout(handle as ReturnType<typeof setTimeout>),
};

/** Calls `onDone` once: at the end of a transition, or after `ms`. Returns a cancel. */
export function gateOnTransition(
  subscribe: Subscribe | null,
  onDone: () => void,
  timers: Timers = platformTimers,
  ms = 600,
): () => void {
  let fired = false;
  let unsubscribe: (() => void) | undefined;
  const release = () => {
    // Cancelling sets this too, so an event that still arrives afterwards can't call onDone.
    fired = true;
    unsubscribe?.();
    timers.clear(timer);
  };
  const fire = () => {
    if (fired) return;
    release();
    onDone();
  };
  const timer = timers.set(fire, ms);
  unsubscribe = subscribe?.(fire);
  // A subscribe that calls back at once fires before unsubscribe is assigned, so release had
  // nothing to call and the listener is dropped here.
  if (fired) unsubscribe?.();
  return release;
}

type TransitionListener = (event: { data?: { closing?: boolean } }) => void;
interface TransitionSource {
  addListener?: (name: 'transitionEnd', listener: TransitionListener) => () => void;
}

/** False until the screen's opening transition has ended: heavy work waits for it. */
export function useTransitionDone(ms = 600): boolean {
  const navigation = useNavigation() as unknown as TransitionSource;
  const [done, setDone] = useState(false);
  useEffect(() => {
    if (done) return;
    const subscribe: Subscribe | null = navigation.addListener
      ? (callback) =>
          navigation.addListener!('transitionEnd', (event) => {
            // The end of a closing transition arrives under the same name and must not count.
            if (!event.data?.closing) callback();
          })
      : null;
    return gateOnTransition(subscribe, () => setDone(true), platformTimers, ms);
  }, [navigation, ms, done]);
  return done;
}
