import { Easing } from 'react-native-reanimated';

/** A cubic ease-out, in the form that browsers take too. */
export const EASE_OUT = Easing.bezier(0.215, 0.61, 0.355, 1);
