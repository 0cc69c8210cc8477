import { Extrapolation, type SharedValue, interpolate, withTiming } from 'react-native-reanimated';
import { knowsCalm } from '@/ui/ease';

/** A picture over the whole screen is thrown away up or down; `pulled` is how far the finger has it. */

const CLOSING_PULL = 130;
const CLOSING_SPEED = 900;
export const FLY_OUT = { duration: 200, ...knowsCalm };

const falling = (pulled: number, over: number, to: number): number => {
  'worklet';
  return interpolate(Math.abs(pulled), [0, over], [1, to], Extrapolation.CLAMP);
};
export const backdropLeft = (pulled: number): number => {
  'worklet';
  return falling(pulled, 300, 0.2);
};
export const sizeLeft = (pulled: number): number => {
  'worklet';
  return falling(pulled, 400, 0.82);
};
export const controlsLeft = (pulled: number): number => {
  'worklet';
  return falling(pulled, 80, 0);
};

export const isThrown = (pulled: number, speed: number): boolean => {
  'worklet';
  return Math.abs(pulled) > CLOSING_PULL || Math.abs(speed) > CLOSING_SPEED;
};

/** By the side to which it was thrown. */
export function flyOut(pulled: SharedValue<number>, speed: number, windowHeight: number): void {
  'worklet';
  pulled.set(withTiming(Math.sign(pulled.get() || speed) * windowHeight, FLY_OUT));
}
