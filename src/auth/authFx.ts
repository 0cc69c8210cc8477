/*
 * Pairs a touch with an optional sound for each cue. Most sounds go through playSpaced, which
 * drops them when another came too recently, while success and error call play directly.
 */
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';

const VOLUME = 0.7;
const SOUND_GAP_MS = 250;

/**
 * Shared by all cues, so a pop can silence a click that follows it.
 */
let lastSound = 0;

/**
 * Notes the time for unspaced sounds as well: a tap 249 ms after an error stays silent, one at 250
 * ms is heard.
 */
function play(sound: string): void {
  lastSound = Date.now();
  sfx.play(sound, VOLUME);
}

/** Quick taps are all felt, but their sounds don't pile up. */
function playSpaced(sound: string): void {
  if (Date.now() - lastSound >= SOUND_GAP_MS) play(sound);
}

/**
 * The touch comes first and doesn't depend on whether the sound is dropped.
 */
const cue = (touch: () => void, sound?: () => void) => (): void => {
  touch();
  sound?.();
};

/** How the signed-out screens answer a finger. */
export const authFx = {
  tap: cue(haptic.tap, () => playSpaced('pop')),
  confirm: cue(haptic.thud, () => playSpaced('pop')),
  click: cue(haptic.tap, () => playSpaced('ui_click')),
  back: cue(haptic.tick, () => playSpaced('ui_back')),
  toggle: cue(haptic.tick, () => playSpaced('ui_toggle')),
  focus: cue(haptic.tick),
  select: cue(haptic.tick),
  success: cue(haptic.success, () => play('correct')),
  error: cue(haptic.error, () => play('wrong')),
  warn: cue(haptic.warn),
};
