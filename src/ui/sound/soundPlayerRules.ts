import { sfxFileOf } from './sfxFileOf';
import { soundLengths } from './sfxLengths';

/** How the pool treats each sound: how often, how many at once, and who gives way. Times in milliseconds. */

/** Sounds that come in showers: what falls together is heard as one, a little louder. */
export const RAPID: ReadonlySet<string> = new Set([
  'tick', 'step', 'step2', 'pen_scratch', 'cp_scratch', 'diceRattle', 'ball_pop', 'ctf_crunch', 'sq_land0', 'sq_land1', 'sq_land2',
  'typeKey0', 'typeKey1', 'typeKey2', 'typeKey3', 'typeSpace', 'arcade_collect0', 'arcade_collect1', 'arcade_collect2',
  'dash_coin0', 'dash_coin1', 'dash_coin2', 'dash_coin3', 'dash_coin4', 'food_pop0', 'food_pop1', 'food_pop2', 'food_pop3', 'food_pop4',
  'ssEat0', 'ssEat1', 'ssEat2', 'ssEat3',
]); // prettier-ignore
export const RAPID_MS = 45;
export const RAPID_CROWD = 4;
export const RAPID_CROWD_MS = 160;

const OVERLAPPING = ['tap', 'pop', 'coin', 'correct', 'sq_m1', 'sq_m2', 'sq_m3', 'cp_tap'];
export const VOICES: Readonly<Record<string, number>> = {
  ...Object.fromEntries(OVERLAPPING.map((name) => [name, 2])),
  ...Object.fromEntries([...RAPID].map((name) => [name, 3])),
};

/** Alternating from the first moment on. */
export const DEEP_WARM: ReadonlySet<string> = new Set(['step', 'step2', 'dash_coin0', 'ssEat0']);
export const DEEP_WARM_VOICES = 2;

/** How many players a sound is given ahead of need; more come when its plays overlap. */
export const voicesFor = (name: string): number => Math.min(2, VOICES[name] ?? 1);

const DURATION_MS = soundLengths;
const DEFAULT_DURATION_MS = 600;
export const durationOf = (name: string): number => DURATION_MS[sfxFileOf(name)] ?? DEFAULT_DURATION_MS;

export const LOAD_GRACE_MS = 250;
/** A phone begins a little after it is told to; nothing may be cut short. */
export const TAIL_MS = 180;

/** Room for the longest game list beside the interface's own. */
export const MAX_PLAYERS = 40;
export const MAX_VOICES = 8;
export const GAME_PIN_MS = 60_000;

const MIN_GAP_MS: Readonly<Record<string, number>> = { tap: 60, pop: 60, ui_click: 60, ui_toggle: 60, cp_tap: 60, countdown: 300 };
const DEFAULT_GAP_MS = 120;
export const gapOf = (name: string): number => MIN_GAP_MS[name] ?? (RAPID.has(name) ? RAPID_MS : DEFAULT_GAP_MS);

/** The files are equally loud already; the two greatest moments may stand out. */
export const GAIN: Readonly<Record<string, number>> = { win: 1, new_best: 1 };
export const DEFAULT_GAIN = 0.85;

/** A message is not lost because somebody won. */
export const STINGER_SAFE: ReadonlySet<string> = new Set(['messageSent', 'messageReceived', 'messageBanner', 'tap', 'ui_click', 'ui_back']);

export const EXPENDABLE: ReadonlySet<string> = new Set(['whoosh', 'swipe', 'near_whoosh', 'swoosh_pass', 'arcade_steer', 'ctf_carve', 'cricket_crowd']);
