/*
 * Turns named cues into touches of the haptics engine. A pattern cue goes through `play`, which
 * reads the preference and sets timers for the later touches; `type` has a preference of its own
 * and a gate against fast typing. `pressHaptic` puts a cue, or the caller's own feedback, before
 * an action.
 */
import { type Touch, haptics } from '@/platform/haptics';
import { createHapticGate } from './hapticGate';
import { usePrefs } from '../prefs';

export { createHapticGate } from './hapticGate';

/** Touches of the engine, with the milliseconds between them. */
type Pattern = readonly [Touch, ...(Touch | number)[]];

const PATTERNS = {
  tick: ['selection'],
  tap: ['light'],
  success: ['success'],
  error: ['error'],
  thud: ['heavy'],
  warn: ['warning'],
  party: ['light', 70, 'medium', 70, 'rigid', 110, 'success'],
  boom: ['heavy', 50, 'heavy', 80, 'medium'],
  step: ['soft'],
  knock: ['rigid'],
  rumble: ['medium', 55, 'soft', 55, 'medium', 55, 'soft'],
  hit: ['heavy', 60, 'rigid'],
  yourTurn: ['medium', 120, 'medium'],
  pulse: ['soft', 90, 'medium'],
} satisfies Record<string, Pattern>;

/**
 * `type` is no pattern, since it passes through the gate, so its name is added by hand.
 */
export type HapticCue = keyof typeof PATTERNS | 'type';

function play(pattern: Pattern): void {
  if (!usePrefs.getState().haptics) return;
  // The waits add up, because all the timers start together: `party` plays at 0, 70, 140 and 250
  // ms. The preference is read once, so a pattern under way plays to its end.
  let wait = 0;
  for (const step of pattern) {
    if (typeof step === 'number') wait += step;
    else if (wait === 0) haptics.play(step);
    else setTimeout(() => haptics.play(step), wait);
  }
}

const TYPE_GAP_MS = 40;
const gate = createHapticGate();

function type(): void {
  const { haptics: on, typingHaptics } = usePrefs.getState();
  // The gate comes last, so that a silenced tick is neither counted nor starts a new gap.
  if (on && typingHaptics && gate.pass('type', TYPE_GAP_MS)) haptics.play('selection');
}

/** One plain function a cue; the preferences decide whether it is felt. */
export const haptic = {
  ...(Object.fromEntries(Object.entries(PATTERNS).map(([cue, pattern]) => [cue, () => play(pattern)])) as Record<
    keyof typeof PATTERNS,
    () => void
  >),
  type,
} satisfies Record<HapticCue, () => void>;

/** What every press does: it is felt, then it acts. */
export function pressHaptic(action?: () => void, feedback: HapticCue | (() => void) = 'tap'): void {
  if (typeof feedback === 'function') feedback();
  else haptic[feedback]();
  // Runs whether or not the preferences let the cue be felt.
  action?.();
}
