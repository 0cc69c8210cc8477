/** A phone's screen never slides as a whole. */
export const holdPage = (): void => {};
