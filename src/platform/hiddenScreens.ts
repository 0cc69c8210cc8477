/** A phone keeps the layout of screens that lie behind another one. */
export const keepHiddenScreens = (): void => {};
