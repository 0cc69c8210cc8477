import { Easing, FadeIn, FadeInDown, FadeInUp, FadeOut, FadeOutDown, FadeOutUp } from 'react-native-reanimated';

/** How every banner of the app arrives and leaves, toasts included. */
export const BANNER_IN_MS = 200;
export const BANNER_OUT_MS = 150;
export const BANNER_SLIDE = 14;
// Cubic ease-out and quadratic ease-in, written as the curves that a browser understands too.
export const BANNER_EASE_IN = Easing.bezier(1 / 3, 1, 2 / 3, 1);
export const BANNER_EASE_OUT = Easing.bezier(1 / 3, 0, 2 / 3, 1 / 3);

// The engine names a fade after the side that it comes from, not after the way it moves.
export const bannerTopIn = FadeInUp.duration(BANNER_IN_MS).easing(BANNER_EASE_IN);
export const bannerTopOut = FadeOutUp.duration(BANNER_OUT_MS).easing(BANNER_EASE_OUT);
export const bannerBottomIn = FadeInDown.duration(BANNER_IN_MS).easing(BANNER_EASE_IN);
export const bannerBottomOut = FadeOutDown.duration(BANNER_OUT_MS).easing(BANNER_EASE_OUT);
export const bannerFadeIn = FadeIn.duration(BANNER_IN_MS);
export const bannerFadeOut = FadeOut.duration(BANNER_OUT_MS);
