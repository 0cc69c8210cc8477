import type { Camera } from './arenaCamera';
import { DEAD_POINT, DEAD_STICK, type Joy, type Prediction, predictStep, shouldSend, steerAngle } from './steering';

/** What the frame thread knows of the finger and of the player's habits. Flags are 0 or 1, times in ms. */
export interface ArenaInput {
  stick: number;
  dbl: number;
  /** Steering is allowed now. */
  ctl: number;
  /** The finger that steers, or −1. */
  finger: number;
  tapBoost: number;
  downAt: number;
  downX: number;
  downY: number;
  /** Where the last quick tap ended; at 0 there was none. */
  upAt: number;
  upX: number;
  upY: number;
  /** The last heading that was handed on, and when. */
  sent: number;
  at: number;
}

export const makeInput = (): ArenaInput => ({ stick: 1, dbl: 1, ctl: 0, finger: -1, tapBoost: 0, downAt: 0, downX: 0, downY: 0, upAt: 0, upX: 0, upY: 0, sent: 9, at: 0 });

/** Reads the finger and turns the drawn head. Gives a heading that is worth handing on, or no number. */
export function steerStep(joy: Joy, pred: Prediction, io: ArenaInput, cam: Camera, ty: number, now: number, dt: number): number {
  'worklet';
  let news = Number.NaN;
  if (joy.on === 1 && io.ctl === 1) {
    const target = joy.scheme === 1 ? steerAngle(joy.dx, joy.dy / ty, DEAD_STICK) : steerAngle(joy.x - cam.hx, (joy.y - cam.hy) / ty, DEAD_POINT);
    if (Number.isFinite(target)) {
      pred.ta = target;
      if (pred.has === 0) {
        pred.has = 1;
        pred.a = cam.ha;
      }
      if (shouldSend(target, io.sent, now, io.at)) {
        io.sent = target;
        io.at = now;
        news = target;
      }
    }
  }
  if (pred.has === 1 && pred.lat > 0) predictStep(pred, cam.ha, cam.mass, dt);
  else pred.a = cam.ha;
  return news;
}
