/*
 * Checks the leaderboard and the points chip against stubbed server calls. The first test follows
 * one stranger through a failed request, a successful one and its withdrawal, finding each state
 * by the button's accessible name. The second checks which number the chip speaks and shows for
 * different own entries.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearCache } from '@/core/cache/responseCache';
import { Leaderboard } from '@/core/play/leaderboard';
import { toBoard } from '@/core/play/pointsBoard';
import { sheet } from '@/ui/layers/sheet';
import { onPhone, unhurried } from '@/ui/onPhone';
import { PointsChip } from './PointsChip';
import { PointsLeaderboard } from './PointsLeaderboard';

/**
 * Points fall as the rank grows, from 999 at rank 1 to 997 at rank 3, which keeps them all above
 * the stranger's 900.
 */
const friend = (rank: number) => ({ rank, userId: `u${rank}`, username: `p${rank}`, points: 1000 - rank });
const stranger = { rank: 4, kind: 'stranger', handle: 'h', alias: 'Mystery Momo', points: 900 };
const board = jest.spyOn(Leaderboard, 'board');
/**
 * An empty async act lets pending promises settle and their state updates render.
 */
const settled = () => act(async () => {});

// Otherwise a board cached by one case could be shown in the next.
beforeEach(clearCache);

test('a stranger is asked once, and may be left alone again', async () => {
  board.mockResolvedValue(toBoard({ scope: 'everyone', entries: [friend(1), friend(2), friend(3), stranger], me: { rank: 5, points: 890, level: 3 } }));
  // The first request fails and the second succeeds, so the button must still read "Request" after
  // the first press.
  const request = jest.spyOn(Leaderboard, 'request').mockRejectedValueOnce(new Error('No line')).mockResolvedValue();
  const cancel = jest.spyOn(Leaderboard, 'cancel').mockResolvedValue();
  // Takes over the resolve function of the confirmation, so the question stays open until the test
  // answers it.
  let answer = (_sure: boolean) => {};
  const confirm = jest.spyOn(sheet, 'confirm').mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  await onPhone(<PointsLeaderboard />);
  await settled();
  screen.getByLabelText('Your rank 5. 11 pts to pass Mystery Momo');

  await fireEvent.press(screen.getByRole('button', { name: 'Request Mystery Momo' }));
  await unhurried();
  await fireEvent.press(screen.getByRole('button', { name: 'Request Mystery Momo' }));
  await unhurried();
  // Both attempts carry the stranger's handle and the period that the screen starts with.
  expect(request.mock.calls).toEqual([['h', 'week'], ['h', 'week']]);
  const requested = screen.getByRole('button', { name: 'Requested. Tap to cancel your request' });
  // Pressed twice while the question is still open: it must be asked only once.
  await fireEvent.press(requested);
  await fireEvent.press(requested);
  expect(confirm).toHaveBeenCalledTimes(1);
  answer(true);
  await settled();
  expect(cancel).toHaveBeenCalledWith('h');
  screen.getByRole('button', { name: 'Request Mystery Momo' });
});

// In order: no own entry uses the fallback, a real 0 beats a fallback of 500, and 12399 is spoken
// in full but drawn short.
test.each([
  [undefined, 500, '500 points. Open leaderboard', null],
  [{ points: 0 }, 500, '0 points. Open leaderboard', null],
  [{ points: 12399 }, 0, '12,399 points. Open leaderboard', '12.3k'],
])('own points %j', async (me, fallback, spoken, short) => {
  board.mockResolvedValue(toBoard({ me }));
  await onPhone(<PointsChip fallback={fallback} />);
  await settled();
  screen.getByRole('button', { name: spoken });
  if (short) screen.getByText(short);
});
