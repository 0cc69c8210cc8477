/*
 * Listens on the window while enabled, and turns key presses and wheel movement into steps of one
 * page forward or back. Both go through an effect event, so a new `step` needs no new listeners.
 */
import { useEffect, useEffectEvent } from 'react';

const STEPS: Record<string, 1 | -1> = { ArrowDown: 1, PageDown: 1, ArrowUp: -1, PageUp: -1 };
/** One turn of a wheel comes as many events. */
const WHEEL_REST_MS = 450;
const LEAST_WHEEL = 12;

/** Turns the pages by keyboard and wheel. */
export function usePageKeys(enabled: boolean, step: (by: 1 | -1) => void): void {
  const turn = useEffectEvent(step);
  useEffect(() => {
    if (!enabled) return;
    let turnedAt = 0;
    const pressed = (event: KeyboardEvent) => {
      const by = STEPS[event.key];
      if (!by || event.defaultPrevented) return;
      event.preventDefault();
      turn(by);
    };
    const rolled = ({ deltaY }: WheelEvent) => {
      const now = Date.now();
      // Only a turn starts the rest: after one at 1000 ms the next can come at 1450, even if the
      // wheel never stopped.
      if (Math.abs(deltaY) < LEAST_WHEEL || now - turnedAt < WHEEL_REST_MS) return;
      turnedAt = now;
      turn(deltaY > 0 ? 1 : -1);
    };
    window.addEventListener('keydown', pressed);
    window.addEventListener('wheel', rolled, { passive: true });
    return () => {
      window.removeEventListener('keydown', pressed);
      window.removeEventListener('wheel', rolled);
    };
  }, [enabled]);
}
