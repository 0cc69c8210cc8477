let epoch = 0;

/** Moves on whenever the signed-in user changes. */
export const sessionEpoch = () => epoch;

export function nextSessionEpoch(): void {
  epoch += 1;
}

/**
 * Taken before awaiting something for the signed-in user; tells afterwards whether it is
 * still the same one. When not, the result is dropped.
 */
export function sameSession(): () => boolean {
  const started = epoch;
  return () => started === epoch;
}
