import { TAU } from './arena';

/** The stick under the thumb, in points: its ring, how far its knob goes, and from where on it follows the finger. */
export const STICK_R = 56;
export const STICK_TRAVEL = 44;
export const STICK_FOLLOW = 72;
/** Nearer than this, a finger says nothing: to the stick's middle, and to the own head. */
export const DEAD_STICK = 10;
export const DEAD_POINT = 26;
/** A heading goes out so often at most, and only when it is a new one. */
export const SEND_MS = 50;
export const SEND_EPS = 0.03;
/** A guess that leads by more is given up. */
export const SNAP_RAD = 1.6;

/** The finger on the arena. With the stick, x and y are its middle, dx and dy the way to the finger; else they are the finger. */
export interface Joy {
  on: number;
  scheme: number;
  x: number;
  y: number;
  dx: number;
  dy: number;
}

/** Where the own head will look by the time that the wish has arrived. */
export interface Prediction {
  has: number;
  a: number;
  ta: number;
  /** Seconds that a wish takes; 0 guesses nothing. */
  lat: number;
}

export function wrap(angle: number): number {
  'worklet';
  let rest = angle % TAU;
  if (rest > Math.PI) rest -= TAU;
  if (rest <= -Math.PI) rest += TAU;
  return rest;
}

export function steerAngle(dx: number, dy: number, dead: number): number {
  'worklet';
  return dx * dx + dy * dy < dead * dead ? Number.NaN : Math.atan2(dy, dx);
}

/** The fraction k of the short way from a to b. */
export function smoothAngle(a: number, b: number, k: number): number {
  'worklet';
  if (!(k > 0)) return a;
  return k >= 1 ? wrap(b) : wrap(a + wrap(b - a) * k);
}

/** As the rules turn a snake, in radians a second. */
export function turnRate(mass: number): number {
  'worklet';
  return 4.2 / (1 + Math.max(0, mass) / 700);
}

export function turnToward(a: number, b: number, most: number): number {
  'worklet';
  return wrap(a + Math.max(-most, Math.min(most, wrap(b - a))));
}

/** The stick is dragged along when the finger goes too far. */
export function stickMove(joy: Joy, fx: number, fy: number): void {
  'worklet';
  let dx = fx - joy.x;
  let dy = fy - joy.y;
  const far = Math.sqrt(dx * dx + dy * dy);
  if (far > STICK_FOLLOW) {
    const k = (far - STICK_FOLLOW) / far;
    joy.x += dx * k;
    joy.y += dy * k;
    dx = fx - joy.x;
    dy = fy - joy.y;
  }
  joy.dx = dx;
  joy.dy = dy;
}

export function shouldSend(a: number, lastSent: number, now: number, lastAt: number): boolean {
  'worklet';
  return Number.isFinite(a) && now - lastAt >= SEND_MS && Math.abs(wrap(a - lastSent)) > SEND_EPS;
}

/** Turns the drawn head towards the finger as fast as the rules will, never further ahead than a wish takes to arrive. */
export function predictStep(pred: Prediction, serverA: number, mass: number, dt: number): number {
  'worklet';
  if (!pred.has || !Number.isFinite(pred.a) || Math.abs(wrap(pred.a - serverA)) > SNAP_RAD) {
    pred.a = serverA;
    return serverA;
  }
  const rate = turnRate(mass);
  const most = rate * pred.lat;
  const lead = wrap(turnToward(pred.a, pred.ta, rate * dt) - serverA);
  pred.a = smoothAngle(serverA + Math.max(-most, Math.min(most, lead)), serverA, Math.min(1, dt * 2));
  return pred.a;
}
