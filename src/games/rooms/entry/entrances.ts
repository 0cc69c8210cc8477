import { FadeIn, FadeInDown } from 'react-native-reanimated';
import { BANNER_EASE_IN } from '@/ui/layers/bannerMotion';

export const EASE = BANNER_EASE_IN;

/** Fades in while it rises. The lines of a lobby's head follow each other by 40 ms. */
export const enter = (delay = 0) => FadeInDown.duration(240).easing(EASE).delay(delay);

export const fade = (delay = 0) => FadeIn.duration(220).easing(EASE).delay(delay);
