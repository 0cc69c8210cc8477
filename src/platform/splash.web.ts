/** A browser has no splash screen of the system's. */
export const fadeSplash = (_duration: number): void => {};
export const hideSplash = (): void => {};
