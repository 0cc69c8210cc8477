import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** The screen stays on while any tag holds it. False when the system refuses. */
export const keepAwake = (tag: string): Promise<boolean> =>
  activateKeepAwakeAsync(tag).then(
    () => true,
    () => false,
  );

export const letSleep = (tag: string): Promise<void> => deactivateKeepAwake(tag).catch(() => {});
