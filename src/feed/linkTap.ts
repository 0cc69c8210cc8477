/**
 * Links inside a text lie on things that take taps themselves. A press on a link leaves a claim, and
 * whatever lies beneath asks for it before it acts, so that one tap does one thing.
 */

const CLAIM_MS = 700;

interface LinkClaim {
  /** When the finger came down, then when it left. */
  at: number;
  run: () => void;
  done: boolean;
}

let last: LinkClaim | null = null;

export interface LinkPressHandlers {
  onPressIn: () => void;
  onPressOut: () => void;
  onPress: () => void;
  onLongPress?: () => void;
}

export function linkPressHandlers(run: () => void, onLong?: () => void, clock: () => number = Date.now): LinkPressHandlers {
  let own: LinkClaim | null = null;
  /** Of this press: a screen reader presses without a finger, long after the claim before. */
  const current = () => {
    const claim = own ?? last;
    return claim && clock() - claim.at <= CLAIM_MS ? claim : null;
  };
  return {
    onPressIn: () => {
      own = { at: clock(), run, done: false };
      last = own;
    },
    onPressOut: () => {
      if (own) own.at = clock();
    },
    onPress: () => {
      const claim = current();
      if (claim?.done) return;
      if (claim) claim.done = true;
      run();
    },
    ...(onLong && {
      onLongPress: () => {
        const claim = own ?? last;
        if (claim) claim.done = true;
        onLong();
      },
    }),
  };
}

/** True when the tap belongs to a link, which then has acted: the caller must not. */
export function linkTapHandled(now = Date.now()): boolean {
  const claim = last;
  if (!claim || now - claim.at > CLAIM_MS) return false;
  last = null;
  if (!claim.done) {
    claim.done = true;
    claim.run();
  }
  return true;
}

export function resetLinkTapClaim(): void {
  last = null;
}
