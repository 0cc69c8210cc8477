/** A phone presses only what the finger has touched from the start. */
export const watchTouches = (_started: () => void, _keepsClick: () => boolean): void => {};
