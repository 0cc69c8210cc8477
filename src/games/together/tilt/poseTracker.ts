/*
 * Follows a phone reading by reading and turns its motion into poses and answers. stepPose takes
 * the last tracker and one sample and returns a new tracker, which the caller must pass into the
 * next step with a later time. Gravity runs through a slow filter, which feeds the side and the
 * latches for upright, twisted and lying holds, and a fast one, which gives the pitch together
 * with the gyroscope. Answers come from stepHeld, while armed and while no pose stands in the way;
 * unarmed steps learn the resting pitch that recalibrate makes the new level.
 */
import { clamp } from '@/core/clamp';
import { type AccelVector, angle, fold, isStill, lowPass, magnitude, screenUp, toG } from './gravity';
import { initialTilt, stepHeld, TILT_DEFAULTS, type TiltAnswer, type TiltState } from './tiltTracker';

/** A phone on somebody's forehead: which way it tilts, and when it isn't there at all. */

export const POSE_DEFAULTS = {
  ...TILT_DEFAULTS,
  portraitIn: 55,
  portraitOut: 40,
  twistIn: 25,
  twistOut: 18,
  portraitHoldMs: 300,
  twistHoldMs: 150,
  restIn: 0.9,
  restOut: 0.8,
  restHoldMs: 1500,
  sideHoldMs: 400,
  undoMs: 1000,
  gyroWeight: 0.85,
  adaptRate: 0.002,
  pitchAlpha: 0.4,
  fusedAlpha: 0.7,
};
export type PoseOptions = typeof POSE_DEFAULTS;

/** A yes or no that turns only when every reading has agreed for a while. */
interface PoseLatch {
  on: boolean;
  /**
   * What the last reading said; while it differs from on, a change is under way.
   */
  cand: boolean;
  since: number;
}

export interface PoseSample {
  a: AccelVector;
  t: number;
  /** How fast the phone turns about its long side, in radians a second. */
  gyroY?: number;
}

export type PoseMode = 'forehead' | 'hand';
export type Pose = 'unknown' | 'portrait' | 'faceDown' | 'flat' | 'twisted' | 'tiltDown' | 'tiltUp' | 'neutral';
export type PoseEvent = TiltAnswer | 'undo' | null;

export interface PoseTracker {
  ios: boolean;
  mode: PoseMode;
  /** Gravity, smoothed slowly for how it is held and quickly for how it tilts. */
  filt: AccelVector | null;
  fast: AccelVector | null;
  lastT: number;
  samples: number;
  rejected: number;
  side: 1 | -1;
  sideCand: 1 | -1;
  sideSince: number;
  pitch: number;
  /**
   * Gravity's own pitch at the last still reading; null at the start and after a change of side,
   * when there is nothing to compare with.
   */
  accPitch: number | null;
  /** 0 sideways, 90 upright. */
  roll: number;
  neutral: number;
  /** Where it rests while no answer counts. */
  idle: number | null;
  portrait: PoseLatch;
  twisted: PoseLatch;
  faceDown: PoseLatch;
  flat: PoseLatch;
  tilt: TiltState;
  lastEvent: TiltAnswer | null;
  lastEventAt: number;
  /** What the gyroscope's sign means on this phone, once it is learned. */
  gyro: { corr: number; energy: number; sign: -1 | 0 | 1 };
}

const LONG_AGO = -1_000_000_000;
/**
 * All four latches start as this one object, which works because latched returns a new one instead
 * of changing what it gets.
 */
const OFF: PoseLatch = { on: false, cand: false, since: 0 };

export const createPose = (ios: boolean, mode: PoseMode = 'forehead'): PoseTracker => ({
  ios,
  mode,
  filt: null,
  fast: null,
  lastT: 0,
  samples: 0,
  rejected: 0,
  side: 1,
  sideCand: 1,
  sideSince: 0,
  pitch: 0,
  accPitch: null,
  roll: 0,
  neutral: 0,
  idle: null,
  portrait: OFF,
  twisted: OFF,
  faceDown: OFF,
  flat: OFF,
  tilt: initialTilt(),
  lastEvent: null,
  lastEventAt: LONG_AGO,
  gyro: { corr: 0, energy: 0, sign: 0 },
});

/**
 * Time counts from the first reading that differs from on, and one that agrees again cancels it.
 * With a hold of 300 ms, a yes from 1000 onwards turns the latch at 1300, but a no at 1200 ends
 * that attempt. On the turn, since becomes the moment of turning, which the undo in stepPose
 * relies on.
 */
