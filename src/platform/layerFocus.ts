/** A phone's screen reader moves by itself to what is left when the rest is hidden. */
export const rememberFocus = (): (() => void) => () => {};
export const focusWithin = (_layer: unknown): void => {};
