import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

const quietly = (request: Promise<void>): Promise<boolean> =>
  request.then(
    () => true,
    () => false,
  );

/** False when the screen turns as it likes. */
export const lockPortrait = (): Promise<boolean> => quietly(lockAsync(OrientationLock.PORTRAIT_UP));
export const unlockOrientation = (): Promise<boolean> => quietly(unlockAsync());