function latched(latch: PoseLatch, cand: boolean, t: number, holdMs: number): PoseLatch {
  if (cand === latch.on) return latch.cand === latch.on ? latch : { on: latch.on, cand, since: t };
  if (latch.cand !== cand) return { on: latch.on, cand, since: t };
  return t - latch.since >= holdMs ? { on: cand, cand, since: t } : latch;
}

const withinReach = ({ mode }: PoseTracker, neutral: number) => clamp(neutral, -30, mode === 'forehead' ? 30 : 60);
/** Held low, a phone can't turn up as far as it turns down. */
const upFrom = (neutral: number, threshold: number) => Math.min(threshold, Math.max(18, 0.7 * (90 - neutral)));

export const relPitch = ({ pitch, neutral }: PoseTracker): number => fold(pitch - neutral);

/**
 * The first state that applies wins, so a tilt is named only when no latch before it does. In hand
 * mode flat is passed over.
 */
export function poseOf(tracker: PoseTracker, { threshold }: PoseOptions = POSE_DEFAULTS): Pose {
  const { samples, portrait, faceDown, flat, mode, twisted, neutral } = tracker;
  if (samples === 0) return 'unknown';
  if (portrait.on) return 'portrait';
  if (faceDown.on) return 'faceDown';
  if (flat.on && mode === 'forehead') return 'flat';
  if (twisted.on) return 'twisted';
  const rel = relPitch(tracker);
  if (rel <= -threshold) return 'tiltDown';
  // Up may need less than down: with neutral at 60 and a threshold of 32, upFrom gives 0.7 × 30 =
  // 21 degrees.
  return rel >= upFrom(neutral, threshold) ? 'tiltUp' : 'neutral';
}

export const isBlocking = (pose: Pose): boolean => pose === 'portrait' || pose === 'faceDown';

/** Takes the way it is held right now as level. */
export const recalibrate = (tracker: PoseTracker): PoseTracker => ({
  ...tracker,
  neutral: withinReach(tracker, tracker.idle ?? tracker.pitch),
  tilt: initialTilt(),
  lastEvent: null,
  lastEventAt: LONG_AGO,
});

/** Which of the two sideways holds it is; `pending` while it seems to change. */
function stepSide(now: PoseTracker, ux: number, t: number, { sideHoldMs }: PoseOptions): boolean {
  // With little gravity along x the side can't be told, so 0 drops a change under way and keeps
  // the present side.
  const seen = Math.abs(ux) <= 0.35 || now.portrait.on ? 0 : ux > 0 ? 1 : -1;
  if (seen === 0 || seen === now.side) {
    now.sideCand = now.side;
    return false;
  }
  if (now.samples <= 2) {
    now.side = now.sideCand = seen;
    return false;
  }
  if (now.sideCand !== seen) {
    now.sideCand = seen;
    now.sideSince = t;
  } else if (t - now.sideSince >= sideHoldMs) {
    now.side = seen;
    // Pitch is measured against the side, so the old value no longer compares. Null keeps the jump
    // out of the gyroscope's learning and makes stepPitch take gravity's pitch outright.
    now.accPitch = null;
    now.tilt = initialTilt();
    return false;
  }
  return true;
}

/** Gravity says where the phone points, the gyroscope how quickly it gets there. */
function stepPitch(now: PoseTracker, g: AccelVector, rate: number | null, dt: number, { fusedAlpha, pitchAlpha, gyroWeight }: PoseOptions): void {
  now.fast = lowPass(now.fast, g, rate !== null && now.gyro.sign !== 0 ? fusedAlpha : pitchAlpha);
  const length = magnitude(now.fast) || 1;
  const pitch = angle(screenUp(now.fast.z, now.ios) / length, (screenUp(now.fast.x, now.ios) / length) * now.side);
  const turned = rate === null ? 0 : now.side * rate * dt;
  if (now.accPitch !== null && rate !== null && dt > 0) {
    // Above zero when gravity and gyroscope turned the same way. Older evidence fades by 0.995 a
    // reading, and the sign can change only past an energy of 40: if both see 2.5 degrees a
    // reading, each adds 6.25 and the seventh gets there. With a share between −0.5 and 0.5 the
    // earlier sign stays.
    const agreed = fold(pitch - now.accPitch) * turned;
    const corr = 0.995 * now.gyro.corr + agreed;
    const energy = 0.995 * now.gyro.energy + Math.abs(agreed);
    const share = energy > 40 ? corr / energy : 0;
    now.gyro = { corr, energy, sign: share > 0.5 ? 1 : share < -0.5 ? -1 : now.gyro.sign };
  }
  const follows = now.accPitch !== null && rate !== null && now.gyro.sign !== 0;
  // From a pitch of −10, a turn of −2.5 and a gravity pitch of −14 give 0.85 × −12.5 + 0.15 × −14,
  // about −12.7.
  const fused = follows ? fold(gyroWeight * (now.pitch + now.gyro.sign * turned) + (1 - gyroWeight) * pitch) : pitch;
  now.pitch = Math.abs(fold(fused - pitch)) > 45 ? pitch : fused;
  now.accPitch = pitch;
}

