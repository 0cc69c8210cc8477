/** On a phone all code is there from the start. */
export const keepFetchingCode = (_isBusy: () => boolean): void => {};
export const openInNewBuild = (_error: Error): boolean => false;
