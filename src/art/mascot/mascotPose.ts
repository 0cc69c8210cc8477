/**
 * How a mascot moves while nothing happens. Runs for every frame on the frame thread: plain
 * arithmetic on constant tables.
 */

export const POSE_MOODS = ['idle', 'happy-hop', 'wave', 'cheer', 'celebrate', 'sad-droop', 'thinking'] as const;
export type PoseMood = (typeof POSE_MOODS)[number];

/** `ty` is a share of the mascot's size, positive down; `rot` degrees, positive clockwise. */
export type Pose = { ty: number; sx: number; sy: number; rot: number };

type Ease = 0 | 1 | 2 | 3;
const SINE: Ease = 1;
const OUT: Ease = 2;
const IN: Ease = 3;
/** Time in ms, value, and the ease of the way there. */
export type Keyframe = readonly [time: number, value: number, ease: Ease];

/** One pass of the idle clock: every wave below is back at its start, so the pass repeats without a jump. */
export const MASCOT_PERIOD_MS = 10_800;

const HOP_MS = 900;
const HOP_LIFT: Keyframe[] = [[0, 0, 0], [130, 0.012, SINE], [360, -0.085, OUT], [590, 0, IN], [690, 0.008, OUT], [HOP_MS, 0, SINE]];
const HOP_SQUASH: Keyframe[] = [[0, 1, 0], [130, 0.92, SINE], [270, 1.06, OUT], [440, 1.01, SINE], [580, 1.04, IN], [680, 0.93, OUT], [800, 1.015, SINE], [HOP_MS, 1, SINE]];
const HOP_GAP_MS = 1_120;

const WAVE_MS = 1_450;
const WAVE_TILT: Keyframe[] = [[0, 0, 0], [220, -6, SINE], [520, 5, SINE], [820, -5, SINE], [1_120, 3, SINE], [WAVE_MS, 0, SINE]];

const DROOP_MS = 3_200;
const DROOP_SQUASH: Keyframe[] = [[0, 1, 0], [700, 0.95, SINE], [1_100, 0.96, SINE], [2_300, 0.95, SINE], [DROOP_MS, 1, SINE]];
const DROOP_TILT: Keyframe[] = [[0, 0, 0], [800, -3, SINE], [2_300, -3.6, SINE], [DROOP_MS, 0, SINE]];

const THINK_MS = 4_100;
const THINK_TILT: Keyframe[] = [[0, 0, 0], [500, 4.5, OUT], [1_900, 4.5, 0], [2_400, -3.5, SINE], [3_600, -3.5, 0], [THINK_MS, 0, SINE]];

export function track(t: number, keys: readonly Keyframe[]): number {
  'worklet';
  let from = keys[0]!;
  if (t <= from[0]) return from[1];
  for (const to of keys) {
    if (to[0] >= t) {
      const p = Math.min(1, Math.max(0, (t - from[0]) / Math.max(1, to[0] - from[0])));
      const shaped = to[2] === 1 ? 0.5 - 0.5 * Math.cos(Math.PI * p) : to[2] === 2 ? 1 - (1 - p) ** 3 : to[2] === 3 ? p ** 3 : p;
      return from[1] + (to[1] - from[1]) * shaped;
    }
    from = to;
  }
  return from[1];
}

/** A sine that starts at 0 wherever it is in its turn. */
function wave(t: number, period: number, shift: number): number {
  'worklet';
  return Math.sin(2 * Math.PI * (t / period + shift)) - Math.sin(2 * Math.PI * shift);
}

function hop(pose: Pose, t: number, weight: number): void {
  'worklet';
  if (t < 0 || t > HOP_MS) return;
  const squash = track(t, HOP_SQUASH) - 1;
  pose.ty += track(t, HOP_LIFT) * weight;
  pose.sy *= 1 + squash * weight;
  pose.sx *= 1 - squash * 0.6 * weight;
}

function sway(pose: Pose, t: number, weight: number): void {
  'worklet';
  if (t >= 0 && t <= WAVE_MS) pose.rot += track(t, WAVE_TILT) * weight;
}

function droop(pose: Pose, t: number): void {
  'worklet';
  if (t < 0 || t > DROOP_MS) return;
  const squash = track(t, DROOP_SQUASH);
  pose.sy *= squash;
  pose.rot += track(t, DROOP_TILT);
  pose.ty += (1 - squash) * 0.3;
}

function think(pose: Pose, t: number): void {
  'worklet';
  if (t >= 0 && t <= THINK_MS) pose.rot += track(t, THINK_TILT);
}

/** The pose at `t` ms of the idle clock; `amp`, 0 to 1, lets the motion grow in and die out. */
export function mascotPose(mood: PoseMood, t: number, amp: number): Pose {
  'worklet';
  const pose: Pose = { ty: 0, sx: 1, sy: 1, rot: 0 };
  if (amp <= 0) return pose;

  const sad = mood === 'sad-droop';
  const breath = wave(t, sad ? 5_400 : 3_600, 0) * (sad ? 0.008 : 0.014);
  pose.sy += breath;
  pose.sx -= breath / 2;
  pose.rot += wave(t, 5_400, 0.25) * (sad ? 0.6 : 1.4);
  pose.ty += wave(t, 2_700, 0.5) * 0.006;

  if (mood === 'happy-hop') {
    hop(pose, t - 600, 1);
    hop(pose, t - 6_000, 0.8);
  } else if (mood === 'wave') {
    sway(pose, t - 500, 1);
    sway(pose, t - 5_900, 0.7);
  } else if (mood === 'cheer') {
    hop(pose, t - 400, 1.1);
    hop(pose, t - 400 - HOP_GAP_MS, 0.75);
    sway(pose, t - 5_600, 0.6);
  } else if (mood === 'celebrate') {
    hop(pose, t - 300, 1.2);
    sway(pose, t - 100 - HOP_GAP_MS, 1);
    hop(pose, t - 6_200, 0.8);
  } else if (sad) {
    droop(pose, t - 300);
  } else if (mood === 'thinking') {
    think(pose, t - 500);
  }

  pose.ty *= amp;
  pose.rot *= amp;
  pose.sx = 1 + (pose.sx - 1) * amp;
  pose.sy = 1 + (pose.sy - 1) * amp;
  return pose;
}
