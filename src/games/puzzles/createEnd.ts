/** A round ends once, whatever its board says after that. */
export interface End {
  isReached: () => boolean;
  /** True for the first caller. */
  reach: () => boolean;
}

export function createEnd(reached = false): End {
  let over = reached;
  return {
    isReached: () => over,
    reach() {
      const first = !over;
      over = true;
      return first;
    },
  };
}
