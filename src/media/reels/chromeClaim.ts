import { linkTapHandled } from '@/feed/linkTap';

/** What lies over the media takes its own touches; the media beneath ask here before they act on a tap. */

export const CHROME_CLAIM_MS = 700;

let claimedAt = -Infinity;

export function claimChromeTouch(now = Date.now()): void {
  claimedAt = now;
}

export function resetChromeClaim(): void {
  claimedAt = -Infinity;
}

/** A claim counts once. */
export function chromeTouchClaimed(now = Date.now()): boolean {
  if (now - claimedAt > CHROME_CLAIM_MS) return false;
  resetChromeClaim();
  return true;
}

export const mediaTapBlocked = (): boolean => linkTapHandled() || chromeTouchClaimed();
