/** On a phone all code is there from the start. */
export const keepFetchingCode = (_isBusy: () => boolean): void => {};
