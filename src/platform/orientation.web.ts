/** A browser lets a page hold the screen's orientation only in full screen, which the app never asks for. */
export const lockPortrait = async (): Promise<boolean> => false;
export const unlockOrientation = async (): Promise<boolean> => false;
