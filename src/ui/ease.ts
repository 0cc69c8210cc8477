import { Easing, ReduceMotion } from 'react-native-reanimated';

/** The kit's standard curve. */
export const EASE = Easing.bezier(0.2, 0, 0, 1);

/**
 * For components with a calm form of their own: they read `useCalm` and choose how to move, so the
 * animation engine must not cut their fades short as well.
 */
export const knowsCalm = { reduceMotion: ReduceMotion.Never };
