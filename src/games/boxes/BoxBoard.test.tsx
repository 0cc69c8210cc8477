/*
 * Fires raw touch events at the board to pin down what lifting the finger means. A slip during the
 * lift itself still draws the lit line, while a move away beforehand cancels it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { BoxBoard } from './BoxBoard';
import { newBoxes } from './boxRules';

test('the line that is lit when the finger lifts is drawn, also when it slips into the box', async () => {
  const drawn = jest.fn();
  const { lines, boxes, n } = newBoxes(9);
  // With a pad of 20 and a gap of 50, the touch at 45, 22 falls at 0.5, 0.04, on the top edge of
  // the first box; 45, 45 is that box's middle.
  const geometry = { gap: 50, pad: 20, dot: 14, thick: 9, inset: 0 };
  const seat = { color: '#000000', label: 'A' };
  await onPhone(<BoxBoard {...{ lines, boxes, n, geometry }} seats={[seat, seat]} turn={0} locked={false} fresh={new Set()} onPlay={drawn} />);
  const touch = (event: string, locationX: number, locationY: number) => fireEvent(screen.getByLabelText(/^Box Fight board/), event, { nativeEvent: { locationX, locationY } });
  await touch('responderGrant', 45, 22);
  await touch('responderRelease', 45, 45);
  expect(drawn.mock.calls).toEqual([[0]]);
  await touch('responderGrant', 45, 22);
  // The move to the middle puts the line out, so the release there has nothing to draw and the
  // count stays at 1.
  await touch('responderMove', 45, 45);
  await touch('responderRelease', 45, 45);
  expect(drawn).toHaveBeenCalledTimes(1);
});
