/** How far a bubble is swiped to answer it. */
export const THRESHOLD = 56;
/** Where the reply mark begins to show. */
export const MARK_FROM = 12;
const MAX = 84;
const FOLLOWS = 0.35;

/** The strip at the left of the screen that belongs to Back and the menu. */
export const EDGE = 28;
const START = 14;
const SCROLL = 10;

/** Whether a touch is a reply's swipe: true or false once that is known. */
export function startsReply(startX: number, dx: number, dy: number): boolean | undefined {
  'worklet';
  if (startX < EDGE || Math.abs(dy) > SCROLL) return false;
  return dx >= START ? true : undefined;
}

/** How far the bubble has moved when the finger has gone this far: past the threshold it lags behind. */
export function replyOffset(travel: number): number {
  'worklet';
  return travel < THRESHOLD ? Math.max(0, travel) : Math.min(MAX, THRESHOLD + (travel - THRESHOLD) * FOLLOWS);
}
