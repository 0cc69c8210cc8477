/*
 * Hands the fade, in milliseconds, and the hiding to Expo; set the fade before hiding.
 */
import * as Splash from 'expo-splash-screen';

export const fadeSplash = (duration: number): void => Splash.setOptions({ duration, fade: true });
export const hideSplash = (): void => Splash.hide();
