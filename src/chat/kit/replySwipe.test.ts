/*
 * Checks the arithmetic of the swipe to reply and the moment a touch is recognised as one.
 */
import { replyOffset, startsReply } from './replySwipe';

test.each([
  [-30, 0],
  [50, 50],
  [100, 71.4],
  [200, 84],
])('a finger that went %d has moved the bubble by %d', (travel, offset) => expect(replyOffset(travel)).toBeCloseTo(offset));

// Undefined means undecided, so the touch is asked about again as it moves; false is final.
test.each([
  ['to the right', 100, 14, 3, true],
  ['not far enough yet', 100, 13, 3, undefined],
  ['to the left', 100, -40, 0, undefined],
  ['a list being scrolled', 100, 12, -11, false],
  ['from the edge of the screen', 20, 40, 0, false],
])('%s', (_, startX, dx, dy, starts) => expect(startsReply(startX, dx, dy)).toBe(starts));
