/*
 * Ties each named moment of a couples game to a sound and, where it has one, a haptic, so that
 * callers need just the name.
 */
import { haptic, type HapticCue } from '@/ui/touch/haptic';
import { type CpCue, cpPlay } from '../kit/sounds';

export const COUPLE_CUES = {
  flip: ['flip', 'tap'],
  pass: ['pass', 'tick'],
  lock: ['lock', 'tick'],
  reveal: ['reveal', 'thud'],
  match: ['match', 'success'],
  mismatch: ['neutral', 'tap'],
  tick: ['tick', null],
  lastSeconds: ['tick', 'warn'],
  scorecard: ['levelUp', 'party'],
  streak: ['sync', 'success'],
  joined: ['go', 'tick'],
  left: ['neutral', null],
  heart: ['heart', 'tick'],
} satisfies Record<string, readonly [CpCue, HapticCue | null]>;

/** A moment of two: felt and heard. */
export function coupleCue(name: keyof typeof COUPLE_CUES): void {
  const [sound, feel]: readonly [CpCue, HapticCue | null] = COUPLE_CUES[name];
  // cpPlay is told whether a haptic went along: 'tick' passes false, 'lastSeconds' passes true
  // with the same sound.
  if (feel) haptic[feel]();
  cpPlay(sound, undefined, feel !== null);
}
