import * as Splash from 'expo-splash-screen';

/** Called while the first module loads: the splash then stays until it is hidden. */
export const holdSplash = (): void => void Splash.preventAutoHideAsync().catch(() => {});
export const fadeSplash = (duration: number): void => Splash.setOptions({ duration, fade: true });
export const hideSplash = (): void => Splash.hide();
