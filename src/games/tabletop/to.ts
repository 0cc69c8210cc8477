import { withTiming } from 'react-native-reanimated';

/** An easing that is left out must not be there at all. */
export const to = (value: number, duration: number, easing?: (t: number) => number) => withTiming(value, { duration, ...(easing && { easing }) });