export function stepPose(tracker: PoseTracker, { a, t, gyroY }: PoseSample, armed: boolean, opts: PoseOptions = POSE_DEFAULTS): { tracker: PoseTracker; event: PoseEvent; pose: Pose } {
  // stepSide and stepPitch write straight into this copy. Nested objects are replaced, not
  // changed, so the caller's tracker stays as it was.
  const now: PoseTracker = { ...tracker, lastT: t };
  const dt = tracker.lastT === 0 ? 0 : clamp(t - tracker.lastT, 0, 100) / 1000;
  const rate = typeof gyroY === 'number' && Number.isFinite(gyroY) ? (gyroY * 180) / Math.PI : null;
  const g = toG(a);
  // Movement is mixed into gravity here, so the reading leaves latches and tilt alone; only a
  // gyroscope whose sign is known moves the pitch on.
  if (!isStill(g, opts)) {
    now.rejected += 1;
    if (rate !== null && now.gyro.sign !== 0) now.pitch = fold(now.pitch + now.gyro.sign * now.side * rate * dt);
    return { tracker: now, event: null, pose: poseOf(now, opts) };
  }
  now.samples += 1;
  now.filt = lowPass(tracker.filt, g, opts.alpha);
  const length = magnitude(now.filt) || 1;
  const [ux, uy, uz] = [screenUp(now.filt.x, now.ios) / length, now.filt.y / length, screenUp(now.filt.z, now.ios) / length];
  if (Math.hypot(ux, uy) > 0.35) now.roll = angle(Math.abs(uy), Math.abs(ux));
  now.portrait = latched(now.portrait, now.roll >= (now.portrait.on ? opts.portraitOut : opts.portraitIn), t, opts.portraitHoldMs);
  now.twisted = latched(now.twisted, !now.portrait.on && now.roll >= (now.twisted.on ? opts.twistOut : opts.twistIn), t, opts.twistHoldMs);
  // Has to come after the portrait latch, which stepSide reads, and before stepPitch, which needs
  // the new side and the cleared accPitch.
  const turning = stepSide(now, ux, t, opts);
  stepPitch(now, g, rate, dt, opts);
  now.faceDown = latched(now.faceDown, uz <= -(now.faceDown.on ? opts.restOut : opts.restIn), t, opts.restHoldMs);
  now.flat = latched(now.flat, uz >= (now.flat.on ? opts.restOut : opts.restIn), t, opts.restHoldMs);

  if (!armed) {
    now.idle = now.idle === null ? now.pitch : now.idle + 0.15 * (now.pitch - now.idle);
    now.tilt = initialTilt();
    return { tracker: now, event: null, pose: poseOf(now, opts) };
  }
  const laidDown = now.faceDown.on && !tracker.faceDown.on;
  // since less the hold is when the phone went face down. An answer at 1500 and a latch that turns
  // at 3500 give 3500 − 1500 − 1500 = 500 ms, within undoMs, so the answer is taken back.
  const undone = laidDown && now.lastEvent === 'correct' && now.faceDown.since - opts.restHoldMs - now.lastEventAt <= opts.undoMs;
  if (undone) now.lastEvent = null;
  const pose = poseOf(now, opts);
  if (turning || pose === 'portrait' || pose === 'faceDown' || pose === 'flat' || pose === 'twisted') {
    // A hold under way is dropped, but waitNeutral stays, so after an answer the phone must still
    // come level before the next.
    if (now.tilt.phase === 'holding') now.tilt = initialTilt();
    return { tracker: now, event: undone ? 'undo' : null, pose };
  }
  const rel = relPitch(now);
  const dir = rel <= -opts.threshold ? -1 : rel >= upFrom(now.neutral, opts.threshold) ? 1 : 0;
  const waits = now.tilt.phase === 'waitNeutral';
  const { state, event } = stepHeld(now.tilt, dir, Math.abs(rel) <= opts.neutral, t, opts.holdMs);
  now.tilt = state;
  // Level follows a slow drift: 5 degrees off moves it by 0.01 a reading. Between an answer and
  // the return to level it stays put.
  if (!waits && dir === 0 && Math.abs(rel) < 8) now.neutral = withinReach(now, now.neutral + opts.adaptRate * rel);
  if (event) Object.assign(now, { lastEvent: event, lastEventAt: t });
  return { tracker: now, event: event ?? (undone ? 'undo' : null), pose };
}
