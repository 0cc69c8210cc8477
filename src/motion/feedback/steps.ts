import { withSequence, withTiming } from 'react-native-reanimated';

/** Visits these parts of `amplitude` one after another. */
export const steps = (parts: readonly number[], amplitude: number, duration: number): number =>
  withSequence(...parts.map((part) => withTiming(part * amplitude, { duration })));
