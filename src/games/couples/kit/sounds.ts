import { readText, writeText } from '@/core/storedJson';
import { sfx } from '@/ui/sound/sfx';
import { haptic, type HapticCue } from '@/ui/touch/haptic';

type Cue = readonly [sound: string, volume: number, feel: Exclude<HapticCue, 'type'> | null];

export const CP_CUES = {
  tap: ['cp_tap', 0.4, 'tick'],
  flip: ['cp_flip', 0.5, 'tap'],
  scratch: ['cp_scratch', 0.35, 'tick'],
  reveal: ['cp_reveal', 0.55, 'thud'],
  match: ['cp_match', 0.6, 'success'],
  neutral: ['cp_neutral', 0.45, 'tap'],
  shuffle: ['cp_shuffle', 0.5, 'tap'],
  clink: ['cp_clink', 0.55, 'tap'],
  lift: ['cp_lift', 0.5, 'thud'],
  thumpA: ['cp_thumpA', 0.6, null],
  thumpB: ['cp_thumpB', 0.55, null],
  sync: ['cp_sync', 0.6, 'success'],
  dare: ['cp_dare', 0.5, 'thud'],
  sip: ['cp_sip', 0.45, 'tap'],
  levelUp: ['cp_levelup', 0.55, 'party'],
  tick: ['cp_tick', 0.4, 'tick'],
  go: ['cp_go', 0.5, 'success'],
  lock: ['cp_lock', 0.5, 'tick'],
  pass: ['cp_pass', 0.45, 'tick'],
  heart: ['cp_heart', 0.5, 'tick'],
  send: ['cp_send', 0.45, 'tap'],
  start: ['cp_send', 0.4, 'tap'],
} satisfies Record<string, Cue>;

export type CpCue = keyof typeof CP_CUES;

export const CP_QUIET_KEY = 'couples.quiet';

/** Quiet on the two closest levels, always quiet, or never. */
export type CpQuiet = 'auto' | 'on' | 'off';

export const isCpQuiet = (value: unknown): value is CpQuiet => value === 'auto' || value === 'on' || value === 'off';

export function cpQuietPref(): CpQuiet {
  const stored = readText(CP_QUIET_KEY);
  return isCpQuiet(stored) ? stored : 'auto';
}

export const setCpQuietPref = (value: CpQuiet): void => void writeText(CP_QUIET_KEY, value);

export const cpSoundOn = (pref: CpQuiet, level: number): boolean => pref === 'off' || (pref === 'auto' && level < 3);

/** How close the cards in play are, from 1 to 4. The mood of a Together game is something else. */
let heat = 1;

export function setCoupleHeat(level: number): void {
  heat = level;
}

/** A cue as a sound, or where it must be quiet, as a touch. */
export function cpPlay(cue: CpCue, volume?: number, noHaptic = false): void {
  const [sound, loudness, feel]: Cue = CP_CUES[cue];
  if (cpSoundOn(cpQuietPref(), heat)) sfx.play(sound, volume ?? loudness);
  else if (feel && !noHaptic) haptic[feel]();
}
