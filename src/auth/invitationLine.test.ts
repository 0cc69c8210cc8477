/*
 * Checks the line a newcomer reads for several kinds of room links, and that other links give
 * none.
 */
import { invitationLine } from './invitationLine';

// '<b>' has characters a name may not have, so the squad goes unnamed.
test.each([
  ['/ludo/ABC234?by=kabir', '@kabir is waiting in Ludo'],
  ['/party/ABC234?m=imposter', 'Friends are waiting in Imposter'],
  ['/couples-room/ABC234', 'Your partner is waiting for you'],
  ['/squad/ABC234?by=<b>', 'A squad is waiting for you'],
  ['/ludo', null],
  ['/post/7', null],
  [null, null],
])('a newcomer who followed %s reads: %s', (link, line) => expect(invitationLine(link)).toBe(line));
