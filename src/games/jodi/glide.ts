import { Easing, LinearTransition } from 'react-native-reanimated';

/** How tiles and groups find their new places. */
export const glide = LinearTransition.duration(280).easing(Easing.out(Easing.cubic));
