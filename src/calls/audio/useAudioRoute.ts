/*
 * Polls the platform for audio outputs while a call is active and turns the answers into a route,
 * a list of outputs and a Bluetooth name. Each answer goes through follow, which compares it with
 * the last list seen and selects a new route only where the change calls for it. Choices of the
 * user and of follow both pass through setRoute, so the shown route and the request to the
 * platform go together.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type AudioOutput, audioOutputs, selectAudioOutput } from '@/platform/callAudio';
import { type AudioRoute, BUILT_IN, defaultRoute, normalizeOutputs, routeAfterChange, routeButtonMode, sameOutputs, toggleBuiltIn } from './audioRoutes';

const POLL_MS = 1500;
const NAME_MAX = 40;

const describe = ({ id, label = '' }: AudioOutput) => `${id} ${label}`;

function bluetoothName(devices: readonly AudioOutput[]): string | null {
  // A label that is blank or says just 'Bluetooth' counts as no name, as it would tell no more
  // than the route's own label.
  const name = devices.find((device) => /bluetooth/i.test(describe(device)))?.label?.trim().slice(0, NAME_MAX);
  return name && name.toLowerCase() !== 'bluetooth' ? name : null;
}

export type AudioRouteState = ReturnType<typeof useAudioRoute>;

/** Follows the outputs that come and go during a call, and what the user chooses among them. */
export function useAudioRoute(active: boolean, preferSpeaker: boolean) {
  const [route, setShown] = useState<AudioRoute>(preferSpeaker ? 'speaker' : 'earpiece');
  const [outputs, setOutputs] = useState<readonly AudioRoute[]>(BUILT_IN);
  const [btName, setBtName] = useState<string | null>(null);
  // Null until the first answer, which is how follow knows to take the default instead of
  // comparing.
  const seen = useRef<readonly AudioRoute[] | null>(null);

  const setRoute = (next: AudioRoute): void => {
    setShown(next);
    selectAudioOutput(next).catch(() => {}); // The next change of outputs may choose again.
  };
  const follow = useEffectEvent((devices: readonly AudioOutput[]) => {
    const now = normalizeOutputs(devices.map(describe));
    const before = seen.current;
    setBtName(bluetoothName(devices));
    // An unchanged list leaves the user's choice alone. The name is set before this, since one
    // Bluetooth device can replace another without changing the list.
    if (before && sameOutputs(before, now)) return;
    seen.current = now;
    setOutputs(now);
    const next = before ? routeAfterChange(before, now, route, preferSpeaker) : defaultRoute(now, preferSpeaker);
    // The first answer is always passed on, even if the route is already shown, because nothing
    // has been selected on the platform by then.
    if (!before || next !== route) setRoute(next);
  });
  useEffect(() => {
    if (!active) return;
    // Clearing the timer can't stop a question under way, so this flag drops its late answer.
    let released = false;
    const poll = () => void audioOutputs().then((devices) => released || follow(devices), () => {});
    poll();
    const timer = setInterval(poll, POLL_MS);
    return () => {
      released = true;
      clearInterval(timer);
    };
  }, [active]);

  return { route, outputs, btName, mode: routeButtonMode(outputs), setRoute, toggle: () => setRoute(toggleBuiltIn(route)) };
}
