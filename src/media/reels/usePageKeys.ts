/** A phone turns the pages by finger alone. */
export function usePageKeys(_enabled: boolean, _step: (by: 1 | -1) => void): void {}
